/*
 * Plays the short meeting of hero and boss before a boss fight. ShowWarning builds both figures
 * anew, opens the band, lets the two sides fly in and queues the fade that ends in ForceHide. One
 * instance serves for boss after boss, so each showing first stops the motions of the last and
 * resets scale, alpha and positions.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Hero and boss look each other in the eye before they fight, between the home buttons and the skills, which all stay in reach.</summary>
sealed class UIBossWarning : UiNode
{
    const float Top = 396, Band = 280, Words = 44, PointsPerUnit = 106, TallestBoss = 1.75f;
    const float ComeSeconds = 0.3f, GoSeconds = 0.2f;

    static readonly Color shade = new Color(0x23, 0x16, 0x3a) * 0.95f, gold = new(0xff, 0xcf, 0x4a);

    readonly UiNode band;
    readonly Label name = new("", Theme.Title.Sized(34).In(Theme.Gold)) { Stretch = Stretch.Width, Height = 46, Margin = new(20, 0), Align = At.Middle, Anchor = At.Bottom, Position = new(0, -6) };
    readonly Label warning = new("Ingame/boss_coming", Theme.Title.Sized(24)) { Stretch = Stretch.Width, Height = 34, Margin = new(20, 0), Align = At.Middle, Position = new(0, 10) };
    readonly Scenery left = NewSide(At.LowerLeft), right = NewSide(At.LowerRight);

    public UIBossWarning()
    {
        band = new UiNode
        {
            Stretch = Stretch.Width, Height = Band, Position = new(0, Top),
            Content =
            [
                new Area(shade) { Stretch = Stretch.Both },
                new Area(gold) { Stretch = Stretch.Width, Height = 4 }, new Area(gold) { Stretch = Stretch.Width, Height = 4, Anchor = At.LowerLeft },
                left, right, warning, name,
            ],
        };
        (Stretch, Active) = (Stretch.Both, false);
        Compose(band);
    }

    /// <summary>Goes by itself, in game time like the battle that waits for it.</summary>
    public void ShowWarning(EnemyNameCode boss, float seconds)
    {
        name.Text = $"Enemy/{boss}";
        // The hero's figure is looked up at every showing, so InGameBase.instance and its hero
        // must exist by then.
        Put(left, InGameBase.instance!.m_Hero.Node.Name, 1);
        Put(right, boss.ToString(), -1);

        Active = true;
        // Without this, the fade and the ForceHide queued by an earlier warning could cut the new
        // one short.
        this.StopMotions();
        (band.Scale, Alpha) = (new(1, 0.1f), 1);
        band.ScaleTo(1, ComeSeconds / 2);
        ComeIn(left, -1);
        ComeIn(right, 1);
        // The fade is part of the given time: with 2 seconds it waits 1.8 and fades for 0.2, so
        // the band is gone when the time is up.
        this.Begin().Wait(seconds - GoSeconds).Then.FadeTo(0, GoSeconds).Then.Call(ForceHide);
    }

    public void ForceHide() => Active = false;

    static void ComeIn(UiNode side, float direction)
    {
        // A side may still be on its way from the last showing; it is stopped before it is put 400
        // to its own edge.
        side.StopMotions();
        side.Position = new(direction * 400, 0);
        side.MoveTo(Vector2.Zero, ComeSeconds, Ease.OutBack);
    }

    /// <summary>
    /// Replaces the figure on one side. A facing of -1 makes the horizontal scale negative, which
    /// mirrors the boss towards the hero.
    /// </summary>
    static void Put(Scenery side, string figure, float facing)
    {
        side.Floor.DestroyChildren();
        var looks = new Figure(figure);
        // Figures up to 1.75 high get the size 1.1; taller ones are scaled down to fit the band,
        // so a height of 3.5 gives 0.5 * 1.1 = 0.55.
        float height = looks.Skeleton.PointOf("bar").Y, size = Math.Min(1, TallestBoss / height) * 1.1f;
        side.Floor.Add(new Node("fighter") { looks });
        (looks.Node.Scale, looks.Node.Position) = (new(facing * size, size), new(0, 0.12f));
        looks.Skeleton.Play(0, "idle", loops: true);
    }

    /// <summary>
    /// Each side is 236 high and raised by 44, which keeps the figures' ground above the name at
    /// the bottom of the band.
    /// </summary>
    static Scenery NewSide(Vector2 corner) => new(PointsPerUnit) { Size = new(270, Band - Words), Position = new(0, -Words), Anchor = corner, Origin = At.Bottom };
}
