/*
 * Throws an empty shell taken from a pool. Each spawn gives it fresh velocity, spin and opacity,
 * and the end of its fade hands the node back for a later shot.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The empty shell of a shot: it tumbles backwards over the shooter and fades.</summary>
sealed class CartoucheController : Component
{
    const float FadeSeconds = 3, Weight = 2.5f;

    readonly Sprite m_Sprite = new("effects/cartouche") { Layer = BattleLayer.Effects };

    CartoucheController() => _ = new Node("cartouche") { this, m_RigidBody, m_Sprite };

    public Body m_RigidBody { get; } = new() { GravityScale = Weight };

    public static CartoucheController SpawnCartouche(Vector2 pos, MoveDirect fireDirect)
    {
        Pool shells = GamePrefabManager.getInstance().CreateRecyleBin("cartouche", 10, static () => new CartoucheController().Node);
        var shell = shells.Take(pos).Get<CartoucheController>()!;
        shell.ThrownCartouche(fireDirect);
        return shell;
    }

    public void Dissappear()
    {
        m_Sprite.StopMotions();
        Node.Recycle();
    }

    void ThrownCartouche(MoveDirect fireDirect)
    {
        // The minus sends it against the shot. With the shared factor it gets 2.5 to 4.5 sideways
        // and 7.5 to 10.5 upwards.
        m_RigidBody.Velocity = new Vector2(Anywhere.Between(1, 1.5f) * -(int)fireDirect, Anywhere.Between(3, 3.5f)) * Anywhere.Between(2.5f, 3);
        m_RigidBody.AngularVelocity = Anywhere.Between(240, 360);
        // A shell that comes back from the pool is still as faint as its last fade left it.
        m_Sprite.Alpha = 1;
        m_Sprite.FadeTo(0, FadeSeconds).Call(Dissappear);
    }
}
