namespace Velduran;

static class PerRarity
{
    /// <summary>The value of a list that has one for each rarity; rarities above the list take its last.</summary>
    public static T Of<T>(this IReadOnlyList<T> values, ItemRarity rarity) => values[Math.Clamp((int)rarity, 0, values.Count - 1)];
}
