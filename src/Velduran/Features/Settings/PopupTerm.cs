/*
 * Asks the player to accept the terms and the policy, and remembers the answer as a preference of
 * 1. AskOnce keeps asking until that preference is set, and ClickAgree sets it before it answers.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The terms and the privacy policy, to be accepted before the first game. Only agreeing closes it.</summary>
sealed class PopupTerm : AskingPopup<PopupTerm, bool>
{
    protected override bool WhenClosed => false;

    static string Terms => MyFirebase.GetRemoteConfigString(MyFirebase.KEY_APP_TOS_URL);
    static string Policy => MyFirebase.GetRemoteConfigString(MyFirebase.KEY_APP_POLICY_URL);

    /// <summary>Nobody is asked to agree to what cannot be read.</summary>
    public static async Task AskOnce()
    {
        // One address that can be opened is enough to ask. If neither can, nothing is saved, so
        // the next call tests them again.
        if (!WebPage.IsSafe(Terms) && !WebPage.IsSafe(Policy)) return;
        while (GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_TERMS_ACCEPTED) < 1) await getInstance().Ask();
    }

    protected override UiNode Build() => new PopupFrame("Account/terms_title", hasClose: false)
    {
        Gap = 12,
        Content =
        [
            new Emblem("icons/features/quest"),
            new Label("Account/terms_about", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 4) },
            new Row(gap: 8) { SettingRows.Terms(), SettingRows.Privacy() },
            new Button("btnAgree", Style.Green, "Account/agree") { Size = new(320, 84), Letters = Theme.Button.Sized(28), OnClick = ClickAgree },
        ],
    };

    void ClickAgree()
    {
        // Must come before Answer: AskOnce goes on after the answer and reads this value, and
        // would ask again if it were still 0.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_TERMS_ACCEPTED, 1);
        if (APIHelper.IsLoggedIn()) QZGameLog.LogAcceptTerm();
        else QZGameLog.LogAcceptTermFail();
        Answer(true);
    }
}
