/*
 * Exercises the game's requests against a server on this machine: how replies are judged, how odd
 * data is read, and how tokens and addresses are kept. LoopbackServer either gives a fixed status
 * and text through Instead or runs a handler through Serve, and records the paths it was asked
 * for. The tests call APIHelper directly, or save the game and let Answers.PlayUntilTold run until
 * the changes have been sent. Settings, token and player data are shared state, so a temporary
 * session encloses each test, and the order of setup matters.
 */
using System.Text;

namespace Velduran.Tests;

public sealed class APIServiceTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_game_talks_to_a_server_on_the_network_as_to_the_one_inside()
    {
        using var server = new LoopbackServer();
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();

        // The order is part of the check: the player is created first, then the hero and the game
        // data follow. /v2/info is left out, so it does not matter how often it is asked.
        Assert.Equal(["/v2/player/create_player", "/v2/hero/update_hero", "/v2/game_data/update_game_data"], server.Asked.Where(path => path != "/v2/info"));
        Assert.True(APIHelper.LoginDevice().Result().ok);
        Assert.Equal("Knight", Assert.Single(APIHelper.LoadPlayerData().Result().reply!.data!.player_heros!).hero_name_code);
    }

    /// <summary>
    /// Two things must agree for ok: a good status and success equal to 1. So 200 with success 2
    /// fails with the server's own code 32, and 500 fails although its text says 1. Code -1 marks
    /// an answer that could not be used at all, while {} can be read and therefore keeps code 0.
    /// </summary>
    [Theory]
    [InlineData(200, """{"success":1,"error_code":7,"data":{"timestamp":"5"}}""", true, 0, "5", "done, whatever the code says")]
    [InlineData(201, """{"success":1,"data":{"timestamp":"5"}}""", true, 0, "5", "another way to say OK")]
    [InlineData(200, """{"success":2,"error_code":32}""", false, 32, null, "only 1 is success")]
    [InlineData(200, "{}", false, 0, null, "a reply without a word")]
    [InlineData(200, """{"success":1,"gold_need":"many","data":{"timestamp":"5"}}""", true, 0, "5", "an odd member costs only itself")]
    [InlineData(200, "<html>", false, -1, null, "somebody else answered")]
    [InlineData(200, "", false, -1, null, "an empty reply")]
    [InlineData(204, "", false, -1, null, "nothing to say")]
    [InlineData(500, """{"success":1}""", false, -1, null, "a broken server")]
    [InlineData(0, null, false, -1, null, "no answer in time")]
    public void Replies_are_taken_for_what_they_are(int status, string? text, bool ok, int code, string? timestamp, string why)
    {
        using var server = new LoopbackServer { Instead = _ => text == null ? null : (status, text) };
        // The case without an answer has to run into the limit, so a limit of 1 keeps it short;
        // the others get 15.
        APIService.getInstance().REQUEST_TIME_OUT = text == null ? 1 : 15;

        var answer = APIHelper.RequestDate().Result();
        // Compared as one tuple inside Assert.True, so that a failure shows the reason and the
        // whole answer.
        Assert.True((answer.ok, answer.error_code, answer.reply?.data?.timestamp) == (ok, code, timestamp), $"{why}: {answer}");
    }

    [Fact]
    public void An_odd_header_does_not_spoil_a_sound_reply()
    {
        using var server = new LoopbackServer
        {
            Serve = static context =>
            {
                // The registered name is utf-8, with a hyphen. The curly apostrophe in the text
                // takes three bytes, so decoding it with a wrong character set would change the
                // timestamp and fail the comparison.
                context.Response.ContentType = "text/plain; charset=utf8";
                context.Response.Close(Encoding.UTF8.GetBytes("""{"success":1,"data":{"timestamp":"5 o’clock"}}"""), willBlock: true);
            },
        };
        Assert.Equal("5 o’clock", APIHelper.RequestDate().Result().reply?.data?.timestamp);
    }

    [Theory]
    [InlineData(302), InlineData(307)]
    public void A_redirect_is_a_failure_and_the_token_goes_nowhere_else(int status)
    {
        using var stranger = new LoopbackServer();
        // Read before the second server starts, while the setting still holds the stranger's
        // address.
        string elsewhere = GamePlayerPrefs.GetString(ServerAddress.GameServer) + "v2/info";
        using var server = new LoopbackServer { Instead = _ => (status, elsewhere) };
        // The redirect itself counts as failure -1, and the zero shows that it was not followed.
        Assert.Equal((-1, 0), (APIHelper.RequestDate().Result().error_code, stranger.Asked.Count));
    }

    [Fact]
    public void A_null_in_a_list_is_a_row_that_could_not_be_read()
    {
        DBGameData record = OfflineMgr.InitData("");
        // The lambda below captures this variable, not its value, so each new assignment changes
        // what the server says next.
        string uid = DBHelper.GetPlayerId(), data = "{}";
        APIHelper.SetPlayerToken(uid + "|secret");
        using var server = new LoopbackServer { Instead = _ => (200, $$"""{"success":1,"data":{{data}}}""") };

        // The title is the text [null] and must survive, while the real nulls among the letters
        // and gifts are dropped. One letter with 5 rubies remains.
        data = """[null, {"id":7,"title":"[null]","expire_time":"2999-01-01T00:00:00Z","gift":[{"item_type":"ruby","amount":5}, null]}]""";
        DBMail mail = Assert.Single(APIHelper.GetMail().Result().reply!.data!);
        Assert.Equal(("[null]", 5), (mail.title, OfflineLogic.ReceiveMailRewards([mail]).data!.ruby));

        int heroes = DBHelper.GetList<DBHeroConfig>().Count;
        // Four cases in one reply: a list with a null in it leaves the heroes as they were, an
        // empty list is valid and empties research, perk is no list, and only pet can take over
        // version 9, because the table perk could not be read.
        data = """{"hero":[{"id":1}, null], "research":[], "perk":"many", "versions":[null, {"name":"perk","version":9}, {"name":"pet","version":9}]}""";
        Assert.True(APIHelper.UpdateGameVersion().Result());
        Assert.Equal((heroes, 0), (DBHelper.GetList<DBHeroConfig>().Count, DBHelper.GetList<DBResearch>().Count));
        Assert.Equal("pet", DBHelper.GetList<DBConfigVersion>().Single(table => table.version == 9).name); // it did not come along: what is here is good

        data = $$"""{"player":{"uid":"{{uid}}"},"game_data":{{Json.Write(record)}},"player_heros":[null,{"uid":"n","hero_name_code":"Ninja"}],"player_gloves":[null]}""";
        // The two unread rows are the null among the heroes and the null among the gloves; Ninja,
        // beside the first, is still loaded.
        Assert.Equal(2, APIHelper.LoadPlayerData().Result().reply!.unread.Count);
        Assert.NotNull(DBHelper.GetDBPlayerHeroByNameCode("Ninja"));
    }

    /// <summary>Some servers send no gloves, and another device still has them.</summary>
    [Fact]
    public void Gear_that_a_server_does_not_send_back_is_worn_again_where_it_is()
    {
        DBGameData record = OfflineMgr.InitData("");
        APIHelper.SetPlayerToken(record.playerUid + "|secret");
        // Must come before the record is written into the reply, which then names gloves that it
        // does not contain.
        record.data!.SetEquippedGloves("elsewhere");
        string reply = Json.Write(new LoadAllGearsResponse { success = 1, data = new() { player = new() { uid = record.playerUid }, game_data = record } }), told = "";
        using var server = new LoopbackServer { Instead = _ => (200, reply) };
        Assert.True(APIHelper.LoadPlayerData().Result().ok);
        // Here nothing is worn, since no such gloves were loaded.
        Assert.Equal("", DBHelper.GetGameData()!.data!.GetEquippedGlovesUid());

        // From now on the server collects the body of each request and reports success, so that
        // the text sent can be searched.
        server.Serve = context =>
        {
            using var body = new StreamReader(context.Request.InputStream);
            told += body.ReadToEnd();
            context.Response.Close("""{"success":1}"""u8.ToArray(), willBlock: true);
        };
        DBHelper.ForceSaveGameData();
        Answers.PlayUntilTold();
        // The save still sends the uid that this device could not find, so loading here does not
        // take the gloves off elsewhere.
        Assert.Contains("""equipped_gloves_uid":"elsewhere""", told);
    }

    /// <summary>Its words would keep the player out, or send him to another device.</summary>
    [Fact]
    public void A_token_that_is_over_is_renewed_without_a_word_and_a_change_waits_for_a_login()
    {
        using var server = new LoopbackServer();
        string old = OfflineMgr.InitData("").playerUid + "|old";
        // Sends the first changes now, so that they do not mix with the requests counted at the
        // end.
        Answers.PlayUntilTold();
        APIHelper.SetPlayerToken(old, isNewestHere: true);
        Assert.True(APIHelper.GetMail().Result().ok);
        // The call for mail succeeded although it began with the old token, so a new one was
        // fetched on the way.
        Assert.NotEqual(old, APIHelper.GetPlayerToken());

        APIHelper.SetPlayerToken(old, isNewestHere: true);
        DBHelper.ForceSaveGameData();
        // Forgets the earlier requests after the save is queued and before it is played out, so
        // only the renewal is listed.
        server.Asked.Clear();
        Answers.PlayUntilTold();
        // The change is tried with the old token, waits while the player is created and logged in,
        // and is then sent again.
        Assert.Equal([Routes.API_V2_UPDATE_GAME_DATA, Routes.API_V2_CREATE_PLAYER, Routes.API_LOGIN, Routes.API_V2_UPDATE_GAME_DATA], server.Asked.Where(static path => path != "/v2/info"));
    }

    /// <summary>
    /// The first address lacks https, the second has no scheme at all; both give null instead of an
    /// endpoint.
    /// </summary>
    [Theory]
    [InlineData("http://example.org", "others could read it")]
    [InlineData("example.org", "no address")]
    public void An_address_that_is_not_safe_is_not_used(string address, string why)
    {
        GamePlayerPrefs.SetString(ServerAddress.GameServer, address);
        Assert.True(ServerAddress.API_ENDPOINT == null, why);
    }

    [Fact]
    public void The_token_lies_in_a_file_for_its_owner_only()
    {
        // A token that still lies among the preferences is read as well; setting a new one moves
        // it to a file of its own.
        GamePlayerPrefs.SetString("game_token", "anna|old");
        Assert.Equal("anna|old", APIHelper.GetPlayerToken());
        APIHelper.SetPlayerToken("anna|new");
        session.Restart();

        // After the restart the values come from disk. The player's id is the part before the bar,
        // so anna|new gives anna.
        Assert.Equal(("anna|new", "anna"), (APIHelper.GetPlayerToken(), DBHelper.GetPlayerId()));
        Assert.DoesNotContain("anna|", File.ReadAllText(Path.Combine(session.Folder, "preferences.json")));
        // Windows has no Unix file modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(session.Folder, "game_token")));
        APIHelper.ClearPlayerToken();
        session.Restart();
        // Clearing removes the token but not the id, so the device still knows its player.
        Assert.Equal(("", "anna"), (APIHelper.GetPlayerToken(), DBHelper.GetPlayerId()));
    }

    [Theory]
    [InlineData(200, """{"countryCode":"PT"}""", "PT")]
    [InlineData(200, "{}", ""), InlineData(200, "<html>", ""), InlineData(500, """{"countryCode":"PT"}""", "")]
    public void The_country_is_asked_only_of_a_service_that_was_set(int status, string text, string country)
    {
        using var service = new LoopbackServer { Instead = _ => (status, text) };
        // Without an address the result is empty and no request goes out, although a server is
        // listening.
        Assert.Equal(("", 0), (APIHelper.RequestCountry().Result(), service.Asked.Count));
        GamePlayerPrefs.SetString(ServerAddress.Country, GamePlayerPrefs.GetString(ServerAddress.GameServer));
        // Now the same server is set as the country service. Only a good status with a countryCode
        // gives a country; the PT that comes with status 500 is ignored.
        Assert.Equal(country, APIHelper.RequestCountry().Result());
    }
}
