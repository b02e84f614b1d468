using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An eagle flies in, drops bomb after bomb on whom the hero fights, and leaves.</summary>
sealed class Skill_eagle_hugs_bomb : SkillActiveController
{
    const float ArrivalSeconds = 0.6f, LeaveSeconds = 0.5f, throw_time = 0.4f, bomb_explode_radius = 1;
    const float Height = 2.7f, Scatter = 0.4f, DriftPerSecond = 1.2f;

    readonly int m_BombCount = DBHelper.GetConfigInt("eagle_hug_bomb_count", 10);
    readonly Figure bird = new("effects/eagle") { Layer = BattleLayer.Effects, Order = 1 };
    readonly Node eagle = new("eagle");

    protected override void Created()
    {
        eagle.Add(bird);
        eagle.Scale = new(1.2f);
        Node.Add(eagle);
        bird.Skeleton.Play(0, "run", loops: true);
    }

    protected override void Disabled() => eagle.StopMotions();

    protected override IEnumerator<Wait> Act()
    {
        Vector2 place = TargetOr(4) + new Vector2(0, Height);
        eagle.Jump(place + new Vector2(-6, 3));
        eagle.MoveTo(place, ArrivalSeconds);
        yield return Wait.Seconds(ArrivalSeconds);

        float gap = Duration / m_BombCount;
        for (float left = Duration - ArrivalSeconds; left > LeaveSeconds; left -= gap)
        {
            Start(Drop(eagle.Position + new Vector2(Anywhere.Between(-Scatter, Scatter), -Height)));
            float drift = Math.Clamp(TargetOr(4).X - eagle.Position.X, -DriftPerSecond * gap, DriftPerSecond * gap);
            eagle.MoveTo(new(eagle.Position.X + drift, place.Y), gap, Ease.Linear);
            yield return Wait.Seconds(gap);
        }
        eagle.MoveTo(eagle.Position + new Vector2(7, 4), LeaveSeconds, Ease.InQuad);
    }

    IEnumerator<Wait> Drop(Vector2 place)
    {
        Prop bomb = Prop.Show("effects/eagle_bomb", eagle.Position, throw_time);
        bomb.Node.Rotation = -90;
        bomb.Node.MoveTo(place, throw_time, Ease.InQuad);
        yield return Wait.Seconds(throw_time);

        prefabs.Burst(SkillBursts.Explosion, place + new Vector2(0, 0.4f), size: 0.8f);
        sounds.PlaySoundEagleHugBombImpact();
        Shake();
        m_Hero.HitAround(place, bomb_explode_radius, Value);
    }
}
