using Velduran.Engine;

namespace Velduran;

/// <summary>Says what the game waits for, under a wheel that turns or over a bar that fills.</summary>
sealed class WaitPlate : Panel
{
    readonly Label message = new("", Theme.Title.Sized(22)) { Lines = 2, Align = At.Middle };
    readonly Image wheel = new("ui/gear") { Size = new(64) };
    readonly FillBar bar = new(Style.Yellow) { Size = new(340, 34), Active = false };

    public WaitPlate() : base("ui/panel_tooltip")
    {
        (Anchor, Padding) = (At.Middle, new(36, 24, 36, 28));
        wheel.Add(new RotateLoop { rotateType = RotateLoopType.Clockwise, rotate_speed = 0.5f });
        Compose(new Column(gap: 12) { Content = [wheel, message, bar] });
    }

    public string Text { set => (message.Text, message.Active) = (value, value != ""); }

    /// <summary>From 0 to 1; none while nobody knows how far it is.</summary>
    public float? Progress
    {
        set
        {
            (wheel.Active, bar.Active, bar.Part) = (value == null, value != null, value ?? 0);
            bar.Write($"{bar.Part * 100:0}%");
        }
    }
}
