using Velduran.Engine;

namespace Velduran;

/// <summary>
/// What the game asks the game server. Every operation answers on the game thread with whether it was done, the code of
/// the failure and the reply; whoever needs to tell the player uses <c>ErrorMgr</c>.
/// </summary>
static partial class APIHelper
{
    sealed class Identity
    {
        public string? Token;
        public Task<Answer<LoginResponse>>? Login;
        public bool HasHeardWhoIsNewer;
        public DBGameData? OtherProgress;
    }

    static Identity Player => GameSession.Current.Get<Identity>();
    static APIService Server => APIService.getInstance();

    /// <summary>Proves to the server who plays; empty for a guest whom it does not know yet. Never logged.</summary>
    public static string GetPlayerToken() => Player.Token ??= TokenFile.Read();

    public static bool IsLoggedIn() => GetPlayerToken() != "";

    /// <summary>The progress on this device is not that of the token's player: a sign-in was cut short, or somebody has put another save here.</summary>
    public static bool IsTokenOfAnother => IsLoggedIn() && PlayerIdOf(GetPlayerToken()) != DBHelper.GetPlayerId();

    /// <summary>The token's player has signed in here, and the progress was to follow.</summary>
    public static bool IsSignInUnfinished => IsTokenOfAnother && GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_SIGNING_IN) == PlayerIdOf(GetPlayerToken());

    /// <summary>The server has newer progress than this device, which goes on only with that.</summary>
    public static bool IsSaveAwaited => IsLoggedIn() && GamePlayerPrefs.IsShouldReloadPlayerData() && !HasAllOf(GetPlayerToken());

    /// <summary>
    /// What another device of the player has told the server, if both have something that the other lacks: then the player chooses. None
    /// where one simply goes on from the other.
    /// </summary>
    public static DBGameData? OtherProgress => IsSaveAwaited ? Player.OtherProgress : null;

    /// <summary>
    /// Whether a login has said whose progress is newer. A new token asks that anew, and so does a silence in which another device may
    /// have played.
    /// </summary>
    public static bool HasHeardWhoIsNewer => Player.HasHeardWhoIsNewer || HasAllOf(GetPlayerToken());

    /// <summary>Otherwise the server would lose newer progress, or get it of another player, or of a save that the player is about to leave.</summary>
    public static bool MayTellChanges => HasHeardWhoIsNewer && !IsSaveAwaited && !IsTokenOfAnother && GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_FORMER_SAVE) == "";

    /// <summary>Everything that has to be done before the server may hear of a change; false when it may not.</summary>
    public static async Task<bool> MeetServer()
    {
        if (!IsLoggedIn() && !await TaskCreatePlayer.Run()) return false;
        if (!HasHeardWhoIsNewer && !IsTokenOfAnother) await LoginDevice();
        return MayTellChanges;
    }

    public static void DoubtWhoIsNewer() => Player.HasHeardWhoIsNewer = false;

    /// <summary>False when the refused token stays: the server gives no other, or it belongs to a sign-in that was cut short.</summary>
    public static async Task<bool> RenewToken(string refused) =>
        GetPlayerToken() != refused || !IsTokenOfAnother && await TaskCreatePlayer.Run();

    /// <param name="isNewestHere">The server has no newer progress; else only a login tells.</param>
    public static void SetPlayerToken(string token, bool isNewestHere = false)
    {
        TokenFile.Write(token);
        (Player.Token, Player.HasHeardWhoIsNewer) = (token, isNewestHere);
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_GAME_PLAYER_ID, PlayerIdOf(token));
    }

    /// <summary>The id of the player stays, and with it the progress on this device.</summary>
    public static void ClearPlayerToken()
    {
        TokenFile.Delete();
        (Player.Token, Player.HasHeardWhoIsNewer) = ("", false);
    }

    /// <summary>The progress on this device goes on, as that of somebody whom the server has yet to meet.</summary>
    public static void LeaveTokenOfAnother()
    {
        ClearPlayerToken();
        ForgetChoices();
    }

    /// <summary>Rows from the server arrive all or not at all; they reach the disk with the next save.</summary>
    static bool StoreTogether(Action work)
    {
        try
        {
            DBService.getInstance().InOneStep(work);
            return true;
        }
        catch (Exception error) when (error is DatabaseException or IOException or UnauthorizedAccessException)
        {
            DBHelper.ClearCache();
            Log.Error("What the server sent could not be stored", error);
            return false;
        }
    }

    /// <summary>Its newest progress is here, since nobody else talks to the server in the program.</summary>
    static bool HasAllOf(string token) => Server.IsInside && DBHelper.GetGameData()?.playerUid == PlayerIdOf(token);

    internal static string PlayerIdOf(string token) => token.Split('|')[0];

    /// <summary>Stands in a question for the token that it will carry.</summary>
    internal static readonly (string key, string value) Token = ("token", "");
}
