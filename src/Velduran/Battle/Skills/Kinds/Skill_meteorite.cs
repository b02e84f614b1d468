/*
 * Drops one rock on the aim and lets Act end at once. The damage is left to the missile, which got
 * its value in TakeMissile; onEnd adds only sound and shaking.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A burning rock falls on whom the hero fights, through everyone on its way.</summary>
sealed class Skill_meteorite : SkillActiveController
{
    const float Speed = 6;

    static readonly Vector2 sky = new(-1, 3);

    readonly Pool meteors = new Missile("effects/meteorite")
    {
        Radius = 0.5f, Size = 1.3f, Glow = SkillLights.Fire, Trail = SkillStreams.Flames, Impact = SkillBursts.Explosion,
    }.Pool(2);

    protected override IEnumerator<Wait> Act()
    {
        Vector2 aim = AimOr(4);
        // One unit back and three up, so that it comes down at a slant from the hero's side.
        HeroBulletController meteor = TakeMissile(meteors, aim + Ahead(sky));
        meteor.onEnd = () =>
        {
            sounds.PlaySoundMeteoriteImpact();
            Shake();
        };
        meteor.Strike(aim, Speed);
        sounds.PlaySoundMeteorite();
        yield break;
    }
}
