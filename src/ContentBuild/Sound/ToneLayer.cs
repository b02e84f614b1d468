using Newtonsoft.Json;

namespace Velduran.ContentBuild;

enum Wave { Sine, Triangle, Saw, Pulse, Pluck, Bell, Noise }

/// <summary>One voice of an instrument; the layers of an instrument sound together.</summary>
sealed class ToneLayer
{
    [JsonRequired] public Wave Wave { get; init; }

    /// <summary>A fixed pitch instead of the note that is played.</summary>
    public string? Note { get; init; }

    public double At { get; init; }
    public ToneCurve Slide { get; init; } = new(0);
    public Vibrato? Vibrato { get; init; }

    public double Attack { get; init; }
    public double Hold { get; init; }
    [JsonRequired] public double Decay { get; init; }
    public double Sustain { get; init; }

    /// <summary>Without it the layer ignores how long the note is held and rings out.</summary>
    public double? Release { get; init; }

    public ToneCurve? LowPass { get; init; }
    public ToneCurve? HighPass { get; init; }
    public double Resonance { get; init; } = 0.7;
    public double? Drive { get; init; }
    [JsonRequired] public ToneCurve Volume { get; init; } = new(1);
    public double Pan { get; init; }

    /// <summary>Of a pulse: the part of a period that it is up.</summary>
    public double Width { get; init; } = 0.5;

    /// <summary>Of a bell: pitch of the shaking sine, and how much it shakes.</summary>
    public double Ratio { get; init; }
    public ToneCurve Index { get; init; } = new(0);

    /// <summary>Of a string: how much sooner its overtones fade.</summary>
    public double Damp { get; init; }

    public double Duration(double held)
    {
        double struck = Attack + Hold + Decay;
        if (Release is not { } release) return struck;
        return Sustain > 0 ? held + release : Math.Min(struck, held + release);
    }

    public double Envelope(double time, double held)
    {
        if (Release is not { } release || time < held) return Pressed(time);
        return Pressed(held) * Fall((time - held) / release);
    }

    double Pressed(double time)
    {
        double rise = Attack > 0 ? Math.Min(time / Attack, 1) : 1;
        return rise * (Sustain + (1 - Sustain) * Fall((time - Attack - Hold) / Decay));
    }

    static double Fall(double x)
    {
        double left = Math.Clamp(1 - x, 0, 1);
        return left * left * left;
    }
}

sealed class Vibrato
{
    [JsonRequired] public double Speed { get; init; }
    [JsonRequired] public double Depth { get; init; }
    public double After { get; init; }

    public double At(double time) => Depth * Math.Sin(2 * Math.PI * Speed * Math.Max(time - After, 0));
}
