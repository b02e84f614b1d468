using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Who the boss is, how much of it is left, and the time that the hero has for it.</summary>
sealed class BossStatus : UiNode
{
    const float TrailAfter = 0.3f, HurryFrom = 5;

    readonly BattleController battle;
    readonly Label name = new("", Theme.Title.Sized(24)) { Stretch = Stretch.Width, Height = 32, Margin = new(88, 0, 12, 0), Align = At.Middle };
    readonly FillBar health = new(Style.Yellow) { Stretch = Stretch.Width, Height = 40, Margin = new(88, 0, 12, 0), Position = new(0, 32), Letters = Theme.Amount.Sized(21) };
    readonly FillBar clock = new(Style.Red) { Stretch = Stretch.Width, Height = 28, Margin = new(88, 0, 12, 0), Position = new(0, 86), Letters = Theme.Amount.Sized(17) };
    readonly Image clockIcon = new("ui/clock") { Size = new(42), Position = new(27, 79) };
    double all, left;
    float trailWaits;
    int secondsLeft;

    public BossStatus(BattleController battle)
    {
        this.battle = battle;
        (Stretch, Height) = (Stretch.Width, 114);
        Compose(name, health, new Image("ui/boss_skull") { Size = new(58), Position = new(18, 23) }, clock, clockIcon);
    }

    /// <summary>A new one is on its way.</summary>
    public void Show(EnemyNameCode boss)
    {
        name.Text = LanguageUtils.GetLocalizeShort(boss.ToString(), LanguageCategory.Enemy);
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
        EnemyController? boss = battle.listAliveEnemy.Count > 0 ? battle.listAliveEnemy[0] : null;
        if (boss != null) all = boss.m_EnemyData.m_HP;
        double now = boss?.m_HP ?? 0;
        if (all == 0) return;
        if (now != left)
        {
            (left, trailWaits) = (now, TrailAfter);
            health.Part = (float)(left / all);
            health.Write($"{Readable.Short(left)} / {Readable.Short(all)}");
        }
        trailWaits -= Clock.Delta;
        if (trailWaits <= 0) health.ShrinkTrail();
    }

    void ShowClock()
    {
        float left = battle.m_CurrentBossTime;
        clock.Part = battle.m_BossTime > 0 ? left / battle.m_BossTime : 0;
        clock.Write($"{left:0.0} s");
        if ((int)left == secondsLeft) return;
        secondsLeft = (int)left;
        SetClockWarning(left < HurryFrom);
        if (left is > 0 and < HurryFrom) Hurry();
    }

    void SetClockWarning(bool is_active) => clock.Letters = Theme.Amount.Sized(17).In(is_active ? Theme.Red : Color.White);

    void Hurry()
    {
        foreach (UiNode part in (ReadOnlySpan<UiNode>)[clock, clockIcon])
        {
            part.StopMotions();
            part.ScaleTo(part == clock ? 1.03f : 1.25f, 0.1f).Then.ScaleTo(1, 0.3f).InRealTime();
        }
    }
}
