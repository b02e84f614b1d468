/*
 * Launches one snowball through Roll, from 3 units behind the hero to 13 ahead of him, raised by
 * 0.7 over the hero's own position.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Snowy's: a huge snowball rolls through everyone. Value: damage.</summary>
sealed class HeroSkillSnowball : HeroUniqueSkill
{
    const float m_Snowball_Speed = 8, Range = 16;

    readonly Pool balls = new Missile("effects/snowball")
    {
        Radius = 0.8f, Size = 2.2f, Spin = -320, Trail = SkillStreams.SnowTrack,
    }.Pool(1);

    protected override IEnumerator<Wait> Act()
    {
        Roll(balls, m_Snowball_Speed, Range, height: 0.7f);
        sounds.PlaySoundSnowball();
        yield break;
    }
}
