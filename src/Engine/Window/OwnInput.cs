using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// What mouse and Escape key did in this window since the last look. MonoGame answers with the buttons of the whole screen, so
/// that a press on the frame, the task bar or another window would touch the game; and once a frame is too seldom for a quick tap.
/// </summary>
sealed class OwnInput : IDisposable
{
    const int KeyDown = 0x300, ButtonDown = 0x401, ButtonUp = 0x402, WheelTurned = 0x403;
    const int KeyRepeats = 13, WhichKey = 16, WhichButton = 16, Across = 20, Down = 24, Notches = 20; // where the news say it
    const int EscapeKey = 41, LeftButton = 1;

    /// <summary>The click that brings the window forward arrives just before or after the focus, and is not meant for what lies there.</summary>
    const int LooksBeforeTouch = 3;

    static readonly Key[] buttons = [Key.MouseLeft, Key.MouseMiddle, Key.MouseRight];

    readonly Sdl.EventWatch watch;
    readonly Queue<(Point Place, bool IsDown)> taps = new();
    int held, pressed, wheel, looks;
    bool goesBack;

    public OwnInput() => Sdl.AddWatch(watch = Note);

    /// <param name="corner">Of the game in the window.</param>
    public void Tell(Interface game, Point corner)
    {
        (Point Place, bool IsDown) now = (Sdl.Pointer, IsIn(held, LeftButton));
        while (taps.TryDequeue(out var step))
        {
            if (step.IsDown)
            {
                now = step; // for a whole frame, so that whoever asks whether the finger is down sees the quickest tap
                break;
            }
            game.Finger.See((step.Place - corner).ToVector2(), isDown: false);
        }
        game.Finger.See((now.Place - corner).ToVector2(), now.IsDown, wheel, goesBack);
        for (int i = 0; i < buttons.Length; i++)
            if (IsIn(held | pressed, LeftButton + i)) game.Keys.See(buttons[i]);
        (pressed, wheel, goesBack) = (0, 0, false);
        looks++;
    }

    /// <summary>While another window has the focus nothing is kept for later, not even a button that stays down.</summary>
    public void Forget()
    {
        taps.Clear();
        (held, pressed, wheel, looks, goesBack) = (0, 0, 0, 0, false);
    }

    public void Dispose() => Sdl.RemoveWatch(watch);

    int Note(nint data, nint news)
    {
        int kind = Marshal.ReadInt32(news);
        if (kind == WheelTurned) wheel += Marshal.ReadInt32(news, Notches);
        else if (kind == KeyDown) goesBack |= Marshal.ReadInt32(news, WhichKey) == EscapeKey && Marshal.ReadByte(news, KeyRepeats) == 0;
        else if (kind is ButtonDown or ButtonUp)
            NoteButton(Marshal.ReadByte(news, WhichButton), kind == ButtonDown, new(Marshal.ReadInt32(news, Across), Marshal.ReadInt32(news, Down)));
        return 0;
    }

    internal void NoteButton(int button, bool isDown, Point place)
    {
        if (isDown ? looks < LooksBeforeTouch : !IsIn(held, button)) return;
        if (isDown) pressed |= 1 << button;
        held = isDown ? held | 1 << button : held & ~(1 << button);
        if (button != LeftButton) return;
        // Of several taps within one long frame only the first counts: the others would touch what nobody has seen yet.
        if (isDown ? !taps.Any(static step => step.IsDown) : taps.Count == 0 || taps.Last().IsDown) taps.Enqueue((place, isDown));
    }

    static bool IsIn(int some, int button) => (some & 1 << button) != 0;
}
