/*
 * Prints what several simulated players went through as plain tables on the console, one table or
 * two for each Write method. Those methods only read the diaries and keep nothing between calls,
 * so the caller picks the tables and their order. Most cells go through Median, so that one lucky
 * or stuck player does not bend the picture, and Line adds the least and the most. The first
 * player's diary decides which days, and which sources of gold, are looked at, so there must be at
 * least one player.
 */
namespace Velduran.Balance;

/// <summary>What several players lived through, mostly as their medians.</summary>
sealed class Report(IReadOnlyList<Diary> players)
{
    /// <summary>
    /// The second limit holds for gold and for rubies separately, not for both together.
    /// </summary>
    const int LongestQuests = 10, LargestSources = 12;

    /// <summary>Those that open the five tabs.</summary>
    static readonly GameFeature[] tabs = [GameFeature.Shop, GameFeature.Loadout, GameFeature.Pet, GameFeature.Dungeon, GameFeature.Castle];

    /// <summary>Nothing was logged, and gold and rubies add up.</summary>
    public bool IsSound => players.All(static player => player.Complaints.IsEmpty && Math.Abs(player.Unexplained.Gold) < 1 && player.Unexplained.Ruby == 0);

    /// <summary>
    /// Starts at index every - 1, so that 10 shows chapters 10, 20, 30, and 1 shows each. The table
    /// ends at the first of these that no more than half of the players have reached: of three
    /// players, two must have it. The step must be at least 1.
    /// </summary>
    public void WriteChapters(int every)
    {
        Console.WriteLine("chapter      day  minute  seconds  lost (died)  gold a kill  quest    damage   ATK   HP  recovery  dungeons");
        for (int i = every - 1; players.Count(player => player.Chapters.Count > i) * 2 > players.Count; i += every)
        {
            // Only those who got this far count, so a late row may rest on fewer players than an
            // early one.
            Chapter[] lines = [.. players.Where(player => player.Chapters.Count > i).Select(player => player.Chapters[i])];
            double Of(Func<Chapter, double> column) => Median(lines.Select(column));
            Console.WriteLine($"{i + 1,3} {lines[0].Name,-7} {Of(c => c.Then.At.Day),4} {Of(c => c.Then.At.Minute),7:0.0} {Of(c => c.Seconds),8:0} {Of(c => c.Losses),5:0} ({Of(c => c.Deaths):0}) " +
                $"{Of(c => c.GoldOfKill),15:0} {Of(c => c.Then.Quest),6:0} {Of(c => c.Then.Damage),9:0} {Of(c => c.Then.ATK),5:0} {Of(c => c.Then.HP),4:0} " +
                $"{Of(c => c.Then.Recovery),9:0}  {Dungeons(lines.Select(c => c.Then))}");
        }
    }

    /// <summary>
    /// Shows a day only when every player has lived it, as the columns look it up in each diary.
    /// Whoever stopped early therefore ends the table for all. With a step of 10, day 1 is not
    /// shown.
    /// </summary>
    public void WriteDays(int every = 1)
    {
        // "Least new" is the minimum over the players; the other figures are medians.
        Console.WriteLine("\nday  chapters  least new  quest  gold earned  rubies earned    damage     power   ATK    HP  graves  research  heroes  pass  dungeons");
        foreach (int day in players[0].Days.Keys.Where(day => day % every == 0 && players.All(player => player.Days.ContainsKey(day))))
        {
            // Of takes the standing as it is, while Today is for running totals and takes off the
            // day before: 500 on day 2 and 800 on day 3 print 300. Day 1 has nothing before it and
            // counts whole. The difference is taken for each player first, and only then the
            // median.
            double Of(Func<Standing, double> column) => Median(players.Select(player => column(player.Days[day])));
            double Today(Func<Standing, double> sum) => Median(players.Select(player => sum(player.Days[day]) - (day > 1 ? sum(player.Days[day - 1]) : 0)));
            Console.WriteLine($"{day,3} {Of(s => s.At.Chapters),9} {players.Min(player => player.NewChapters(day)),10} {Of(s => s.Quest),6} {Readable.Short(Today(s => s.GoldEarned)),12} {Today(s => s.RubiesEarned),14:0} " +
                $"{Of(s => s.Damage),9:0.0e0} {Of(s => s.Power),9:0.0e0} {Of(s => s.ATK),5} {Of(s => s.HP),5} {Of(s => s.Graves),7} {Of(s => s.Research),9} {Of(s => s.Heroes),7} {Of(s => s.PassLevel),5}  " +
                Dungeons(players.Select(player => player.Days[day])));
        }
    }

    /// <summary>
    /// Has no medians: a Stretch pools the chapters of all players who entered it. The last row
    /// names its full 25 chapters even if nobody finished them, so a story that stops at chapter 30
    /// ends with "26 to 50".
    /// </summary>
    public void WriteRhythm()
    {
        Console.WriteLine("\nchapters   until day  chapters a day  lost bosses a chapter  at the first try  most lost to one boss");
        foreach (Stretch stretch in Stretch.OfStory(players))
            Console.WriteLine($"{stretch.From,3} to {stretch.To,3} {stretch.UntilDay,10} {stretch.ChaptersADay,15:0.0} {stretch.LostAChapter,22:0.0} {stretch.AtFirstTry,17:0%} {stretch.Wall.Losses,17} in {stretch.Wall.Name}");
    }

    public void WriteAimsOfFirstHour()
    {
        // What never happened still needs a number: no kill gives NaN, which sorts lowest and
        // makes the least NaN; no lost fight gives chapter 0, because FindIndex returns -1; a tab
        // still shut gives infinity. Each player needs a quest begun before minute 60, since Max
        // throws on an empty sequence.
        Console.WriteLine($"\nThe first hour of {players.Count} players: least, median, most");
        Line("first kill, seconds", player => player.FirstKillAt ?? double.NaN);
        Line("first lost fight, chapter", player => player.Chapters.FindIndex(chapter => chapter.Losses > 0) + 1);
        Line("chapter without a loss, seconds: shortest", player => Smooth(player).DefaultIfEmpty().Min());
        Line("chapter without a loss, seconds: longest", player => Smooth(player).DefaultIfEmpty().Max());
        Line("longest stay in a chapter, minutes", player => StaysOfFirstHour(player).Max() / 60);
        Line("chapters", player => FirstHour(player).Count());
        Line("all five tabs are open, minute", MinuteOfLastTab);
        Line("longest quest, minutes", player => player.Quests.Where(quest => quest.From.Minute < 60).Max(quest => quest.Minutes));
        foreach (int index in (int[])[12, 25, 36]) Line($"rubies at quest {index}", player => player.Quests.Find(quest => quest.Index == index)?.RubiesAtFirst ?? 0);

        static IEnumerable<double> Smooth(Diary player) => FirstHour(player).Where(chapter => chapter.IsSmooth).Select(chapter => chapter.Seconds);
    }

    /// <summary>The game does not nag: six in the first hour at most, two in any later one.</summary>
    public void WriteOffers()
    {
        // The first hour is measured in minutes of play, the later hours and the rests by the
        // calendar. FullestHour opens a window at each offer and leaves out its end: offers at
        // 10:00, 10:40 and 11:00 give 2. Fewer than two offers leave no rest to measure, hence
        // NaN.
        Console.WriteLine("\nOffers that opened by themselves: least, median, most");
        Line("in the first hour", player => player.Offers.Count(offer => offer.At.Minute < 60));
        Line("in the fullest later hour", player => FullestHour([.. player.Offers.Where(offer => offer.At.Minute >= 60).Select(offer => offer.At.Time)]));
        Line("shortest rest, minutes", player => player.Offers.Zip(player.Offers.Skip(1), (one, next) => (next.At.Time - one.At.Time).TotalMinutes).DefaultIfEmpty(double.NaN).Min());
        Console.WriteLine(string.Join(", ", players[0].Offers.Take(12).Select(offer => $"{offer.Key} at minute {offer.At.Minute:0}")));

        static int FullestHour(DateTime[] times) => times.Select(from => times.Count(time => time >= from && time < from.AddHours(1))).DefaultIfEmpty().Max();
    }

    /// <summary>What lies idle, and which of the ways to gold is felt.</summary>
    public void WriteHoards()
    {
        // A week of play leaves days 3 and 7; a single first visit leaves none, and nothing is
        // printed. The other players must have these days too.
        int[] days = [.. Hoard.DaysToLookAt.Where(players[0].Days.ContainsKey)];
        if (days.Length == 0) return;
        Console.WriteLine("\nday  unused keys (as dungeons)    souls  studies  weapon worn of owned  armour  skill  pet");
        foreach (int day in days)
        {
            // Worn and owned are two separate medians, so "2 of 4" need not be the state of any
            // one player. A rarity of -1 means that there was none.
            Hoard[] hoards = [.. players.Select(player => player.Days[day].Hoard)];
            string Rarity(int kind) => $"{Median(hoards.Select(hoard => (double)hoard.Rarities[kind].Worn))} of {Median(hoards.Select(hoard => (double)hoard.Rarities[kind].Owned))}";
            Console.WriteLine($"{day,3}  {string.Join(" / ", DungeonKind.All.Select((_, i) => Median(hoards.Select(hoard => (double)hoard.Keys[i])))),-25} {Median(hoards.Select(hoard => hoard.Souls)),8:0} "
                + $"{Median(hoards.Select(hoard => hoard.Studies)),8:0.0}  {Rarity(0),20}  {Rarity(1),6} {Rarity(2),6} {Rarity(3),6}");
        }
        // Each column covers the days since the column before, the first one from day 2: with days
        // 3 and 7 that is 2 to 3 and 4 to 7. Sources that never pass 0.01 % in any column are
        // dropped.
        Console.WriteLine($"\nshare of a day's gold, % {string.Concat(days.Select(static day => $"to day {day,-2} "))}");
        foreach (var (place, shares) in players[0].Days[days[^1]].Hoard.GoldFrom.Keys.Select(place => (place, Shares: days.Select((day, i) => ShareOfGold(i == 0 ? 1 : days[i - 1], day, place)).ToArray()))
            .Where(static source => source.Shares.Max() > 0.0001).OrderByDescending(static source => source.Shares.Sum()))
            Console.WriteLine($"{place,-24} {string.Concat(shares.Select(static share => $"{share * 100,9:0.00} "))}");
    }

    /// <summary>Each day counts alike, since a later one brings many times more; the first has no patrol overnight and is left out.</summary>
    double ShareOfGold(int after, int until, string place) => players.Average(player => Enumerable.Range(after + 1, until - after).Average(day =>
    {
        // GoldFrom is a running total, so the day's own gold is a difference: a source going from
        // 100 to 400 while the total goes from 200 to 800 has 300 / 600, or half. A source not yet
        // known counts as 0. The day before must exist, which is why the spans start after day 1.
        var (now, before) = (player.Days[day].Hoard.GoldFrom, player.Days[day - 1].Hoard.GoldFrom);
        return (now.GetValueOrDefault(place) - before.GetValueOrDefault(place)) / (now.Values.Sum() - before.Values.Sum());
    }));

    /// <summary>
    /// One line for each trial, with the tries of all players in it, player after player.
    /// </summary>
    public void WriteTrials()
    {
        Console.WriteLine();
        foreach (var tries in players.SelectMany(player => player.Trials).GroupBy(run => run.Trial.index).OrderBy(tries => tries.Key))
            Console.WriteLine($"Trial {tries.First().Trial.world} {TrialUtils.DifficultyOf(tries.First().Trial.number),-6} "
                + string.Join(", ", tries.Select(run => $"{(run.IsWon ? "won" : "lost")} after chapter {run.At.Chapters} in {run.Seconds:0} s")));
    }

    /// <summary>
    /// The union with Uses.All brings in what nobody has used, which would otherwise be missing
    /// instead of "never".
    /// </summary>
    public void WriteUses()
    {
        Console.WriteLine("\nFirst used");
        foreach (var (name, first) in players.SelectMany(player => player.FirstUsed.Keys).Union(Uses.All).Select(use => (use, First: MedianUse(use))).OrderBy(use => use.First?.Minute ?? double.MaxValue))
            Console.WriteLine($"{name,-22} {(first is { } at ? $"day {at.Day}, minute {at.Minute:0} of play, after chapter {at.Chapters}" : "never")}");

        // Picks one player's whole moment, so day, minute and chapter belong together. Those who
        // never did it sort last: if only one of three did, the middle one is null and the table
        // says "never".
        Moment? MedianUse(string use) =>
            players.Select(player => player.FirstUsed.TryGetValue(use, out Moment at) ? at : (Moment?)null).OrderBy(at => at?.Minute ?? double.MaxValue).ElementAt(players.Count / 2);
    }

    /// <summary>
    /// Sorting comes before DistinctBy, which keeps the first it meets: each quest appears once,
    /// with the longest wait of any player.
    /// </summary>
    public void WriteLongestQuests()
    {
        Console.WriteLine("\nThe quests that anybody waited for longest");
        foreach (QuestStay quest in players.SelectMany(player => player.Quests).OrderByDescending(quest => quest.Hours).DistinctBy(quest => quest.Index).Take(LongestQuests))
            Console.WriteLine($"{quest.Index,3} {quest.Type,-26} {quest.Hours,5:0.0} hours, {quest.Minutes,5:0.0} minutes of play, from chapter {quest.From.Chapters} to {quest.Until.Chapters}");
    }

    public void WriteBooks()
    {
        foreach (string asset in (string[])["gold", "ruby"])
        {
            // Divides by all players, also those who got nothing there: 300 for one of three is a
            // mean of 100. A place counts for a player only if more came in than went out.
            var sources = players.SelectMany(player => player.Ledger.Of(asset)).Where(entry => entry.Sum > 0)
                .GroupBy(entry => entry.Place, (place, entries) => (Place: place, Mean: entries.Sum(entry => entry.Sum) / players.Count));
            Console.WriteLine($"\n{asset} from " + string.Join(", ", sources.OrderByDescending(source => source.Mean).Take(LargestSources).Select(source => $"{source.Place} {Readable.Short(source.Mean)}")));
        }
        // The number of warnings includes repeats, while each text is printed once for all
        // players.
        Console.WriteLine();
        Line("gold that nobody can explain", player => player.Unexplained.Gold);
        Line("rubies that nobody can explain", player => player.Unexplained.Ruby);
        Line("warnings and errors", player => player.Complaints.Count);
        foreach (string complaint in players.SelectMany(player => player.Complaints).Distinct()) Console.WriteLine(complaint);
    }

    /// <summary>
    /// Stops at the first chapter past minute 60, so it relies on the chapters being in order of
    /// time.
    /// </summary>
    public static IEnumerable<Chapter> FirstHour(Diary player) => player.Chapters.TakeWhile(chapter => chapter.Then.At.Minute <= 60);

    /// <summary>
    /// A tab that is still shut makes the result infinite, so it can't pass for an early one.
    /// </summary>
    public static double MinuteOfLastTab(Diary player) => tabs.Max(tab => player.Opened.TryGetValue(tab, out Moment opened) ? opened.Minute : double.PositiveInfinity);

    /// <summary>With the chapter in which the hour ends.</summary>
    public static IEnumerable<double> StaysOfFirstHour(Diary player) =>
        player.Chapters.Select(chapter => chapter.Seconds).Append(player.SecondsInChapter).Take(FirstHour(player).Count() + 1);

    /// <summary>The levels that are won, in the order of the tab.</summary>
    static string Dungeons(IEnumerable<Standing> standings) =>
        string.Join(" / ", DungeonKind.All.Select((_, i) => Median(standings.Select(standing => (double)standing.Dungeons[i]))));

    /// <summary>
    /// Takes the upper of the two middle values when their number is even: 1, 2, 3, 10 give 3. It
    /// throws on an empty sequence, and goes through the values twice.
    /// </summary>
    static double Median(IEnumerable<double> values) => values.Order().ElementAt(values.Count() / 2);

    void Line(string name, Func<Diary, double> value)
    {
        double[] values = [.. players.Select(value)];
        Console.WriteLine($"{name,-45} {values.Min(),8:0.0} {Median(values),8:0.0} {values.Max(),8:0.0}");
    }
}
