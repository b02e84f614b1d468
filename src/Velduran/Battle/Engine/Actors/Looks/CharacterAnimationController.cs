using Velduran.Engine;

namespace Velduran;

/// <summary>Plays one clip of a figure at a time, and keeps for each clip something that can be done with it.</summary>
sealed class CharacterAnimationController(Skeleton animator)
{
    readonly Dictionary<string, Action> actionAnimation = [];

    public string? currentState { get; private set; }

    /// <summary>What loops already goes on where it is.</summary>
    public void PlayAnim(string newState)
    {
        if (!string.Equals(currentState, newState, StringComparison.OrdinalIgnoreCase)) ResetAnimationState(newState);
    }

    /// <summary>Loops it from its beginning.</summary>
    public void ResetAnimationState(string newState) => animator.Play(0, currentState = newState, loops: true);

    /// <summary>Plays it once; the routine ends with the clip, or when another takes its place.</summary>
    public IEnumerator<Wait> PlayAttackAnimationTillEnd(string newState)
    {
        if (currentState == newState) yield return Wait.NextFrame;
        bool hasEnded = false;
        animator.Play(0, currentState = newState, done: () => hasEnded = true);
        yield return Wait.Until(() => hasEnded || animator.Playing(0) != newState);
    }

    /// <summary>Replaces the one that the clip had.</summary>
    public void AddAction(string animName, Action action) => actionAnimation[animName] = action;

    public void InvokeAction(string animName) => actionAnimation.GetValueOrDefault(animName)?.Invoke();
}
