/*
 * Sets up a small battle scene in which bars, markers, texts and effects repeat without end. Open
 * places the component and most of its signs in the scene. On the first frame FirstFrame starts
 * the Show routine, which spawns the enemies and then renews the signs once per round, while
 * EveryFrame moves the cooldown bar by itself. The signs are fields because Open, Show and
 * EveryFrame work on the same objects.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>All that is drawn in a battle to tell the player something, again and again: <c>--open signs</c>.</summary>
sealed class SignSamples : Component
{
    /// <summary>
    /// Seconds per round. The cooldown bar uses it too, so one charge lasts as long as one round.
    /// </summary>
    const float Every = 2.5f;

    readonly BloodBar health = new(PlayTeam.Team_A);
    readonly CooldownBar charge = new();
    readonly EXPBar experience = new() { Stretch = Stretch.Width, Margin = new(40, 200, 40, 0) };
    readonly DamFX fire = new(SkillStreams.Embers);
    readonly EnemyPos ahead = new();
    readonly WarningPos warning = new();
    readonly HeroPos lost = new();

    /// <summary>
    /// The fire is not placed here, since it belongs on an enemy that Show has yet to spawn.
    /// </summary>
    public static Node Open(string _)
    {
        var samples = new SignSamples();
        return new Node("signs")
        {
            new MapBgController(ArtStore.Shared.Maps[0], pack: 1).Node, new GameCameraController().Node, samples,
            At(-4, 3, samples.health), At(-4, 2.4f, samples.charge), At(0, 0, samples.ahead), At(0, 0, samples.warning), At(0, 0, samples.lost),
            At(2, 0.8f, new DrawCircle { m_Radius = 1.6f, m_Width = 0.08f, Color = Theme.Gold }), new Canvas("bar") { samples.experience },
        };
    }

    protected override void FirstFrame() => Start(Show());

    /// <summary>
    /// The remainder keeps the value from 0 up to just below 1 and starts over every 2.5 seconds:
    /// at 6 seconds, 6 / 2.5 is 2.4, which shows 0.4.
    /// </summary>
    protected override void EveryFrame() => charge.SetValue(Clock.Now / Every % 1);

    static Node At(float x, float y, Component shown)
    {
        var node = new Node { shown };
        node.Position = new(x, y);
        return node;
    }

    static EnemyController Stand(float x) => GamePrefabManager.getInstance().SpawnEnemy(
        new() { m_EnemyNameCode = EnemyNameCode.orc1, m_HP = 1e6, m_CoolDownATK = 1 }, new(x, 0));

    /// <summary>
    /// Prepares the scene once, then loops for good. The wait at the end of each round hands
    /// control back, and without it the loop would block the game.
    /// </summary>
    IEnumerator<Wait> Show()
    {
        EnemyController burning = Stand(2);
        burning.Node.Add(fire.Node);
        Node.Add(new LineController { m_PointStart = health.Node, m_PointEnd = burning.Node });
        MarkWhatIsUnseen();
        health.Show();
        health.SetShowHp(true);
        // The round runs 1, 2, 3 and back to 1. Health is thus set to 0.75, 0.5 and 0.25, and
        // experience to a third, two thirds and full.
        for (int round = 1; ; round = round % 3 + 1)
        {
            health.SetValue(1 - round / 4f, trails: true);
            // The number is computed from the value held by the bar, so this must follow SetValue.
            health.SetHpValue(20_000 * health.m_Value);
            experience.SetValue(round / 3f);
            fire.StartDamFX(burning, new(DamEffect.None, m_EffectTime: 2, m_EffectValue: 0.2f, m_Value: 100));
            TextEffect.Spawn("Level up!", new(-2, 1), Theme.Gold, scale: 1, timeLive: 1);
            UIFight.getInstance().Show(onFinish: null);
            yield return Wait.Seconds(Every);
        }
    }

    /// <summary>
    /// The markers need targets out of sight, so an enemy is put far to the side at x 30 and a hero
    /// far up at y 30. Both enemy markers share the one enemy.
    /// </summary>
    void MarkWhatIsUnseen()
    {
        EnemyController far = Stand(30);
        ahead.SetEnemy(far);
        warning.SetEnemy(far);
        warning.ShowWarning(new(3, 0));

        // The hero is moved and made inactive before its node joins the scene, so it does not
        // enter as an active one.
        var hero = new HeroController(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1 });
        (hero.Node.Position, hero.Node.Active) = (new(-2, 30), false);
        Node.Add(hero.Node);
        lost.SetHero(hero);
    }
}
