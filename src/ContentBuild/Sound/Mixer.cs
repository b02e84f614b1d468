/*
 * Turns a list of notes into finished left and right samples. Place renders the distinct tones in
 * parallel and sets them on the time line, then MixSide builds each side with pan, echo and
 * reverb. The order after that matters: a loop is folded to its length first, so that its tail
 * counts in the drive and the level, and silence is cut last, when the final volume is known.
 * Equal tones share one sample array, so mixing must only read it.
 */
namespace Velduran.ContentBuild;

/// <summary>Puts notes on the time line, adds echo and reverb, and brings the result to its level.</summary>
static class Mixer
{
    const float Loudest = 0.89f;
    const float Silence = 0.001f;

    sealed record Placed(int Start, float[] Sound, Note Note, double Pan);

    /// <summary>The samples of the left and the right side.</summary>
    public static float[][] Mix(IReadOnlyList<Note> notes, SoundSource source)
    {
        List<Placed> placed = Place(notes);
        int? loop = source.LoopSeconds is { } seconds ? (int)Math.Round(seconds * Tone.Rate) : null;
        // Room for the reverb and eight echoes to ring out; it also keeps the length above the
        // echo delay, which the slices in MixSide need.
        double tail = 0.1 + (source.Reverb?.Time ?? 0) + (source.Echo?.Time * 8 ?? 0);
        int length = Math.Max(placed.Max(item => item.Start + item.Sound.Length), loop ?? 0) + (int)(tail * Tone.Rate);

        var sides = new float[2][];
        Parallel.For(0, 2, side => sides[side] = MixSide(side, placed, length, source));

        if (loop is { } end)
            sides = [.. sides.Select(side => JoinEnds(side, end))];
        // Dividing by the common peak makes the loudest sample enter the curve at the drive value,
        // however loud the notes were.
        if (source.Drive is { } drive)
            Drive(sides, drive / Peak(sides));
        SetLevel(sides, source.Level);
        return loop == null ? [.. CutSilence(sides)] : sides;
    }

    static List<Placed> Place(IReadOnlyList<Note> notes)
    {
        var uses = notes.SelectMany(note => note.Layers, (note, layer) => (note, layer, tone: Tone.Of(layer, note))).ToList();
        Tone[] tones = [.. uses.Select(use => use.tone).Distinct()];
        var sounds = new float[tones.Length][];
        // The seed comes from the tone's place in the list, so the order of threads can't alter
        // the noise. Shift sets variants apart: it adds 1000 when it is 1, and 1059 a semitone
        // higher.
        Parallel.For(0, tones.Length, i => sounds[i] = tones[i].Render(seed: i + (int)(1000 * tones[i].Shift)));

        var rendered = tones.Zip(sounds).ToDictionary(pair => pair.First, pair => pair.Second);
        return [.. uses.Select(use => new Placed((int)Math.Round((use.note.Start + use.layer.At) * Tone.Rate),
            rendered[use.tone], use.note, use.note.Pan + use.layer.Pan))];
    }

    static float[] MixSide(int side, List<Placed> placed, int length, SoundSource source)
    {
        float[] dry = Gather(note => 1);
        float[] toRoom = source.Reverb == null ? [] : Gather(note => note.Reverb);
        if (source.Echo is { } echo)
        {
            int delay = (int)(echo.Time * Tone.Rate);
            float[] heard = Room.Repeat(Gather(note => note.Echo), delay, echo.Feedback, dull: true);
            // Shifting by one delay brings the first echo in at the echo's volume; feedback
            // weakens only the later ones. The room hears the echoes too, so they must be added
            // before Blur runs.
            AddScaled(heard.AsSpan(0, length - delay), dry.AsSpan(delay), (float)echo.Volume);
            if (source.Reverb != null) AddScaled(heard.AsSpan(0, length - delay), toRoom.AsSpan(delay), (float)echo.Volume);
        }
        if (source.Reverb is { } reverb)
            AddScaled(Room.Blur(toRoom, side, reverb.Time), dry, (float)reverb.Volume);
        return dry;

        float[] Gather(Func<Note, double> amount)
        {
            var track = new float[length];
            foreach (Placed item in placed)
            {
                // Equal power: pan 0 gives √2 · cos 45° = 1 on both sides, -1 gives √2 on the left
                // and 0 on the right.
                double angle = (Math.Clamp(item.Pan, -1, 1) + 1) * Math.PI / 4;
                double ear = Math.Sqrt(2) * (side == 0 ? Math.Cos(angle) : Math.Sin(angle));
                double volume = item.Note.Volume * amount(item.Note) * ear;
                if (volume > 0) AddScaled(item.Sound, track.AsSpan(item.Start), (float)volume);
            }
            return track;
        }
    }

    static void AddScaled(ReadOnlySpan<float> sound, Span<float> track, float volume)
    {
        for (int n = 0; n < sound.Length; n++) track[n] += sound[n] * volume;
    }

    /// <summary>What rings on after the end of a loop belongs to its beginning.</summary>
    static float[] JoinEnds(float[] side, int end)
    {
        float[] joined = side[..end];
        // The remainder wraps a tail longer than the loop more than once: with end 100, sample 250
        // lands on 50.
        for (int n = end; n < side.Length; n++) joined[n % end] += side[n];
        return joined;
    }

    static void Drive(float[][] sides, double strength)
    {
        foreach (float[] side in sides)
            for (int n = 0; n < side.Length; n++) side[n] = (float)Math.Tanh(strength * side[n]);
    }

    static void SetLevel(float[][] sides, double level)
    {
        float peak = Peak(sides);
        if (peak == 0) throw new FormatException("nothing can be heard");
        // From a loudness of -14 dB to a level of -20 dB the factor is 10^(-6/20), about 0.5. The
        // cap wins when peaks would pass Loudest, so a spiky sound can end below its level.
        float volume = (float)Math.Min(Math.Pow(10, (level - Loudness(sides)) / 20), Loudest / peak);
        foreach (float[] side in sides)
            for (int n = 0; n < side.Length; n++) side[n] *= volume;
    }

    static float Peak(float[][] sides) => sides.Max(side => side.Max(MathF.Abs));

    /// <summary>The loudest 0.15 s in dB, without the deep bass that small speakers leave out.</summary>
    static double Loudness(float[][] sides)
    {
        var energy = new float[sides[0].Length];
        foreach (float[] side in sides)
        {
            float[] bass = SlidingMean(side, 300);
            for (int n = 0; n < energy.Length; n++) energy[n] += (side[n] - bass[n]) * (side[n] - bass[n]) / 2;
        }
        return 10 * Math.Log10(SlidingMean(energy, (int)(0.15 * Tone.Rate)).Max());
    }

    /// <summary>The mean of the <paramref name="width"/> samples around each sample.</summary>
    static float[] SlidingMean(float[] x, int width)
    {
        var mean = new float[x.Length];
        double sum = 0;
        // Starting width samples early fills the sum before sample 0 is written. With width 4,
        // sample 10 gets the mean of samples 8 to 11.
        for (int n = -width; n < x.Length; n++)
        {
            int entering = n + width - width / 2 - 1, leaving = n - width / 2 - 1;
            if (entering >= 0 && entering < x.Length) sum += x[entering];
            if (leaving >= 0) sum -= x[leaving];
            if (n >= 0) mean[n] = (float)(sum / width);
        }
        return mean;
    }

    /// <summary>Ends a sound where it can no longer be heard, softly.</summary>
    static IEnumerable<float[]> CutSilence(float[][] sides)
    {
        // When no sample exceeds Silence the index is -1 and the length 0; otherwise both sides
        // keep the length of the longer one.
        int length = 1 + sides.Max(side => Array.FindLastIndex(side, x => Math.Abs(x) > Silence));
        int soft = Math.Min(length, (int)(0.01 * Tone.Rate));
        foreach (float[] side in sides)
        {
            float[] cut = side[..length];
            // ^n counts from the end, so the last sample becomes 0 and the fade reaches back 10
            // ms.
            for (int n = 1; n <= soft; n++) cut[^n] *= (n - 1f) / soft;
            yield return cut;
        }
    }
}
