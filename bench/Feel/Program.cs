using System.Diagnostics;
using Velduran.Feel;

// What players feel, in numbers; nothing else should run meanwhile:
//   dotnet run -c Release --project bench/Feel                all of it, in a window
//   dotnet run -c Release --project bench/Feel -- drawing     only the ratio to a plain SpriteBatch; fails above 1.3
//   dotnet run -c Release --project bench/Feel -- pages shop  how fast the pages of one sample open
//   dotnet run -c Release --project bench/Feel -- stats       how fast the stats of a player who has everything are added up
//   dotnet run -c Release --project bench/Feel -- arena       frames of twelve heroes with skills and pets; "duels": how often the stronger wins
//   dotnet run -c Release --project bench/Feel -- pictures FOLDER pt shop   photographs the sample pages whose names begin so, or all
//   dotnet run -c Release --project bench/Feel -- perks       a trial with twelve perks at double speed, without a window and in one
switch (args.FirstOrDefault())
{
    case "records": Records.Measure(); break;
    case "stats": Stats.Measure(); break;
    case "unseen":
        Unseen.Measure("an ordinary fight", stage => Table.Fill(stage, crowded: false), seconds: 600, aim: 100);
        Unseen.Measure("the fullest fight", stage => Table.Fill(stage, crowded: true), seconds: 120, aim: 20);
        Unseen.Measure("nine heroes at x2", March.Fill, seconds: 120, aim: 20);
        Unseen.Measure("twelve perks at x2", FullRun.Fill, seconds: 120, aim: 20);
        Unseen.Measure("all balls out", Rally.Fill, seconds: 120, aim: 20);
        Unseen.Measure("twelve heroes in the arena", Duels.Fill, seconds: 120, aim: 20);
        break;
    case "start": FirstPicture.Measure(); break;
    case "frames": Frames.Measure("the fullest fight", stage => Table.Fill(stage, crowded: true), seconds: 15); break;
    case "march": Frames.Measure("nine heroes at x2", March.Fill, seconds: 15); break;
    case "perks":
        Unseen.Measure("twelve perks at x2", FullRun.Fill, seconds: 120, aim: 20);
        Frames.Measure("twelve perks at x2", FullRun.Fill, seconds: 15);
        break;
    case "balls": Frames.Measure("all balls out", Rally.Fill, seconds: 15); break;
    case "arena": Frames.Measure("twelve heroes in the arena", Duels.Fill, seconds: 15); break;
    case "duels": Duels.Measure(); break;
    case "visits": Pages.VisitAll(); break;
    case "pages" when args is [_, var sample]: Pages.Measure(sample); break;
    case "pages":
        Pages.Measure();
        return Pages.Samples.Max(sample => MeasureApart("pages", sample.Name));
    case "pictures": Pictures.Take(args[1], args.ElementAtOrDefault(2) ?? "en", args.ElementAtOrDefault(3) ?? ""); break;
    case "memory": Memory.Measure(minutes: args.Length > 1 ? int.Parse(args[1]) : 10); break;
    case "drawing": return Drawing.IsFastEnough() ? 0 : 1;
    default: return new[] { "records", "stats", "unseen", "start", "frames", "march", "perks", "balls", "arena", "duels", "pages", "visits", "memory", "drawing" }.Max(what => MeasureApart(what));
}
return 0;

// The drawings belong to the first window of a process, and what one measurement leaves behind would count in the next.
static int MeasureApart(params string[] what)
{
    using var measuring = Process.Start("dotnet", [typeof(Table).Assembly.Location, .. what]);
    measuring.WaitForExit();
    return measuring.ExitCode;
}
