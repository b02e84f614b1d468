/*
 * Ties outfits to the home screen's tutorial turn, to sample scenes and to a back room for
 * testers. The scenes first change the player's data through DBHelper, OfflineLogic or HeroUtils,
 * and those that open the popup do so afterwards, because it reads that data as it fills.
 */
namespace Velduran;

/// <summary>The outfits on the home screen, and for those who want to look at them: "--open outfits/worn".</summary>
static class OutfitsHome
{
    const string Golden = "Skin_Knight_Gold";

    public static readonly HomeFeature FirstSkin = new(GameFeature.Loadout) { OpensItself = (HomeTurn.Outfit, HomeTrigger.TriggerTutSkin) };

    public static readonly Sample Sample = Sample.OverHome("outfits", () => SamplePlayer.At(1, 3, 5), new()
    {
        ["list"] = static _ => PopupOutfits.getInstance().Show(),
        ["to win"] = static _ => Open("Skin_Knight_Night"),
        ["for sale"] = static _ => OfferForButtons(),
        ["worn"] = static _ => WearGolden(),
        ["tutorial"] = static _ => Win([DBHelper.GetSkinByNameCode(Golden)!]),
    });

    public static readonly BackRoom Room = new(Wing.Heroes, "Outfits",
        ("open", static () => PopupOutfits.getInstance().Show()), ("win all", static () => RewardShower.ShowReward(Win(DBHelper.GetAllSkin()).data).Forget()));

    /// <summary>
    /// Grants each skin the full number of shards its rarity requires. Two skins with the same
    /// name_code would make ToDictionary throw.
    /// </summary>
    static BaseRewardResponse Win(List<DBSkin> skins) =>
        OfflineLogic.Pay(new OfferData { skins = skins.ToDictionary(static skin => skin.name_code, static skin => DBHelper.SkinShardRequire(skin.rarity)) }, "tester");

    static void Open(string look)
    {
        // Show selects the look of the fighting hero, so the wanted one has to be selected after
        // it.
        PopupOutfits.getInstance().Show();
        PopupOutfits.getInstance().Select(look);
    }

    static void WearGolden()
    {
        DBHelper.SetSkinUnlocked(Golden);
        HeroUtils.Wear(DBHelper.GetCurrentHero()!, DBHelper.GetSkinByNameCode(Golden));
    }

    /// <summary>As if a server's configuration had given the epic ones a price.</summary>
    static void OfferForButtons()
    {
        List<DBGameConfig> rows = DBHelper.GetList<DBGameConfig>();
        // Throws if the configuration has no such row. Price and purse are both set before Open:
        // 100 buttons against a price of 80.
        rows.First(static row => row.name == $"skin_cost_{(int)ItemRarity.Epic}").value = "80";
        DBHelper.SaveConfigs(rows);
        DBHelper.SetSkinButton(100);
        Open(Golden);
    }
}
