using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero under the night sky, and on an arc above a gem for every step of synergy.</summary>
sealed class TraitSky : UiNode
{
    const float FlightSeconds = 0.5f;

    static readonly Vector2 picture = new(624, 290);
    static readonly Vector2[] arc = [new(132, 150), new(222, 76), new(312, 52), new(402, 76), new(492, 150)];

    /// <summary>Tall windows show more of the night, with these stars in it.</summary>
    static readonly Vector2[] highStars = [new(-250, 24), new(-140, 70), new(-60, 20), new(30, 104), new(110, 46), new(190, 96), new(-220, 118)];

    readonly Image night = new("traits/sky") { Size = picture, Anchor = At.Middle };
    readonly AnimHeroUI hero = new(100) { Size = new(200), Anchor = At.Bottom, Position = new(0, -12) };
    readonly Image[] gems = [.. arc.Select(static _ => new Image("traits/synergy_off") { Size = new(84), Anchor = At.Middle })];
    int cur_synergy;

    public TraitSky()
    {
        (Stretch, Clips) = (Stretch.Both, true);
        Compose(new Area(new Color(0x23, 0x1a, 0x5c)) { Stretch = Stretch.Both });
        foreach (Vector2 star in highStars)
            Compose(new Image("effects/twinkle") { Size = new(14), Anchor = At.Bottom, Position = new(star.X, -picture.Y - star.Y) });
        Compose(new UiNode
        {
            Stretch = Stretch.Width, Height = picture.Y, Anchor = At.Bottom,
            Content =
            [
                night,
                .. gems.Select(static (gem, step) => new UiNode { Size = new(1), Anchor = arc[step] / picture, Content = [gem] }),
                hero,
            ],
        });
    }

    public void ShowHero(string nameCode) => hero.ShowOwnHero(nameCode);

    public void SetSynergy(int count)
    {
        cur_synergy = count;
        for (int step = 0; step < gems.Length; step++) ShowGem(step);
    }

    /// <summary>A star flies from a new trait of the highest rank to the next gem, which flashes.</summary>
    public void LightNext(UiNode from, UiNode page)
    {
        if (cur_synergy >= gems.Length) return;
        int step = cur_synergy++;
        var star = new Image("effects/star") { Size = new(56), Anchor = At.UpperLeft, Color = Theme.Gold };
        page.Add(star);
        star.Position = from.PointIn(page, At.Middle) - star.Size / 2;
        star.MoveTo(gems[step].PointIn(page, At.Middle) - star.Size / 2, FlightSeconds, Ease.InQuad).TurnTo(360, FlightSeconds).Then.Call(() =>
        {
            star.Destroy();
            ShowGem(step);
            SoundConfig.getInstance().PlaySoundStar();
            gems[step].Scale = new(1.7f);
            gems[step].ScaleTo(1, 0.4f, Ease.OutBack).InRealTime();
        }).InRealTime();
    }

    /// <summary>Wide windows pull the picture, and the gems' places with it.</summary>
    protected override void EveryFrame() => night.Scale = new(Math.Max(1, Width / picture.X), 1);

    void ShowGem(int step) => gems[step].Show(step < cur_synergy ? "traits/synergy_on" : "traits/synergy_off");
}
