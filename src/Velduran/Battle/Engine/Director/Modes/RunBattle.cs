namespace Velduran;

/// <summary>A room of a run with perks: kills bring experience and coins, and the <see cref="PerkRun"/> says what follows.</summary>
abstract class RunBattle(GameMode mode, int level) : BattleMode(mode, level)
{
    protected readonly GameDataManager run = GameDataManager.getInstance();

    /// <summary>Of the whole run.</summary>
    public abstract string Title { get; }

    public virtual bool IsLastRoom => true;

    public override bool KillsPay => true;

    /// <summary>
    /// What it has paid is not paid again when it begins anew, so the player keeps it. Otherwise he begins anew with what he
    /// had at its first beginning.
    /// </summary>
    public virtual bool PaysOnce => false;

    /// <summary>Told once whether it was won.</summary>
    public Action<bool>? OnDone { get; set; }

    /// <summary>In the story, as far on as this run is.</summary>
    protected abstract double GoldOfMonster { get; }

    /// <summary>The room that the run has come to; none when the tables know no such run.</summary>
    public static RunBattle? Of(GameDataManager run) => run switch
    {
        { m_GameMode: GameMode.BossRaid } => new DailyRaidBattle(),
        { m_GameMode: GameMode.GoldRush } => new GoldMineBattle(),
        { m_CurrentChallengeModel: { m_MissionNumber: >= 1 and <= 3 } trial, m_CurRound: >= 1 and <= TrialBattle.Rooms } => new TrialBattle(trial, run.m_CurRound),
        _ => null,
    };

    public override void BattleStarts() => SoundConfig.getInstance().PlayMusicGamemode();

    public override void EnemyFalls(EnemyController enemy)
    {
        if (enemy.m_EnemyData.m_EnemyRank == EnemyRank.Mob) run.m_KilledMobTotal++;
        else if (enemy.m_EnemyData.m_EnemyRank == EnemyRank.MiniBoss) run.m_KilledEliteTotal++;
        else run.m_KilledBossTotal++;
    }

    public override void Win() => OnDone?.Invoke(true);

    public override void Lose(string reason) => OnDone?.Invoke(false);

    /// <summary>What a find of gold holds: as much as so many plain monsters leave, so that it keeps its worth in every world.</summary>
    public float GoldOf(PerkModel find) => (float)(find.m_Data.GetValueOrDefault("gold_in_kills") * GoldOfMonster * run.Drops.GoldOf(EnemyRank.Mob));

    /// <summary>Nothing is left lying about: it is the run's at once.</summary>
    protected void Loot(EnemyRank rank, double gold)
    {
        run.CollectCoin((float)gold * Battle.hero.Perks.GoldFactor);
        run.CollectInGameEXP((float)(rank == EnemyRank.Mob ? run.Drops.m_BlueExpValue : run.Drops.m_YellowExpValue));
    }
}

/// <summary>One of the five rooms of a trial: a late chapter of its world, the later and stronger the harder the trial is.</summary>
/// <param name="round">From 1.</param>
sealed class TrialBattle(ChallengeMissionModel trial, int round) : RunBattle(GameMode.StoryMode, LevelBeforeEasy + trial.m_MissionNumber)
{
    public const int Rooms = 5;

    const int LevelBeforeEasy = 7, ChapterBeforeFirst = 5;

    /// <summary>Where the pictures of the trials' cards are set.</summary>
    static readonly int[] landsOfCards = [1, 3, 2, 4, 6, 5];

    public override string Title => string.Format(LanguageUtils.GetLocalizeShort("trial", LanguageCategory.Ingame), trial.m_ChapNumber, LanguageUtils.GetLocalizeShort(Difficulty));

    public string RoomName => string.Format(LanguageUtils.GetLocalizeShort("trial_room", LanguageCategory.Ingame), Title, round, Rooms);

    public override bool IsLastRoom => round == Rooms;

    public override bool AnnouncesBoss => true;

    protected override double GoldOfMonster => GoldOfKillIn(Battle.roomModel);

    string Difficulty => TrialUtils.DifficultyOf(trial.m_MissionNumber);

    string RoomId => $"{trial.m_ChapNumber}_{Level}_{ChapterBeforeFirst + round}";

    public override RoomModel? LoadRoom()
    {
        if (RoomModel.Load(Mode, RoomId) is not { } room) return null;
        room.ApplyDataFromDB();
        room.m_MapId = $"map{landsOfCards[(trial.m_ChapNumber - 1) % landsOfCards.Length]}_1";
        return room;
    }

    public override void WaveStarts() => TimeLastWave();

    public override void Scale(EnemyModel enemy, double hpScale, double atkScale)
    {
        float strength = DBHelper.GetConfigFloat($"trial_strength_{Difficulty}", 1);
        base.Scale(enemy, hpScale * strength, atkScale * strength);
    }

    public override void EnemyFalls(EnemyController enemy)
    {
        base.EnemyFalls(enemy);
        EnemyRank rank = enemy.m_EnemyData.m_EnemyRank;
        Loot(rank, GoldOfMonster * run.Drops.GoldOf(rank));
    }

    public override string ToString() => $"trial {RoomId}";
}
