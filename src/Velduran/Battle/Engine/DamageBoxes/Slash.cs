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
    SlashAnim anim;
    double began;

    public Slash() : base("slash")
    {
        blade.Add(sprite);
        Add(blade);
    }

    /// <summary>A blow that is not seen never is.</summary>
    public bool IsOver => anim != SlashAnim.None && Age >= Seconds;

    float Age => (float)(Clock.Now - began);

    /// <param name="skinName">Another drawing among the effects; one that is not there changes nothing.</param>
    public void SetAnimSkin(string skinName)
    {
        if (ArtStore.Shared.Find($"effects/{skinName}") is { } drawing) sprite.Picture = drawing;
    }

    /// <param name="isFlipY">From below instead of from above.</param>
    public void SpawnFX(SlashAnim anim, bool isFlipY)
    {
        (this.anim, began, Scale) = (anim, Clock.Now, new(1, isFlipY ? -1 : 1));
        Pose();
    }

    protected override void Animate() => Pose();

    void Pose()
    {
        float part = Math.Min(Age / Seconds, 1), way = 1 - 2 * (1 - part) * (1 - part);
        sprite.Alpha = anim == SlashAnim.None ? 0 : 1 - part * part * part;
        if (anim == SlashAnim.Thrust) (blade.Position, blade.Rotation, blade.Scale) = (new(way * ThrustWay, 0), 0, new(Size, Size / 2));
        else (blade.Position, blade.Rotation, blade.Scale) = (Vector2.Zero, -way * CutDegrees, new(Size));
    }
}
