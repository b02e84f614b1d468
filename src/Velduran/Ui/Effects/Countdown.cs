using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Keeps the time that is left on a label: <c>label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { OnEnd = Renew })</c>.
/// </summary>
/// <param name="secondsLeft">Asked again and again, so it follows the clock wherever that is set.</param>
sealed class Countdown(Func<double> secondsLeft) : Component
{
    const float LooksEvery = 0.2f;

    double shown = double.NaN;
    DateTime? end;

    public Func<double, string> Format { get; init; } = Readable.Time;

    /// <summary>The name of a text with "{0}" for the time; without one the time stands alone.</summary>
    public string Text { get; init; } = "";

    /// <summary>Once for every time that runs out while it is seen, also when the next begins at once, as days do.</summary>
    public Action? OnEnd { get; init; }

    /// <summary>At once, for a label that now counts to something else.</summary>
    public void Restart()
    {
        (shown, end) = (double.NaN, null);
        Look();
    }

    /// <summary>One that has run out would keep its old words for ever.</summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, () =>
    {
        shown = double.NaN;
        Look();
    });

    protected override void Enabled()
    {
        Restart();
        StartEvery(LooksEvery, Look);
    }

    void Look()
    {
        double left = Math.Clamp(secondsLeft(), 0, int.MaxValue);
        DateTime now = GameTime.UtcNow;
        bool hasEnded = end != null && (left == 0 || now >= end);
        end = left > 0 ? now.AddSeconds(left) : null;
        Write(Math.Ceiling(left));
        if (hasEnded) OnEnd?.Invoke();
    }

    void Write(double seconds)
    {
        if (seconds == shown) return;
        shown = seconds;
        ((Label)Node).Set(Text == "" ? Format(seconds) : string.Format(LanguageUtils.GetLocalizeString(Text, Text, category: ""), Format(seconds)));
    }
}
