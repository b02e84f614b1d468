using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What something is now, and in green what it would become.</summary>
sealed class ValueChange : Row
{
    readonly Label now, next;
    readonly Image arrow;

    public ValueChange(string now, string next, float size = 19) : base(gap: size / 2)
    {
        this.now = new(now, Theme.Gain.Sized(size).In(Theme.Tan));
        this.next = new(next, Theme.Gain.Sized(size));
        arrow = new("ui/triangle") { Size = new(size * 0.8f), Color = Theme.Green };
        Compose(this.now, arrow, this.next);
    }

    public void WriteNow(ref DefaultInterpolatedStringHandler text) => now.Write(ref text);

    /// <summary>The new value jumps a little, so that the eye finds it. Without one this has reached its end.</summary>
    public void WriteNext(ref DefaultInterpolatedStringHandler text)
    {
        arrow.Active = text.Text.Length > 0 && !Readable.IsGain(text.Text);
        next.Write(ref text);
        if (!next.IsAwake) return;
        next.StopMotions();
        next.Scale = Vector2.One;
        next.ScaleTo(1.15f, 0.05f).Then.ScaleTo(1, 0.1f).InRealTime();
    }
}
