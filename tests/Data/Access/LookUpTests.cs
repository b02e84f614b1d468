/*
 * Checks look-ups that decide or calculate: whether a world is open, what a level costs, which
 * achievement waits, how full the piggy bank is. The usual course is to save a tiny table with
 * SaveConfigs, set the state of the player and ask DBHelper once. Saved tables replace the
 * configured rows, so the expected numbers depend only on what the test wrote. Several rows ask
 * for something just past the end of a table, where a fixed answer is expected instead of an
 * exception.
 */
namespace Velduran.Tests;

/// <summary>The look-ups that work something out, beyond finding a row.</summary>
public sealed class LookUpTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player;

    /// <summary>
    /// Runs after the field initializers, so the session is already open when the player is made.
    /// </summary>
    public LookUpTests() => player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// With max_world at 3, a story world is open up to the best world, but never above 3. The
    /// endless world opens at 4, once the last story world is done. The event world is open with a
    /// best world of 1, and a kind written with a capital is unknown and stays closed.
    /// </summary>
    [Theory]
    [InlineData("story", 2, 2, true)]
    [InlineData("story", 2, 1, false)]
    [InlineData("story", 4, 4, false)]
    [InlineData("Story", 1, 1, false)]
    [InlineData("endless", 1000, 3, false)]
    [InlineData("endless", 1000, 4, true)]
    [InlineData("event_story", 2000, 1, true)]
    public void A_world_is_open_by_its_kind_and_the_best_world(string type, int world, int best, bool isOpen)
    {
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "max_world", value = "3" }]);
        DBHelper.SaveConfigs<DBWorldConfig>([new() { id = 1, index = world, type = type }]);
        UserData.SetDataInt(UserData.BEST_WORLD, best);

        Assert.Equal(isOpen, DBHelper.CanPlayWorld(world));
        // No row describes this world, so it is closed whatever the best world is.
        Assert.False(DBHelper.CanPlayWorld(world + 1));
    }

    [Fact]
    public void The_rooms_of_an_event_are_as_hard_each_time_they_are_asked_for()
    {
        DBHelper.SaveConfigs<DBRoom>([new() { id = 1, worldId = 7, room_number = 1, ehpi = 1, edmgi = 2 }]);
        var hunt = new DBEvent { worldId = 7, data = new() { ehpi = [0, 10], edmgi = [0, 20] } };

        // The result is dropped on purpose: if this call added the event's numbers to the stored
        // row, the next one would add them again and find 21 instead of 11.
        DBHelper.GetListRoomForEventWorld(hunt, 1);
        DBRoom room = Assert.Single(DBHelper.GetListRoomForEventWorld(hunt, 1));
        // The expected numbers are 1 + 10 and 2 + 20, while the stored room keeps its 1.
        Assert.Equal((11, 22, 1), (room.ehpi, room.edmgi, DBHelper.GetDBRoom(7, 1)!.ehpi));
    }

    [Fact]
    public void A_name_that_is_null_is_nobodys()
    {
        // A dictionary throws on a null key, so these look-ups have to catch null before they
        // search.
        object?[] found =
        [
            DBHelper.GetHeroConfigByNameCode(null!), DBHelper.GetDBPlayerHeroByNameCode(null!), DBHelper.GetDBPlayerHeroById(null!),
            DBHelper.GetDBEquipmentByNameCode(null!), DBHelper.GetPlayerEquipmentItemByUid(null!), DBHelper.GetEquipmentStatData(null!),
            DBHelper.GetDBGlovesByNamecode(null!), DBHelper.GetDBHelmetByNamecode(null!), DBHelper.GetDBPlayerGlovesByUid(null!),
            DBHelper.GetDBPetByNamecode(null!), DBHelper.GetDBSkillByNamecode(null!), DBHelper.GetDBRelicByNamecode(null!), DBHelper.GetDBTraitByNamecode(null!),
        ];
        Assert.All(found, Assert.Null);
        // Look-ups that return a plain value answer as for something not owned: level 1, no
        // shards, not unlocked, not worn.
        Assert.Equal((1, 0, false, false), (DBHelper.GetPetLevel(null!), DBHelper.GetSkillShard(null!), DBHelper.IsEquipmentUnlock(null!), DBHelper.IsPetEquiped(null!)));
    }

    /// <summary>
    /// Five shards pay for the next level at 7. At level 100 they are of use only while a later
    /// weapon exists, so last gains nothing from 12. The plate is armor, and its shards must not
    /// count for weapons.
    /// </summary>
    [Theory]
    [InlineData("first", 7, 5, true)]
    [InlineData("first", 7, 4, false)]
    [InlineData("first", 100, 12, true)]
    [InlineData("last", 100, 12, false)]
    [InlineData("plate", 7, 5, false)]
    public void Weapons_can_be_enhanced_while_their_shards_lead_somewhere(string code, int level, int shards, bool can)
    {
        DBHelper.SaveConfigs<DBEquipment>([
            new() { id = 1, name_code = "first", type = "weapon" },
            new() { id = 2, name_code = "last", type = "weapon" },
            new() { id = 3, name_code = "plate", type = "armor" }]);
        player.SetEquipmentLevel(code, level);
        player.SetEquipmentShard(code, shards);

        Assert.Equal(can, DBHelper.CanEnhanceAllEquipment(EquipmentType.weapon));
    }

    [Fact]
    public void Helmet_levels_cost_what_their_rows_say()
    {
        DBHelper.SaveConfigs<DBHelmetUpgrade>([.. Enumerable.Range(1, 6).Select(level => new DBHelmetUpgrade { id = level, level = level, cost = level })]);
        // Level 7 has no row and costs 1000. The way from 3 to 5 pays for levels 4 and 5 but not
        // for 3, which is already reached.
        Assert.Equal((3, 1000, 4 + 5), (DBHelper.GetHelmetUpgradeCost(3), DBHelper.GetHelmetUpgradeCost(7), DBHelper.GetHelmetUpgradeMaxLevelCost(3, 5)));
    }

    /// <summary>
    /// The order 1 puts the other piece before the cap, -1 after it. Three pieces of plenty beat
    /// its low rarity; with equal counts the rare cap precedes a common axe; with equal rarity the
    /// names decide, axe before cap before sword.
    /// </summary>
    [Theory]
    [InlineData("plenty", ItemRarity.Common, 1)]
    [InlineData("axe", ItemRarity.Common, -1)]
    [InlineData("axe", ItemRarity.Rare, 1)]
    [InlineData("sword", ItemRarity.Rare, -1)]
    internal void For_fusing_a_helmet_is_listed_by_count_then_rarity_then_name(string other, ItemRarity rarity, int order)
    {
        var cap = new HelmetModel { m_Namecode = "cap", m_Rarity = ItemRarity.Rare };
        // The counts are found by name and rarity in lower case, and a piece without an entry
        // counts as none.
        Assert.Equal(order, Math.Sign(cap.CompareTo(new EquipmentModel { m_NameCode = other, m_Rarity = rarity }, new() { ["plenty_common"] = 3 })));
    }

    /// <summary>
    /// The costs do not rise with the steps: step 3 needs fewer shards than step 0.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(3, 30)]
    [InlineData(5, 100)]
    public void Evolutions_cost_the_shards_of_their_list(int evolve, int shards)
    {
        DBHelper.SaveConfigs<DBGameConfig>([]);
        Assert.Equal(shards, DBHelper.GetEvolveHeroShardRequire(evolve));
    }

    /// <summary>
    /// Level 1 is being worked for until 10 videos are watched. Reaching a goal exactly moves on to
    /// the next level, and beyond the last goal of 60 the level stays at 3.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(10, 2)]
    [InlineData(99, 3)]
    public void The_vip_level_is_the_one_being_worked_for(int videos, int level)
    {
        DBHelper.SaveConfigs<DBFavour>([.. new[] { 10, 30, 60 }.Select((goal, i) => new DBFavour { id = i, favour_type = "VipFavour", level = i + 1, goal = goal })]);
        player.ad_watched = videos;
        Assert.Equal(level, player.GetVipLevel());
    }

    [Fact]
    public void An_achievement_waits_only_on_the_lowest_unclaimed_step()
    {
        // Both steps count the same variable, so the points for the first are also progress
        // towards the second.
        DBHelper.SaveConfigs<DBGameAchievement>([
            new() { id = 1, questId = "few", variable = "KillEnemy", value = 5, rewards = [new() { item_type = "ruby" }] },
            new() { id = 2, questId = "many", variable = "KillEnemy", value = 50, rewards = [new() { item_type = "ruby" }] }]);
        Assert.False(DBHelper.HasGameAchievementUnclaim());
        player.UpdateGameAchievementPoint("KillEnemy", 5);
        Assert.True(DBHelper.HasGameAchievementUnclaim());
        player.UpdateGameAchievementModel(new() { questId = "few", m_IsClaimed = 1 });
        // With the first step claimed, the second is next, and its 50 points are far from reached.
        Assert.False(DBHelper.HasGameAchievementUnclaim());
    }

    /// <summary>
    /// At level 1 the bank starts from its own minimum of 100, and each point adds 100. Two points
    /// give 300, the minimum of the next box. Levels 0 and 6 have no box here and hold nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 1, 200)]
    [InlineData(1, 2, 300)]
    [InlineData(6, 0, 0)]
    public void The_rubies_in_the_piggy_bank_grow_with_its_points(int level, int points, int rubies)
    {
        DBHelper.SaveConfigs<DBGameConfig>([]);
        DBHelper.SaveConfigs<DBGachaBox>([new() { id = 1, boxId = "PiggyBank1", min = 100 }, new() { id = 2, boxId = "PiggyBank2", min = 300 }]);
        (player.piggy_bank_level, player.piggy_bank_point) = (level, points);
        Assert.Equal(rubies, DBHelper.GetCurrentPiggyBankReward());
    }

    /// <summary>
    /// Only Monopoly is unlocked, so setting the day has no effect on the other two, which answer
    /// with five days ago.
    /// </summary>
    [Theory]
    [InlineData(MiniEventType.Monopoly, 0)]
    [InlineData(MiniEventType.WhackAMole, -5)]
    [InlineData(MiniEventType.MatchThree, -5)]
    internal void Only_an_open_mini_event_remembers_its_day(MiniEventType type, int day)
    {
        player.SetUnlockedFeature(GameFeature.Monopoly);
        DBHelper.SetMiniEventActiveDay(type);
        Assert.Equal(GameTime.Today.AddDays(day), DBHelper.GetMiniEventActiveDay(type));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(-1, 0)]
    public void What_was_bought_for_a_shortage_counts_for_its_day(int day, int count)
    {
        player.daily_resource_purchase_count["key_BossRaid"] = 2;
        // The count stays stored, but it is valid only with the date beside it: with yesterday's
        // date the 2 is read as 0. The date comes from MyTimeManager, so that the test does not
        // depend on the machine's own clock.
        UserData.SetDate("daily_resource_purchase_time", MyTimeManager.GetTimeNow().time.Date.AddDays(day));
        Assert.Equal(count, DBHelper.GetDailyResourceBuyCount(RewardType.key, "BossRaid"));
    }

    [Fact]
    public void A_finished_research_counts_for_the_hero_at_once()
    {
        DBHelper.SaveConfigs<DBResearch>([new() { id = 1, type = "study", boost = "ResearchSpeed", level = 1, value = 50 }]);
        // The stats are loaded before the research ends, so that its boost can only show up if
        // finishing it brings them up to date.
        GameDataManager.getInstance().LoadHeroMainStat();
        // The end lies a minute in the past, so the research is ready to be completed at once.
        player.SetResearchPerk("study_1", "study", 1, GameTime.Now.AddMinutes(-1), 60);
        OfflineLogic.DoCompleteResearch();
        Assert.True(GameSession.Current.Get<HeroMainStatModel>().GetHeroMainStat(HeroMainStat.ResearchSpeed) > 0);
    }
}
