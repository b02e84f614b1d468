using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum ToastType { Info = 0, Warning = 1 }

/// <summary>
/// A short remark that never stands in the way of a touch. It goes by itself, or with the screen that it was made on. A new
/// one takes the place of the last.
/// </summary>
sealed class Toast : Canvas
{
    const float FadeSeconds = 0.1f;

    /// <summary>Leaves the quest, what it paid and the change of power in sight.</summary>
    const float BelowNews = 400;

    /// <summary>Under a popup or a banner it stands at the lower edge, where no title is.</summary>
    const float AboveEdge = 14;

    const float BelowCounters = 100;

    /// <summary>A screen that comes or goes so soon after a remark is what the remark is about.</summary>
    const float SameMoment = 0.3f;

    readonly PopupManager popups = PopupManager.getInstance();
    readonly Label text = new("", Theme.Title.Sized(22)) { Lines = 3, Align = At.Middle };
    readonly Panel plate;
    readonly UiNode room;
    (Node Scene, Popup? Popup) screen;
    UiNode? banner;
    bool makesWayUpwards;
    double shownAt;

    public Toast() : base(nameof(Toast), (int)PopupOrder.Noti)
    {
        (IsTouchable, Active) = (false, false);
        plate = new("ui/panel_tooltip") { Padding = new(28, 16, 28, 20), Content = [text] };
        Add(room = new UiNode { Stretch = Stretch.Both, Content = [plate] });
    }

    public static void showToast(string text, float duration = 2, ToastType type = ToastType.Info) =>
        SingletonObject<Toast>.getInstance().Show(text, duration, type);

    public static void ShowComingSoon() => showToast("Default/coming_soon", 1);

    /// <param name="name_code">Names the text.</param>
    public static void ShowNoInternet(string name_code) => showToast("Default/" + name_code, 2.5f);

    public static void forceHideToast()
    {
        if (SingletonObject<Toast>.Existing is { } toast) toast.Active = false;
    }

    /// <summary>For pages; it notices scenes and popups by itself.</summary>
    public static void ScreenChanged() => SingletonObject<Toast>.Existing?.FollowScreen();

    /// <summary>For a banner that takes its usual place, as long as that is seen.</summary>
    /// <param name="upwards">To the upper edge instead of the lower one.</param>
    public static void MakeWayFor(UiNode banner, bool upwards = false)
    {
        Toast toast = SingletonObject<Toast>.getInstance();
        (toast.banner, toast.makesWayUpwards) = (banner, upwards);
        CharacterBubbleChat.MakeWayFor(banner);
        toast.FindPlace();
    }

    protected override void EveryFrame()
    {
        if (screen != (Stage.Scene, popups.Topmost)) FollowScreen();
    }

    void FollowScreen()
    {
        if (Clock.RealNow > shownAt + SameMoment) Active = false;
        screen = (Stage.Scene, popups.Topmost);
        FindPlace();
    }

    void FindPlace()
    {
        bool isAbove = screen.Popup?.HasToastsAbove ?? (makesWayUpwards && banner is { IsAwake: true });
        bool isUsualPlaceFree = screen.Popup == null && banner is not { IsAwake: true };
        room.Align = isUsualPlaceFree || isAbove ? At.Top : At.Bottom;
        room.Margin = new(40, isAbove ? BelowCounters : BelowNews, 40, AboveEdge);
    }

    void Show(string what, float seconds, ToastType type)
    {
        text.Text = what;
        text.Color = type == ToastType.Warning ? Theme.Red : Color.White;
        (Active, shownAt) = (true, Clock.RealNow);
        CharacterBubbleChat.MakeWayFor(plate);
        FollowScreen();
        ComeForward();

        plate.StopMotions();
        (plate.Scale, plate.Alpha) = (new(1.4f), 0);
        plate.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
        plate.FadeTo(1, FadeSeconds).Wait(seconds).Then.FadeTo(0, FadeSeconds).Then.Call(() => Active = false).InRealTime();
    }
}
