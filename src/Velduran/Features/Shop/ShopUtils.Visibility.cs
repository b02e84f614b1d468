using System.Globalization;

namespace Velduran;

/// <summary>Which articles the player gets to see.</summary>
static partial class ShopUtils
{
    const string WorldPack = "Pack";

    /// <summary>"Pack3" is for players who have come to the third world.</summary>
    public static bool CanShowShopItem(DBShopItem item) => !IsSoldOut(item) && HasReachedPlaceOf(item) && item.cond_type switch
    {
        "" => true,
        "Spent" => ShopOfferUtils.CheckSpend(item.a_cond, item.e_cond) && ShopOfferUtils.CheckTimeAvail(item),
        "Level" => ShopOfferUtils.CheckLevel(item.a_cond, item.e_cond) && ShopOfferUtils.CheckTimeAvail(item),
        _ => false,
    };

    /// <summary>Offers beside the battle know two more conditions.</summary>
    public static bool CanShowMenuOfferItem(DBShopItem item) => item.cond_type switch
    {
        "Suggest" => !IsSoldOut(item) && DBHelper.GetGameData()?.level >= DBHelper.GetConfigInt("shop_shard_level_show", 4),
        "TryChapter" => !IsSoldOut(item) && HasTriedChapter(item.a_cond) && ShopOfferUtils.CheckTimeAvail(item),
        _ => CanShowShopItem(item),
    };

    /// <summary>A deal of the day is back tomorrow, and its card says when it is sold out.</summary>
    static bool IsSoldOut(DBShopItem item) => item.category != "Daily" && item.data.max_buy > 0 && DBHelper.GetShopBuy(item.name_code) >= item.data.max_buy;

    static bool HasReachedPlaceOf(DBShopItem item) =>
        SummonUtils.OfPack(item) is { } type ? SummonUtils.IsUnlocked(type)
        : !item.name_code.StartsWith(WorldPack)
        || !int.TryParse(item.name_code.AsSpan(WorldPack.Length), CultureInfo.InvariantCulture, out int world)
        || UserData.GetBestWorld() >= world;

    /// <param name="place">As in "1|2|5".</param>
    static bool HasTriedChapter(string place) =>
        place.Split('|') is [var world, var level, var chapter]
        && int.TryParse(world, CultureInfo.InvariantCulture, out int w) && int.TryParse(level, CultureInfo.InvariantCulture, out int l)
        && int.TryParse(chapter, CultureInfo.InvariantCulture, out int c) && GameUtils.IsTryStoryModeChapter(w, l, c);
}
