using Velduran.Engine;

namespace Velduran;

/// <summary>Makes a sound whenever a clip of the figure on its node reaches a moment, each time a little higher or lower.</summary>
/// <param name="eventName">The moment, such as "attack".</param>
sealed class HandleEventWithAudio(string eventName, Clip? audioClip) : Component
{
    public float basePitch { get; init; } = 1;

    public float randomPitchOffset { get; init; } = 0.1f;

    /// <summary>Tells the log of every moment, for whoever looks for the right name.</summary>
    public bool logDebugMessage { get; init; }

    /// <summary>What it played last; nothing while sounds are off.</summary>
    public AudioSource? audioSource { get; private set; }

    public void Play()
    {
        audioSource = SoundManager.getInstance().PlaySound(audioClip, isLoop: false, volume: 1);
        audioSource?.Pitch = basePitch + Anywhere.Between(-randomPitchOffset, randomPitchOffset);
    }

    protected override void Created() => Get<Figure>()?.Skeleton.Happened += Hear;

    void Hear(string happening)
    {
        if (logDebugMessage) Log.Info($"Event fired! {happening}");
        if (happening == eventName) Play();
    }
}
