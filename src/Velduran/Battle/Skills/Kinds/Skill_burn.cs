/*
 * Throws a bottle, then lights a fire where it was aimed and hits around that spot at even
 * intervals. The aim is fixed at the throw, so the fire does not follow a target that walks off.
 * The fire node belongs to the skill and is used again by each cast: Act switches it on, Disabled
 * switches it off.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A bottle of fire, thrown at the feet of whom the hero fights; the ground burns on.</summary>
sealed class Skill_burn : SkillActiveController
{
    const int burn_time = 6;
    const float throw_time = 0.4f, burn_radius = 1;

    readonly Pool bombs = new Missile("effects/fire_bomb") { Spin = -500, Gravity = 2, Impact = SkillBursts.FirePop }.Pool(2);

    readonly Node fire = new("fire")
    {
        new Stream(SkillStreams.GroundFire) { Layer = BattleLayer.Effects },
        new Stream(SkillStreams.Embers) { Layer = BattleLayer.Effects, Order = 1 },
    };

    protected override void Created()
    {
        fire.Active = false;
        Node.Add(fire);
    }

    protected override void Disabled() => fire.Active = false;

    protected override IEnumerator<Wait> Act()
    {
        Vector2 aim = TargetOr(4);
        HeroBulletController bomb = TakeMissile(bombs);
        bomb.Throw(aim);
        // The same time as the wait below, so that bottle and fire change over together.
        bomb.m_LifeTime = throw_time;
        sounds.PlaySoundBurn();
        yield return Wait.Seconds(throw_time);

        fire.Jump(aim);
        fire.Active = true;
        sounds.PlaySoundBurnImpact();
        for (int i = 1; i <= burn_time; i++)
        {
            m_Hero.HitAround(aim, burn_radius, Value, HeroHits.Few);
            // Counted from the landing in steps of Duration / 5: with a Duration of 5 the first
            // hit comes at 0.4 seconds and the second is due at 1.4.
            yield return At(throw_time + i * Duration / (burn_time - 1));
        }
    }
}
