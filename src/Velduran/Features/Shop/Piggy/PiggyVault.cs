/*
 * Plays the piggy's scene from three calls: Show sets a look at once, Feed lets rubies fall into
 * it, and Become changes the look under a flash and a sound. Show empties the ruby layer, so it
 * must come before Feed; called later, directly or by Become, it also removes rubies still
 * falling.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The piggy on its cushion: hungry, being fed, or full and proud of it.</summary>
sealed class PiggyVault : FramedScene
{
    const int MostRubies = 6;
    const float RubySize = 46, FallSeconds = 0.3f;

    static readonly Vector2 slot = new(216, 140);

    readonly LogoAnim piggy = new("rewards/figures/piggy", pointsPerUnit: 132) { Size = new(532, 352), Origin = At.Bottom };
    readonly UiNode rubies = new() { Stretch = Stretch.Both };
    readonly Cutout flash = new((Picture?)null) { Stretch = Stretch.Both, Margin = 4, Radius = 18, Alpha = 0 };

    public PiggyVault() : base(height: 400)
    {
        ShowBackdrop("rewards/piggy_vault");
        Compose(piggy, rubies, flash);
    }

    public void Show(bool isFull)
    {
        rubies.DestroyChildren();
        HasRays = isFull;
        piggy.SetRepeatAnim(isFull ? "fill_full" : "idle");
    }

    /// <summary>Its two looks do not blend, so light hides the change.</summary>
    public void Become(bool isFull)
    {
        Show(isFull);
        flash.StopMotions();
        flash.Alpha = 1;
        flash.FadeTo(0, 0.45f).InRealTime();
        SoundConfig.getInstance().PlaySoundPiggyOink();
    }

    /// <summary>The last ruby is in after so many seconds.</summary>
    public void Feed(int points, float seconds)
    {
        // The number of rubies only hints at the points: 1 point drops 3, 2 drop 4, and 4 or more
        // drop 6.
        int count = Math.Clamp(points + 2, 3, MostRubies);
        // Starts are spread so that the last fall ends on time: for 1 second and 3 rubies the
        // delays are about 0.23, 0.47 and 0.7, and the fall adds 0.3. Odd rubies start 20 to the
        // right, even ones 20 to the left.
        for (int i = 1; i <= count; i++) Drop(delay: (seconds - FallSeconds) * i / count, aside: i % 2 * 40 - 20);
    }

    void Drop(float delay, float aside)
    {
        Vector2 goal = slot - new Vector2(RubySize / 2);
        var ruby = new Image("icons/currency/ruby") { Size = new(RubySize), Position = new(goal.X + aside, 8), Rotation = aside, Alpha = 0 };
        rubies.Add(ruby);
        // A ruby is invisible until its delay is over. At the end it is only shrunk to nothing,
        // and stays a child until the next Show destroys it.
        ruby.Begin().Wait(delay).FadeTo(1, 0.06f).MoveTo(goal, FallSeconds, Ease.InQuad).TurnTo(0, FallSeconds)
            .Then.Call(SoundConfig.getInstance().PlaySoundPiggyClink).ScaleTo(0, 0.08f).InRealTime();
    }
}
