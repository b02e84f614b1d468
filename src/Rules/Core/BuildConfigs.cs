using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Keys and addresses of whoever publishes the game: the file "BuildConfig/BuildConfigs.json" beside the content.
/// They belong to no source and no player, so a build without the file has none.
/// </summary>
sealed record BuildConfigs
{
    static readonly Lazy<BuildConfigs?> packaged = new(() => Read(BuiltContent.PathOf("BuildConfig/BuildConfigs.json")));

    public string MaxInterAndroid { get; init; } = "";
    public string MaxRewardAndroid { get; init; } = "";
    public string MaxInterIOS { get; init; } = "";
    public string MaxRewardIOS { get; init; } = "";
    public string IronSrcKeyAndroid { get; init; } = "";
    public string IronSrcKeyIOS { get; init; } = "";
    public string OneSignalKey { get; init; } = "";
    public string AdjustKey { get; init; } = "";
    public string[] AdjustSecrets { get; init; } = [];
    public string AdjustIAPToken { get; init; } = "";
    public string AdjustIAPValidatedToken { get; init; } = "";
    public string AdjustDeeplinkToken { get; init; } = "";
    public string AdjustDeeplinkSeasonEventToken { get; init; } = "";
    public string AdjustLevelCompleteToken { get; init; } = "";
    public string AppsFlyerDevKey { get; init; } = "";
    public string AppsFlyerAppID { get; init; } = "";
    public string URL_DISCORD { get; init; } = "";
    public string URL_FANPAGE { get; init; } = "";

    public static BuildConfigs? NullableInstance => packaged.Value;

    /// <summary>The game can be played without them, so a broken file counts as none.</summary>
    static BuildConfigs? Read(string path)
    {
        if (!File.Exists(path)) return null;
        try { return JsonConvert.DeserializeObject<BuildConfigs>(File.ReadAllText(path)); }
        catch (Exception error) when (error is IOException or JsonException)
        {
            Log.Error($"The publisher's keys and addresses cannot be read: {error.Message}");
            return null;
        }
    }
}
