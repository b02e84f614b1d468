using System.Globalization;

namespace Velduran;

/// <summary>Which articles the player gets to see.</summary>
static partial class ShopUtils
{
    const string WorldPack = "Pack", KeyUnit = "key_";

    /// <summary>A shelf can wait for a level of the player, or for a tutorial; that of the tokens goes with the videos.</summary>
    public static bool CanShowShopCategory(string category) => category == "Shard" ? HasLevelForShards()
        : category == "SkipAds" ? !VideoState.AreRemoved
        : MyFirebase.GetRemoteConfigString($"shop_lock_{category.ToLowerInvariant()}_tut") is not { Length: > 0 } tutorial
        || DBHelper.GetTutorialByNameCode(tutorial) == null || DBHelper.IsTutorialOpened(tutorial);

    public static bool CanShowShopItem(DBShopItem item) => !IsSoldOut(item) && IsFor(item) && item.cond_type switch
    {
        "" => true,
        "Spent" => ShopOfferUtils.CheckSpend(item.a_cond, item.e_cond) && ShopOfferUtils.CheckTimeAvail(item),
        "Level" => ShopOfferUtils.CheckLevel(item.a_cond, item.e_cond) && ShopOfferUtils.CheckTimeAvail(item),
        "Achievement" => ShopOfferUtils.CheckAchievement(item.a_cond, item.e_cond) && ShopOfferUtils.CheckTimeAvail(item),
        "Fuse" => OfferFuseMgr.OfferOf(item) is { } fuse && ShopOfferUtils.CheckTimeAvail(item, fuse.equipmentKey),
        _ => false,
    };

    /// <summary>The hours in which an offer stands; <c>isOpen</c> when they run right now and have an end to show.</summary>
    public static (bool isOpen, DateTime start, DateTime end) GetTimeOffer(DBShopItem item)
    {
        var window = ShopOfferUtils.GetTimeOffer(item, OfferFuseMgr.OfferOf(item)?.equipmentKey ?? "");
        return (window.timed, window.start, window.end);
    }

    /// <summary>Offers beside the battle know two more conditions.</summary>
    public static bool CanShowMenuOfferItem(DBShopItem item) => item.cond_type switch
    {
        "Suggest" => !IsSoldOut(item) && HasLevelForShards(),
        "TryChapter" => !IsSoldOut(item) && HasTriedChapter(item.a_cond) && ShopOfferUtils.CheckTimeAvail(item),
        _ => CanShowShopItem(item),
    };

    /// <summary>A deal of the day is back tomorrow, and its card says when it is sold out.</summary>
    public static bool IsSoldOut(DBShopItem item) =>
        item.category != "Daily" && item.data.max_buy > 0 && DBHelper.GetShopBuy(item.name_code) >= item.data.max_buy || BringsOwnedHero(item);

    /// <summary>Whether the player would pay for what does nothing for him any more. A key or a video still opens every chest, as quests ask.</summary>
    public static bool IsForNothing(DBShopItem item, string unit) => unit != "ad" && !unit.StartsWith(KeyUnit) && Usefulness.Of(item) == Use.Never;

    static bool HasLevelForShards() => DBHelper.GetGameData()?.level >= DBHelper.GetConfigInt("shop_shard_level_show", 4);

    /// <summary>
    /// Nobody is sold what they cannot use yet, or any more; only a chest may hold something that waits, and one with a key stays for
    /// that. "Pack3" is for players who have come to the third world.
    /// </summary>
    static bool IsFor(DBShopItem item) => Usefulness.Of(item) switch
    {
        Use.Never => item.data.key_type != "",
        Use.Later when !ShopOpenings.IsChest(item) => false,
        _ => HasReachedWorldOf(item),
    };

    static bool HasReachedWorldOf(DBShopItem item) =>
        !item.name_code.StartsWith(WorldPack)
        || !int.TryParse(item.name_code.AsSpan(WorldPack.Length), CultureInfo.InvariantCulture, out int world)
        || UserData.GetBestWorld() >= world;

    /// <summary>A crate may hold somebody new.</summary>
    static bool BringsOwnedHero(DBShopItem item) => DBHelper.GetListGachaBox(item.box).Any(static line =>
        line is { item: nameof(BoxItem.Hero), weight: 0, chance: 0 } && DBHelper.GetDBPlayerHeroByNameCode(line.tag) != null);

    /// <param name="place">As in "1|2|5".</param>
    static bool HasTriedChapter(string place) =>
        GameUtils.ReadChapter(place) is var (world, level, chapter) && GameUtils.IsTryStoryModeChapter(world, level, chapter);
}
