namespace Velduran;

/// <summary>Giant after giant; the level alone says how strong they are, whoever comes.</summary>
sealed class BossRaidBattle(int level) : DungeonBattle(GameMode.BossRaid, level, "bossraid1")
{
    const double PartOfScale = 0.1;

    public override bool StandsAfterEnd => true;

    public override void Scale(EnemyModel enemy, double hpScale, double atkScale) => SetStats(enemy, hpScale * PartOfScale, atkScale * PartOfScale);

    protected override void ApplyLevel(RoomModel room) => room.ApplyDataBossRaid(Level);
}

/// <summary>One who sleeps on the gold, with as much health as the level says.</summary>
sealed class GoldRushBattle(int level) : DungeonBattle(GameMode.GoldRush, level, "goldrush")
{
    public override bool KillsPay => true;

    public override bool StandsAfterEnd => true;

    protected override string StartOfWave => GameEvent.EVENT_START_WAVE_DUNGEON_GOLD_RUSH;

    public override void Scale(EnemyModel enemy, double hpScale, double atkScale)
    {
        SetStats(enemy, hpScale, enemy.m_ATK * atkScale);
        enemy.m_MoveSpeed = 0;
    }

    protected override void ApplyLevel(RoomModel room) => room.ApplyDataGoldRush(Level);
}

/// <summary>Waves without a limit of time and a blessing after each, then a knight who must fall as quickly as a boss of the story.</summary>
sealed class FallenWarriorBattle(int level) : DungeonBattle(GameMode.FallenWarrior, level, "fallen_warrior")
{
    readonly HeroMainStatModel heroStats = GameSession.Current.Get<HeroMainStatModel>();

    /// <summary>Told of each blessing, and of the wave that brought it.</summary>
    public Action<FallenWarriorBoostModel, int>? Boosted { get; set; }

    protected override string StartOfWave => GameEvent.EVENT_START_WAVE_DUNGEON_FALLEN_WARRIOR;

    public override void WaveStarts() => TimeLastWave();

    public override void WaveIsBeaten()
    {
        if (FallenWarriorUtils.GetRandomBoostModel() is not { } boost) return;
        HeroModel hero = Battle.hero.m_HeroDataCurrent;
        double before = hero.m_MaxHP;
        heroStats.AddBoost(boost.boost_type, boost.value);
        hero.m_HP += hero.m_MaxHP - before; // more health comes filled
        Battle.hero.UpdateHP(trails: false);
        Boosted?.Invoke(boost, Battle.current_wave_index);
    }

    public override void BattleIsLeft() => heroStats.ClearBoosts();

    protected override void ApplyLevel(RoomModel room) => room.ApplyDataFallenWarrior(Level);
}

/// <summary>One dragon, for as long as the clock runs; the level is the bar that he has come to.</summary>
sealed class TyrantDragonBattle(int level) : DungeonBattle(GameMode.TyrantDragon, level, "tyrant_dragon")
{
    /// <summary>The score: all that he has taken.</summary>
    public double total_dmg_boss { get; set; }

    protected override string StartOfWave => GameEvent.EVENT_START_WAVE_DUNGEON_TYRANT_DRAGON;

    public void Reach(int bar) => Level = bar;

    protected override void ApplyLevel(RoomModel room) => room.ApplyDataTyrantDragon(Level);
}
