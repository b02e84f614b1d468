using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hammer: it jumps to the hole that was tapped, and its blow lands on the event of its clip.</summary>
sealed class MoleHammer : UiNode
{
    const string animSmashNamecode = "smash_down", animOnHitEventNamecode = "atk";
    const float AboveHole = 96, Lingers = 0.3f;

    readonly LogoAnim figure = new("fair/moles/hammer", pointsPerUnit: 95);
    readonly Action<int> onBlow;
    int? aimedAt;

    /// <param name="onBlow">Gets the number of the hole.</param>
    public MoleHammer(Action<int> onBlow) : base("hammer")
    {
        (this.onBlow, Size, Alpha) = (onBlow, Vector2.Zero, 0);
        figure.Skeleton.Happened += happening =>
        {
            if (happening == animOnHitEventNamecode) Land();
        };
        Compose(figure);
    }

    /// <summary>A swing that is still under way lands first, so that the quickest of two taps is not lost.</summary>
    public void Swing(int hole, Vector2 place)
    {
        Land();
        bool isAtRightEdge = place.X > Canvas.Reference.X * 2 / 3;
        (aimedAt, Position, Scale, Alpha) = (hole, place - new Vector2(0, AboveHole), new(isAtRightEdge ? -1 : 1, 1), 1);
        figure.Skeleton.Play(0, animSmashNamecode, blend: 0);
        // It would hide the mole of the hole above.
        this.StopMotions();
        this.Begin().Wait(Lingers).FadeTo(0, 0.12f).InRealTime();
    }

    void Land()
    {
        if (aimedAt is not { } hole) return;
        aimedAt = null;
        onBlow(hole);
    }
}
