/*
 * Asks for one hero and hands the answer back as a task. SelectPlayerHeroesAsync drops the
 * excluded heroes, and Choose fills the grid and marks the current holder. Taps only change the
 * selection held here; the confirm button answers with it, while closing answers with the hero
 * assigned at the start. A null answer means that nobody has the task.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The task that a hero is chosen for; each pays a bonus of its own.</summary>
enum SelectHeroesSpecialType { None, PatrolAssignHeroes, AlchemyAssignHeroes }

/// <summary>Lets the player choose one of the heroes for a task, or none.</summary>
sealed class PopupSelectHeroes : AskingPopup<PopupSelectHeroes, HeroModel?>
{
    readonly Grid cards = new(columns: 4, gapX: 4, gapY: 12) { Padding = new(6, 8) };

    /// <summary>
    /// Choose sets both to the same hero; after that taps move selected only, so assigned is still
    /// there to return on closing.
    /// </summary>
    HeroModel? assigned, selected;

    IEnumerable<ItemHero> Cards => cards.Children.Cast<ItemHero>();

    /// <summary>Everything stays as it was.</summary>
    protected override HeroModel? WhenClosed => assigned;

    /// <param name="currentSelect">The hero who has the task now.</param>
    /// <param name="excludedHeroes">Name codes of those who are busy elsewhere.</param>
    public static Task<HeroModel?> SelectPlayerHeroesAsync(
        HeroModel? currentSelect, IReadOnlyCollection<string>? excludedHeroes = null, SelectHeroesSpecialType type = SelectHeroesSpecialType.None) =>
        getInstance().Choose(currentSelect, DBHelper.GetAllPlayersHeroModels().Where(hero => excludedHeroes?.Contains(hero.m_NameCode) != true), type);

    protected override UiNode Build() => new PopupFrame("Hero/choose")
    {
        FrameHeight = 760,
        Content =
        [
            new Scroll { Stretch = Stretch.Both, Align = At.Top, Content = [cards] },
            new Button("btnOk", Style.Green, "Default/confirm") { Size = new(290, 84), Letters = Theme.Button.Sized(27), OnClick = () => Answer(selected) },
        ],
    };

    Task<HeroModel?> Choose(HeroModel? current, IEnumerable<HeroModel> heroes, SelectHeroesSpecialType type)
    {
        Task<HeroModel?> answer = Ask();
        assigned = selected = current;
        cards.Fill(heroes, (ItemHero card, HeroModel hero) =>
        {
            card.SetHeroData(hero);
            // Has to follow SetHeroData, which writes the level into the same text. With type None
            // the level stays.
            if (type == SelectHeroesSpecialType.PatrolAssignHeroes) card.ShowBonusPercent(DBHelper.GetPatrolBonusPercentByRarity(hero.m_Rarity));
            if (type == SelectHeroesSpecialType.AlchemyAssignHeroes) card.ShowBonusPercent(DBHelper.GetAlchemyBonusPercentByRarity(hero.m_Rarity));
            card.SetEquipped(IsSame(hero, assigned));
            card.m_OnClickHeroAva = OnClickHero;
        });
        ShowSelection();
        return answer;
    }

    void OnClickHero(HeroModel hero)
    {
        // Heroes not yet owned are listed too, but a tap on one leaves the selection as it was.
        if (!hero.m_IsUnlock)
        {
            Toast.showToast("Hero/must_own");
            return;
        }
        // A second tap on the chosen hero clears the choice, so confirming then answers null.
        selected = IsSame(hero, selected) ? null : hero;
        // Deselecting the hero who has the task also takes off the check; switching straight to
        // another hero leaves it on.
        if (selected == null && IsSame(hero, assigned))
            foreach (ItemHero card in Cards) card.SetEquipped(false);
        ShowSelection();
    }

    void ShowSelection()
    {
        foreach (ItemHero card in Cards) card.SetSelected(IsSame(card.m_HeroData, selected));
    }

    /// <summary>
    /// Compares name codes, so two separate models of one hero count as the same.
    /// </summary>
    static bool IsSame(HeroModel hero, HeroModel? other) => hero.m_NameCode == other?.m_NameCode;
}
