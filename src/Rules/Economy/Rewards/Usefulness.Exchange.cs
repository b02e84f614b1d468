using static Velduran.RewardType;

namespace Velduran;

// What the player gets in place of something that could do nothing for him any more: a prize that he has already, or tokens for videos that he never sees again.
static partial class Usefulness
{
    /// <summary>Rubies for one of each. The configuration can name others: "ruby_for_skin" = 12.</summary>
    static readonly Dictionary<RewardType, float> rubies = new()
    {
        [skip_ads_token] = 8, [skin] = 10, [alchemy_fragment] = 1, [hero_stone] = 5, [hero_upgrade] = 10, [hero_material] = 2, [shard] = 1,
        [research_material] = 0.1f, [relic_material] = 0.005f,
        [summon_box] = 150, [large_summon_box] = 350, [mega_summon_box] = 1050, [summon_box_gear] = 10, [summon_box_skill] = 10, [summon_box_pet] = 10,
    };

    /// <summary>What a bundle brings to this player. The bundle itself stays as it is.</summary>
    public static OfferData ForPlayer(OfferData offer)
    {
        List<ItemRewardData> spent = offer.GetListItems().FindAll(static reward => InPlaceOf(reward) != null);
        List<KeyValuePair<string, int>> doubled = [.. offer.heroes.Where(static hero => hero.Value > 1 && IsMissing(hero.Key))];
        if (spent.Count == 0 && doubled.Count == 0) return offer;
        OfferData changed = offer.Clone();
        foreach ((string hero, int count) in doubled) // ten crates may hold the same one twice
        {
            ItemRewardData again = InPlaceOf(DBHelper.GetHeroConfigByNameCode(hero)!);
            again.count *= count - 1;
            changed.heroes[hero] = 1;
            Add(changed, again);
        }
        foreach (ItemRewardData reward in spent)
        {
            Remove(changed, reward);
            Add(changed, ForPlayer(reward));
        }
        return changed;
    }

    public static ItemRewardData ForPlayer(ItemRewardData reward) => InPlaceOf(reward) is { } other ? ForPlayer(other) : reward;

    /// <summary>What the player holds and cannot use any more, and all that it is worth in rubies.</summary>
    public static (List<ItemRewardData> Things, int Rubies) Leftovers()
    {
        OfferData held = new() { alchemy_fragments = new(Player.alchemy_fragments) };
        foreach (RewardType type in rubies.Keys)
            if (Currency.Of(type) is { } currency) RewardNumbers<OfferData>.Set(held, type, currency.Read(DBHelper.GetGameData()!));
        List<ItemRewardData> things = held.GetListItems().FindAll(static thing => InPlaceOf(thing) != null);
        return (things, (int)things.Sum(static thing => ForPlayer(thing).count));
    }

    /// <summary>None for what is still of use, or has no price.</summary>
    static ItemRewardData? InPlaceOf(ItemRewardData reward)
    {
        if (reward.type == hero && DBHelper.GetHeroConfigByNameCode(reward.e_name_code) is { } owned && DBHelper.GetDBPlayerHeroByNameCode(reward.e_name_code) != null)
            return InPlaceOf(owned);
        if (!rubies.TryGetValue(reward.type, out float usual) || Of(reward) != Use.Never) return null;
        double price = (double)(decimal)DBHelper.GetConfigFloat($"ruby_for_{reward.type}", usual);
        if (reward.type == shard) price *= 1 + (int)reward.rarity;
        return price > 0 ? new() { type = ruby, e_name_code = $"{ruby}", count = Math.Ceiling(reward.count * price) } : null;
    }

    /// <summary>A hero who is there already leaves essences of his class, or material for the others once there is nobody left to call with them.</summary>
    static RewardType InPlaceOfHero => Of(alchemy_fragment) != Use.Never ? alchemy_fragment : hero_material;

    static ItemRewardData InPlaceOf(DBHeroConfig owned) => InPlaceOfHero == alchemy_fragment
        ? new() { type = alchemy_fragment, e_name_code = owned.hero_class, count = DBHelper.GetConfigInt($"hero_fragment_exchange_{owned.rarity}", 200) }
        : new() { type = hero_material, e_name_code = $"{hero_material}", count = DBHelper.GetConfigInt($"hero_material_exchange_{owned.rarity}", 120) };

    static bool IsMissing(string hero) => DBHelper.GetHeroConfigByNameCode(hero) != null && DBHelper.GetDBPlayerHeroByNameCode(hero) == null;

    static void Remove(OfferData offer, ItemRewardData reward)
    {
        if (reward.type == shard) offer.shards.Remove(reward.e_name_code);
        else if (MapOf(offer, reward.type) is { } map) map.Remove(reward.e_name_code);
        else RewardNumbers<OfferData>.Set(offer, reward.type, 0);
    }

    static void Add(OfferData offer, ItemRewardData reward)
    {
        if (MapOf(offer, reward.type) is { } map) map[reward.e_name_code] = map.GetValueOrDefault(reward.e_name_code).Plus((int)reward.count);
        else RewardNumbers<OfferData>.Set(offer, reward.type, RewardNumbers<OfferData>.Get(offer, reward.type).Plus(reward.count));
    }

    static Dictionary<string, int>? MapOf(OfferData offer, RewardType type) => type switch
    {
        hero => offer.heroes,
        skin => offer.skins,
        alchemy_fragment => offer.alchemy_fragments,
        _ => null,
    };
}
