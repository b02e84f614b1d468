using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Announces over the land what the hero has just gained. It lives in game time, so it waits for the battle.</summary>
abstract class BattleBanner : Canvas
{
    const float ScaleSeconds = 0.15f;

    protected BattleBanner(string name) : base(name, (int)PopupOrder.FullScreen - 1) => (IsTouchable, Active) = (false, false);

    protected Panel Plate
    {
        get;
        init => Add(field = value);
    } = null!;

    /// <param name="seconds">With 0 or less it stays.</param>
    protected void Appear(float seconds)
    {
        Plate.StopMotions();
        (Active, Plate.Scale) = (true, Vector2.Zero);
        CharacterBubbleChat.MakeWayFor(Plate);
        Motion motion = Plate.ScaleTo(1, ScaleSeconds, Ease.OutBack);
        if (seconds > 0) motion.Then.Wait(seconds).Then.ScaleTo(0, ScaleSeconds).Then.Call(Vanish);
    }

    protected void Vanish()
    {
        Plate.StopMotions();
        Active = false;
    }
}
