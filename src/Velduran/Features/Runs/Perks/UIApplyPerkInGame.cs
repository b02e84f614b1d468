/*
 * Fills a banner with the picture, title and text of one perk and lets the base class show it for
 * a given time; all callers share the single instance from getInstance.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Announces the perk that the run has just gained.</summary>
sealed class UIApplyPerkInGame : BattleBanner
{
    readonly PerkImage m_ImgPerk = new(76);
    readonly Label lbTitle = new("", Theme.Title.Sized(24).In(Theme.Gold)) { Stretch = Stretch.Width };
    readonly Label lbMsg = new("", Theme.Warm) { Stretch = Stretch.Width, Lines = 2 };

    public UIApplyPerkInGame() : base(nameof(UIApplyPerkInGame))
    {
        var words = new Column(gap: 0) { Stretch = Stretch.Width, Content = [lbTitle, lbMsg] };
        Plate = new("ui/panel_dark")
        {
            Size = new(480, 108), Anchor = At.Top, Position = new(0, 226),
            Content = [new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(Theme.Inset, 8), Content = [m_ImgPerk, words] }],
        };
    }

    public static UIApplyPerkInGame getInstance() => SingletonObject<UIApplyPerkInGame>.getInstance();

    /// <summary>
    /// Goes through Existing, so that hiding does not create a banner that was never shown.
    /// </summary>
    public static void ForceHide() => SingletonObject<UIApplyPerkInGame>.Existing?.Vanish();

    /// <param name="duration">0 or less until <see cref="ForceHide"/>.</param>
    public void Show(PerkModel perk, float duration)
    {
        m_ImgPerk.SetImage(perk.m_PerkName);
        lbTitle.Text = PerkUtils.TitleOf(perk);
        // The text is for the level the run holds now, so the perk should be added before this
        // call; one that is not owned is described at level 1.
        lbMsg.Text = PerkUtils.TextOf(perk, GameDataManager.getInstance().Owned(perk.m_PerkName)?.currentStacking ?? 1);
        Appear(duration);
    }
}
