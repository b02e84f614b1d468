using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>One wave file; only its length is known until somebody wants to hear it.</summary>
sealed class Recording
{
    const float LongestEffect = 15;

    readonly string file;
    readonly Stack<SoundEffectInstance> silent = new();
    Task<SoundEffect?>? loading;

    public Recording(string file)
    {
        this.file = file;
        Length = ReadLength(file);
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>Takes so much memory that only one such recording is kept.</summary>
    public bool IsTune => Length > LongestEffect;

    public bool IsLoaded => loading is { IsCompleted: true };

    /// <summary>Reads the file on a worker, so that no frame waits for it.</summary>
    public void Load() => loading ??= Length == 0 ? Task.FromResult<SoundEffect?>(null) : Task.Run(() =>
    {
        try { return SoundEffect.FromFile(file); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NoAudioHardwareException)
        {
            Log.Error($"{Path.GetFileName(file)} can't be heard: {error.Message}");
            return null;
        }
    });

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
}
