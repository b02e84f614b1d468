/*
 * Shows a shot as a line lent by a pool for a tenth of a second. Spawning moves only the far end
 * and books the return at once, so a caller has nothing to give back.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The flash of a shot that is too quick to be seen flying.</summary>
sealed class BulletLine : Component
{
    const float FlashSeconds = 0.1f;

    readonly Node end = new("end");

    BulletLine()
    {
        var m_LineController = new LineController { m_PointEnd = end, Color = new(255, 236, 150), Alpha = 1, Width = 0.12f };
        m_LineController.m_PointStart = new Node("bullet line") { this, m_LineController, end };
    }

    public static BulletLine Spawn(Vector2 position, MoveDirect fireDirect, float length = 10)
    {
        Pool lines = GamePrefabManager.getInstance().CreateRecyleBin(nameof(BulletLine), 4, static () => new BulletLine().Node);
        var line = lines.Take(position).Get<BulletLine>()!;
        // Relative to the line's own node; the number behind the direction multiplies the length.
        line.end.Position = new(length * (int)fireDirect, 0);
        lines.ReturnAfter(line.Node, FlashSeconds);
        return line;
    }
}
