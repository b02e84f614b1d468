using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the figure of its node make an entrance and then go on with one clip; either may be left out.</summary>
sealed class AutoLoopAnim : Component
{
    bool hasPlayed;

    public string anim_start { get; init; } = "";

    public string anim_loop { get; init; } = "";

    /// <summary>The loop does not wait for the entrance but plays beneath it.</summary>
    public bool playLoopAtStart { get; init; }

    /// <summary>Begins again whenever it comes into sight.</summary>
    public bool restartOnEnable { get; init; }

    public void PlayAnim()
    {
        if (Get<Figure>()?.Skeleton is not { } skeleton) return;
        hasPlayed = true;
        skeleton.Reset();
        if (anim_start != "") skeleton.Play(playLoopAtStart ? 1 : 0, anim_start);
        if (anim_loop != "") skeleton.Queue(0, anim_loop, loops: true);
    }

    protected override void Enabled()
    {
        if (restartOnEnable || !hasPlayed) PlayAnim();
    }
}
