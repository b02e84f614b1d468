namespace Velduran.Balance;

/// <summary>The medians of several players by chapter, and what the first hour should feel like.</summary>
static class Report
{
    public static void Write(IReadOnlyList<Diary> players)
    {
        Console.WriteLine("chapter          minute  seconds  kills  lost (died)  gold a kill     gold  quest  rubies    damage   ATK   HP  recovery  speed");
        for (int i = 0; players.Count(player => player.Chapters.Count > i) * 2 > players.Count; i++)
        {
            Chapter[] lines = [.. players.Where(player => player.Chapters.Count > i).Select(player => player.Chapters[i])];
            double Of(Func<Chapter, double> column) => Median(lines.Select(column));
            Console.WriteLine($"{i + 1,3} {lines[0].Name,-11} {Of(c => c.Minute),7:0.0} {Of(c => c.Seconds),8:0} {Of(c => c.Kills),6:0} {Of(c => c.Losses),5:0} " +
                $"({Of(c => c.Deaths):0}) {Of(c => c.GoldOfKill),15:0} {Of(c => c.Gold),8:0} {Of(c => c.Quest),6:0} {Of(c => c.Ruby),7:0} {Of(c => c.Damage),9:0} " +
                $"{Of(c => c.ATK),5:0} {Of(c => c.HP),4:0} {Of(c => c.Recovery),9:0} {Of(c => c.Speed),6:0}");
        }

        Console.WriteLine($"\n{players.Count} players: least, median, most");
        Line("first kill, seconds", player => player.FirstKillAt);
        Line("first lost fight, chapter", player => player.Chapters.FindIndex(chapter => chapter.Losses > 0) + 1);
        Line("chapter without a loss, seconds: shortest", player => Smooth(player).Select(chapter => chapter.Seconds).DefaultIfEmpty().Min());
        Line("chapter without a loss, seconds: longest", player => Smooth(player).Select(chapter => chapter.Seconds).DefaultIfEmpty().Max());
        Line("longest stay in a chapter, minutes", player => player.Chapters.Select(chapter => chapter.Seconds).Append(player.UnfinishedSeconds).Max() / 60);
        Line("chapters", player => player.Chapters.Count);
        foreach (int quest in (int[])[12, 25, 36]) Line($"rubies at quest {quest}", player => player.RubiesAtQuest.GetValueOrDefault(quest));
        Line("gold from free packs", player => player.FromPacks);
        Line("kills", player => player.TotalKills);
        Line("gold that nobody can explain", player => player.Unexplained);

        void Line(string name, Func<Diary, double> value)
        {
            double[] values = [.. players.Select(value)];
            Console.WriteLine($"{name,-45} {values.Min(),8:0.0} {Median(values),8:0.0} {values.Max(),8:0.0}");
        }
    }

    static IEnumerable<Chapter> Smooth(Diary player) => player.Chapters.Where(chapter => chapter.Losses == 0);

    static double Median(IEnumerable<double> values) => values.Order().ElementAt(values.Count() / 2);
}
