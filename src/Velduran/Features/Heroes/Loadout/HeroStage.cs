/*
 * Builds a scene from the bottom edge upwards: land, light, shadow, ring and the hero inside its
 * touch area. The constructor fixes all places and sizes, Show changes the figure and the land's
 * theme, and Celebrate moves the figure and the ring. The hero is a child of the touch area, so a
 * hop does not shift the place to tap.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero in full size on the land where the battle is, with light behind. A tap on the hero leads to all others.</summary>
sealed class HeroStage : UiNode
{
    const float LandPointsPerUnit = 104, FullSize = 222, SoilHeight = 84, FeetAbove = 76;

    /// <summary>Tall windows show more of the sky.</summary>
    const float LandHeight = 1100;

    static readonly Color sun = new(0xff, 0xf3, 0xc0);

    readonly Land land = new(ArtStore.Shared.Maps[0], LandPointsPerUnit)
    {
        Stretch = Stretch.Width, Height = LandHeight, Anchor = At.Bottom, GroundLine = LandHeight - SoilHeight,
    };
    readonly AnimHeroUI hero;
    readonly Image ring = new("effects/ring") { Size = new(360, 110), Anchor = At.Bottom, Position = new(0, -FeetAbove + 50), Alpha = 0 };

    public HeroStage(float heroPointsPerUnit = FullSize)
    {
        // Shrinks what belongs to the figure: 111 points per unit give 0.5 and a touch area of 140
        // by 220. Glow, rays and ring keep their size.
        float part = heroPointsPerUnit / FullSize;
        hero = new(heroPointsPerUnit) { Stretch = Stretch.Both, Origin = At.Bottom };
        (Stretch, Clips) = (Stretch.Both, true);
        BtnChangeHero = new TouchArea("BtnChangeHero") { Size = new Vector2(280, 440) * part, Anchor = At.Bottom, Position = new(0, -FeetAbove), Content = [hero] };
        // The height of the light's centre, -266 at full size. The glow and the rays are anchored
        // by their lower edge, so each adds half its own size, 230 and 330, to be centred here.
        Vector2 middle = new(0, -FeetAbove - 190 * part);
        Compose(
            land,
            new Image("effects/glow") { Size = new(460), Anchor = At.Bottom, Position = middle + new Vector2(0, 230), Color = sun * 0.8f },
            new UiNode { Size = new(660), Anchor = At.Bottom, Position = middle + new Vector2(0, 330), Content = [new Rays(660, alpha: 0.55f)] },
            new Image("effects/shadow") { Size = new(330 * part, 60), Anchor = At.Bottom, Position = new(0, 28 - FeetAbove) }, ring, BtnChangeHero);
    }

    public TouchArea BtnChangeHero { get; }

    public void Show(HeroModel model)
    {
        hero.ShowOwnHero(model.m_NameCode);
        // Without a battle or a room the land keeps the theme it had.
        if (InGameBase.instance?.m_BattleController.roomModel is { } room) land.Theme = BattleController.LandOf(room);
    }

    /// <summary>The hero hops, and a ring of light leaves its feet.</summary>
    public void Celebrate()
    {
        if (!IsAwake) return;
        hero.StopMotions();
        hero.Position = Vector2.Zero;
        hero.MoveTo(new(0, -46), 0.14f).Then.MoveTo(Vector2.Zero, 0.18f, Ease.InQuad).InRealTime();
        ring.StopMotions();
        (ring.Scale, ring.Alpha) = (new(0.3f), 1);
        // Growth and fading both take 0.5 s, so the ring ends invisible, as it began, and the next
        // call sets scale and alpha anew.
        ring.ScaleTo(1.6f, 0.5f).FadeTo(0, 0.5f, Ease.InQuad).InRealTime();
    }
}
