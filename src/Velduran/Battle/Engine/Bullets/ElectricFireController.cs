/*
 * Draws a jagged line from its own node to the end node for as long as its sparks flow. It starts
 * by itself in its first frame; the start and end methods switch sparks and sound together. Every
 * frame may renew the sideways shifts of the corners, and drawing only reads them.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lightning that keeps crackling from its place to another. It hurts nobody.</summary>
sealed class ElectricFireController : Ray
{
    const float Width = 0.09f, Swerve = 0.22f, NewPathEvery = 0.06f;

    static readonly Spray sparks = new("effects/spark", 8, 0.3f) { Speed = 3, From = 0.7f, To = 0.1f };

    readonly Node m_EndTransform;
    readonly Stream m_EmissionParticleSystem = new(sparks) { Layer = BattleLayer.Effects, Order = 1 };

    /// <summary>How far each corner lies beside the straight way; both ends lie on it.</summary>
    readonly float[] swerves = new float[10];

    double nextPathAt;

    public ElectricFireController(Node end)
    {
        (m_EndTransform, Color) = (end, new(90, 190, 255));
        _ = new Node("lightning") { this, m_EmissionParticleSystem };
    }

    public AudioSource? m_EmissionSound { get; init; }

    /// <summary>
    /// The flow of the sparks is the one record of being on, so the line can't disagree with them.
    /// </summary>
    bool IsFiring => m_EmissionParticleSystem.Flows;

    public void DoStartFire()
    {
        m_EmissionParticleSystem.Flows = true;
        m_EmissionSound?.Play();
    }

    public void DoEndFire()
    {
        m_EmissionParticleSystem.Flows = false;
        m_EmissionSound?.Stop();
    }

    public override void Draw(Painter painter)
    {
        if (!IsFiring || !m_EndTransform.IsAwake) return;
        Vector2 start = Node.DrawnPlace.Apply(Vector2.Zero), way = m_EndTransform.DrawnPlace.Apply(Vector2.Zero) - start;
        // The way turned by a quarter: (4, 0) gives (0, 1).
        Vector2 aside = new Vector2(-way.Y, way.X).ToUnit();
        Span<Vector2> path = stackalloc Vector2[swerves.Length];
        // Ten points make nine equal pieces: on a way 9 long, point 3 lies 3 along it, plus its
        // shift.
        for (int i = 0; i < path.Length; i++) path[i] = start + way * i / (path.Length - 1) + aside * swerves[i];
        DrawThrough(painter, path, Width);
    }

    protected override void FirstFrame() => DoStartFire();

    protected override void EveryFrame()
    {
        if (Clock.Now < nextPathAt) return;
        nextPathAt = Clock.Now + NewPathEvery;
        // Odd and even corners swerve to opposite sides, which makes the zigzag. The loop skips
        // first and last, whose 0 keeps the line on both nodes.
        for (int i = 1; i < swerves.Length - 1; i++) swerves[i] = Anywhere.Between(0, i % 2 == 0 ? Swerve : -Swerve);
    }

    protected override void Destroyed() => DoEndFire();
}
