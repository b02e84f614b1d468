using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>All nine heroes at double speed against a whole wave of the Ember Lord's, in which nobody ever falls.</summary>
sealed class March : Component
{
    /// <summary>The attack rate of a player late in the game.</summary>
    const float ShotsASecond = 5;

    public static void Fill(Stage stage)
    {
        BalrogSample.MakePlayer(heroes: 9);
        Table.Fill(stage, crowded: false);
        stage.Scene.Add(new Node("march") { new March() });
    }

    protected override void FirstFrame() => Stage.Timers.After(0.1f, static () =>
        InGameBase.instance!.StartBattleDungeon(new Endless(ChallengeBalrogUtils.GetMarchingHeroes()[1..])));

    protected override void EveryFrame()
    {
        var game = InGameManager.getInstance();
        if (!game.IS_X2_SPEED) game.IS_X2_SPEED = true;
        HeroModel hero = game.m_Hero!.m_HeroDataCurrent;
        (hero.m_HP, hero.m_MaxHP, hero.m_ASPD, hero.m_TripleShotChance) = (1e12, 1e12, ShotsASecond, 1);
    }

    sealed class Endless(List<HeroModel> companions) : DungeonBattle(GameMode.DungeonChallengeBalrog, 1, "challenge_balrog")
    {
        public override IReadOnlyList<HeroModel> Companions => companions;

        public override void Scale(EnemyModel enemy, double hpScale, double atkScale) => SetStats(enemy, 1e15, enemy.m_ATK * atkScale);

        protected override void ApplyLevel(RoomModel room) => room.ApplyDataChallengeBalrog(Level);
    }
}
