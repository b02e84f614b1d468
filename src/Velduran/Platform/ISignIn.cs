namespace Velduran;

/// <summary>What a provider hands out for the authentication service. Never logged.</summary>
/// <param name="proof">Its access token, identity token or code, whichever it uses.</param>
sealed class Credential(LoginProvider provider, string proof)
{
    public LoginProvider Provider => provider;
    public string Proof => proof;

    /// <summary>The provider's own id of the user, where it tells.</summary>
    public string UserId { get; init; } = "";

    /// <summary>Where a provider gives a code beside its token.</summary>
    public string AuthorizationCode { get; init; } = "";

    /// <summary>Shows that the proof was made for this very sign-in.</summary>
    public string RawNonce { get; set; } = "";
}

/// <summary>An account as the authentication service knows it. Never logged.</summary>
sealed class SignedInAccount(string userId, string idToken)
{
    public string UserId => userId;
    public string IdToken => idToken;
    public string Name { get; init; } = "";
    public string Email { get; init; } = "";
    public string Photo { get; init; } = "";
}

/// <summary>The providers of accounts, and the service that turns their word into a signed-in account.</summary>
interface ISignIn
{
    bool Offers(LoginProvider provider);

    /// <summary>None when the player gave up or the provider said no.</summary>
    /// <param name="hashedNonce">Empty for providers that take none.</param>
    Task<Credential?> AskProvider(LoginProvider provider, string hashedNonce);

    /// <summary>None when it was cancelled or failed.</summary>
    Task<SignedInAccount?> Authenticate(Credential credential);

    void SignOut();
}

/// <summary>A desktop has no provider. Testers get one that believes any name they type.</summary>
sealed class PracticeSignIn : ISignIn
{
    /// <summary>Also without the test mode.</summary>
    public bool IsForEveryone { get; init; }

    public bool Offers(LoginProvider provider) => provider == LoginProvider.Practice && (IsForEveryone || Constants.TEST_MODE);

    public async Task<Credential?> AskProvider(LoginProvider provider, string hashedNonce) =>
        Offers(provider) && await PopupPracticeName.ShowAsync() is { } name ? new(provider, name) : null;

    public Task<SignedInAccount?> Authenticate(Credential credential) =>
        Task.FromResult<SignedInAccount?>(new($"practice:{credential.Proof.ToLowerInvariant()}", idToken: "practice") { Name = credential.Proof });

    public void SignOut() { } // it remembers nobody
}

/// <summary>The sign-in of this device. Screens go through <see cref="LoginManager"/>.</summary>
static class SignInService
{
    sealed class State
    {
        public ISignIn Device = new PracticeSignIn();
    }

    public static ISignIn Device
    {
        get => GameSession.Current.Get<State>().Device;
        set => GameSession.Current.Get<State>().Device = value;
    }
}
