using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Players on their way to the last chapter of the game, in frames long enough that it can be played again and again.</summary>
/// <param name="album">A folder for the players' own ones as they are at the end of some days; null keeps none.</param>
sealed class LongWay(string? album)
{
    public const double LooksEvery = 10;

    public const int MostDays = 120;

    /// <summary>At double speed that is as much as a frame can hold.</summary>
    const float Frame = 5 * Clock.StepLength;

    static readonly int[] keptDays = [1, 7, 16, 21, 45, 80, 100];

    public static IEnumerable<Appointment> Visits => Appointment.ForDays(MostDays).Select(static visit => visit with { Frame = Frame });

    /// <summary>Whoever has won the story is done, unless he is still to be kept on a later day.</summary>
    public bool GoesOn(Diary diary, Appointment visit, string folder)
    {
        if (!visit.IsLastOfDay) return true;
        if (visit.Day % 10 == 0) Console.Error.WriteLine($"Day {visit.Day}: {diary.Chapters.Count} chapters");
        if (album != null && keptDays.Contains(visit.Day)) Keep(folder, Path.Combine(album, $"day{visit.Day}"));
        return !diary.HasWonStory || (album != null && visit.Day < keptDays[^1]);
    }

    /// <summary>The first who comes to this day stands for all.</summary>
    static void Keep(string folder, string kept)
    {
        lock (keptDays)
        {
            if (Directory.Exists(kept)) return;
            Directory.CreateDirectory(kept);
        }
        foreach (string place in Directory.EnumerateDirectories(folder, "*", SearchOption.AllDirectories)) Directory.CreateDirectory(Inside(place));
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)) File.Copy(file, Inside(file));

        string Inside(string place) => Path.Combine(kept, Path.GetRelativePath(folder, place));
    }
}
