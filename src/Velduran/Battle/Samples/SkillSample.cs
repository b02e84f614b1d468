/*
 * Hands InTurn each skill code, or the page's own, to cast among monsters that stand still, and
 * stops the cast when its duration is over.
 */
namespace Velduran;

/// <summary>Casts the skills of the bar in turn, or one again and again.</summary>
sealed class SkillSample(string page) : PracticeSample(Fighter())
{
    SkillActiveController? cast;

    public static readonly Sample Sample = new("skills", () => Pages, page => new SkillSample(page));

    static IEnumerable<string> Pages => SkillUtils.All.Select(code => code.ToString());

    protected override void FirstFrame()
    {
        base.FirstFrame();
        // cast is read only when a turn ends, after Cast has set it.
        Start(InTurn(Pages, page, Cast, end: () => cast!.StopSkill()));
    }

    float Cast(string skill)
    {
        cast = SkillUtils.SpawnSkill(DBHelper.GetSkillModelByNamecode(skill)!, Hero, 0)!;
        return cast.m_SkillModel.m_Duration;
    }
}
