/*
 * Lets the player pick a hero or a class of fragments from a grid of cards, and returns the choice
 * as a task. ShowAsync calls Choose, which asks the question, fills the grid and clears the
 * selection. A tap on a card marks it and hands its choice to the confirm button, which gives the
 * answer. WhenClosed supplies null or HeroClass.None, which a caller must take as no choice.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One of a few cards is tapped and then confirmed.</summary>
abstract class AlchemyPicker<T, TChoice>(string title) : AskingPopup<T, TChoice> where T : AlchemyPicker<T, TChoice>, new()
{
    readonly Grid cards = new(columns: 4, gapX: 8, gapY: 12) { Margin = new(0, 14) };
    readonly Button select = new("btnSelect", Style.Blue, "Default/confirm")
    {
        Size = new(290, 84), Letters = Theme.Button.Sized(27), OnRefused = () => Toast.showToast("Alchemy/choose_first"),
    };

    protected override UiNode Build() => new PopupFrame(title) { cards, select };

    protected Task<TChoice> Choose(IEnumerable<TChoice> choices, Action<AlchemyCard, TChoice> show)
    {
        Task<TChoice> answer = Ask();
        cards.Fill(choices, (AlchemyCard card, TChoice choice) =>
        {
            show(card, choice);
            card.OnClick = () =>
            {
                Mark(card);
                // Replaced at each tap, so that confirming gives the card tapped last: after one
                // card and then another, the second is the answer.
                select.OnClick = () => Answer(choice);
            };
        });
        // The popup is used again, and the confirm button may still hold the choice of an earlier
        // opening. Switched off, it only asks the player to choose first, until a card has been
        // tapped.
        Mark(null);
        return answer;
    }

    void Mark(AlchemyCard? chosen)
    {
        // With null no card matches, so each one loses its mark.
        foreach (AlchemyCard card in cards.Children.OfType<AlchemyCard>()) card.SetSelect(card == chosen);
        select.IsOff = chosen == null;
    }
}

/// <summary>The heroes who can be called, with their prices.</summary>
sealed class PopupAlchemyHeroSelect() : AlchemyPicker<PopupAlchemyHeroSelect, HeroModel?>("Hero/choose")
{
    protected override HeroModel? WhenClosed => null;

    public static Task<HeroModel?> ShowAsync(IEnumerable<HeroModel> heroes) => getInstance().Choose(heroes, static (card, hero) => card.SetHero(hero!));
}

/// <summary>The four classes of fragments, with what the player has of each.</summary>
sealed class PopupAlchemyFragmentSelect() : AlchemyPicker<PopupAlchemyFragmentSelect, HeroClass>("Alchemy/Fragment")
{
    protected override HeroClass WhenClosed => HeroClass.None;

    public static Task<HeroClass> ShowAsync() => getInstance().Choose(AlchemyPanel.Classes, static (card, fragment) => card.SetFragment(fragment));
}

/// <summary>A hero or a class of fragments to choose, over a number of fragments and a name.</summary>
sealed class AlchemyCard : Pressable
{
    const float FrameWidth = 127;

    readonly Image picture = new("ui/lock") { Size = new(92) };
    readonly Image currency = new("ui/lock") { Size = new(32), Position = new(10, 120) };
    readonly Image tick = Badges.Badge("claimable", 38, At.UpperRight, outwards: 4);
    readonly Cutout chosen = new((Picture?)null) { Size = new(FrameWidth + 10, 166), Position = new(-5, 1), Radius = 22, Color = Theme.Gold };
    readonly Label name = new("", Theme.Body) { Stretch = Stretch.Width, Height = 44, Lines = 2, Align = At.Top, Anchor = At.Bottom };
    readonly HeroFrame frame;

    public AlchemyCard()
    {
        (Size, CostsNothing) = (new(FrameWidth, 214), true);
        Compose(chosen, frame = new(FrameWidth) { IsTouchable = false, Content = [picture] }, currency, name, tick);
    }

    protected override UiNode Look => picture;

    public void SetHero(HeroModel hero)
    {
        Show(hero.m_NameCode, "Hero/", "Images/Characters/Heroes/HeroIcon/" + hero.m_NameCode, DBHelper.GetHeroFragmentRequire(hero.m_Rarity));
        frame.ShowRarity((int)hero.m_Rarity, (int)hero.m_Rarity);
        // Must follow Show, which hides the small picture for the sake of fragment cards; the
        // other way round a hero's price would stand without the sign of its class.
        currency.Active = frame.ShowsLetter = true;
        currency.Show(AlchemyPanel.IconOf(hero.m_Class));
    }

    /// <summary>
    /// The number is what the player holds, whereas on a hero's card it is what he costs.
    /// </summary>
    public void SetFragment(HeroClass fragment) => Show(fragment.ToString(), "Default/", AlchemyPanel.IconOf(fragment), AlchemyPanel.Held(fragment));

    public void SetSelect(bool isSelected) => chosen.Active = tick.Active = isSelected;

    void Show(string code, string category, string image, int fragments)
    {
        (Name, name.Text, currency.Active) = ("AlchemyCard" + code, category + code, false);
        picture.Show(image);
        frame.Write($"{fragments:N0}");
    }
}
