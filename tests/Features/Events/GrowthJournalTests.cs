/*
 * Checks that the growth journal pays its quests in order and once each, first through the claim
 * itself and then through the buttons of the popup. Quest numbers count from 1, so Claim subtracts
 * 1 to index the table, and claimed_growth_journal_quest holds the number of the last quest paid.
 */
namespace Velduran.Tests;

public sealed class GrowthJournalTests : ScreenTest
{
    /// <summary>The first quest is claimed, the second asks for the Knight's level 5; the fourth is done but not due.</summary>
    public GrowthJournalTests() => JournalSample.Player();

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static PopupGrowthJournal Popup => PopupGrowthJournal.getInstance();

    static void TrainKnight(int level) => DBHelper.GetDBPlayerHeroByNameCode("Knight")!.level = level;

    static bool Claim(int quest) => OfflineLogic.ClaimGrowthJournalQuest(DBHelper.GetListDBGrowthJournal()[quest - 1]).success > 0;

    void Open()
    {
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        PopupManager.getInstance().HideAll();
        Popup.Show();
        Wait(0.5f);
    }

    void Tap(int quest, string button)
    {
        Assert.True(Tap(Popup.Find($"quest_{quest}")!, button), button);
        Wait(1);
    }

    [Fact]
    public void Only_the_next_quest_is_paid_and_only_once()
    {
        TrainKnight(4);
        // Three different refusals: quest 1 is already claimed, quest 2 lacks one level, and quest
        // 4 is done while earlier ones are open.
        Assert.Equal((false, false, false), (Claim(1), Claim(2), Claim(4)));
        TrainKnight(5);
        var before = Player.hero_material;
        // The tuple is evaluated from left to right, so the second Claim(2) meets a quest paid a
        // moment ago, and quest 4 still waits for 3.
        Assert.Equal((true, false, false), (Claim(2), Claim(2), Claim(4)));
        session.Restart();
        Assert.Equal((2, before + 5), (Player.claimed_growth_journal_quest, Player.hero_material));
    }

    [Fact]
    public void A_claim_opens_the_next_quest()
    {
        TrainKnight(5);
        Player.research_level["ATK"] = 3;
        Open();
        // The lock of a quest that is not due can be tapped, but it claims nothing.
        Tap(3, "btnLock");
        Assert.Equal(1, Player.claimed_growth_journal_quest);
        foreach (int quest in (int[])[2, 3, 4]) Tap(quest, "btnClaim");
        Assert.Equal((4, false), (Player.claimed_growth_journal_quest, MiniEventUtils.HasGrowthJournalReward()));

        DBHelper.AddNewItem(new DBPlayerHero { uid = "n", hero_name_code = "Ninja", level = 1 });
        Tap(5, "btnGoTo");
        Assert.False(Popup.IsShown);
        Assert.True(((Button)PopupChangeHero.getInstance().Find("btnEquip")!).IsOff); // he is in battle already
    }
}
