using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One team on the sand: three heroes in front, and three behind them who shoot further.</summary>
sealed class ArenaPlayerController : Node
{
    public const int MAX_MEMBER = 6;

    const int InRow = 3;
    const float FrontRow = 1.4f, BackRow = 3.5f, BackRowRange = 4.8f, WayFromGate = 5, RingSize = 2.1f;

    /// <summary>
    /// The middle lane first. Heroes walk only along their own, so the outer two lie within a hero's range of each other:
    /// nobody can pass a living opponent.
    /// </summary>
    static readonly float[] lanes = [-2.9f, -0.94f, -4.86f];

    static readonly HeroMainStat[] teamStats =
        [HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery, HeroMainStat.ASPD, HeroMainStat.CritChance, HeroMainStat.CritDmg];

    public ArenaPlayerController(PlayTeam team) : base(team.ToString())
    {
        m_PlayTeam = team;
        Add(skillController);
    }

    public PlayTeam m_PlayTeam { get; }

    /// <summary>In the order of their places, the fallen too.</summary>
    public List<HeroController> m_ListHero { get; } = [];

    public ArenaSkillController skillController { get; } = new();

    public double HealthLeft => m_ListHero.Where(static hero => hero.IS_ALIVE).Sum(static hero => hero.m_HeroDataCurrent.m_HP);

    /// <summary>-1 on the left, 1 on the right.</summary>
    int Side => m_PlayTeam == PlayTeam.Team_A ? -1 : 1;

    public int GetAliveHeroCount() => m_ListHero.Count(static hero => hero.IS_ALIVE);

    /// <summary>Everyone anew, waiting for the signal. Skills and pets go with the first hero.</summary>
    /// <param name="stats">In place of the side's own.</param>
    public void LoadPlayer(ArenaPlayerData data, IReadOnlyDictionary<HeroMainStat, double> stats)
    {
        DestroyChildren();
        m_ListHero.Clear();
        foreach ((int slot, HeroModel? model) in data.m_ListHeroModel.Take(MAX_MEMBER).Index())
            if (model != null) m_ListHero.Add(LoadHero(model, slot, stats));
        if (m_ListHero is not [var first, ..]) return;
        skillController.LoadSkill(data.m_ListSkill, first);
        foreach ((int slot, string pet) in data.m_ListPet) PetBattleManager.Bring(pet, first, slot);
    }

    /// <summary>They run from their gate to their places. It is only seen: nobody fights meanwhile.</summary>
    public void Charge(float seconds)
    {
        foreach (HeroController hero in m_ListHero)
        {
            hero.Seen.Position = new(Side * WayFromGate, 0);
            hero.Looks.Move(WayFromGate / seconds);
            hero.Seen.MoveTo(Vector2.Zero, seconds, Ease.Linear).Then.Call(() => hero.Looks.Move(0));
        }
    }

    public void StartFight() => m_ListHero.ForEach(static hero => hero.DoResume());

    /// <summary>Whatever is still in the air hurts nobody.</summary>
    public void EndFight(bool hasWon)
    {
        skillController.ResetAllSkill();
        foreach (HeroController hero in m_ListHero.Where(static hero => hero.IS_ALIVE))
        {
            hero.DoWin();
            if (hasWon) Rejoice(hero);
        }
    }

    HeroController LoadHero(HeroModel model, int slot, IReadOnlyDictionary<HeroMainStat, double> stats)
    {
        var hero = new HeroController(model.CalcStats(), m_PlayTeam) { IN_ARENA = true };
        foreach (HeroMainStat stat in teamStats.Where(stats.ContainsKey)) hero.UpdateHeroMainStat(stat, stats[stat]);
        if (slot >= InRow) hero.m_AttackRange = BackRowRange;
        hero.Node.Position = new(Colosseum.Middle + Side * (slot < InRow ? FrontRow : BackRow), lanes[slot % InRow]);
        hero.Looks.Depth = hero.Node.Position.Y;
        hero.Seen.Add(Ring());
        hero.m_OnHeroDie += CarryOff;
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        Add(hero.Node);
        hero.DoPause();
        return hero;
    }

    Node Ring()
    {
        var ring = new Node("ring") { new Sprite(m_PlayTeam == PlayTeam.Team_A ? "arena/ring_blue" : "arena/ring_red") { Layer = BattleLayer.Shadows } };
        ring.Scale = new(RingSize);
        return ring;
    }

    /// <summary>After a moment, and meanwhile he lies behind the living: the sand is full enough with those.</summary>
    static void CarryOff(HeroController fallen)
    {
        const float LiesFor = 1.6f, Seconds = 0.2f;
        fallen.Looks.Depth = 0;
        fallen.Seen.Begin().Wait(LiesFor).Call(() => GamePrefabManager.getInstance().Burst(SkillBursts.Sprout, fallen.Node.Position, size: 1.6f))
            .ScaleTo(0, Seconds, Ease.InQuad);
    }

    static void Rejoice(HeroController hero)
    {
        const float Hop = 0.45f, Seconds = 0.22f;
        hero.Looks.Begin().Wait(Anywhere.Between(0, 0.3f)).Call(() =>
            hero.Looks.MoveTo(new(0, Hop), Seconds).Then.MoveTo(Vector2.Zero, Seconds, Ease.InQuad).Then.Wait(Seconds).Repeat());
    }
}
