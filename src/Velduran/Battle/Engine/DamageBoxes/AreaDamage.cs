using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An explosion that strikes once, a moment after it is seen, and cannot be set off again while it lasts.</summary>
abstract class AreaDamage : Component
{
    const float StrikesAfter = 0.15f;

    protected readonly InGameManager game = InGameManager.getInstance();
    readonly Spray[] m_ParticleFX;

    protected AreaDamage(Spray[] looks)
    {
        m_ParticleFX = looks;
        _ = new Node("explosion") { this };
    }

    public bool IS_ACTIVE { get; private set; }
    public float m_AOERange { get; init; } = 4;
    public float m_TimeLife { get; init; } = 3;
    public bool REQUIRE_SHAKE_CAM { get; init; }

    protected double m_Dmg { get; private set; }

    /// <param name="pos">In the scene; without it, where it is.</param>
    public void DoBoom(double dam, Vector2? pos = null)
    {
        if (IS_ACTIVE) return;
        StopRoutines();
        (m_Dmg, IS_ACTIVE) = (dam, true);
        if (pos is { } place) Node.ScenePosition = place;
        GamePrefabManager.getInstance().Burst(m_ParticleFX, Node.ScenePosition);
        Began();
        StartAfter(StrikesAfter, Strike);
        StartAfter(m_TimeLife, EndMove);
    }

    /// <summary>Also before its time; if it has not struck by then, it never does.</summary>
    public virtual void EndMove()
    {
        IS_ACTIVE = false;
        StopRoutines();
    }

    protected virtual void Began() { }

    protected abstract void CheckDamAOE(Vector2 centre);

    protected override void Disabled() => IS_ACTIVE = false;

    void Strike()
    {
        if (REQUIRE_SHAKE_CAM) game.ShakeCamSmall();
        CheckDamAOE(Node.ScenePosition);
    }
}
