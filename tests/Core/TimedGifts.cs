/*
 * Collects, for the current player, what waiting alone brings, and reports how much of each kind
 * was taken. An entry of All pairs a time in hours with a function that takes what is there now
 * and returns an amount, where zero means that nothing had come. Prepare makes a rich sample
 * player and takes everything once; TakeAll runs the entries in rounds until a whole round yields
 * nothing. The entries work on the shared game data of the session, so a player must exist before
 * they are called. The private helpers turn claims, purchases and stocks into that one number.
 */
using static Velduran.CastleGraveyardItemType;

namespace Velduran.Tests;

/// <summary>Everything that comes with time and that a player can take: refills, days, weeks.</summary>
static class TimedGifts
{
    /// <summary>
    /// Both are in hours, the unit of Hours in All, so the longest wait is 240.
    /// </summary>
    public const int Day = 24, LongestWait = 10 * Day;

    const int Week = 7 * Day;

    /// <summary>After how many hours something must have come at the latest, and how all that is there is taken.</summary>
    public static readonly Dictionary<string, (int Hours, Func<double> TakeAll)> All = new()
    {
        ["quests of the day"] = (Day, static () => Claim(QuestTasks.Daily())),
        ["quests of the week"] = (Week, static () => Claim(QuestTasks.Weekly())),
        ["tasks of the pass"] = (Day, static () => Each(BattlePassUtils.GetListPlayerBpTask(BPTaskType.Daily), static task =>
        {
            // The whole goal is recorded as progress first, so that the claim in the next step
            // meets a finished task. A task for which ActionOf has no value would throw here.
            BattlePassUtils.RecordAddBattlePassQuest(BattlePassUtils.ActionOf(task)!.Value, task.goal);
            return OfflineLogic.ClaimBPTask(task);
        })),
        ["calendar"] = (Day, static () => Each(DBHelper.GetDailyRewardDays(), OfflineLogic.ClaimDailyReward)),
        ["present of the week"] = (Day, static () => WeeklyGiftUtils.Waiting is { } gift ? OfflineLogic.ClaimDailyGift(gift, isDouble: false).success : 0),
        ["shop"] = (Day, static () => new[] { "Gold", "Ruby", "Chest" }.SelectMany(DBHelper.GetListShopItemsByCategory).Sum(TakeFree)),
        ["deal"] = (Day, static () => Each(DBHelper.GetListShopItemsByCategory("Daily"),
            static item => ShopUtils.GetShopDailyStatus(item) is { price_unit: "free" } deal ? OfflineLogic.BuyShopDailyItem(item, deal) : new())),
        ["summons for a video"] = (Day, static () => SummonUtils.ForRubies.Sum(static type => Repeat(() => SummonUtils.GetVideosLeft(type) > 0 && SummonUtils.SummonForVideo(type).success > 0))),
        ["keys"] = (Day, static () => DungeonKind.All.Sum(static kind => Empty(() => kind.Keys, keys => Player.SetDungeonKey(kind.Mode, keys)))),
        ["keys for a video"] = (Day, static () => DungeonKind.All.Select(static kind => DungeonUtils.GetKeyRequest(kind.Mode))
            .Sum(static keys => Repeat(() => DailyResourceUtils.IsDailyAdAvailable(keys) && OfflineLogic.ClaimDailyResourceRewardByWatchAd(keys).success > 0))),
        ["gold rush"] = (Day, static () => Empty(static () => Player.gold_mine_play_time, static left => Player.gold_mine_play_time = left)),
        ["boss raid"] = (Day, static () => Empty(static () => Player.boss_raid_play_time, static left => Player.boss_raid_play_time = left)),
        ["ladder of videos"] = (Day, static () => Repeat(static () => AdRewardsManager.GetDBAdRewards().Exists(static step => OfflineLogic.ClaimAdRewards(step).success > 0))),
        ["shovels"] = (Day, static () => TakeTools(Shovel)),
        ["swords"] = (Day, static () => TakeTools(Sword)),
        ["dynamite"] = (Day, static () => TakeTools(TNT)),
        ["moles"] = (Day, static () => Play(MiniEventType.WhackAMole)),
        ["dice"] = (Day, static () => Play(MiniEventType.Monopoly)),
        ["balls"] = (Day, static () => Play(MiniEventType.DizOzev)),
        ["arena tickets"] = (Day, static () => Repeat(static () => ArenaUtils.CheckArenaTicket() | OfflineLogic.SpendArenaTicket())),
        ["arena shop"] = (Day, static () => Player.arena_daily_shop.Count(static offer => !offer.is_sold && (offer.is_sold = true))),
        ["alchemy"] = (Day, static () => OfflineLogic.ReceiveDailyLuminous().success),
        ["alchemy shop"] = (Day, static () => Player.alchemy_daily_shop.Count(static offer => !offer.is_sold && (offer.is_sold = true))),
        ["bonus of the patrol"] = (Day, static () => PatrolUtils.ClaimBonus().success),
        ["patrol"] = (Day, static () => DBHelper.GetPatrolLevel() is var minutes && PatrolUtils.Collect().success > 0 ? minutes : 0),
        ["flying box"] = (Day, static () => FlyingBoxUtils.Launch(FlyingBoxType.Cooldown) is { } box ? FlyingBoxUtils.Claim(box).success : 0),
        ["research"] = (LongestWait, static () =>
        {
            // What is finished is collected before a new study is begun, as a study is begun only
            // while none is running. Beginning one adds nothing to the result, so it does not by
            // itself cause another round in TakeAll. First throws if no level is open.
            double done = OfflineLogic.DoCompleteResearch().success;
            if (CastleResearchUtils.Running == null && CastleResearchUtils.OpenLevels.First() is var next) OfflineLogic.DoResearch(next.type, next.level);
            return done;
        }
        ),
    };

    /// <summary>
    /// Looked up at each use instead of being held in a field, because the functions in All are
    /// built once but must act on the data that is current when they run.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>Of a player who has every feature and lacks no money.</summary>
    public static void Prepare()
    {
        // The sample player has to come first: the next statement sets gold and ruby on its
        // record, but research_material by way of Player, which reads the current game data.
        DBGameData record = SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        (record.gold, record.ruby, Player.research_material) = (1e12, 1e8, 1_000_000_000);
        // Takes what the new player holds from the start, so that a later call counts just what
        // has come since.
        TakeAll();
    }

    /// <summary>Until there is nothing left: one gift may lead to another.</summary>
    public static Dictionary<string, double> TakeAll()
    {
        // Each gift starts at zero, so one that gave nothing still has its key in the result.
        Dictionary<string, double> taken = All.Keys.ToDictionary(static gift => gift, static _ => 0.0);
        // Ends after the first round without any gain: if round one gives three keys and round two
        // nothing, there are two rounds. An entry must therefore run dry when it is called again
        // and again, or this would not end.
        for (bool isMore = true; isMore;)
        {
            // Assumes the end until some entry gives more than zero; negative amounts count as
            // nothing.
            isMore = false;
            HomeFeatures.CheckNewDay();
            foreach (var (gift, (_, take)) in All)
                if (take() is > 0 and var amount) (taken[gift], isMore) = (taken[gift] + amount, true);
        }
        return taken;
    }

    /// <summary>
    /// Each copies the filtered tasks before it claims the first, so a task that becomes ready
    /// through one of these claims waits for the next round of TakeAll.
    /// </summary>
    static double Claim(IEnumerable<Claimable> tasks) => Each(tasks.Where(static task => task.State == ClaimState.Ready), static task => task.Claim());

    /// <summary>
    /// Counts the successes, not what they brought: three accepted claims out of five give 3. The
    /// copy made by ToArray lets a rule change the list it was called for, which would otherwise
    /// break the enumeration.
    /// </summary>
    static double Each<T>(IEnumerable<T> things, Func<T, BaseResponse> rule) => things.ToArray().Count(thing => rule(thing).success > 0);

    /// <summary>
    /// Does the deed until it fails and returns how often it succeeded. The result stops at 1000,
    /// so a deed that goes on succeeding cannot hang the run. The deed of the arena tickets joins
    /// its two calls with a single |, so that both are made in every turn.
    /// </summary>
    static double Repeat(Func<bool> deed)
    {
        int times = 0;
        while (deed() && times < 1000) times++;
        return times;
    }

    static double Empty(Func<int> stock, Action<int> set)
    {
        // Has to be read before the stock is cleared, since this number is the result: a stock of
        // 8 returns 8 and leaves 0.
        int held = stock();
        set(0);
        return held;
    }

    /// <summary>
    /// The status is asked for again before each purchase, because buying may change it. A free
    /// offer goes before one for a video, and any other price ends the loop, so nothing is paid
    /// for.
    /// </summary>
    static double TakeFree(DBShopItem item) => Repeat(() => ShopUtils.GetChestStatus(item) switch
    {
        { price_unit: "free" } status => OfflineLogic.BuyShopItem(item, status, watchAds: false).success > 0,
        { ads_available: true } status => OfflineLogic.BuyShopItem(item, status, watchAds: true).success > 0,
        _ => false,
    });

    /// <summary>What lies above the limit did not come with time: a deal of the day may hold a few.</summary>
    static double TakeTools(CastleGraveyardItemType tool)
    {
        // Comes before the stock is read, so that whatever it adds is counted in this call.
        CastleGraveyardUtils.CheckLoadGraveyardActiveItem(tool);
        // The whole stock is removed but only the part up to the limit is reported: with a limit
        // of 5 and a stock of 7 this returns 5 and leaves 0.
        return Math.Min(CastleGraveyardUtils.LimitOf(tool), Empty(() => CastleGraveyardUtils.Stock(tool), left => CastleGraveyardUtils.Stock(tool) = left));
    }

    /// <summary>
    /// Spends tokens on the game until a payment is refused; the number of payments is the amount
    /// taken.
    /// </summary>
    static double Play(MiniEventType game)
    {
        MiniEventUtils.CheckReloadMiniEventToken(game);
        return Repeat(() => OfflineLogic.PayMiniGame(game, MiniGameFare.Token).success > 0);
    }
}
