namespace Velduran;

// The player's decisions about heroes, and what follows from them at once: in the stats, in the running battle, on the screen.
static partial class HeroUtils
{
    /// <summary>Experience of one piece of hero material.</summary>
    const int ExpOfMaterial = 30;

    /// <summary>The material that the hero still needs for its next level.</summary>
    public static int CountMaterialForLevel(HeroLevelUpStatus status) =>
        (int)Math.Clamp(Math.Ceiling((status.require_exp - (double)status.current_exp) / ExpOfMaterial), 1, int.MaxValue);

    /// <summary>The material that takes the hero to the highest level of its rank; more would be wasted.</summary>
    public static int CountMaterialToTop(HeroModel hero)
    {
        int levels = Math.Max(0, DBHelper.GetHeroMaxLevel(hero) - hero.m_Level);
        double exp = Enumerable.Range(hero.m_Level + 1, levels).Sum(static level => (double)DBHelper.GetHeroUpgradeExpAt(level)) - hero.m_Exp;
        return (int)Math.Clamp(Math.Ceiling(exp / ExpOfMaterial), 1, int.MaxValue);
    }

    /// <summary>False when there is too little material, or the hero cannot rise now.</summary>
    public static bool LevelUp(HeroModel hero, int material) =>
        TakeOver(hero, OfflineLogic.LevelUp(OfflineLogic.CheckLevelUpStatus(hero), hero, material, material * ExpOfMaterial));

    /// <summary>Whoever cannot pay is told what is missing: crests, or gold.</summary>
    /// <param name="onLeave">The player goes to get some.</param>
    public static bool Evolve(HeroModel hero, Action? onLeave = null)
    {
        HeroEvolveStatus status = OfflineLogic.CheckEvolveStatus(hero);
        if (status.error_code == ErrorCode.HERO_EVOLVE_NOT_ENOUGH_MATERIAL) ShowWhereToGet(forPromotion: true, onLeave);
        else if (status is { error_code: 0, can_evolve: false }) Toast.showToast($"ErrorCode/{ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_GOLD}");
        return TakeOver(hero, OfflineLogic.Evolve(status, hero));
    }

    /// <summary>Calls a hero with its shards, and presents it.</summary>
    public static void Unlock(HeroModel hero)
    {
        UnlockHeroResponse response = OfflineLogic.UnlockHero(OfflineLogic.CheckLevelUpStatus(hero), hero);
        if (TakeOver(hero, response)) PopupUnlockHero2.ShowAsync(response.data!.player_hero!).Forget();
    }

    /// <summary>There is something for this hero to do: rise, be promoted, or come.</summary>
    public static bool CanGrow(HeroModel hero) => OfflineLogic.CheckLevelUpStatus(hero) switch
    {
        { hero_status: HeroStatus.Promotion } => OfflineLogic.CheckEvolveStatus(hero).can_evolve,
        var status => status.can_upgrade,
    };

    /// <summary>The hero takes the field, in the middle of the story too. False when the player stays in another fight.</summary>
    public static async Task<bool> Equip(HeroModel hero)
    {
        if (!await InGameBase.MayLeaveFight()) return false;
        GamePlayerPrefs.SaveCurHeroID(hero.m_PlayerHeroUId);
        DBHelper.SaveCurrentEquipHero(hero.m_NameCode);
        GameDataManager.getInstance().LoadHeroData();
        if (InGameBase.instance is { } battle)
        {
            battle.LoadHero();
            battle.SetupBattle();
        }
        Tell(hero);
        return true;
    }

    /// <summary>The hero changes its clothes, in the middle of a fight too.</summary>
    /// <param name="skin">None for its own.</param>
    public static bool Wear(HeroModel hero, DBSkin? skin)
    {
        if (OfflineLogic.WearSkin(hero, skin).success == 0) return false;
        if (skin != null) QZGameLog.LogChooseSkin(skin);
        if (InGameBase.instance?.m_Hero is { } fighter && fighter.m_HeroData.m_NameCode == hero.m_NameCode)
            new HeroEquipmentManager(fighter.Looks.Skeleton).SetSkin(DBHelper.GetLookOf(hero.m_NameCode));
        NotificationCenter.PostNotification(null, GameEvent.SKIN_UPDATE);
        return true;
    }

    /// <summary>Where more of what heroes need comes from.</summary>
    /// <param name="forPromotion">Crests; otherwise what raises them.</param>
    /// <param name="onLeave">The player goes there at once.</param>
    public static void ShowWhereToGet(bool forPromotion, Action? onLeave = null)
    {
        DailyResourceData missing = forPromotion
            ? new()
            {
                resourceType = RewardType.hero_upgrade, targetGameFeature = nameof(GameFeature.Alchemy),
                purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HERO_UPGRADE_REWARD,
                watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HERO_UPGRADE_AD_REWARD,
            }
            : new()
            {
                resourceType = RewardType.hero_material, targetGameFeature = nameof(GameFeature.Graveyard),
                purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HERO_MATERIAL_REWARD,
                watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HERO_MATERIAL_AD_REWARD,
            };
        // Until the castle opens, both are found in the shop.
        bool isInShop = !GameFeaturesUtils.IsUnlockedFeature(forPromotion ? GameFeature.Alchemy : GameFeature.Graveyard);
        if (isInShop) missing.targetGameFeature = nameof(GameFeature.Shop);
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(missing, isInShop ? static () => UIShop.Open(ShopCategory.DailyWeekly) : onLeave, static () => Tell());
    }

    /// <summary>True when it was done.</summary>
    static bool TakeOver(HeroModel hero, BaseResponse response)
    {
        if (response.success != 0) TakeOver(hero);
        return response.success != 0;
    }

    /// <summary>The hero has changed: stats, battle and screens learn of it.</summary>
    public static void TakeOver(HeroModel hero)
    {
        GameDataManager data = GameDataManager.getInstance();
        if (data.m_CurHero?.m_NameCode == hero.m_NameCode && data.LoadHeroData() is { } risen && InGameBase.instance?.m_Hero is { } fighter)
            foreach (HeroModel model in new[] { fighter.m_HeroData, fighter.m_HeroDataCurrent })
                (model.m_Level, model.m_Promotion, model.m_BonusDmgLevelUp) = (risen.m_Level, risen.m_Promotion, risen.m_BonusDmgLevelUp);
        data.m_HeroMainStat.UpdateAllStat();
        data.LoadPlayerLevel();
        UIHeader.getInstance().UpdateUI();
        Tell(hero);
    }

    /// <param name="hero">None when only the material has changed.</param>
    static void Tell(HeroModel? hero = null)
    {
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_HERO, new Dictionary<string, object> { ["hero_uid"] = hero?.m_PlayerHeroUId ?? "" });
        SceneHome.instance?.CheckNotiFeatures();
    }
}
