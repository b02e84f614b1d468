/*
 * Attaches a spray to a fighter's node at the hitbox offset; Show starts the flow and sets a
 * deadline on the clock, and the frame check stops it once that is reached.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures that keep coming from a fighter's body for a while.</summary>
sealed class Aura : Node
{
    readonly Stream stream;
    double endsAt;

    public Aura(Spray spray, CharacterBase around) : base("aura")
    {
        Position = around.m_HitboxCollider.Offset;
        Add(stream = new(spray) { Layer = BattleLayer.Effects, Flows = false });
        around.Node.Add(this);
    }

    /// <summary>
    /// A second call replaces the deadline rather than adding to it, so a shorter time can also end
    /// a longer one early.
    /// </summary>
    public void Show(float seconds) => (stream.Flows, endsAt) = (true, Clock.Now + seconds);

    public void Hide() => stream.Flows = false;

    protected override void EveryFrame()
    {
        if (Clock.Now >= endsAt) Hide();
    }
}
