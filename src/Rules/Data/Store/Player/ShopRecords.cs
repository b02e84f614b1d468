namespace Velduran;

/// <summary>One item of today's shop, with what it turned out to hold.</summary>
sealed class ShopDailyItem
{
    public string name_code = "";
    public OfferData reward_data = new();
    public int item_count;
    public int buy_count;
    public float sale;
}

/// <summary>One article of the arena's or the alchemist's shop.</summary>
class SlotShopModel
{
    public int slot;
    public ItemRewardDataConfig? rewardData;
    public int price;
    public bool is_sold;
}

sealed class AlchemyShopModel : SlotShopModel;
sealed class ArenaShopModel : SlotShopModel;

/// <summary>The hero that can be won with advertisements, and how many were watched for it.</summary>
sealed class OfferAdHeroData
{
    public string current_ad_hero_offer = "";
    public int current_hero_offer_ad_watched;
}

sealed class GrowthFundItem
{
    public int growthId;
    public bool free_claim;
    public bool fund1_claim;
    public bool fund2_claim;
}

/// <summary>What is missing for something the player wants, and the ways to get it.</summary>
sealed class DailyResourceData
{
    public RewardType resourceType;
    public string resourceNameCode = "";
    public string targetGameFeature = "";
    public double purchaseRewardCount;
    public double watchAdRewardCount;
}

sealed class NotEnoughResourcePurchaseHistory
{
    public string pack_name_code = "";
    public DateTime purchase_date;
    public DailyResourceData? data;
}
