using Velduran.Engine;

namespace Velduran;

/// <summary>Whatever offers perks, whichever kind it is.</summary>
interface IPerkPopup
{
    /// <summary>Gone at once, and nobody is told.</summary>
    void ForceHide();
}

/// <summary>All popups that offer perks.</summary>
static class PerkPopups
{
    static List<Node> All => [.. GameSession.Current.Stage.Root.Children.Where(node => node is IPerkPopup)];

    public static void ForceHide() => All.ForEach(popup => ((IPerkPopup)popup).ForceHide());

    public static void ForceDestroy()
    {
        ForceHide();
        All.ForEach(popup => popup.Destroy());
    }
}

/// <summary>
/// Stops a run to offer perks, and draws them anew for a talent, a video or rubies. Nothing that clears the way to a page closes
/// it, and however it closes, the battle goes on.
/// </summary>
abstract class PopupPerk<T> : SingletonPopup<T>, IPerkPopup where T : PopupPerk<T>, new()
{
    /// <summary>While the cards come in, the finger may still be busy with the battle, or with the popup before.</summary>
    const float SpinSeconds = 0.35f;

    protected readonly GameDataManager run = GameDataManager.getInstance();

    /// <summary>What is on offer.</summary>
    protected List<PerkModel> m_ListPerks = [];

    Action? m_OnHide;
    Motion cardsComing;

    protected PopupPerk() => Add(new BattlePause());

    protected internal override bool isPopupCount => false;

    /// <summary>Its name in reports.</summary>
    protected virtual string m_PopupName => Name;

    protected virtual bool HasOffer => m_ListPerks.Count > 0;

    protected bool canClickPerk { get; private set; }

    /// <summary>For whoever builds it to place, or to leave out.</summary>
    protected RerollButtons layoutBtn => field ??= new(m_PopupName, ReRoll);

    static InGameManager Game => InGameManager.getInstance();

    /// <summary>False, and nothing has changed, outside of a run or when there is nothing to offer.</summary>
    public bool Show(Action? onHide)
    {
        if (!Game.IS_ON_GAME) return false;
        m_ListPerks = LoadPerks();
        if (!HasOffer) return false;
        m_OnHide = onHide;
        Show();
        Game.IS_SHOWING_POPUP_PERK = true;
        layoutBtn.Open();
        Deal();
        run.m_PerkSelectTimes++;
        QZGameLog.LogPerkOffer(QZGameLogCode.show_perk, m_ListPerks, rerolls: 0);
        return true;
    }

    public override void Hide()
    {
        if (!IsShown) return;
        base.Hide();
        Game.IS_SHOWING_POPUP_PERK = false;
        m_OnHide?.Invoke();
    }

    public void ForceHide()
    {
        m_OnHide = null;
        HideAtOnce();
    }

    /// <summary>What the player has seen already, or else a fresh draw.</summary>
    protected abstract List<PerkModel> LoadPerks();

    /// <summary>Shows <see cref="m_ListPerks"/>.</summary>
    protected abstract void UpdateUI();

    /// <summary>It is paid for already.</summary>
    protected virtual void ReRoll()
    {
        SoundConfig.getInstance().PlaySoundPerkMix();
        m_ListPerks = LoadPerks();
        Deal();
    }

    protected virtual void OnSpinStart() => canClickPerk = false;

    protected virtual void OnSpinEnd() => canClickPerk = true;

    /// <summary>The whole offer, as far as the run has places for it.</summary>
    protected void ClaimAllPerks()
    {
        m_ListPerks.ForEach(run.AddPerk);
        SoundConfig.getInstance().PlaySoundBuy();
        Hide();
    }

    protected void OnSelectPerk(PerkModel perk, bool hideOnSelect = true)
    {
        QZGameLog.LogSelectPerk(perk, m_ListPerks, layoutBtn.m_CountReRoll);
        SimpleLog.Log($"Perk chosen: {perk.m_NameCode}");
        run.AddPerk(perk);
        if (hideOnSelect) Hide();
    }

    /// <summary>What a page of cards stands on.</summary>
    protected static Backdrop NightSky(params UiNode[] content) =>
        new(Theme.Night, Theme.Night, rays: 1500, glow: (1300, Theme.Dusk), focus: new(320, 720), raysAlpha: 0.25f) { Content = content };

    void Deal()
    {
        OnSpinStart();
        UpdateUI();
        cardsComing.Stop();
        cardsComing = this.Begin().Wait(SpinSeconds).Then.Call(OnSpinEnd).InRealTime();
    }
}
