/*
 * Sets levels and shards, calls the matching rule in OfflineLogic and checks what is raised, fused
 * and left over. The constructor saves three pets in the order of their ids, and fusing follows
 * that order. In the cases here a level costs 5 shards, and at the top 5 shards become one of the
 * next pet.
 */
namespace Velduran.Tests;

/// <summary>Gear, pets and skills rise and fuse by one rule; pets stand for all.</summary>
public sealed class ShardTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    /// <summary>
    /// Runs after the field initializers, so the player exists already. bear comes last and has
    /// nothing to fuse into.
    /// </summary>
    public ShardTests() => DBHelper.SaveConfigs<DBPet>(
        [new() { id = 1, namecode = "hen" }, new() { id = 2, namecode = "fox" }, new() { id = 3, namecode = "bear" }]);

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Twelve shards at level 3 pay two steps of 5 and leave 2. fox is not owned, counts as level 1
    /// without paying, and its 5 shards bring it to 2.
    /// </summary>
    [Theory]
    [InlineData("hen", 3, 12, 1, 0, 5, 2, "as far as the shards reach")]
    [InlineData("hen", 99, 7, 1, 0, 100, 2, "no higher than the top")]
    [InlineData("hen", 100, 7, 0, 2201, 100, 7, "at the top")]
    [InlineData("hen", 3, 4, 0, 0, 3, 4, "one short")]
    [InlineData("fox", 0, 5, 1, 0, 2, 0, "not owned until now")]
    public void Shards_raise(string pet, int level, int shards, int success, int code, int newLevel, int left, string why)
    {
        // Level 0 is not written, so the pet stays one the player does not own.
        if (level > 0) player.SetPetLevel(pet, level);
        player.SetPetShard(pet, shards);
        EnhancePetResponse answer = OfflineLogic.DoEnhancePet(pet);
        Assert.True((success, code, newLevel, left) == (answer.success, answer.error_code, player.GetPetLevel(pet, true), player.GetPetShard(pet)), why);
        if (success > 0) Assert.Equal((Math.Max(level, 1), newLevel), answer.list_enhance[pet]);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(150)]
    public void The_configuration_sets_the_top(int top)
    {
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "pet_max_level", value = top.ToString() }]);
        player.SetPetLevel("hen", top - 1);
        // The 5 pay for the last level, and the 10 stay for the fusion into 2 fox shards.
        player.SetPetShard("hen", 5 + 10);
        Assert.True(DBHelper.GetPetModelByNamecode("hen")!.CanUpgrade());

        Assert.Equal((top - 1, top), OfflineLogic.DoEnhancePet("hen").list_enhance["hen"]);
        Assert.Equal(2201, OfflineLogic.DoEnhancePet("hen").error_code);
        PetModel hen = DBHelper.GetPetModelByNamecode("hen")!;
        Assert.Equal((top, false, true), (hen.m_Level, hen.CanUpgrade(), hen.CanFuse()));
        Assert.Equal(2, OfflineLogic.DoFusePet("hen").data!.reward["fox"]);
    }

    /// <summary>
    /// 13 shards give 2 of the next pet and leave 3. One level below the top, with 4 shards, or at
    /// the end of the list, nothing fuses and the shards stay.
    /// </summary>
    [Theory]
    [InlineData("hen", 100, 13, "fox", 3, 2)]
    [InlineData("hen", 99, 13, "fox", 13, 0)]
    [InlineData("hen", 100, 4, "fox", 4, 0)]
    [InlineData("bear", 100, 40, "hen", 40, 0)]
    public void At_the_top_shards_fuse_into_the_next_thing(string pet, int level, int shards, string next, int left, int given)
    {
        player.SetPetLevel(pet, level);
        player.SetPetShard(pet, shards);
        FusePetResponse answer = OfflineLogic.DoFusePet(pet);
        Assert.Equal((left, given), (player.GetPetShard(pet), player.GetPetShard(next)));
        Assert.Equal(given > 0 ? 1 : 0, answer.success);
        Assert.Equal(given > 0 ? 1 : 0, player.GetPetLevel(next, check_owned: true));
    }

    [Fact]
    public void What_fuses_into_a_thing_raises_it_in_the_same_go()
    {
        player.SetPetLevel("hen", 99);
        // hen pays 5 for level 100 and fuses 25 of the other 26 into 5 fox shards, leaving 1.
        // Those 5 raise fox from 1 to 2 within the same call, so hen has to be handled before fox.
        player.SetPetShard("hen", 5 + 26);
        player.SetPetShard("bear", 4);
        EnhanceAllPetResponse all = OfflineLogic.DoEnhanceAllPet();
        Assert.Equal([("hen", (99, 100)), ("fox", (1, 2))], all.list_enhance.Select(raised => (raised.Key, raised.Value)));
        Assert.Equal(["hen"], all.fuse_data!.fused_pet);
        Assert.Equal((1, 0, 1, 0, 4), (all.success, all.error_code, player.GetPetShard("hen"), player.GetPetShard("fox"), player.GetPetShard("bear")));
        Assert.Equal(2200, OfflineLogic.DoEnhanceAllPet().error_code);
    }

    [Fact]
    public void Gear_fuses_within_its_kind()
    {
        // The last weapon has no successor, and armor must not serve as one; the first armor fuses
        // into the second.
        string last = DBHelper.GetEquipmentByType("weapon")[^1].name_code, armor = DBHelper.GetEquipmentByType("armor")[0].name_code;
        foreach (string gear in new[] { last, armor })
        {
            player.SetEquipmentLevel(gear, 100);
            player.SetEquipmentShard(gear, 10);
        }
        Assert.Equal(0, OfflineLogic.DoFuseAllEquipment(EquipmentType.weapon).success);
        Assert.Equal([DBHelper.GetEquipmentByType("armor")[1].name_code], OfflineLogic.DoFuseAllEquipment(EquipmentType.armor).data!.reward.Keys);
    }

    [Fact]
    public void A_set_of_the_collection_book_follows_the_lowest_of_its_things()
    {
        DBHelper.SaveConfigs<DBCollectionBook>([new() { namecode = "farm", type = "Pet", items = ["hen", "fox"] }]);
        player.SetPetLevel("hen", 9);
        // fox is not owned, so the lowest level is 0 and hen's 9 does not help. With fox at 5 the
        // set goes from 0 to 5 in one step.
        Assert.Equal(0, OfflineLogic.DoEnhanceCollectionBook("farm").success);
        player.SetPetLevel("fox", 5);
        EnhanceCollectionBookResponse raised = OfflineLogic.DoEnhanceCollectionBook("farm");
        Assert.Equal((0, 5, 5), (raised.old_level, raised.new_level, player.GetCollectionBookLevel("farm")));
        Assert.Equal(0, OfflineLogic.DoEnhanceCollectionBook("farm").success);
    }
}
