using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Darkness over the whole battle, but not over the interface: hides how one battle gives way to the next.</summary>
sealed class BlackSplash : Cover
{
    const float ClearSeconds = 1;

    public BlackSplash() => (Layer, Color) = (BattleLayer.Signs + 1, Color.Black);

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
}
