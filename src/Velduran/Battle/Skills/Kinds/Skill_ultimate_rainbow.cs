using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Seven rainbows gather over the hero and burst, one after the other, where he fights.</summary>
sealed class Skill_ultimate_rainbow : SkillActiveController
{
    const int rainbowCount = 7;
    const float HoverSeconds = 1, Speed = 8, explosionRadius = 2;

    readonly Pool[] listRainbowPref = [.. SkillStreams.RainbowTails.Select(tail =>
        new Missile("effects/rainbow")
        {
            Radius = 0.5f, Size = 0.9f, IsUpright = true, Trail = tail, Impact = SkillBursts.RainbowPop,
        }.Pool(1))];

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 0; i < rainbowCount; i++)
        {
            Start(Launch(listRainbowPref[i]));
            yield return Wait.Seconds(Duration / rainbowCount);
        }
    }

    /// <summary>One that still hovers when the skill ends bursts there.</summary>
    IEnumerator<Wait> Launch(Pool rainbows)
    {
        HeroController hero = m_Hero;
        double value = Value;
        sounds.PlaySoundUltimateRainbow();
        HeroBulletController rainbow = TakeMissile(rainbows, HeroPosition + new Vector2(Anywhere.Between(-1, 1), 2 + Anywhere.Between(-0.2f, 0.2f)));
        rainbow.Hover(HoverSeconds + 0.1f);
        rainbow.Node.Scale = Vector2.Zero;
        rainbow.Node.ScaleTo(1, 0.4f, Ease.OutBack);
        yield return Wait.Seconds(HoverSeconds);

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
