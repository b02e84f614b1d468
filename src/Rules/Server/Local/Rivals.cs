namespace Velduran;

/// <summary>
/// Players to compete with where there is no network. They are made up, but the same ones for the same seed, so that a
/// board looks the same whenever it is opened.
/// </summary>
static class Rivals
{
    static readonly string[] first =
    [
        "Sir", "Lady", "Captain", "Tiny", "Brave", "Sleepy", "Lucky", "Grumpy", "Old", "Swift", "Mossy", "Rusty", "Golden",
        "Silent", "Dizzy", "Fearless", "Sneaky", "Mighty", "Humble", "Jolly",
    ];

    static readonly string[] last =
    [
        "Biscuit", "Pickle", "Turnip", "Bramble", "Waffles", "Thimble", "Pudding", "Barnaby", "Clover", "Mortimer", "Nettle",
        "Pebble", "Quill", "Radish", "Sprocket", "Truffle", "Umber", "Wobble", "Button", "Figwick", "Marrow", "Dumpling",
        "Ferdinand", "Gerta", "Hopper",
    ];

    /// <summary>A generator of the same numbers for the same words.</summary>
    public static Random Dice(params ReadOnlySpan<object> seed)
    {
        uint hash = 2166136261;
        foreach (object part in seed)
            foreach (char letter in $"{part}/") hash = (hash ^ letter) * 16777619;
        return new((int)hash);
    }

    /// <param name="taken">By those whom the player sees beside this one: nobody there has a namesake.</param>
    public static string Name(Random dice, HashSet<string> taken)
    {
        int drawn = dice.Next(first.Length) * last.Length + dice.Next(last.Length);
        return Enumerable.Range(drawn, first.Length * last.Length).Select(static name => $"{first[name / last.Length % first.Length]} {last[name % last.Length]}").First(taken.Add);
    }
}
