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

    /// <summary>Why it was lost, and how much its boss had left; empty until then.</summary>
    public string Defeat { get; private set; } = "";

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

    public override void Lose(string reason)
    {
        Defeat = TellEnd(isTimeUp: reason == "time");
        if (Battle.listAliveEnemy.Find(static enemy => enemy.m_EnemyData.m_EnemyRank == EnemyRank.Boss) is { } boss)
            Defeat += " " + string.Format(LanguageUtils.GetLocalizeShort("run_boss_left", LanguageCategory.Ingame), Math.Ceiling(100 * boss.GetHPRatio()));
        OnDone?.Invoke(false);
    }

    /// <summary>What a find of gold holds: as much as so many plain monsters leave, so that it keeps its worth in every world.</summary>
    public float GoldOf(PerkModel find) => (float)(find.m_Data.GetValueOrDefault("gold_in_kills") * GoldOfMonster * run.Drops.GoldOf(EnemyRank.Mob));

    protected virtual string TellEnd(bool isTimeUp) => LanguageUtils.GetLocalizeShort(isTimeUp ? "time_out" : "hero_defeated", LanguageCategory.Ingame);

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

    /// <summary>Waits on the trial's card once it is won.</summary>
    public ItemRewardData? Prize => DBHelper.GetlistChallengeByChapter(trial.m_ChapNumber).FirstOrDefault(row => row.number == trial.m_MissionNumber) is { } won && TrialUtils.CanClaim(won)
        ? won.rewards.Shown()[0] : null;

    public override bool AnnouncesBoss => true;

    protected override double GoldOfMonster => GoldOfKillIn(Battle.roomModel);

    float Strength => DBHelper.GetConfigFloat($"trial_strength_{Difficulty}", 1);

    string Difficulty => TrialUtils.DifficultyOf(trial.m_MissionNumber);

    string RoomId => $"{trial.m_ChapNumber}_{Level}_{ChapterBeforeFirst + round}";

    /// <summary>The last chapter of the story whose boss is weaker than the trial's last one: whoever has won it is a match for the trial.</summary>
    public static DBChapter? HardestBelow(DBChallengeMode trial)
    {
        var last = new TrialBattle(DBHelper.GetChallengeMissionModelByIndex(trial.index), Rooms);
        List<DBChapter> story = DBHelper.GetList<DBChapter>();
        double health = HealthOfBoss(story.Find(chapter => chapter.name_code == last.RoomId)) * last.Strength;
        return story.FindLast(chapter => HealthOfBoss(chapter) < health);

        static double HealthOfBoss(DBChapter? chapter) => AbbrevationUtils.StringToNumber(chapter?.hp_boss_scale);
    }

    public override RoomModel? LoadRoom()
    {
        if (RoomModel.Load(Mode, RoomId) is not { } room) return null;
        room.ApplyDataFromDB();
        room.m_MapId = $"map{landsOfCards[(trial.m_ChapNumber - 1) % landsOfCards.Length]}_1";
        return room;
    }

    public override void WaveStarts() => TimeLastWave();

    public override void Scale(EnemyModel enemy, double hpScale, double atkScale) => base.Scale(enemy, hpScale * Strength, atkScale * Strength);

    public override void EnemyFalls(EnemyController enemy)
    {
        base.EnemyFalls(enemy);
        EnemyRank rank = enemy.m_EnemyData.m_EnemyRank;
        Loot(rank, GoldOfMonster * run.Drops.GoldOf(rank));
    }

    protected override string TellEnd(bool isTimeUp) =>
        string.Format(LanguageUtils.GetLocalizeShort(isTimeUp ? "trial_late" : "trial_fell", LanguageCategory.Ingame), round, Rooms);

    public override string ToString() => $"trial {RoomId}";
}
