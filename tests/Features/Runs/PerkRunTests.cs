namespace Velduran.Tests;

public sealed class PerkRunTests : RunScreenTest
{
    [Fact]
    public void A_won_trial_brings_about_seven_levels_pays_its_coins_once_and_leaves_the_story_as_it_was()
    {
        OpenHome();
        (double attack, double health) = (Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_MaxHP);
        UserData.SaveCurWorldID(2);
        Begin(RunSample.Trial);
        double gold = Record.gold;
        List<string> rooms = [];
        WinUntil(() =>
        {
            if (!rooms.Contains(Battle.roomModel.m_RoomId)) rooms.Add(Battle.roomModel.m_RoomId);
            return IsSummaryShown;
        });

        Assert.Equal(["1_8_6", "1_8_7", "1_8_8", "1_8_9", "1_8_10"], rooms);
        Assert.InRange(Run.m_Level, 7, 9);
        Assert.Equal((5, 1, false), (Run.m_KilledBossTotal, Record.data!.GetChallengeMission(1, 1)!.m_IsComplete, GameDataManager.IsSavedMission()));
        double coins = Math.Truncate(Run.m_CoinCollected);
        Assert.True(coins > 0);

        CollectAndGoHome();
        Assert.Equal(gold + coins, Record.gold, 0.01);
        Assert.Equal(("2_1_1", 2, true, 0), (Battle.roomModel.m_RoomId, UserData.GetCurWorldID(), Run.IsStory, OwnedNow.Length));
        Assert.Equal((attack, health), (Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_MaxHP));
    }
}
