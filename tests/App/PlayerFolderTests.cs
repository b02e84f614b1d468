/*
 * Brings the player's folder into a state that hinders a start, such as no right to write, locked
 * settings or a spoilt save, and follows what the game does about it. The state is mostly set up
 * while the session restarts; then PlayerFolder.Open chooses the folder, or SceneSplash asks the
 * player and Answers presses a button for him. Open reports through its last argument, and tests
 * that expect no message let it fail them.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A start that finds the player's files in an unusual state.</summary>
public sealed class PlayerFolderTests : IDisposable
{
    readonly TemporarySession session = new();

    static Stage Stage => GameSession.Current.Stage;

    /// <summary>
    /// A directory under this name makes PlayerFolder.Open take the whole folder for one that
    /// cannot be written, while the save in it stays readable.
    /// </summary>
    string Obstacle => Path.Combine(session.Folder, ".write-test");

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_save_that_cannot_be_written_may_be_played_as_a_copy()
    {
        string copy = OpenUnwritable();
        // Stage goes by the current session, so within this block the game is played in the copy.
        using (new GameSession(copy))
        {
            Stage.Open(new SceneSplash());
            Answers.Give("btnLeft");
            Answers.PlayUntil(() => SceneConfig.GetCurScene() == SceneConfig.SCENE_HOME);
            Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
            DBHelper.IncreaseRuby(DBHelper.GetGameData(), 1, "test");
        }
        // The ruby earned above went into the copy, so the player's own save still holds the 1000
        // from OpenUnwritable.
        Assert.Equal(1000, session.Number("select ruby from DBGameData"));
    }

    [Fact]
    public void A_save_that_can_be_written_again_goes_on_itself()
    {
        using var game = new GameSession(OpenUnwritable());
        Stage.Open(new SceneSplash());
        // The right button tries the folder once more. The obstacle is still there, so the
        // question has to come back before it is removed.
        Answers.Give("btnRight");
        Answers.PlayUntilAsked(); // it asks again
        Directory.Delete(Obstacle);
        Answers.Give("btnRight");
        // Success shows as a next session that is to open in the player's own folder, not in the
        // copy.
        Answers.PlayUntil(() => game.Next != null);
        Assert.Equal(session.Folder, game.NextFolder);
    }

    /// <summary>A backup that was protected from writing has been copied back. The administrator may write anyway.</summary>
    [Fact]
    public void A_save_that_only_lacks_rights_gets_them()
    {
        DBHelper.IncreaseRuby(OfflineMgr.InitData(""), 850, "shop");
        session.Restart(() =>
        {
            File.SetAttributes(session.Save, FileAttributes.ReadOnly);
            // Outside Windows the folder loses its right to write as well, so Open has to restore
            // more than the file's.
            if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(session.Folder, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        });
        Assert.Equal(session.Folder, PlayerFolder.Open(session.Folder, asks: true, message => Assert.Fail(message)));
        Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(session.Folder).HasFlag(UnixFileMode.UserWrite));
        Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
    }

    [Fact]
    public void A_new_player_is_warned_that_a_makeshift_may_be_lost()
    {
        // No save has been made here, so there is none to copy: Open turns to another folder and
        // tells so by its message, where OpenUnwritable expects silence.
        Directory.CreateDirectory(Obstacle);
        string told = "", folder = PlayerFolder.Open(session.Folder, asks: true, message => told = message);
        Assert.NotEqual(session.Folder, folder);
        Assert.Contains($"{folder} and may be lost", told);
        // Delete without recursion takes only an empty folder, so this also shows that nothing has
        // been written there yet.
        Directory.Delete(folder);
    }

    [Fact]
    public void Settings_that_another_program_keeps_are_neither_replaced_nor_the_end_of_the_start()
    {
        GamePlayerPrefs.SaveLocalize("pt");
        string file = Path.Combine(session.Folder, "preferences.json");
        // FileShare.None shuts out other openings of the file, for reading too, until the block
        // ends. The start and the SetInt both fall into that time.
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            session.Restart();
            Stage.Open(new SceneSplash());
            Answers.PlayUntilAsked();
            GamePlayerPrefs.SetInt("number", 1);
        }
        Answers.Give("btnRight");
        session.FollowIntoNext();
        // "pt" shows that the file was not replaced, and 0 that the number set during the lock
        // never reached it.
        Assert.Equal(("pt", 0), (GamePlayerPrefs.GetLocalize(), GamePlayerPrefs.GetInt("number")));
    }

    [Fact]
    public void A_mended_save_tells_once_from_when_the_game_goes_on()
    {
        OfflineMgr.InitData("");
        session.Restart(() =>
        {
            File.WriteAllText(session.Save, "this was a database once");
            // Yesterday's midnight plus 14.5 hours is 14:30, the time that the message has to
            // name.
            File.SetLastWriteTime(session.GoodCopy, GameTime.Today.AddDays(-1).AddHours(14.5));
        });
        Stage.Open(new SceneSplash());
        Answers.PlayUntilAsked();
        Assert.Contains(KitTests.All<Label>(PopupMessage.Existing!), label => label.Text.Contains($"{GameTime.Today.AddDays(-1):yyyy-MM-dd} 14:30"));
        Answers.Give("btnRight");
        Answers.PlayUntil(() => SceneConfig.GetCurScene() == SceneConfig.SCENE_HOME);
        // The note is gone once the player has answered, so the next start does not tell him
        // again.
        Assert.False(GamePlayerPrefs.HasKey(GamePlayerPrefs.PREF_MENDED_FROM));
    }

    [Theory]
    [InlineData("new", true), InlineData("a save", true), InlineData("others' files", false)]
    public void Only_its_owner_may_look_into_the_folder_of_a_player(string holds, bool isPrivate)
    {
        if (OperatingSystem.IsWindows())
        {
            Assert.Skip("The system keeps a user's folders to him.");
            return;
        }
        string folder = Path.Combine(session.Folder, "player");
        if (holds != "new")
        {
            Directory.CreateDirectory(folder);
            string file = Path.Combine(folder, holds == "a save" ? DBService.DB_FILE_NAME : "letter.txt");
            File.WriteAllText(file, "");
            // Others may read at first, so the right is gone afterwards only if Open has taken it.
            // A folder with a letter but no save must keep it, as it may serve someone else.
            foreach (string path in (string[])[folder, file])
                File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute | UnixFileMode.OtherRead);
        }
        PlayerFolder.Open(folder, asks: true, message => Assert.Fail(message));
        Assert.Equal(isPrivate, !File.GetUnixFileMode(folder).HasFlag(UnixFileMode.OtherRead));
    }

    /// <summary>As on a disk that is shared with another system, where everything belongs to the administrator.</summary>
    [Fact]
    public void A_file_whose_rights_cannot_be_changed_is_used_as_it_is()
    {
        if (!OperatingSystem.IsLinux()) Assert.Skip("No such file is at hand.");
        // Nothing is asserted: the test passes if no exception gets out.
        PlayerFile.KeepToOwner("/proc/self/comm");
    }

    [Fact]
    public void A_folder_that_came_for_reading_only_takes_what_the_server_in_the_program_keeps()
    {
        if (OperatingSystem.IsWindows())
        {
            Assert.Skip("There a folder is never for reading only.");
            return;
        }
        string server = Directory.CreateDirectory(Path.Combine(session.Folder, "server")).FullName;
        File.SetUnixFileMode(server, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // Fetching the service is the step under test, as it has to give the folder its right to
        // write back.
        Assert.NotNull(APIService.getInstance());
        Assert.True(File.GetUnixFileMode(server).HasFlag(UnixFileMode.UserWrite));
    }

    [Fact]
    public void A_second_start_calls_the_running_game()
    {
        int calls = 0;
        var running = GameSession.Current.Get<SecondStart>();
        // Before Show is set the call is still answered, so a start during the opening does not
        // become a second game.
        Assert.True(SecondStart.ShowRunning(session.Folder), "its window is still opening");
        running.Show = () => calls++;
        for (int start = 0; start < 20; start++) Assert.True(SecondStart.ShowRunning(session.Folder)); // at once, as an impatient double click does
        session.Restart();
        Assert.False(SecondStart.ShowRunning(session.Folder));
        // Each of the 20 starts must arrive by itself; the one before Show was set and the one
        // after the restart add nothing.
        Assert.Equal(20, calls);
    }

    /// <summary>
    /// Leaves a save with 1000 rubies, blocks the folder during the restart and returns the folder
    /// that Open has chosen instead. The save must come first, since without one Open gives the
    /// warning that fails this call.
    /// </summary>
    string OpenUnwritable()
    {
        DBHelper.IncreaseRuby(OfflineMgr.InitData(""), 850, "shop");
        session.Restart(() => Directory.CreateDirectory(Obstacle));
        return PlayerFolder.Open(session.Folder, asks: true, message => Assert.Fail(message));
    }
}
