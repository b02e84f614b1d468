/*
 * Shows a switch as a track picture with a knob on it. The setter puts both in place at once; a
 * tap goes through it too, then lets the knob slide.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>On or off. Setting it shows the state; only the player's tap calls <see cref="OnChange"/>.</summary>
class Toggle : TouchArea
{
    static readonly Vector2 off = new(2, 2), on = new(48, 2);

    readonly Image track = new("ui/toggle_off");
    readonly Image knob = new("ui/toggle_knob") { Position = off };
    bool isOn;

    public Toggle(string name = "", Action<bool>? onChange = null) : base(name)
    {
        OnChange = onChange;
        Size = new(96, 50);
        Compose(track, knob);
    }

    public Action<bool>? OnChange { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            track.Show(isOn ? "ui/toggle_on" : "ui/toggle_off");
            // A slide still under way would carry the knob off the place set next.
            knob.StopMotions();
            knob.Position = isOn ? on : off;
        }
    }

    public override void Click()
    {
        // Read before the setter moves the knob, so that a tap in mid-slide goes on from there.
        Vector2 start = knob.Position;
        IsOn = !isOn;
        if (knob.IsAwake)
        {
            knob.Position = start;
            knob.MoveTo(isOn ? on : off, 0.12f).InRealTime();
        }
        base.Click();
        OnChange?.Invoke(isOn);
    }

    protected override bool LightsUp => true;
}
