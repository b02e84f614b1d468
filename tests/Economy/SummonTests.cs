/*
 * Checks what summons draw and what they cost. Large samples of gear, skills, pets, helmets,
 * traits and relics are drawn after Dice.Fix, so that each run sees the same numbers, and
 * AssertShare compares every count with its expected share. Other tests look at the price, at
 * repeated seeds and at tables that are damaged or empty. Summon turns the type named in the test
 * data into the matching call of OfflineLogic. Each test has its own session and record, as xUnit
 * makes a new instance for each.
 */
namespace Velduran.Tests;

public sealed class SummonTests : IDisposable
{
    /// <summary>
    /// Enough to make the allowed band narrow: a chance of 0.5 expects 500,000 and may miss by 5
    /// times the root of that, about 3,536.
    /// </summary>
    const int Draws = 1_000_000;

    readonly TemporarySession session = new();
    /// <summary>
    /// Has to stay below session: fields are initialised in the order written, and the record
    /// belongs in the temporary session.
    /// </summary>
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Any name but the first three means helmets. Their price is counted in orbs, the others' in
    /// rubies.
    /// </summary>
    static BaseRewardResponse Summon(string type, int level, int count, int price) => type switch
    {
        "Gear" => OfflineLogic.GetSummonAllTypeEquipemntShard(level, count, price),
        "Skill" => OfflineLogic.GetSummonSkillShard(level, count, price),
        "Pet" => OfflineLogic.GetSummonPetShard(level, count, price),
        _ => OfflineLogic.GetSummonHelmet(level, count, price),
    };

    [Theory]
    [InlineData("Gear", 1, 1_000_000)]
    [InlineData("Skill", 5, 1_000_000)]
    [InlineData("Pet", 10, 1_000_000)]
    [InlineData("Helmet", 8, 5_000)]
    public void Draws_agree_with_the_chances_that_are_shown(string type, int level, int draws)
    {
        Dice.Fix(7);
        BaseRewardData drawn = Summon(type, level, draws, 0).data!;
        foreach ((ItemRarity rarity, float chance) in DBHelper.GetSummonRate(level))
        {
            // Gear, skills and pets come as shards with a count, helmets as single entries, so
            // both are added up to serve all types.
            int count = drawn.shards.Values.Where(shard => shard.rarity == (int)rarity).Sum(shard => shard.count)
                + drawn.helmet.Count(helmet => helmet.rarity == (int)rarity);
            AssertShare(chance, count, draws, rarity.ToString());
        }
        // Within one type and rarity the items must come equally often. If four alike share
        // 200,000 shards, each should have 50,000, give or take 1,118.
        foreach (var alike in drawn.shards.GroupBy(shard => (shard.Value.type, shard.Value.rarity)))
        {
            int all = alike.Sum(shard => shard.Value.count);
            foreach ((string item, var shard) in alike) AssertShare(1.0 / alike.Count(), shard.count, all, item);
        }
    }

    [Fact]
    public void A_million_traits_agree_with_the_chances_that_are_shown()
    {
        Dice.Fix(7);
        var drawn = Enumerable.Range(0, Draws).CountBy(_ => TraitUtils.GetSummonTrait()!.rank).ToDictionary();
        // The indexer throws for a rank that was not drawn, so each rank has to come at least
        // once.
        foreach (ItemRank rank in Enum.GetValues<ItemRank>()) AssertShare(TraitUtils.GetChance(rank), drawn[rank], Draws, rank.ToString());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public void A_million_helmets_agree_with_the_chances_that_are_shown(int level)
    {
        Dice.Fix(7);
        var drawn = OfflineLogic.DrawHelmets(level, Draws).CountBy(helmet => helmet.rarity).ToDictionary();
        // A rarity that was not drawn counts as 0. Where the chance is 0 the allowed deviation is
        // 0 as well, so a single such helmet fails the test.
        foreach ((ItemRarity rarity, float chance) in DBHelper.GetSummonRate(level)) AssertShare(chance, drawn.GetValueOrDefault(rarity), Draws, rarity.ToString());
    }

    [Fact]
    public void A_million_relics_fall_evenly_on_those_that_their_class_still_lacks()
    {
        Dice.Fix(7);
        // All fossils but the first are left out; the next line gives the player everything else
        // up to that class, so only these can still be found.
        string[] missing = [.. DBHelper.getListDBRelicByClass((int)RelicClass.Fossil).Skip(1).Select(static relic => relic.namecode)];
        foreach (DBRelic relic in DBHelper.GetListDBRelic().Where(relic => relic.relic_class <= (int)RelicClass.Fossil && !missing.Contains(relic.namecode))) Player.SetRelicLevel(relic.namecode, 1);
        // Asks a million times from the same state. The shares are even only because
        // GetNextRelicSummon names a relic without giving it to the player.
        var drawn = Enumerable.Range(0, Draws).CountBy(_ => OfflineLogic.GetNextRelicSummon()).ToDictionary();
        Assert.Equal(missing.Order(), drawn.Keys.Order());
        foreach ((string relic, int count) in drawn) AssertShare(1.0 / missing.Length, count, Draws, relic);
    }

    [Fact]
    public void Ranks_of_traits_without_a_weight_still_come()
    {
        // Three weights for nine ranks: the x cannot be read and becomes 0, and the six ranks that
        // are not mentioned get 1 each.
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "trait_summon_rarity_rate", value = "5|x|2" }]);
        Assert.Equal([5, 0, 2, 1, 1, 1, 1, 1, 1], TraitUtils.GetTraitSummonRate());
    }

    [Fact]
    public void A_seed_repeats_the_draws()
    {
        // Written as text, so that names, counts and order are all compared. The second call finds
        // the shards of the first already owned, and must still draw the same.
        static string Draw(int seed)
        {
            Dice.Fix(seed);
            return Json.Write(Summon("Gear", 3, 35, 0).data!.shards);
        }
        Assert.Equal(Draw(5), Draw(5));
        Assert.NotEqual(Draw(5), Draw(6));
    }

    /// <summary>Five times the usual deviation does not come by chance.</summary>
    static void AssertShare(double chance, int count, int draws, string what) => Assert.True(
        Math.Abs(count - chance * draws) <= 5 * Math.Sqrt(chance * draws), $"{what}: {count} of {draws}, but the chance is {chance}");

    /// <summary>
    /// A refusal still raises the counter of the flying box, but takes nothing. A new player holds
    /// 100 orbs, so 101 is one too many. Of 5,000 rubies 4,400 remain and the counter rests; of 600
    /// none remain and it rises.
    /// </summary>
    [Theory]
    [InlineData("Gear", 599, 600, 26, "flying_box_show_ruby_next +1", "one ruby short")]
    [InlineData("Helmet", 0, 101, 3202, "flying_box_show_ruby_next +1", "one orb short")]
    [InlineData("Gear", 5000, 600, 0, "ruby -600, ruby_spent +600, summon_total_point.Gear =0", "rubies to spare")]
    [InlineData("Pet", 600, 600, 0, "ruby -600, ruby_spent +600, flying_box_show_ruby_next +1, summon_total_point.Pet =0", "just enough")]
    [InlineData("Skill", 0, 0, 0, "flying_box_show_ruby_next +1, summon_total_point.Skill =0", "a video was watched")]
    [InlineData("Helmet", 0, 100, 0, "helmet_summon_material -100, summon_total_point.Helmet =0", "helmets cost no rubies")]
    public void A_summon_takes_its_price_or_nothing(string type, int ruby, int price, int code, string changes, string why)
    {
        record.ruby = ruby;
        // The count is 0, so no items blur the list of changes, and the points appear as 0. The
        // pattern keeps the answer, so that one summon yields both success and error code.
        string actual = PlayerChanges.Of(() => Assert.Equal((code == 0 ? 1 : 0, code), (Summon(type, 1, 0, price) is var answer ? answer.success : 0, answer.error_code)));
        Assert.True(changes == actual, $"{why}: {actual}");
    }

    [Fact]
    public void Shards_of_chosen_rarities_belong_to_nobody_yet()
    {
        var drawn = OfflineLogic.GetRandomShardAllType(new() { [ItemRarity.Epic] = 7, [ItemRarity.Rare] = 0, [ItemRarity.Common] = 5 });
        // Rare was asked for with 0 and must not appear at all: only 5 of rarity 0 and 7 of rarity
        // 3 are left.
        Assert.Equal([(0, 5), (3, 7)], drawn.Values.GroupBy(shard => shard.rarity).Select(same => (same.Key, same.Sum(shard => shard.count))).Order());
        Assert.Empty(Player.shard_pet);
    }

    [Fact]
    public void Without_tables_there_is_still_something_to_win()
    {
        DBHelper.SaveConfigs<DBSummon>([]);
        DBHelper.SaveConfigs<DBPet>([]);
        // With neither chances nor pets in the tables, all three shards fall to one built-in pet
        // of the lowest rarity.
        Assert.Equal(("white_chicken", ("pet", 3, 0)), Assert.Single(Summon("Pet", 1, 3, 0).data!.shards.Select(shard => (shard.Key, shard.Value))));
    }
}
