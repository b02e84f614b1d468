using Velduran.Engine;

namespace Velduran;

/// <summary>One of the controls that steer the hero: it flashes when it acts, and a hand can point it out.</summary>
class HeroControlBtn : UiNode
{
    const float BeckonSeconds = 0.45f;

    readonly Image m_BtnTut = new("ui/hand") { Anchor = At.Middle, Position = new(30, 44), Active = false };

    /// <param name="parts">What the player sees and touches, from the lowest up.</param>
    public HeroControlBtn(string name, params ReadOnlySpan<Node> parts) : base(name) => Compose([.. parts, m_BtnFX, m_BtnTut]);

    public ButtonFXController m_BtnFX { get; } = new();

    public void ShowTut()
    {
        m_BtnTut.StopMotions();
        (m_BtnTut.Active, m_BtnTut.Scale) = (true, new(1));
        if (m_BtnTut.IsAwake) m_BtnTut.ScaleTo(0.85f, BeckonSeconds).Repeat(swings: true).InRealTime();
    }

    public void HideTut()
    {
        m_BtnFX.DoAnimEnd();
        m_BtnTut.StopMotions();
        m_BtnTut.Active = false;
    }
}
