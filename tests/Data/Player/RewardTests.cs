/*
 * Checks the two kinds of reward bundle: OfferData, which is added, multiplied, listed and turned
 * into text, and BaseRewardData, which is what a player has won and sees revealed. Chest gives
 * most tests the same mixed contents, so the expected numbers can be worked out from it. The tests
 * look closely at which amounts add up, which entries are stacked on one card and which are left
 * out.
 */
namespace Velduran.Tests;

public sealed class RewardTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Builds a new bundle at each call, so a test may change its own. The shard "nothing" has a
    /// count of 0 and must be neither counted nor shown.
    /// </summary>
    static OfferData Chest() => new()
    {
        gold = 100, ruby = 5, hero_material = 2, remove_ads = 1,
        shards = { ["eagle"] = ("pet", 3, 4), ["nothing"] = ("pet", 0, 0) },
        equipments = [new() { e_name_code = "A" }, new() { e_name_code = "B" }],
    };

    [Fact]
    public void Bundles_add_up_and_leave_what_they_were_made_of_alone()
    {
        OfferData first = Chest(), sum = first.Clone();
        sum.AddOffer(Chest());
        sum.AddOffer(new() { shards = { ["eagle"] = ("skill", 1, 0) } });

        Assert.Equal((200, 10, 4, 2), (sum.gold, sum.ruby, sum.hero_material, sum.remove_ads));
        // 3 + 3 + 1 = 7. Only the count adds up; "pet" and 4 stay as they were in the first entry,
        // although the last bundle says "skill" and 0.
        Assert.Equal(("pet", 7, 4), sum.shards["eagle"]);
        // The clone needs its own map of shards, or the sums would show up here as well.
        Assert.Equal(3, first.shards["eagle"].count);
        // Counts entries and not amounts: gold, ruby, hero_material, remove_ads and the eagle make
        // 5, and the two pieces of equipment make 7.
        Assert.Equal(7, first.CountItems());
        Assert.Equal((0, 1), (new OfferData().CountItems(), new OfferData { heroes = { ["Witch"] = 1 } }.CountItems()));
    }

    /// <summary>
    /// Gold, shards and the list of items grow with the factor, while hero_material stays at 2. A
    /// factor of 0 leaves the bundle as it is, just like 1.
    /// </summary>
    [Theory]
    [InlineData(3, 300, 9, "ABABAB")]
    [InlineData(1, 100, 3, "AB")]
    [InlineData(0, 100, 3, "AB")]
    public void A_multiplied_bundle_pays_more_gold_shards_and_items(int times, double gold, int shards, string items)
    {
        OfferData chest = Chest();
        chest.Multiple(times);
        Assert.Equal((gold, shards, 2), (chest.gold, chest.shards["eagle"].count, chest.hero_material));
        Assert.Equal(items, string.Concat(chest.equipments.Select(item => item.e_name_code)));
    }

    [Fact]
    public void A_bundle_is_shown_in_the_order_of_all_reward_lists()
    {
        OfferData chest = Chest();
        chest.heroes["Witch"] = 1;
        chest.arena_token = 4;
        // Items without a name are stacked by rarity even when they are not neighbours: 4, 5, 4, 4
        // become a card of 3 and a card of 1. The named A and B keep a card each.
        chest.equipments.AddRange([Unnamed(4), Unnamed(5), Unnamed(4), Unnamed(4)]);

        Assert.Equal(
            ["remove_ads 1", "hero Witch 1", "ruby 5", "shard eagle 3", "equipment A 1", "equipment B 1", "equipment  3",
             "equipment  1", "hero_material 2", "gold 100", "arena_token 4"],
            chest.GetListItems().Select(item => item.type.ToString() == item.e_name_code
                ? $"{item.type} {item.count}" : $"{item.type} {item.e_name_code} {item.count}"));

        static EquipmentItem Unnamed(int rarity) => new() { rarity = (ItemRarity)rarity };
    }

    [Fact]
    public void A_bundle_travels_as_text()
    {
        OfferData chest = Chest();
        chest.gloves.Add(new() { rarity = ItemRarity.Epic, list_bonus = [("ATK", 0.5)] });
        string text = chest.ToString();

        // The parts of a tuple are written as Item1 to Item3, so changing their order would change
        // the meaning of stored texts.
        Assert.Contains("""
            "eagle":{"Item1":"pet","Item2":3,"Item3":4}
            """, text);
        Assert.Equal(text, OfferData.FromString(text).ToString());
        // A null in place of a map reads as an empty one.
        Assert.Equal(new OfferData().ToString(), OfferData.FromString("""{"keys":null}""").ToString());
    }

    [Fact]
    public void The_reveal_deals_single_shards_and_shows_gloves_but_no_opened_box()
    {
        var won = new BaseRewardData
        {
            shards = { ["eagle"] = ("pet", 3, 4) }, gloves = [new() { name_code = "claws" }],
            helmet = [new() { rarity = 2 }, new() { rarity = 2 }], summon_box = 1,
        };
        var copy = new BaseRewardData();
        copy.ImportFrom(won);

        // With show_shard the 3 eagle shards become three cards of 1, otherwise one card of 3.
        // Then come the claws and the two helmets of equal rarity as one card of 2. The box has no
        // card.
        Assert.Equal([1, 1, 1, 1, 2], BaseRewardData.GetListItemRewardData(copy, show_shard: true).Select(item => item.count));
        Assert.Equal([3, 1, 2], BaseRewardData.GetListItemRewardData(copy, show_shard: false).Select(item => item.count));
        Assert.Equal(5, copy.CountReward());
    }

    [Fact]
    public void The_prizes_of_several_slots_are_one_sum()
    {
        var sum = new BaseRewardData();
        for (int i = 0; i < 2; i++)
            sum.AddReward(new() { luminous = 5, weapon_shards = { ["w"] = 2 }, armor_shards = { ["a"] = 3 }, material = { ["iron"] = 1 } });
        // Two rounds double each amount, as 2 x 5 = 10 luminous shows, but material is not taken
        // over and stays empty.
        Assert.Equal((10, 4, 6, 0), (sum.luminous, sum.weapon_shards["w"], sum.armor_shards["a"], sum.material.Count));
    }
}
