/*
 * Checks that Curve meets its keys, stays between them, and rests at its ends or, with a loop
 * length, runs on across the seam.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public class CurveTests
{
    [Fact]
    public void Goes_through_its_keys_never_beyond_them_and_rests_at_both_ends()
    {
        float[] times = [0.1f, 0.3f, 0.4f, 1], values = [0, 10, 12, 4];
        var curve = new Curve(times, values, loopLength: 0);
        for (int i = 0; i < times.Length; i++) Assert.Equal(values[i], curve.At(times[i]), 1e-4f);
        Assert.Equal((0, 4), (curve.At(0), curve.At(2)));

        // The keys rise from 0 to 12 here, so no sample may be lower than the one before.
        for (float time = 0.1f; time < 0.4f; time += 0.001f) Assert.True(curve.At(time + 0.001f) >= curve.At(time) - 1e-4f);
        Assert.True(curve.At(0.101f) < 0.01f, "it starts slowly");
        Assert.True(curve.At(0.299f) < 9.98f, "it passes a key on its way without stopping");
        Assert.True(curve.At(0.399f) > 11.99f, "it rests where it turns back");
    }

    [Fact]
    public void A_loop_runs_across_its_seam_without_stopping()
    {
        var curve = new Curve([0, 0.25f, 0.75f, 1], [0, 60, -60, 0], loopLength: 1);
        Assert.Equal(curve.At(0.001f), -curve.At(0.999f), 1e-3f);
        // More than 0.1 within 0.001 of the seam means the curve is moving; at rest it would stay
        // near 0.
        Assert.True(curve.At(0.001f) > 0.1f);
    }
}
