using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Over the land while the game starts or begins anew: the logo, how far it is, and a tip to read meanwhile.</summary>
sealed class ScreenLoading : UiNode
{
    const int Tips = 10;
    const float TipSeconds = 4, TipFade = 0.2f;

    /// <summary>Parts of the bar a second and a frame: it never jumps, not even while the computer is still busy.</summary>
    const float Fastest = 1.1f, MostAtOnce = 0.05f;

    readonly Image logo = new("ui/logo") { Width = 580, Anchor = At.Top };
    readonly FillBar bar = new(Style.Yellow) { Size = new(480, 42), Anchor = At.Bottom, Position = new(0, -152), Letters = Theme.Amount.Sized(22) };
    readonly Label tip = new("", Theme.Warm.Sized(20)) { Width = 580, Anchor = At.Bottom, Position = new(0, -96), Align = At.Middle };

    public ScreenLoading()
    {
        Stretch = Stretch.Both;
        Compose(
            new Rays(900, alpha: 0.5f) { Anchor = At.Top, Position = new(0, -210) }, logo,
            new Area(Color.Transparent, Theme.Plum * 0.95f) { Stretch = Stretch.Width, Height = 290, Anchor = At.LowerLeft }, bar, tip);
    }

    /// <summary>From 0 to 1; the bar follows at its own pace.</summary>
    public float Progress { get; set; }

    public bool IsFull => bar.Part >= 1;

    protected override void EveryFrame()
    {
        bar.Part = Math.Min(Progress, bar.Part + Math.Min(MostAtOnce, Fastest * Clock.RealDelta));
        bar.Write($"{bar.Part * 100:0}%");
    }

    protected override void Created()
    {
        logo.Position = new(0, -260);
        logo.MoveTo(new(0, 120), 0.8f, Ease.OutBounce);
        Start(ShowTips());
    }

    IEnumerator<Wait> ShowTips()
    {
        for (int next = Random.Shared.Next(Tips); ; next++)
        {
            tip.Text = $"Default/loading_tip_{next % Tips + 1}";
            tip.FadeTo(1, TipFade).InRealTime();
            yield return Wait.RealSeconds(TipSeconds - TipFade);
            tip.FadeTo(0, TipFade).InRealTime();
            yield return Wait.RealSeconds(TipFade);
        }
    }
}
