using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Power gathers before a great blow: sparks and streaks fly into a core that swells.</summary>
sealed class ChargeFX : Component
{
    const float AheadOfBlow = 0.05f, AfterCharge = 0.25f, AfterTrail = 0.75f;

    static readonly Color light = new(255, 170, 40, 190);

    public ChargeFX()
    {
        _ = new Node("charge") { this };
        m_Center = Part(new("effects/glow", 1, 0.5f) { From = 0.4f, To = 2.6f, Fade = 0.05f, Color = light });
        m_Seed = Part(new("effects/spark", 8, 0.5f) { Speed = 2.6f, From = 0.3f, To = 0.9f, Fade = 0.2f });
        m_Trail = Part(new("effects/lightning_bolt", 4, 0.35f) { Speed = 4.5f, From = 0.45f, To = 0.2f, Fade = 0.3f });
    }

    public Gathering m_Center { get; }
    public Gathering m_Seed { get; }
    public Gathering m_Trail { get; }

    public void StartCharge()
    {
        StopRoutines();
        m_Center.Play();
        m_Seed.Play();
        m_Trail.Play();
    }

    /// <summary>The core is full just before the blow, and then the charge ends by itself.</summary>
    /// <param name="phase1">Seconds until the blow.</param>
    /// <param name="hideTrail">Only the streaks end then, and the core lasts longer.</param>
    public void SetLifeTime(float phase1, float? simulateRate = null, bool hideTrail = false, bool speedUpSeedSimulate = false)
    {
        SetLifeTimeAll(phase1 - AheadOfBlow, simulateRate ?? m_Center.Speed);
        if (speedUpSeedSimulate) m_Seed.Speed *= simulateRate ?? 1;
        StartAfter(m_Center.Life, hideTrail ? HideTrail : HideCharge);
    }

    /// <summary>For a charge that its owner ends.</summary>
    public void SetLifeTimeAll(float phase1, float simulateRate) => (m_Center.Life, m_Center.Speed) = (phase1, simulateRate);

    public void HideCharge()
    {
        m_Trail.Node.Active = m_Seed.Node.Active = false;
        StartAfter(AfterCharge, EndCharge);
    }

    public void HideTrail()
    {
        m_Trail.Node.Active = false;
        StartAfter(AfterTrail, EndCharge);
    }

    public void EndCharge() => m_Center.Stop();

    public void CompleteHide()
    {
        EndCharge();
        m_Center.Node.Active = false;
    }

    public void ResetCharge() => m_Center.Speed = m_Seed.Speed = m_Trail.Speed = 1;

    public void StopAll()
    {
        m_Center.Stop();
        m_Seed.Stop();
        m_Trail.Stop();
    }

    Gathering Part(Spray spray)
    {
        var part = new Gathering(spray) { Layer = BattleLayer.Effects };
        Node.Add(new Node("part") { part });
        return part;
    }
}
