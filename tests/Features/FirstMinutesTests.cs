/*
 * Plays long stretches of the game through TappingPlayer and then checks the record for quest,
 * upgrades, rubies and equipment. Each PlayUntil carries a limit in minutes, so the tests also set
 * how quickly a player must get ahead. xUnit builds a new instance for each test, so each has its
 * own temporary session, which Dispose ends.
 */
namespace Velduran.Tests;

/// <summary>The real game, played by taps as a new player would.</summary>
public sealed class FirstMinutesTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly TappingPlayer player = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_player_comes_to_the_shop_within_minutes_and_a_restart_loses_nothing()
    {
        player.OpenGame();
        player.PlayUntil(() => TappingPlayer.Quest >= 7, minutes: 4);
        // The tuple holds copies of the numbers, so it can be compared with the record loaded
        // after the restart.
        var before = (TappingPlayer.Quest, TappingPlayer.Upgrades, DBHelper.GetGameData()!.ruby);
        session.Restart();
        player.OpenGame();
        Assert.Equal(before, (TappingPlayer.Quest, TappingPlayer.Upgrades, DBHelper.GetGameData()!.ruby));

        player.PlayUntil(() => TappingPlayer.Quest >= 12, minutes: 6);
        Assert.True(TappingPlayer.Upgrades >= 50, $"{TappingPlayer.Upgrades} upgrades");
        Assert.True(DBHelper.GetGameData()!.ruby >= 600, "the first summon can be paid");

        player.PlayUntil(() => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop), minutes: 1);
        player.Wait(2);
        // The tutorial may already have moved on from the shop's button to the first summon, so
        // either target is right.
        Assert.True(PopupTutorialMask.Existing?.Target?.Name is "Home_BtnShop" or "Shop_BtnSummonGearAds");
    }

    [Fact]
    public void The_first_half_hour_leads_to_quest_60_and_the_battle_feels_all_that_was_won()
    {
        // Set before the game opens, so that it holds for the whole run.
        Dice.Fix(1);
        player.OpenGame();
        player.PlayUntil(() => TappingPlayer.Quest >= 60, minutes: 45);
        DBUserProperty record = DBHelper.GetGameData()!.data!;
        Assert.All(SummonUtils.ForRubies, type => Assert.NotEqual(0, record.GetSummonTotalPoint(type.ToString())));
        Assert.All((ItemCollection[])[ItemCollection.Weapons, ItemCollection.Armor, ItemCollection.Skills, ItemCollection.Pets], items => Assert.NotEmpty(items.Worn));
        Assert.True(DBHelper.GetCurrentHero()!.m_Level > 1);

        // Nobody has anything at its highest level so early; whoever has turns its shards into the next.
        player.ReturnToBattle();
        string finest = ItemCollection.Pets.LoadOwned().Last().namecode;
        record.SetPetLevel(finest, ItemCollection.Pets.TopLevel);
        record.SetPetShard(finest, 5);
        // Level and shards were written straight into the record, so the stats have to be updated
        // by hand before the pet is fused.
        GameDataManager.getInstance().m_HeroMainStat.UpdateAllStat();
        player.Tap("Home_BtnPet");
        player.Strengthen("fuse", "BtnEnhanceAllPet");

        player.ReturnToBattle();
        player.OpenLoadout("Hero");
        foreach (string step in (string[])["BtnChangeHero", "ItemHeroBomber", "btnBuy", "btnRight"]) player.Tap(step);
        // Steps back until a single popup is left, with a pause for each to close, because the
        // equip button is tapped there.
        while (PopupManager.getInstance().m_PopupShowCount > 1)
        {
            GameSession.Current.Stage.Interface.GoBack();
            player.Wait(0.3f);
        }
        player.Tap("btnEquip");
        // The hero in the battle itself has to change, not just the choice in the record.
        Assert.Equal("Bomber", InGameBase.instance!.m_Hero.m_HeroData.m_NameCode);
    }
}
