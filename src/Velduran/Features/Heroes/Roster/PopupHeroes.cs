using Velduran.Engine;

namespace Velduran;

/// <summary>The roster of the equipment page. A hero of the player's who is selected takes the field; any other is only shown.</summary>
sealed class PopupHeroes : SingletonPopup<PopupHeroes>
{
    readonly HeroDetails details = new() { HasBar = false };
    readonly HeroUniqueSkillDetail heroSkill = new();
    readonly PanelHeroUpgrade growth = new() { HasSkill = false };
    readonly Row m_GridHeroesList = new(gap: 28) { Padding = new(10, 12) };
    string selected = "";
    bool isOwned;

    public override void Show()
    {
        base.Show();
        growth.OnTabClick(0);
        OnSelectHero(DBHelper.GetCurrentHero());
        foreach ((int place, ItemHero card) in m_GridHeroesList.Children.OfType<ItemHero>().Index()) card.PopIn(0.1f * place);
    }

    public void OnSelectHero(HeroModel? hero)
    {
        if (hero == null) return;
        selected = hero.m_NameCode;
        isOwned = hero.m_IsUnlock;
        if (isOwned && selected != DBHelper.GetCurrentHero()?.m_NameCode) HeroUtils.Equip(hero).Forget();
        Present(hero);
    }

    protected override UiNode Build() => new PopupFrame("Home/player_heroes")
    {
        FrameHeight = 1070, Gap = 8,
        Content = [new Scroll(isVertical: false) { Stretch = Stretch.Width, Height = 184, Margin = new(-8, 0), Content = [m_GridHeroesList] }, details, heroSkill, growth],
    };

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_HERO, ReloadUI);

    /// <summary>Only who has just joined the team takes the field by that: another screen may have sent somebody else.</summary>
    void ReloadUI()
    {
        if (!IsShown || DBHelper.GetAllPlayersHeroModels().Find(hero => hero.m_NameCode == selected) is not { } hero) return;
        if (hero.m_IsUnlock && !isOwned) OnSelectHero(hero);
        else Present(hero);
    }

    void Present(HeroModel hero)
    {
        ItemHero.FillRoster(m_GridHeroesList, selected, OnSelectHero);
        SetHero(hero.CalcStats());
    }

    void SetHero(HeroModel hero)
    {
        details.Show(hero);
        heroSkill.ShowPromise(hero, DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)!.unique_skill);
        growth.UpdateHero(hero);
    }
}
