namespace Velduran;

sealed class V2_GetMailResponse : Response<List<DBMail>>;

sealed class V2_GetGiftCodeResponse : Response<GetGiftCodeData>;

sealed class GetGiftCodeData
{
    public int id;
    public string giftcode = "";
    public string event_code = "";
    public int max_users;
    public OfferData? reward;
    public int status;
    public DateTime time_from;
    public DateTime time_to;
    public string gift_type = "";
    public int gift_code_type;
}

sealed class FeedbackBody
{
    public string content = "";
    public FeedbackData? data;
}

/// <summary>What the developers need to know about whoever writes to them.</summary>
sealed class FeedbackData
{
    public string segment = "";
    public int level;
    public string version_code = "";
    public string platform = "";
    public string app_version = "";
}

/// <summary>A completed purchase in the store.</summary>
sealed class PurchaseItemData
{
    public string iap_id = "";
    public string receipt = "";
    public decimal price;
    public string isoCode = "";
    public string transactionId = "";
}

/// <summary>A thank-you for a purchase, which the server sends after so many minutes.</summary>
sealed class PurchaseRewardData
{
    public OfferData? rewards;
    public int delay;

    /// <summary>A game that ends before it hears the answer sends it again; by this the server knows it.</summary>
    public string uid = "";
}
