/*
 * Checks how levels and shards of pets, gear and skills become the strengths that their models
 * show. A test writes to the player through its setters and then asks DBHelper for a model, so the
 * writing has to come before the look-up. Some tests compare fixed numbers, while one checks the
 * balance between rarities over the real tables. A new instance with its own session and player
 * serves each test case.
 */
namespace Velduran.Tests;

public sealed class CollectionTests : IDisposable
{
    /// <summary>
    /// Declared before the player because field initializers run from top to bottom, and InitData
    /// needs the session to be in place.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    /// <summary>
    /// xUnit calls this after each test case, so no player is carried over to the next.
    /// </summary>
    public void Dispose() => session.Dispose();

    [Fact]
    public void Items_stop_at_the_top_level()
    {
        // 130 is above the top level on purpose: both the model and the stored entry must say 100.
        player.SetPetLevel("eagle", 130);
        player.SetPetShard("eagle", 5);
        PetModel eagle = DBHelper.GetPetModelByNamecode("eagle")!;

        Assert.Equal((100, 100), (eagle.m_Level, player.list_owned_pet["eagle"]));
        // At the top no shards are required and no upgrade is possible, yet the five shards still
        // allow a fusion.
        Assert.Equal((true, 0, false, true), (eagle.m_Unlocked, eagle.m_RequireShard, eagle.CanUpgrade(), eagle.CanFuse()));

        // A pet that is not owned still has a model, locked and at level 1, so that it can be
        // shown; only an unknown name gives null.
        PetModel fox = DBHelper.GetPetModelByNamecode("fox")!;
        Assert.Equal((1, false, 5, false), (fox.m_Level, fox.m_Unlocked, fox.m_RequireShard, fox.CanUpgrade()));
        Assert.Null(DBHelper.GetPetModelByNamecode("unicorn"));
    }

    /// <summary>
    /// Five shards are the price both of the next level and of a fusion at level 100. Even 40 do
    /// not help the last pet. The look-up covers all pets, so the rows rely on the new player
    /// having no other shards to use.
    /// </summary>
    [Theory]
    [InlineData("fox", 7, 5, true, "enough for the next level")]
    [InlineData("fox", 7, 4, false, "not enough")]
    [InlineData("fox", 100, 5, true, "fuses into the next")]
    [InlineData("dark_drake", 100, 40, false, "the last one has no next")]
    public void A_notice_tells_that_shards_can_be_used(string pet, int level, int shards, bool isShown, string why)
    {
        player.SetPetLevel(pet, level);
        player.SetPetShard(pet, shards);
        Assert.True(isShown == DBHelper.CanEnhanceAllPet(), why);
    }

    [Fact]
    public void Gear_gives_for_being_owned_and_more_for_being_worn()
    {
        player.SetEquipmentLevel("old_sword_1", 11);
        player.SetEquippedEquipment("weapon", "old_sword_1");
        EquipmentModel sword = DBHelper.GetEquipmentModelByNamecode("old_sword_1")!;
        EquipmentModel armor = DBHelper.GetEquipmentModelByNamecode(DBHelper.GetEquipmentByType("armor")[0])!;

        Assert.True(sword.m_Equiped);
        // Rounded because tuples are compared exactly, and the sums of floating-point steps would
        // miss 0.045 by a tiny amount.
        Assert.Equal((0.045, 0), (Math.Round(sword.GetOwnedStat(HeroMainStat.ATK), 9), sword.GetOwnedStat(HeroMainStat.HP)));
        Assert.Equal(0.18, sword.GetEquippedStat(HeroMainStat.ATK), 1e-9);
        // The armor is not worn, yet it tells what it would give if it were: health only, no
        // attack.
        Assert.Equal((0, 0.15), (armor.GetEquippedStat(HeroMainStat.ATK), armor.GetEquippedStat(HeroMainStat.HP)));
        Assert.Equal(0.18, sword.GetCompareEquippedStat(null, HeroMainStat.ATK), 1e-9);
        // The armor has no attack to subtract, so the gain is the same as against an empty place.
        Assert.Equal(0.18, sword.GetCompareEquippedStat(armor, HeroMainStat.ATK), 1e-9);
    }

    /// <summary>The levels are those of a player on the eleventh day, who finds one legendary piece.</summary>
    [Fact]
    public void A_rare_find_beats_what_has_grown()
    {
        // Indexed by rarity, with 60 for the lowest and 1 for the fifth. The filters up to
        // Legendary keep the index inside the array.
        int[] levels = [60, 35, 17, 6, 1];
        foreach (string type in (string[])["weapon", "armor"])
        {
            DBEquipment[] gear = [.. DBHelper.GetEquipmentByType(type).Where(static row => row.rarity <= (int)ItemRarity.Legendary)];
            // All levels are set before the comparison, since the models read them from the
            // player.
            foreach (DBEquipment row in gear) player.SetEquipmentLevel(row.name_code, levels[row.rarity]);
            AssertRising(gear, static row => row.rarity, row => DBHelper.GetEquipmentModelByNamecode(row)!.GetEquippedStat(type == "weapon" ? HeroMainStat.ATK : HeroMainStat.HP));
        }
        DBPet[] pets = [.. DBHelper.GetListDBPet().Where(static row => row.rarity <= (int)ItemRarity.Legendary)];
        foreach (DBPet row in pets) player.SetPetLevel(row.namecode, levels[row.rarity]);
        // A pet's strength is its share of the attack times its attack speed, so a slow pet with a
        // large share does not count for too much.
        AssertRising(pets, static row => row.rarity, static row => DBHelper.GetPetModelByNamecode(row)!.m_AtkRatio * row.aspd);

        static void AssertRising<T>(T[] rows, Func<T, int> rarity, Func<T, double> strength)
        {
            // Only the best row of a rarity counts; weaker ones of the same rarity may fall
            // behind.
            double[] best = [.. rows.GroupBy(rarity).OrderBy(static kind => kind.Key).Select(kind => kind.Max(strength))];
            // The best of a rarity must be more than 15 percent above the best of the one before:
            // after 0.20, 0.23 is not enough.
            Assert.All(best.Zip(best.Skip(1)), static pair => Assert.True(pair.Second > pair.First * 1.15, $"{pair.First:0.00} is followed by {pair.Second:0.00}"));
        }
    }

    [Fact]
    public void A_pet_strikes_with_a_share_of_the_heros_attack()
    {
        // The pet's own attack is worked out from this shared stat: 0.16 * 1000 = 160. It is set
        // before the pet is looked up.
        GameSession.Current.Get<HeroMainStatModel>().hero_main_stat[HeroMainStat.ATK] = 1000;
        PetModel chicken = DBHelper.GetPetModelByNamecode("white_chicken")!;
        Assert.Equal((0.16, 160, 0.012), (chicken.m_AtkRatio, chicken.m_Atk, chicken.m_OwnedAtk));
        Assert.Equal([PetClass.Chicken], chicken.pet_class);
    }

    /// <summary>
    /// Level 1 is the first value itself, so level 3 is two steps further: 100 to 130 is 15 a step,
    /// 10 to 21 is 5.5. For the axe, ten steps of 0.07 lead from 0.5 to 1.2.
    /// </summary>
    [Theory]
    [InlineData("winter_verflow", 100, 3, 130)]
    [InlineData("explosion_trap", 10, 3, 21)]
    [InlineData("axe", 0.5, 11, 1.2)]
    [InlineData("unknown", 2, 1, 2)]
    public void Skills_grow_by_steps_of_their_own(string code, double first, int level, double value) =>
        Assert.Equal(value, SkillUtils.GetSkillStatValue(new() { namecode = code, data = new() { list_value = [first] } }, level), 1e-9);

    [Fact]
    public void A_skill_model_leaves_its_row_alone()
    {
        DBSkill row = DBHelper.GetDBSkillByNamecode("piercing_arrow")!;
        player.SetSkillLevel("piercing_arrow", 11);
        Assert.Equal(2.1, DBHelper.GetSkillModelByNamecode("piercing_arrow")!.list_value[0], 1e-9);
        // The row is shared by later look-ups. If the model wrote its grown 2.1 back into the
        // list, the next model would grow from there instead of from 1.4.
        Assert.Equal(1.4, row.data.list_value[0]);
    }
}
