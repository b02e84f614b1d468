namespace Velduran.Engine;

/// <summary>
/// A value over time that eases through its keys: it never overshoots them, and rests only where it turns back.
/// Before the first key and after the last it stands still.
/// </summary>
public sealed class Curve
{
    readonly float[] times, values, slopes;

    /// <param name="times">Seconds, ascending.</param>
    /// <param name="values">One for each time.</param>
    /// <param name="loopLength">Length of the loop that this runs in; 0 for a single play.</param>
    public Curve(float[] times, float[] values, float loopLength)
    {
        (this.times, this.values) = (times, values);
        slopes = new float[times.Length];
        for (int i = 1; i < times.Length - 1; i++) slopes[i] = Ease(Line(i - 1), Line(i));
        if (loopLength > 0 && times.Length > 1 && times[0] == 0 && times[^1] == loopLength)
            slopes[0] = slopes[^1] = Ease(Line(times.Length - 2), Line(0));
    }

    internal ReadOnlySpan<float> Times => times;

    internal ReadOnlySpan<float> Values => values;

    public float At(float time)
    {
        if (time <= times[0]) return values[0];
        if (time >= times[^1]) return values[^1];
        int next = 1;
        while (times[next] < time) next++;

        int last = next - 1;
        float length = times[next] - times[last], t = (time - times[last]) / length, rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * values[last] + t * length * slopes[last])
            + t * t * ((3 - 2 * t) * values[next] - rest * length * slopes[next]);
    }

    float Line(int from) => (values[from + 1] - values[from]) / (times[from + 1] - times[from]);

    static float Ease(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
