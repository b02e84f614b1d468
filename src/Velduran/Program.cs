/*
 * Starts the game and turns each way it can end into an exit code: 0 when all went well, 1 when it
 * could not start, crashed or could not save, 2 when the switches or the screen's address were
 * wrong. It reads the switches, looks for obstacles, chooses the player's folder and claims it,
 * and only then opens the sessions and plays. Refuse answers wrong switches, Tell reports other
 * trouble, and Stop records a crash.
 */
using Velduran;
using Velduran.Engine;

SystemHeap.ShareBetweenThreads();
bool isRead = Terminal.Join();
Options options;
try { options = Options.Parse(args); }
catch (FormatException wrong)
{
    // Not Tell, which needs the options that have just failed to parse.
    Refuse($"{wrong.Message}\n\n{Options.Help}");
    return 2;
}

if (StartObstacle.Find() is { } obstacle)
{
    Tell(obstacle);
    return 1;
}

string folder;
try
{
    // Opening a screen without naming a folder gets a throwaway one, so the player's own progress
    // is not touched.
    folder = options is { Open: not null, Data: null } ? PlayerFolder.ThrowAway()
        : PlayerFolder.Open(options.Data, asks: !options.IsUnattended && options.Open == null, Tell);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException)
{
    Tell($"{error.Message}\n{SystemLanguage.Say("Start Velduran with --data and another folder.", "Abra o Velduran com --data e outra pasta.")}");
    return 1;
}

// Declared out here so that the crash handlers can ask for the current folder; until a session
// exists they use the one chosen above.
Sessions? sessions = null;
CrashLog.Collect(() => sessions?.Current.DataFolder ?? folder);
AppDomain.CurrentDomain.UnhandledException += (_, crash) => Stop((Exception)crash.ExceptionObject); // on another thread
try
{
    IDisposable? free = PlayerFolder.Claim(folder);
    // When the folder is taken, a second start by hand brings up the running game and counts as
    // success. Otherwise the claim is tried once more.
    if (free == null && !options.IsUnattended && SecondStart.ShowRunning(folder)) return 0;
    using IDisposable? claim = free ?? PlayerFolder.ClaimSoon(folder);
    if (claim == null)
    {
        Tell(SystemLanguage.Say("Velduran is already running with this player.", "O Velduran já está aberto com este jogador."));
        return 1;
    }
    using var signals = new StopSignals(); // ends after the session, which saves
    using (sessions = new Sessions(folder, options))
    {
        if (options.AsksForList) Console.WriteLine(string.Join(Environment.NewLine, Screens.Addresses));
        else GameLoop.Play(sessions, options, signals.Stop);
    }
    // Asked only after the sessions are closed, because closing them saves and that can fail too.
    if (!sessions.Current.Progress.HasFailed) return 0;
    string loss = $"{sessions.Current.Progress}\n{SystemLanguage.Say("Is the disk full, or another program using the file?", "O disco está cheio ou outro programa usa o arquivo?")}";
    if (signals.Stop.IsCancellationRequested) Console.Error.WriteLine(loss); // the system waits for nobody to read it
    else Tell(loss);
    return 1;
}
catch (UnknownScreenException wrong)
{
    Refuse(wrong.Message);
    return 2;
}
catch (Exception error) when (StartObstacle.Explain(error) is { } reason)
{
    Log.Error("The window could not be opened", error);
    Tell(reason);
    return 1;
}
catch (Exception error)
{
    Stop(error);
    return 1;
}

// Answers whoever typed the switches: in the terminal, or in a window when they stand in a shortcut.
void Refuse(string message)
{
    if (isRead || !Sdl.ShowError("Velduran", message)) Console.Error.WriteLine(message);
}

void Tell(string message)
{
    if (options.IsUnattended || !Sdl.ShowError("Velduran", message)) Console.Error.WriteLine(message);
}

void Stop(Exception error)
{
    string message = CrashLog.Write(error, sessions?.Current.DataFolder ?? folder, sessions?.Current.Progress);
    if (!options.IsUnattended) Tell(message);
}
