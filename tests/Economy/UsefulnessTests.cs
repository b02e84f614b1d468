namespace Velduran.Tests;

/// <summary>What the player cannot use yet waits, and what has done all that it can is for nothing.</summary>
public sealed class UsefulnessTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    static string Told(params (RewardType type, string code)[] rewards) => string.Join(" ", rewards.Select(static reward => Usefulness.Of(reward.type, reward.code)));

    [Fact]
    public void Tools_keys_and_essences_wait_for_their_place()
    {
        (RewardType, string)[] rewards = [(RewardType.graveyard_shovel, ""), (RewardType.key, "GoldRush"), (RewardType.key, "gold"), (RewardType.hero_stone, ""), (RewardType.summon_box_pet, "")];
        Assert.Equal("Later Later Now Later Later", Told(rewards));
        foreach (GameFeature feature in new[] { GameFeature.Graveyard, GameFeature.GoldRush, GameFeature.Alchemy, GameFeature.SummonPet }) player.SetUnlockedFeature(feature);
        Assert.Equal("Now Now Now Now Now", Told(rewards));
    }

    [Fact]
    public void A_quest_pays_gold_in_place_of_what_is_still_closed()
    {
        DBHelper.GetGameData()!.data!.current_story_mode_chapter.MoveTo(1, 9, 1);
        DBDailyQuest last = DBHelper.GetList<DBDailyQuest>().Find(static quest => quest.questId == "daily_all")!;
        int orbs = player.helmet_summon_material;
        double gold = DBHelper.GetGameData()!.gold, halfHour = 30 * DBHelper.GetPatrolSpeed();
        player.SetUnlockedFeature(GameFeature.DailyMission);
        player.UpdateDailyQuestPoint(last.variable, last.value);
        Assert.Equal((1, orbs), (OfflineLogic.ClaimDailyQuest(last).success, player.helmet_summon_material));
        Assert.Equal(gold + 2 * halfHour, DBHelper.GetGameData()!.gold, 2.0);

        player.SetUnlockedFeature(GameFeature.SummonHelmet);
        Assert.Equal(last.rewards.Count, last.rewards.ForPlayer().Count(static reward => reward.item_type != nameof(RewardType.gold)));
    }

    [Fact]
    public void What_is_owned_or_complete_is_for_nothing()
    {
        foreach (GameFeature feature in new[] { GameFeature.Alchemy, GameFeature.Graveyard, GameFeature.SummonGear }) player.SetUnlockedFeature(feature);
        string outfit = DBHelper.GetAllSkin()[0].name_code, sword = DBHelper.GetEquipmentByType("weapon")[^1].name_code;
        (RewardType, string)[] rewards =
            [(RewardType.skip_ads_token, ""), (RewardType.hero, "Ninja"), (RewardType.hero, ""), (RewardType.hero_stone, ""), (RewardType.skin, outfit), (RewardType.research_material, ""), (RewardType.shard, sword)];
        Assert.Equal("Now Now Now Now Now Now Now", Told(rewards));

        OfflineLogic.Pay(new OfferData { remove_ads = 1, heroes = DBHelper.GetListHeroConfigs().ToDictionary(static hero => hero.hero_name_code, static _ => 1) }, "test");
        DBHelper.SetSkinUnlocked(outfit);
        player.list_owned_equipment[sword] = DBHelper.GetEquipmentMaxLevelConfig();
        foreach (DBResearch level in DBHelper.GetList<DBResearch>()) player.research_level[level.type] = Math.Max(level.level, player.research_level.GetValueOrDefault(level.type));
        Assert.Equal("Never Never Never Never Never Never Never", Told(rewards));
        Assert.Equal(Use.Now, Usefulness.Of(RewardType.shard, DBHelper.GetEquipmentByType("weapon")[0].name_code));
        Assert.False(Usefulness.IsOfUse(DBHelper.GetShopItemByNameCode("StarterPack")!));
    }
}
