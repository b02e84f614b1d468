using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>Signs the player in with a provider, and presents the account to the game server.</summary>
static partial class LoginManager
{
    const string FileName = "login_data";
    const int NonceLength = 32;
    const float LongestSignIn = 10 * 60;

    /// <summary>Those that the device has and the configuration allows.</summary>
    public static IEnumerable<LoginProvider> Providers =>
        ((LoginProvider[])[LoginProvider.IOS, LoginProvider.Google, LoginProvider.Facebook, LoginProvider.Practice])
        .Where(static provider => SignInService.Device.Offers(provider) && IsEnabled(provider));

    public static bool HasAccount => DBHelper.GetPlayer()?.auth_id is { Length: > 0 };

    /// <summary>Always ends: with none when the player gave up, a service failed, or nothing was heard for ten minutes.</summary>
    public static async Task<LoginData?> DoLogin(LoginProvider provider)
    {
        Task<SignedInAccount?> signingIn = Authenticate(provider);
        if (await Task.WhenAny(signingIn, CallFuncDelay.RealSeconds(LongestSignIn)) != signingIn || await signingIn is not { } account) return null;
        return new()
        {
            ftoken = account.IdToken,
            username = account.Name,
            avatar_url = provider == LoginProvider.IOS ? "" : account.Photo,
            email = account.Email,
            f_user_id = account.UserId,
            login_provider = (int)provider,
        };
    }

    /// <summary>The token never reaches the disk.</summary>
    public static void SaveLoginData(LoginData? data)
    {
        try { MyUtils.SaveStringToFile(data == null ? "" : Json.Write(data.WithoutToken()), FileName); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning($"The sign-in is not remembered: {error.Message}"); }
    }

    public static LoginData? GetLoginData()
    {
        try { return MyUtils.ReadStringFromFile(FileName) is { Length: > 0 } text ? Json.Read<LoginData>(text) : null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException) { return null; }
    }

    /// <summary>
    /// The provider that keeps this player's progress safe. With the server in the program none does: that lies in the player's
    /// own folder. What is remembered of an account that the player no longer has is forgotten.
    /// </summary>
    public static LoginProvider FindConnected()
    {
        var remembered = (LoginProvider)(GetLoginData()?.login_provider ?? 0);
        if (!HasAccount && remembered != LoginProvider.None) SaveLoginData(null);
        if (!HasAccount || APIService.getInstance().IsInside || remembered == LoginProvider.Practice) return LoginProvider.None;
        return remembered == LoginProvider.None ? LoginProvider.Facebook : remembered;
    }

    static bool IsEnabled(LoginProvider provider) => provider switch
    {
        LoginProvider.Facebook => DBHelper.GetConfigInt("enable_login_Facebook", 1) > 0,
        LoginProvider.Google => DBHelper.GetConfigInt("enable_login_Google", 0) > 0,
        LoginProvider.IOS => DBHelper.GetConfigInt("enable_login_Apple", 0) > 0,
        _ => true,
    };

    static async Task<SignedInAccount?> Authenticate(LoginProvider provider)
    {
        try { return await AskProvider(provider) is { } credential ? await SignInService.Device.Authenticate(credential) : null; }
        catch (Exception error) // of a service that is not ours; its message may quote a token
        {
            Log.Error($"Signing in with {provider} failed ({error.GetType().Name}).");
            return null;
        }
    }

    static async Task<Credential?> AskProvider(LoginProvider provider)
    {
        if (provider == LoginProvider.Facebook) return await MyFacebookUtil.getInstance().DoLoginFB();
        if (provider != LoginProvider.IOS) return await SignInService.Device.AskProvider(provider, hashedNonce: "");
        string nonce = RawNonce.GenerateRandomString(NonceLength);
        Credential? credential = await SignInService.Device.AskProvider(provider, RawNonce.GenerateSHA256NonceFromRawNonce(nonce));
        credential?.RawNonce = nonce;
        return credential;
    }
}
