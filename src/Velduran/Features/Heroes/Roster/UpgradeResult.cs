/*
 * Shows full-screen pages that tell what a hero or an item gained with a new level. A subclass
 * fills its Subject first and then calls Present with a name and the gains; Present asks the
 * popup's question, writes the rows and starts the entrance motions. The task it returns belongs
 * to that question, which a tap on the backdrop answers with true, so a caller can await the
 * player.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The page after something has risen a level: it stands in the light over what it has gained, until a tap.</summary>
abstract class UpgradeResult<T>() : AskingPopup<T, bool>(PopupOrder.Noti) where T : UpgradeResult<T>, new()
{
    const float TapShownAfter = 0.15f;

    readonly Banner banner = new("Common/level_up") { Position = new(60, 130) };
    readonly Label m_LbName = new("", Theme.Title.Sized(36)) { Position = new(40, 724), Size = new(560, 50), Align = At.Middle };
    readonly Column m_LayoutStat = new(gap: 8) { Position = new(70, 796), Width = 500, IsTouchable = false };
    readonly Label m_LbTapToContinue = new("Common/tap_to_continue", Theme.Title.Sized(26)) { Position = new(0, 1090), Width = 640, Align = At.Middle };

    protected readonly record struct Gain(string Icon, string Name, double Before, double After);

    /// <summary>What has risen.</summary>
    protected abstract UiNode Subject { get; }

    protected override bool WhenClosed => false;

    protected override UiNode Build()
    {
        m_LbTapToContinue.Add(new AnimBlink { min_opacity = 0.6f });
        var place = new UiNode { Position = new(120, 330), Size = new(400, 380), Align = At.Middle, IsTouchable = false, Content = [Subject] };
        return new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 530))
        {
            OnClick = () => Answer(true), Content = [banner, place, m_LbName, m_LayoutStat, m_LbTapToContinue],
        };
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundRunLevelUp();

    protected Task Present(string name, params Gain[] gains)
    {
        // The task is kept here and returned last, so the caller waits for the tap and not for the
        // motions below.
        Task closed = Ask();
        m_LbName.Text = name;
        m_LayoutStat.Fill(gains, static (StatsItem row, Gain gain) => row.SetStat(gain.Icon, gain.Name, Write(gain)));
        // The rows must be filled before this, as they join the sequence as children of the
        // column. Each part starts 0.08 seconds after the one before: banner at 0, subject at
        // 0.08, then rows at 0.16, 0.24 and 0.32 for a hero's three gains.
        foreach ((int place, UiNode part) in ((UiNode[])[banner, Subject, .. m_LayoutStat.Children.OfType<UiNode>()]).Index()) part.PopIn(0.08f * place);
        m_LbTapToContinue.Active = false;
        // The wait runs on the name label while the hint is switched off. It holds back the hint
        // alone: the backdrop has its click handler from Build on.
        m_LbName.Begin().Wait(TapShownAfter).Call(() => m_LbTapToContinue.Active = true).InRealTime();
        return closed;
    }

    /// <summary>
    /// The rise is added in green when there is one: 9 to 10 gives 10 followed by +1, while 10 to
    /// 10 gives a plain 10.
    /// </summary>
    static string Write(Gain gain) => Readable.Short(gain.After) + (gain.After > gain.Before ? $"  <color=#2f8a2c>+{Readable.Short(gain.After - gain.Before)}</color>" : "");
}

/// <summary>A hero has risen.</summary>
sealed class PopupUpgradeHeroResult : UpgradeResult<PopupUpgradeHeroResult>
{
    readonly AnimHeroUI m_Anim = new(pointsPerUnit: 210) { Size = new(400, 380) };

    protected override UiNode Subject => m_Anim;

    /// <param name="curHero">Both with the stats that they have in battle.</param>
    public Task Show(HeroModel curHero, HeroModel oldHero)
    {
        m_Anim.ShowOwnHero(curHero.m_NameCode, appear: true);
        // Battle stats are cut to whole numbers before they are compared, so that the rise fits
        // the two figures: 10.9 to 11.2 reads as 11 with +1, not +0.3.
        return Present("Hero/" + curHero.m_NameCode,
            new("ui/arrow_up", "Common/level", oldHero.m_Level, curHero.m_Level),
            new("icons/stats/ATK", "Stats/ATK", Math.Floor(oldHero.m_Dmg), Math.Floor(curHero.m_Dmg)),
            new("icons/stats/HP", "Stats/HP", Math.Floor(oldHero.m_MaxHP), Math.Floor(curHero.m_MaxHP)));
    }
}

/// <summary>A single item has risen.</summary>
sealed class PopupUpgradeEquipmentResult : UpgradeResult<PopupUpgradeEquipmentResult>
{
    readonly BasicSlotItem m_ItemResult = new(240) { showLevelUp = false };

    protected override UiNode Subject => m_ItemResult;

    public Task Show(EquipmentModel equipment, int levelBefore)
    {
        // The model holds the new level by now, so the old one has to come in as levelBefore.
        m_ItemResult.SetEquipmentModel(equipment, equipment.m_Type);
        return Present("Equipment/" + equipment.m_NameCode, new Gain("ui/arrow_up", "Common/level", levelBefore, equipment.m_Level));
    }
}
