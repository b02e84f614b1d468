/*
 * Shows a heading and an optional explanation over the game without taking touches. One shared
 * canvas serves them all, so a new text replaces the one before. Both ShowGuide calls end in Show,
 * which lets the lines grow from almost nothing and, for a positive duration, queues their
 * shrinking and the switch-off.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the tutorials and the battle tell the player in passing, over the land.</summary>
sealed class GuideText : Canvas
{
    const float ScaleSeconds = 0.15f;

    readonly Label title = new("", Theme.Title.Sized(26)) { Lines = 2, Align = At.Middle };
    readonly Label msg = new("", Theme.Warm.Sized(20)) { Lines = 4, Align = At.Middle };
    readonly Column lines;

    public GuideText() : base(nameof(GuideText), (int)PopupOrder.FullScreen - 1)
    {
        (IsTouchable, Active) = (false, false);
        lines = new(gap: 4) { Content = [title, msg] };
        Add(new UiNode { Stretch = Stretch.Both, Margin = new(100, 300, 100, 0), Align = At.Top, Content = [lines] });
    }

    /// <param name="duration">In seconds of the game; 0 or less until <see cref="ForceHideGuideText"/>.</param>
    public static void ShowGuide(string text, float duration) => ShowGuide(text, "", duration);

    public static void ShowGuide(string title, string msg, float duration) =>
        SingletonObject<GuideText>.getInstance().Show(title, msg, duration);

    public static void ForceHideGuideText()
    {
        if (SingletonObject<GuideText>.Existing is { } guide) guide.Active = false;
    }

    void Show(string heading, string explanation, float seconds)
    {
        UIApplyPerkInGame.ForceHide();
        (title.Text, msg.Text, msg.Active, Active) = (heading, explanation, explanation != "", true);
        CharacterBubbleChat.MakeWayFor(lines);
        // Must come before the new motion: the queue of an earlier text ends by switching the
        // canvas off, which would cut this one short.
        lines.StopMotions();
        lines.Scale = new(0.01f);
        Motion motion = lines.ScaleTo(1, ScaleSeconds);
        // With 3 seconds the text grows for 0.15, stays for 3 and shrinks for 0.15, about 3.3 in
        // all.
        if (seconds > 0) motion.Wait(seconds).Then.ScaleTo(0.01f, ScaleSeconds).Then.Call(() => Active = false);
    }
}
