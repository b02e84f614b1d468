using Velduran.Engine;

namespace Velduran;

/// <summary>Where the game server is, as the settings of this device say. A connection that others could read is refused.</summary>
static class ServerAddress
{
    public const string GameServer = "setting_game_server", Pictures = "setting_picture_server", Country = "setting_country_service";
    public const string Acquisition = "setting_acquisition_server", Uploads = "setting_upload_server", Designs = "setting_design_server";

    /// <summary>None: the game plays with the server in the program.</summary>
    public static Uri? API_ENDPOINT => Read(GameServer);

    /// <summary>Whom the player plays with, for whoever helps them; the server in the program is the live one.</summary>
    public static string Mode => API_ENDPOINT is not { } chosen || chosen == Read("setting_live_server") ? "Live"
        : chosen == Read("setting_review_server") ? "Review" : "Test";

    public static string ASSETS_ENDPOINT => Read(Pictures)?.ToString().TrimEnd('/') ?? "";

    /// <summary>The publisher's endpoint for installs and purchases; none unless it is set.</summary>
    public static Uri? UA_ENDPOINT => Read(Acquisition);

    public static string UA_TOKEN => GamePlayerPrefs.GetString("setting_acquisition_token", "token");

    /// <summary>A service that knows the country of whoever asks. It sees the player's address, so there is none unless it is set.</summary>
    public static string API_GET_COUNTRY => Read(Country)?.ToString() ?? "";

    /// <summary>Where a tester's pictures of the screen go; none unless it is set.</summary>
    public static Uri? UPLOAD_ENDPOINT => Read(Uploads);

    /// <summary>Where level designers keep their bundles; none unless it is set.</summary>
    public static Uri? DESIGN_ENDPOINT => Read(Designs);

    /// <summary>Where the photos of social accounts are found.</summary>
    public static string PHOTOS_ENDPOINT => Read("setting_photo_service")?.ToString().TrimEnd('/') ?? "";

    static Uri? Read(string setting)
    {
        string text = GamePlayerPrefs.GetString(setting);
        if (text == "") return null;
        if (Private(text) is { } address) return address;
        Log.Error($"{setting} is not used: '{text}' does not begin with https://");
        return null;
    }

    /// <summary>The address if nobody on the way can read or change what it answers, else none.</summary>
    public static Uri? Private(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out Uri? address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback) ? address : null;
}
