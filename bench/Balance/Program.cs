using System.Globalization;
using Velduran;
using Velduran.Balance;
using Velduran.Engine;

// Without a window, as fast as the machine allows:
//   dotnet run --project bench/Balance -- [minutes] [seconds between two looks]   plays like a sensible player and prints a table
//   dotnet run --project bench/Balance -- walk                                    walks through all chapters
string folder = Directory.CreateTempSubdirectory("velduran-balance-").FullName;
string? fault = null;
using (var session = new GameSession(folder))
{
    Screens.Open(session.Stage, "battle");
    session.Stage.Advance(Clock.StepLength);
    BattleController battle = InGameBase.instance!.m_BattleController;
    if (args is ["walk"]) fault = Walk.ThroughTheStory(session.Stage, battle);
    else new FirstHours(session.Stage, battle).Play(minutes: Number(0, 60), looksEvery: Number(1, 5));
}
Directory.Delete(folder, recursive: true);
if (fault != null) Console.WriteLine(fault);
return fault == null ? 0 : 1;

double Number(int place, double usual) => args.Length > place ? double.Parse(args[place], CultureInfo.InvariantCulture) : usual;
