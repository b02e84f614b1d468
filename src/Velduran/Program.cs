using Velduran;
using Velduran.Engine;

Options options;
try { options = Options.Parse(args); }
catch (FormatException wrong)
{
    Console.Error.WriteLine($"{wrong.Message}\n\n{Options.Help}");
    return 2;
}

string folder = options is { Open: not null, Data: null } ? PlayerFolder.ThrowAway() : PlayerFolder.Open(options.Data, Tell);
CrashLog.Collect(folder);
AppDomain.CurrentDomain.UnhandledException += (_, crash) => Stop((Exception)crash.ExceptionObject); // on another thread
try
{
    using IDisposable? claim = PlayerFolder.Claim(folder);
    if (claim == null)
    {
        Tell("Velduran is already running with this player.");
        return 1;
    }
    using var signals = new StopSignals(); // ends after the session, which saves
    using var sessions = new Sessions(folder, options.Seed);
    if (options.AsksForList) Console.WriteLine(string.Join(Environment.NewLine, Screens.Addresses));
    else GameLoop.Play(sessions, options, signals.Stop);
    return 0;
}
catch (UnknownScreenException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
catch (Exception error)
{
    Stop(error);
    return 1;
}

void Tell(string message)
{
    if (options.IsUnattended || !Sdl.ShowError("Velduran", message)) Console.Error.WriteLine(message);
}

void Stop(Exception error) => CrashLog.Write(error, folder, someoneIsThere: !options.IsUnattended);
