using System.Collections.Concurrent;

namespace Velduran.Balance;

/// <summary>A point in a player's life.</summary>
/// <param name="Minute">Of play, over all visits.</param>
/// <param name="Chapters">Won so far.</param>
readonly record struct Moment(int Day, double Minute, DateTime Time, int Chapters);

/// <summary>How strong and how rich a player is.</summary>
/// <param name="Damage">The hero's, a second, without skills and pets.</param>
sealed record Standing(
    Moment At, int Quest, double GoldEarned, double RubiesEarned, double Damage, double Power, int ATK, int HP, int Recovery,
    int[] Dungeons, int Graves, int Research, int Heroes, int PassLevel, Hoard Hoard);

/// <summary>A chapter that was won for the first time.</summary>
/// <param name="Seconds">Of play since the one before it was won, without those in dungeons.</param>
/// <param name="IsSmooth">Won at the first try, which no dungeon broke off.</param>
sealed record Chapter(string Name, double Seconds, int Losses, int Deaths, bool IsSmooth, double GoldOfKill, Standing Then);

/// <summary>A quest of the chain, from when it came up until it was claimed or the run ended.</summary>
sealed record QuestStay(int Index, string Type, Moment From, Moment Until, double RubiesAtFirst)
{
    public double Minutes => Until.Minute - From.Minute;

    public double Hours => (Until.Time - From.Time).TotalHours;
}

/// <summary>What one player lives through.</summary>
sealed class Diary : IBattleListener
{
    readonly HashSet<string> won = [], seen = [];
    readonly Dictionary<string, int> videos = [];
    Visit visit = null!;
    int losses, deaths;
    int? underway;
    string? offerUp, lesson;
    double lessonEnded = double.NegativeInfinity, secondsBefore, chapterBegun, inDungeons;
    (double Gold, double Ruby)? unbookedAtFirst;

    public Ledger Ledger { get; } = new();

    /// <summary>The warnings and errors of the log; there must not be any.</summary>
    public ConcurrentQueue<string> Complaints { get; } = [];

    public List<Chapter> Chapters { get; } = [];

    /// <summary>At the end of each day.</summary>
    public SortedList<int, Standing> Days { get; } = [];

    public List<QuestStay> Quests { get; } = [];

    public Dictionary<GameFeature, Moment> Opened { get; } = [];

    /// <summary>Of these the game tells, by a tutorial or otherwise.</summary>
    public HashSet<GameFeature> News { get; } = [];

    /// <summary>By the names of <see cref="Uses"/>.</summary>
    public Dictionary<string, Moment> FirstUsed { get; } = [];

    /// <param name="Ahead">By how many chapters the player was beyond the one that the trial's card names.</param>
    public List<(DBChallengeMode Trial, bool IsWon, double Seconds, int Ahead, Moment At)> Trials { get; } = [];

    /// <summary>Those that opened by themselves.</summary>
    public List<(string Key, Moment At)> Offers { get; } = [];

    /// <summary>Tutorials, and for how many seconds the player had been left alone before each.</summary>
    public List<(string Name, Moment At, double Alone)> Lessons { get; } = [];

    /// <summary>What the record held that is below nothing or no number at all.</summary>
    public SortedSet<string> Impossible { get; } = [];

    public bool HasWonStory { get; private set; }

    public double? FirstKillAt { get; private set; }

    /// <summary>What the player holds beyond all that was booked, or lacks of it; there must not be any.</summary>
    public (double Gold, double Ruby) Unexplained { get; private set; }

    /// <summary>How long the player has been in the chapter that is still to be won.</summary>
    public double SecondsInChapter { get; private set; }

    static DBGameData Record => DBHelper.GetGameData()!;

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    double Seconds => secondsBefore + visit.Seconds;

    Moment Now => new(visit.Appointment.Day, Seconds / 60, GameTime.Now, Chapters.Count);

    (double Gold, double Ruby) Unbooked => (Record.gold - Ledger.Balance("gold"), Record.ruby - Ledger.Balance("ruby"));

    public void Begin(Visit next)
    {
        visit = next;
        unbookedAtFirst ??= Unbooked;
        Battle.Listeners.Add(this);
        NoteQuest();
    }

    public void End()
    {
        NoteQuest();
        Days[visit.Appointment.Day] = Measure();
        Impossible.UnionWith(FindImpossible());
        Unexplained = (Unbooked.Gold - unbookedAtFirst!.Value.Gold, Unbooked.Ruby - unbookedAtFirst.Value.Ruby);
        SecondsInChapter = Seconds - chapterBegun - inDungeons;
        secondsBefore = Seconds;
    }

    /// <summary>How many chapters were won on this day for the first time.</summary>
    public int NewChapters(int day) => Days[day].At.Chapters - (Days.TryGetValue(day - 1, out Standing? before) ? before.At.Chapters : 0);

    public void Used(string use) => FirstUsed.TryAdd(use, Now);

    public void Used(params ReadOnlySpan<GameFeature> features)
    {
        foreach (GameFeature feature in features) Used($"{feature}");
    }

    public bool HasUsed(HomePlace place) => FirstUsed.ContainsKey(Uses.NameOf(place));

    /// <summary>Goes there if the player has never been; of some things that is all the use.</summary>
    public bool SeesFirst(string use, Action goThere)
    {
        if (!seen.Add(use)) return false;
        goThere();
        if (Uses.IsToLookAt(use)) Used(use);
        return true;
    }

    /// <summary>How many videos of this kind the player has watched.</summary>
    public int Videos(string kind) => videos.GetValueOrDefault(kind);

    public void NoteVideo(string kind)
    {
        videos[kind] = Videos(kind) + 1;
        Used(kind);
    }

    public void SpentInDungeon(double seconds) => inDungeons += seconds;

    public void NoteTrial(DBChallengeMode trial, bool isWon, double seconds) =>
        Trials.Add((trial, isWon, seconds, Chapters.Count - TrialBattle.HardestBelow(trial)!.id, Now));

    public bool HasTriedToday(DBChallengeMode trial) => Trials.Exists(run => run.Trial.index == trial.index && run.At.Day == visit.Appointment.Day);

    public void NoteWhatShows()
    {
        if (TutorialMgr.Running is { } tutorial)
        {
            if (tutorial != lesson) Lessons.Add((tutorial, Now, Alone: Seconds - lessonEnded));
            lessonEnded = Seconds;
        }
        lesson = TutorialMgr.Running;
        if (HomeTrigger.OfferUp is { } key && key != offerUp) Offers.Add((key, Now));
        offerUp = HomeTrigger.OfferUp;
    }

    public void NoteWhatIsOpen()
    {
        foreach (GameFeature feature in Enum.GetValues<GameFeature>())
        {
            if (Opened.ContainsKey(feature) || !GameFeaturesUtils.IsUnlockedFeature(feature)) continue;
            Opened[feature] = Now;
            if (SceneHome.IsNews(feature)) News.Add(feature);
        }
    }

    /// <summary>The last one has lasted until now, and another may have come up.</summary>
    public void NoteQuest()
    {
        if (underway != null) Quests[^1] = Quests[^1] with { Until = Now };
        DBQuestQueue? quest = DBHelper.GetCurrentDBQuestQueue();
        if (quest != null && quest.index != underway) Quests.Add(new(quest.index, quest.quest_type, Now, Now, Record.ruby));
        underway = quest?.index;
    }

    public void EnemyFell(EnemyController enemy) => FirstKillAt ??= Seconds;

    public void BattleLost(string reason)
    {
        if (Battle.Mode is not StoryBattle) return;
        losses++;
        if (reason == "die") deaths++;
    }

    public void BattleWon()
    {
        if (Battle.Mode is not StoryBattle story || !won.Add($"{story}")) return;
        Chapters.Add(new($"{story.World}-{story.Level}-{story.Chapter}", Seconds - chapterBegun - inDungeons, losses, deaths,
            IsSmooth: losses == 0 && inDungeons == 0, Battle.roomModel.m_DropGoldScale * 10, Measure()));
        (losses, deaths, inDungeons, chapterBegun) = (0, 0, 0, Seconds);
        HasWonStory = story.IsLastOfStory;
    }

    Standing Measure()
    {
        DBUserProperty player = Record.data!;
        return new(Now, player.quest_queue.current_quest_index, Ledger.Earned("gold"), Ledger.Earned("ruby"), DamageASecond(), Record.total_power,
            player.GetMainUpgradeLevel(HeroMainStat.ATK), player.GetMainUpgradeLevel(HeroMainStat.HP), player.GetMainUpgradeLevel(HeroMainStat.HPRecovery),
            [.. DungeonKind.All.Select(static kind => DBHelper.GetDungeonBestLevel(kind.Mode) - 1)],
            player.graveyard_total_mined, player.GetTotalResearch(), DBHelper.GetListUnlockedHero().Count, BattlePassUtils.GetCurrentBPLevel(), Hoard.Count(Ledger));
    }

    static IEnumerable<string> FindImpossible() => ImpossibleNumbers.In(Record)
        .Concat(Enum.GetValues<HeroMainStat>().Select(static stat => (Stat: stat, Value: GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(stat)))
            .Where(static stat => stat.Value is not (>= 0 and < double.PositiveInfinity)).Select(static stat => $"{stat.Stat} = {stat.Value}"));

    static double DamageASecond()
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        return stats.GetHeroMainStat(HeroMainStat.ATK) * stats.GetHeroMainStat(HeroMainStat.ASPD)
            * (1 + stats.GetHeroMainStat(HeroMainStat.CritChance) * stats.GetHeroMainStat(HeroMainStat.CritDmg))
            * (1 + stats.GetHeroMainStat(HeroMainStat.DoubleShotChance));
    }
}
