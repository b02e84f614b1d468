/*
 * Calls swords at half-second intervals, each run by its own SpawnJusticeSword, so several hang in
 * the air at once. A sword follows the hero for half a second, then its place is fixed and it
 * falls there. Damage is dealt once per sword, at the impact. Swords are handed to Keep, so those
 * still up vanish when the cast is stopped.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Swords of light appear before the hero, wait a breath, and fall.</summary>
sealed class Skill_the_light_of_justice : SkillActiveController
{
    const float SpawnGap = 0.5f, summonDelayTime = 0.5f, swordFlyDeltaTime = 1.55f, FallSeconds = 0.18f, StaySeconds = 0.25f;
    const float explosionRadius = 1;

    static readonly Vector2 above = new(0, 3);

    readonly int justiceSwordCount = DBHelper.GetConfigInt("skill_the_light_of_justice_sword_count", 6);

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 1; i <= justiceSwordCount; i++)
        {
            Start(SpawnJusticeSword(new(3.5f + Anywhere.Between(0, 1), Anywhere.Between(-0.5f, 0.5f))));
            yield return At(i * SpawnGap);
        }
    }

    /// <param name="fromHero">It keeps pace with him at first.</param>
    IEnumerator<Wait> SpawnJusticeSword(Vector2 fromHero)
    {
        sounds.PlaySoundTheLightOfJustice();
        Prop sword = Keep(Prop.Show("effects/sword_of_light", HeroPosition + fromHero + above, swordFlyDeltaTime + StaySeconds));
        sword.Node.Rotation = -90;
        sword.Node.Scale = Vector2.Zero;
        sword.Node.ScaleTo(1.1f, 0.3f, Ease.OutBack);
        // The sword's own zero: one that came at 0.5 strikes at 2.05.
        float cameAt = Elapsed;
        while (Elapsed < cameAt + summonDelayTime)
        {
            sword.Node.Position = HeroPosition + fromHero + above;
            yield return Wait.NextStep;
        }
        // The ground below the sword where it stopped following; from here on the hero's steps no
        // longer matter.
        Vector2 place = sword.Node.Position - above;
        // What is left of the 1.55 seconds after following is split into 0.87 of rising and 0.18
        // of falling, so the sword is down exactly when the hit comes.
        sword.Node.MoveTo(place + above * 1.15f, swordFlyDeltaTime - summonDelayTime - FallSeconds, Ease.InOutSine)
            .Then.MoveTo(place + new Vector2(0, 0.6f), FallSeconds, Ease.InQuad);
        yield return At(cameAt + swordFlyDeltaTime);

        sword.Look.FadeTo(0, StaySeconds);
        prefabs.Burst(SkillBursts.HolyLight, place);
        sounds.PlaySoundTheLightOfJusticeImpact();
        game.ShakeCam(0.18f, 5, 1);
        // Value is read here, at the impact, and not when the sword appeared.
        m_Hero.HitEachAround(place, explosionRadius, Value);
    }
}
