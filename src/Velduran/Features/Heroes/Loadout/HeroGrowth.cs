namespace Velduran;

/// <summary>The player's decisions about heroes, and what follows from them at once in the running battle and on the screen.</summary>
static class HeroGrowth
{
    extension(HeroUtils)
    {
        /// <summary>False when there is too little material, or the hero cannot rise now.</summary>
        public static bool LevelUp(HeroModel hero, int material) =>
            TakeOver(hero, OfflineLogic.LevelUp(OfflineLogic.CheckLevelUpStatus(hero), hero, material, material * HeroUtils.ExpOfMaterial));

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

        /// <summary>The hero takes the field, in the middle of the story too. False when the player stays in another fight.</summary>
        public static async Task<bool> Equip(HeroModel hero)
        {
            if (!await InGameBase.MayLeaveFight()) return false;
            OfflineLogic.DoEquipHero(hero);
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

        /// <summary>The hero has changed: battle and screens learn of it.</summary>
        public static void TakeOver(HeroModel hero)
        {
            if (GameDataManager.getInstance().m_CurHero is { } risen && risen.m_NameCode == hero.m_NameCode && InGameBase.instance?.m_Hero is { } fighter)
                foreach (HeroModel model in new[] { fighter.m_HeroData, fighter.m_HeroDataCurrent })
                    (model.m_Level, model.m_Promotion, model.m_BonusDmgLevelUp) = (risen.m_Level, risen.m_Promotion, risen.m_BonusDmgLevelUp);
            UIHeader.getInstance().UpdateUI();
            Tell(hero);
        }
    }

    /// <summary>True when it was done.</summary>
    static bool TakeOver(HeroModel hero, BaseResponse response)
    {
        if (response.success != 0) TakeOver(hero);
        return response.success != 0;
    }

    /// <param name="hero">None when only the material has changed.</param>
    static void Tell(HeroModel? hero = null)
    {
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_HERO, new Dictionary<string, object> { ["hero_uid"] = hero?.m_PlayerHeroUId ?? "" });
        SceneHome.instance?.CheckNotiFeatures();
    }
}
