using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Colours the land behind the fighters for a moment, so that what happens before it stands out.</summary>
sealed class Veil : Cover
{
    Veil() => (Layer, Order) = (BattleLayer.Land, 1000);

    /// <param name="fadeIn">Seconds until it is as dense as the colour.</param>
    /// <param name="stay">Seconds that it stays so.</param>
    public static void Show(Color color, float fadeIn, float stay, float fadeOut)
    {
        Pool pool = GamePrefabManager.getInstance().CreateRecyleBin("veil", 1, () => new Node("veil") { new Veil() });
        Node node = pool.Take(Vector2.Zero);
        var veil = node.Get<Veil>()!;
        veil.StopMotions();
        (veil.Color, veil.Alpha) = (color, 0);
        veil.FadeTo(1, fadeIn).Wait(stay).FadeTo(0, fadeOut).Then.Call(node.Recycle);
    }
}
