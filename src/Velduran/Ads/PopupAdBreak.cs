/*
 * Runs a countdown of five seconds in a popup and answers true when it ends, or false when the
 * popup is closed before. ShowAsync picks the texts for the kind of advertisement, opens the popup
 * and sets the moment of the end. From then on EveryFrame compares that moment with the real
 * clock, fills the bar and gives the answer.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Takes the place of a video: whoever stays to the end has earned the reward.</summary>
sealed class PopupAdBreak : AskingPopup<PopupAdBreak, bool>
{
    const float Seconds = 5;

    readonly AnimHeroUI hero = new(pointsPerUnit: 104) { Stretch = Stretch.Both };
    readonly FillBar clock = new(Style.Green) { Stretch = Stretch.Width, Height = 34 };
    readonly Label about = new("", Theme.Body) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle };
    readonly Button leave = new("btnLeave", Style.Sand) { Size = new(330, 74), Letters = Theme.Button.Sized(22) };
    double end;

    /// <summary>
    /// Leaving only hides the popup, so the answer is then WhenClosed.
    /// </summary>
    public PopupAdBreak() : base(PopupOrder.Noti) => (leave.OnClick, HidesTheRest) = (Hide, true);

    protected override bool WhenClosed => false;

    public static Task<bool> ShowAsync(AdKind kind = AdKind.Rewarded) => getInstance().Begin(kind);

    /// <summary>Like a video it has the whole window to itself.</summary>
    protected override UiNode Build() => new Area(Theme.Dusk, Theme.Night)
    {
        Stretch = Stretch.Both, Blocks = true,
        Content =
        [
            new PopupFrame("AdRewards/break_title", width: 540, hasClose: false)
            {
                new Showcase { Stretch = Stretch.Width, Height = 200, Content = [hero] },
                about, clock, leave,
            },
        ],
    };

    protected override void EveryFrame()
    {
        // While hidden, the end is zero or that of an earlier showing, and would count as reached.
        if (!IsShown) return;
        // With 1.5 seconds left the bar is filled to 0.7 and reads 2; rounding up keeps 0 for the
        // very end.
        double left = end - Clock.RealNow;
        clock.Part = 1 - (float)(left / Seconds);
        clock.Write($"{Math.Max(0, Math.Ceiling(left))}");
        if (left <= 0) Answer(true);
    }

    Task<bool> Begin(AdKind kind)
    {
        (about.Text, leave.Text) = kind == AdKind.Rewarded ? ("AdRewards/break_desc", "AdRewards/break_leave") : ("AdRewards/break_between_desc", "AdRewards/break_skip");
        Task<bool> answer = Ask();
        // Set in the same call that asks, so no later frame measures against an earlier end.
        end = Clock.RealNow + Seconds;
        hero.ShowOwnHero(DBHelper.GetGameData()?.data?.current_hero_name_code ?? "Knight");
        return answer;
    }
}
