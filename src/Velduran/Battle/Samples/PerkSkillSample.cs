/*
 * Lets a slowly striking hero fight with one perk at a time: InTurn grants a perk through Gain,
 * waits as long as Gain answers, and resets the perks before the next.
 */
namespace Velduran;

/// <summary>Every perk at its highest level in turn, or one of them for good.</summary>
sealed class PerkSkillSample : PracticeSample
{
    const float Seconds = 6;

    readonly GameDataManager run = GameDataManager.getInstance();
    readonly string page;

    public static readonly Sample Sample = new("perkskills", () => Pages, page => new PerkSkillSample(page));

    PerkSkillSample(string page) : base(Fighter(attacksASecond: 0.5f)) => (this.page, IsFight) = (page, true);

    static IEnumerable<string> Pages => DBHelper.GetListDBPerks().Select(row => row.name_code);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        game.IS_ON_GAME = true;
        var lister = new TestPerk();
        Hero.Node.Add(lister);
        Start(InTurn(lister.m_ListPerk, page, Gain, end: run.ResetPerks));
    }

    protected override void Destroyed()
    {
        game.IS_ON_GAME = false;
        run.ResetPerks();
    }

    float Gain(string name)
    {
        TestPerk.Grant(name);
        // A single perk gets a wait that in practice does not run out, so the reset after it is
        // left to Destroyed.
        return page == "" ? Seconds : float.MaxValue;
    }
}
