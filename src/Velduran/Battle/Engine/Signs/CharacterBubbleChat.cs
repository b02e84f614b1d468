using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a fighter says, for a while, in a bubble over its head. One speaks at a time, and inside the picture.</summary>
/// <param name="towards">Where the speaker looks. The fight is there, so the words stand behind it if they have room.</param>
class CharacterBubbleChat(MoveDirect towards) : Sign(order: 3)
{
    const float Widest = 180, Narrowest = 110, TipFromEdge = 38, TipLength = 26, PopSeconds = 0.15f, IconSide = 56, FromEdge = 8;
    const float Unit = GameCameraController.UnitsPerPoint;

    /// <summary>World units over the ground: what the small ones say passes over the hero and his bar.</summary>
    const float LowestTip = 1.75f;

    /// <summary>World units that a number needs around its middle.</summary>
    static readonly Vector2 number = new(0.8f, 0.3f);

    const int MostLines = 4;

    /// <summary>Too little to be read.</summary>
    const float RestOfWords = 1;

    static readonly Vector2 around = new(20, 12);

    readonly Picture bubble = ArtStore.Shared.Get("ui/panel_speech");
    readonly TextBlock m_BubbleText = new(Theme.Note);
    readonly Floor floor = GameSession.Current.Get<Floor>();
    Vector2 plate;
    MoveDirect side;
    float age;
    double hidesAt;

    public bool IS_SHOWING => floor.Speaker == this && IsAwake;

    public static bool IsAnyoneSpeaking => Speaker != null;

    /// <summary>The speaker can be seen.</summary>
    public bool IsInPicture => Room is var (left, right) && Head.X > left && Head.X < right;

    /// <summary>Stands before the words.</summary>
    protected Picture? Icon { get; set; }

    static CharacterBubbleChat? Speaker => GameSession.Current.Get<Floor>().Speaker is { IS_SHOWING: true } speaker ? speaker : null;

    float IconRoom => Icon == null ? 0 : IconSide;

    Vector2 Head => Node.DrawnPlace.Apply(new(0, Height));

    /// <summary>The edges of the picture, in the world.</summary>
    (float Left, float Right) Room
    {
        get
        {
            if (Stage.World.Camera is not { IsAwake: true } eye) return (float.MinValue, float.MaxValue);
            float left = eye.Node.DrawnPlace.X - eye.Middle.X * eye.VisibleWidth;
            return (left + FromEdge * Unit, left + eye.VisibleWidth - FromEdge * Unit);
        }
    }

    /// <summary>The lower left corner in the world, as high as the tip.</summary>
    Vector2 Corner
    {
        get
        {
            var (left, right) = Room;
            return new(Math.Max(left, Math.Min(LeftEdge(side), right - plate.X * Unit)), Math.Max(Head.Y, LowestTip));
        }
    }

    /// <summary>A place in the world, or the one above the bubble if that would hide a number there.</summary>
    public static Vector2 KeepClear(Vector2 place)
    {
        if (Speaker is not { } speaker) return place;
        Vector2 from = speaker.Corner - number, size = speaker.plate * Unit + 2 * number, inside = place - from;
        return inside.X > 0 && inside.Y > 0 && inside.X < size.X && inside.Y < size.Y ? place + new Vector2(0, size.Y) : place;
    }

    /// <summary>Nobody speaks beneath what the game announces over the fight: his words wait until it has gone.</summary>
    public static void MakeWayFor(UiNode news)
    {
        Floor floor = GameSession.Current.Get<Floor>();
        floor.News.RemoveAll(old => old.IsGone || old == news);
        floor.News.Add(news);
    }

    /// <summary>Replaces what is being said, by anyone.</summary>
    /// <param name="timeLife">Game seconds; 0 stays until <see cref="Hide"/>.</param>
    public void ShowChatBubble(string txt, float timeLife)
    {
        if (txt == "") return;
        m_BubbleText.Set(txt);
        Vector2 words = m_BubbleText.Measure(Widest, MostLines);
        plate = new(Math.Max(IconRoom + words.X + 2 * around.X, Narrowest), Math.Max(IconRoom, words.Y) + 2 * around.Y + TipLength);
        var behind = (MoveDirect)(-(int)towards);
        side = LeftEdge(behind) >= Room.Left && LeftEdge(behind) + plate.X * Unit <= Room.Right ? behind : towards;
        (floor.Speaker, age, hidesAt) = (this, 0, timeLife > 0 ? Clock.Now + timeLife : double.PositiveInfinity);
    }

    public void Hide()
    {
        if (floor.Speaker == this) floor.Speaker = null;
    }

    protected override void Animate()
    {
        if (IS_SHOWING && IsCovered)
        {
            (age, hidesAt) = (0, hidesAt + Clock.Delta);
            if (hidesAt < Clock.Now + RestOfWords) Hide();
        }
        else age += Clock.Delta;
        if (Clock.Now >= hidesAt) Hide();
    }

    protected override void Paint(Painter painter)
    {
        if (!IS_SHOWING) return;
        float beforeTip = BeforeTip(side), pop = Math.Min(1, age / PopSeconds);
        Vector2 moved = (Corner - Head) / Unit, corner = new(-beforeTip, -plate.Y);

        // Words are read at the same size, whoever speaks.
        Affine view = Affine.Stretch(pop, pop) * Affine.Move(moved.X + beforeTip, -moved.Y) * Affine.Stretch(1 / Node.Place.A, 1 / Node.Place.D) * painter.View;
        painter.View = Affine.Stretch((float)side, 1) * view;
        painter.Draw(bubble, corner with { X = -TipFromEdge }, plate, Color.White);
        painter.View = view;
        if (Icon != null) painter.Draw(Icon, corner + around with { X = around.X / 2 }, new(IconSide, plate.Y - TipLength - 2 * around.Y), Color.White);
        m_BubbleText.Draw(painter, corner + new Vector2(IconRoom + around.X, 0), plate - new Vector2(IconRoom + 2 * around.X - 1, TipLength), At.Middle);
    }

    bool IsCovered
    {
        get
        {
            foreach (UiNode news in floor.News)
                if (IsCoveredBy(news)) return true;
            return false;
        }
    }

    bool IsCoveredBy(UiNode news)
    {
        if (!news.IsAwake || news.Canvas is not { } canvas) return false;
        Vector2 start = canvas.PointOf(Corner + new Vector2(0, plate.Y * Unit)), end = canvas.PointOf(Corner + new Vector2(plate.X * Unit, 0));
        Vector2 from = news.PointIn(canvas, At.UpperLeft), to = news.PointIn(canvas, At.LowerRight);
        return from.X < end.X && to.X > start.X && from.Y < end.Y && to.Y > start.Y;
    }

    /// <summary>Points from the left edge to the tip, when the words stand on this side of it.</summary>
    float BeforeTip(MoveDirect words) => words == MoveDirect.Left ? plate.X - TipFromEdge : TipFromEdge;

    float LeftEdge(MoveDirect words) => Head.X - BeforeTip(words) * Unit;

    sealed class Floor
    {
        public CharacterBubbleChat? Speaker;
        public readonly List<UiNode> News = [];
    }
}
