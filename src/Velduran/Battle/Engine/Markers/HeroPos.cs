/*
 * Shows a hero's portrait and an arrow while the hero is outside the view. PlaceIn chooses top or
 * bottom and leaves the choice in isAbove, which PaintMark reads for the arrow. SetHero supplies
 * hero and portrait together, so nothing is painted before it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The face of a hero who has left the view, at its top or bottom, with an arrow that shows the way.</summary>
sealed class HeroPos : EdgeMarker
{
    const float m_Delta = 1.5f;

    static readonly Picture up = ArtStore.Shared.Get("ui/arrow_up"), down = ArtStore.Shared.Get("ui/arrow_down");

    HeroController? m_Hero;
    Picture m_HeroAva = null!;
    bool isAbove;

    public void SetHero(HeroController hero) =>
        (m_Hero, m_HeroAva) = (hero, ArtStore.Shared.Get("Images/Characters/Heroes/HeroIcon/" + hero.m_HeroData.m_NameCode));

    protected override Vector2? PlaceIn(GameCameraController camera)
    {
        if (!m_Hero.Exists() || camera.CheckPointInsideCamera(m_Hero.Node.ScenePosition)) return null;
        Vector2 hero = m_Hero.Node.ScenePosition;
        float bottom = camera.GetBottomLeftPos().Y, top = camera.GetTopRightPos().Y;
        // The middle decides, so leaving sideways also yields top or bottom. For a view from -5 to
        // 5, a hero at 7 is marked at 3.5.
        isAbove = hero.Y > (bottom + top) / 2;
        return hero with { Y = isAbove ? top - m_Delta : bottom + m_Delta };
    }

    protected override void PaintMark(Painter painter)
    {
        PaintAround(painter, m_HeroAva, Vector2.Zero, 72);
        PaintAround(painter, isAbove ? up : down, new(0, isAbove ? -54 : 54), 36);
    }
}
