/*
 * Plays helmets through their popups while a battle runs: wearing, enhancing, fusing, running
 * short of material and the tutorial. Tests first put helmets straight into the player's data with
 * Own, then Open or Fuse unlocks the feature and goes to its screen. Results are read from the
 * battle's hero, the stored helmets and the material count.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class HelmetTests() : DungeonScreenTest(ShopHome.Tab, QuestsHome.Button)
{
    /// <summary>
    /// Read anew from the battle at each call, so dividing by an earlier reading gives the helmet's
    /// factor whatever the hero's own damage is.
    /// </summary>
    static double Attack => Battle.hero.m_HeroData.m_Dmg;

    [Fact]
    public void Wearing_and_enhancing_change_the_running_battle_and_survive_a_restart()
    {
        double bare = Attack;
        Own("worn", ItemRarity.Common);
        Player.helmet_material = 7; // the next three levels cost 2 each, as does the fourth
        Open();
        Press("Helmet_BtnEquip");
        Assert.Equal(1.2, Attack / bare, 6);
        Press("Helmet_BtnEnhance");
        Press("Helmet_BtnMaxLevel");
        // Enhance buys one level and MaxLevel two more, which leaves 7 - 3 * 2 = 1 ingot. Each of
        // the three levels adds 0.01 to the 1.2.
        Assert.Equal(1.23, Attack / bare, 6);

        session.Restart();
        Assert.Equal((4, 1), (HelmetUtils.GetEquippedHelmet()!.m_Level, DBHelper.GetGameData()!.data!.helmet_material));
    }

    /// <summary>
    /// The levels are 5, 4 and 3. Helmet "0" is picked first, so it survives and keeps level 5,
    /// four steps of 0.013 above 1.25. Helmet "1" is used up, and its wearer falls back to a factor
    /// of 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1.25 + 4 * 0.013)]
    [InlineData(1, 1)]
    public void The_battle_follows_a_fusion_in_which_the_worn_helmet_rises_or_goes(int worn, double times)
    {
        double bare = Attack;
        for (int number = 0; number < 3; number++) Own($"{number}", ItemRarity.Common, level: 5 - number);
        OfflineLogic.DoEquipHelmet($"{worn}");
        Fuse(0, 1, 2);
        Assert.Equal(times, Attack / bare, 6);
        // The two used up return what their levels cost: three steps of 2 for level 4 and two
        // steps of 2 for level 3.
        Assert.Equal(("0", 1, 6 + 4), (Assert.Single(DBHelper.GetListDBPlayerHelmet()).uid, DBHelper.GetListDBPlayerHelmet()[0].rarity, Player.helmet_material));
        Press("PopupHelmetFusionResult/btnOk");
        UntilShown<PopupChestOpen2>();
        // The refund was already booked above, so showing it must not pay it again.
        Assert.Equal(10, Player.helmet_material);
    }

    /// <summary>
    /// Cells 0 to 2 hold x, y, z and cells 3 to 6 hold a to d. In 3, 4, 3, 5, 6, 4 the second tap
    /// on a clears a and b, then c, d and b are picked, so c rises and a is left.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 4, 5 }, "a+ d", "three alike")]
    [InlineData(new[] { 3, 4, 5, 6 }, "a+ d", "a fourth finds no place")]
    [InlineData(new[] { 3, 4, 5, 4, 6 }, "a+ b", "one is put back and another takes its place")]
    [InlineData(new[] { 3, 4, 3, 5, 6, 4 }, "c+ a", "with the first all are put back")]
    [InlineData(new[] { 3, 4, 0 }, "a b c d", "another rarity is not taken")]
    [InlineData(new[] { 0, 1, 2 }, "a b c d", "the rarest cannot rise")]
    public void Picks_decide_what_is_fused(int[] taps, string left, string why)
    {
        foreach (string uid in (string[])["x", "y", "z"]) Own(uid, ItemRarity.Exotic);
        foreach (string uid in (string[])["a", "b", "c", "d"]) Own(uid, ItemRarity.Rare);
        Fuse(taps);
        string owned = string.Join(' ', HelmetUtils.GetOwned().Select(helmet => helmet.m_Uid + (helmet.m_Rarity == ItemRarity.Epic ? "+" : "")));
        Assert.True(owned == $"x y z {left}", $"{why}: {owned}");
    }

    [Theory]
    [InlineData("Helmet_BtnEnhance")]
    [InlineData("Helmet_BtnSummon", "Shop_BtnSummonHelmet11")]
    public void Who_lacks_ingots_or_orbs_is_led_to_the_daily_quests(params string[] taps)
    {
        Own("only", ItemRarity.Common);
        Player.helmet_summon_material = 9;
        Open();
        foreach (string name in taps)
        {
            Press(name);
            Wait(1);
        }
        Press("PopupNotEnoughResource2/btnGoTo");
        Assert.Equal((HomeSubScreen.None, false, 1), (home.m_CurHomeSubScreen, PopupHelmet.getInstance().IsShown, PopupManager.getInstance().m_PopupShowCount));
    }

    [Fact]
    public void The_tutorial_leads_from_the_first_summon_to_wearing_it()
    {
        Assert.True(TutorialTrigger.TriggerGameFeatureTut(GameFeature.SummonHelmet));
        Follow("Home_BtnShop", "Shop_BtnSummonHelmet11", "PopupReward/btnClose", "Home_BtnLoadout", "Loadout_BtnHelmet", "Helmet_BtnEquip");
        Assert.NotNull(HelmetUtils.GetEquippedHelmet());
        Assert.True(TutorialMgr.IsTutorialOpened("SummonHelmet"));
    }

    static void Own(string uid, ItemRarity rarity, int level = 1) =>
        DBHelper.AddNewItem(new DBPlayerHelmet { uid = uid, namecode = "squeaky_visor", rarity = (int)rarity, level = level });

    void Open()
    {
        GameFeaturesUtils.Unlock(GameFeature.SummonHelmet);
        GameFeaturesUtils.GoToFeature(GameFeature.Helmet);
        Wait(1);
    }

    void Fuse(params int[] cells)
    {
        Open();
        Press("Helmet_BtnFuse");
        foreach (int cell in cells) Press($"BtnFuseHelmet{cell}");
        // The point is taken once, so later taps land there even after the fusion has changed the
        // screen.
        var fuse = (UiNode)TutorialTarget.Find("Fusion_BtnFuse")!;
        KeepTapping(fuse.PointIn(fuse.Canvas!, At.Middle), 0.5f, every: 0.15f); // a finger that is too quick
        Wait(0.5f);
    }
}
