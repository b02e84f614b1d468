/*
 * Tests the patrol, which gathers gold and gear shards by the minute until they are collected.
 * Pass moves the calendar, Hire pays heroes to the player, and GoHome opens the home scene for
 * tests that need the popup. Many tests call PatrolUtils directly and compare the record before
 * and after; others tap through the popup, its slots and its bonus. AfterKill shows what would be
 * left if the game died at that moment, so payment and reset can be checked together.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class PatrolTests : ScreenTest
{
    public PatrolTests() => SamplePlayer.At(1, 3, 5, GameFeature.Patrol);

    static DBGameData Record => DBHelper.GetGameData()!;

    static int OwnedShards => Record.data!.shard_equipment.Values.Sum();

    static bool IsOpen => PopupPatrol.Existing is { IsShown: true };

    /// <summary>
    /// Adds up the pieces and not the kinds: two kinds with 3 and 1 pieces count as 4.
    /// </summary>
    static int Count(OfferData loot) => loot.shards.Values.Sum(shard => shard.count);

    static void Hire(params string[] heroes) => OfflineLogic.Pay(new OfferData { heroes = heroes.ToDictionary(hero => hero, _ => 1) }, "test");

    /// <summary>And a second more: the machine's clock may be put right meanwhile, and a minute not quite over counts as none.</summary>
    void Pass(double minutes) => session.Calendar.Skip(TimeSpan.FromMinutes(minutes) + TimeSpan.FromSeconds(1));

    /// <summary>
    /// The patrol's button is put among the home features before the scene loads, since the tests
    /// press it there.
    /// </summary>
    void GoHome()
    {
        HomeFeatures.Replace(PatrolHome.Button);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    /// <summary>
    /// Whole minutes count, and every 20 of them bring a shard: 39 give 1, 59 give 2, 60 give 3.
    /// The patrol is full at 720 minutes, so 30 hours give 36 shards and not 90. The notice comes
    /// from 60 on. A clock that was set back by 90 minutes counts as no time at all.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0, 0, false)]
    [InlineData(39.5, 39, 1, false)]
    [InlineData(59.5, 59, 2, false)]
    [InlineData(60.5, 60, 3, true)]
    [InlineData(30 * 60, 720, 36, true)]
    [InlineData(-90, 0, 0, false)]
    public void It_pays_once_for_the_time_with_the_game_closed(double away, int minutes, int shards, bool hasNotice)
    {
        // Saved first, because the time passes inside the restart, while the game is closed, and
        // the new session knows only what was stored.
        DBHelper.ForceSaveGameData();
        session.Restart(() => Pass(away));
        (double gold, int owned) = (Record.gold, OwnedShards);
        Assert.Equal(hasNotice, PatrolUtils.ShouldShowNoti());
        // The second collection follows at once and must give nothing; the gold and shards checked
        // below are thus those of the first alone.
        Assert.Equal((minutes > 0 ? 1 : 0, 0), (PatrolUtils.Collect().success, PatrolUtils.Collect().success));
        Assert.Equal(minutes * DBHelper.GetPatrolSpeed(), Record.gold - gold, tolerance: 1);
        Assert.Equal(shards, OwnedShards - owned);

        // One minute later the patrol stands at 1 in all cases. After the clock was set back this
        // means that it counts from the new time and doesn't wait for the old one to return.
        Pass(1);
        Assert.Equal((1, false), (DBHelper.GetPatrolLevel(), PatrolUtils.CanClaimBonus));
    }

    [Fact]
    public void The_unlock_brings_an_hour_and_a_bonus_once_however_old_the_player_is()
    {
        SamplePlayer.At(1, 1, 2);
        // Ten hours before the unlock must count for nothing. The unlock then starts the patrol at
        // exactly 60 minutes, however much time went by before.
        Pass(600);
        Assert.Equal((0, false, 0), (DBHelper.GetPatrolLevel(), PatrolUtils.ShouldShowNoti(), PatrolUtils.Collect().success));
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        Assert.Equal((60, true), (DBHelper.GetPatrolLevel(), PatrolUtils.CanClaimBonus));
        PatrolUtils.Collect();
        session.Restart();
        Assert.Equal((false, 0), (PatrolUtils.ShouldShowNoti(), DBHelper.GetPatrolLevel()));
    }

    [Fact]
    public void The_bonus_pays_what_it_showed_and_leaves_the_patrol_its_bags()
    {
        Pass(300);
        OfferData waiting = PatrolUtils.GatherReward(), shown = PatrolUtils.DrawBonusReward();
        // 300 minutes make 15 shards at one for each 20, and the bonus drawn from them holds 4.
        Assert.Equal((15, 4), (Count(waiting), Count(shown)));
        DBHelper.SaveWhatIsDue();
        // The bonus is drawn by chance, so the draw has to be stored: after a kill the player must
        // find the same one and can't try for a better.
        Assert.Equal(shown.shards, AfterKill.See(session, static () => PatrolUtils.DrawBonusReward().shards));
        Assert.All(shown.shards, shard => Assert.InRange(shard.Value.count, 1, waiting.shards[shard.Key].count));

        BaseRewardData paid = PatrolUtils.ClaimBonus().data!;
        Assert.Equal(shown.shards, paid.shards);
        Assert.Equal(waiting.gold * 1.3333, paid.gold, tolerance: 2);
        // Claiming the bonus doesn't reset the patrol, which still stands at 300, and a second
        // claim fails even after a kill.
        Assert.Equal((300, 0), AfterKill.See(session, () => (DBHelper.GetPatrolLevel(), PatrolUtils.ClaimBonus().success)));
        Assert.Equal(waiting.shards, PatrolUtils.GatherReward().shards);
    }

    [Fact]
    public void For_gear_that_the_player_has_outgrown_the_bag_shows_the_rubies_that_are_paid()
    {
        GameFeaturesUtils.Unlock(GameFeature.SummonGear);
        // With all gear at its highest level, shards would be of no use, so the bag has to hold
        // rubies instead.
        foreach (DBEquipment piece in DBHelper.GetListEquipment()) Record.data!.list_owned_equipment[piece.name_code] = DBHelper.GetEquipmentMaxLevelConfig();
        Pass(300);
        OfferData waiting = PatrolUtils.GatherReward();
        (double rubies, int shown) = (Record.ruby, waiting.ruby);
        // The 300 minutes are worth 15 shards, so this asks for at least one ruby in place of
        // each.
        Assert.True(waiting.shards.Count == 0 && shown >= 15);
        GoHome();
        Wait(1); // it opens by itself
        Assert.Contains(KitTests.All<ItemReward>(PopupPatrol.getInstance()), cell => cell.data is { type: RewardType.ruby } found && found.count == shown);
        Press("btnReceive");
        Assert.Equal((rubies + shown, true), (Record.ruby, PopupChestOpen2.Existing!.IsShown));
    }

    [Fact]
    public void A_bonus_that_was_only_looked_at_goes_with_the_collection()
    {
        Pass(720);
        PatrolUtils.DrawBonusReward();
        PatrolUtils.Collect();
        Pass(85);
        // 85 minutes are worth 4 shards, which gives a bonus of 1. Had the draw for the full 720
        // minutes survived the collection, the count would be far higher.
        Assert.Equal(1, Count(PatrolUtils.DrawBonusReward()));
    }

    [Fact]
    public void Heroes_add_their_share_from_one_open_slot_each()
    {
        Hire("Engineer", "Vampire", "Witch");
        // The Pirate wasn't hired; he is written into the slot directly, past the checks of
        // AssignHero, so that NormalizePatrolAssignedHero has someone to remove.
        DBHelper.Patrol.AssignHero("Slot-1", "Pirate");
        DBHelper.NormalizePatrolAssignedHero();
        Assert.Equal("", DBHelper.GetPatrolAssignedHeroBySlot(1));

        Assert.True(OfflineLogic.AssignHero(DBHelper.PatrolPosts, 0, "Engineer"));
        // Three different refusals: the Engineer already stands in slot 0, the Pirate isn't owned,
        // and slot 2 hasn't been unlocked.
        Assert.False(OfflineLogic.AssignHero(DBHelper.PatrolPosts, 1, "Engineer") || OfflineLogic.AssignHero(DBHelper.PatrolPosts, 1, "Pirate") || OfflineLogic.AssignHero(DBHelper.PatrolPosts, 2, "Witch"));
        OfflineLogic.UnlockPatrolAssignHeroSlot(2);
        Assert.True(OfflineLogic.AssignHero(DBHelper.PatrolPosts, 1, "Vampire") && OfflineLogic.AssignHero(DBHelper.PatrolPosts, 2, "Witch"));
        Pass(100);
        // The three heroes together raise the gold by a quarter.
        Assert.Equal(100 * DBHelper.GetPatrolSpeed() * 1.25, PatrolUtils.Collect().data!.gold, tolerance: 1);
    }

    [Fact]
    public void Killed_during_the_reveal_the_gold_is_paid_once_and_the_patrol_is_at_0()
    {
        GoHome();
        Pass(45);
        Press("Home_BtnPatrol");
        // Taken before the tap, as the collection sets the waiting gold back to nothing.
        double expected = Record.gold + PatrolUtils.Gold;
        Press("btnReceive", thenWait: 0);
        Assert.True(PopupChestOpen2.Existing!.IsShown);
        // No time passes after the tap, so this looks into the middle of the reveal. Gold and
        // reset must have been stored together: otherwise a restart would lose the gold or pay it
        // again.
        var (gold, minutes, shards) = AfterKill.See(session, () => (Record.gold, DBHelper.GetPatrolLevel(), Count(PatrolUtils.GatherReward())));
        Assert.Equal(expected, gold, tolerance: 1);
        Assert.Equal((0, 0), (minutes, shards));
    }

    [Fact]
    public void The_open_screen_follows_the_time_and_sells_a_slot_for_a_hero()
    {
        Hire("Pirate", "Vampire");
        GoHome();
        Press("Home_BtnPatrol");
        Pass(3);
        Press("btnReceive");
        // The button takes nothing after so short a time, and the three minutes go on counting.
        Assert.Equal(3, DBHelper.GetPatrolLevel());

        Press("PatrolSlot2");
        // A slot is offered only while there is a hero who could stand in it, so the Engineer has
        // to be hired before the sale.
        Assert.False(DBHelper.PatrolPosts.IsForSale(2) || PopupMessage.Existing is { IsShown: true }, "there is nobody for it");
        Hire("Engineer");
        Press("PatrolSlot3");
        Assert.False(PopupMessage.Existing is { IsShown: true }, "the one before it comes first");
        Press("PatrolSlot2");
        Press("PopupMessage/btnRight");
        Press("PatrolSlot2");
        Press("PopupSelectHeroes/ItemHeroPirate");
        Press("PopupSelectHeroes/btnOk");
        Assert.Equal("Pirate", AfterKill.See(session, () => DBHelper.GetPatrolAssignedHeroBySlot(2)));

        // Together with the three minutes from before this makes an hour, and the bonus can be
        // claimed.
        Pass(57);
        Wait(0.5f);
        Press("btnObtainBonus");
        // Leaving after one second must keep the bonus for another try; only the ad watched to its
        // end, within the seven seconds below, uses it up.
        Press("btnWatchAds", thenWait: 1);
        Press("btnLeave");
        Assert.True(PatrolUtils.CanClaimBonus);
        Press("btnWatchAds", thenWait: 7);
        Assert.Equal((false, false), (PatrolUtils.CanClaimBonus, PopupPatrolBonus.Existing!.IsShown));
    }

    [Fact]
    public void A_long_row_of_gear_follows_the_finger()
    {
        // Fixed dice and a full patrol of 720 minutes give the same long row of gear each time, so
        // that there is something to scroll.
        Dice.Fix(1);
        Pass(720);
        GoHome();
        Wait(1);
        PatrolLoot loot = PopupPatrol.Existing!.Below<PatrolLoot>()!;
        Microsoft.Xna.Framework.Vector2 start = loot.Place.Apply(loot.Size / 2);
        // The finger goes 20 to the left at each step and is lifted at the last, 100 in all. Half
        // of that is enough for the check, which leaves room for a drag that starts late.
        for (int step = 0; step <= 5; step++)
        {
            Finger.See(start with { X = start.X - 20 * step }, isDown: step < 5);
            Wait(0.3f);
        }
        Assert.True(loot.Offset > 50, $"{loot.Offset} of {loot.Longest}");
    }

    [Fact]
    public void After_hours_away_it_opens_by_itself_once_and_over_nothing_else()
    {
        // Returns whether the patrol opened when the game came back into focus, then closes all
        // popups so that the next call starts clean. It also checks that the patrol doesn't open
        // again by itself.
        bool OpensOnReturn()
        {
            ApplicationManager.getInstance().OnApplicationFocus(true);
            Wait(1);
            bool isOpen = IsOpen;
            PopupManager.getInstance().HideAll();
            Wait(1);
            Assert.False(IsOpen);
            return isOpen;
        }

        Record.data!.SetMainUpgradeLevel(HeroMainStat.HP, 1000); // the news of a defeat would come first
        Pass(120);
        GoHome();
        Assert.True(OpensOnReturn());
        // The patrol wasn't collected and is well past two hours, yet it stays shut: what counts
        // is the time since it last opened, 110 minutes here. The 15 more below make it 125, which
        // is enough.
        Pass(110);
        Assert.False(OpensOnReturn());
        Pass(15);
        // Another popup holds the patrol back, though its time has come. The turn isn't lost: it
        // opens at the next return, after HideAll has closed the language popup.
        PopupLanguage.getInstance().Show();
        Assert.False(OpensOnReturn());
        Wait(10);
        Assert.True(OpensOnReturn());

        Pass(125);
        // Enough time has passed again, but the player is in a dungeon battle, where the patrol
        // must not interrupt.
        InGameBase.instance!.StartBattleDungeon(new GoldRushBattle(1));
        Wait(2);
        Assert.False(OpensOnReturn());
    }

    [Fact]
    public void With_nothing_to_collect_it_leaves_the_turn_to_the_others()
    {
        GoHome();
        // The answer false matters to the caller: it says that nothing was shown, so something
        // else may come up.
        Assert.False(PatrolHome.CheckAndForceShowPopupPatrol(canForceShowAfterInactive: true));
    }

    [Fact]
    public void The_same_day_of_the_next_month_is_a_new_one()
    {
        session.Calendar.Set(new DateTime(2031, 3, 5, 12, 0, 0));
        DBHelper.ResetQuickPatrol();
        Assert.False(DBHelper.IsNewPatrolDay());
        // Both dates are the fifth, so a comparison of the day number alone would miss the change.
        session.Calendar.Set(new DateTime(2031, 4, 5, 12, 0, 0));
        Assert.True(DBHelper.IsNewPatrolDay());
    }

    [Fact]
    public void The_configured_table_grows_with_the_world_and_repeats_the_end_of_a_short_column()
    {
        DBHelper.AddNewItem(new DBGameConfig { id = 9001, name = "patrol_base_gold", value = "100|oops|300" });
        UserData.SetDataInt(UserData.BEST_WORLD, 11);
        PatrolConfig table = PatrolUtils.GetPatrolConfig();
        // At world 11 the gold is doubled: 100 becomes 200 and 300 becomes 600. The cell that is
        // no number counts as 0, and the fourth row repeats the last value of the column.
        Assert.Equal([200, 0, 600, 600], table.list_config.Take(4).Select(row => row.patrol_gold));
        // Level 0 and the level after the last have no reward at all. Within the table, level 15
        // brings no equipment yet and level 16 the first piece.
        Assert.Equal([null, 0, 1, null], new[] { 0, 15, 16, table.max_patrol_level + 1 }.Select(level => table.GetPatrolReward(level)?.equipments.Count));
    }

    [Fact]
    public void A_row_by_minutes_is_the_longest_reached_else_the_first_else_blank()
    {
        // With no rows in the table a blank one comes back and not null, so its gold scale is 0.
        // With rows at 60, 120 and 180, 150 minutes find the one for 120, and 30 minutes, too
        // short for any, find the first.
        Assert.Equal(0, DBHelper.GetPatrolByMinute(150).gold_scale);
        DBHelper.SaveConfigs<DBPatrol>([.. Enumerable.Range(1, 3).Select(n => new DBPatrol { id = n, minutes = 60 * n })]);
        Assert.Equal((120, 60), (DBHelper.GetPatrolByMinute(150).minutes, DBHelper.GetPatrolByMinute(30).minutes));
    }
}
