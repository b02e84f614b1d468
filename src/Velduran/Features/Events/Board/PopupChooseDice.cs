/*
 * Asks for a face of the die and hands it back as the result of a task. A tap on a face only marks
 * it; the button then answers with the marked one. Closing the popup answers null, on which the
 * caller rolls nothing.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets a tester say what the die will show.</summary>
sealed class PopupChooseDice : AskingPopup<PopupChooseDice, int?>
{
    readonly Image[] outlines = [.. Enumerable.Range(0, MonopolyUtils.Faces).Select(static _ => new Image("ui/panel_row") { Stretch = Stretch.Both })];
    readonly Button choose = new("btnChoose", Style.Green, "MiniEvent/roll") { Size = new(260, 80), OnRefused = static () => Toast.showToast("MiniEvent/choose_face") };
    /// <summary>
    /// ChooseAsync does not clear it, so the face of the last time is still marked when the same
    /// popup opens again.
    /// </summary>
    int? chosen;

    protected override int? WhenClosed => null;

    /// <summary>None when it is closed without a choice.</summary>
    public static Task<int?> ChooseAsync()
    {
        getInstance().UpdateUI();
        return getInstance().Ask();
    }

    protected override UiNode Build()
    {
        // Reads the choice at the tap, not when the popup is built.
        choose.OnClick = () => Answer(chosen);
        return new PopupFrame("MiniEvent/choose_face", width: 560)
        {
            Gap = 16,
            Content = [new Grid(columns: 3, gap: 12) { Content = Enumerable.Range(1, MonopolyUtils.Faces).Select(FaceButton) }, choose],
        };
    }

    TouchArea FaceButton(int face)
    {
        var die = new MonopolyDie(pointsPerUnit: 95) { Anchor = At.Bottom, Position = new(0, -38) };
        die.Lie(face);
        return new($"btnFace{face}") { Size = new(150), OnClick = () => OnClickDice(face), Content = [outlines[face - 1], die] };
    }

    void OnClickDice(int face)
    {
        chosen = face;
        UpdateUI();
    }

    void UpdateUI()
    {
        // Faces count from 1 and outlines from 0, so face 4 gilds outlines[3]. Null equals no
        // number, which leaves all of them plain.
        foreach (var (index, outline) in outlines.Index()) outline.Show(index + 1 == chosen ? "ui/panel_row_gold" : "ui/panel_row");
        choose.IsOff = chosen == null;
    }
}
