/*
 * Presents one hero on a full page, with texts chosen by whether he is new or has risen in rank,
 * and returns a task that the button answers with true. RewardShower awaits one page per new hero,
 * one after the other; the instance is shared, so a second call before the answer would overwrite
 * the hero on display.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero joins the team or rises in rank, and deserves the whole page for it.</summary>
sealed class PopupUnlockHero2 : AskingPopup<PopupUnlockHero2, bool>
{
    public enum PopupType { UnlockHero, EvolveHero }

    readonly Banner occasion = new("") { Position = new(60, 140) };
    readonly AnimHeroUI hero = new(pointsPerUnit: 230) { Position = new(70, 400), Size = new(500, 420) };
    readonly Label name = new("", Theme.Title.Sized(36)) { Position = new(40, 850), Size = new(560, 50), Align = At.Middle };
    readonly Star stars = new(size: 44) { HIDE_INACTIVE_STAR = true, Align = At.Middle, Position = new(0, 910), Width = 640 };
    readonly Button onwards = new("btnOk", Style.Green) { IsBack = true, Position = new(170, 1010), Size = new(300, 90), Letters = Theme.Button.Sized(29) };

    public PopupUnlockHero2() : base(PopupOrder.Noti) => onwards.OnClick = () => Answer(true);

    protected override bool WhenClosed => false;

    public static Task ShowAsync(DBPlayerHero hero, PopupType type = PopupType.UnlockHero) => getInstance().Present(hero, type);

    protected override UiNode Build() =>
        new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 620))
        {
            Content = [occasion, hero, name, stars, onwards],
        };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundUnlockNewHero();

    Task Present(DBPlayerHero row, PopupType type)
    {
        bool isNew = type == PopupType.UnlockHero;
        occasion.Text = isNew ? "Default/unlock_hero" : "Default/evolve_success";
        onwards.Text = isNew ? "Default/claim" : "Default/OK";
        name.Text = "Hero/" + row.hero_name_code;
        // A promotion of 0 still asks for one star, while 3 asks for three.
        stars.ChangeStar(Math.Max(1, row.promotion));
        // The task is kept so that the hero's appearance starts only after the page has been asked
        // to open, and the caller still gets something to await.
        Task closed = Ask();
        hero.ShowOwnHero(row.hero_name_code, appear: true);
        return closed;
    }
}
