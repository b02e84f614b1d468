namespace Velduran.Balance;

/// <summary>Some chapters in a row, and how all players together got through them: the walls and leaps of the story.</summary>
sealed class Stretch
{
    const int Length = 25;

    /// <summary>Who wins a whole stretch in one visit has been there for a third of a day.</summary>
    const double ShortestStay = 1.0 / 3;

    readonly Chapter[] chapters;

    Stretch(int from, Chapter[][] ofPlayers)
    {
        (From, chapters) = (from, [.. ofPlayers.SelectMany(static chapters => chapters)]);
        ChaptersADay = chapters.Length / ofPlayers.Sum(static chapters => Math.Max(ShortestStay, (chapters[^1].Then.At.Time - chapters[0].Then.At.Time).TotalDays));
    }

    public int From { get; }

    public int To => From + Length - 1;

    /// <summary>On which the last player left it.</summary>
    public int UntilDay => chapters.Max(static chapter => chapter.Then.At.Day);

    public double ChaptersADay { get; }

    public double LostAChapter => chapters.Average(static chapter => chapter.Losses);

    public double AtFirstTry => chapters.Average(static chapter => chapter.Losses == 0 ? 1 : 0);

    /// <summary>Whose boss won most fights against one player.</summary>
    public Chapter Wall => chapters.MaxBy(static chapter => chapter.Losses)!;

    public static IEnumerable<Stretch> OfStory(IReadOnlyList<Diary> players)
    {
        for (int before = 0; players.Any(player => player.Chapters.Count > before); before += Length)
            yield return new(before + 1, [.. players.Where(player => player.Chapters.Count > before).Select(player => player.Chapters.Skip(before).Take(Length).ToArray())]);
    }
}
