/*
 * Drives the equipment scene by taps, from choosing a hero through upgrading, wearing, scrapping
 * and sorting items to the forge and the tutorial. Enter opens the scene and waits until it is the
 * current one; OpenForge goes on from there to the fuse panel. Press fails when its tap does not
 * land, so a bare Press also proves that the button can be reached. Results are read from the
 * slots on screen and from the stored record.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class EquipmentSceneTests : ScreenTest
{
    public EquipmentSceneTests() => EquipmentSample.MakePlayer();

    static DBGameData Record => DBHelper.GetGameData()!;

    /// <summary>
    /// The hero stored as the one who fights. The scene's m_CurHeroSelect is the one on view, and
    /// the two can differ.
    /// </summary>
    static string Fighting => DBHelper.GetCurrentHero()!.m_NameCode;

    SceneEquipment Scene => (SceneEquipment)stage.Scene;

    [Fact]
    public void Only_a_hero_of_the_players_takes_the_field()
    {
        Enter();
        Press(Scene, "ItemHeroNinja");
        // The witch is not owned, so she is shown but does not replace the ninja as fighter. The
        // first step back returns to the ninja, and only the second leaves the scene.
        Press(Scene, "ItemHeroWitch");
        Assert.Equal(("Witch", "Ninja"), (Scene.m_CurHeroSelect.m_NameCode, Fighting));
        Press(Scene, "btnBack");
        Assert.Equal("Ninja", Scene.m_CurHeroSelect.m_NameCode);

        Press(Scene, "btnBack");
        Until(() => SceneHome.instance != null);
        Wait(0.2f);
        Assert.Equal("Ninja", InGameBase.instance!.m_Hero.m_HeroData.m_NameCode);
    }

    [Fact]
    public void The_scene_follows_who_is_sent_from_the_roster_above_it()
    {
        // The roster lies over the open scene, and a choice made in it must reach both the scene
        // and the record. Once it is hidden, the scene's own hero buttons work again.
        Enter();
        PopupHeroes roster = PopupHeroes.getInstance();
        roster.Show();
        Wait(1);
        Press(roster, "ItemHeroNinja");
        Assert.Equal(("Ninja", "Ninja"), (Scene.m_CurHeroSelect.m_NameCode, Fighting));
        roster.Hide();
        Press(Scene, "ItemHeroKnight");
        Assert.Equal("Knight", Fighting);
    }

    [Fact]
    public void An_item_rises_is_worn_and_taken_off_and_scrapped()
    {
        Enter();
        // Taken before anything changes, as the places in the list shift. Later checks recognise
        // the sword by its uid.
        EquipmentModel sword = ItemAt(0);
        PopupEquipmentDetail detail = PopupEquipmentDetail.getInstance();
        Press(Scene, "EquipmentItem_0");
        Press(detail, "btnUpgrade");
        Press(PopupUpgradeEquipmentResult.Existing!, "page");
        Press(detail, "btnEquip");
        Assert.Equal((sword.m_Uid, 2), (Worn()!.m_Uid, Worn()!.m_Level));
        Assert.NotEqual(sword.m_Uid, ItemAt(0).m_Uid);

        Press(Scene, "Slot_weapon");
        Press(detail, "btnUnEquip");
        Assert.Null(Worn());

        double gold = Record.gold;
        // The check at the top runs before each answer, so the second round proves that cancelling
        // kept both the sword and the gold. After the loop the sword is gone and the price of its
        // one upgrade, from level 1 to 2, has been returned.
        foreach (string answer in (string[])["btnCancel", "btnScrap"])
        {
            Assert.Equal((sword.m_Uid, gold), (ItemAt(0).m_Uid, Record.gold));
            Press(Scene, "EquipmentItem_0");
            Press(detail, "btnScrap");
            Press(PopupEquipmentScrap.getInstance(), answer);
        }
        Assert.Null(DBHelper.GetDBPlayerEquipmentFromDB(sword.m_Uid));
        Assert.Equal(gold + DBHelper.GetEquipmentUpgradeByLevel(1).price, Record.gold);

        // Reads the slot anew at each call and gives null when it is empty.
        EquipmentModel? Worn() => ((BasicSlotItem)Scene.Find("Slot_weapon")!).equipmentModel;
    }

    /// <summary>
    /// One resource is missing in each case: without gold the gold offer opens, without material
    /// the notice about resources. Either way the level stays 1 and the gold is untouched.
    /// </summary>
    [Theory]
    [InlineData(0, 999, typeof(PopupBuyGold))]
    [InlineData(9999, 0, typeof(PopupNotEnoughResource))]
    public void A_level_that_cannot_be_paid_says_what_is_missing(double gold, int material, Type popup)
    {
        (Record.gold, Record.data!.material["weapon"]) = (gold, material);
        Enter();
        Press(Scene, "EquipmentItem_0");
        Press(PopupEquipmentDetail.getInstance(), "btnMaxlevel");
        Assert.True(((Popup)stage.Root.Find(popup.Name)!).IsShown);
        Assert.Equal((1, gold), (ItemAt(0).m_Level, Record.gold));
    }

    [Fact]
    public void Missing_gold_leads_to_a_shop_over_the_scene()
    {
        Record.gold = 0;
        Enter();
        Press(Scene, "EquipmentItem_0");
        Press(PopupEquipmentDetail.getInstance(), "btnUpgrade");
        Press(PopupBuyGold.getInstance(), "btnShop");
        Press(PopupShopIngame.getInstance(), "btnBack");
        // The closing assertion is hidden in Press: the sort button can be tapped only if the shop
        // has left the scene free again.
        Press(Scene, "btnSort");
    }

    [Fact]
    public void The_sort_button_sorts()
    {
        Enter();
        // Each press moves on to another order: first by type, with a belt in the last place but
        // one, then by level from 12 downwards, then by rarity with the Mythic item first.
        Press(Scene, "btnSort");
        Assert.Equal(EquipmentType.belt, ItemAt(HeroUtils.GetListEquipments().Count - 2).m_Type);
        Press(Scene, "btnSort");
        Assert.Equal((12, 10, 5), (ItemAt(0).m_Level, ItemAt(1).m_Level, ItemAt(2).m_Level));
        Press(Scene, "btnSort");
        Assert.Equal(ItemRarity.Mythic, ItemAt(0).m_Rarity);
    }

    [Fact]
    public void The_forge_takes_only_three_alike()
    {
        // The list begins with a Mythic sword, a Legendary armour and three Epic sabres.
        PanelFuse forge = OpenForge();
        // Tries the unlike items among the sabres, then empties one slot again, so that btnFuse
        // finds too few and no result popup is made. Tapping FuseItem_3 once more fills the gap.
        foreach (string tapped in (string[])["FuseItem_0", "FuseItem_2", "FuseItem_1", "FuseItem_3", "FuseItem_4", "FuseSlot1", "btnFuse"]) Press(forge, tapped);
        Assert.Null(PopupFusionResult.Existing);

        Press(forge, "FuseItem_3");
        Press(forge, "btnFuse");
        Press(PopupFusionResult.getInstance(), "page");
        Assert.True(PopupFusionResult.getInstance().IsShown, "the first tap only hurries the smith");
        Press(PopupFusionResult.getInstance(), "page");
        Press(forge, "btnClose");
        Assert.Equal((EquipmentType.weapon, ItemRarity.Legendary, 12), (ItemAt(1).m_Type, ItemAt(1).m_Rarity, ItemAt(1).m_Level));
    }

    [Fact]
    public void Fusing_all_is_revealed_once()
    {
        PanelFuse forge = OpenForge();
        int before = HeroUtils.GetListEquipments().Count;
        Press(forge, "btnMergeAll");
        Press(PopupFusionAll.getInstance(), "page");
        Until(static () => PopupChestOpen2.Existing is { IsShown: true });
        PopupChestOpen2.getInstance().Hide();
        Wait(4);
        // Three items become one in a fusion, a loss of two, so six fewer means three fusions. The
        // wait before gives a second reveal time to appear; a single open popup shows that none
        // did.
        Assert.Equal((before - 6, 1, false), (HeroUtils.GetListEquipments().Count, PopupManager.getInstance().m_PopupShowCount, forge.Find("btnMergeAll")!.Active));
    }

    [Fact]
    public void The_tutorial_leads_to_the_first_worn_item()
    {
        // Set before the scene opens, since the tutorial is expected to be running as soon as
        // Enter returns.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOULD_SHOW_TUT, 1);
        Enter();
        Assert.True(PopupTutorialMask.m_IsShowing);
        Press(Scene, "EquipmentItem_0");
        Press(PopupEquipmentDetail.getInstance(), "btnEquip");
        Wait(1);
        Press(Scene, "btnMerge");
        Until(static () => TutorialMgr.IsTutorialOpened("Equipment"));
        Assert.Single(HeroUtils.GetListEquipedEquipments());
    }

    void Enter()
    {
        SceneEquipment.Open();
        Until(() => stage.Scene is SceneEquipment);
        Wait(1.5f);
    }

    PanelFuse OpenForge()
    {
        Enter();
        Press(Scene, "btnMerge");
        return PanelFuse.getInstance();
    }

    EquipmentModel ItemAt(int place) => ((BasicSlotItem)Scene.Find($"EquipmentItem_{place}")!).equipmentModel!;

    void Press(Node screen, string name)
    {
        Assert.True(Tap(screen, name), name);
        Wait(1);
    }

    /// <summary>
    /// Has no time limit of its own: a condition that never comes true keeps the test waiting.
    /// </summary>
    void Until(Func<bool> isSo)
    {
        while (!isSo()) Wait(0.1f);
    }
}
