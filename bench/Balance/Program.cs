using System.Globalization;
using Velduran;
using Velduran.Balance;
using Velduran.Engine;

// Without a window, as fast as the machine allows:
//   dotnet run -c Release --project bench/Balance -- [minutes] [seconds between two looks] [players]   plays like sensible players
//   dotnet run -c Release --project bench/Balance -- walk                                             walks through all chapters
if (args is ["walk"]) return InNewGame("battle", Walk.ThroughTheStory) ? 0 : 1;

double minutes = Number(0, 60), looksEvery = Number(1, 5);
var diaries = new Diary[(int)Number(2, 3)];
Parallel.For(0, diaries.Length, new ParallelOptions { MaxDegreeOfParallelism = 3 },
    player => InNewGame("home", stage => diaries[player] = new FirstHours(stage, dice: player).Play(minutes, looksEvery)));
Report.Write(diaries);
return 0;

static T InNewGame<T>(string screen, Func<Stage, T> play)
{
    string folder = Directory.CreateTempSubdirectory("velduran-balance-").FullName;
    try
    {
        using var session = new GameSession(folder);
        Screens.Open(session.Stage, screen);
        session.Stage.Advance(Clock.StepLength);
        return play(session.Stage);
    }
    finally { Directory.Delete(folder, recursive: true); }
}

double Number(int place, double usual) => args.Length > place ? double.Parse(args[place], CultureInfo.InvariantCulture) : usual;
