namespace Velduran;

/// <summary>What is found without a table that says which.</summary>
static partial class DBHelper
{
    /// <summary>The level of a found item: 1 for a beginner, later 1 to 9.</summary>
    public static int randomLevel() => GetGameData() is { level: >= 2 } ? Dice.Between(1, 9) : 1;

    /// <summary>So many draws among the kinds of equipment; weapons have no materials.</summary>
    public static Dictionary<string, int> GetRandomMaterialEquipment(int count) =>
        Draw(count, Enum.GetNames<EquipmentType>()[1..]);

    public static Dictionary<string, int> GetRandomAlchemyFragment(int count) => Draw(count, Enum.GetNames<HeroClass>()[1..]);

    static Dictionary<string, int> Draw(int count, string[] names)
    {
        var drawn = new Dictionary<string, int>();
        foreach (int worth in Amounts.Draws(count))
        {
            string name = Dice.Pick(names);
            drawn[name] = drawn.GetValueOrDefault(name) + worth;
        }
        return drawn;
    }
}
