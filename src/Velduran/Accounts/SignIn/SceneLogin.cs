/*
 * Builds the login screen and leads from its two buttons to the splash scene. Playing at once goes
 * there directly; signing in first awaits SignInSequence.First and goes on through the same
 * ClickPlayNow only when that returns true. The choice is stored in GamePlayerPrefs before either
 * path goes on.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>After a sign-out: a new adventure, or that of an account. Both go on through the splash, as every start does.</summary>
sealed class SceneLogin : Node
{
    const int AsGuest = 1, WithAccount = 2;

    /// <summary>
    /// Kept as a field because the constructor places it in the canvas and Created moves it.
    /// </summary>
    readonly Image logo = new("ui/logo") { Width = 580, Anchor = At.Top };

    public SceneLogin() : base(SceneConfig.SCENE_LOGIN)
    {
        SceneSplash.CheckLanguage();
        var btnPlayNow = new Button("btnPlayNow", Style.Green, "Account/play_now") { Size = new(380, 96), Letters = Theme.Button.Sized(34), OnClick = ClickPlayNow };
        btnPlayNow.Add(new YoyoButton { duration = 0.9f, largerScale = 1.04f });
        Add(new SplashLand());
        Add(new Canvas("login")
        {
            new Rays(900, alpha: 0.5f) { Anchor = At.Top, Position = new(0, -210) },
            logo,
            new Area(Color.Transparent, Theme.Plum * 0.95f) { Stretch = Stretch.Width, Height = 290, Anchor = At.LowerLeft },
            new Column(gap: 14)
            {
                Anchor = At.Bottom, Height = 290, Align = At.Middle,
                Content =
                [
                    btnPlayNow,
                    new Button("btnLogin", Style.Blue, "Account/sign_in") { Size = new(300, 74), Active = LoginManager.Providers.Any(), OnClick = () => ClickLogin().Forget() },
                ],
            },
        });
    }

    protected override void Created()
    {
        // The start must be set before the move: the logo then travels 380 units, from -260 to
        // 120, in 0.8 seconds.
        logo.Position = new(0, -260);
        logo.MoveTo(new(0, 120), 0.8f, Ease.OutBounce);
    }

    static void ClickPlayNow()
    {
        GamePlayerPrefs.SetInt(GamePlayerPrefs.CHOOSE_LOGIN_STATUS, AsGuest);
        GamePlayerPrefs.SetReloadPlayerData(0);
        SceneConfig.LoadScene(SceneConfig.SCENE_SPLASH, showLoading: false);
    }

    /// <summary>
    /// When no provider is chosen, the sign-in fails or the server gives another answer, First
    /// returns false and this method loads nothing.
    /// </summary>
    static async Task ClickLogin()
    {
        GamePlayerPrefs.SetInt(GamePlayerPrefs.CHOOSE_LOGIN_STATUS, WithAccount);
        if (await SignInSequence.First()) ClickPlayNow();
    }
}
