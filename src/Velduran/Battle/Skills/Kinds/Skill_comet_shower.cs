/*
 * Spreads its comets evenly over Duration, each aimed at a random spot 2 to 6 units ahead of the
 * hero. Fall launches one comet and gives it an onEnd that hits everyone around that spot. The
 * number depends on the hero's fire_book, read once at the start.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Comets rain down before the hero, whether someone stands there or not.</summary>
sealed class Skill_comet_shower : SkillActiveController
{
    /// <summary>
    /// Level 0 gives 8 comets, level 1 gives 10, level 34 gives 12, and the limit of 16 is reached
    /// at level 100.
    /// </summary>
    const int comet_count = 8, MostComets = 16, BookLevelsForTwo = 33;
    const float Speed = 7, explosion_radius = 1;

    static readonly Vector2 sky = new(-1, 3);

    readonly Pool comets = new Missile("effects/comet")
    {
        Radius = 0.4f, Glow = SkillLights.Ice, Trail = SkillStreams.IceTail, Impact = SkillBursts.CometPop,
    }.Pool(6);

    /// <summary>The book of fire brings two more, and another two with every third of its levels.</summary>
    public static int CountComets(int bookLevel) => bookLevel > 0 ? Math.Min(MostComets, comet_count + 2 + 2 * ((bookLevel - 1) / BookLevelsForTwo)) : comet_count;

    protected override IEnumerator<Wait> Act()
    {
        int count = CountComets(m_Hero.RelicLevel(RelicNamecode.fire_book));
        for (int i = 1; i <= count; i++)
        {
            Fall(HeroPosition + Ahead(4 + Anywhere.Between(-2, 2), 0));
            yield return At(i * Duration / count);
        }
    }

    void Fall(Vector2 place)
    {
        // Hero and value are captured because a comet may outlast the cast, and StartSkill may
        // have given this skill another hero or model before onEnd runs.
        HeroController hero = m_Hero;
        double value = Value;
        HeroBulletController comet = TakeMissile(comets, place + Ahead(sky));
        comet.onEnd = () =>
        {
            sounds.PlaySoundMeteoriteImpact();
            Shake();
            hero.HitEachAround(place, explosion_radius, value);
        };
        comet.Strike(place, Speed);
        sounds.PlaySoundMeteorite();
    }
}
