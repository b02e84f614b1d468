/*
 * Opens each door of each test-panel room for a fresh player, one theory case per pair of titles,
 * and checks that the player's record survives. Doors lists the titles inside a short session of
 * its own, and the theory looks room and door up again by them, so a room's title must be unique.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Guards every door of the test panel.</summary>
public sealed class BackRoomTests : ScreenTest
{
    static BackRoom[] Rooms => Announced.All<BackRoom>();

    public static TheoryData<string, string> Doors
    {
        get
        {
            using var tables = new TemporarySession();
            return [.. Rooms.SelectMany(room => room.Doors().Select(door => (room.Title, door.Title)))];
        }
    }

    [Theory]
    [MemberData(nameof(Doors))]
    public void A_door_opens_for_a_new_player_and_leaves_them_who_they_are(string room, string door)
    {
        DBGameData player = OfflineMgr.InitData("");
        (player.data!.is_tester, player.name_change_count) = (1, 7);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        Screens.Open(stage, "home");
        Wait(0.2f);
        BackRoom chosen = Rooms.Single(each => each.Title == room);
        UITestGame.getInstance().Expand();
        PopupTestPanel.getInstance().ShowLayoutTest(chosen.Wing == Wing.Cheats ? PopupTestPanel.LayoutTest.Cheats : PopupTestPanel.LayoutTest.Rooms);

        ((TouchArea)PopupTestPanel.getInstance().Find(room)!.Find(door)!).Click();
        Wait(2);

        Assert.Equal((player.uid, 7), (DBHelper.GetGameData()!.uid, DBHelper.GetGameData()!.name_change_count));
        if (chosen.Wing != Wing.Cheats) Assert.False(PopupTestPanel.getInstance().IsShown);
    }

    [Fact]
    public void A_room_in_which_all_stand_still_does_not_hold_up_the_next()
    {
        OfflineMgr.InitData("");
        foreach (BackRoom room in (BackRoom[])[TimedSample.Room, SpawnerSample.Room])
        {
            room.Doors().First().Open();
            Wait(0.5f);
            // The order matters: opening TimedSample sets STAND_STILL, and opening SpawnerSample
            // after it must clear it again.
            Assert.Equal(room == TimedSample.Room, InGameManager.getInstance().STAND_STILL);
        }
    }
}
