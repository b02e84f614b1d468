/*
 * Asks which provider to sign in with, and leaves the signing in to whoever awaits ShowAsync. Show
 * asks LoginManager anew each time for the offered providers and the connected one, and
 * ShowProviders builds a row for each. A row's button leads to Choose, which answers with that
 * provider, while closing answers None. The button that clears data goes to SignOut and gives no
 * answer here.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The providers that the player can sign in with, and the way to begin anew.</summary>
sealed class PopupLoginSelect : AskingPopup<PopupLoginSelect, LoginProvider>
{
    readonly Label about = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 4, Align = At.Middle, Margin = new(8, 4) };
    readonly Column providers = new(gap: 8) { Stretch = Stretch.Width };
    readonly ListRow clearing = new(null, "Settings/clear_data")
    {
        Margin = new(0, 24, 0, 0), // also below the "Delete" of the question, which a double click must not reach
        Right = new Button("btnClearData", Style.Red, "Account/clear_data") { Size = new(200, 68), Letters = Theme.Button.Sized(22), OnClick = static () => SignOut.ClearData().Forget() },
    };

    LoginProvider m_CurLoginProvider;

    protected override LoginProvider WhenClosed => LoginProvider.None;

    public static Task<LoginProvider> ShowAsync() => getInstance().Ask();

    public override void Show()
    {
        base.Show();
        // FindConnected does more than read: it forgets a remembered sign-in when the player has
        // no account.
        ShowProviders([.. LoginManager.Providers], LoginManager.FindConnected());
        clearing.Active = DBHelper.GetGameData() != null;
    }

    public void ShowProviders(LoginProvider[] offered, LoginProvider connected)
    {
        // Must be set before the rows are built, since RowOf compares with it. With None no row is
        // marked, as None is not among the providers on offer.
        m_CurLoginProvider = connected;
        // The practice text appears only when practice is the sole offer; beside any other
        // provider the general text is used.
        about.Text = offered switch { [] => "Account/not_here", [LoginProvider.Practice] => "Account/practice_about", _ => "Account/about" };
        // Without this, showing the popup again would add a second set of rows.
        providers.DestroyChildren();
        foreach (LoginProvider provider in offered) providers.Add(RowOf(provider));
        providers.Active = offered.Length > 0;
    }

    protected override UiNode Build() => new PopupFrame("Account/title")
    {
        Gap = 8,
        Content = [new Emblem("icons/features/account"), about, providers, clearing],
    };

    ListRow RowOf(LoginProvider provider)
    {
        bool isConnected = provider == m_CurLoginProvider;
        return new(null, $"Account/provider_{provider}")
        {
            Right = new Button($"btn{provider}", isConnected ? Style.Green : Style.Blue, isConnected ? "Account/connected" : "Account/sign_in", isConnected ? "ui/check" : "")
            {
                Size = new(200, 68), Letters = Theme.Button.Sized(22), OnClick = () => Choose(provider),
            },
        };
    }

    void Choose(LoginProvider provider)
    {
        // Choosing the connected provider only shows a toast, and the question stays open.
        if (provider == m_CurLoginProvider) Toast.showToast("Account/connected");
        else Answer(provider);
    }
}
