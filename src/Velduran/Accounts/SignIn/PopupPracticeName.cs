/*
 * Asks for a name and returns it as a task, or null when the popup is closed. Show empties and
 * focuses the field each time, and the button and the field's OnEnter share SignIn, so both ways
 * pass the same check.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All that the practice provider wants to know.</summary>
sealed class PopupPracticeName : AskingPopup<PopupPracticeName, string?>
{
    readonly TextField txtName = new("txtName", "Account/name_hint") { Stretch = Stretch.Width, Width = float.NaN, Height = 72, MostCharacters = 12 };

    protected override string? WhenClosed => null;

    public static Task<string?> ShowAsync() => getInstance().Ask();

    public override void Show()
    {
        base.Show();
        txtName.Text = "";
        txtName.Focus();
    }

    protected override UiNode Build() => new PopupFrame("Account/provider_Practice", width: 540)
    {
        Gap = 12,
        Content =
        [
            new Label("Account/practice_name", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 4) },
            txtName,
            new Button("btnSignIn", Style.Green, "Account/sign_in") { Size = new(262, 74), OnClick = txtName.OnEnter = SignIn },
        ],
    };

    void SignIn()
    {
        // A refused name goes back to the field with its code and leaves the question open, so the
        // caller only gets a name that passed or null.
        if (OfflineLogic.ValidateName(txtName.Text, currentName: "") is (false, var code)) PopupChangeName.Refuse(txtName, code);
        else Answer(txtName.Text);
    }
}
