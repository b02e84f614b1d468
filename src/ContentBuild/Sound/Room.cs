namespace Velduran.ContentBuild;

/// <summary>Echo and reverb of one ear.</summary>
static class Room
{
    /// <summary>Every sample comes back <paramref name="delay"/> samples later, again and again, rounded off each time when dull.</summary>
    public static float[] Repeat(float[] sound, int delay, double feedback, bool dull)
    {
        float[] result = [.. sound];
        float back = (float)(dull ? feedback / 2 : feedback);
        for (int n = delay; n < result.Length; n++)
            result[n] += back * (dull && n > delay ? result[n - delay] + result[n - delay - 1] : result[n - delay]);
        return result;
    }

    /// <summary>Four repeats of unequal length blur into a room that falls by 60 dB in <paramref name="seconds"/>.</summary>
    public static float[] Blur(float[] sound, int side, double seconds)
    {
        var room = new float[sound.Length];
        foreach (int length in (int[])[1310, 1636, 1813, 1927])
        {
            int delay = length + 23 * side;
            float[] repeats = Repeat(sound, delay, Math.Pow(10, -3.0 * delay / Tone.Rate / seconds), dull: true);
            for (int n = 0; n < room.Length; n++) room[n] += repeats[n] / 4;
        }
        return Diffuse(Diffuse(room, 221), 75);
    }

    /// <summary>An all-pass: blurs without colouring.</summary>
    static float[] Diffuse(float[] sound, int delay)
    {
        const float Strength = 0.7f;
        float[] repeats = Repeat(sound, delay, Strength, dull: false);
        var result = new float[sound.Length];
        for (int n = 0; n < result.Length; n++)
            result[n] = (n < delay ? 0 : repeats[n - delay] * (1 - Strength * Strength)) - Strength * sound[n];
        return result;
    }
}
