using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero in a list: portrait, rank and level, dark while the player does not have it.</summary>
sealed class ItemHero : HeroFrame
{
    const float FrameWidth = 127;

    readonly Image portrait = new("ui/lock") { Size = new(92) };
    readonly Image padlock = new("ui/lock") { Size = new(36, 43) };
    readonly Image check = Badges.Badge("claimable", 34, At.UpperLeft);
    readonly Panel chosen = new("ui/btn_yellow") { Stretch = Stretch.Both, Margin = -6, Blocks = false };

    public ItemHero() : base(FrameWidth)
    {
        Add(new UiNode { Size = new(92), Align = At.Middle, Content = [portrait, padlock] });
        Insert(0, chosen);
        Compose(check);
        OnClick = () => m_OnClickHeroAva?.Invoke(m_HeroData);
        (m_ImgSelected, m_ImgEquipped) = (false, false);
    }

    public HeroModel m_HeroData { get; private set; } = new();

    public Action<HeroModel>? m_OnClickHeroAva { get; set; }

    /// <summary>Lies on gold.</summary>
    public bool m_ImgSelected { set => chosen.Active = value; }

    public bool m_ImgEquipped { set => check.Active = value; }

    /// <param name="note">On the plate in place of the level, such as a bonus.</param>
    public void SetHeroData(HeroModel hero, string note = "")
    {
        m_HeroData = hero;
        Name = "ItemHero" + hero.m_NameCode;
        portrait.Show("Images/Characters/Heroes/HeroIcon/" + hero.m_NameCode);
        portrait.Color = hero.m_IsUnlock ? Color.White : Theme.Locked;
        padlock.Active = !hero.m_IsUnlock;
        RarityLevel = (int)(hero.m_IsUnlock ? hero.m_Rarity : ItemRarity.Common);
        if (note != "") Write($"{note}");
        else if (hero.m_IsUnlock) Write($"{LanguageUtils.GetLocalizeShort("lv", LanguageCategory.Common)} {hero.m_Level}");
        else Write($"");
    }
}
