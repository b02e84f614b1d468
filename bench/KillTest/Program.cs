using Velduran.KillTest;

if (args is ["--play", var folder])
{
    Victim.Play(folder);
    return 0;
}
int rounds = args.Length > 0 ? int.Parse(args[0]) : 250;
string? fault = Killer.Run(rounds, Console.WriteLine);
Console.WriteLine(fault ?? $"Killed {rounds} times; every start found what was saved, paid once.");
return fault == null ? 0 : 1;
