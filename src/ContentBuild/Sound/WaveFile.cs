/*
 * Writes floating-point sample arrays, one per side, to a PCM wave file at Tone.Rate, with sizes
 * worked out beforehand from the first side's length.
 */
namespace Velduran.ContentBuild;

/// <summary>Writes 16-bit wave files, one side for mono and two for stereo.</summary>
static class WaveFile
{
    const int BytesPerSample = 2;

    public static void Write(string path, float[][] sides)
    {
        int frame = sides.Length * BytesPerSample;
        int size = sides[0].Length * frame;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // The 36 bytes are what follows this field before the samples: 4 for WAVE, 24 for the
        // format block, 8 for the data heading.
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1); // plain samples
        file.Write((short)sides.Length);
        file.Write(Tone.Rate);
        file.Write(Tone.Rate * frame);
        file.Write((short)frame);
        file.Write((short)(8 * BytesPerSample));
        file.Write("data"u8);
        file.Write(size);
        // Sides alternate sample by sample, so each needs at least the length of the first. A
        // sample of 1 becomes 32767.
        for (int n = 0; n < sides[0].Length; n++)
            foreach (float[] side in sides)
                file.Write((short)MathF.Round(side[n] * short.MaxValue));
    }
}
