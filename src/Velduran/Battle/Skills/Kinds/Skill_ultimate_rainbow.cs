/*
 * Act starts a SpawnRainbow routine every Duration / rainbowCount seconds without waiting for the
 * last one, so several rainbows can be under way together. Each routine takes a missile from its
 * own pool, lets it hover until leavesAt, and only then picks a point and sends it there. The harm
 * is done by the onEnd callback, around that point.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Seven rainbows gather over the hero and burst, one after the other, where he fights.</summary>
sealed class Skill_ultimate_rainbow : SkillActiveController
{
    const int rainbowCount = 7;
    const float HoverSeconds = 1, Speed = 8, explosionRadius = 2;

    /// <summary>
    /// Act takes these by index, so RainbowTails must hold at least rainbowCount entries.
    /// </summary>
    readonly Pool[] listRainbowPref = [.. SkillStreams.RainbowTails.Select(tail =>
        new Missile("effects/rainbow")
        {
            Radius = 0.5f, Size = 0.9f, IsUpright = true, Trail = tail, Impact = SkillBursts.RainbowPop,
        }.Pool(1))];

    protected override IEnumerator<Wait> Act()
    {
        float rainbowdeltaTime = Duration / rainbowCount;
        for (int i = 0; i < rainbowCount; i++)
        {
            // With a Duration of 3.5 the step is 0.5: rainbow 2 appears at 1 second and leaves at
            // 2.
            Start(SpawnRainbow(listRainbowPref[i], leavesAt: i * rainbowdeltaTime + HoverSeconds));
            yield return At((i + 1) * rainbowdeltaTime);
        }
    }

    /// <summary>While it hovers it hurts nobody, and it is gone if the skill ends then.</summary>
    IEnumerator<Wait> SpawnRainbow(Pool rainbows, float leavesAt)
    {
        // Read now because onEnd runs later: the blow keeps the strength of the moment the rainbow
        // appeared.
        HeroController hero = m_Hero;
        double value = Value;
        sounds.PlaySoundUltimateRainbow();
        HeroBulletController rainbow = Keep(TakeMissile(rainbows, HeroPosition + new Vector2(0, 2) + Anywhere.Around(1, 0.2f)));
        rainbow.Hover(HoverSeconds);
        rainbow.IS_ACTIVE = false;
        rainbow.Node.Scale = Vector2.Zero;
        rainbow.Node.ScaleTo(1, 0.4f, Ease.OutBack);
        yield return At(leavesAt);

        LetGo(rainbow);
        Vector2 aim = AimOr(4 + Anywhere.Between(-2, 2), -1);
        rainbow.onEnd = () =>
        {
            sounds.PlaySoundUltimateRainbowImpact();
            Shake();
            hero.HitEachAround(aim, explosionRadius, value);
        };
        rainbow.Strike(aim, Speed);
    }
}
