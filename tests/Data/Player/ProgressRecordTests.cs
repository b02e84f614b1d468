/*
 * Guards the saved form of DBUserProperty and the rules that its methods keep on their own. The
 * first tests compare the written text, its names and the defaults left by incomplete input; the
 * others call the record directly and check what it holds afterwards. Rules that depend on
 * configuration first store small tables through DBHelper.SaveConfigs, which is why each test has
 * a TemporarySession.
 */
using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

public sealed class ProgressRecordTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_saved_form_keeps_its_192_names_and_is_read_back_whole()
    {
        string text = Json.Write(new DBUserProperty());
        var saved = JObject.Parse(text);

        // A member that is added or lost changes this count, so the number has to be changed along
        // with the record.
        Assert.Equal(192, saved.Count);
        // Only these members may be null in a new record. A new member without a default shows up
        // here.
        Assert.Equal(["clock", "custom", "daily_gift", "equipped_gloves_uid", "equipped_helmet_uid", "graveyard_data", "researching_perk", "user_property", "world_start"],
            saved.Properties().Where(member => member.Value.Type == JTokenType.Null).Select(member => member.Name).Order());
        Assert.Equal(text, Json.Write(Json.Read<DBUserProperty>(text)));
    }

    /// <summary>A new value goes to the end: these stand in the saves of all players as numbers.</summary>
    [Fact]
    public void What_is_saved_as_a_number_keeps_it() => Assert.Equal((21, 48, 7, 12),
        ((int)QuestQueueType.TryTyrantDragon, (int)RewardType.skip_ads_token, (int)ItemRarity.SSS, (int)CastleGraveyardItemType.Gate));

    [Fact]
    public void An_old_or_odd_text_leaves_defaults_in_place()
    {
        // Covers a map with only one key, a null in place of a map, a null inside a nested record
        // and a member that the record does not know. Everything not mentioned must keep its
        // default, as the level and the hero's name below do.
        var data = Json.Read<DBUserProperty>("""
            {"main_upgrade":{"ATK":7},"shard_skill":null,"challenge_7days":{"challenge_quest_point":null},"gone_long_ago":1}
            """)!;
        Assert.Equal(7, data.GetMainUpgradeLevel(HeroMainStat.ATK));
        Assert.Equal((1, "Knight"), (data.graveyard_current_level, data.current_hero_name_code));
        Assert.Equal(0, data.GetSkillShard("firering"));
        Assert.Equal(0, data.challenge_7days.GetChallengeQuestPoint("any"));
    }

    [Fact]
    public void Equipping_and_claiming_keep_their_word()
    {
        var data = new DBUserProperty();
        data.SetSkillEquiped(0, "firering");
        data.SetSkillEquiped(2, "firering");
        // The second call asks for another slot, but the skill is already in slot 0 and stays
        // there alone.
        Assert.Equal(0, Assert.Single(data.equiped_skill).Key);

        data.UpdatePlayerDailyQuest(new() { questId = "q", m_IsComplete = 1 });
        // This update leaves m_IsComplete at 0, which must not wipe out the 1 stored by the update
        // before.
        data.UpdatePlayerDailyQuest(new() { questId = "q", m_IsClaimed = 1 });
        Assert.Equal((1, 1), (data.GetPlayerDailyQuest("q").m_IsComplete, data.GetPlayerDailyQuest("q").m_IsClaimed));

        // For an item without a stored level the flag decides between 0 and 1.
        Assert.Equal((0, 1), (data.GetEquipmentLevel("axe", true), data.GetEquipmentLevel("axe", false)));
        Assert.Equal("Loadout 1", data.GetCurrentRelicLoadout()!.loadout_name);
        // The first question creates the entry under mode and number, "GoldRush-3", and hands out
        // the stored object itself, so a change to it is a change to the record.
        Assert.Same(data.GetGamePlayCount(GameMode.GoldRush, 3), data.game_play_count["GoldRush-3"]);
        Assert.Equal(1, data.GetGameAchievementPoint("EquipmentLevel"));
    }

    [Fact]
    public void Event_days_count_once()
    {
        var data = new SeasonEventData { today_spin = 4 };
        data.SetLogin(3, true);
        data.SetLogin(3, false);
        data.SetLogin(4, false);
        // Three calls over two days give a single login point. The day moves on to 4, and the 4
        // spins of the earlier day are back at 0.
        Assert.Equal((1, 4, 0), (data.GetQuestPoint(SeasonEventQuestType.Login), data.last_day_login, data.today_spin));
    }

    [Fact]
    public void Research_ends_sooner_with_a_bonus()
    {
        var research = new ResearchingPerk { start_time = GameTime.Now.AddSeconds(-100), duration = TimeSpan.FromSeconds(300) };
        // Without a bonus 300 - 100 = 200 seconds would remain; the bonus of 0.5 brings that to
        // 100. The last argument is a tolerance, since the clock may move on between the two
        // lines.
        Assert.Equal(100, research.GetTimeRemain(speedBonus: 0.5), 0.5);
    }

    [Fact]
    public void The_day_fills_up_keys_and_takes_none()
    {
        DBHelper.SaveConfigs<DBDungeon>([new() { id = 1, name_code = "GoldRush", daily_key = 2 }]);
        var data = new DBUserProperty { keys = { ["GoldRush"] = 7 } };
        // GoldRush has 7 keys, more than the daily 2, and must not lose the surplus. BossRaid had
        // none and is filled up to 2.
        data.ResetDungeonKey(GameMode.GoldRush);
        data.ResetDungeonKey(GameMode.BossRaid);
        Assert.Equal((7, 2), (data.GetDungeonKey(GameMode.GoldRush), data.GetDungeonKey(GameMode.BossRaid)));
    }

    /// <summary>
    /// The goals are 3 and 8. Level 1 holds below 3, and reaching 3 gives level 2. Reaching 8 gives
    /// no third level, because none is configured.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "before the first goal")]
    [InlineData(3, 2, "at a goal")]
    [InlineData(8, 2, "at the last goal")]
    public void Favour_grows_with_watched_advertisements(int watched, int level, string why)
    {
        DBHelper.SaveConfigs<DBFavour>([Level(1, 3), Level(2, 8)]);
        var data = new DBUserProperty();
        data.SetFavourAdsCount(FavourType.midas, watched);
        Assert.True(level == data.GetFavourLevel(FavourType.midas), why);

        // The table names the favour "FavourOfMidas", and the record must match that to
        // FavourType.midas.
        static DBFavour Level(int level, int goal) => new() { id = level, favour_type = "FavourOfMidas", level = level, goal = goal };
    }

    /// <summary>
    /// Only a configured world of type "story" is remembered; for the others the answer is world 1.
    /// </summary>
    [Theory]
    [InlineData(2, 2, "a world of the story")]
    [InlineData(77, 1, "a world that is not there")]
    [InlineData(9, 1, "a world of an event")]
    public void The_world_of_the_story_is_remembered(int chosen, int current, string why)
    {
        OfflineMgr.InitData("");
        DBHelper.SaveConfigs<DBWorldConfig>([World(1, "story"), World(2, "story"), World(9, "event_story")]);
        UserData.SaveCurWorldID(chosen);
        Assert.True(current == UserData.GetCurWorldID(), why);

        static DBWorldConfig World(int index, string type) => new() { id = index, index = index, type = type };
    }
}
