namespace Velduran;

/// <summary>
/// Chance, wherever it decides what a player gets or how a fight goes. It belongs to the session, so that a seed repeats
/// everything. Only for the game thread.
/// </summary>
static class Dice
{
    static Source Current => GameSession.Current.Get<Source>();

    /// <summary>From here on the same throws follow in every session with this seed.</summary>
    public static void Fix(int seed) => (Current.Random, Current.Scatter) = (new(seed), new(~seed));

    /// <summary>For <see cref="Anywhere"/>: a source of its own, so that one more spark changes nobody's luck.</summary>
    public static Random Scatter => Current.Scatter;

    /// <summary>From 0 to just below 1.</summary>
    public static float Fraction() => Current.Random.NextSingle();

    /// <summary>Whether something happens that has this chance: 0 never, 1 always, and the smallest part of a percent counts.</summary>
    public static bool Happens(double chance) => Current.Random.NextDouble() < chance;

    /// <summary>One of the two whole numbers around it, so that many throws come to it on average.</summary>
    public static int Whole(double number) => (int)Math.Floor(number) + (Happens(number - Math.Floor(number)) ? 1 : 0);

    /// <summary>From 0 to just below <paramref name="end"/>.</summary>
    public static int Below(int end) => Current.Random.Next(end);

    /// <summary>Both ends are possible.</summary>
    public static int Between(int least, int most) => Current.Random.Next(least, most + 1);

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Below(choices.Count)];

    public static void Shuffle<T>(Span<T> things) => Current.Random.Shuffle(things);

    /// <summary>The place of a weight, as often as its share of them all. Weight 0 never comes unless all are 0.</summary>
    public static int Weighted(ReadOnlySpan<float> weights)
    {
        double total = 0;
        foreach (float weight in weights) total += weight;

        double thrown = (1 - Current.Random.NextDouble()) * total, sum = 0;
        for (int place = 0; place < weights.Length - 1; place++)
            if ((sum += weights[place]) >= thrown) return place;
        return weights.Length - 1;
    }

    sealed class Source
    {
        public Random Random = new(), Scatter = new();
    }
}
