using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>How something comes into sight; the names of the moves say which way it goes.</summary>
enum AnimType { None = -1, Scale = 0, MoveLeft = 1, MoveRight = 2, MoveUp = 3, MoveDown = 4, Fade = 5 }

/// <summary>
/// Lets its node come in whenever that is switched on: <c>row.Add(new AnimShowUI(AnimType.MoveLeft) { m_DelayAnim = 0.04f * i })</c>.
/// </summary>
sealed class AnimShowUI(AnimType type) : Component
{
    const float HideSeconds = 0.12f, BeyondItself = 1.2f;

    Vector2 restScale, restPosition;
    Motion entrance;

    public float m_DelayAnim { get; set; }

    public float m_TimeAnim { get; init; } = 0.35f;

    /// <summary>How small it is at first, for <see cref="AnimType.Scale"/>.</summary>
    public float FirstScale { get; init; }

    /// <summary>The player can do without motion.</summary>
    public static bool IsWanted => GameSetting.getInstance().ANIM_UI;

    public bool IS_ANIM_RUNNING => entrance.IsRunning;

    UiNode Panel => (UiNode)Node;

    /// <summary>Lets everything on <paramref name="row"/> come in so much later: the rows of a list come one after the other.</summary>
    public static void SetDelayAnim(Node row, float delay)
    {
        row.Get<AnimShowUI>()?.m_DelayAnim = delay;
        foreach (Node child in row.Children) SetDelayAnim(child, delay);
    }

    public void StartAnim()
    {
        Panel.StopMotions();
        (Panel.Scale, Panel.Position) = (restScale, restPosition);
        if (type == AnimType.Fade) (Panel.Alpha, Panel.IsTouchable) = (1, true);
        if (!IsWanted) return;

        Motion motion = entrance = Panel.Begin().Wait(m_DelayAnim).InRealTime();
        switch (type)
        {
            case AnimType.None:
                motion.Wait(m_TimeAnim);
                break;
            case AnimType.Scale:
                Panel.Scale = restScale * FirstScale;
                motion.ScaleTo(restScale, m_TimeAnim, Ease.OutBack);
                break;
            case AnimType.Fade:
                (Panel.Alpha, Panel.IsTouchable) = (0, false);
                motion.FadeTo(1, m_TimeAnim).Call(() => Panel.IsTouchable = true);
                break;
            default:
                Panel.Position = Outside();
                motion.MoveTo(restPosition, m_TimeAnim, Ease.OutBack);
                break;
        }
    }

    /// <summary>The way back, shorter: nobody wants to wait for what is over.</summary>
    public void AnimHide()
    {
        Panel.StopMotions();
        Motion motion = Panel.Begin().InRealTime();
        if (type == AnimType.Scale) motion.ScaleTo(restScale * Math.Max(FirstScale, 0.01f), HideSeconds, Ease.InQuad);
        else if (type == AnimType.Fade) motion.FadeTo(0, HideSeconds).Call(() => Panel.IsTouchable = false);
        else if (type != AnimType.None) motion.MoveTo(Outside(), HideSeconds, Ease.InQuad);
    }

    protected override void Created() => (restScale, restPosition) = (Panel.Scale, Panel.Position);

    protected override void Enabled() => StartAnim();

    Vector2 Outside()
    {
        Panel.LayOutNow();
        Vector2 way = type switch
        {
            AnimType.MoveLeft => new(-1, 0),
            AnimType.MoveRight => new(1, 0),
            AnimType.MoveUp => new(0, -1),
            _ => new(0, 1),
        };
        return restPosition - way * Panel.Size * BeyondItself;
    }
}
