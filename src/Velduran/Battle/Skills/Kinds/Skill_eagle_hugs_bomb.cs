/*
 * Hands the attack to an EagleHugBomb from a pool; Act only sends it off with the hero, value and
 * duration. SendAway dismisses it when the skill is disabled, and also before a new one is taken,
 * as a running cast can begin again.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Calls an eagle that drops bombs as long as the skill lasts.</summary>
sealed class Skill_eagle_hugs_bomb : SkillActiveController
{
    readonly Pool eagles = GamePrefabManager.getInstance().CreateRecyleBin("eagle", 1, () => new EagleHugBomb().Node);
    EagleHugBomb? m_Eagle;

    protected override void Disabled() => SendAway();

    protected override IEnumerator<Wait> Act()
    {
        SendAway();
        m_Eagle = eagles.Take(Vector2.Zero).Get<EagleHugBomb>()!;
        m_Eagle.Arrive(m_Hero, Value, Duration);
        yield break;
    }

    void SendAway()
    {
        // Only an eagle that is still awake is told to leave.
        if (m_Eagle is { IsAwake: true }) m_Eagle.OutBattle();
        m_Eagle = null;
    }
}
