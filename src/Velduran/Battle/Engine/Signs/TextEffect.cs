/*
 * Pops a line of text up in the battle, then lets it rise and fade. Spawn takes a node from the
 * pool "words" and Show queues its motions, the last of which recycles the node.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Words in the battle that pop, linger and float away.</summary>
sealed class TextEffect() : Sign(order: 2)
{
    const float PopSeconds = 0.15f, ShrinkSeconds = 0.75f, FadeSeconds = 0.5f, Rise = 2.5f;

    static readonly Vector2 box = new(600, 60);

    readonly TextBlock m_LbDam = new(Theme.Title);

    /// <param name="timeLive">Seconds between its pop and its leaving.</param>
    public static TextEffect Spawn(string text, Vector2 pos, Color textColor, float scale, float timeLive)
    {
        Pool pool = GamePrefabManager.getInstance().CreateRecyleBin("words", 1, static () => new Node("words") { new TextEffect() });
        var words = pool.Take(pos).Get<TextEffect>()!;
        words.Show(text, textColor, scale, timeLive);
        return words;
    }

    public void Show(string text, Color textColor, float scale, float timeLive)
    {
        ResetData();
        m_LbDam.Style = Theme.Title.In(textColor with { A = 255 });
        m_LbDam.Set(text);
        Node.Scale = new(scale);
        // The shrinking begins after the pop, at 0.3 seconds, whatever timeLive is.
        Node.ScaleTo(1.5f * scale, PopSeconds).Then.ScaleTo(scale, PopSeconds).Then.ScaleTo(0.6f * scale, ShrinkSeconds);
        // With a timeLive of 1 it leaves at 1.3 seconds and is recycled at 1.8.
        float leavesAt = 2 * PopSeconds + timeLive;
        Node.Begin().Wait(leavesAt).Then.MoveTo(Node.Position + new Vector2(0, Rise), Anywhere.Between(0.4f, 0.6f));
        this.Begin().Wait(leavesAt).Then.FadeTo(0, FadeSeconds).Then.Call(Node.Recycle);
    }

    public void ResetData()
    {
        // Motions sit on both the node and this component, so both are stopped; otherwise an
        // earlier fade could recycle the words in the middle of a new showing.
        Node.StopMotions();
        this.StopMotions();
        (Alpha, Node.Scale) = (1, Vector2.One);
    }

    protected override void Paint(Painter painter) => m_LbDam.Draw(painter, box / -2, box, At.Middle);
}
