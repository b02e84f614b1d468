/*
 * Shows a line of the knight's speech over a darkened screen, with a button to go on and one to
 * skip. Show restarts the timers of both buttons through Begin and After, which the base class
 * provides along with Next and Skip.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The knight has something to say, and waits until the player has read it.</summary>
sealed class PopupTutorialDialog : InsistingTutorial<PopupTutorialDialog>
{
    const string Speaker = "Knight", PlayerName = "@player_name@";

    readonly Label txtDialog = new("", Theme.RowTitle) { Name = nameof(txtDialog), Stretch = Stretch.Width, Lines = 4 };
    readonly Button btnNext = new("btnNext", Style.Green, "Common/next") { Size = new(190, 70), Anchor = At.LowerRight };

    public void Show(string msg, bool canSkip)
    {
        // Has to come first: it stops all running routines, and would also stop the wait for the
        // next button if that were started earlier.
        Begin(canSkip);
        // Without a player the new value is null, and Replace then simply removes the placeholder.
        txtDialog.Text = msg.Replace(PlayerName, DBHelper.GetPlayer()?.username);
        // Hidden before After is called, because a wait of 0 runs ShowNextButton at once, and
        // hiding it afterwards would leave the player without it.
        btnNext.Active = false;
        After(MyFirebase.GetRemoteConfigInt(MyFirebase.TIME_TUTORIAL_NEXT, 0), ShowNextButton);
    }

    protected override UiNode Build()
    {
        btnNext.OnClick = Next;
        var imgCharacter = new AnimHeroUI(pointsPerUnit: 150) { Size = new(300), Anchor = At.LowerLeft, Position = new(0, -390) };
        imgCharacter.ShowAnimHero(Speaker);
        var plate = new Panel("ui/panel")
        {
            Stretch = Stretch.Width, Height = 270, Anchor = At.LowerLeft, Margin = new(Theme.Edge, 0, Theme.Edge, 140), Padding = new(32, 26, 28, 30),
            Content = [new Column(Theme.Gap) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [new Label("Hero/" + Speaker, Theme.Gain.Sized(24)), txtDialog] }, btnNext],
        };
        return new UiNode { Stretch = Stretch.Both, Blocks = true, Content = [new Area(Theme.Dimmer) { Stretch = Stretch.Both }, imgCharacter, plate, btnSkip] };
    }

    void ShowNextButton()
    {
        (btnNext.Active, btnNext.Scale) = (true, new(1.5f));
        btnNext.ScaleTo(1, 0.4f).InRealTime();
    }
}
