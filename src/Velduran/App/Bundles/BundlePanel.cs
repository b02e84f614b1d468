/*
 * Shows the name and percentage of an arriving bundle on one shared canvas. Each Show wakes it and
 * resets its silence; EveryFrame adds up real time and hides it after more than Afterglow without
 * a call, so a download must keep calling Show but need not close it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Over everything and in nobody's way: which bundle is coming. It goes when it hears no more of any.</summary>
sealed class BundlePanel : Canvas
{
    const float Afterglow = 0.1f;

    readonly Label m_LbBundleName = new("", Theme.Amount.Sized(20));
    readonly FillBar m_ImgProgress = new(Style.Yellow) { Size = new(320, 32), Letters = Theme.Amount.Sized(18) };
    float unheard;

    public BundlePanel() : base(nameof(BundlePanel), (int)PopupOrder.Loading) => Add(new Panel("ui/panel_tooltip")
    {
        Anchor = At.Top, Position = new(0, 16), Padding = new(22, 12, 22, 20), Blocks = false,
        Content = [new Column(gap: 6) { m_LbBundleName, m_ImgProgress }],
    });

    public static void Show(string bundle, float part)
    {
        BundlePanel panel = SingletonObject<BundlePanel>.getInstance();
        (panel.Active, panel.unheard, panel.m_ImgProgress.Part) = (true, 0, part);
        panel.m_LbBundleName.Write($"{LanguageUtils.GetLocalizeShort("package", LanguageCategory.Default)}: {bundle}");
        panel.m_ImgProgress.Write($"{part * 100:0.00}%");
    }

    protected override void EveryFrame()
    {
        // Tested before this frame's time is added, so one long frame cannot hide a panel that was
        // just shown.
        if (unheard > Afterglow) Active = false;
        unheard += Clock.RealDelta;
    }
}
