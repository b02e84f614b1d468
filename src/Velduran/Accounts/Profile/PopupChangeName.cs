/*
 * Asks for a new name, shows what it costs and hands it to OfflineLogic.CheckName. Show(Action?)
 * fills in the current name, price and rubies and keeps the callback that lets the opener redraw
 * the name. The button, the Enter key and a tap on the switched-off button all end in
 * OnClickUpdate, which either calls Refuse or closes the popup and reports success. Pencil makes
 * the button that other screens use to open it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The player takes a name: the first for nothing, every later one for rubies.</summary>
sealed class PopupChangeName : SingletonPopup<PopupChangeName>
{
    readonly TextField txtName = new("txtName", "Account/name_hint") { Stretch = Stretch.Width, Width = float.NaN, Height = 72, MostCharacters = 16 };
    readonly Label txtRuby = new("", Theme.RowTitle);
    readonly Button btnRename = new("btnRename", Style.Green) { Size = new(262, 74) };
    Action? onNameChange;

    /// <summary>The button that opens it, for the upper right corner of where the name stands.</summary>
    public static Button Pencil(Action onNameChange) => new("btnChangeName", Style.Blue, icon: "ui/pencil")
    {
        Size = new(72, 68), Anchor = At.UpperRight, Position = new(-12, 12), Letters = Theme.Button.Sized(32), OnClick = () => getInstance().Show(onNameChange),
    };

    /// <summary>Says what is wrong with a name, and lets the player write on.</summary>
    public static void Refuse(TextField field, int error_code)
    {
        field.Shake();
        field.Focus();
        // The switch binds tighter than the plus, so the ending is chosen first and then joined
        // on: NAME_TOO_LONG gives Home/change_name_too_long. Any code not listed ends in
        // ruby_sufficient.
        Toast.showToast("Home/change_name_" + error_code switch
        {
            ErrorCode.NAME_EMPTY => "empty",
            ErrorCode.NAME_TOO_SHORT => "too_short",
            ErrorCode.NAME_TOO_LONG => "too_long",
            ErrorCode.NAME_SPECIAL_CHARACTER => "special_character",
            ErrorCode.NAME_UNCHANGED => "remain",
            _ => "ruby_sufficient",
        });
    }

    public void Show(Action? onNameChange)
    {
        Show();
        // Replaced at every opening, null included, so a callback from an earlier opener is not
        // called again.
        this.onNameChange = onNameChange;
        (int price, double ruby) = (OfflineLogic.NamePrice, DBHelper.GetGameData()?.ruby ?? 0);
        txtName.Text = DBHelper.GetPlayer()?.username ?? "";
        txtName.Focus();
        txtRuby.Text = Readable.Number(ruby);
        (btnRename.Text, btnRename.Icon) = price > 0 ? (Readable.Number(price), "icons/currency/ruby") : ("Common/free", "");
        // With a price of 100 and 60 rubies the button is off; at exactly 100 it is on. A missing
        // record counts as 0 rubies, which is still enough while the name is free.
        btnRename.IsOff = ruby < price;
    }

    protected override UiNode Build()
    {
        // OnRefused leads to the same check, so a tap without enough rubies gets an explanation
        // instead of silence.
        txtName.OnEnter = btnRename.OnClick = btnRename.OnRefused = OnClickUpdate;
        return new PopupFrame("Home/change_name_title", width: 540)
        {
            Gap = 12,
            Content =
            [
                new Label("Account/name_about", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(8, 4) },
                txtName,
                new Label("Account/name_rules", Theme.Note) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
                btnRename,
                new Row(gap: 6) { new Label("Account/you_have", Theme.Note), new Image("icons/currency/ruby") { Size = new(30) }, txtRuby },
            ],
        };
    }

    void OnClickUpdate()
    {
        if (!IsShown) return; // the keys still reach it while it fades
        if (OfflineLogic.CheckName(txtName.Text) is { success: not 1 } refusal)
        {
            Refuse(txtName, refusal.error_code);
            return;
        }
        // Hiding comes before the rest, so that a second Enter during the fade stops at the
        // IsShown test and does not submit the name again.
        Hide();
        Claiming.TellPaid();
        onNameChange?.Invoke();
        Toast.showToast("Home/change_name_success");
    }
}
