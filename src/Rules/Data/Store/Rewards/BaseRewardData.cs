namespace Velduran;

/// <summary>
/// What one grant produced: the amounts, and the new rows that belong to the player. Also the answer of the server to
/// everything that pays, under these names.
/// </summary>
class BaseRewardData
{
    public DBGameData? game_data;
    public Dictionary<string, (string type, int count, int rarity)> shards = [];
    public Dictionary<string, int> weapon_shards = [];
    public Dictionary<string, int> armor_shards = [];
    public Dictionary<string, int> belt_shards = [];
    public Dictionary<string, int> skill_shards = [];
    public Dictionary<string, int> pet_shards = [];
    public Dictionary<string, int> shard_inc = [];
    public Dictionary<string, int> alchemy_fragments = [];
    public List<DBPlayerEquipmentItem> equipments = [];
    public List<DBPlayerHero> unlock_heros = [];
    public List<DBPlayerGloves> gloves = [];
    public List<DBPlayerHelmet> helmet = [];
    public double gold;
    public double ruby;
    public int exp;
    public int revive;
    public int hero_material;
    public int hero_upgrade;
    public int research_material;
    public int graveyard_shovel;
    public int graveyard_sword;
    public int graveyard_TNT;
    public double relic_material;
    public int trait_material;
    public int gloves_material;
    public Dictionary<string, int> heroes = [];
    public Dictionary<string, int> tokens = [];
    public Dictionary<string, int> material = [];
    public int bp_token;
    public int daily_quest_token;
    public int weekly_quest_token;
    public int season_event_token;
    public int summon_box;
    public int large_summon_box;
    public int mega_summon_box;
    public int orange_shining_box;
    public int luminous;
    public int hero_stone;
    public int arena_ticket;
    public int arena_token;
    public int arena_point;
    public int mastery_point_common;
    public int mastery_point_promotion;
    public double hard_token;
    public int helmet_material;
    public int helmet_summon_material;
    public int summon_box_gear;
    public int summon_box_pet;
    public int summon_box_skill;
    public int skip_ads_token;
    public int remove_ads;
    public Dictionary<string, int> keys = [];
    public Dictionary<string, int> skins = [];
    public Dictionary<string, int> mini_event_token = [];

    /// <summary>Takes over everything that <paramref name="rewards"/> holds; the maps and lists are then shared.</summary>
    public void ImportFrom(BaseRewardData rewards)
    {
        foreach (var field in typeof(BaseRewardData).GetFields()) field.SetValue(this, field.GetValue(rewards));
    }

    /// <summary>
    /// Sums up the prizes of several slots for one reveal. Quest points, materials and gear are no part of the sum.
    /// </summary>
    public void AddReward(BaseRewardData? rewards)
    {
        if (rewards == null) return;
        RewardNumbers<BaseRewardData>.Add(this, rewards, except:
            [nameof(exp), nameof(revive), nameof(daily_quest_token), nameof(weekly_quest_token), nameof(season_event_token), nameof(remove_ads)]);
        helmet.AddRange(rewards.helmet);
        gloves.AddRange(rewards.gloves);
        shards.AddDict(rewards.shards);
        weapon_shards.AddDict(rewards.weapon_shards);
        armor_shards.AddDict(rewards.armor_shards);
        belt_shards.AddDict(rewards.belt_shards);
        skill_shards.AddDict(rewards.skill_shards);
        pet_shards.AddDict(rewards.pet_shards);
        keys.AddDict(rewards.keys);
        heroes.AddDict(rewards.heroes);
        mini_event_token.AddDict(rewards.mini_event_token);
        alchemy_fragments.AddDict(rewards.alchemy_fragments);
    }

    /// <summary>How many entries there are to show; experience, revives and heroes come with popups of their own.</summary>
    public int CountReward() =>
        RewardNumbers<BaseRewardData>.CountHeld(this, except: [nameof(exp), nameof(revive), nameof(hero_upgrade), nameof(remove_ads)])
        + equipments.Count + gloves.Count + helmet.Count + shards.Values.Count(shard => shard.count > 0)
        + material.CountHeld() + keys.CountHeld() + skins.CountHeld() + mini_event_token.CountHeld() + alchemy_fragments.CountHeld();

    /// <summary>
    /// What the reveal shows, in this order. With <paramref name="show_shard"/> every single shard is a card of its own,
    /// and the cards are shuffled. A summon box is open by now: beside what was in it, it would look like one more.
    /// </summary>
    public static List<ItemRewardData> GetListItemRewardData(BaseRewardData? data, bool show_shard)
    {
        var list = new RewardList();
        if (data == null) return list.Named();

        if (show_shard) list.SingleShards(data.shards);
        else list.Shards(data.shards);
        list.Items(RewardType.equipment, data.equipments.Select(item => (item.e_name_code, item.level, (ItemRarity)item.rarity)));
        list.Things(RewardType.alchemy_fragment, data.alchemy_fragments, "alchemy_fragments_");
        list.Amounts(data,
            RewardType.hero_material, RewardType.hero_upgrade, RewardType.graveyard_shovel, RewardType.graveyard_sword,
            RewardType.graveyard_TNT, RewardType.relic_material, RewardType.trait_material, RewardType.research_material,
            RewardType.gloves_material, RewardType.orange_shining_box, RewardType.luminous, RewardType.hero_stone,
            RewardType.mastery_point_common, RewardType.mastery_point_promotion);
        foreach (string code in data.heroes.Keys) list.Thing(RewardType.hero, code, 1, "hero_" + code);
        list.Things(RewardType.material, data.material, "m_");
        list.Amounts(data,
            RewardType.gold, RewardType.exp, RewardType.ruby, RewardType.bp_token, RewardType.daily_quest_token,
            RewardType.weekly_quest_token, RewardType.season_event_token);
        list.Things(RewardType.key, data.keys);
        list.Things(RewardType.mini_event_token, data.mini_event_token);
        list.Things(RewardType.skin, data.skins);
        list.Amounts(data, RewardType.arena_token, RewardType.arena_ticket, RewardType.arena_point, RewardType.hard_token);
        list.Items(RewardType.gloves, data.gloves.Select(item => (item.name_code, item.level, (ItemRarity)item.rarity)));
        list.Items(RewardType.helmet, data.helmet.Select(item => (item.namecode, item.level, (ItemRarity)item.rarity)));
        list.Amounts(data, RewardType.helmet_material, RewardType.helmet_summon_material, RewardType.skip_ads_token);
        list.OtherCurrencies(data);
        return list.Named();
    }
}
