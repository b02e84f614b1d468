using System.Globalization;
using Velduran.KillTest;

// dotnet run -c Release --project bench/KillTest -- and then
//   [kills] [beginnings of pages]   taps at random on every screen and is killed so often, on pages of these names only
//   play PAGE FOLDER FRAME          one life, for the killer
if (args is ["play", var page, var folder, var seen])
{
    Victim.Live(page, folder, int.Parse(seen, CultureInfo.InvariantCulture));
    return 0;
}
var killer = new Killer(Console.WriteLine);
killer.Run(args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1000, args.Skip(1));
return killer.Faults.Count == 0 ? 0 : 1;
