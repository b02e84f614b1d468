using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The rules of all that is paid, won, raised and claimed. Each answers as the game server would: done, or refused with a
/// code and nothing changed. Claims, and whatever costs rubies, money or rare material, are on the disk before the player
/// sees the answer.
/// </summary>
static partial class OfflineLogic
{
    static DBGameData Record => DBHelper.GetGameData() ?? throw new InvalidOperationException("There is no player.");
    static DBUserProperty Player => Record.data ??= new();
    static HeroMainStatModel HeroStats => GameSession.Current.Get<HeroMainStatModel>();

    /// <summary>For work that leaves the player's record alone: that belongs to the game's own thread.</summary>
    public static void DoOnNewThread(Action task) => new Thread(() => task()) { IsBackground = true }.Start();

    /// <summary>
    /// The last step of every claim (check, mark, pay): grants the bundle, and saves it in one piece with the mark.
    /// </summary>
    /// <param name="location">Where it came from, for the reports.</param>
    [OverloadResolutionPriority(1)]
    public static BaseRewardResponse Pay(OfferData? offer, string location, Dictionary<string, string>? customData = null) =>
        Pay<BaseRewardResponse>(offer, location, customData);

    /// <summary>The same for the rewards of a table's row. One without any only passes where others wait behind it.</summary>
    public static BaseRewardResponse Pay(List<ItemRewardDataConfig> rewards, string location, Dictionary<string, string>? customData = null)
    {
        Pays(rewards, location);
        return Pay(ItemRewardDataConfig.ConvertListRewardConfigToOfferData(rewards), location, customData);
    }

    /// <summary>
    /// The last check of a claim, and of the notice that calls for it. A row that lacks rewards is a fault of the tables, told once:
    /// its claim waits, unmarked, until they are mended.
    /// </summary>
    public static bool Pays(List<ItemRewardDataConfig> rewards, string claim, int expected = 1)
    {
        if (rewards.Count >= expected) return true;
        if (GameSession.Current.Get<ToldFaults>().Add(claim)) Log.Error($"The row of '{claim}' has {rewards.Count} of {expected} rewards.");
        return false;
    }

    static T Refuse<T>(int error_code = 0) where T : BaseResponse, new() => new() { error_code = error_code };

    /// <summary>The last step of what pays nothing out: it is kept, and answered as done.</summary>
    static T Done<T>() where T : BaseResponse, new()
    {
        Keep();
        return new() { success = 1 };
    }

    /// <summary>The refusal of a price that the player's rubies do not cover; none when they do.</summary>
    static T? RefuseWithoutRuby<T>(double price, int error_code) where T : BaseResponse, new() =>
        Record.ruby >= price ? null : new() { error_code = error_code, ruby_need = Missing(price, Record.ruby) };

    static T? RefuseWithoutGold<T>(double price, int error_code) where T : BaseResponse, new() =>
        Record.gold >= price ? null : new() { error_code = error_code, gold_need = Missing(price, Record.gold) };

    internal static int Missing(double price, double held) => (int)Math.Min(int.MaxValue, Math.Ceiling(price - held));

    static T Pay<T>(OfferData? offer, string location, Dictionary<string, string>? customData = null) where T : Response<BaseRewardData>, new()
    {
        BaseRewardData? reward = GetReward(offer, Record, location, customData);
        Keep(reward);
        return new() { success = 1, data = reward };
    }

    /// <summary>What was done reaches the disk in one piece, and the game server with the next occasion.</summary>
    public static void Keep(BaseRewardData? reward = null)
    {
        DBHelper.SaveBaseReward(reward);
        if (reward == null) TaskCreator.AddTaskUpdateGameData();
        else TaskCreator.UpdateReward(reward);
        if (reward is { equipments.Count: > 0 }) OfferFuseMgr.CheckFuseItem();
        DBHelper.SaveDeed();
    }

    /// <summary>Something of the player's that was spent, for the developers' balance.</summary>
    static void TrackSpent(string asset, string location, double before, double amount) =>
        GameTracking.TrackAssetChangeElementDecrease(asset, location, before, amount);

    static void TrackEarned(string asset, string location, double before, double amount) =>
        GameTracking.TrackAssetChangeElementIncrease(asset, location, before, amount);

    sealed class ToldFaults : HashSet<string>;
}
