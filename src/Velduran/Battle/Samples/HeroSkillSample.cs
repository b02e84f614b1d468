/*
 * Sets the page's hero, or the first of the list on an empty page, among monsters that strike, and
 * gives him his own skills once the base has prepared the field.
 */
namespace Velduran;

/// <summary>A hero fights with the skill that he alone has.</summary>
sealed class HeroSkillSample : PracticeSample
{
    public HeroSkillSample(string hero) : base(Fighter(hero == "" ? Pages.First() : hero, attacksASecond: 0.7f)) => IsFight = true;

    public static readonly Sample Sample = new("heroskills", () => Pages, page => new HeroSkillSample(page));

    static IEnumerable<string> Pages => DBHelper.GetAllHeroModel().Select(hero => hero.m_NameCode);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        HeroSkillController.ApplyHeroUniqueSkills(Hero);
    }
}
