/*
 * Draws two signs for the ball game: the aiming line and the number of balls in hand. AimGuide
 * takes an angle and a distance through Show, and its Paint turns them into an arrow, moving dots
 * and a pulsing ring. BallCount keeps its number as prepared text, set through Count, and ShowOn
 * picks the side on which Paint places it.
 */
using System.Globalization;
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>The way of the balls up to their first bounce: an arrow, dots, and a ring where they will touch.</summary>
sealed class AimGuide() : Sign(order: 2)
{
    /// <summary>World units.</summary>
    const float LongestArrow = 3.3f, ArrowStopsShort = 0.2f, lineStartPosY = 0.5f, lineSpacing = 0.5f, RingKeepsClear = 0.4f;

    readonly Picture arrow = ArtStore.Shared.Get("fair/balls/aim_arrow"), dot = ArtStore.Shared.Get("fair/balls/aim_dot"),
        targetCircle = ArtStore.Shared.Get("fair/balls/aim_target");

    float distance;

    /// <summary>
    /// The angle turns the whole node, so Paint can draw straight up, along negative Y, and needs
    /// only the distance.
    /// </summary>
    public void Show(float angle, float distance) => (Node.Rotation, this.distance) = (angle, distance);

    protected override void Paint(Painter painter)
    {
        // The arrow ends 0.2 short of a near target: 3 units away gives 2.8. From 3.3 units on it
        // keeps its full 3.3.
        float length = PointsPerUnit * (distance < LongestArrow ? distance - ArrowStopsShort : LongestArrow);
        painter.Draw(arrow, new(-arrow.Size.X / 2, -length), arrow.Size with { Y = length }, Color.White);
        // Runs from 0 to 0.5 every half second, so the dots move one unit a second. At the wrap
        // each dot stands where the next one was, and no jump is seen.
        float march = (float)(Clock.RealNow % lineSpacing);
        // With a distance of 2 and a march of 0.2 the dots stand at 0.7 and 1.2; 1.7 would come
        // within 0.4 of the ring's centre.
        for (float along = lineStartPosY + march; along < distance - RingKeepsClear; along += lineSpacing) Put(dot, along, 1);
        // The ring swells between 0.9 and 1.1 of its size. The remainder is taken in double,
        // before the cast, so that a large clock value does not make the pulse coarse.
        Put(targetCircle, distance, 1 + 0.1f * MathF.Sin((float)(Clock.RealNow * 8 % Math.Tau)));

        void Put(Picture picture, float along, float scale) =>
            painter.Draw(picture, new Vector2(0, -along * PointsPerUnit) - picture.Size * scale / 2, picture.Size * scale, Color.White);
    }
}

/// <summary>The balls in the hero's hand, beside him.</summary>
sealed class BallCount() : Sign(order: 0)
{
    const float Beside = 92;

    static readonly Vector2 icon = new(42), box = new(70, 42);

    readonly Picture ball = ArtStore.Shared.Get("fair/balls/ball");
    readonly TextBlock number = new(Theme.Title);
    float side;

    public int Count
    {
        set
        {
            // Twelve characters hold the sign and the longest int, minus included, without
            // allocating a string.
            Span<char> text = stackalloc char[12];
            text.TryWrite(CultureInfo.InvariantCulture, $"×{value}", out int length);
            number.Set(text[..length]);
        }
    }

    /// <param name="side">-1 is left of the hero, 1 right.</param>
    public void ShowOn(float side)
    {
        (this.side, Node.Active, Node.Scale) = (side, true, new(0.4f));
        Node.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    protected override void Paint(Painter painter)
    {
        // The seam between ball and number: the ball ends at it and the number starts 4 past it.
        // It lies at 86 on the right and -98 on the left, and half the icon's height centres both.
        var joint = new Vector2(side * Beside - 6, -icon.Y / 2);
        painter.Draw(ball, joint - icon with { Y = 0 }, icon, Color.White);
        number.Draw(painter, joint + new Vector2(4, 0), box, At.Left);
    }
}
