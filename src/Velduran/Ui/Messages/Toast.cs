using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum ToastType { Info = 0, Warning = 1 }

/// <summary>A short remark that goes by itself and never stands in the way of a touch. A new one takes the place of the last.</summary>
sealed class Toast : Canvas
{
    const float FadeSeconds = 0.1f;

    /// <summary>Leaves the quest, what it paid and the change of power in sight.</summary>
    const float BelowNews = 400;

    readonly Label text = new("", Theme.Title.Sized(22)) { Lines = 3, Align = At.Middle };
    readonly Panel plate;

    public Toast() : base(nameof(Toast), (int)PopupOrder.Noti)
    {
        (IsTouchable, Active) = (false, false);
        plate = new("ui/panel_tooltip") { Padding = new(28, 16, 28, 20), Content = [text] };
        Add(new UiNode { Stretch = Stretch.Both, Margin = new(40, BelowNews, 40, 0), Align = At.Top, Content = [plate] });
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

    void Show(string what, float seconds, ToastType type)
    {
        text.Text = what;
        text.Color = type == ToastType.Warning ? Theme.Red : Color.White;
        Active = true;
        ComeForward();

        plate.StopMotions();
        (plate.Scale, plate.Alpha) = (new(1.4f), 0);
        plate.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
        plate.FadeTo(1, FadeSeconds).Wait(seconds).Then.FadeTo(0, FadeSeconds).Then.Call(() => Active = false).InRealTime();
    }
}
