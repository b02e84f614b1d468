/*
 * Checks sign-in, linked accounts, the advertising id and the privacy form against a fake device.
 * The constructor puts one Phone in place of both SignInService.Device and AdConsent.Device, so it
 * must run before anything signs in. Phone records what it is given, and a test changes its Answer
 * to play a provider that fails. Tests that need a server start their own LoopbackServer.
 */
namespace Velduran.Tests;

/// <summary>A device that has what a desktop lacks.</summary>
public sealed class ProviderTests : AccountTest
{
    readonly Phone phone = new();

    public ProviderTests()
    {
        NewPlayer("Ninja", 10);
        (SignInService.Device, AdConsent.Device) = (phone, phone);
    }

    [Fact]
    public void The_provider_sees_only_the_digest_of_a_fresh_nonce()
    {
        LoginData login = LoginManager.DoLogin(LoginProvider.IOS).Result()!;
        // The default Answer of the phone builds its credential without a nonce, so the raw nonce
        // found in Proven was put there by the sign-in itself.
        string first = phone.Proven!.RawNonce;
        Assert.Matches("^[0-9A-VX-Za-z._-]{32}$", first);
        // AskProvider got only the SHA-256 digest, while Authenticate got the raw value. The
        // avatar address stays empty although the account comes with a Photo.
        Assert.Equal((MyUtils.SHA256Sum(first), "id token", "", 2), (phone.HashedNonce, login.ftoken, login.avatar_url, login.login_provider));
        LoginManager.DoLogin(LoginProvider.IOS).Result();
        Assert.NotEqual(first, phone.Proven.RawNonce);
    }

    [Theory]
    [InlineData("gives up"), InlineData("throws"), InlineData("never answers")]
    public void A_sign_in_always_ends(string provider)
    {
        // Only the provider that throws is expected to log an error; giving up and silence end
        // without one.
        if (provider == "throws") ExpectError("Signing in with Google failed");
        phone.Answer = () => provider switch
        {
            "gives up" => Task.FromResult<Credential?>(null),
            "throws" => throw new InvalidOperationException(),
            _ => new TaskCompletionSource<Credential?>().Task,
        };
        Task<LoginData?> signingIn = LoginManager.DoLogin(LoginProvider.Google);
        // Plays at most 12020 frames of 0.05 s, which is 601 s of stage time. The bound keeps a
        // sign-in that hangs from blocking the test, and the silent provider has to be given up
        // within it.
        for (int frame = 0; frame < 601 * 20 && !signingIn.IsCompleted; frame++) stage.Advance(0.05f);
        Assert.Null(signingIn.Result());
    }

    /// <summary>
    /// Over HTTP with an auth_id, the remembered provider 4 is found, and 1 when nothing is
    /// remembered. Without an auth_id or without a server the result is 0.
    /// </summary>
    [Theory]
    [InlineData(true, 4, "id", 4), InlineData(true, 0, "id", 1), InlineData(true, 4, "", 0), InlineData(false, 4, "id", 0)]
    public void Connected_is_only_what_a_real_server_keeps(bool overHttp, int remembered, string auth_id, int connected)
    {
        session.Restart();
        using LoopbackServer? server = overHttp ? new() : null;
        DBHelper.GetPlayer()!.auth_id = auth_id;
        if (remembered > 0) LoginManager.SaveLoginData(new() { login_provider = remembered });
        // The remembered login depends on the auth_id and not on the server: in the last case
        // FindConnected gives 0 while GetLoginData still returns something.
        Assert.Equal((connected, remembered > 0 && auth_id != ""), ((int)LoginManager.FindConnected(), LoginManager.GetLoginData() != null));
    }

    [Fact]
    public void An_account_without_a_name_leaves_the_players_and_gives_a_guest_one()
    {
        LoginManager.Attach(new() { f_user_id = "id" });
        Assert.Contains(DBHelper.GetPlayer()!.username, RandomName.names);
        Assert.Equal(139, RandomName.names.Distinct().Count());
        // CheckName does more than check: a name it accepts becomes the player's name, which the
        // last assertion relies on.
        OfflineLogic.CheckName("Hilda7");
        // An empty username counts like a missing one, and must not replace a name the player
        // already has.
        LoginManager.Attach(new() { f_user_id = "id", username = "" });
        Assert.Equal("Hilda7", DBHelper.GetPlayer()!.username);
    }

    [Fact]
    public void The_advertising_id_is_sent_until_the_server_has_taken_it()
    {
        session.Restart();
        using var server = new LoopbackServer { Instead = _ => (500, "") };
        AdConsent.Device = phone;
        // The loop step clears Instead after the first pass. Start 1 is answered with 500, start 2
        // is taken by the server, and start 3 has nothing left to send, which makes two requests.
        for (int start = 0; start < 3; start++, server.Instead = null)
        {
            Task check = StartupCheck.CheckIDFA();
            Answers.PlayUntil(() => check.IsCompleted);
        }
        Assert.Equal(2, server.Asked.Count(path => path == Routes.API_UPDATE_PLAYER_DATA));
    }

    [Fact]
    public void The_privacy_options_open_only_while_they_are_required()
    {
        PopupSettings.getInstance().Show();
        Click<PopupSettings>("btnPrivacyOptions");
        // The first click raised FormsShown to 1, so ArePrivacyOptionsRequired is now false and
        // this click must open nothing.
        Click<PopupSettings>("btnPrivacyOptions");
        Assert.Equal(1, phone.FormsShown);
    }

    sealed class Phone : ISignIn, IAdConsent
    {
        public Func<Task<Credential?>> Answer = () => Task.FromResult<Credential?>(new(LoginProvider.IOS, "proof"));
        public string HashedNonce = "";
        public Credential? Proven;
        public int FormsShown;

        public bool ArePrivacyOptionsRequired => FormsShown == 0;

        public bool Offers(LoginProvider provider) => true;

        public Task<Credential?> AskProvider(LoginProvider provider, string hashedNonce)
        {
            HashedNonce = hashedNonce;
            return Answer();
        }

        public Task<SignedInAccount?> Authenticate(Credential credential)
        {
            Proven = credential;
            return Task.FromResult<SignedInAccount?>(new("id", "id token") { Photo = "https://example.org/face" });
        }

        public void SignOut() { }

        /// <summary>
        /// Counts when it is called, and the finished task lets the caller go on at once.
        /// </summary>
        public Task ShowPrivacyOptionsForm() => Task.FromResult(++FormsShown);

        public void AskToTrack(string location) { }

        public Task<string> RequestAdvertisingId() => Task.FromResult("advertising id");
    }
}
