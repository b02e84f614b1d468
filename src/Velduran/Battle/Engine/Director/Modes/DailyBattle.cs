namespace Velduran;

/// <summary>
/// A daily event: the room of a dungeon at the player's best level, which takes no key and opens no further level. Its loot
/// comes in parts, each of them once, however often an interrupted run begins anew. Both events are worth as much.
/// </summary>
abstract class DailyBattle(GameMode mode) : RunBattle(mode, DBHelper.GetDungeonBestLevel(mode))
{
    protected DungeonBattle Dungeon => field ??= DungeonBattle.Of(Mode, Level);

    public override bool StandsAfterEnd => true;

    public override bool PaysOnce => true;

    /// <summary>Of the whole run.</summary>
    public double Prize { get; } = DBHelper.GetGoldOfMinutes(DBHelper.GetConfigInt("daily_event_minutes", 60));

    /// <summary>In so many the prize comes.</summary>
    public abstract int Parts { get; }

    protected override double GoldOfMonster { get; } =
        new StoryBattle(DBHelper.GetGameData()!.data!.current_story_mode_chapter).LoadRoom() is { } chapter ? GoldOfKillIn(chapter) : 0;

    public override RoomModel? LoadRoom()
    {
        Dungeon.Battle = Battle;
        return Dungeon.LoadRoom();
    }

    public override void BattleStarts() => Dungeon.BattleStarts();

    public override void SubwaveStarts() => Dungeon.SubwaveStarts();

    public override void Scale(EnemyModel enemy, double hpScale, double atkScale) => Dungeon.Scale(enemy, hpScale, atkScale);

    public override string ToString() => $"daily {Dungeon}";

    protected void LootUpTo(int parts)
    {
        for (; run.m_CurRound <= parts; run.m_CurRound++) Loot(EnemyRank.Boss, Prize / Parts);
    }
}

/// <summary>Each giant is a part.</summary>
sealed class DailyRaidBattle() : DailyBattle(GameMode.BossRaid)
{
    public override string Title => "Ingame/boss_raid";

    public override int Parts => Battle.roomModel.m_ListWaveData.SelectMany(static wave => wave.m_ListSubwaveData).Sum(RoomModel.GetEnemyCountInSubWave);

    /// <summary>Giants, in this go at it.</summary>
    public int Fallen { get; private set; }

    /// <summary>A raid that goes on meets the same giants.</summary>
    public override RoomModel? LoadRoom()
    {
        if (base.LoadRoom() is not { } room) return null;
        foreach ((EnemyWaveModel wave, string name) in room.m_ListWaveData.Zip(run.m_BossRaidList.Split(',')))
            if (Word.Of<EnemyNameCode>(name) is { } giant) wave.m_ListSubwaveData[0].m_ListGroupData.ForEach(group => group.m_EnemyNamecode = giant);
        run.m_BossRaidList = string.Join(',', room.m_ListWaveData.Select(wave => wave.Leader));
        return room;
    }

    public override void EnemyFalls(EnemyController enemy)
    {
        run.m_KilledBossTotal = Math.Max(run.m_KilledBossTotal, ++Fallen);
        LootUpTo(Fallen);
    }
}

/// <summary>There is only the dragon, so each tenth of his health is a part.</summary>
sealed class GoldMineBattle() : DailyBattle(GameMode.GoldRush)
{
    const float LooksEvery = 0.1f;

    public override string Title => "DailyEvent/gold_mine";

    public override int Parts => 10;

    public override void SubwaveStarts()
    {
        base.SubwaveStarts();
        WatchDragon();
    }

    public override void EnemyFalls(EnemyController enemy)
    {
        base.EnemyFalls(enemy);
        LootUpTo(Parts);
    }

    void WatchDragon()
    {
        if (Battle.listAliveEnemy is [var dragon, ..]) LootUpTo((int)((1 - dragon.GetHPRatio()) * Parts));
        Battle.After(LooksEvery, WatchDragon);
    }
}
