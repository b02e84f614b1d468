/*
 * Builds a fresh card for each hero model, in the order given, and hands taps on to onClickHero.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Cards of heroes that come in one after the other.</summary>
sealed class PanelListHero(int columns = 4) : Grid(columns, gapX: 8, gapY: 12)
{
    const float Apart = 0.1f;

    public Action<HeroModel>? onClickHero { get; set; }

    public bool hideHeroNoti { get; init; } = true;

    public IEnumerable<ItemHero> listHeroItem => Children.Cast<ItemHero>();

    public void LoadAllHeroFromHeroModels(IEnumerable<HeroModel> models)
    {
        DestroyChildren();
        foreach (HeroModel hero in models)
        {
            // The lambda reads onClickHero when tapped, so a handler set after loading still
            // works. hideNoti has to be set before CheckNotice reads it.
            var card = new ItemHero { hideNoti = hideHeroNoti, m_OnClickHeroAva = tapped => onClickHero?.Invoke(tapped) };
            card.SetHeroData(hero);
            card.CheckNotice();
            card.Add(new AnimShowUI(AnimType.Scale));
            // Counted before Add, so a card doesn't count itself: with two cards already in the
            // grid it waits 0.2 seconds.
            AnimShowUI.SetDelayAnim(card, Apart * Children.Count);
            Add(card);
        }
    }
}
