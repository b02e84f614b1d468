/*
 * Stages the fallen hero and, if there is one, the laughing enemy on a strip of land, with three
 * stars circling over the hero's head. Show replaces the figures and keeps the stars, which
 * EveryFrame moves. Figures and stars run on real time, so they move even while game time stands
 * still.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero sees stars, and somebody finds it funny.</summary>
sealed class DefeatScene : UiNode
{
    const float PointsPerUnit = 62, GroundLine = 112, StarTurnsASecond = 0.5f;

    static readonly Color dusk = new(0xd2, 0xce, 0xfa);

    readonly Land land = new(ArtStore.Shared.Maps[0], PointsPerUnit) { GroundLine = GroundLine, Margin = 3, Color = dusk };
    readonly Scenery fighters = new(PointsPerUnit) { Stretch = Stretch.Both, Margin = 3 };
    readonly Node[] stars = [.. Enumerable.Range(0, 3).Select(_ => new Node("star") { new Sprite("effects/star") { Layer = 1 } })];

    public DefeatScene()
    {
        (Stretch, Height) = (Stretch.Width, 150);
        fighters.Origin = new(0.5f, GroundLine / 144);
        Compose(land, fighters, new Image("ui/frame_stage") { Stretch = Stretch.Both });
    }

    public void Show(string hero, string? enemy, MapTheme theme)
    {
        land.Theme = theme;
        foreach (Node star in stars)
            if (star.Parent == null) fighters.Floor.Add(star);
        // The stars are spared since they are reused; ToList copies the rest first, so that
        // destroying them cannot disturb the loop.
        foreach (Node old in fighters.Floor.Children.Except(stars).ToList()) old.Destroy();
        Put(hero, x: -1, facing: 1, "die", loops: false);
        if (enemy != null) Put(enemy, x: 1.9f, facing: -1, "idle", loops: true);
    }

    protected override void EveryFrame()
    {
        for (int i = 0; i < stars.Length; i++)
        {
            // The stars are a third of a turn apart, and a turn takes 2 s. The remainder is taken
            // in double, before the cast, so the motion stays smooth however large the clock
            // grows.
            var (sin, cos) = MathF.SinCos((float)((Clock.RealNow * StarTurnsASecond + i / 3d) % 1) * MathHelper.TwoPi);
            stars[i].Position = new(-1.9f + 0.55f * cos, 1.35f + 0.16f * sin);
            stars[i].Scale = new(0.4f + 0.08f * sin);
        }
    }

    void Put(string name, float x, float facing, string clip, bool loops)
    {
        var figure = new Figure(name) { InRealTime = true };
        var fighter = new Node(name) { figure, new Shadow(layer: -1) };
        // Tall figures are shrunk to fit: with "bar" at 2.5 the size is 0.7, with "bar" at 1 it is
        // held at 1.35.
        float size = Math.Min(1.35f, 1.75f / figure.Skeleton.PointOf("bar").Y);
        (fighter.Position, fighter.Scale) = (new(x, 0), new(facing * size, size));
        fighters.Floor.Add(fighter);
        figure.Skeleton.Play(0, clip, loops);
    }
}
