namespace Velduran;

/// <summary>The social account that last signed in on this device.</summary>
sealed record FBUserInfo(string m_FBID, string m_FBName)
{
    /// <summary>Empty without an account, or without a service that has the photos.</summary>
    public string getAvatarURL(int size) => m_FBID == "" || ServerAddress.PHOTOS_ENDPOINT is not { Length: > 0 } photos ? ""
        : $"{photos}/{Uri.EscapeDataString(m_FBID)}/picture?type=square&height={size}&width={size}";
}

/// <summary>What the device remembers of the social account, and of where it is.</summary>
sealed class MyFacebookUtil
{
    public event Action? OnLoginSuccess;

    public static MyFacebookUtil getInstance() => GameSession.Current.Get<MyFacebookUtil>();

    public static FBUserInfo GetFBUserInfo() => new(GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_FB_ID), GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_FB_NAME));

    public static void SaveFBUserInfo(FBUserInfo user)
    {
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_FB_ID, user.m_FBID);
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_FB_NAME, user.m_FBName);
    }

    /// <summary>Asked at every start until somebody has told.</summary>
    public static async Task UpdateCountry()
    {
        if (GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_MY_COUNTRY) == "" && await APIHelper.RequestCountry() is { Length: > 0 } country)
            GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_MY_COUNTRY, country.ToLowerInvariant());
    }

    /// <summary>None when nobody signed in.</summary>
    public async Task<Credential?> DoLoginFB()
    {
        if (await SignInService.Device.AskProvider(LoginProvider.Facebook, hashedNonce: "") is not { } credential) return null;
        SaveFBUserInfo(GetFBUserInfo() with { m_FBID = credential.UserId });
        OnLoginSuccess?.Invoke();
        return credential;
    }
}
