/*
 * Checks the research tree both through its rules, by calling OfflineLogic and CastleResearchUtils
 * directly, and through the research screen. Screen tests call Begin to set the souls and open the
 * home screen, then Enter to go to the tree; progress made with Complete is set before Enter. Time
 * passes only as far as a test skips the calendar, which lets it stand just before or just after
 * the end of a study. Results that must last are read through AfterKill.See.
 */
using static Velduran.ResearchType;

namespace Velduran.Tests;

public sealed class ResearchTests : CastleScreenTest
{
    static HeroMainStatModel Stats => GameSession.Current.Get<HeroMainStatModel>();

    /// <summary>
    /// Sets level 5 directly, without souls or time. That completes the nodes used here, but
    /// DuoBlade goes further, as the case with 13 levels of it shows.
    /// </summary>
    static void Complete(params IEnumerable<ResearchType> types)
    {
        foreach (ResearchType type in types) Player.SetResearchLevel(type.ToString(), 5);
    }

    void Begin(long souls, params GameFeature[] features)
    {
        SamplePlayer.At(1, 3, 10, [GameFeature.HeroLevelup, .. features]);
        Player.research_material = souls;
        OpenHome();
    }

    /// <summary>
    /// Entering also collects a study whose time has run out, so a test that wants to see it
    /// waiting must look before this call.
    /// </summary>
    void Enter()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.Research);
        Wait(0.6f);
    }

    /// <summary>
    /// The last case has three lower nodes complete but not the first one. ImprovedCooking alone is
    /// open then, and WeaponsCombined stays shut although BasicArmor is done, since everything
    /// above a node counts and not just its neighbour.
    /// </summary>
    [Theory]
    [InlineData("", "ImprovedCooking")]
    [InlineData("ImprovedCooking", "Acceleration MonsterCommunity")]
    [InlineData("ImprovedCooking Acceleration MonsterCommunity ShovelBox SpiritAwake", "BasicArmor")]
    [InlineData("ImprovedCooking Acceleration MonsterCommunity ShovelBox SpiritAwake BasicArmor", "WeaponsCombined")]
    [InlineData("ShovelBox SpiritAwake BasicArmor", "ImprovedCooking")]
    public void A_node_opens_when_all_above_it_are_complete(string complete, string open)
    {
        SamplePlayer.At(1, 1, 1);
        Complete(complete.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<ResearchType>));
        Assert.Equal(open, string.Join(' ', CastleResearchUtils.OpenLevels.Select(level => level.type)));
    }

    [Fact]
    public void Every_level_of_the_tree_can_be_reached_and_improves_what_it_promises()
    {
        Begin(souls: 10_000_000, GameFeature.Research);
        // Each boost is read as a number that must grow. Recharge and study times improve by
        // shrinking, so they are negated. The speed of research is measured on the first level of
        // DuoBlade, a fixed yardstick.
        var effects = new Dictionary<string, Func<double>>
        {
            ["ATK"] = () => InGameBase.instance!.m_Hero!.m_HeroDataCurrent.m_Dmg,
            ["HP"] = () => InGameBase.instance!.m_Hero!.m_HeroDataCurrent.m_MaxHP,
            ["ShovelLimit"] = () => CastleGraveyardUtils.GetMaxShovelCount(),
            ["ShovelChargeSpeed"] = () => -CastleGraveyardUtils.GetShovelRechargeTime(),
            ["SoulObtain"] = () => Stats.GetHeroMainStat(HeroMainStat.ResearchMaterialGain),
            ["ResearchSpeed"] = () => -CastleResearchUtils.SecondsFor(CastleResearchUtils.LevelsOf(DuoBlade)[0]),
        };
        // Takes the first open level each round until none is left. An effect that failed to
        // apply, or a node that never opened, would show up as a failed comparison or a wrong
        // total at the end.
        while (CastleResearchUtils.OpenLevels.FirstOrDefault() is { } level)
        {
            double before = effects[level.boost]();
            OfflineLogic.DoResearch(level.type, level.level);
            // Stops 20 seconds before the end, where completing must fail, then skips 21 more to
            // stand one second past it, where it must succeed.
            session.Calendar.Skip(TimeSpan.FromSeconds(CastleResearchUtils.SecondsFor(level) - 20));
            Assert.Equal(0, OfflineLogic.DoCompleteResearch().success);
            session.Calendar.Skip(TimeSpan.FromSeconds(21));
            Assert.Equal(1, OfflineLogic.DoCompleteResearch().success);
            Assert.True(effects[level.boost]() > before, level.namecode);
        }
        // The whole tree is 150 levels, and with all of them a shovel takes 330 seconds to
        // recharge and 105 can be held.
        Assert.Equal((150, 330, 105), (Player.GetTotalResearch(), CastleGraveyardUtils.GetShovelRechargeTime(), CastleGraveyardUtils.GetMaxShovelCount()));
    }

    [Theory]
    [InlineData(59, 0)]
    [InlineData(90, 10)]
    [InlineData(210, 30)]
    [InlineData(-500, 0)]
    public void Finishing_at_once_costs_ten_rubies_a_whole_minute(int secondsLeft, int price)
    {
        SamplePlayer.At(1, 1, 1).ruby = 30;
        // The start is set so that a study of 600 seconds ends secondsLeft from now. With 90 left
        // it began 510 seconds ago; with -500 it ended 500 seconds ago.
        Player.SetResearchPerk("ImprovedCooking_1", "ImprovedCooking", 1, GameTime.Now.AddSeconds(secondsLeft - 600), 600);
        OfflineLogic.DoSkipResearch();
        // Started minutes are free: 59 seconds cost nothing, 90 cost 10 and 210 cost 30. A study
        // already over costs 0 and must not pay rubies back.
        Assert.Equal((30 - price, 1), AfterKill.See(session, () => ((int)Record.ruby, Player.GetTotalResearch())));
    }

    [Fact]
    public void What_was_done_while_away_counts_on_entering_and_for_the_quest()
    {
        Begin(souls: 500, GameFeature.Research);
        Complete(ImprovedCooking);
        Player.SetNewQuestQueue(146);
        Enter();
        Touch("ResearchItemMonsterCommunity");
        Touch("Research_BtnStart");
        // A second study is refused while one runs, and takes no souls. MonsterCommunity cost 150
        // of the 500, so 350 are left.
        Touch("ResearchItemAcceleration");
        Touch("Research_BtnStart");
        Assert.Equal("Studying Monster Tea Party", Remark);
        Assert.Equal((350L, MonsterCommunity), AfterKill.See(session, () => (Player.research_material, CastleResearchUtils.Running)));

        Touch("PopupCastleResearch/btnClose");
        Assert.Null(CastleHome.WaitingIn(GameFeature.Research));
        session.Calendar.Skip(TimeSpan.FromMinutes(5));
        Assert.Equal(NoticeType.Notice, CastleHome.WaitingIn(GameFeature.Research));
        Enter();
        // The quest shows 6: the five levels of ImprovedCooking from the start and the one that
        // ended while the player was away.
        Assert.Equal((1, 6), AfterKill.See(session, () => (Player.GetResearchLevel("MonsterCommunity"), Player.quest_queue.current_progress)));
    }

    [Theory]
    [InlineData(110, 0)]
    [InlineData(540, 13)]
    public void Souls_that_are_missing_are_sold_for_a_study_or_two_and_not_for_the_tree(int floor, int swords)
    {
        Begin(souls: 0, GameFeature.Research);
        Player.graveyard_current_level = floor;
        // Types that come before DuoBlade in the enum are completed; DuoBlade and those after it
        // get the given level.
        foreach (ResearchType type in Enum.GetValues<ResearchType>()) Player.SetResearchLevel(type.ToString(), type < DuoBlade ? 5 : swords);
        Enter();
        Touch("Research_BtnStart");
        Wait(0.5f);
        Touch("PopupNotEnoughResource2/btnPurchase");
        Touch("PopupMessage/btnRight");
        // The pack has to pay for the next level at least, and for two of them at most, early and
        // late in the tree alike.
        Assert.InRange(Player.research_material, CastleResearchUtils.NextLevelOf(DuoBlade)!.cost, 2 * CastleResearchUtils.NextLevelOf(DuoBlade)!.cost);
    }

    [Fact]
    public void Refusals_say_why_and_rubies_go_only_after_a_question()
    {
        // One soul less than the 150 that Acceleration costs, so the same button first leads to
        // the offer of souls and later to the study.
        Begin(souls: 149, GameFeature.Research);
        Complete(ImprovedCooking);
        Enter();
        Touch("ResearchItemShovelBox");
        Touch("Research_BtnStart");
        Assert.Equal(Written.Of("Research/noti_research_locked"), Remark);
        Touch("ResearchItemAcceleration");
        Touch("Research_BtnStart");
        Touch("PopupNotEnoughResource2/btnClose");

        (Player.research_material, Record.ruby) = (150, 29);
        Touch("Research_BtnStart");
        Touch("Research_BtnSkip");
        // With 29 rubies the skip is refused and the total stays at the five levels of
        // ImprovedCooking.
        Assert.Equal((Written.Of("ErrorCode/26"), 5), (Remark, Player.GetTotalResearch()));
        Record.ruby = 30;
        Touch("Research_BtnSkip");
        // Pressing skip must spend nothing yet; the rubies go and the sixth level comes with the
        // confirmation.
        Assert.Equal(30, Record.ruby);
        Touch("PopupConfirmRuby/btnContinue");
        Assert.Equal((0, 6), (Record.ruby, Player.GetTotalResearch()));
    }

    [Theory]
    [InlineData(GameFeature.Graveyard, "btnClose")]
    [InlineData(GameFeature.Research, "Home_BtnCastle")]
    internal void The_hand_leads_whoever_has_the_souls_to_the_first_research(GameFeature wanted, string firstStep)
    {
        Begin(souls: 0);
        CastleGraveyardUtils.RefillTools();
        // Refilled tools would make the graveyard call for the player. Five shovels keep it quiet,
        // so any notice that follows comes from the souls.
        Player.graveyard_shovel = 5;
        Assert.Null(CastleHome.Tab.Waiting);
        Player.research_material = 200;
        Assert.Equal((NoticeType.Notice, null), (CastleHome.WaitingIn(GameFeature.Research), CastleHome.WaitingIn(GameFeature.Graveyard)));
        GameFeaturesUtils.GoToFeature(wanted);
        // Only the first step differs. From the open graveyard the hand must close that popup
        // first; Research is still locked, so asking for it leaves the player at home, and the way
        // starts at the castle button.
        Assert.Equal([firstStep, "Castle_BtnResearch", "Research_BtnStart"], FollowTutorial());
        Assert.Equal(ImprovedCooking, CastleResearchUtils.Running);
    }
}
