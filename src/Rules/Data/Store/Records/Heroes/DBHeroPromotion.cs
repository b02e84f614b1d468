namespace Velduran;

/// <summary>One promotion of a hero: from which level, at what price, and how far it lifts the level cap.</summary>
sealed class DBHeroPromotion : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int promotion { get; set; }
    public int min_level { get; set; }
    public int max_level { get; set; }
    [BigNumber] public string gold { get; set; } = "";
    public int promotion_material { get; set; }
    [Json] public HeroPromotionData data { get; set; } = new();

    public string getId() => promotion.ToString();
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class HeroPromotionData;
