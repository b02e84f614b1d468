/*
 * Checks what a second tap at the same place does once the first has opened, closed or changed
 * something there. A test opens a page by its name, waits until it has settled, and presses
 * through Finger at the middle of a button. Where the next button would spend rubies, the tap must
 * be swallowed; where another tap is harmless or wanted, it must be heard.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Real presses where a button of one page lies over one of another.</summary>
public sealed class DoubleTapTests : ScreenTest
{
    /// <summary>
    /// One page is left by opening another and one by closing it, each with a quick and a slow pair
    /// of taps.
    /// </summary>
    [Theory]
    [InlineData("loadout/weapon", "BtnSummonweapon", 0.4f), InlineData("loadout/weapon", "BtnSummonweapon", 0.7f)]
    [InlineData("shop/speed", "btnClose", 0.4f), InlineData("shop/speed", "btnClose", 0.7f)]
    public void The_second_of_two_taps_summons_nothing(string page, string button, float every)
    {
        Screens.Open(stage, page);
        Wait(2);
        DBHelper.GetGameData()!.ruby = 5000;
        TapTwice(button, every);
        // Shows that a summon button really lies under the finger; without that, the untouched
        // rubies would prove nothing.
        Assert.StartsWith("Shop_BtnSummon", stage.Interface.Hit(Finger.Place)!.Name);
        Assert.Equal(5000, DBHelper.GetGameData()!.ruby);
    }

    /// <summary>A hand that trembles, or a worn mouse, lets go for a moment in the middle of a long press.</summary>
    [Theory]
    [InlineData(0.06f), InlineData(0.2f)]
    public void A_long_press_that_was_broken_summons_nothing(float letsGoFor)
    {
        Screens.Open(stage, "loadout/weapon");
        Wait(2);
        DBHelper.GetGameData()!.ruby = 5000;
        // Found once, before the first press, because afterwards another page covers the button.
        Vector2 place = MiddleOf("BtnSummonweapon");
        // The first press of 0.4 seconds changes the page, and the longer second one is held on
        // the summon button that has come under the finger.
        foreach (float seconds in (float[])[0.4f, 0.9f])
        {
            Finger.See(place, isDown: true);
            Wait(seconds);
            Finger.See(place, isDown: false);
            Wait(letsGoFor);
        }
        Assert.StartsWith("Shop_BtnSummon", stage.Interface.Hit(place)!.Name);
        Assert.Equal(5000, DBHelper.GetGameData()!.ruby);
    }

    [Fact]
    public void The_way_into_a_page_hears_whoever_goes_on_tapping()
    {
        Screens.Open(stage, "quests/daily");
        Wait(2);
        TapTwice("btnClose", 0.25f);
        Assert.False(PopupDailyQuest.getInstance().IsShown);
        // The second tap did not open the page again, but going on must do it within a second.
        // Tapping stops as soon as the page is there, so that no further tap acts on it.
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

    [Fact]
    public void Whoever_has_claimed_a_quest_is_led_to_the_next_by_another_tap()
    {
        Screens.Open(stage, "home/full");
        Wait(2);
        DBQuestQueue quest = DBHelper.GetCurrentDBQuestQueue()!;
        // The record is changed directly, so the notification below has to tell the screen that
        // the quest is done.
        DBHelper.GetGameData()!.data!.quest_queue.current_progress = quest.goal;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_QUEST_QUEUE);
        int heard = 0;
        Finger.Clicked += _ => heard++;
        TapTwice("btnQuestQueue", 0.5f);
        // The first tap claims and moves on by one quest. The second is heard but claims nothing
        // more, or the index would be two ahead.
        Assert.Equal((quest.index + 1, 2), (DBHelper.GetCurrentDBQuestQueue()!.index, heard));
    }

    [Fact]
    public void Whoever_has_promoted_a_hero_and_holds_on_there_raises_it()
    {
        Screens.Open(stage, "loadout/hero to promote");
        Wait(2);
        DBGameData record = DBHelper.GetGameData()!;
        (record.gold, record.data!.hero_upgrade) = (1e14, 10);
        KeepTapping(MiddleOf("btnEvolve"), 0.4f, every: 0.4f);
        // Read after the promotion, so that only what the long press spends is counted.
        int sparks = record.data.hero_material;
        Finger.See(Finger.Place, isDown: true);
        Wait(1);
        // A second of holding has to spend at least 5, and may not take more than there is.
        Assert.InRange(record.data.hero_material, 0, sparks - 5);
    }

    /// <summary>
    /// One and a half intervals have room for two taps, at 0 and at one interval; a third would
    /// come only at two.
    /// </summary>
    void TapTwice(string button, float every) => KeepTapping(MiddleOf(button), 1.5f * every, every);

    Vector2 MiddleOf(string button)
    {
        // Several pages may have a button of that name, so the last one seen that can be reached
        // is taken. Its Place turns half its size into a point on the screen.
        UiNode node = stage.Interface.Seen.Last(node => node.Name == button && node.IsInReach());
        return node.Place.Apply(node.Size / 2);
    }
}
