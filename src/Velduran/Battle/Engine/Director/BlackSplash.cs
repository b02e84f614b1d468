using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Darkness over the whole battle, but not over the interface: hides how one battle gives way to the next.</summary>
sealed class BlackSplash : Drawable
{
    const float ClearSeconds = 1;
    const float Beyond = 100;

    public BlackSplash() => (Layer, Alpha) = (BattleLayer.Signs + 1, 0);

    /// <summary>Black at once, then the view clears.</summary>
    public void DoBlackSplash()
    {
        this.StopMotions();
        Alpha = 1;
        this.FadeTo(0, ClearSeconds).InRealTime();
    }

    /// <summary>The view grows dark and stays so until <see cref="DoBlackSplash"/>.</summary>
    public void DoFadeInBlackSplash(float seconds)
    {
        this.StopMotions();
        this.FadeTo(1, seconds, Ease.InQuad);
    }

    public override void Draw(Painter painter)
    {
        if (Alpha == 0) return;
        Color black = Color.Black * Alpha;
        Vector2 middle = Stage.World.Camera!.Node.DrawnPlace.Apply(Vector2.Zero);
        painter.Fill(middle - new Vector2(Beyond), new(2 * Beyond), black, black);
    }
}
