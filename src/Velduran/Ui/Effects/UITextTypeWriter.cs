using Velduran.Engine;

namespace Velduran;

/// <summary>Writes the text of its label letter by letter, and takes a breath after commas and full stops.</summary>
sealed class UITextTypeWriter : Component
{
    /// <summary>Writes what the label says at first.</summary>
    public bool playOnAwake { get; init; }

    public float delayToStart { get; init; }

    public float delayBetweenChars { get; init; } = 0.125f;

    public float delayAfterPunctuation { get; init; } = 0.5f;

    public Action? OnFinishTextCallback { get; set; }

    Label Label => (Label)Node;

    /// <summary>Out of sight it is there at once, and nobody is told.</summary>
    public void ChangeText(string text, float delay = 0)
    {
        StopRoutines();
        Label.Text = text;
        Start(Type(Label.Text, delay));
    }

    protected override void Created()
    {
        if (playOnAwake) ChangeText(Label.Text, delayToStart);
    }

    IEnumerator<Wait> Type(string story, float delay)
    {
        Label.Set("");
        yield return Wait.Seconds(delay);
        for (int i = 0; i < story.Length; i++)
        {
            bool breathes = i > 0 && story[i - 1] is ',' or '.';
            if (breathes) yield return Wait.Seconds(delayAfterPunctuation);
            Label.Set(story.AsSpan(0, i + 1));
            yield return Wait.Seconds(breathes ? delayAfterPunctuation : delayBetweenChars);
        }
        OnFinishTextCallback?.Invoke();
    }
}
