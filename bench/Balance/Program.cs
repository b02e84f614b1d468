using System.Globalization;
using Velduran;
using Velduran.Balance;
using Velduran.Engine;

// Without a window, as fast as the machine allows; dotnet run -c Release --project bench/Balance -- and then
//   [minutes] [seconds between two looks] [players]     sensible players at their first visit, chapter by chapter
//   days [days] [seconds between two looks] [players]   the same day by day, with the game closed between their visits
//   videos, and then either of the two                  players who take every free video
//   watch, and then either of the two                   players who only train, and close whatever opens
//   month [days]                                        everything that must hold for the first month, or for its first days
//   long [players] [folder]                             until the last chapter is won, or 120 days; the folder keeps the players of some days
//   walk                                                walks through all chapters
return args switch
{
    ["walk"] => WalkInNewGame(),
    ["month", .. var days] => PlayMonth((int)Number(days, 0, 30)),
    ["long", .. var rest] => PlayLongWay((int)Number(rest, 0, 3), rest.ElementAtOrDefault(1)),
    ["videos", .. var rest] => Live(rest, static visit => visit with { TakesVideos = true }),
    ["watch", .. var rest] => Live(rest, static visit => visit with { OnlyWatches = true }),
    _ => Live(args, static visit => visit),
} ? 0 : 1;

static bool Live(string[] words, Func<Appointment, Appointment> manner) => words is ["days", .. var numbers]
    ? Play(Appointment.ForDays((int)Number(numbers, 0, 7)).Select(manner), numbers)
    : Play([manner(new(Day: 1, Hour: 19, Minutes: Number(words, 0, 60)))], words);

static bool PlayMonth(int days)
{
    Diary[] diaries = LiveSideBySide(Appointment.ForDays(days), players: 5, looksEvery: 5);
    var report = new Report(diaries);
    report.WriteDays();
    report.WriteHoards();
    report.WriteUses();
    report.WriteTrials();
    report.WriteLongestQuests();
    report.WriteBooks();
    return new Aims(diaries, days).Check();
}

static bool PlayLongWay(int players, string? album)
{
    var way = new LongWay(album);
    Diary[] diaries = LiveSideBySide(LongWay.Visits, players, LongWay.LooksEvery, way.GoesOn);
    var report = new Report(diaries);
    report.WriteDays(every: 10);
    report.WriteRhythm();
    report.WriteTrials();
    report.WriteBooks();
    return new Aims(diaries, LongWay.MostDays).CheckLongWay();
}

static Diary[] LiveSideBySide(IEnumerable<Appointment> appointments, int players, double looksEvery, Func<Diary, Appointment, string, bool>? goesOn = null)
{
    Log.Write = static _ => { }; // the report repeats what matters of it
    var diaries = new Diary[players];
    Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = 3 }, player => diaries[player] = Life.Live(appointments, looksEvery, dice: player, goesOn));
    return diaries;
}

static bool Play(IEnumerable<Appointment> appointments, string[] numbers)
{
    Diary[] diaries = LiveSideBySide(appointments, players: (int)Number(numbers, 2, 3), looksEvery: Number(numbers, 1, 5));
    var report = new Report(diaries);
    report.WriteChapters(every: appointments.Count() > 1 ? 10 : 1);
    report.WriteDays();
    report.WriteHoards();
    report.WriteAimsOfFirstHour();
    report.WriteOffers();
    report.WriteUses();
    report.WriteTrials();
    report.WriteLongestQuests();
    report.WriteBooks();
    return report.IsSound;
}

static bool WalkInNewGame()
{
    using var folder = new ScratchFolder();
    using var session = new GameSession(folder.Path);
    Screens.Open(session.Stage, "battle");
    session.Stage.Advance(Clock.StepLength);
    return Walk.ThroughTheStory(session.Stage);
}

static double Number(string[] numbers, int place, double usual) => numbers.Length > place ? double.Parse(numbers[place], CultureInfo.InvariantCulture) : usual;
