using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Real presses where a button of one page lies over one of another.</summary>
public sealed class DoubleTapTests : ScreenTest
{
    [Theory]
    [InlineData("loadout/weapon", "BtnSummonweapon", 0.4f), InlineData("loadout/weapon", "BtnSummonweapon", 0.7f)]
    [InlineData("shop/speed", "btnClose", 0.4f), InlineData("shop/speed", "btnClose", 0.7f)]
    public void The_second_of_two_taps_summons_nothing(string page, string button, float every)
    {
        Screens.Open(stage, page);
        Wait(2);
        DBHelper.GetGameData()!.ruby = 5000;
        TapTwice(button, every);
        Assert.StartsWith("Shop_BtnSummon", stage.Interface.Hit(Finger.Place)!.Name);
        Assert.Equal(5000, DBHelper.GetGameData()!.ruby);
    }

    [Fact]
    public void The_way_into_a_page_hears_whoever_goes_on_tapping()
    {
        Screens.Open(stage, "quests/daily");
        Wait(2);
        TapTwice("btnClose", 0.25f);
        Assert.False(PopupDailyQuest.getInstance().IsShown);
        KeepTapping(Finger.Place, 1, until: () => PopupDailyQuest.getInstance().IsShown);
        Assert.True(PopupDailyQuest.getInstance().IsShown);
    }

    /// <summary>Each tap gives these another word.</summary>
    [Theory]
    [InlineData("graveyard/guide", "btnOk"), InlineData("equipment/bag", "btnSort")]
    public void Whoever_skims_a_guide_or_tries_the_orders_loses_no_tap(string page, string button)
    {
        Screens.Open(stage, page);
        Wait(2);
        int heard = 0;
        Finger.Clicked += _ => heard++;
        TapTwice(button, 0.5f);
        Assert.Equal(2, heard);
    }

    void TapTwice(string button, float every)
    {
        UiNode first = stage.Interface.Seen.Last(node => node.Name == button && node.IsInReach());
        KeepTapping(first.Place.Apply(first.Size / 2), 1.5f * every, every);
    }
}
