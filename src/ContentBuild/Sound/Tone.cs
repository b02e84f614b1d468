namespace Velduran.ContentBuild;

/// <summary>One layer of one note, ready to be rendered; equal tones of a song are rendered once.</summary>
/// <param name="Hz">0 for a stroke without pitch.</param>
readonly record struct Tone(ToneLayer Layer, double Hz, double Held, double Shift)
{
    public const int Rate = 44100;
    const double Turn = 2 * Math.PI;

    public static Tone Of(ToneLayer layer, Note note)
    {
        double? hz = layer.Note is { } name ? Pitch.Of(name) : note.Hz;
        if (hz == null && layer.Wave != Wave.Noise)
            throw new FormatException($"a {layer.Wave} without a note of its own needs a pitch, not \"x\"");
        return new Tone(layer, hz * note.Shift ?? 0, Math.Round(note.Held, 4), note.Shift);
    }

    /// <param name="seed">Repeats the same noise at every build, but another one for each tone.</param>
    public float[] Render(int seed)
    {
        var sound = new float[(int)(Layer.Duration(Held) * Rate)];
        if (Layer.Wave == Wave.Noise) FillWithNoise(sound, seed);
        else Oscillate(sound);

        if (Layer.LowPass is { } low) Filter(sound, low, high: false);
        if (Layer.HighPass is { } high) Filter(sound, high, high: true);

        for (int n = 0; n < sound.Length; n++)
        {
            double time = (double)n / Rate;
            double x = Layer.Drive is { } drive ? Math.Tanh(drive * sound[n]) / Math.Tanh(drive) : sound[n];
            sound[n] = (float)(x * Layer.Envelope(time, Held) * Layer.Volume.At(time));
        }
        return sound;
    }

    static void FillWithNoise(float[] sound, int seed)
    {
        var random = new Random(seed);
        for (int n = 0; n < sound.Length; n++) sound[n] = random.NextSingle() * 2 - 1;
    }

    void Oscillate(float[] sound)
    {
        double phase = 0, bend = 0, step = Hz / Rate;
        for (int n = 0; n < sound.Length; n++)
        {
            double time = (double)n / Rate;
            double bendNow = Layer.Slide.At(time) + (Layer.Vibrato?.At(time) ?? 0);
            if (bendNow != bend)
            {
                bend = bendNow;
                step = Hz * Pitch.Factor(bend) / Rate;
            }
            sound[n] = (float)Sample(phase, step, time);
            phase += step;
        }
    }

    double Sample(double phase, double step, double time) => Layer.Wave switch
    {
        Wave.Sine => Math.Sin(Turn * phase),
        Wave.Triangle => 4 * Math.Abs((phase + 0.75) % 1 - 0.5) - 1,
        Wave.Saw => Ramp(phase, step),
        Wave.Pulse => Ramp(phase, step) - Ramp(phase + Layer.Width, step),
        Wave.Bell => Math.Sin(Turn * phase + Layer.Index.At(time) * Math.Sin(Turn * phase * Layer.Ratio)),
        Wave.Pluck => String(phase, time),
        _ => throw new InvalidOperationException($"{Layer.Wave} has no pitch"),
    };

    /// <summary>A saw tooth whose jump is rounded off over two samples, which keeps it free of whistling overtones.</summary>
    static double Ramp(double phase, double step)
    {
        double p = phase % 1;
        double after = p / step, before = (p - 1) / step;
        double corner = after < 1 ? 2 * after - after * after - 1
            : before > -1 ? before * before + 2 * before + 1
            : 0;
        return 2 * p - 1 - corner;
    }

    /// <summary>The higher an overtone of a string, the sooner it fades.</summary>
    double String(double phase, double time)
    {
        int overtones = Math.Clamp((int)(8000 / Hz) - 1, 1, 12);
        (double sine, double cosine) = Math.SinCos(Turn * phase);
        double fade = Math.Exp(-Layer.Damp * time), left = 1, before = 0, sum = 0;
        for (int k = 1; k <= overtones; k++)
        {
            sum += sine / k * left;
            left *= fade;
            (before, sine) = (sine, 2 * cosine * sine - before); // sin((k + 1)·x) from the two before it
        }
        return 0.55 * sum;
    }

    /// <summary>A state variable filter, 12 dB an octave; its corner may move with every sample.</summary>
    void Filter(float[] sound, ToneCurve corners, bool high)
    {
        double k = 1 / Layer.Resonance, corner = 0, a1 = 0, a2 = 0, a3 = 0, s1 = 0, s2 = 0;
        for (int n = 0; n < sound.Length; n++)
        {
            double cornerNow = corners.At((double)n / Rate) * Shift;
            if (cornerNow != corner)
            {
                corner = cornerNow;
                double g = Math.Tan(Math.PI * Math.Min(corner, 0.45 * Rate) / Rate);
                a1 = 1 / (1 + g * (g + k));
                a2 = g * a1;
                a3 = g * a2;
            }
            double v3 = sound[n] - s2;
            double v1 = a1 * s1 + a2 * v3;
            double v2 = s2 + a2 * s1 + a3 * v3;
            s1 = 2 * v1 - s1;
            s2 = 2 * v2 - s2;
            sound[n] = (float)(high ? sound[n] - k * v1 - v2 : v2);
        }
    }
}
