/*
 * Proves that what the game stores through GamePlayerPrefs and GameSetting outlives a session that
 * never ended, a damaged file, a locked file and a failed write. xunit builds a new instance for
 * each test, so each one starts with its own TemporarySession and folder. The tests write through
 * the static classes, then replace or restart the session, and read back through the same classes.
 */
namespace Velduran.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void What_was_set_is_there_after_a_crash()
    {
        var date = new DateTime(2026, 3, 4, 5, 6, 7, DateTimeKind.Utc);
        GamePlayerPrefs.SetInt("number", -7);
        // Looks like a date and holds quotes and a letter beyond ASCII, so a store that converts
        // dates or forgets to escape would hand back another text.
        GamePlayerPrefs.SetString("text", "2026-03-04T05:06:07Z \"ü\"");
        // The sum is 0.30000000000000004; a store that rounds to 15 digits would return 0.3 and
        // fail.
        GamePlayerPrefs.SetDouble("double", 0.1 + 0.2);
        GamePlayerPrefs.SetDate("date", date);
        GameSetting.getInstance().SaveSetting_Music(false);

        using var next = new GameSession(session.Folder); // the first session never ended
        Assert.Equal(-7, GamePlayerPrefs.GetInt("number"));
        Assert.Equal("2026-03-04T05:06:07Z \"ü\"", GamePlayerPrefs.GetString("text"));
        Assert.Equal(0.1 + 0.2, GamePlayerPrefs.GetDouble("double"));
        // Equality of DateTime ignores the Kind, so it is compared on its own.
        Assert.Equal((date, DateTimeKind.Utc), (GamePlayerPrefs.GetDate("date")!.Value, GamePlayerPrefs.GetDate("date")!.Value.Kind));
        Assert.False(GameSetting.getInstance().MUSIC);
        Assert.True(GameSetting.getInstance().SOUND);
    }

    [Fact]
    public void A_broken_file_is_set_aside_and_kept()
    {
        string file = Path.Combine(session.Folder, "preferences.json");
        // The JSON ends inside a string and cannot be parsed.
        File.WriteAllText(file, "{ \"game_player_id\": \"abc");

        Assert.Equal("", GamePlayerPrefs.GetString("game_player_id"));
        GamePlayerPrefs.SetInt("number", 1);
        Assert.Contains("abc", File.ReadAllText(Assert.Single(Directory.GetFiles(session.Folder, "*.broken*"))));
        session.Restart();
        Assert.Equal(1, GamePlayerPrefs.GetInt("number"));
    }

    [Fact]
    public void A_file_that_another_program_holds_is_waited_for()
    {
        GamePlayerPrefs.SetInt("number", 5);
        string file = Path.Combine(session.Folder, "preferences.json");
        session.Restart(() =>
        {
            FileStream backup = File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None);
            // Released from another thread, because the restart keeps this one busy while it waits
            // for the file.
            Task.Delay(200).ContinueWith(_ => backup.Dispose());
        });
        Assert.Equal(5, GamePlayerPrefs.GetInt("number"));
    }

    [Fact]
    public void What_could_not_be_written_is_written_later()
    {
        string obstacle = Path.Combine(session.Folder, "preferences.json.new");
        // A directory under this name keeps a file from being created there, so the value can live
        // in memory alone until the obstacle is gone.
        Directory.CreateDirectory(obstacle);
        GamePlayerPrefs.SetInt("number", 5);
        Assert.Equal(5, GamePlayerPrefs.GetInt("number"));

        Directory.Delete(obstacle);
        session.Restart();
        Assert.Equal(5, GamePlayerPrefs.GetInt("number"));
    }

    [Fact]
    public void Lists_hold_whole_entries_once()
    {
        GamePlayerPrefs.SetList("list", "7");
        GamePlayerPrefs.SetList("list", "7");
        Assert.Equal(",7", GamePlayerPrefs.GetString("list"));
        Assert.True(GamePlayerPrefs.IsInList("list", "7"));
        Assert.False(GamePlayerPrefs.IsInList("list", "17"));
    }

    [Fact]
    public void Values_that_are_missing_or_no_values_have_a_meaning()
    {
        GamePlayerPrefs.SetString("wrong", "abc");
        // Text that is no number counts as 0; the fallback of 5 is for a missing key.
        Assert.Equal(0, GamePlayerPrefs.GetDouble("wrong", 5));
        Assert.Equal(5, GamePlayerPrefs.GetDouble("missing", 5));
        Assert.Null(GamePlayerPrefs.GetDate("wrong"));
        Assert.Equal(-1, GamePlayerPrefs.CheckLastTime("missing"));
        // The half second leaves room for the run time of the test: 90.5 and a little more is
        // still cut to 90.
        GamePlayerPrefs.SetDate("then", GameTime.Now.AddSeconds(-90.5));
        Assert.Equal(90, GamePlayerPrefs.CheckLastTime("then"));

        Assert.True(GamePlayerPrefs.IsShouldReloadPlayerData());
        GamePlayerPrefs.SetReloadPlayerData(0);
        Assert.False(GamePlayerPrefs.IsShouldReloadPlayerData());
    }
}
