namespace Velduran;

/// <summary>An item that a bundle grants. Without a name one of its rarity is drawn when it is granted.</summary>
abstract class OfferItem
{
    public string e_name_code = "";
    public int level;
    public ItemRarity rarity;
}

sealed class EquipmentItem : OfferItem
{
    /// <summary>Under this name the draw is remembered, so that what was shown is what is granted.</summary>
    public string? key;

    /// <summary>The rule by which the level is drawn.</summary>
    public string? flevel;
}

sealed class GlovesOfferItem : OfferItem
{
    public List<(string stat, double value)> list_bonus = [];
}

sealed class HelmetOfferItem : OfferItem
{
    public Dictionary<int, string> list_bonus = [];
}
