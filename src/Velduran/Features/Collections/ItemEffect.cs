namespace Velduran;

/// <summary>Something that an item does, as its details show it.</summary>
/// <param name="Title">Names a text.</param>
/// <param name="Stat">Gives it its sign.</param>
/// <param name="Value">How much, for an item of some level.</param>
/// <param name="Write">The value as players read it.</param>
sealed record ItemEffect(string Title, HeroMainStat Stat, Func<CollectionModel, double> Value, Func<double, string> Write)
{
    const double ShortFrom = 1000;

    /// <summary>It raises a stat of the hero by a part.</summary>
    public bool IsShare { get; private init; }

    public static ItemEffect Share(string title, HeroMainStat stat, Func<CollectionModel, double> value) =>
        new(title, stat, value, WriteShare) { IsShare = true };

    /// <summary>A value and the next, with another decimal where they would look the same.</summary>
    public (string Now, string Next) WriteStep(double now, double next) => IsShare ? WriteShareStep(now, next) : Readable.Step(now, next, Write, static value => value < ShortFrom ? $"{value:N1}" : Readable.Short(value, decimals: 4, digits: 5));

    public static (string Now, string Next) WriteShareStep(double now, double next) => Readable.Step(now, next, WriteShare, static share => share * 100 < ShortFrom ? $"+{share * 100:N2}%" : $"+{Readable.Short(share * 100, decimals: 4, digits: 5)}%");

    /// <summary>0.024 is "+2.4%". Less than one percent has two decimals, or a level would seem to change nothing.</summary>
    public static string WriteShare(double share)
    {
        double percent = share * 100;
        string number = Math.Abs(percent) switch { < 1 => $"{percent:0.##}", < ShortFrom => $"{percent:0.#}", _ => Readable.Short(percent) };
        return $"{(percent < 0 ? "" : "+")}{number}%";
    }
}
