/*
 * Launches three planets at fixed distances from the hero, and Act ends at once; the blasts come
 * later from each planet's onEnd. The outer two land 5 units apart and each blast reaches 5, so
 * one enemy can be hit by all three.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Three planets sink to the ground and shake everybody around.</summary>
sealed class Skill_death_planets : SkillActiveController
{
    const float Height = 2.5f, explosion_radius = 5;

    readonly Pool black = Planet("effects/planet_black", SkillLights.Violet), green = Planet("effects/planet_green", SkillLights.Ice),
        yellow = Planet("effects/planet_yellow", SkillLights.Fire);

    protected override IEnumerator<Wait> Act()
    {
        // Height divided by the planets' speed is the time they need to sink that far. Taking off
        // the fade-in lets the veil begin to lift as they land.
        Veil.Show(SkillLights.Night, fadeIn: 0.4f, stay: Height / (Duration / Height) - 0.4f, fadeOut: 0.5f);
        Fall(black, -1);
        Fall(green, 1.5f);
        Fall(yellow, 4);
        yield break;
    }

    void Fall(Pool planets, float x)
    {
        // Captured for onEnd, which may run after this skill has been started again with another
        // hero or model.
        HeroController hero = m_Hero;
        double value = Value;
        Vector2 place = new(HeroPosition.X + x, 0);
        HeroBulletController planet = TakeMissile(planets, new(place.X, HeroPosition.Y + Height));
        planet.onEnd = () =>
        {
            sounds.PlaySoundMeteoriteImpact();
            sounds.PlaySoundDeathPlanetsImpact();
            Shake();
            prefabs.Burst(SkillBursts.BigExplosion, place + new Vector2(0, 0.6f), size: 0.7f);
            hero.HitEachAround(place, explosion_radius, value);
        };
        // A speed, so a longer Duration makes them sink faster: 5 gives a speed of 2, and 1.25
        // seconds for the height of 2.5.
        planet.Strike(place, Duration / Height);
        sounds.PlaySoundDeathPlanets();
        sounds.PlaySoundMeteorite();
    }

    static Pool Planet(string drawing, Color glow) =>
        new Missile(drawing) { Radius = 0.7f, Size = 1.4f, Glow = glow, IsUpright = true, Trail = SkillStreams.StarDust }.Pool(1);
}
