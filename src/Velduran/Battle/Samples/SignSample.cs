/*
 * Shows a battle's bars, markers, floating text and fire on a field that stands still. The fixed
 * parts are placed on the first frame; the Show routine then adds the orc that burns and the line
 * to it, and afterwards sets new values every 2.5 seconds without end. The charge bar runs apart
 * from those rounds, on the clock.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All that is drawn in a battle to tell the player something, again and again.</summary>
sealed class SignSample() : BattleSample(Fighter())
{
    const float Every = 2.5f;

    public static readonly Sample Sample = new("signs", () => new SignSample());

    public static readonly BackRoom Room = new(Wing.Battle, "Signs and markers", Sample);

    readonly BloodBar health = new(PlayTeam.Team_A);
    readonly CooldownBar charge = new();
    readonly EXPBar experience = new() { Stretch = Stretch.Width, Margin = new(40, 200, 40, 0) };
    readonly DamFX fire = new(SkillStreams.Embers);

    protected override void FirstFrame()
    {
        game.STAND_STILL = true;
        Put(health, new(-2, 3));
        Put(charge, new(-2, 2.4f));
        Put(new DrawCircle { m_Radius = 1.6f, m_Width = 0.08f, Color = Theme.Gold }, new(5, 0.8f));
        Overlay.Add(experience);
        Start(Show());
    }

    /// <summary>
    /// The remainder runs from 0 up to 1 every 2.5 seconds: at 6 seconds, 2.4 gives 0.4.
    /// </summary>
    protected override void EveryFrame() => charge.SetValue(Clock.Now / Every % 1);

    static EnemyController Stand(float x) => Prefabs.SpawnEnemy(Monster(EnemyNameCode.orc1, hp: 1e6), new(x, 0));

    IEnumerator<Wait> Show()
    {
        EnemyController burning = Stand(5);
        burning.Node.Add(fire.Node);
        Add(new LineController { m_PointStart = health.Node, m_PointEnd = burning.Node });
        MarkWhatIsUnseen();
        health.Show();
        health.SetShowHp(true);
        // Rounds go 1, 2, 3, 1: life 0.75, 0.5, 0.25, and experience a third, two thirds, full.
        for (int round = 1; ; round = round % 3 + 1)
        {
            health.SetValue(1 - round / 4f, trails: true);
            health.SetHpValue(20_000 * health.m_Value);
            experience.SetValue(round / 3f);
            fire.StartDamFX(burning, new(DamEffect.None, m_EffectTime: 2, m_EffectValue: 0.2f, m_Value: 100));
            TextEffect.Spawn("Level up!", new(2, 1), Theme.Gold, scale: 1, timeLive: 1);
            UIFight.getInstance().Show(onFinish: null);
            yield return Wait.Seconds(Every);
        }
    }

    /// <summary>
    /// Both targets stand far off, the orc at x 30 and the second hero at y 30, so that the markers
    /// point to someone out of sight.
    /// </summary>
    void MarkWhatIsUnseen()
    {
        EnemyController far = Stand(30);
        Put(new EnemyPos(), default).SetEnemy(far);
        WarningPos warning = Put(new WarningPos(), default);
        warning.SetEnemy(far);
        warning.ShowWarning(new(3, 0));

        var lost = new HeroController(Fighter());
        lost.Node.Active = false;
        Put(new HeroPos(), default).SetHero(Put(lost, new(2, 30)));
    }
}
