/*
 * Checks the two insisting parts of the tutorial: a mask that lets just one button be pressed, and
 * a dialog that offers a way out after a while. Both run on a bare stage with simulated time, and
 * the second test needs a player record for the name and the finished lessons.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class InsistingTutorialTests : ScreenTest
{
    [Fact]
    public void Only_the_lit_button_answers_wherever_it_goes()
    {
        var pressed = new List<string>();
        Button Make(string name, float y) => new(name, Style.Green, name) { Position = new(100, y), Size = new(200, 80), OnClick = () => pressed.Add(name) };
        Button lit = Make("lit", 300), other = Make("other", 500);
        stage.Open(new Canvas("page") { lit, other });
        PopupTutorialMask2 mask = PopupTutorialMask2.getInstance();
        mask.ShowDelay("lit", canSkip: false);
        Wait(0.5f);
        // Moves the button after the mask has settled on it, so an opening left at the old place
        // would fail.
        lit.Position = new(300, 800);
        Wait(0.1f);

        // The other button goes first: its tap must be swallowed and leave the mask up. The tap on
        // the lit one then gets through and closes it.
        foreach (Button button in (Button[])[other, lit]) Finger.Tap(button.Place.Apply(button.Size / 2));
        Assert.Equal(["lit"], pressed);
        Assert.False(mask.IsShown);
    }

    [Fact]
    public void Whoever_has_waited_may_skip_and_what_follows_the_tutorial_still_comes()
    {
        OfflineMgr.InitData("");
        stage.Open(new Node(SceneConfig.SCENE_HOME));
        int finished = 0;
        Assert.True(TutorialMgr.ShowTutorial("Shop", onFinish: () => finished++));
        // Refused while the first tutorial runs. Had its callback been kept, finished would end at
        // 11 instead of 1.
        Assert.False(TutorialMgr.ShowTutorial("Defeat", onFinish: () => finished += 10));
        PopupTutorialDialog dialog = PopupTutorialDialog.getInstance();
        dialog.Show("@player_name@, look!", canSkip: false);
        Assert.Equal("Guest, look!", ((Label)dialog.Find("txtDialog")!).Text);
        // The skip button must appear between 4.8 s and 5.2 s, even though canSkip is false.
        Wait(4.8f);
        Assert.False(dialog.Find("btnSkip")!.Active);
        Wait(0.4f);

        ((Button)dialog.Find("btnSkip")!).Click();
        Assert.Equal((1, true, false), (finished, TutorialTrigger.IsTutorialOpened("UNLOCK_FEATURE_SHOP"), dialog.IsShown));
    }
}
