/*
 * Spawn takes a blob from a pool, and ThrowBrain sets its picture, size, speed and ground line
 * anew, so a reused one starts fresh. While the body is simulated, PhysicsStep turns it along its
 * flight and watches for the landing or the time limit. Both ends go through Disappear, which
 * stops the body and lets the fade give the node back.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A blob that flies out of a monster, lands as a stain on the road, and fades.</summary>
sealed class BrainEffectController : Node
{
    const float LongestFlight = 5, RoadSide = 0.3f;

    static readonly Picture m_StateFlying = ArtStore.Shared.Get("effects/gib"), m_StateLanding = ArtStore.Shared.Get("effects/gib_stain");

    readonly Body m_RigidBody = new();
    readonly Sprite look = new(m_StateFlying);
    float ground, flownFor;

    BrainEffectController() : base("gib")
    {
        Add(m_RigidBody);
        Add(look);
    }

    public bool IS_LANDED { get; private set; }

    /// <param name="strength">Multiplies its speed; at 0.4 it stays in the picture.</param>
    public static BrainEffectController Spawn(Vector2 position, float strength)
    {
        var gib = (BrainEffectController)GamePrefabManager.getInstance().CreateRecyleBin("gib", 1, static () => new BrainEffectController()).Take(position);
        gib.ThrowBrain(strength);
        return gib;
    }

    public void SetColor(Color color) => look.Color = color;

    /// <summary>Anywhere but downwards.</summary>
    public void ThrowBrain(float strength)
    {
        // A fade still running would go on dimming the blob and recycle it in mid-flight.
        look.StopMotions();
        (look.Picture, look.Alpha, look.Layer) = (m_StateFlying, 1, BattleLayer.Effects);
        (IS_LANDED, flownFor, ground, Scale) = (false, 0, Anywhere.Between(-RoadSide, RoadSide), new(Anywhere.Between(0.5f, 1)));
        // The root spreads throws evenly over the half disc: a draw of 0.25 gives length 0.5, and
        // half the radius holds a quarter of the area.
        Vector2 way = Directions.FromDegrees(Anywhere.Between(0, 180)) * MathF.Sqrt(Anywhere.Between(0, 1));
        (m_RigidBody.IsSimulated, m_RigidBody.GravityScale) = (true, Anywhere.Between(2, 4));
        m_RigidBody.Velocity = way * strength * Anywhere.Between(10, 20);
    }

    /// <summary>Stays where it is for a while, then fades.</summary>
    public void Disappear()
    {
        // A body already stopped means the fade has begun; a second one would recycle the node
        // twice.
        if (!m_RigidBody.IsSimulated) return;
        m_RigidBody.IsSimulated = false;
        look.Begin().Wait(Anywhere.Between(2, 3)).Then.FadeTo(0, Anywhere.Between(2, 3)).Then.Call(Recycle);
    }

    protected override void PhysicsStep()
    {
        if (!m_RigidBody.IsSimulated) return;
        Rotation = m_RigidBody.Velocity.ToDegrees();
        // Only a falling blob lands, as it may start below its ground line.
        if (m_RigidBody.Velocity.Y < 0 && Position.Y <= ground) Land();
        else if ((flownFor += Clock.StepLength) >= LongestFlight) Disappear();
    }

    void Land()
    {
        (IS_LANDED, Rotation, look.Picture, look.Layer) = (true, 0, m_StateLanding, BattleLayer.Shadows);
        Jump(Position with { Y = ground });
        Disappear();
    }
}
