/*
 * Keeps a draggable button on a canvas of its own and opens the test panel from it. The canvas
 * starts inactive, until Show or Expand wakes it; Hide closes the panel as well.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The testers' way in: a small button that floats over every scene and expands into the <see cref="PopupTestPanel"/>.</summary>
sealed class UITestGame : Canvas
{
    readonly DragableUI m_PanelCollapse = new("btnTestPanel")
    {
        Size = new(64, 68), Content = [new RoundButton("face", "icons/features/research", "Test", size: 64) { Face = "ui/btn_round_dark", IsTouchable = false }],
    };

    public UITestGame() : base(nameof(UITestGame), (int)PopupOrder.PopupShop)
    {
        Active = false;
        m_PanelCollapse.OnClick = Expand;
        Add(m_PanelCollapse);
    }

    public static UITestGame getInstance() => SingletonObject<UITestGame>.getInstance();

    public void Show() => Active = true;

    public void Hide()
    {
        Collapse();
        Active = false;
    }

    public void Expand()
    {
        Show();
        PopupTestPanel.getInstance().Show();
    }

    /// <summary>
    /// Goes through Existing, so with no panel there is nothing to do.
    /// </summary>
    public static void Collapse() => PopupTestPanel.Existing?.Hide();

    /// <summary>
    /// Read from the panel in each frame, so the button returns however the panel was closed.
    /// </summary>
    protected override void EveryFrame() => m_PanelCollapse.Active = PopupTestPanel.Existing is not { IsShown: true };
}
