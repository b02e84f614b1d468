using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>When a player opens the game, and for how long.</summary>
/// <param name="Day">1 is the first.</param>
/// <param name="IsLastOfDay">What is not used now is lost at midnight.</param>
sealed record Appointment(int Day, int Hour, double Minutes, bool IsLastOfDay = false)
{
    /// <summary>A Monday on which a pass begins.</summary>
    static readonly DateTime firstDay = new(2027, 3, 1, 0, 0, 0, DateTimeKind.Local);

    /// <summary>The player watches every video that pays something.</summary>
    public bool TakesVideos { get; init; }

    /// <summary>The player takes nothing; trains and calls the boss, or nothing would ever open.</summary>
    public bool OnlyWatches { get; init; }

    /// <summary>Seconds of a frame. Longer ones are quicker to play; what is counted in steps stays the same.</summary>
    public float Frame { get; init; } = Clock.StepLength;

    public DateTime Time => firstDay.AddDays(Day - 1).AddHours(Hour);

    /// <summary>An hour and a half on the first evening, then a quarter of an hour in the morning, at noon and in the evening.</summary>
    public static IEnumerable<Appointment> ForDays(int days) => Enumerable.Range(1, days).SelectMany(static day => day == 1
        ? (Appointment[])[new(day, 19, 90, IsLastOfDay: true)]
        : [new(day, 8, 15), new(day, 13, 15), new(day, 20, 15, IsLastOfDay: true)]);
}

/// <summary>One player from the first start on. Between two visits the game is closed, and only its folder remains.</summary>
static class Life
{
    /// <param name="looksEvery">Seconds between two looks at the game: only then something is bought, claimed or put on.</param>
    /// <param name="goesOn">Asked after each visit, while the game is closed, with the player's folder.</param>
    public static Diary Live(IEnumerable<Appointment> appointments, double looksEvery, int dice, Func<Diary, Appointment, string, bool>? goesOn = null)
    {
        var diary = new Diary();
        var seeds = new Random(dice);
        Log.Listener = diary.Complaints.Enqueue;
        using var folder = new ScratchFolder();
        foreach (Appointment appointment in appointments)
        {
            Play(appointment);
            if (goesOn?.Invoke(diary, appointment, folder.Path) == false) break;
        }
        return diary;

        void Play(Appointment appointment)
        {
            using var session = new GameSession(folder.Path, new() { StandsStill = true });
            session.Calendar.Set(appointment.Time);
            Dice.Fix(seeds.Next());
            new Visit(session, appointment, diary).Play(looksEvery);
        }
    }
}

sealed class ScratchFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("velduran-balance-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
