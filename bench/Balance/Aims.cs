/*
 * Compares what the diaries recorded with fixed ranges, prints a line for each aim and remembers
 * whether one was missed. Check leaves out aims for which too few days were played; CheckLongWay
 * judges the stretches of the story after the first month. Each wants every value inside the
 * range, Middle only that of the median player, and None wants an empty list of faults. All of
 * them end in the Write that updates areMet. The diaries must already hold a finished day.
 */
namespace Velduran.Balance;

/// <summary>What must hold for everybody's first month, or for as much of it as was played.</summary>
sealed class Aims(IReadOnlyList<Diary> players, int days)
{
    /// <summary>
    /// Plays two parts: as an upper bound it means no limit, and as a measured value it means that
    /// the thing never happened, which misses any finite bound.
    /// </summary>
    const double Always = double.PositiveInfinity;

    /// <summary>Seconds.</summary>
    const double MomentOfPlay = 10;

    /// <summary>Chapters of the first world.</summary>
    const int World = 100, Level = 10;

    const int EndOfFirstMonth = 300;

    /// <summary>What a hundred thousand sums lose of all gold when they are rounded.</summary>
    const double Rounding = 1e-12;

    /// <summary>
    /// Only ever goes from true to false, and both checks share it, so a miss in one also fails a
    /// later check on the same object.
    /// </summary>
    bool areMet = true;

    /// <summary>Prints each aim beside what was measured; false when one is missed.</summary>
    public bool Check()
    {
        WriteSoundness();
        WriteFirstHour();
        WriteDays();
        WriteUses();
        return areMet;
    }

    /// <summary>From the first month to the last chapter: nobody is held up for long, and nothing rushes past.</summary>
    public bool CheckLongWay()
    {
        WriteSoundness();
        // When no stretch starts beyond 300 the list is empty, and the four aims over it are met
        // without a value.
        Stretch[] ahead = [.. Stretch.OfStory(players).Where(static stretch => stretch.From > EndOfFirstMonth)];
        Each("day on which the story is won", 60, 100, static player => player.HasWonStory ? player.Chapters[^1].Then.At.Day : Always);
        Each("chapters a day, by stretches of the story", 3, 15, ahead, static stretch => stretch.ChaptersADay);
        Each("lost bosses a chapter", 0.5, 3.5, ahead, static stretch => stretch.LostAChapter);
        Each("chapters of a hundred that are won at the first try", 10, 75, ahead, static stretch => stretch.AtFirstTry * 100);
        Each("most fights that one boss won", 3, 10, ahead, static stretch => stretch.Wall.Losses);
        WriteCards();
        return areMet;
    }

    void WriteSoundness()
    {
        Console.WriteLine($"\n{"Aims",-58} least     most    measured");
        Each("warnings and errors", 0, 0, static player => player.Complaints.Count);
        // The allowance grows with the gold earned: 1e15 earned forgives 1000, and what remains
        // may still be up to 1.
        Each("gold that nobody can explain", 0, 1, static player => Math.Max(0, Math.Abs(player.Unexplained.Gold) - Rounding * player.Days.Values[^1].GoldEarned));
        Each("rubies that nobody can explain", 0, 0, static player => Math.Abs(player.Unexplained.Ruby));
        None("numbers that cannot be", static player => player.Impossible);
    }

    /// <summary>Of the player in the middle: a lucky summon may carry one further.</summary>
    void WriteFirstHour()
    {
        Middle("seconds until the first kill", 0, 5, static player => player.FirstKillAt ?? Always);
        // FindIndex counts from 0 and gives -1 when no boss was lost, so index 8 becomes chapter
        // 9, and a player without a loss becomes 0, which is below the range.
        Middle("chapter of the first lost boss", 8, 12, static player => player.Chapters.FindIndex(static chapter => chapter.Losses > 0) + 1);
        // Without a smooth chapter the value is 0, which misses the aim.
        Middle("seconds of the shortest chapter after the first", 25, 60, static player => Smooth(player).DefaultIfEmpty().Min());
        Middle("seconds of the longest chapter without a defeat", 25, 60, static player => Smooth(player).DefaultIfEmpty().Max());
        Middle("minutes of the longest stay in a chapter", 0, 5, static player => Report.StaysOfFirstHour(player).Max() / 60);
        Middle("chapters in the first hour", 30, 50, static player => Report.FirstHour(player).Count());
        Middle("minute in which the last of five tabs opens", 0, 60, Report.MinuteOfLastTab);
        // A quest that never came up counts as 0 rubies and so falls short.
        foreach (int index in (int[])[12, 25, 36]) Middle($"rubies in hand at quest {index}", 600, Always, player => player.Quests.Find(quest => quest.Index == index)?.RubiesAtFirst ?? 0);

        static IEnumerable<double> Smooth(Diary player) => Report.FirstHour(player).Skip(1).Where(static chapter => chapter.IsSmooth).Select(static chapter => chapter.Seconds);
    }

    void WriteDays()
    {
        Each("new chapters on the poorest day", 2, Always, static player => player.Days.Keys.Min(player.NewChapters));
        if (days >= 4) Each("day on which the first world is won", 2, 4, static player => player.Chapters.Count < World ? Always : player.Chapters[World - 1].Then.At.Day);
        // A quarter off either way: 142.5 to 237.5 chapters. The check on days comes first because
        // Days[7] throws when that day has no entry.
        if (days >= 7) Each("chapters after a week", 190 * 0.75, 190 * 1.25, static player => player.Days[7].At.Chapters);
        if (days >= 30) Each("chapters after a month", 320 * 0.75, 320 * 1.25, static player => player.Days[30].At.Chapters);
        Each("grades between the gear worn and the rarest owned", 0, 0, player => Hoard.DaysToLookAt.Where(player.Days.ContainsKey).Max(day => player.Days[day].Hoard.GradesLeftAtHome));
        // The days come from the first player alone, so everyone else must have an entry for the
        // same days, or the lookup throws.
        foreach (int day in Hoard.DaysToLookAt.Where(players[0].Days.ContainsKey))
        {
            Middle($"unused keys of any dungeon on day {day}", 0, 20, player => player.Days[day].Hoard.Keys.Max());
            Middle($"studies that idle souls would pay on day {day}", 0, 5, player => player.Days[day].Hoard.Studies);
        }
        WriteCards();
        if (days >= 3) Middle("% of all gold that the patrol does not bring", 10, Always, static player => player.Days.Values[^1].Hoard.PartBesidePatrol * 100);
        Each("hours of the longest quest", 0, 48, static player => player.Quests.Max(static quest => quest.Hours));
    }

    /// <summary>Whoever is a level past the chapter that a trial's card names wins it, and nobody does long before.</summary>
    void WriteCards()
    {
        // Takes the most extreme case of each player: a loss 12 chapters past the card misses the
        // aim, one at 10 still meets it. Without a lost trial, or a won one in the next aim,
        // DefaultIfEmpty gives 0, which lies in both ranges.
        Each("chapters past its card, and a trial is lost", -World, Level, static player => ChaptersPast(player, isWon: false).Max());
        Each("chapters past its card, and a trial is won", -20, World, static player => ChaptersPast(player, isWon: true).Min());

        static IEnumerable<int> ChaptersPast(Diary player, bool isWon) =>
            player.Trials.Where(run => run.IsWon == isWon).Select(static run => run.Ahead).DefaultIfEmpty();
    }

    void WriteUses()
    {
        // Groups by the number of chapters won when a feature opened, so three that open after the
        // same win are one fault. What opened before the first win is left out.
        None("chapters that open more than two features", static player => player.Opened
            .Where(opened => opened.Key != GameFeature.Defeat && opened.Value.Chapters > 0 && GameFeaturesUtils.OpensAlone(opened.Key) && player.News.Contains(opened.Key)).GroupBy(static opened => opened.Value.Chapters, static opened => opened.Key)
            .Where(static chapter => chapter.Count() > 2).Select(static chapter => $"{chapter.Key}: {string.Join(" ", chapter)}"));
        // The first tutorial has none before it and counts as alone for infinitely long, so it
        // cannot be a fault.
        None("tutorials right after another", static player => player.Lessons.Where(static lesson => lesson.Alone < MomentOfPlay).Select(static lesson => $"{lesson.Name} after {lesson.Alone:0.#} s in chapter {lesson.At.Chapters}"));
        if (days >= 30) None("money that is good for nothing or never paid", Treasury.FindFaults(players));
        if (days >= 21) None("features not used by day 21", static player => Uses.All.Where(use => !(player.FirstUsed.TryGetValue(use, out Moment first) && first.Day <= 21)));
    }

    void Each(string aim, double least, double most, Func<Diary, double> value) => Each(aim, least, most, players, value);

    void Each<T>(string aim, double least, double most, IEnumerable<T> things, Func<T, double> value) => Write(aim, least, most, [.. things.Select(value)], static values => values);

    /// <summary>
    /// Sorts and takes the element at half the length: the second of 3, the third of 4.
    /// </summary>
    void Middle(string aim, double least, double most, Func<Diary, double> value) =>
        Write(aim, least, most, [.. players.Select(value)], static values => [values.Order().ElementAt(values.Length / 2)]);

    /// <summary>
    /// Both bounds belong to the range. A value that is no number fails both comparisons and counts
    /// as missed.
    /// </summary>
    void Write(string aim, double least, double most, double[] values, Func<double[], double[]> thatCount) =>
        Write(thatCount(values).All(value => value >= least && value <= most), $"{aim,-50} {least,8:0.#} {(most == Always ? "" : $"{most:0.#}"),8}    {string.Join(" / ", values.Select(static value => $"{value:0.#}"))}");

    void None(string aim, Func<Diary, IEnumerable<string>> faults) => None(aim, players.SelectMany(faults));

    void None(string aim, IEnumerable<string> faults)
    {
        string[] found = [.. faults.Distinct()];
        Write(found.Length == 0, $"{aim,-50} {"none",17}    {(found.Length == 0 ? "none" : string.Join(", ", found))}");
    }

    void Write(bool isMet, string line)
    {
        areMet &= isMet;
        Console.WriteLine($"{(isMet ? "       " : "MISSED ")}{line}");
    }
}
