using Velduran.Engine;

namespace Velduran;

/// <summary>Takes the place of a video: whoever stays to the end has earned the reward.</summary>
sealed class PopupAdBreak : AskingPopup<PopupAdBreak, bool>
{
    const float Seconds = 5;

    readonly AnimHeroUI hero = new(pointsPerUnit: 104) { Stretch = Stretch.Both };
    readonly FillBar clock = new(Style.Green) { Stretch = Stretch.Width, Height = 34 };
    double end;

    public PopupAdBreak() : base(PopupOrder.Noti) { }

    protected override bool WhenClosed => false;

    public static Task<bool> ShowAsync() => getInstance().Begin();

    protected override UiNode Build() => new PopupFrame("AdRewards/break_title", width: 540, hasClose: false)
    {
        new Showcase { Stretch = Stretch.Width, Height = 200, Content = [hero] },
        new Label("AdRewards/break_desc", Theme.Body) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle },
        clock,
        new Button("btnLeave", Style.Gray, "AdRewards/break_leave") { Size = new(330, 74), Letters = Theme.Button.Sized(22), OnClick = Hide },
    };

    protected override void EveryFrame()
    {
        if (!IsShown) return;
        double left = end - Clock.RealNow;
        clock.Part = 1 - (float)(left / Seconds);
        clock.Write($"{Math.Max(0, Math.Ceiling(left))}");
        if (left <= 0) Answer(true);
    }

    Task<bool> Begin()
    {
        Task<bool> answer = Ask();
        end = Clock.RealNow + Seconds;
        hero.ShowAnimHero(DBHelper.GetGameData()?.data?.current_hero_name_code ?? "Knight");
        return answer;
    }
}
