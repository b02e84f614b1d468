using Velduran.Engine;

namespace Velduran;

/// <summary>Shows a player who steers the hero by hand how to walk, until the first step is taken.</summary>
sealed class PopupIngameTutorial : Canvas
{
    const float BubbleSeconds = 5, AboveStick = 280;

    HeroController? hero;
    Action? m_OnHide;

    public PopupIngameTutorial() : base(nameof(PopupIngameTutorial), (int)PopupOrder.Transparent)
    {
        (IsTouchable, Active) = (false, false);
        var words = new Label("Default/tut_move", Theme.RowTitle);
        words.Add(new AnimBlink());
        Add(new Panel("ui/panel_row") { Anchor = At.LowerLeft, Position = new(40, -AboveStick), Padding = new(26, 18, 26, 24), Content = [words] });
    }

    public static PopupIngameTutorial getInstance() => SingletonObject<PopupIngameTutorial>.getInstance();

    /// <param name="onHide">Called when it is over, unless the battle is over too.</param>
    public void Show(HeroController hero, Action? onHide)
    {
        this.hero?.m_OnStartMove -= Hide;
        (this.hero, m_OnHide, Active) = (hero, onHide, true);
        hero.m_OnStartMove += Hide;
        hero.StartControl();
        hero.m_CooldownBar?.Hide();
        QZGameLog.LogEvent("tut_move_show");
    }

    public void Hide()
    {
        if (hero is not { } learner) return;
        (hero, Active) = (null, false);
        learner.m_OnStartMove -= Hide;
        learner.m_CooldownBar?.Show();
        if (learner.IsAwake) learner.ShowTextBubbleTutorial(TutorialItem.EXP, BubbleSeconds);
        QZGameLog.LogEvent("tut_move_hide");
        if (learner.IsAwake && !InGameBase.IsDecided) m_OnHide?.Invoke();
    }

    /// <summary>It does not outlast the hero's scene.</summary>
    protected override void EveryFrame()
    {
        if (!hero.Exists()) Hide();
    }
}
