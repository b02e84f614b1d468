/*
 * Fills a profile popup from the player and game data that DBHelper holds at the moment of
 * showing. Show sets name, avatar, level and an empty medal list on the nodes that Build lays out.
 * ShowMedals swaps the medal cells for those of another list, and a click on a cell ends in
 * SelectMedal, which opens the medal's details or hands its id to changeMedal. The pencil gets
 * ShowName as its callback, so the name can be read again without showing the whole popup anew.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The account's level, experience and medals. Nothing earns those, so no player's way leads here.</summary>
sealed class PopupUserProfile : SingletonPopup<PopupUserProfile>
{
    readonly Avatar avatar = new(size: 120) { Anchor = At.Left, Position = new(24, -6) };
    readonly Label txtProfileName = new("", Theme.Title.AsTyped()) { Position = new(164, 28), Width = 270 };
    readonly FillBar fillBar = new(Style.Blue) { Size = new(344, 38), Position = new(164, 108) };
    readonly Grid m_GridList = new(columns: 4, gap: 12);
    readonly Label noMedals = new("Account/no_medals", Theme.Note) { Margin = new(0, 16) };
    readonly Button btnLogout = new("btnLogout", Style.Red, "Account/log_out") { Size = new(262, 74), OnClick = static () => SignOut.LogOut().Forget() };

    /// <summary>Hears the id of a medal that the player has chosen.</summary>
    public Action<int>? changeMedal { get; set; }

    public override void Show()
    {
        base.Show();
        ShowName();
        avatar.LoadAvatar(DBHelper.GetPlayer()?.avatar ?? "");
        // Without game data the level and the bar are left as they were.
        if (DBHelper.GetGameData() is { } record) ShowLevel(record);
        ShowMedals([]);
        btnLogout.Active = Constants.TEST_MODE;
    }

    public void ShowMedals(IReadOnlyList<PlayerMedalModel> medals)
    {
        (m_GridList.Active, noMedals.Active) = (medals.Count > 0, medals.Count == 0);
        m_GridList.Fill(medals, (MedalItem cell, PlayerMedalModel medal) =>
        {
            cell.SetMedal(medal);
            cell.OnClickMedal = chosen => SelectMedal(cell, chosen);
        });
    }

    protected override UiNode Build() => new PopupFrame("Account/profile")
    {
        Gap = 10,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 180, RaysAt = At.Left, Content = [avatar, txtProfileName, fillBar, PopupChangeName.Pencil(ShowName)] },
            new Label("Account/medals", Theme.RowTitle.Sized(23)),
            m_GridList,
            noMedals,
            new FBUserUI(),
            btnLogout,
        ],
    };

    void ShowName() => txtProfileName.Text = DBHelper.GetPlayer()?.username ?? "";

    void ShowLevel(DBGameData record)
    {
        // The level counts as at least 1 for the curve, and the result as at least 1, so the
        // division below cannot be by zero. With 200 needed, 199 exp gives 99.5 and reads 99%; 300
        // exp would read 150%, as the text has no upper limit.
        double needed = Math.Max(1, Math.Floor(MyUtils.fnExpRequire.Evaluate(Math.Max(1, record.level))));
        avatar.ShowLevel(record.level);
        fillBar.SetValue(record.exp, needed, $"{Math.Floor(record.exp * 100 / needed)}%");
    }

    void SelectMedal(MedalItem cell, PlayerMedalModel medal)
    {
        // A locked medal only explains itself: changeMedal does not hear of it.
        if (!medal.isUnlocked)
        {
            PopupMedalInfo.getInstance().Show(medal);
            return;
        }
        cell.Swell(1.15f);
        changeMedal?.Invoke(medal.medalId);
    }
}
