using Velduran.Engine;

namespace Velduran.KillTest;

/// <summary>
/// One life of a player who has everything and taps whatever a page offers, until the game is killed. Every frame is stamped at
/// its beginning and its end: a record with two different stamps was stored in the middle of a deed.
/// </summary>
static class Victim
{
    public const string Seen = "seen", Place = "place", Ready = "ready", Fault = "fault";

    const string Begun = "kill_begun", Ended = "kill_ended", FirstLife = "kill_first";
    const float Frame = 0.05f;
    const int FramesToSettle = 30, FramesOfDeed = 20, Riches = 5000;

    /// <summary>Those that a player can reach; the test panel pays for nothing.</summary>
    public static string[] Pages
    {
        get
        {
            string folder = Directory.CreateTempSubdirectory("velduran-kill-").FullName;
            using (new GameSession(folder))
                return [.. Screens.Samples.Where(static sample => sample.Player != null && sample.Name is not ("panel" or "eventworlds")).SelectMany(static sample => sample.Addresses)];
        }
    }

    static Stage Stage => GameSession.Current.Stage;

    /// <summary>Whoever finds a fault leaves the files as they are, and waits for the end.</summary>
    public static void Live(string page, string folder, int seen)
    {
        try { Play(page, folder, seen); }
        catch (Exception fault)
        {
            Console.WriteLine($"{Fault}\t{fault.ToString().ReplaceLineEndings(" ")}");
            Thread.Sleep(Timeout.Infinite);
        }
    }

    static void Play(string page, string folder, int seen)
    {
        using var sessions = new Sessions(folder);
        OfflineLogic.ReturnStake(); // as every start does on its way past the splash screen
        Screens.Open(Stage, page);
        int frame = seen;
        Ledger? ledger = null;
        string? complaint = null;
        Hand hand = new(Path.Combine(folder, "taps"));
        for (int i = 0; i < FramesToSettle; i++) PlayFrame();
        Enrich();
        Log.Listener = line => complaint ??= line;
        Console.WriteLine(Ready);
        for (ledger = new(static place => Console.WriteLine($"{Place}\t{place}")); ;)
        {
            string? tap = null;
            PlayFrame(() => tap = hand.Tap(Stage));
            if (tap != null) Console.WriteLine($"{Seen}\t{frame}\t{tap}");
            for (int i = 0; i < FramesOfDeed; i++) PlayFrame();
        }

        void PlayFrame(Action? deed = null)
        {
            if (sessions.RenewIfAsked()) ledger = new(static place => Console.WriteLine($"{Place}\t{place}"));
            frame++;
            DBGameData? player = DBHelper.GetGameData();
            DBHelper.BeginFrame();
            UserData.SetDataInt(Begun, frame);
            ledger?.Open();
            deed?.Invoke();
            Stage.Advance(Frame);
            if (ledger?.Close() is { } fault) throw new($"{hand.LastTap}: {fault}");
            if (complaint != null) throw new($"{hand.LastTap}: {complaint}");
            if (DBHelper.GetGameData() != player) UserData.SetDataInt(Begun, frame); // another one took over
            UserData.SetDataInt(Ended, frame);
            DBHelper.SaveWhatIsDue();
        }
    }

    /// <summary>What the next start would find wrong, or none.</summary>
    public static string? FindFault(string folder, int seen)
    {
        using var session = new GameSession(folder);
        int begun = UserData.GetDataInt(Begun, 0), ended = UserData.GetDataInt(Ended, 0);
        return begun != ended ? $"Frame {begun} was stored in the middle, after frame {ended}."
            : ended < seen ? $"The player had seen frame {seen}; the last that is there is {ended}."
            : null;
    }

    /// <summary>With everything that money can be, at the player's first life.</summary>
    static void Enrich()
    {
        if (UserData.GetDataInt(FirstLife, 0) > 0) return;
        UserData.SetDataInt(FirstLife, 1);
        foreach (TestValue value in TestValue.All.SelectMany(static group => group.Values))
            if (value.Icon.Contains("currency") && value.Name != "level" && value.Read() < Riches) value.Write(Riches);
    }
}
