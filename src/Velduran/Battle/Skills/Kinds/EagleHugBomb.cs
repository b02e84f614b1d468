/*
 * Flies an eagle in over the hero's target, drops bombs at even gaps and lets the bird drift after
 * the target between them. Arrive sets the state that Attack reads and starts it; each bomb then
 * runs as its own SpawnBomb routine, which deals the damage on landing. The end of Attack does not
 * send the bird away: the caller does that with OutBattle.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An eagle that flies in, drops bomb after bomb on whom the hero fights, and leaves.</summary>
sealed class EagleHugBomb : HeroAction
{
    const float ArrivalSeconds = 0.6f, throw_time = 0.4f, bomb_explode_radius = 1;
    const float Height = 2.7f, Scatter = 0.4f, DriftPerSecond = 1.2f;

    /// <summary>Longer than a bomb falls: the last one explodes before the eagle is gone.</summary>
    const float LeaveSeconds = throw_time + 0.2f;

    /// <summary>
    /// At least 1, since Attack divides by it.
    /// </summary>
    readonly int m_BombCount = Math.Max(1, DBHelper.GetConfigInt("eagle_hug_bomb_count", 10));
    readonly Figure bird = new("effects/eagle") { Layer = BattleLayer.Effects, Order = 1 };
    double m_DmgRatio;
    bool CAN_ATTACK;

    public EagleHugBomb()
    {
        _ = new Node("eagle") { this, bird };
        Node.Scale = new(1.2f);
        bird.Skeleton.Play(0, "run", loops: true);
    }

    /// <param name="seconds">Its bombs are spread over so many.</param>
    public void Arrive(HeroController hero, double ratio, float seconds)
    {
        (m_Hero, m_DmgRatio, CAN_ATTACK) = (hero, ratio, true);
        Vector2 place = TargetOr(4) + new Vector2(0, Height);
        Node.Jump(place + new Vector2(-6, 3));
        Node.MoveTo(place, ArrivalSeconds);
        Perform(Attack(seconds));
    }

    public void OutBattle()
    {
        CAN_ATTACK = false;
        Node.StopMotions();
        Node.MoveTo(Node.Position + new Vector2(7, 4), LeaveSeconds, Ease.InQuad).Call(Node.Recycle);
    }

    IEnumerator<Wait> Attack(float seconds)
    {
        float gap = seconds / m_BombCount, reach = DriftPerSecond * gap;
        // With 10 seconds and a count of 10 the gap is 1 and bombs drop at 1, 2 and so on to 9;
        // the half gap keeps rounding from adding one at the very end.
        for (float at = Math.Max(ArrivalSeconds, gap); at + gap / 2 < seconds; at += gap)
        {
            yield return At(at);
            if (!CAN_ATTACK) yield break;
            // Started apart, so the 0.4 second fall neither delays the next drop nor ends when
            // this loop does.
            Start(SpawnBomb(Node.Position + new Vector2(Anywhere.Between(-Scatter, Scatter), -Height)));
            Node.MoveTo(Node.Position + new Vector2(Math.Clamp(TargetOr(4).X - Node.Position.X, -reach, reach), 0), gap, Ease.Linear);
        }
    }

    IEnumerator<Wait> SpawnBomb(Vector2 place)
    {
        Prop bomb = Prop.Show("effects/eagle_bomb", Node.Position, throw_time);
        bomb.Node.Rotation = -90;
        bomb.Node.MoveTo(place, throw_time, Ease.InQuad);
        yield return Wait.Seconds(throw_time);

        prefabs.Burst(SkillBursts.Explosion, place + new Vector2(0, 0.4f), size: 0.8f);
        sounds.PlaySoundEagleHugBombImpact();
        Shake();
        m_Hero.HitAround(place, bomb_explode_radius, m_DmgRatio);
    }
}
