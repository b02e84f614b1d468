using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero who is on offer, in a place of his own: he drops in and strikes once, and a seal is stamped beside him.</summary>
sealed class OfferStage : FramedScene
{
    /// <summary>Seconds after <see cref="Show"/>.</summary>
    public const float Lands = 0.4f, Stamps = 0.6f;

    const float Drop = 90;

    readonly AnimHeroUI hero = new(pointsPerUnit: 178) { Size = new(1), Origin = Vector2.Zero };
    readonly Label words = new("", Theme.Title.Sized(36)) { Size = new(104, 88), Anchor = At.Middle, Align = At.Middle };
    readonly UiNode seal;

    public OfferStage() : base(height: 420) =>
        Compose(hero, seal = new() { Size = new(156), Position = new(-14, -14), Rotation = 12, Content = [new Image("ui/value_burst") { Stretch = Stretch.Both }, words] });

    /// <param name="sealText">No seal when empty.</param>
    /// <param name="feet">Where the hero stands, if not in the middle.</param>
    public void Show(string place, string heroName, string sealText, Vector2? feet = null)
    {
        ShowBackdrop("Images/Shop/Offer/ItemBG/bg_" + place);
        DropIn(heroName, feet ?? new(258, heroName == "Pirate" ? 382 : 370)); // his beach has no pedestal
        seal.StopMotions();
        words.Lines = sealText.Contains(' ') ? 2 : 1;
        (seal.Active, words.Text, seal.Alpha, seal.Scale) = (sealText != "", sealText, 0, new(2));
        if (seal.Active) seal.Begin().Wait(Stamps).FadeTo(1, 0.1f).ScaleTo(1, 0.14f, Ease.InQuad).Then.Call(SoundConfig.getInstance().PlaySoundStamp).InRealTime();
    }

    public void Attack() => hero.Attack();

    void DropIn(string name, Vector2 feet)
    {
        hero.StopMotions();
        hero.Active = name != "";
        if (!hero.Active) return;
        hero.ShowAnimHero(name);
        hero.Position = feet - new Vector2(0, Drop);
        hero.MoveTo(feet, Lands, Ease.OutBounce).Then.Call(Attack).InRealTime();
    }
}
