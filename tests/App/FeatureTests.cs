/*
 * Checks when features of the game open and what a locked one tells the player. Configure sets the
 * quest or chapter a feature waits for, StandOn and the quest index move the player, and
 * GameFeaturesUtils is then asked. Unlock opens a feature directly, together with what belongs to
 * it. The tests work on the player's live data in a temporary session, without any screen.
 */
using static Velduran.GameFeature;

namespace Velduran.Tests;

public sealed class FeatureTests : IDisposable
{
    /// <summary>
    /// Has to stand before the player field: initializers run in order, and InitData needs the
    /// session.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    static void Configure(string name, string value)
    {
        // Drops the old rows of that name so that only the new value counts. At least one other
        // row must remain, because Max throws on an empty list.
        List<DBGameConfig> rows = [.. DBHelper.GetList<DBGameConfig>().Where(row => row.name != name)];
        DBHelper.SaveConfigs<DBGameConfig>([.. rows, new() { id = rows.Max(row => row.id) + 1, name = name, value = value }]);
    }

    void StandOn(int world, int level, int chapter) =>
        player.current_story_mode_chapter.SaveStoryModeChapter(world, level, chapter, false, false);

    /// <summary>
    /// Reaching the quest is enough: with 12 configured, index 11 is too early and 12 opens the
    /// shop.
    /// </summary>
    [Theory]
    [InlineData("12", 11, 12, "Unlocks at quest 12")]
    [InlineData("5", 4, 5, "Unlocks at quest 5")]
    public void A_quest_opens_the_shop_and_locked_doors_name_it(string configured, int tooEarly, int opens, string words)
    {
        Configure("Shop_unlock_by_quest_queue", configured);
        player.quest_queue.current_quest_index = tooEarly;
        Assert.False(GameFeaturesUtils.CanUnlockFeature(Shop));
        // The loadout opens together with the shop, so while locked it names the same quest.
        Assert.Equal([words, words], [GameFeaturesUtils.GetRequirement(Shop), GameFeaturesUtils.GetRequirement(Loadout)]);
        player.quest_queue.current_quest_index = opens;
        Assert.True(GameFeaturesUtils.CanUnlockFeature(Shop));
    }

    [Fact]
    public void Opening_what_is_open_takes_nothing_away()
    {
        GameFeaturesUtils.Unlock(Monopoly);
        // A value that differs from what unlocking grants, so a second grant would show.
        player.mini_event_data["mini_event_monopoly"].mini_event_token = 3;
        GameFeaturesUtils.Unlock(Monopoly);
        Assert.Equal(3, player.mini_event_data["mini_event_monopoly"].mini_event_token);
    }

    /// <summary>
    /// For a chapter, standing on it is not enough: with 1|1|5 the player on 1_1_5 is still locked
    /// out, and on 1_1_6 the chapter has been won.
    /// </summary>
    [Theory]
    [InlineData("1|1|5", "1_1_5", false, "Unlocks after Dawn 1 - 5")]
    [InlineData("1|1|5", "1_1_6", true, "Unlocks after Dawn 1 - 5")]
    [InlineData("2|x|5", "1_1_6", true, "Unlocks after Dawn 1 - 5")] // no chapter: the feature stays where it was
    [InlineData("3|1|1", "2_10_10", false, "Unlocks after Dusk 1 - 1")]
    public void A_feature_opens_once_its_chapter_is_won(string configured, string standsOn, bool isOpen, string words)
    {
        Configure("X2Speed_unlock_by_chapter", configured);
        int[] place = [.. standsOn.Split('_').Select(int.Parse)];
        StandOn(place[0], place[1], place[2]);
        Assert.Equal(isOpen, GameFeaturesUtils.CanUnlockFeature(X2Speed));
        Assert.Equal(words, GameFeaturesUtils.GetRequirement(X2Speed));
    }

    [Fact]
    public void Having_tried_is_enough_where_losing_is_no_shame()
    {
        Configure("Login7Day_unlock_by_chapter", "1|1|8");
        Configure("DungeonChallengeBalrog_unlock_by_chapter", "1|1|8");
        player.SetUnlockedFeature(BossRaid);
        StandOn(1, 1, 7);
        // Chapter 8 has been tried but not won, since the player still stands on 7. That opens the
        // Balrog dungeon but not the seven-day login, though both are configured alike.
        player.try_story_mode_chapter = new() { chapter = 8 };
        Assert.Equal([false, true], [GameFeaturesUtils.CanUnlockFeature(Login7Day), GameFeaturesUtils.CanUnlockFeature(DungeonChallengeBalrog)]);
        GameFeaturesUtils.Unlock(Defeat);
        // Once Defeat is unlocked, the tried chapter is enough for the login as well.
        Assert.True(GameFeaturesUtils.CanUnlockFeature(Login7Day));
    }

    [Fact]
    public void A_locked_place_names_the_next_thing_to_do()
    {
        Configure("SummonSkill_unlock_by_quest_queue", "25");
        // Skill3 first names the quest of SummonSkill, which it depends on. When that is open, it
        // names its own chapter.
        Assert.Equal("Unlocks at quest 25", GameFeaturesUtils.GetRequirement(Skill3));
        GameFeaturesUtils.Unlock(SummonSkill);
        Assert.Equal("Unlocks after Dawn 2 - 10", GameFeaturesUtils.GetRequirement(Skill3));
        Assert.Equal("The Collection Book waits behind Dawn 2 - 3", GameFeaturesUtils.GetRequirement(CollectionBook));
    }

    [Fact]
    public void What_opens_brings_its_company_and_stays_open()
    {
        GameFeaturesUtils.Unlock(Shop);
        Assert.All([Shop, Summon, SummonGear, Loadout], feature => Assert.True(GameFeaturesUtils.IsUnlockedFeature(feature)));
        // Unlocking directly leaves the shop out of the list of newly opened features.
        Assert.DoesNotContain(Shop, GameFeaturesUtils.GetListNewFeatureUnlock());
        DBHelper.ForceSaveGameData();
        session.Restart();
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(Loadout));
    }

    [Fact]
    public void A_mini_event_adds_a_full_wallet_to_the_tokens_that_waited_and_opens_the_door_to_all_of_them()
    {
        Assert.False(GameFeaturesUtils.CanUnlockFeature(SpecialEvent));
        player.mini_event_data["mini_event_whackamole"] = new() { mini_event_token = 9 };
        GameFeaturesUtils.Unlock(WhackAMole);
        // The 9 tokens that waited and the 2 of a full wallet make 11. SpecialEvent was closed at
        // the start and opens along with its first mini event.
        Assert.Equal((11, true), (player.mini_event_data["mini_event_whackamole"].mini_event_token, GameFeaturesUtils.IsUnlockedFeature(SpecialEvent)));
    }
}
