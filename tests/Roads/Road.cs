using System.Globalization;

namespace Velduran.Tests;

/// <summary>The main road of a feature: what a player taps from the home screen on, and what is then different in the player's file.</summary>
/// <param name="Taps">Names of controls, each tapped as soon as it can be reached: "Home_BtnPatrol > btnReceive". What stands in brackets takes more than a tap.</param>
/// <param name="Changes">What there is more (+) or less (-) of, and what else has changed (*): "+ruby -keys.BossRaid". Empty where a player only looks.</param>
/// <param name="Features">All that it opens the door to.</param>
sealed record Road(string Taps, string Changes, params GameFeature[] Features)
{
    /// <summary>For what few late players see.</summary>
    public Action<DBUserProperty>? Before { get; init; }

    public string[] Steps => Taps.Split(" > ");

    /// <summary>What is missing between the two records, in words; empty when all is as expected.</summary>
    public string[] Missing(IReadOnlyDictionary<string, string> before, IReadOnlyDictionary<string, string> after) =>
    [
        .. Changes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(change => !IsSeen(change[0], before.GetValueOrDefault(change[1..]), after.GetValueOrDefault(change[1..])))
            .Select(change => $"{change} (it was {before.GetValueOrDefault(change[1..], "not there")} and is {after.GetValueOrDefault(change[1..], "not there")})"),
    ];

    static bool IsSeen(char sign, string? before, string? after) => sign switch
    {
        '+' => NumberOf(after) > NumberOf(before),
        '-' => NumberOf(after) < NumberOf(before),
        _ => before != after,
    };

    static double NumberOf(string? value) => value == "True" ? 1 : double.TryParse(value, CultureInfo.InvariantCulture, out double number) ? number : 0;
}
