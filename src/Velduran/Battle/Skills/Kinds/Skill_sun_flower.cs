/*
 * Plants a flower, lets it arm for 1.5 seconds, then fires up to four volleys of three seeds while
 * the hero lives and his target is in reach. Act watches for the target and keeps the beat; each
 * StartAttack runs beside it and times its own seeds. Flower and figure are used again by every
 * cast, while the seeds are pooled.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Plants a flower beside the hero that spits seeds at whoever comes close.</summary>
sealed class Skill_sun_flower : SkillActiveController
{
    const int Volleys = 4, bullet_per_shot = 3;
    const float ArmingSeconds = 1.5f, fire_delta_time = 1, AimSeconds = 0.6f, bullet_spawn_delta_time = 0.15f, Reach = 6;
    const float Speed = 10, Range = 8, WitherSeconds = 0.5f;

    readonly Pool seeds = new Missile("effects/sun_flower_bullet")
    {
        Size = 0.8f, Trail = SkillStreams.FireTail, Impact = SkillBursts.GoldPop,
    }.Pool(6);
    readonly Figure figure = new("effects/sun_flower") { Layer = BattleLayer.Effects };
    readonly Node flower = new("flower");

    protected override void Created()
    {
        flower.Add(figure);
        Node.Add(flower);
    }

    protected override IEnumerator<Wait> Act()
    {
        flower.Jump(HeroPosition + new Vector2(Facing, 0));
        flower.Scale = new(0.9f * Facing, 0.9f);
        // The figure may still hold its "die" pose from an earlier cast.
        figure.Skeleton.Reset();
        figure.Skeleton.Play(0, "appear", then: "idle");
        prefabs.Burst(SkillBursts.Sprout, flower.Position);
        yield return Wait.Seconds(ArmingSeconds);

        float withersAt = Duration - WitherSeconds;
        // The count rises only when a volley is fired, so time without a target uses none up;
        // withering ends the loop in any case.
        for (int fire_count = 0; fire_count < Volleys && Elapsed < withersAt;)
        {
            bool fires = m_Hero is { IS_ALIVE: true, m_CurrentTarget: { } target }
                && Vector2.Distance(target.m_HitboxCollider.Centre, flower.Position) <= Reach;
            if (fires)
            {
                // The aim is taken now and holds for all three seeds, though they leave later.
                Start(StartAttack(AimOr(0)));
                fire_count++;
            }
            // After a volley it rests a full second; otherwise it looks again at the next step.
            yield return fires ? Wait.Seconds(fire_delta_time) : Wait.NextStep;
        }
        yield return At(withersAt);
        figure.Skeleton.Play(0, "die", speed: 1.6f);
    }

    IEnumerator<Wait> StartAttack(Vector2 aim)
    {
        figure.Skeleton.Play(1, "attack");
        float firstAt = Elapsed + AimSeconds;
        for (int i = 0; i < bullet_per_shot; i++)
        {
            // The seeds leave 0.6, 0.75 and 0.9 seconds after the volley starts, all before the
            // next one can begin.
            yield return At(firstAt + i * bullet_spawn_delta_time);
            // The point is read anew for each seed, as the attack may have moved it, and then
            // carried over by the flower's place and scale.
            HeroBulletController seed = TakeMissile(seeds, flower.Place.Apply(figure.Skeleton.PointOf("fire")));
            (seed.m_Speed, seed.m_Range) = (Speed, Range);
            seed.StartMove(aim, default, BulletFlyType.Forward);
            sounds.PlaySoundSunFlower();
        }
    }
}
