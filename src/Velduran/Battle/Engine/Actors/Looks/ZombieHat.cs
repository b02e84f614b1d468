using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hat that nods and falls with the figure that it is put on, and is drawn with it. Without one it does not last.</summary>
/// <remarks>Its position counts from the joint of the head.</remarks>
sealed class ZombieHat : Node
{
    Figure? wearer;

    public ZombieHat(string drawing) : base("hat") => Add(Look = new(drawing));

    public Sprite Look { get; }

    protected override void Enabled() => wearer = Above<Figure>();

    /// <summary>In every frame: who steps aside changes its place in the order.</summary>
    protected override void AfterFrame()
    {
        if (wearer == null) Destroy();
        else (Look.Layer, Look.Order) = (wearer.Layer, wearer.Order);
    }

    protected override Affine LocalPlace(Vector2 position) => base.LocalPlace(position) * (wearer?.Skeleton.PlaceOf("head") ?? Affine.Identity);
}
