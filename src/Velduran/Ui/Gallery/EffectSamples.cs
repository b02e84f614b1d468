/*
 * Puts one specimen of each self-running effect on a page: blinking and typed text, turning and
 * shining pictures, figures, drifting icons and timed bars. Most effects are components added to
 * the node they move, and need no further call; the figures and countdowns are started here. Two
 * trial buttons switch the ware between a picture and its figure.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What moves by itself.</summary>
static class EffectSamples
{
    public static UiNode Build()
    {
        var blinking = new Label("Common/tap_to_continue", Theme.RowTitle);
        blinking.Add(new AnimBlink());
        var story = new Label("Common/txt_welcome_desc", Theme.Body) { Stretch = Stretch.Width, Height = 56, Lines = 2, Align = At.UpperLeft };
        story.Add(new UITextTypeWriter { playOnAwake = true, delayBetweenChars = 0.04f, delayAfterPunctuation = 0.2f });
        var wheel = new Image("ui/gear") { Size = new(80) };
        wheel.Add(new RotateLoop());

        var dancer = new LogoAnim("Jester", pointsPerUnit: 80) { Size = new(120, 130) };
        dancer.ShowAnimAndRepeat("appear", "run");
        // ShowAnim asks for this figure by its name, here and in the "Figure" trial, so the
        // strings must stay alike.
        var pet = new LogoAnim("pets/fox", pointsPerUnit: 90) { Name = "pet", Stretch = Stretch.Both };
        pet.SetRepeatAnim("idle");
        var ware = new ImageAnim { Size = new(110), Content = [pet] };
        ware.ShowAnim("pet");

        FillBar filling = Countdown(new()), emptying = Countdown(new() { INCREASE = false, TINT_COLOR = (Theme.Red, Color.Lime) });
        return Gallery.Page(
            new Ribbon("Effects"),
            new Showcase
            {
                Stretch = Stretch.Width, Height = 190, Align = At.Middle,
                Content = [new Row(gap: 30) { Content = [wheel, new Image("icons/currency/ruby") { Size = new(90), Content = [new FXShine { m_TimeSchedule = 1.5f }] }, dancer, ware] }],
            },
            new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Width, Height = 170, Content = [new LoopIconBG("icons/currency/gold")] },
            blinking, story, filling, emptying,
            Gallery.Trials(("Picture", () => ware.LoadImages("Images/Shop/ruby_3")), ("Figure", () => ware.ShowAnim("pet"))));
    }

    /// <summary>
    /// Ties a countdown and a bar together: each count writes the seconds left with one decimal,
    /// such as 5.9, and the end starts another 6 seconds, so it goes round without outside help.
    /// </summary>
    static FillBar Countdown(CountDownProgress countdown)
    {
        const float Seconds = 6;
        // Set before the first start, so the countdown has its bar and callbacks from its first
        // step.
        var bar = new FillBar(Style.Blue) { Width = 412 };
        (countdown.m_ProgressBar, countdown.OnCounting, countdown.OnCountDownFinish) = (bar, left => bar.Write($"{left:0.0}"), () => countdown.StartCountDown(Seconds));
        countdown.StartCountDown(Seconds);
        bar.Add(countdown);
        return bar;
    }
}
