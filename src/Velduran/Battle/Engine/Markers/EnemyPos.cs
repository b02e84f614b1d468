/*
 * Marks a living enemy outside the view with an arrow at the view's border. PlaceIn picks the
 * place and turns the node, and a null from it keeps the arrow from being painted. Nothing shows
 * until SetEnemy is called, or after ResetData.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An arrow that points at an enemy outside the view.</summary>
sealed class EnemyPos : EdgeMarker
{
    const float FromSide = 1, FromTopOrBottom = 0.5f;

    static readonly Picture m_Arrow = ArtStore.Shared.Get("ui/arrow_right");

    EnemyController? m_Zombie;

    public void SetEnemy(EnemyController zombie) => m_Zombie = zombie;

    public void ResetData() => (m_Zombie, Node.Rotation) = (null, 0);

    protected override Vector2? PlaceIn(GameCameraController camera)
    {
        if (m_Zombie is not { IS_ALIVE: true } || camera.CheckPointInsideCamera(m_Zombie.Node.ScenePosition)) return null;
        // Height is tested before width, so an enemy past a corner gets a vertical arrow. With
        // high.Y at 5, one at Y 9 puts it at 4.5, turned by 90.
        Vector2 enemy = m_Zombie.Node.ScenePosition, low = camera.GetBottomLeftPos(), high = camera.GetTopRightPos();
        (Node.Rotation, Vector2 place) =
            enemy.Y > high.Y ? (90, enemy with { Y = high.Y - FromTopOrBottom })
            : enemy.Y < low.Y ? (-90, enemy with { Y = low.Y + FromTopOrBottom })
            : enemy.X > high.X ? (0, enemy with { X = high.X - FromSide })
            : (180, enemy with { X = low.X + FromSide });
        return place;
    }

    protected override void PaintMark(Painter painter) => PaintAround(painter, m_Arrow, Vector2.Zero, 52);
}
