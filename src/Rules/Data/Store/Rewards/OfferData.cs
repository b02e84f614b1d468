/*
 * Gathers what a reward or price consists of: plain numbers, maps by name code and lists of single
 * items. The numbers are reached by reflection through RewardNumbers, so a new int, long or double
 * field is summed, copied and counted without further code. Maps and lists have no such help:
 * AddOffer, CountItems, Multiple and GetListItems name those they treat, and Clone copies through
 * AddOffer. GetListItems feeds a RewardList, and the order of its calls is the order of the
 * entries.
 */
namespace Velduran;

/// <summary>
/// A reward or a price before it is applied: what quests, chests, mails, offers and summons hand to the economy. Kept in
/// saved games and sent by the server under these names, in this order.
/// </summary>
sealed class OfferData
{
    /// <summary>
    /// A number must be a public field spelled exactly like its RewardType, because it is looked up
    /// by that text. A double keeps fractions; an int drops them when set.
    /// </summary>
    public double gold;
    public int ruby;
    public int hero_material;
    public int hero_upgrade;
    public int research_material;
    public int bp_token;
    public int challenge_token;
    public int daily_quest_token;
    public int weekly_quest_token;
    public int season_event_token;
    public int graveyard_sword;
    public int graveyard_shovel;
    public int graveyard_TNT;
    public double relic_material;
    public int trait_material;
    public int gloves_material;
    public int summon_box;
    public int large_summon_box;
    public int mega_summon_box;
    public int summon_box_gear;
    public int summon_box_pet;
    public int summon_box_skill;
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
    public int remove_ads;
    public int skip_ads_token;
    public Dictionary<string, int> keys = [];
    public Dictionary<string, int> skins = [];
    public Dictionary<string, (string type, int count, int rarity)> shards = [];

    /// <summary>Only carried in the JSON of a bundle; the shards that it grants are those of <see cref="shards"/>.</summary>
    public Dictionary<string, int> weapon_shards = [], armor_shards = [], belt_shards = [];

    public List<EquipmentItem> equipments = [];
    public Dictionary<string, int> material = [];
    public Dictionary<string, int> heroes = [];
    public Dictionary<string, int> mini_event_token = [];
    public List<GlovesOfferItem> gloves = [];
    public Dictionary<string, int> alchemy_fragments = [];
    public List<HelmetOfferItem> helmet = [];

    /// <summary>What is inside is still to be drawn; skins show as a question mark.</summary>
    public bool EnableRandom;

    public static OfferData Of(RewardType type, double amount)
    {
        var offer = new OfferData();
        // Throws KeyNotFoundException for a type that has no number field here:
        // RewardType.material, for one, matches a field, but that is a map. An amount of 2.7
        // rubies becomes 2.
        RewardNumbers<OfferData>.Set(offer, type, amount);
        return offer;
    }

    /// <summary>A copy whose amounts can be changed without touching this bundle.</summary>
    public OfferData Clone()
    {
        var copy = new OfferData();
        // The copy has its own lists and maps, but the items in the lists are the same objects as
        // in this bundle.
        copy.AddOffer(this);
        return copy;
    }

    /// <summary>How many entries the bundle holds; 0 grants nothing.</summary>
    public int CountItems() =>
        RewardNumbers<OfferData>.CountHeld(this) + heroes.Count + equipments.Count + gloves.Count + helmet.Count
        + shards.Values.Count(shard => shard.count > 0)
        + material.CountHeld() + keys.CountHeld() + skins.CountHeld() + mini_event_token.CountHeld() + alchemy_fragments.CountHeld();

    public void AddOffer(OfferData? newOffer)
    {
        if (newOffer == null) return;
        RewardNumbers<OfferData>.Add(this, newOffer);
        AddPieces(equipments, newOffer.equipments);
        AddPieces(gloves, newOffer.gloves);
        AddPieces(helmet, newOffer.helmet);
        shards.AddDict(newOffer.shards);
        material.AddDict(newOffer.material);
        keys.AddDict(newOffer.keys);
        skins.AddDict(newOffer.skins);
        heroes.AddDict(newOffer.heroes);
        mini_event_token.AddDict(newOffer.mini_event_token);
        alchemy_fragments.AddDict(newOffer.alchemy_fragments);
        // One bundle with undrawn contents marks the whole sum, including skins that came from the
        // other.
        EnableRandom |= newOffer.EnableRandom;
    }

    /// <summary>Raises what a multiplied chest pays more of: gold, rubies, shards, items, materials, keys, skins, heroes.</summary>
    public void Multiple(int x)
    {
        // A factor of 0 or below leaves the bundle as it is; it does not empty it.
        if (x <= 1) return;
        gold = gold.Times(x);
        ruby = ruby.Times(x);
        // An item has no count, so more of it means more entries. These refer to the same object,
        // and changing one changes its twins.
        equipments = Repeat(equipments, x);
        gloves = Repeat(gloves, x);
        helmet = Repeat(helmet, x);
        shards.MultipleDict(x);
        foreach (Dictionary<string, int> amounts in new[] { material, keys, mini_event_token, skins, heroes }) amounts.MultipleDict(x);
    }

    public static List<ItemRewardData> GetListItemRewardData(OfferData? data) => data?.GetListItems() ?? [];

    /// <summary>The bundle as the player sees it: one entry for each thing, in the order of all reward lists.</summary>
    public List<ItemRewardData> GetListItems()
    {
        var list = new RewardList();
        list.Amount(RewardType.remove_ads, remove_ads);
        // Heroes go straight to Thing, which does not look at the amount; CountItems likewise
        // counts each hero entry whatever its number.
        foreach ((string code, int amount) in heroes) list.Thing(RewardType.hero, code, amount, "hero_" + code);
        list.Amount(RewardType.ruby, ruby);
        list.Shards(shards);
        list.Items(RewardType.equipment, equipments.Select(item => (item.e_name_code, item.level, item.rarity)));
        list.Things(RewardType.alchemy_fragment, alchemy_fragments, "alchemy_fragments_");
        list.Things(RewardType.material, material, "m_");
        list.Amounts(this,
            RewardType.hero_material, RewardType.hero_upgrade, RewardType.research_material, RewardType.graveyard_shovel,
            RewardType.graveyard_sword, RewardType.graveyard_TNT, RewardType.relic_material, RewardType.trait_material,
            RewardType.gloves_material, RewardType.summon_box, RewardType.large_summon_box, RewardType.mega_summon_box,
            RewardType.orange_shining_box, RewardType.summon_box_gear, RewardType.summon_box_pet, RewardType.summon_box_skill,
            RewardType.gold, RewardType.bp_token, RewardType.challenge_token, RewardType.daily_quest_token,
            RewardType.weekly_quest_token, RewardType.season_event_token);
        list.Things(RewardType.key, keys);
        list.Things(RewardType.mini_event_token, mini_event_token);
        list.Things(RewardType.skin, skins, random: EnableRandom);
        list.Items(RewardType.gloves, gloves.Select(item => (item.e_name_code, item.level, item.rarity)));
        // Items merges unnamed pieces only within one call, so a call for each helmet keeps them
        // apart: two unnamed helmets of one rarity give two entries, while two such gloves above
        // give one entry with a count of 2.
        foreach (HelmetOfferItem item in helmet) list.Items(RewardType.helmet, [(item.e_name_code, item.level, item.rarity)]);
        list.Amounts(this,
            RewardType.luminous, RewardType.hero_stone, RewardType.mastery_point_common, RewardType.mastery_point_promotion,
            RewardType.arena_ticket, RewardType.arena_token, RewardType.arena_point, RewardType.hard_token,
            RewardType.helmet_material, RewardType.helmet_summon_material, RewardType.skip_ads_token);
        // Has to follow every Amount and Amounts call, since it skips the types those have named.
        // Called earlier, it would add currencies that are then listed a second time.
        list.OtherCurrencies(this);
        return list.Named();
    }

    public override string ToString() => Json.Write(this);
    /// <summary>
    /// The text "null" gives an empty bundle, while text that is no JSON throws.
    /// </summary>
    public static OfferData FromString(string data) => Json.Read<OfferData>(data) ?? new();

    /// <summary>
    /// Pieces already held have precedence: once the list has reached MostPieces, Take gets zero or
    /// less and the rest is dropped silently.
    /// </summary>
    static void AddPieces<T>(List<T> pieces, List<T> more) => pieces.AddRange(more.Take(Amounts.MostPieces - pieces.Count));

    /// <summary>
    /// Repeats the whole run, so a, b taken twice gives a, b, a, b. A run that is not empty brings
    /// at least one piece, so MostPieces runs are enough to fill the list, and the limit also keeps
    /// a huge factor from looping over an empty one.
    /// </summary>
    static List<T> Repeat<T>(List<T> items, int times) => [.. Enumerable.Repeat(items, Math.Min(times, Amounts.MostPieces)).SelectMany(run => run).Take(Amounts.MostPieces)];
}
