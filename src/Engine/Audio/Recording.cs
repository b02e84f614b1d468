using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>One wave file; only its length is known until somebody wants to hear it.</summary>
sealed class Recording
{
    const float LongestEffect = 15, Slice = 0.05f;

    /// <summary>The part of a mono sound that reaches each ear; both sides of a stereo sound arrive whole.</summary>
    const float MonoShare = 0.6f;

    readonly string file;
    readonly Stack<SoundEffectInstance> silent = new();
    Task<SoundEffect?>? loading;
    float[] peaks = [];

    public Recording(string file)
    {
        this.file = file;
        Length = ReadLength(file);
        Tune = Length > LongestEffect ? new Tune(this) : null;
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>How a long recording is heard; effects have none.</summary>
    public Tune? Tune { get; }

    public bool IsLoaded => loading is { IsCompleted: true };

    /// <summary>Reads the file on a worker, so that no frame waits for it.</summary>
    public void Load() => loading ??= Length == 0 ? Task.FromResult<SoundEffect?>(null) : Task.Run(() =>
    {
        try
        {
            if (Tune == null) peaks = ReadPeaks(file);
            return SoundEffect.FromFile(file);
        }
        catch (Exception error) // there may be no device, and a downloaded file may hold anything
        {
            Log.Error($"{Path.GetFileName(file)} can't be heard: {error.Message}");
            return null;
        }
    });

    /// <summary>The loudest that an effect brings to an ear in the tenth of a second after a moment; above 1 a device distorts.</summary>
    public float PeakAfter(float seconds)
    {
        int first = (int)(seconds % Length / Slice);
        float peak = 0;
        for (int i = first; i < Math.Min(first + 3, peaks.Length); i++) peak = Math.Max(peak, peaks[i]);
        return peak;
    }

    /// <summary>A voice that is free; none while the file is loading or when it can't be read.</summary>
    public SoundEffectInstance? TakeVoice() =>
        silent.TryPop(out SoundEffectInstance? voice) ? voice : IsLoaded ? loading!.Result?.CreateInstance() : null;

    public void ReturnVoice(SoundEffectInstance voice)
    {
        voice.Stop();
        silent.Push(voice);
    }

    public void Free()
    {
        while (silent.TryPop(out SoundEffectInstance? voice)) voice.Dispose();
        loading?.ContinueWith(static done => done.Result?.Dispose(), TaskContinuationOptions.ExecuteSynchronously);
        loading = null;
    }

    /// <summary>From the 44 bytes that the content build writes before the samples; a file without them is silence.</summary>
    static float ReadLength(string file)
    {
        Span<byte> header = stackalloc byte[44];
        using FileStream stream = File.OpenRead(file);
        if (stream.ReadAtLeast(header, header.Length, throwOnEndOfStream: false) == header.Length && header.StartsWith("RIFF"u8))
            return BitConverter.ToInt32(header[40..]) / (float)Math.Max(1, BitConverter.ToInt32(header[28..]));
        Log.Error($"{Path.GetFileName(file)} is not a wave file");
        return 0;
    }

    /// <summary>Of every <see cref="Slice"/>.</summary>
    static float[] ReadPeaks(string file)
    {
        ReadOnlySpan<byte> wave = File.ReadAllBytes(file);
        short sides = BitConverter.ToInt16(wave[22..]);
        int width = Math.Max(1, (int)(BitConverter.ToInt32(wave[24..]) * Slice) * sides);
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(wave[44..]);
        var peaks = new float[samples.Length / width + 1];
        for (int i = 0; i < samples.Length; i++)
            peaks[i / width] = Math.Max(peaks[i / width], Math.Abs(samples[i] / 32768f) * (sides == 1 ? MonoShare : 1));
        return peaks;
    }
}
