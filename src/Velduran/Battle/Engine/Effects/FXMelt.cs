using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A double of jelly that stands in for the hero, and melts into a puddle when its time is over.</summary>
sealed class FXMelt : Node
{
    const string Standing = "skill_Melt_clone_idle", Melting = "skill_Melt_clone_end";

    static readonly Color jelly = new(120, 200, 255);

    static readonly Spray[] drops =
    [
        new("effects/gib", 9, 0.6f) { Speed = 5, Direction = 90, Fan = 100, Gravity = 14, From = 0.8f, To = 0.3f, Delay = 0.35f, Color = jelly },
        new("effects/puddle", 1, 1.3f) { IsUpright = true, From = 0.9f, To = 1.25f, Fade = 0.35f, Delay = 0.35f, Color = jelly },
    ];

    readonly Figure m_SkeletonAnim = new("Knight") { Layer = BattleLayer.Fighters, Color = jelly };

    public FXMelt() : base("melt")
    {
        Add(m_SkeletonAnim);
        Active = false;
    }

    /// <param name="direct">Below 0 it looks to the left.</param>
    public void StartFX(Vector2 startPos, int direct)
    {
        (Position, Scale, Active) = (startPos, new(direct < 0 ? -1 : 1, 1), true);
        m_SkeletonAnim.Skeleton.Reset();
        m_SkeletonAnim.Skeleton.Play(0, Standing, loops: true);
    }

    public void EndEffect()
    {
        if (!IsAwake) return;
        m_SkeletonAnim.Skeleton.Play(0, Melting, done: EndEffectDone);
        GamePrefabManager.getInstance().Burst(drops, ScenePosition);
    }

    public void EndEffectDone() => Active = false;
}
