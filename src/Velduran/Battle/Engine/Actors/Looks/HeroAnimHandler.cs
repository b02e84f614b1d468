using Velduran.Engine;

namespace Velduran;

/// <summary>Knows which clip shows which state of a figure, and which clip leads from one to another.</summary>
sealed class HeroAnimHandler(Figure figure)
{
    /// <summary>State → clip.</summary>
    public Dictionary<string, string> statesAndAnimations { get; } = [];

    public Dictionary<(string From, string To), string> transitions { get; } = [];

    /// <summary>The loop that was last asked for.</summary>
    public string? TargetAnimation { get; private set; }

    Skeleton Skeleton => figure.Skeleton;

    public string? GetAnimationForState(string stateShortName) => statesAndAnimations.GetValueOrDefault(stateShortName);

    public string? TryGetTransition(string? from, string to) => from == null ? null : transitions.GetValueOrDefault((from, to));

    /// <summary>A state without a clip changes nothing.</summary>
    public void PlayAnimationForState(string stateShortName, int layerIndex)
    {
        if (GetAnimationForState(stateShortName) is { } clip) PlayNewAnimation(clip, layerIndex);
    }

    public void PlayNewAnimation(string target, int layerIndex)
    {
        TargetAnimation = target;
        if (TryGetTransition(Skeleton.Playing(layerIndex), target) is { } between) Skeleton.Play(layerIndex, between, then: target);
        else Skeleton.Play(layerIndex, target, loops: true);
    }

    /// <summary>Once on the lowest track, then back to <see cref="TargetAnimation"/>.</summary>
    public void PlayOneShot(string oneShot)
    {
        Skeleton.Play(0, oneShot);
        if (TargetAnimation == null) return;
        if (TryGetTransition(oneShot, TargetAnimation) is { } between) Skeleton.Queue(0, between);
        Skeleton.Queue(0, TargetAnimation, loops: true);
    }

    /// <summary>Looks to the side of this number; 0 keeps the side.</summary>
    public void SetFlip(float horizontal)
    {
        Node node = figure.Node;
        if (horizontal != 0) node.Scale = node.Scale with { X = MathF.CopySign(node.Scale.X, horizontal) };
    }
}
