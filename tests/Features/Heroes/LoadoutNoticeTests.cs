/*
 * Checks the rules behind the loadout's notices directly on player data, without a scene. Each
 * case writes levels, shards, worn items or unlocked features into a fresh player and then asks
 * EquipmentUtils or the pet collection for its verdict. Items are named by their place in the
 * collection's order, where a later place means a better kind.
 */
namespace Velduran.Tests;

/// <summary>When red signs lead to the loadout.</summary>
public sealed class LoadoutNoticeTests : IDisposable
{
    /// <summary>
    /// Must stand before the player: field initializers run in textual order, and the player's data
    /// is created within this session.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Owned items are written place:level:shards. Five shards pay for a level, or at level 100 for
    /// a step to the next kind, so 4 are too few and 5 enough.
    /// </summary>
    [Theory]
    [InlineData("", "", false, "nothing owned")]
    [InlineData("0:1:0", "", true, "something owned, nothing worn")]
    [InlineData("0:1:0", "0", false, "the only one is worn")]
    [InlineData("0:1:0 4:1:0", "0", true, "a better one is owned")]
    [InlineData("0:1:0 4:1:0", "4", false, "the better one is worn")]
    [InlineData("0:1:4", "0", false, "one shard short")]
    [InlineData("0:99:5", "0", true, "enough shards for the last level")]
    [InlineData("0:100:5", "0", true, "shards for the next kind")]
    [InlineData("0:100:4", "0", false, "too few shards for the next kind")]
    [InlineData("-1:100:50", "-1", false, "nothing comes after the last kind")]
    public void Gear_calls_the_player(string owned, string worn, bool calls, string why)
    {
        string[] order = [.. ItemCollection.Armor.Order];
        // A negative place counts from the end, so "-1" gives order.Length - 1, the last kind.
        string At(string place) => order[int.Parse(place) is var i && i < 0 ? order.Length + i : i];
        foreach (string[] item in owned.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(item => item.Split(':')))
        {
            player.SetEquipmentLevel(At(item[0]), int.Parse(item[1]));
            player.SetEquipmentShard(At(item[0]), int.Parse(item[2]));
        }
        if (worn != "") player.SetEquippedEquipment("armor", At(worn));
        Assert.True(calls == EquipmentUtils.ShouldShowNotiGear(), why);
        // Gear is the only thing set up here, so the notice for the whole loadout has to agree
        // with it.
        Assert.Equal(calls, EquipmentUtils.ShouldShowNotiLoadout());
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(3, 2, true)]
    [InlineData(3, 3, false)]
    public void Empty_places_call_the_player(int open, int filled, bool calls)
    {
        string[] order = [.. ItemCollection.Pets.Order];
        for (int place = 0; place < open; place++) player.SetUnlockedFeature(GameFeature.Pet1 + place);
        // Both pets given in the case 3, 2 are already worn, so it is the open third place alone
        // that calls.
        for (int place = 0; place < filled; place++)
        {
            player.SetPetLevel(order[place], 1);
            player.SetPetEquiped(place, order[place]);
        }
        Assert.Equal(calls, EquipmentUtils.ShouldShowNotiPet());
    }

    [Fact]
    public void Heroes_call_only_with_material()
    {
        Assert.False(EquipmentUtils.ShouldShowNotiLevelUpHero());
        player.hero_material = 1;
        Assert.True(EquipmentUtils.ShouldShowNotiLevelUpHero());
    }

    [Theory]
    [InlineData("0 2", 3, 1, "the first free place")]
    [InlineData("0 1 2", 3, -1, "all are taken")]
    [InlineData("", 0, -1, "none is open")]
    public void What_is_put_on_finds_its_place(string taken, int open, int place, string why)
    {
        string[] order = [.. ItemCollection.Pets.Order];
        for (int i = 0; i < open; i++) player.SetUnlockedFeature(GameFeature.Pet1 + i);
        // Places are filled without giving the pets a level, since only what is worn decides
        // whether a place is free.
        foreach (int i in taken.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)) player.SetPetEquiped(i, order[i]);
        Assert.True(place == ItemCollection.Pets.FindFreePlace(), why);
    }
}
