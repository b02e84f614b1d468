using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The name of the game, how far it has come with its preparations, and something to read meanwhile.</summary>
sealed class SplashScreen : Canvas
{
    const int Tips = 10;
    const float TipSeconds = 4, FadeSeconds = 0.2f;

    /// <summary>Parts of the bar a second and a frame: it never jumps, not even while the computer is still busy.</summary>
    const float Fastest = 1.1f, MostAtOnce = 0.05f;

    static readonly Color shade = new Color(0x2a, 0x1a, 0x2e) * 0.95f;

    readonly Bar bar = new(Style.Yellow) { Size = new(480, 42), Anchor = At.Bottom, Position = new(0, -152), Letters = Theme.Amount.Sized(22) };
    readonly Label tip = new("", Theme.Warm.Sized(20)) { Stretch = Stretch.Width, Height = 34, Margin = new(30, 0), Anchor = At.Bottom, Position = new(0, -93), Align = At.Middle };
    readonly Image logo = new("ui/logo") { Width = 580, Anchor = At.Top };

    public SplashScreen() : base("splash")
    {
        Add(new Rays(900, 0.3f) { Anchor = At.Top, Position = new(0, -220) });
        Add(new Area(Color.Transparent, shade) { Stretch = Stretch.Width, Height = 290, Anchor = At.LowerLeft });
        Add(logo);
        Add(bar);
        Add(tip);
    }

    /// <summary>From 0 to 1; the bar follows at its own pace.</summary>
    public float Progress { get; set; }

    public bool IsFull => bar.Part >= 1;

    protected override void Enabled()
    {
        base.Enabled();
        logo.Position = new(0, -300);
        logo.MoveTo(new(0, 120), 0.8f, Ease.OutBounce);
        Start(ChangeTips());
    }

    protected override void EveryFrame()
    {
        bar.Part = Math.Min(Progress, bar.Part + Math.Min(MostAtOnce, Fastest * Clock.RealDelta));
        bar.Write($"{bar.Part * 100:0}%");
    }

    IEnumerator<Wait> ChangeTips()
    {
        while (true)
        {
            tip.Text = $"Default/loading_tip_{Random.Shared.Next(Tips) + 1}";
            tip.Alpha = 0;
            tip.FadeTo(1, FadeSeconds).Wait(TipSeconds - 2 * FadeSeconds).Then.FadeTo(0, FadeSeconds).InRealTime();
            yield return Wait.RealSeconds(TipSeconds);
        }
    }
}
