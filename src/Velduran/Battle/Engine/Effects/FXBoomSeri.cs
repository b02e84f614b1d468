using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Explosions around its node, one after the other, and a great one at the end.</summary>
/// <param name="m_ListBoomFX">Where each goes off, in the space of its node.</param>
sealed class FXBoomSeri(params Vector2[] m_ListBoomFX) : Component
{
    const float Disorder = 0.2f, SmallBoom = 0.7f;

    Routine? lastBoom;

    /// <summary>Where the great one goes off; nowhere leaves it out.</summary>
    public Vector2? m_LastBoomFX { get; init; }

    /// <summary>Seconds over which the others are spread.</summary>
    public float m_TotalTime { get; init; } = 2;

    public float m_DelayLastBoom { get; init; } = 2;

    public bool NEED_SHAKE_CAM { get; init; } = true;

    /// <summary>Begins anew when it is under way.</summary>
    public void DoBoom()
    {
        StopRoutines();
        lastBoom = StartAfter(m_DelayLastBoom, DoLastBoom);
        foreach (var (index, place) in m_ListBoomFX.Index())
        {
            float wait = m_TotalTime / m_ListBoomFX.Length * index + Anywhere.Between(-Disorder, Disorder);
            StartAfter(Math.Max(0, wait), () => Boom(SkillBursts.Explosion, place, SmallBoom));
        }
    }

    /// <summary>Now, instead of at its time.</summary>
    public void DoLastBoom()
    {
        lastBoom?.Stop();
        if (m_LastBoomFX is { } place) Boom(SkillBursts.BigExplosion, place, size: 1);
    }

    void Boom(Spray[] sprays, Vector2 place, float size)
    {
        GamePrefabManager.getInstance().Burst(sprays, Node.Place.Apply(place), size: size);
        SoundConfig.getInstance().PlaySoundPumpkinExplodesImpact();
        if (NEED_SHAKE_CAM) InGameManager.getInstance().ShakeCamBig();
    }
}
