namespace Velduran.Balance;

/// <summary>What a player does first at a look: what was taken can be spent, and what was bought goes into the fight. Whatever covers the battle comes last.</summary>
enum Turn { Take, Spend, Train, Fight, Stroll }

/// <summary>
/// What a sensible player does about one feature, through its real rules. Every class in <c>Habits/</c> is found by itself,
/// and is made anew for each visit.
/// </summary>
/// <param name="feature">The habit rests until it is open; <see cref="GameFeature.None"/> always is.</param>
abstract class Habit(GameFeature feature, Turn turn)
{
    readonly Turn turn = turn;
    readonly HomePlace? place;

    /// <summary>For what no <see cref="GameFeature"/> stands for.</summary>
    protected Habit(HomePlace place, Turn turn) : this(place.Feature, turn) => this.place = place;

    static readonly Type[] kinds = [.. typeof(Habit).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Habit)) && !type.IsAbstract).OrderBy(static type => type.Name, StringComparer.Ordinal)];

    public bool IsOpen => place != null ? HomeFeatures.At(place) is { IsOpen: true } : feature == GameFeature.None || GameFeaturesUtils.IsUnlockedFeature(feature);

    /// <summary>What was used when a look has done something. Who serves several features tells the diary of each.</summary>
    public string? Serves => place != null ? Uses.NameOf(place) : feature != GameFeature.None ? $"{feature}" : null;

    protected static DBGameData Record => DBHelper.GetGameData()!;

    protected static DBUserProperty Player => Record.data!;

    protected static BattleController Battle => InGameBase.instance!.m_BattleController;

    /// <summary>The quest of the chain, while there is something to do for it.</summary>
    protected static DBQuestQueue? OpenQuest => DBHelper.GetCurrentDBQuestQueue() is { } quest && !QuestQueueUtils.IsComplete(quest) ? quest : null;

    public static Habit[] MakeAll() => [.. kinds.Select(static kind => (Habit)Activator.CreateInstance(kind)!).OrderBy(static habit => habit.turn)];

    /// <summary>True when the player has done something.</summary>
    public abstract bool Look(Visit visit);

    /// <summary>After every frame, for what one sees without doing anything.</summary>
    public virtual void Watch() { }

    /// <summary>Until it is refused; true when it was done at all.</summary>
    protected static bool Repeat(Func<bool> deed)
    {
        bool isDone = false;
        while (deed()) isDone = true;
        return isDone;
    }

    /// <summary>Tries the rule on every one; true when any was granted.</summary>
    protected static bool TryEach<T>(IEnumerable<T> things, Func<T, BaseResponse> rule) => things.ToArray().Count(thing => rule(thing).success > 0) > 0;

    /// <summary>Whatever is ready and takes no video.</summary>
    protected static bool Claim(IEnumerable<Claimable> tasks) =>
        TryEach(tasks.Where(static task => task is { State: ClaimState.Ready, Video: "" }), static task => task.Claim());

    /// <summary>Those that the points of a small game have reached.</summary>
    protected static bool OpenChests(MiniEventType game) => TryEach(MiniEventUtils.ChestsOf(game), chest => OfflineLogic.ClaimMiniEventChest(game, chest.index));

    /// <summary>The answer of a rule that is asked after a video: when it has paid, a token stands in for the video, or it counts for quests and ranks.</summary>
    protected static BaseResponse ForVideo(BaseResponse answer)
    {
        if (answer.success > 0 && QZAdUtils.SkipVideos("balance", most: 1) == 0) QZAdUtils.CountWatched();
        return answer;
    }

    /// <summary>Idle heroes take the free places, the most useful first.</summary>
    protected static void Staff(HeroPosts posts)
    {
        for (int slot = 0; posts.IsOpen(slot); slot++)
        {
            string? best = DBHelper.GetListUnlockedHero().Select(static hero => hero.m_NameCode).Except(posts.Busy).MaxBy(posts.ShareOf);
            if (best != null && posts.ShareOf(best) > posts.ShareOf(posts.HeroOf(slot))) OfflineLogic.AssignHero(posts, slot, best);
        }
    }
}
