using System.Numerics;

namespace Velduran;

/// <summary>
/// Counts with what servers and tables send. However much that is, no sum wraps round to a debt, grows beyond counting, or
/// holds up the game.
/// </summary>
static class Amounts
{
    /// <summary>Single pieces in a bundle, each a row of its own.</summary>
    public const int MostPieces = 5000;

    const int MostDraws = 1_000_000;

    public static T Plus<T>(this T held, T more) where T : struct, INumber<T> =>
        T.IsNaN(more) ? held : Limit<T>(double.CreateChecked(held) + double.CreateChecked(more));

    public static T Times<T>(this T amount, T by) where T : struct, INumber<T> => Limit<T>(double.CreateChecked(amount) * double.CreateChecked(by));

    /// <summary>For what is drawn one by one: how much each draw is worth. That is 1, unless there are very many.</summary>
    public static IEnumerable<int> Draws(int count, int most = MostDraws)
    {
        int draws = Math.Clamp(count, 0, most);
        for (int i = 0; i < draws; i++) yield return count / draws + (i < count % draws ? 1 : 0);
    }

    static T Limit<T>(double amount) where T : struct, INumber<T> => T.CreateSaturating(Math.Clamp(amount, double.MinValue, double.MaxValue));
}
