using Newtonsoft.Json;

namespace Velduran;

/// <summary>
/// The answer to every request, whether the game server gives it or the rules on this device. Members are named as they
/// travel.
/// </summary>
class BaseResponse
{
    /// <summary>1 when it was done; otherwise <see cref="error_code"/> says why not.</summary>
    public int success;
    public int error_code;

    /// <summary>A server may say what it was asked and how long it took.</summary>
    public string? requestPath;
    public float requestTime;

    /// <summary>How much gold is missing.</summary>
    public int gold_need;
    public int ruby_need;
    public RewardType resourceType;
    public int resourceNeed;

    /// <summary>The paths of members that were sent but could not be read, as in "data.hero[3].level: …".</summary>
    [JsonIgnore] public List<string> unread = [];
}

abstract class Response<TData> : BaseResponse where TData : class
{
    public TData? data;
}

/// <summary>The answer of everything that pays.</summary>
class BaseRewardResponse : Response<BaseRewardData>;

sealed class BuyGoldPopupResponse : BaseRewardResponse;
sealed class ClaimBPTaskResponse : BaseRewardResponse;
sealed class ClaimDailyGiftResponse : BaseRewardResponse;
sealed class ClaimDailyRewardResponse : BaseRewardResponse;
sealed class ClaimDailyRewardChestResponse : BaseRewardResponse;
sealed class ClaimLogin7DaysRewardResponse : BaseRewardResponse;
sealed class ClaimSeasonEventGift : BaseRewardResponse;
sealed class WatchAdsRubyResponse : BaseRewardResponse;

sealed class ClaimGraveyardGateRewardResponse : BaseRewardResponse
{
    public OfferData? offerData;
}

sealed class SeasonEventSpinResponse : BaseRewardResponse
{
    public string reward_id = "";
}

sealed class WatchAdRewardResponse : Response<WatchAdRewardData>;
sealed class WatchAdRewardData : BaseRewardData;

sealed class LevelDownResponse : Response<LevelDownData>;
sealed class LevelDownData : BaseRewardData;

sealed class FuseAllResponse : Response<FuseAllData>;
sealed class FuseAllData : BaseRewardData;

sealed class FuseResponse : Response<FuseData>;

sealed class FuseData : BaseRewardData
{
    public DBPlayerEquipmentItem? new_item;
}

sealed class V2_MailReceiveRewardResponse : Response<MailRewardData>;
sealed class MailRewardData : BaseRewardData;

sealed class RedeemGiftCodeResponse : Response<RedeemGiftCodeData>;
sealed class RedeemGiftCodeData : BaseRewardData;
