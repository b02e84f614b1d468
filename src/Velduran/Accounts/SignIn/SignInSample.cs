/*
 * Opens the popups and the scene of signing in with made-up data, so that each can be looked at
 * without a real account. Account maps the name of a page to the action that opens it over the
 * home screen, while Login opens a scene of its own. Profile and Practice offer some of these
 * again as back rooms. Pages that need a provider go through WithPractice, which exchanges the
 * device of SignInService first.
 */
namespace Velduran;

/// <summary>Signing in and out, with the practice provider where a page needs one.</summary>
static class SignInSample
{
    /// <summary>
    /// The order matters: the "medal" page shows medals[2], which is GoldRush, one that is not won.
    /// </summary>
    static readonly PlayerMedalModel[] medals =
    [
        Medal(1, "arena", "Arena", isWon: true), Medal(2, "boss_raid", "BossRaid", isWon: true),
        Medal(3, "gold_rush", "GoldRush", isWon: false), Medal(4, "graveyard", "Graveyard", isWon: false),
    ];

    public static readonly Sample Account = Sample.OverHome("account", static () => SamplePlayer.At(1, 3, 5).exp = 255, new()
    {
        ["desktop"] = static _ => SignInSequence.Link().Forget(),
        ["practice"] = static _ => WithPractice(SignInSequence.Link).Forget(),
        ["connected"] = static _ => ShowConnected(),
        ["in battle"] = static _ => RunSample.Play(RunSample.Trial, static () => WithPractice(PopupSettingInGame.getInstance).Show()),
        ["practice name"] = static _ => PopupPracticeName.ShowAsync().Forget(),
        ["two saves"] = static _ => PopupLinkFB.ShowAsync(new(2, 4, 7, 1_840_000, "2026-03-14", "Ninja", 5_655)).Forget(),
        ["another save"] = static _ => PopupLinkFB.ShowFormerAsync(new(5, 2, 8, 184_000, "2026-03-12 19:30", "Pirate", 50_655)).Forget(),
        ["name"] = static _ => PopupChangeName.getInstance().Show(null),
        ["profile"] = static _ => ShowProfile(),
        ["medal"] = static _ => PopupMedalInfo.getInstance().Show(medals[2]),
        ["terms"] = static _ => PopupTerm.getInstance().Show(),
    });

    public static readonly Sample Login = new("login", static () => WithPractice(static () => new SceneLogin()));

    /// <summary>
    /// Must stand below Account, since static fields are initialised from top to bottom and this
    /// one would otherwise receive null.
    /// </summary>
    public static readonly BackRoom Profile = new(Wing.Account, "Profile and terms", Account, "profile", "medal", "terms");

    public static readonly BackRoom Practice = new(Wing.Account, "Practice sign-in",
        ("link", static () => WithPractice(SignInSequence.Link).Forget()), ("login scene", static () => SceneConfig.LoadScene(Login.Open(""))));

    /// <summary>
    /// The practice device is in place before open runs, and it stays there afterwards, because a
    /// sign-in goes on after its task has been returned.
    /// </summary>
    static T WithPractice<T>(Func<T> open)
    {
        SignInService.Device = new PracticeSignIn { IsForEveryone = true };
        return open();
    }

    /// <summary>As on a device that has providers.</summary>
    static void ShowConnected()
    {
        // Nothing waits for the provider chosen here, so a choice starts no sign-in.
        PopupLoginSelect.ShowAsync().Forget();
        PopupLoginSelect.getInstance().ShowProviders([LoginProvider.IOS, LoginProvider.Google, LoginProvider.Facebook], connected: LoginProvider.Google);
    }

    static void ShowProfile()
    {
        PopupUserProfile.getInstance().Show();
        PopupUserProfile.getInstance().ShowMedals(medals);
    }

    static PlayerMedalModel Medal(int id, string picture, string feature, bool isWon) =>
        new() { medalId = id, name_code = picture, name = "GameFeatures/" + feature, desc = "Account/medal_sample", isUnlocked = isWon };
}
