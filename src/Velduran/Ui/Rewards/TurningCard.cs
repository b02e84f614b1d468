/*
 * Shows a reward as a card that turns over by narrowing to a sliver and widening again with the
 * other side up. LieDown must come first for each reward, since it stores the reward and resets
 * the card; Turn then runs the motion, which calls ShowFrom with the current side.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A reward that lies face down until it is turned.</summary>
abstract class TurningCard : UiNode
{
    const float TurnSeconds = 0.2f;

    readonly Image back = new("ui/card_back") { Anchor = At.Middle };
    readonly Stamp isNew = new("ui/new") { Anchor = At.UpperRight };
    readonly UiNode card, face;

    protected TurningCard(Vector2 size, UiNode face)
    {
        this.face = face;
        card = new() { Size = size, Content = [face, back, isNew] };
        back.Height = size.Y;
        isNew.Width = size.X * 0.47f;
        isNew.Position = new(size.X * 0.1f, size.Y * -0.12f);
        Compose(card);
    }

    public ItemRewardData Reward { get; private set; } = new();

    public RewardLook Look { get; private set; }

    public bool IsOpen { get; private set; }

    /// <param name="isNew">The player gets the first of it.</param>
    public virtual void LieDown(ItemRewardData reward, bool isNew)
    {
        // Stopped before the reset, or a turn still running would go on writing the scale and the
        // sides.
        card.StopMotions();
        card.Scale = Vector2.One;
        (Reward, Look, IsOpen, face.Active, back.Active, this.isNew.Active) = (reward, RewardLook.Of(reward), false, false, true, false);
        // Hidden by alpha, because ShowFrom switches the stamp on with the face whether the reward
        // is new or not.
        this.isNew.Alpha = isNew ? 1 : 0;
    }

    public virtual void Turn()
    {
        if (IsOpen) return;
        // Set before the motion starts, so a second call during the turn does nothing; IsOpen is
        // thus true before the face is seen.
        IsOpen = true;
        card.Begin().Count(1, -1, TurnSeconds, ShowFrom).InRealTime();
    }

    /// <summary>Of the card itself, without what stands below it.</summary>
    public Vector2 Middle(UiNode other) => card.PointIn(other, At.Middle);

    /// <summary>From 1, its back, to -1, its face.</summary>
    void ShowFrom(float side)
    {
        bool isFace = side <= 0;
        (face.Active, back.Active, isNew.Active) = (isFace, !isFace, isFace);
        // At 0.5 the back has half its width, at 0 the face is 0.02 wide, at -1 it is full.
        card.Scale = new(Math.Max(0.02f, Math.Abs(side)), 1);
    }
}
