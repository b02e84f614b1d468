/*
 * Marks a collider with a crosshairs sprite that shrinks from 2.2 times its size onto the target
 * and is moved there again after each frame. SetTarget begins or swaps the mark and Hide ends it;
 * both call Rest first, so a pending delay or half-done motion cannot act on the new state.
 * AutoHide belongs after SetTarget, because a change of target cancels its wait too.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Crosshairs that close in on a target and stay on it.</summary>
sealed class HawkeyeAimTarget : Component
{
    const float AppearSeconds = 0.25f, HideSeconds = 0.5f, FarSize = 2.2f;

    readonly Sprite crosshairs = new("effects/crosshairs") { Layer = BattleLayer.Effects, Order = 2 };

    public HawkeyeAimTarget() => _ = new Node("crosshairs") { this, crosshairs, new Spin(-60) };

    /// <summary>Its middle is marked.</summary>
    public Collider? m_Target { get; private set; }

    /// <summary>The same target again changes nothing; none hides them.</summary>
    public void SetTarget(Collider? target, float delayShow)
    {
        if (target != null && target == m_Target) return;
        Rest();
        m_Target = target;
        if (target == null) Hide();
        else StartAfter(delayShow, AnimAppear);
    }

    /// <summary>They open, fade and go back to their pool.</summary>
    public void Hide()
    {
        Rest();
        m_Target = null;
        Node.ScaleTo(Node.Scale.X * FarSize, HideSeconds);
        crosshairs.FadeTo(0, HideSeconds).Call(Node.Recycle);
    }

    public void AutoHide(float timeDelay) => StartAfter(timeDelay, Hide);

    /// <summary>
    /// Zero scale keeps a reused node unseen through delayShow, and the cleared target lets
    /// SetTarget accept the collider it marked last time.
    /// </summary>
    protected override void Enabled() => (m_Target, Node.Scale) = (null, Vector2.Zero);

    protected override void Disabled() => Rest();

    protected override void AfterFrame()
    {
        if (m_Target != null) Node.ScenePosition = m_Target.Node.DrawnPlace.Apply(m_Target.Offset);
    }

    void AnimAppear()
    {
        (Node.Scale, crosshairs.Alpha) = (new(FarSize), 0);
        Node.ScaleTo(1, AppearSeconds, Ease.OutBack);
        crosshairs.FadeTo(1, AppearSeconds);
    }

    void Rest()
    {
        StopRoutines();
        Node.StopMotions();
        crosshairs.StopMotions();
    }
}
