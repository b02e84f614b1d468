/*
 * Drives the graveyard screen of the castle through taps, drags and waits, and checks the board,
 * the tools and the popups that result. A test sets up a player and a board with Begin, changes
 * single counters on Player where the case needs it, then touches named targets and reads Remark,
 * Player or a popup. Begin has to come first, because it opens the screen that later touches look
 * for. The counters are often set after Begin, so the screen is already open when they change.
 * Cells are numbered row by row, six to a row, from 0 to 35.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.GameFeature;

namespace Velduran.Tests;

public sealed class GraveyardScreenTests : CastleScreenTest
{
    static PopupCastleGraveyard Popup => PopupCastleGraveyard.getInstance();

    /// <summary>
    /// Spaces in the cell string part the rows. As the refusal cases show, a large O is a cell
    /// already dug, a small o one still to dig, and e or E a monster that needs the sword.
    /// </summary>
    void Begin(string cells, params GameFeature[] features)
    {
        SamplePlayer.At(1, 3, 10, features);
        GraveyardRuleTests.Lay(cells);
        OpenHome();
        GameFeaturesUtils.GoToFeature(Graveyard);
        Wait(0.3f);
    }

    /// <summary>
    /// Holds or lifts the finger at the middle of the named target. Two calls with isDown true on
    /// different targets make a drag, and one with false on the last target drops what is carried.
    /// The short wait gives the screen time to see each step.
    /// </summary>
    void MoveFinger(string name, bool isDown)
    {
        UiNode target = TutorialTarget.Find(name)!;
        Finger.See(target.Place.Apply(target.Size / 2), isDown);
        Wait(0.06f);
    }

    [Fact]
    public void The_grounds_tell_what_waits_and_what_is_locked()
    {
        Begin("");
        Touch("PopupCastleGraveyard/btnClose");
        Assert.Equal(NoticeType.Notice, CastleHome.Tab.Waiting);
        Touch("Castle_BtnResearch");
        Assert.Equal(Written.Of("GameFeatures/gamefeature_require_Research"), Remark);

        // Eleven minutes recharge exactly one shovel, so 58 becomes 59 of 60. The store is still
        // one short of full, and the castle tab must not call for the player yet.
        Player.graveyard_shovel = 58;
        session.Calendar.Skip(TimeSpan.FromMinutes(11));
        Wait(0.3f);
        Assert.Equal(("59/60", null), (stage.Root.Find("Castle_BtnGraveyard")!.Below<IconText>()!.Label.Text, CastleHome.Tab.Waiting));
    }

    [Fact]
    public void A_bundle_is_dragged_onto_the_board_a_monster_killed_and_the_gate_passed()
    {
        Begin("OOOOOO OOOOOO OOOOOO OOOOOO OOOOOo OOOOe", Research, HeroLevelup);
        Wait(1);
        MoveFinger("Graveyard_BtnTNT", isDown: true);
        MoveFinger("GraveyardItem28", isDown: true);
        // The bundle held over cell 28, in row 4 and column 4, must mark the 3 by 3 block around
        // it: 21 to 23, 27 to 29 and 33 to 35. Only marks that are active and fully opaque count.
        Assert.Equal([21, 22, 23, 27, 28, 29, 33, 34, 35], Enumerable.Range(0, 36).Where(cell =>
            Popup.Find("GraveyardItem" + cell)!.Children.Any(part => part is Image { Active: true, Alpha: 1, Picture.Name: "graveyard/mark_green" })));
        MoveFinger("GraveyardItem28", isDown: false);
        Assert.Equal(0, Player.graveyard_TNT);
        // This touch comes right after the drop, while the blast still occupies the board, so it
        // has to be refused as busy instead of digging.
        Touch("GraveyardItem0", thenWait: 0.1f);
        Assert.Equal(Written.Of("Graveyard/busy"), Remark);
        Wait(1);

        Touch("GraveyardItem35");
        Assert.True(PopupTooltipItemReward.Existing!.IsShown);
        Touch("Graveyard_BtnSword");
        Touch("GraveyardItem34");
        // The gate is tapped twice, 0.02 seconds apart. The level and the chest must come out
        // right although the second tap arrives before the first has played out.
        Touch("GraveyardItem35", thenWait: 0.02f);
        Finger.Tap(TutorialTarget.Find("GraveyardItem35")!);
        Wait(1);
        Assert.Equal((3, true), (Player.graveyard_current_level, PopupChestOpen2.Existing!.IsShown));
    }

    [Theory]
    [InlineData("Shovel", 0, "already_dug")]
    [InlineData("Shovel", 1, "use_sword")]
    [InlineData("Shovel", 4, "use_sword")]
    [InlineData("TNT", 20, "not_connected")]
    [InlineData("Sword", 2, "sword_only_monster")]
    [InlineData("Sword", 1, "not_enough_sword")]
    public void A_refusal_says_why(string tool, int cell, string words)
    {
        // Cell 0 is dug, 1 and 4 are monsters, 2 is undug, and 20 lies in row 3, far from the dug
        // cell. Each case picks the cell that provokes its own refusal.
        Begin("OEooe");
        Player.graveyard_sword = 0;
        Touch("Graveyard_Btn" + tool);
        Touch("GraveyardItem" + cell, thenWait: 0.1f);
        // A refused touch must earn no tool points. Just the lack of swords also opens the popup
        // that offers more; the other refusals leave it at words.
        Assert.Equal((Written.Of("Graveyard/" + words), 0, words == "not_enough_sword"), (Remark, Player.graveyard_total_tools_point, PopupNotEnoughResource2.Existing is { IsShown: true }));
    }

    [Fact]
    public void Quick_mining_crosses_a_floor_and_stops_when_the_swords_run_out()
    {
        Begin("o2ooe oooo2e", Research, HeroLevelup, GraveyardQuickMining);
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "cf_graveyard_sword_max", value = "0" }]);
        (Player.graveyard_sword, Player.graveyard_shovel, Player.skip_ads_token) = (2, 120, 1);
        Touch("btnQuickMining");
        // Closing during quick mining must ask first. The popup stays, the mining stays switched
        // on, and hiding the question lets it go on.
        Touch("PopupCastleGraveyard/btnClose");
        Assert.True(Popup.IsShown && Popup.IS_AUTO_MINING && PopupMessage.Existing!.IsShown);
        PopupMessage.HidePopup();
        Wait(21);
        Assert.False(PopupChestOpen2.Existing!.IsShown);
        Assert.Equal((3, 0, 0, false), (Player.graveyard_current_level, Player.graveyard_sword, Player.skip_ads_token, Popup.IS_AUTO_MINING));
        // One of the 36 cells is still undug, which is where the run stopped for want of a sword.
        Assert.Equal(35, Player.graveyard_data!.board_data.Count(cell => cell.is_dig));
        Assert.Same(PopupNotEnoughResource2.Existing, PopupManager.getInstance().Topmost);
    }

    [Fact]
    public void Quick_mining_has_its_lock_and_stops_at_a_tap()
    {
        Begin("");
        Player.skip_ads_token = 1;
        Touch("btnQuickMining");
        Assert.Equal((Written.Of("GameFeatures/gamefeature_require_GraveyardQuickMining"), 0), (Remark, Player.graveyard_total_mined));
        GameFeaturesUtils.Unlock(GraveyardQuickMining);
        Wait(0.3f);
        // The first tap starts the mining and the second, 0.35 seconds later, stops it. Two more
        // seconds would dig far more than five graves if the second tap were ignored.
        Touch("btnQuickMining", thenWait: 0.35f);
        Touch("btnQuickMining", thenWait: 2);
        Assert.InRange(Player.graveyard_total_mined, 2, 5);
    }

    [Theory]
    [InlineData(1, 0, "not_enough_sword")]
    [InlineData(0, 1, "no_shovel")]
    public void Quick_mining_takes_no_token_when_there_is_nothing_to_do(int shovels, int swords, string words)
    {
        // Every cell the string names is dug except the monster at 34, so there is nothing left
        // for a shovel to open there. The token must still be 1 after the refusal.
        Begin("OOOOOO OOOOOO OOOOOO OOOOOO OOOOOO OOOOE", Research, HeroLevelup, GraveyardQuickMining);
        (Player.graveyard_shovel, Player.graveyard_sword, Player.skip_ads_token) = (shovels, swords, 1);
        Touch("btnQuickMining", thenWait: 0.1f);
        Assert.Equal((Written.Of("Graveyard/" + words), 1, false), (Remark, Player.skip_ads_token, Popup.IS_AUTO_MINING));
    }

    [Theory]
    [InlineData(199, false)]
    [InlineData(200, true)]
    public void Two_hundred_souls_open_the_research_once_the_guide_is_read(int souls, bool opens)
    {
        Begin("");
        Touch("PopupCastleGraveyard/btnInfo");
        Player.research_material = souls;
        // Having the souls is not enough: after the first OK the research stays locked even at
        // 200, and it opens with the second, at the end of the guide.
        Touch("btnOk", thenWait: 1);
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(Research));
        Touch("btnOk", thenWait: 1);
        Assert.Equal(opens, GameFeaturesUtils.IsUnlockedFeature(Research));
    }

    [Fact]
    public void The_hand_leads_to_two_graves_and_the_guide_follows()
    {
        // Begin is not used here, because it would jump straight to the graveyard, and the way
        // there by the hand is what this test follows.
        SamplePlayer.At(1, 3, 9, Research, HeroLevelup);
        Player.current_story_mode_chapter.MoveTo(1, 3, 10);
        OpenHome();
        foreach (string target in new[] { "Home_BtnCastle", "Castle_BtnGraveyard", "GraveyardItem0", "GraveyardItem1" })
        {
            // Touching before the mask points at the target would test the button and not the
            // guidance, so each step waits for the hand.
            Answers.PlayUntil(() => PopupTutorialMask.Existing?.Target?.Name == target);
            Touch(target, thenWait: 0.2f);
        }
        Wait(2.3f);
        Assert.Equal((2, false, true), (Player.graveyard_total_mined, PopupTutorialMask.m_IsShowing, PopupGraveyardInformation.Existing!.IsShown));
    }

    [Fact]
    public void The_first_spark_leads_from_the_graveyard_to_the_hero()
    {
        Begin("");
        Player.hero_material = 3;
        Answers.PlayUntil(() => PopupTutorialMask.m_IsShowing);
        Wait(1);
        // This step of the guide has no button to press; a tap in the corner is enough to move it
        // on.
        Finger.Tap(Vector2.One);
        Answers.PlayUntil(() => PopupTutorialMask.Existing!.Target?.Name == "btnLevelUp");
        Assert.Equal((false, HomeSubScreen.Loadout), (Popup.IsShown, SceneHome.instance!.m_CurHomeSubScreen));
    }
}
