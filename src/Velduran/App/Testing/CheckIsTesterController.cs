using Velduran.Engine;

namespace Velduran;

/// <summary>Counts the taps on what it lies on: four quick ones of a tester bring the test panel, or take it away.</summary>
sealed class CheckIsTesterController : Component
{
    const int Taps = 4;
    const float LongestPause = 2;

    int m_CountClickAva;
    double lastTap;

    public void OnClickAva()
    {
        if (!GameUtils.IsTester()) return;
        m_CountClickAva = Clock.RealNow - lastTap > LongestPause ? 1 : m_CountClickAva + 1;
        lastTap = Clock.RealNow;
        if (m_CountClickAva < Taps) return;
        m_CountClickAva = 0;
        UITestGame panel = UITestGame.getInstance();
        if (panel.Active) panel.Hide();
        else panel.Expand();
    }
}
