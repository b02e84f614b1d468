using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A picture or figure that a skill shows for a while and that hits nobody by itself.</summary>
sealed class Prop : Component
{
    readonly Drawable look;

    Prop(string drawing)
    {
        look = ArtStore.Shared.FindFigure(drawing) == null ? new Sprite(drawing) : new Figure(drawing);
        look.Layer = BattleLayer.Effects;
        _ = new Node(drawing) { this, look };
    }

    public Skeleton Skeleton => ((Figure)look).Skeleton;

    public Drawable Look => look;

    /// <summary>As it was drawn; move it as you like until its time is over.</summary>
    public static Prop Show(string drawing, Vector2 position, float seconds)
    {
        Pool pool = GamePrefabManager.getInstance().CreateRecyleBin(drawing, 1, () => new Prop(drawing).Node);
        Node node = pool.Take(position);
        pool.ReturnAfter(node, seconds);
        return node.Get<Prop>()!;
    }

    protected override void Disabled()
    {
        Node.StopMotions();
        look.StopMotions();
        Node.Scale = Vector2.One;
        (look.Alpha, look.Color, look.Layer) = (1, Color.White, BattleLayer.Effects);
        (look as Figure)?.Skeleton.Reset();
    }
}
