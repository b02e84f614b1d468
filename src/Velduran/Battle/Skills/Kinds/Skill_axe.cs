using Velduran.Engine;

namespace Velduran;

/// <summary>Throws axes one after the other, but only while there is someone to throw at; the warrior's mask gives time for more.</summary>
sealed class Skill_axe : SkillActiveController
{
    const int axe_count = 11;
    const float axe_delta_time = 5 / 12f;

    readonly Pool axes = new Missile("effects/axe")
    {
        Radius = 0.45f, Spin = -900, Trail = SkillStreams.Axes, Impact = SkillBursts.Steel,
    }.Pool(10);

    protected override IEnumerator<Wait> Act()
    {
        int more = Dice.Whole(m_Hero.RelicValue(RelicNamecode.warrior_mask) / axe_delta_time);
        for (int left = axe_count + more, tries = 1; left > 0; tries++)
        {
            if (m_Hero is { IS_ALIVE: true, m_CurrentTarget: { } target })
            {
                TakeMissile(axes).Throw(target.m_HitboxCollider.Centre);
                sounds.PlaySoundAxe();
                left--;
            }
            yield return At(tries * axe_delta_time);
        }
    }
}
