using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero in a list: portrait, class, rank and level, dark while the player does not have it.</summary>
sealed class ItemHero : HeroFrame
{
    const float FrameWidth = 127;

    readonly Image portrait = new("ui/lock") { Size = new(92) };
    readonly Image padlock = new("ui/lock") { Size = new(36, 43) };
    readonly Image heroClass = new("ui/lock") { Size = new(30), Anchor = At.LowerRight, Position = new(5, 3) };
    readonly Image check = Badges.Badge("claimable", 34, At.UpperLeft);
    readonly Cutout chosen = new((Picture?)null) { Stretch = Stretch.Both, Margin = new(-6, 1, -6, -6), Radius = 22, Color = Theme.Gold };

    public ItemHero() : base(FrameWidth)
    {
        Add(new UiNode { Size = new(92), Align = At.Middle, Content = [portrait, padlock, heroClass] });
        (Letter.Height, Letter.Position) = (32, new(7, 12)); // clear of the notice on the card beside it
        Insert(0, chosen);
        Compose(check);
        OnClick = () => m_OnClickHeroAva?.Invoke(m_HeroData);
        SetSelected(false);
        SetEquipped(false);
    }

    public HeroModel m_HeroData { get; private set; } = new();

    public Action<HeroModel>? m_OnClickHeroAva { get; set; }

    /// <summary>In lists where nobody can be raised.</summary>
    public bool hideNoti { get; set; }

    /// <summary>A card for every hero of the game, the player's first.</summary>
    public static void FillRoster(UiNode cards, string selected, Action<HeroModel> onClick)
    {
        string? fighting = DBHelper.GetCurrentHero()?.m_NameCode;
        cards.Fill(DBHelper.GetAllPlayersHeroModels(), (ItemHero card, HeroModel hero) =>
        {
            card.SetHeroData(hero);
            card.SetEquipped(hero.m_NameCode == fighting);
            card.SetSelected(hero.m_NameCode == selected);
            card.CheckNotice();
            card.m_OnClickHeroAva = onClick;
        });
    }

    /// <summary>Lies on gold.</summary>
    public void SetSelected(bool isSelected) => chosen.Active = isSelected;

    /// <summary>The check takes the place of the rarity's letter.</summary>
    public void SetEquipped(bool isEquipped) => (check.Active, ShowsLetter) = (isEquipped, !isEquipped);

    public void SetHeroData(HeroModel hero)
    {
        m_HeroData = hero;
        Name = "ItemHero" + hero.m_NameCode;
        portrait.Show("Images/Characters/Heroes/HeroIcon/" + hero.m_NameCode);
        portrait.Color = heroClass.Color = hero.m_IsUnlock ? Color.White : Theme.Locked;
        padlock.Active = !hero.m_IsUnlock;
        heroClass.Show("Images/UI/Alchemy/Fragments/fragment_" + hero.m_Class);
        ShowRarity(frame: (int)(hero.m_IsUnlock ? hero.m_Rarity : ItemRarity.Common), letter: (int)hero.m_Rarity);
        Write($"{(hero.m_IsUnlock ? LanguageUtils.WriteLevel(hero.m_Level) : LanguageUtils.GetLocalizeShort("Unowned", LanguageCategory.Hero))}");
    }

    /// <summary>Somebody else's hero, of whom only the level is known.</summary>
    public void SetBasicHero(DBHeroConfig? heroConfig, int level)
    {
        if (heroConfig == null || DBHelper.GetHeroByNameCode(heroConfig.hero_name_code)?.Clone() is not { } hero) return;
        (hero.m_IsUnlock, hero.m_Level) = (true, level);
        SetHeroData(hero);
    }

    /// <summary>In place of the level: what the hero brings to a task, as a share.</summary>
    public void ShowBonusPercent(double percent) => Write($"+{Readable.Percent(percent)}");

    /// <summary>Also on a hero whose shards are complete, who is not the player's yet.</summary>
    public void CheckNotice() => this.ShowNotice(!hideNoti && HeroUtils.CanGrow(m_HeroData));
}
