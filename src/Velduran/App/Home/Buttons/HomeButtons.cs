using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The buttons over the battle. They keep to the sky, so that the fight stays in clear view, and close up upwards.</summary>
sealed class HomeButtons : UiNode
{
    const float ColumnsTop = 108, PlatesTop = 200, MenuTop = 296, Gap = 14;

    static readonly Vector2 outLeft = new(-480, 0), outRight = new(200, 0);

    readonly Dictionary<HomePlace, RoundButton> round = [];
    readonly Dictionary<HomePlace, NoticeType?> waitingInMenu = [];
    readonly RoundButton btnMenu = new("btnMenu", "icons/features/menu", "Home/menu") { OnClick = PopupMainMenu.Open };
    readonly OfferButton offers = new();
    readonly IconPlate plate = new(HomePlace.Blessings) { Active = false };
    readonly UiNode left;
    readonly UiNode right;

    /// <param name="quest">Stands among them.</param>
    public HomeButtons(UiNode quest)
    {
        Stretch = Stretch.Both;
        left = new()
        {
            Stretch = Stretch.Both,
            Content =
            [
                new Row(Theme.Gap) { Position = new(Theme.Edge, PlatesTop), Content = [quest, plate] },
                new Row(Gap) { Position = new(Theme.Edge, MenuTop), Content = [btnMenu, offers] },
            ],
        };
        var columns = new Row(Gap)
        {
            Anchor = At.UpperRight, Position = new(-Theme.Edge, ColumnsTop), Align = At.Top,
            Content = [ColumnOf(HomeArea.Running, "ui/btn_round_dark"), ColumnOf(HomeArea.Daily, "ui/btn_round")],
        };
        right = new() { Stretch = Stretch.Both, Content = [columns] };
        Compose(left, right);
    }

    /// <summary>They make room for a dungeon, but for no boss: he comes too often.</summary>
    public bool AreIn { get; private set; } = true;

    public void SlideIn(bool isShown)
    {
        AreIn = isShown;
        left.SlideTo(isShown ? Vector2.Zero : outLeft);
        right.SlideTo(isShown ? Vector2.Zero : outRight);
    }

    /// <summary>Brings its button up to date; for a tile of the menu, the sign on the menu's.</summary>
    public void Show(HomeFeature entry)
    {
        HomePlace place = entry.Place!;
        if (place.ShortText != null) offers.Show(entry);
        if (place.IsInMenu) ShowOnMenu(place, entry.Waiting);
        else if (place.Area == HomeArea.Plate) plate.Show(entry);
        else ShowRound(round[place], entry);
    }

    /// <summary>What the player taps on first to get there.</summary>
    public UiNode ButtonOf(HomePlace place) => place.IsInMenu ? btnMenu : place.Area == HomeArea.Plate ? plate : round[place];

    Column ColumnOf(HomeArea area, string face)
    {
        var column = new Column(Gap);
        foreach (HomePlace place in HomePlace.In(area))
        {
            HomeFeature entry = HomeFeatures.At(place);
            column.Add(round[place] = new(place.Name, place.Icon, place.Text) { Face = face, Active = false, OnClick = entry.Click });
            if (entry.SecondsLeft is { } left) round[place].CountDown(left);
        }
        return column;
    }

    static void ShowRound(RoundButton button, HomeFeature entry)
    {
        button.Active = entry.IsOpen;
        if (!button.Active) return;
        button.WebIcon = entry.WebIcon?.Invoke() ?? "";
        if (button.WebIcon == "") button.Icon = entry.IconNow;
        if (entry.SecondsLeft == null) button.Text = entry.TextNow;
        button.ShowNotice(entry.Notice());
    }

    /// <summary>What can be had at once goes before what takes a video.</summary>
    void ShowOnMenu(HomePlace place, NoticeType? waiting)
    {
        waitingInMenu[place] = waiting;
        btnMenu.ShowNotice(!PopupMainMenu.IsUnlocked ? null
            : waitingInMenu.ContainsValue(NoticeType.Notice) ? NoticeType.Notice
            : waitingInMenu.ContainsValue(NoticeType.Ads) ? NoticeType.Ads : null);
    }
}
