namespace Velduran;

/// <summary>The player's hero as the battle sees it, with everything that makes it strong, and the state of the run that he is in.</summary>
sealed partial class GameDataManager
{
    (string Hero, string Weapon, string NameCode)? wantedSkin;

    public static GameDataManager getInstance() => GameSession.Current.Get<GameDataManager>();

    /// <summary>Ready for a battle; none before the first player.</summary>
    public HeroModel? m_CurHero
    {
        get => field ??= LoadHeroData();
        set;
    }

    public HeroMainStatModel m_HeroMainStat => GameSession.Current.Get<HeroMainStatModel>();

    /// <summary>When a player comes: all stats, then the hero who has them.</summary>
    public void LoadHeroMainStat()
    {
        m_HeroMainStat.LoadAllStat();
        LoadHeroData();
    }

    /// <summary>Another hero was chosen, or this one has changed.</summary>
    public HeroModel? LoadHeroData()
    {
        if (DBHelper.GetCurrentHero() is not { } chosen) return m_CurHero = null;
        if (wantedSkin is { } skin) (chosen.m_SkinName, chosen.m_SkinWeaponName, chosen.m_SkinNameCode) = skin;
        wantedSkin = null;

        HeroModel hero = chosen.CalcStats();
        m_CurHero = hero;
        UpdateHeroATKBonusLevel(hero);
        hero.ApplyAllMainStatHeroFromModel(m_HeroMainStat);
        hero.ResetHero();
        return hero;
    }

    /// <summary>The current hero puts it on; without one it waits for the first.</summary>
    public void EquipedSkin(string heroSkin, string weaponSkin, string heroSkinName)
    {
        wantedSkin = (heroSkin, weaponSkin, heroSkinName);
        LoadHeroData();
    }

    /// <summary>The hero's level is one of the sources of attack.</summary>
    public void UpdateHeroATKBonusLevel(HeroModel? heroModel = null)
    {
        if ((heroModel ?? m_CurHero) is not { } hero) return;
        m_HeroMainStat.atk_hero_level.value = hero.m_BonusDmgLevelUp;
        m_HeroMainStat.UpdateStat(HeroMainStat.ATK);
    }

    /// <summary>The player is as high as all heroes together.</summary>
    public void LoadPlayerLevel()
    {
        int level = DBHelper.GetListPlayerHeroes().Sum(hero => hero.level);
        if (level < 1 || DBHelper.GetGameData() is not { } player) return;
        player.level = level;
        OfflineLogic.GrantRunes();
    }
}
