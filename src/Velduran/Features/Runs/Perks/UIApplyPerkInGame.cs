using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Announces over the land what the run has just gained. It lives in game time, so it waits for the battle.</summary>
sealed class UIApplyPerkInGame : Canvas
{
    const float ScaleSeconds = 0.15f;

    readonly PerkImage m_ImgPerk = new(76);
    readonly Label lbTitle = new("", Theme.Title.Sized(24).In(Theme.Gold)) { Stretch = Stretch.Width };
    readonly Label lbMsg = new("", Theme.Warm) { Stretch = Stretch.Width, Lines = 2 };
    readonly Panel banner;

    public UIApplyPerkInGame() : base(nameof(UIApplyPerkInGame), (int)PopupOrder.FullScreen - 1)
    {
        (IsTouchable, Active) = (false, false);
        var words = new Column(gap: 0) { Stretch = Stretch.Width, Content = [lbTitle, lbMsg] };
        Add(banner = new("ui/panel_dark")
        {
            Size = new(480, 108), Anchor = At.Top, Position = new(0, 226),
            Content = [new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(Theme.Inset, 8), Content = [m_ImgPerk, words] }],
        });
    }

    public static UIApplyPerkInGame getInstance() => SingletonObject<UIApplyPerkInGame>.getInstance();

    public static void ForceHide()
    {
        if (SingletonObject<UIApplyPerkInGame>.Existing is not { } shown) return;
        shown.banner.StopMotions();
        shown.Active = false;
    }

    /// <param name="duration">0 or less until <see cref="ForceHide"/>.</param>
    public void Show(PerkModel perk, float duration)
    {
        m_ImgPerk.SetImage(perk.m_PerkName);
        lbTitle.Text = PerkUtils.TitleOf(perk);
        lbMsg.Text = PerkUtils.TextOf(perk, GameDataManager.getInstance().Owned(perk.m_PerkName)?.currentStacking ?? 1);
        banner.StopMotions();
        (Active, banner.Scale) = (true, Vector2.Zero);
        Motion motion = banner.ScaleTo(1, ScaleSeconds, Ease.OutBack);
        if (duration > 0) motion.Then.Wait(duration).Then.ScaleTo(0, ScaleSeconds).Then.Call(ForceHide);
    }
}
