/*
 * Shows the player's power and its change in a panel that shrinks into place, stays a moment and
 * fades out. One shared instance is reused, so Show resets everything that an earlier run may have
 * left half done before it starts the motions anew. Nothing is awaited, and the callback at the
 * end switches the content off.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The new power lands on the screen like a stamp, and fades. Nothing waits for it.</summary>
sealed class PopupPowerUp : Canvas
{
    const float LandSeconds = 0.2f, StaySeconds = 1, WithLogoSeconds = 1.8f;

    readonly Banner logoAnim = new("Hero/new_bonus") { Anchor = At.Top };
    readonly Label txtPower = new("", Theme.Title.Sized(38)), txtDiff = new("", Theme.Title.Sized(28));
    readonly Rays simpleAnim = new(420, alpha: 0.8f) { Position = new(0, 86) };
    readonly Panel valueHolder;
    readonly UiNode whole;

    public PopupPowerUp() : base(nameof(PopupPowerUp), (int)PopupOrder.TransparentInfo3)
    {
        // It lies over other screens, so it must let touches through.
        IsTouchable = false;
        valueHolder = new("ui/panel_tooltip")
        {
            Anchor = At.Bottom, Padding = new(28, 10, 28, 14),
            Content = [new Row(gap: 14) { Content = [new Image("icons/stats/ADVATK") { Size = new(56) }, txtPower, txtDiff] }],
        };
        Add(whole = new() { Size = new(520, 252), Anchor = At.Top, Position = new(0, 380), Active = false, Content = [simpleAnim, logoAnim, valueHolder] });
    }

    public static PopupPowerUp getInstance() => SingletonObject<PopupPowerUp>.getInstance();

    /// <param name="showLogoAnim">The level has opened a bonus.</param>
    public void Show(double power, double diff, bool showLogoAnim)
    {
        SoundConfig.getInstance().PlaySoundPowerUp();
        // The sign is written only for a gain. A loss shows its absolute amount in red, and a
        // difference of zero hides the second number.
        txtPower.Text = Readable.Short(power);
        (txtDiff.Text, txtDiff.Color) = ((diff > 0 ? "+" : "") + Readable.Short(Math.Abs(diff)), diff > 0 ? Theme.Lime : Theme.Red);
        (whole.Active, whole.Alpha, logoAnim.Active, simpleAnim.Active, txtDiff.Active) = (true, 1, showLogoAnim, diff > 0, diff != 0);
        if (showLogoAnim) logoAnim.PopIn(LandSeconds);

        // A landing still under way is stopped, so it cannot pull against the new one, which goes
        // from 2.5 times the size to 1.
        valueHolder.StopMotions();
        valueHolder.Scale = new Vector2(2.5f);
        valueHolder.ScaleTo(1, LandSeconds, Ease.InQuad).InRealTime();
        // Without this, the fade of an earlier call could hide the content while the new value is
        // still to be read.
        whole.StopMotions();
        // Stays 1 second, or 1.8 with the banner so that it can be read, and then fades for 0.25.
        whole.Begin().Wait(showLogoAnim ? WithLogoSeconds : StaySeconds).FadeTo(0, 0.25f).Then.Call(() => whole.Active = false).InRealTime();
    }
}
