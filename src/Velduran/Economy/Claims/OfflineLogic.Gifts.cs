namespace Velduran;

/// <summary>Gifts for coming back. Each is marked in the same step in which it is paid, and paid once.</summary>
static partial class OfflineLogic
{
    const int DaysOfWeek = 7, DaysOfChests = 10;

    static readonly RowsBy<DBDailyGift, (string type, int day)> gifts = new(row => (row.type, row.day));

    /// <summary>The gift of a day of the week; <paramref name="day"/> counts on over the weeks.</summary>
    public static ClaimDailyRewardResponse ClaimDailyReward(int day) =>
        ClaimGift<ClaimDailyRewardResponse>("daily", PlaceIn(DaysOfWeek, day), day, Player.listRewardedDailyReward, PlaceIn(DaysOfWeek, day), "daily_reward_claim_daily");

    /// <summary>Every second day of ten there is a chest.</summary>
    public static ClaimDailyRewardChestResponse ClaimDailyRewardChest(int day) =>
        ClaimGift<ClaimDailyRewardChestResponse>("chest", PlaceIn(DaysOfChests, day), day, Player.listRewardedChest, day, "daily_reward_claim_chest");

    public static ClaimLogin7DaysRewardResponse ClaimLogin7DaysReward(int day) =>
        ClaimGift<ClaimLogin7DaysRewardResponse>("login_7_days", day, day, Player.listRewardedLogin7Day, day, "login_7_day_reward_claim");

    /// <param name="isDouble">A video was watched for it.</param>
    public static ClaimDailyGiftResponse ClaimDailyGift(DBDailyGift gift, bool isDouble)
    {
        DailyGiftData taken = Player.daily_gift ??= new() { first_day = GameTime.Today };
        if (taken.check.GetValueOrDefault(gift.day) > 0) return Refuse<ClaimDailyGiftResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(gift.rewards);
        if (isDouble) offer.AddOffer(offer.Clone());
        taken.check[gift.day] = 1;
        taken.last_day = GameTime.Today;
        return Pay<ClaimDailyGiftResponse>(offer, "weekly_gift", DayOf(gift.day));
    }

    /// <param name="mark">The day under which the claim is remembered.</param>
    static T ClaimGift<T>(string type, int dayOfGift, int day, Dictionary<int, bool> claimed, int mark, string location)
        where T : Response<BaseRewardData>, new()
    {
        if (claimed.GetValueOrDefault(mark) || gifts.First((type, dayOfGift)) is not { } gift) return Refuse<T>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(gift.rewards);
        claimed[mark] = true;
        return Pay<T>(offer, location, DayOf(day));
    }

    static int PlaceIn(int cycle, int day) => (day - 1) % cycle + 1;

    static Dictionary<string, string> DayOf(int day) => new() { ["day"] = day.ToString() };
}
