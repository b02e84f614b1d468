using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The dark shape behind bright letters: the letter grown on all sides, and the same once more a little lower.</summary>
static class GlyphOutline
{
    /// <summary>Both in parts of the letter size.</summary>
    const float Growth = 0.1f, Drop = 0.07f;

    /// <summary>Free pixels that it needs around the letter.</summary>
    public static int BorderFor(float pixels) => (int)MathF.Ceiling(pixels * (Growth + Drop)) + 2;

    public static GlyphShape Around(GlyphShape letter, float pixels)
    {
        float[] grown = Grow(letter, pixels * Growth);
        var (whole, part) = ((int)(pixels * Drop), pixels * Drop % 1);
        var covered = new byte[grown.Length];
        for (int y = 0, i = 0; y < letter.Height; y++)
            for (int x = 0; x < letter.Width; x++, i++)
            {
                float above = y > whole ? MathHelper.Lerp(grown[i - whole * letter.Width], grown[i - (whole + 1) * letter.Width], part) : 0;
                covered[i] = (byte)(Math.Max(grown[i], above) * 255 + 0.5f);
            }
        return letter with { Covered = covered };
    }

    /// <summary>Measures from each pixel to the nearest edge; half-covered pixels tell where in them the edge runs.</summary>
    static float[] Grow(GlyphShape letter, float radius)
    {
        var (width, height, covered) = (letter.Width, letter.Height, letter.Covered);
        var distances = new float[covered.Length];
        Array.Fill(distances, float.MaxValue);
        int reach = (int)MathF.Ceiling(radius + 1);
        for (int y = 0, i = 0; y < height; y++)
            for (int x = 0; x < width; x++, i++)
            {
                if (covered[i] == 0) continue;
                if (IsInside(covered, i, width))
                {
                    distances[i] = -1;
                    continue;
                }
                float edge = 0.5f - covered[i] / 255f;
                for (int dy = Math.Max(-reach, -y); dy <= Math.Min(reach, height - 1 - y); dy++)
                    for (int dx = Math.Max(-reach, -x); dx <= Math.Min(reach, width - 1 - x); dx++)
                    {
                        ref float distance = ref distances[i + dy * width + dx];
                        distance = Math.Min(distance, MathF.Sqrt(dx * dx + dy * dy) + edge);
                    }
            }
        for (int i = 0; i < distances.Length; i++) distances[i] = Math.Clamp(radius - distances[i] + 0.5f, 0, 1);
        return distances;
    }

    /// <summary>The border keeps every covered pixel away from the rim of the picture.</summary>
    static bool IsInside(byte[] covered, int i, int width) =>
        covered[i] == 255 && covered[i - 1] == 255 && covered[i + 1] == 255 && covered[i - width] == 255 && covered[i + width] == 255;
}
