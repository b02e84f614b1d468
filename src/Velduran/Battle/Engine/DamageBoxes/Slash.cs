using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum SlashAnim { None, Cut, Thrust }

/// <summary>What is seen of a blow with a blade. It points to the right of its box, and the box is open while it lasts.</summary>
sealed class Slash : Node
{
    const float Seconds = 0.3f, CutDegrees = 55, ThrustWay = 0.5f, Size = 1.2f;

    readonly Sprite sprite = new("effects/slash") { Layer = BattleLayer.Effects, Alpha = 0 };
    readonly Node blade = new("blade");

    public Slash() : base("slash")
    {
        blade.Add(sprite);
        Add(blade);
    }

    /// <param name="skinName">Another drawing among the effects; one that is not there changes nothing.</param>
    public void SetAnimSkin(string skinName)
    {
        if (ArtStore.Shared.Find($"effects/{skinName}") is { } drawing) sprite.Picture = drawing;
    }

    public void ResetAnim()
    {
        blade.StopMotions();
        sprite.StopMotions();
        (blade.Position, blade.Rotation, blade.Scale, sprite.Alpha) = (Vector2.Zero, 0, new(Size), 0);
    }

    /// <param name="isFlipY">From below instead of from above.</param>
    public void SpawnFX(SlashAnim anim, bool isFlipY, Action done)
    {
        ResetAnim();
        if (anim == SlashAnim.None) return;
        Scale = new(1, isFlipY ? -1 : 1);
        if (anim == SlashAnim.Cut)
        {
            blade.Rotation = CutDegrees;
            blade.TurnTo(-CutDegrees, Seconds);
        }
        else
        {
            (blade.Position, blade.Scale) = (new(-ThrustWay, 0), new(Size, Size / 2));
            blade.MoveTo(new(ThrustWay, 0), Seconds);
        }
        sprite.Alpha = 1;
        sprite.FadeTo(0, Seconds, Ease.InCubic).Call(done);
    }
}
