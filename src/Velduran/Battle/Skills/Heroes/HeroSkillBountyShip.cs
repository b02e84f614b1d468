/*
 * Launches one ship through Roll, which starts it 3 units behind the hero and sends it 14 units
 * on, to a point 11 ahead of him.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The Pirate's: his ship sails through everyone. Value: damage.</summary>
sealed class HeroSkillBountyShip : HeroUniqueSkill
{
    const float m_Ship_Speed = 5, Range = 14;

    readonly Pool ships = new Missile("effects/pirate_ship") { Radius = 0.9f, Size = 1.7f, Trail = SkillStreams.Spindrift }.Pool(1);

    protected override IEnumerator<Wait> Act()
    {
        Roll(ships, m_Ship_Speed, Range);
        sounds.PlaySoundBountyShip();
        yield break;
    }
}
