/*
 * Announces a talent that has just been gained or raised, with its pennant, name, description and
 * bonus. Show opens the popup, writes the texts for the given upgrade and then starts the
 * staggered entrance motions; a tap on the backdrop hides it. The nodes are kept between showings,
 * so Show resets what the last one left behind.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the training has brought.</summary>
sealed class PopupUpgradeTalent : SingletonPopup<PopupUpgradeTalent>
{
    const float TapShownAfter = 1;

    readonly Banner banner = new("") { Anchor = At.Top, Position = new(0, 150) };
    readonly ItemUpgrade m_ItemUpgrade = new() { IsTouchable = false, Anchor = At.Middle, Position = new(0, -110) };
    readonly Label m_LbName = new("", Theme.Title.Sized(40).In(Theme.Gold)) { Width = 580, Align = At.Middle };
    readonly Label m_LbDesc = new("", Theme.Warm.Sized(23)) { Width = 540, Lines = 2, Align = At.Middle };
    readonly Label bonus = new("", Theme.Title.In(Theme.Lime)) { Width = 580, Align = At.Middle };
    readonly Label m_LbTapToContinue = new("Common/tap_to_continue", Theme.Warm.Sized(22)) { Anchor = At.Bottom, Position = new(0, -140) };

    public void Show(DBPlayerUpgrade playerUpgrade)
    {
        Show();
        string name = playerUpgrade.upgrade_name;
        // Level 1 means that the talent was just learnt, a higher level that it grew.
        banner.Text = playerUpgrade.level == 1 ? "Talent/new_talent" : "Talent/talent_grows";
        (m_LbName.Text, m_LbDesc.Text, bonus.Text) = ($"Talent/{name}", $"Talent/{name}_desc", ItemUpgrade.WriteBonus(name, playerUpgrade.level));
        // The pennant looks the level up in the player's data, while banner and bonus use
        // playerUpgrade, so the upgrade has to be stored before Show.
        m_ItemUpgrade.SetUpgrade(name);
        // Without this a second showing would begin at the 1.9 that the first ended on.
        m_ItemUpgrade.Scale = Vector2.Zero;
        m_ItemUpgrade.ScaleTo(1.9f, 0.4f, Ease.OutBack).InRealTime();
        m_LbName.PopIn(delay: 0.2f);
        bonus.PopIn(delay: 0.35f);
        // A quick tap can close the popup before the hint has appeared, so an unfinished fade is
        // stopped before a new wait begins.
        m_LbTapToContinue.StopMotions();
        m_LbTapToContinue.Alpha = 0;
        m_LbTapToContinue.Begin().Wait(TapShownAfter).FadeTo(1, 0.3f).InRealTime();
    }

    protected override UiNode Build() => new Backdrop(Theme.Night, Theme.Dusk, rays: 1100, glow: (620, Theme.Gold * 0.5f), focus: new(320, 520))
    {
        OnClick = Hide,
        Content =
        [
            banner, m_ItemUpgrade, new Column(gap: 14) { Anchor = At.Top, Position = new(0, 760), Content = [m_LbName, m_LbDesc, bonus] }, m_LbTapToContinue,
        ],
    };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPowerUp();
}
