using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>Photographs sample pages, so that many can be looked at side by side; and tells what the process holds after them.</summary>
static class Pictures
{
    const float SecondsToSettle = 2.5f, LookEvery = 0.5f, LongestDarkness = 6;

    /// <param name="beginning">Of the address: "" for all pages, "shop" or "shop/chests" for some.</param>
    public static void Take(string folder, string language, string beginning) => Table.InGame(first =>
    {
        Directory.CreateDirectory(folder);
        Queue<string> addresses = new(Screens.Addresses.Where(address => address.StartsWith(beginning, StringComparison.OrdinalIgnoreCase)));
        GameSession session = first;
        bool isTaken = false;
        int pages = addresses.Count;
        Window window = null!;
        window = GameLoop.OpenWindow(session, OpenNext);
        window.Advancing += () =>
        {
            if (!isTaken) return;
            isTaken = false;
            session.Dispose();
            session = new GameSession(Path.Combine(first.DataFolder, addresses.Count.ToString()));
            GameLoop.Connect(session, window);
            OpenNext();
        };
        using (window) window.Run();

        void OpenNext()
        {
            string address = addresses.Dequeue(), file = address.Replace('/', '~').Replace(' ', '_') + ".png";
            GamePlayerPrefs.SaveLocalize(language);
            Screens.Open(session.Stage, address);
            TakeAfter(SecondsToSettle, file, patience: LongestDarkness);
        }

        // The way from one battle to the next is dark, and some pages begin with it.
        void TakeAfter(float seconds, string file, float patience) => CallFuncDelay.CallFunc(seconds, true, () =>
        {
            if (patience > 0 && InGameBase.instance?.m_BattleController.Darkness > 0) TakeAfter(LookEvery, file, patience - LookEvery);
            else window.Capture(png => Keep(png, file));
        });

        void Keep(byte[] png, string file)
        {
            File.WriteAllBytes(Path.Combine(folder, file), png);
            if (addresses.Count > 0) isTaken = true;
            else
            {
                Memory.Print($"after {pages} pages");
                window.Exit();
            }
        }
    });
}
