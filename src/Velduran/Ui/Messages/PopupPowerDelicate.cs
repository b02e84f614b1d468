using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Tells in passing how the hero's power has changed. What changes in quick succession is told once, at the end.</summary>
sealed class PopupPowerDelicate : Canvas
{
    const float Gathering = 0.25f, SlideSeconds = 0.3f, Duration = 1.5f;

    /// <summary>Its upper edge: from the top of the window, and from the bottom under a popup or a page, which stay free. Where a popup has its buttons there, it stands with the remarks.</summary>
    const float OverTheFight = 300, UnderPopups = 74, UnderCounters = 100;

    const double Noticeable = 1 / 100_000.0;

    readonly Label power = new("", Theme.Title.Sized(26)), change = new("", Theme.Title.Sized(20));
    readonly Image arrow = new("ui/triangle") { Size = new(22) };
    readonly Panel plate;
    double? shown;
    double now, quietUntil;
    DelayedCall telling;

    public PopupPowerDelicate() : base(nameof(PopupPowerDelicate), (int)PopupOrder.TransparentInfo3)
    {
        IsTouchable = false;
        plate = new("ui/panel_tooltip")
        {
            Padding = new(24, 8, 24, 12), Active = false,
            Content = [new Row(gap: 10) { Content = [new Image("icons/stats/ADVATK") { Size = new(40) }, power, arrow, change] }],
        };
        Add(new UiNode { Stretch = Stretch.Both, Align = At.Top, Content = [plate] });
    }

    /// <summary>From now on it listens.</summary>
    public static PopupPowerDelicate getInstance() => SingletonObject<PopupPowerDelicate>.getInstance();

    /// <summary>Leaves its place over the fight to something else for so much game time; what changes meanwhile is told afterwards.</summary>
    public void MakeWay(float seconds)
    {
        quietUntil = Clock.Now + seconds;
        if (IsOverTheFight) plate.Active = false;
    }

    static bool IsOverTheFight => PopupManager.getInstance().m_PopupShowCount == 0 && SceneHome.instance?.m_CurHomeSubScreen is null or HomeSubScreen.None;

    bool IsChangeUntold => Math.Abs(now - shown!.Value) >= Math.Max(1, shown.Value * Noticeable);

    protected override void Created() =>
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, OnHeroMainStatChanged);

    void OnHeroMainStatChanged(IReadOnlyDictionary<string, object>? data)
    {
        if (data == null) return;
        double before = Convert.ToDouble(data["old_power"]);
        now = Convert.ToDouble(data["power"]);
        if (data.GetValueOrDefault("noti") is false) shown += now - before;
        else OnUpdatePower(before);
    }

    void OnUpdatePower(double before)
    {
        shown ??= before > 0 ? before : now; // the first power that is known is no change
        if (IsChangeUntold) TellSoon();
    }

    void TellSoon()
    {
        CallFuncDelay.Cancel(telling);
        telling = CallFuncDelay.CallFunc(Gathering, realtime: true, () =>
        {
            if (UntoldPrize.IsHeld || RewardBurst.IsSeen || IsOverTheFight && Clock.Now < quietUntil) TellSoon();
            else if (IsChangeUntold) Tell(); // what was put off and on again meanwhile is none
        });
    }

    /// <summary>The change counts from what the player was told last, without what a battle has lent or taken back since.</summary>
    void Tell()
    {
        double gain = now - shown!.Value;
        shown = now;
        power.Text = Readable.Short(now);
        change.Text = Readable.Short(Math.Abs(gain));
        (change.Color, arrow.Rotation) = gain > 0 ? (Color.Lime, 90) : (Theme.Red, -90);
        arrow.Color = change.Color;

        CharacterBubbleChat.MakeWayFor(plate);
        Vector2 rest = new(0, IsOverTheFight ? OverTheFight : PopupManager.getInstance().Topmost?.HasToastsAbove == true ? UnderCounters : Height - UnderPopups);
        plate.StopMotions();
        (plate.Active, plate.Position, plate.Alpha) = (true, rest + new Vector2(0, 72), 0);
        plate.FadeTo(1, SlideSeconds / 2).InRealTime();
        plate.MoveTo(rest, SlideSeconds, Ease.OutCubic).Wait(Duration).Then.FadeTo(0, SlideSeconds / 2).Then.Call(() => plate.Active = false).InRealTime();
    }
}
