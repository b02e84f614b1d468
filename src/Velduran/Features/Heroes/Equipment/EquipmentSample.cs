/*
 * Opens the equipment screens in chosen states for a made-up player, and offers some of them to
 * testers as a back room. A page name picks an action from the table, Scene builds a
 * SceneEquipment, and the action runs once that scene is up. MakePlayer supplies the hero and the
 * stock of items that the actions search. They work on the record through OfflineLogic or drive
 * the real popups, so what they show depends on what StockTester hands out.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The equipment scene of a player with a full bag: "--open equipment/bag".</summary>
static class EquipmentSample
{
    static readonly OrderedDictionary<string, Action<SceneEquipment>> pages = new()
    {
        ["bag"] = static _ => WearSome(),
        ["empty bag"] = static _ => ScrapAll(),
        ["tab"] = static _ => UIEquipment.getInstance().Show(),
        ["item"] = static _ => Open(static item => item.m_Level == 12),
        ["item at the top"] = static _ => Open(static item => item.m_Level == 10),
        ["no material"] = static _ => PopupNotEnoughResource.getInstance().ShowMaterial(120, EquipmentType.armor),
        ["scrap"] = static _ => PopupEquipmentScrap.OpenAsync(Bag.Find(static item => item.m_Level == 12)!).Forget(),
        ["forge"] = static _ => Pick(2),
        ["fused"] = static _ => Press(Pick(3), "btnFuse"),
        ["fuse all"] = static _ => Press(Pick(0), "btnMergeAll"),
        ["tutorial"] = static _ => TutorialTrigger.Trigger("open_equipment"),
    };

    /// <summary>
    /// An empty page name falls back to "bag"; an unknown one throws in the lookup.
    /// </summary>
    public static readonly Sample Sample = new("equipment", () => pages.Keys, page => Scene(pages[page == "" ? "bag" : page])) { Player = MakePlayer };

    public static readonly BackRoom Room = new(Wing.Heroes, "Single items",
        ("stock up", StockUp), ("scene", SceneEquipment.Open), ("tab", static () => UIEquipment.getInstance().Show()), ("forge", static () => PanelFuse.getInstance().Show()));

    static List<EquipmentModel> Bag => HeroUtils.GetListEquipments();

    /// <summary>The scene, in which something is done as soon as all of it is there.</summary>
    public static SceneEquipment Scene(Action<SceneEquipment> then)
    {
        var scene = new SceneEquipment();
        // The action waits in an Opener inside the scene, because several pages open popups or
        // send notifications that need the scene to be there.
        scene.Add(new Sample.Opener(() => then(scene)));
        return scene;
    }

    public static void MakePlayer()
    {
        DBGameData record = SamplePlayer.At(1, 3, 5, GameFeature.HeroLevelup);
        record.ruby = 2350;
        // The hero carries the playerUid of the record just made, so the record has to come first;
        // the main stats are loaded last, after hero and stock are saved.
        DBHelper.SavePlayerHero(new() { uid = "ninja", playerUid = record.playerUid, hero_name_code = "Ninja", level = 12 });
        OfflineLogic.StockTester();
        GameDataManager.getInstance().LoadHeroMainStat();
    }

    static void StockUp()
    {
        BaseRewardData? stock = OfflineLogic.StockTester().data;
        EquipmentHelper.TellChange();
        RewardShower.ShowReward(stock).Forget();
    }

    static void WearSome()
    {
        // Items are put on directly through OfflineLogic, past EquipmentHelper, so the change has
        // to be told by hand, once after the loop.
        foreach (EquipmentModel item in Bag.Where(static item => item.m_Rarity >= ItemRarity.Legendary)) OfflineLogic.DoEquipItem(item);
        EquipmentHelper.TellChange();
    }

    static void ScrapAll()
    {
        foreach (EquipmentModel item in Bag) OfflineLogic.DoScrap(item);
        EquipmentHelper.TellChange();
    }

    /// <summary>
    /// The null-forgiving mark rests on the stock: a page such as "item" needs an item of level 12
    /// in the bag.
    /// </summary>
    static void Open(Predicate<EquipmentModel> which) => EquipmentHelper.ClickEquipment(Bag.Find(which)!, isEquiped: false).Forget();

    static PanelFuse Pick(int count)
    {
        PanelFuse forge = PanelFuse.getInstance();
        forge.Show();
        // Picking goes through the same method as a tap, so an epic item that does not match the
        // first is refused and its place stays empty. "fused" thus needs the first three epics to
        // be alike.
        foreach (EquipmentModel item in Bag.Where(static item => item.m_Rarity == ItemRarity.Epic).Take(count)) forge.OnSelectItem(item);
        return forge;
    }

    /// <summary>
    /// Finds the button by the name given in its constructor, so renaming btnFuse or btnMergeAll in
    /// PanelFuse breaks these pages.
    /// </summary>
    static void Press(Popup popup, string button) => ((TouchArea)popup.Find(button)!).Click();
}
