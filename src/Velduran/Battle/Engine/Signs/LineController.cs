using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A line from one thing to another that fades on its way: where somebody aims.</summary>
sealed class LineController : Drawable
{
    const float UsualOpacity = 0.5f;

    bool isShown = true;

    public LineController()
    {
        Layer = BattleLayer.Effects;
        SetColor("00FF00");
    }

    public Node? m_PointStart { get; set; }
    public Node? m_PointEnd { get; set; }
    public float Width { get; set; } = 0.08f;

    /// <summary>The end only gives the way, and the line goes half of <see cref="m_Length"/> times as far.</summary>
    public bool m_CastByLength { get; set; }

    public float m_Length { get; set; } = 20;

    /// <param name="hex">As in "00FF00".</param>
    public void SetColor(string hex) => (Color, Alpha) = (GameUtils.GetColorFromHex("#" + hex), UsualOpacity);

    public void SetOpacity(float rate) => Alpha = rate;

    public void ShowLine() => isShown = true;

    public void HideLine() => isShown = false;

    public override void Draw(Painter painter)
    {
        if (!isShown || !m_PointStart.Exists() || !m_PointEnd.Exists()) return;
        Vector2 start = m_PointStart.DrawnPlace.Apply(Vector2.Zero), way = m_PointEnd.DrawnPlace.Apply(Vector2.Zero) - start;
        painter.Stroke(start, start + way * (m_CastByLength ? m_Length / 2 : 1), Width, Color * Alpha, Color.Transparent);
    }
}
