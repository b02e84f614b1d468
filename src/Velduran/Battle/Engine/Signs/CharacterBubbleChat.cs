using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a fighter says, for a while, in a bubble over its head.</summary>
/// <param name="towards">Where there is room for the words: before the one who speaks.</param>
class CharacterBubbleChat(MoveDirect towards) : Sign(order: 3)
{
    const float Widest = 210, Narrowest = 110, TipFromEdge = 38, TipLength = 26, PopSeconds = 0.15f, IconSide = 56;
    const int MostLines = 3;

    static readonly Vector2 around = new(20, 12);

    readonly Picture bubble = ArtStore.Shared.Get("ui/panel_speech");
    readonly TextBlock m_BubbleText = new(Theme.Note);
    Vector2 textSize;
    float age;
    double hidesAt;

    public bool IS_SHOWING { get; private set; }

    /// <summary>Stands before the words.</summary>
    protected Picture? Icon { get; set; }

    /// <summary>Replaces what is being said.</summary>
    /// <param name="timeLife">Game seconds; 0 stays until <see cref="Hide"/>.</param>
    public void ShowChatBubble(string txt, float timeLife)
    {
        if (txt == "") return;
        m_BubbleText.Set(txt);
        textSize = m_BubbleText.Measure(Widest, MostLines);
        (IS_SHOWING, age, hidesAt) = (true, 0, timeLife > 0 ? Clock.Now + timeLife : double.PositiveInfinity);
    }

    public void Hide() => IS_SHOWING = false;

    protected override void Animate()
    {
        age += Clock.Delta;
        if (Clock.Now >= hidesAt) Hide();
    }

    protected override void Paint(Painter painter)
    {
        if (!IS_SHOWING) return;
        // Words are read at the same size, whoever speaks.
        float size = Math.Min(1, age / PopSeconds) / Node.Scale.X;
        Affine view = Affine.Stretch(size, size) * painter.View;
        float iconRoom = Icon == null ? 0 : IconSide;
        Vector2 plate = new(Math.Max(iconRoom + textSize.X + 2 * around.X, Narrowest), Math.Max(iconRoom, textSize.Y) + 2 * around.Y + TipLength);
        Vector2 corner = new(-TipFromEdge, -plate.Y);

        painter.View = Affine.Stretch((float)towards, 1) * view;
        painter.Draw(bubble, corner, plate, Color.White);
        painter.View = view;
        if (towards == MoveDirect.Left) corner.X = TipFromEdge - plate.X;
        if (Icon != null) painter.Draw(Icon, corner + around with { X = around.X / 2 }, new(IconSide, plate.Y - TipLength - 2 * around.Y), Color.White);
        m_BubbleText.Draw(painter, corner + new Vector2(iconRoom, 0), plate - new Vector2(iconRoom, TipLength), At.Middle);
    }
}
