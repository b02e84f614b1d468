/*
 * Draws the boss's name, health and countdown by polling the battle, so nothing has to report a
 * hit. Show resets the display for the next boss; from then on EveryFrame compares the first
 * living enemy's health and the battle's clock with the values last drawn. The health text and the
 * colour of the clock are touched when those values change, while the clock's text and the trail
 * behind the health bar move on from frame to frame.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Who the boss is, how much of it is left, and the time that the hero has for it, in the place of the waves.</summary>
sealed class BossStatus : UiNode
{
    const float TrailAfter = 0.3f, HurryFrom = 5;
    const float BarsLeft = 62, BarsWidth = 366, ClockWidth = 72;

    static readonly TextStyle clockLetters = Theme.Amount.Sized(19);

    readonly BattleController battle;
    readonly Label name = new("", Theme.Title.Sized(23)) { Size = new(BarsWidth - ClockWidth - 40, 32), Position = new(BarsLeft + 4, 0), Align = At.Left };
    readonly Image clockIcon = new("ui/clock") { Size = new(28), Position = new(BarsLeft + BarsWidth - ClockWidth - 28, 2) };
    readonly Label clock = new("", clockLetters) { Size = new(ClockWidth, 32), Position = new(BarsLeft + BarsWidth - ClockWidth, 0), Align = At.Middle };
    readonly FillBar health = new(Style.Yellow) { Size = new(BarsWidth, 34), Position = new(BarsLeft, 33), Letters = Theme.Amount.Sized(19) };
    readonly FillBar time = new(Style.Red) { Size = new(BarsWidth, 16), Position = new(BarsLeft, 70) };
    /// <summary>
    /// The full health stays 0 from Show until an enemy is alive, and ShowHealth leaves the bar
    /// full and without text until then.
    /// </summary>
    double all, left;
    float trailWaits;
    int secondsLeft;

    public BossStatus(BattleController battle)
    {
        this.battle = battle;
        Size = new(BarsLeft + BarsWidth, 86);
        Compose(name, clockIcon, clock, health, time, new Image("ui/boss_skull") { Size = new(56), Position = new(0, 26) });
    }

    /// <summary>A new one is on its way.</summary>
    public void Show(EnemyNameCode boss)
    {
        name.Text = $"Enemy/{boss}";
        (health.Part, health.Trail, all, left, secondsLeft) = (1, 1, 0, 0, int.MaxValue);
        health.Write($"");
        ShowClock();
    }

    protected override void EveryFrame()
    {
        ShowHealth();
        ShowClock();
    }

    void ShowHealth()
    {
        // With nobody alive the health counts as 0 while the full health is remembered, so a
        // fallen boss empties the bar.
        EnemyController? boss = battle.listAliveEnemy.Count > 0 ? battle.listAliveEnemy[0] : null;
        if (boss != null) all = boss.m_EnemyData.m_HP;
        double now = boss?.m_HP ?? 0;
        if (all == 0) return;
        if (now != left)
        {
            (left, trailWaits) = (now, TrailAfter);
            health.Part = (float)(left / all);
            health.Write($"{(left > 0 ? $"{Readable.Short(left)} / {Readable.Short(all)}" : "0")}"); // as over his head
        }
        // Each change of health sets the wait back to 0.3 s, so under quick hits the trail stands
        // still and shrinks after a pause.
        trailWaits -= Clock.Delta;
        if (trailWaits <= 0) health.ShrinkTrail();
    }

    void ShowClock()
    {
        float left = battle.m_CurrentBossTime;
        time.Part = battle.m_BossTime > 0 ? left / battle.m_BossTime : 0;
        clock.Write($"{left:0.0} s");
        // The cast drops the fraction: going from 5.0 to 4.9 turns 5 into 4, which colours the
        // clock red and gives the first pulse. Show sets secondsLeft to int.MaxValue, so a new
        // boss gets its colour afresh.
        if ((int)left == secondsLeft) return;
        secondsLeft = (int)left;
        SetClockWarning(left < HurryFrom);
        if (left is > 0 and < HurryFrom) Hurry();
    }

    void SetClockWarning(bool is_active) => clock.Style = clockLetters.In(is_active ? Theme.Red : Color.White);

    void Hurry()
    {
        foreach (UiNode part in (ReadOnlySpan<UiNode>)[time, clockIcon])
        {
            part.StopMotions();
            part.ScaleTo(part == time ? 1.03f : 1.25f, 0.1f).Then.ScaleTo(1, 0.3f).InRealTime();
        }
    }
}
