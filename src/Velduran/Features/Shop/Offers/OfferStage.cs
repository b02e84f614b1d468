using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Where an offer's hero drops in and shows what he can; after him its worth is stamped on the corner.</summary>
sealed class OfferStage : FramedScene
{
    /// <summary>Seconds after <see cref="Show"/>.</summary>
    public const float Lands = 0.4f, Attacks = 0.5f, Stamps = 0.65f;

    const float Fall = 90;

    readonly AnimHeroUI hero = new(pointsPerUnit: 178) { Size = new(300, 300), Origin = At.Bottom };
    readonly Label worth = new("", Theme.Title.Sized(36)) { Stretch = Stretch.Both, Align = At.Middle, Margin = 26 };
    readonly UiNode burst;

    public OfferStage() : base(height: 420) =>
        Compose(hero, burst = new() { Size = new(156), Position = new(-14, -14), Rotation = 12, Content = [new Image("ui/value_burst") { Stretch = Stretch.Both }, worth] });

    /// <param name="badge">None when empty.</param>
    /// <param name="feet">Where the hero stands; without it on the pedestal that most backdrops have.</param>
    public void Show(string backdrop, string heroName, string badge, Vector2? feet = null)
    {
        ShowBackdrop(backdrop);
        DropIn(heroName, (feet ?? (heroName == "Pirate" ? new(258, 382) : new(258, 370))) - hero.Size * At.Bottom);
        burst.StopMotions();
        (burst.Active, worth.Text, burst.Alpha, burst.Scale) = (badge != "", badge, 0, new(2.2f));
        if (burst.Active)
            burst.Begin().Wait(Stamps).FadeTo(1, 0.08f).ScaleTo(1, 0.16f, Ease.InQuad).Then.Call(SoundConfig.getInstance().PlaySoundStamp).InRealTime();
    }

    void DropIn(string name, Vector2 place)
    {
        hero.StopMotions();
        hero.Active = name != "";
        if (!hero.Active) return;
        hero.ShowAnimHero(name);
        hero.Position = place - new Vector2(0, Fall);
        hero.MoveTo(place, Lands, Ease.InCubic).Then.Wait(Attacks - Lands).Call(hero.Attack).InRealTime();
    }
}
