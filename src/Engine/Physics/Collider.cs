using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>An area that follows its node and tells the <see cref="IContactListener"/> beside it what it meets.</summary>
public abstract class Collider : Component
{
    bool isOn = true;
    Body? body;

    private protected Collider() { }

    /// <summary>What this is to others.</summary>
    public ContactLayer Layer { get; init; }

    /// <summary>What this notices. Without any it is only there to be met and found.</summary>
    public ContactLayers Meets { get; init; }

    /// <summary>The middle, from the node.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The middle in the scene: what others aim at.</summary>
    public Vector2 Centre => Node.Place.Apply(Offset);

    /// <summary>Off, it meets nothing and is not found; what it was touching is left at once.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            if (!value) LeaveAll();
        }
    }

    /// <summary>The nearest body above, as of the last activation.</summary>
    public Body? Body => body;

    internal bool CanTouch => isOn && IsAwake && body is not { IsSimulated: false };

    /// <summary>Where this was at the last look.</summary>
    internal Shape Seen;

    /// <summary>What this has entered and not left.</summary>
    internal List<Collider> Touched { get; } = [];

    /// <summary>Who has entered this and not left.</summary>
    internal List<Collider> TouchedBy { get; } = [];

    internal void Look() => Seen = ShapeAt(Node.Place);

    internal void LeaveAll()
    {
        while (Touched.Count > 0) Contacts.End(this, Touched[^1]);
        while (TouchedBy.Count > 0) Contacts.End(TouchedBy[^1], this);
    }

    private protected abstract Shape ShapeAt(in Affine place);

    protected sealed override void Enabled()
    {
        body = Node.Above<Body>();
        body?.Colliders.Add(this);
        Stage.Physics.Add(this);
    }

    protected sealed override void Disabled()
    {
        Stage.Physics.Remove(this);
        body?.Colliders.Remove(this);
        LeaveAll();
    }
}

public sealed class CircleCollider(float radius) : Collider
{
    public float Radius { get; set; } = radius;

    private protected override Shape ShapeAt(in Affine place)
    {
        float stretch = Math.Max(new Vector2(place.A, place.B).Length(), new Vector2(place.C, place.D).Length());
        return new(place.Apply(Offset), Radius * stretch);
    }
}

public sealed class BoxCollider(float width, float height) : Collider
{
    public Vector2 Size { get; set; } = new(width, height);

    private protected override Shape ShapeAt(in Affine place) =>
        new(place.Apply(Offset), new Vector2(place.A, place.B) * (Size.X / 2), new Vector2(place.C, place.D) * (Size.Y / 2));
}
