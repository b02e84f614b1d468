/*
 * Sells summons for rubies, or helmets for their material, and takes a price of 0 as a free one.
 * The methods for gear, skills and pets all lead to Summon, which draws, takes the price, hands
 * over the shards and saves; helmets go through Pay instead. A refusal comes before any draw or
 * payment, and SummonUtils then takes back the points it had added.
 */
using Shards = System.Collections.Generic.Dictionary<string, (string type, int count, int rarity)>;

namespace Velduran;

/// <summary>Summons. The dice have fallen and everything is stored before the first card is shown.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse GetSummonAllTypeEquipemntShard(int summon_level, int count, int ruby_price) =>
        Summon(SummonType.Gear, summonedGear, summon_level, count, ruby_price);

    public static BaseRewardResponse GetSummonEquipmentShardByType(EquipmentType type, int summon_level, int count, int ruby_price) =>
        Summon(SummonType.Gear, [type], summon_level, count, ruby_price);

    public static BaseRewardResponse GetSummonSkillShard(int summon_level, int count, int ruby_price) =>
        Summon(SummonType.Skill, [EquipmentType.skill], summon_level, count, ruby_price);

    public static BaseRewardResponse GetSummonPetShard(int summon_level, int count, int ruby_price) =>
        Summon(SummonType.Pet, [EquipmentType.pet], summon_level, count, ruby_price);

    /// <summary>Gear for another rule to hand out.</summary>
    public static Shards GetAllTypeEquipmentShard(int summon_level, int count) => DrawShards(count, summonedGear, _ => summon_level);

    /// <summary>Each helmet is one of its own. They cost a material of theirs instead of rubies.</summary>
    public static BaseRewardResponse GetSummonHelmet(int summon_level, int count, int material_price)
    {
        if (Player.helmet_summon_material < material_price)
        {
            OfferRubyBox();
            return Refuse<BaseRewardResponse>(ErrorCode.HELMET_NOT_ENOUGH_SUMMON_MATERIAL);
        }
        // The spread runs the lazy draw here, once, so the offer holds a fixed list of helmets.
        var offer = new OfferData { helmet = [.. DrawHelmets(summon_level, count)] };
        string location = $"summon_helmet_{count}";
        if (material_price > 0)
        {
            // Tracked before the deduction, because it is given the old balance: with 50 held and
            // a price of 10 it gets 50 and 10.
            TrackSpent("helmet_summon_material", location, Player.helmet_summon_material, material_price);
            Player.helmet_summon_material -= material_price;
        }
        CountSummons(SummonType.Helmet, count);
        return Pay(offer, location);
    }

    /// <summary>
    /// The chances are read at once, but the helmets are rolled only on enumeration, and anew each
    /// time; store the result before using it twice.
    /// </summary>
    public static IEnumerable<HelmetOfferItem> DrawHelmets(int summon_level, int count)
    {
        float[] chances = ChancesAt(summon_level);
        return Enumerable.Range(0, count).Select(_ => new HelmetOfferItem { level = 1, rarity = DrawRarity(chances) });
    }

    static BaseRewardResponse Summon(SummonType type, EquipmentType[] kinds, int summon_level, int count, int ruby_price)
    {
        if (Record.ruby < ruby_price)
        {
            OfferRubyBox();
            return Refuse<BaseRewardResponse>(ErrorCode.NOT_ENOUGH_RUBY);
        }
        string location = "summon_" + type.ToString().ToLowerInvariant();
        Shards drawn = DrawShards(count, kinds, _ => summon_level);
        if (ruby_price > 0) DBHelper.DecreaseRuby(Record, ruby_price, location);
        GetRewardShard(drawn, location);
        HeroStats.UpdateAllStat();

        CountSummons(type, count);
        // Checked after the payment, on what is left: 3,000 rubies less a price of 1,500 meet a
        // limit of 1,500, and the box is offered.
        if (Record.ruby <= DBHelper.GetConfigInt("summon_35_price", 1500)) OfferRubyBox();
        Keep();
        return new() { success = 1, data = new() { shards = drawn } };
    }

    /// <summary>
    /// Adds to a running total by type, apart from the points that raise the summon level. Gear of
    /// a single type counts as Gear too, and a type without a deed only adds to the total.
    /// </summary>
    static void CountSummons(SummonType type, int count)
    {
        Player.SetSummonTotalPoint(type.ToString(), Player.GetSummonTotalPoint(type.ToString()) + count);
        Deed.Of(type)?.Count(count);
    }
}
