/*
 * Opens the shop as a scene of its own, with the header above and the tab bar of the home screen.
 * Open makes sure that there is a player record, through MakePlayer if none is loaded, before it
 * creates the header and the shop. The tabs are there for the look and merely answer with a toast.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The shop as a player sees it who has come some way, without the home screen around it.</summary>
static class ShopSample
{
    /// <param name="page">One of <see cref="ShopCategory"/>.</param>
    public static Node Open(string page)
    {
        if (DBHelper.GetGameData() == null) MakePlayer(OfflineMgr.InitData(""));
        UIHeader.getInstance().Show();
        var places = new TabBar();
        foreach (HomeTab tab in HomeFeatures.Tabs) places.AddEntry(tab.Name, tab.Icon, tab.Text, Toast.ShowComingSoon);
        // The enum value is used as an index, so HomeFeatures.Tabs must keep the order of
        // HomeSubScreen.
        places.Chosen = (int)HomeSubScreen.Shop;
        // A page name that gives no category falls back to Summon.
        return new Canvas("shop") { new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both }, new UIShop(Word.Of<ShopCategory>(page) ?? ShopCategory.Summon), places };
    }

    static void MakePlayer(DBGameData record)
    {
        (record.gold, record.ruby, record.level) = (128_400, 6350, 37);
        DBUserProperty player = record.data!;
        foreach (GameFeature feature in (GameFeature[])[GameFeature.Shop, GameFeature.SummonGear, GameFeature.SummonSkill, GameFeature.DailyMission]) player.SetUnlockedFeature(feature);
        player.keys["silver"] = 2;
        (player.summon_level, player.summon_point) = (new() { ["Gear"] = 4, ["Skill"] = 3 }, new() { ["Gear"] = 320, ["Skill"] = 180 });
    }
}
