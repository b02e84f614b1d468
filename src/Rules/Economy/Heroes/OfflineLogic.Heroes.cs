/*
 * Works out a hero's next step and carries it out on the player's stored data. CheckLevelUpStatus
 * and CheckEvolveStatus only read; UnlockHero, LevelUp and Evolve take their answers, test them
 * again against the stored row, book the price and pass the changed row to KeepHero. KeepHero
 * saves the row before it refreshes the stats and levels that depend on it, so a new way of
 * changing a hero should end there too. Skins and the choice of the fighting hero change no row
 * here and go their own way.
 */
namespace Velduran;

/// <summary>
/// Heroes are called with shards, raised with material and promoted at certain levels. The screens ask for a status first
/// and hand it back when the player agrees; by then it may be out of date, so the stored hero has the last word.
/// </summary>
static partial class OfflineLogic
{
    const int HighestPromotion = HeroModel.HighestPromotion, LastCommonLevel = 100;

    /// <summary>
    /// The cases are tried in order: a hero not yet owned, one below the highest level of its rank,
    /// one that has reached it. An error_code of 0 means that shards or material do not stand in
    /// the way.
    /// </summary>
    public static HeroLevelUpStatus CheckLevelUpStatus(HeroModel heroModel)
    {
        // A model with level 0 is treated as level 1, so its next level is 2 and the tables are
        // not asked for level 0.
        int level = Math.Max(heroModel.m_Level, 1);
        var status = new HeroLevelUpStatus
        {
            current_exp = heroModel.m_Exp,
            require_exp = DBHelper.GetHeroUpgradeExpAt(level + 1),
            hero_upgrade_require = DBHelper.GetHeroPromotionAt(level)?.promotion_material ?? 0,
        };
        if (!heroModel.m_IsUnlock)
        {
            status.hero_status = HeroStatus.Unlock;
            status.shard_require = DBHelper.GetHeroShardUnlock();
            status.current_shard = DBHelper.GetHeroShard(heroModel.m_NameCode);
            status.error_code = status.current_shard < status.shard_require ? ErrorCode.HERO_NOT_ENOUGH_SHARD : 0;
        }
        else if (level < DBHelper.GetHeroMaxLevel(heroModel))
        {
            status.hero_status = HeroStatus.LevelUp;
            // One piece of material is enough, even if the next level costs more: experience short
            // of a level stays in the row.
            status.error_code = Player.hero_material < 1 ? ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_MATERIAL : 0;
        }
        else
        {
            status.hero_status = HeroStatus.Promotion;
            status.require_exp = 0;
            // At the top of its rank the hero always gets this error here. Whether the promotion
            // can be paid is for CheckEvolveStatus to say, which HeroUtils.CanGrow asks in this
            // case.
            status.error_code = ErrorCode.HERO_LEVEL_MAX;
        }
        return status;
    }

    public static UnlockHeroResponse UnlockHero(HeroLevelUpStatus status, HeroModel heroModel)
    {
        if (status.hero_status != HeroStatus.Unlock || !status.can_upgrade) return Refuse<UnlockHeroResponse>(status.error_code);
        // A status taken before the hero joined still says Unlock; without this test a second call
        // would take the shards again and make a new row.
        if (DBHelper.GetDBPlayerHeroByNameCode(heroModel.m_NameCode) != null) return Refuse<UnlockHeroResponse>(ErrorCode.HERO_ALREADY_OWNED);
        // Shards and price are read afresh, since the numbers in the status may be old.
        int shards = DBHelper.GetHeroShard(heroModel.m_NameCode), price = DBHelper.GetHeroShardUnlock();
        TrackSpent("hero_shard", "unlock_hero", shards, price);
        DBHelper.SetHeroShard(heroModel.m_NameCode, shards - price);

        DBPlayerHero row = DBHelper.NewPlayerHero(heroModel.m_NameCode);
        KeepHero(row);
        QZGameLog.LogUnlockhero(heroModel);
        return new() { success = 1, data = new() { player_hero = row } };
    }

    /// <param name="heroMaterialConsume">The material that the experience costs.</param>
    public static LevelUpHeroResponse LevelUp(HeroLevelUpStatus status, HeroModel heroModel, int heroMaterialConsume, int materialExp)
    {
        if (status.hero_status != HeroStatus.LevelUp || !status.can_upgrade || DBHelper.GetDBPlayerHeroById(heroModel.m_PlayerHeroUId) is not { } row)
            return Refuse<LevelUpHeroResponse>(status.error_code);
        // The status may date from a lower level, so the cap is tested again with the level of the
        // stored row.
        if (row.level >= DBHelper.GetHeroMaxLevel(heroModel)) return Refuse<LevelUpHeroResponse>(ErrorCode.HERO_LEVEL_MAX);
        // Without experience nothing is charged and the row stays as it is, yet the call still
        // succeeds, with the same level before and after.
        if (materialExp <= 0) heroMaterialConsume = 0;
        if (Player.hero_material < heroMaterialConsume) return Refuse<LevelUpHeroResponse>(ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_MATERIAL);

        // Kept before Rise changes the row, because the mastery points, the log and the answer
        // need the old level or experience.
        int levelBefore = row.level, expBefore = row.exp, required = DBHelper.GetHeroUpgradeExpAt(row.level + 1);
        if (materialExp > 0)
        {
            row.exp += materialExp;
            required = Rise(row, DBHelper.GetHeroMaxLevel(heroModel), required);
            // Reports the balance before the spending, so it has to come before the subtraction.
            TrackSpent("hero_material", "level_up_hero", Player.hero_material, heroMaterialConsume);
            Player.hero_material -= heroMaterialConsume;
            AddMasteryPoints(levelBefore, row.level);
            // Counts at most once a call, however many levels are gained, and only if the status
            // was taken at a level whose promotion asks for material.
            if (status.hero_upgrade_require > 0) Deed.PromoteHero.Count();
            KeepHero(row);
        }
        QZGameLog.LogLevelUpHero(heroModel, heroMaterialConsume, levelBefore, expBefore, required, row.level, row.exp);
        return new() { success = 1, level_before = levelBefore, level_after = row.level, hero_material_spent = heroMaterialConsume, exp_hero = materialExp };
    }

    /// <summary>
    /// Too little gold leaves error_code at 0 and only makes can_evolve false, so a caller must
    /// look at both to tell the player what is missing.
    /// </summary>
    public static HeroEvolveStatus CheckEvolveStatus(HeroModel heroModel)
    {
        if (!heroModel.m_IsUnlock) return new() { isLock = true, error_code = ErrorCode.HERO_EVOLVE_LOCKED };
        int promotion = Math.Clamp(heroModel.m_Promotion, 0, HighestPromotion);
        // A hero of the highest promotion skips the level test, so that it can be told it has
        // reached the maximum.
        bool isBelowCap = promotion < HighestPromotion && heroModel.m_Level < DBHelper.GetHeroMaxLevel(heroModel);
        if (isBelowCap || DBHelper.GetHeroPromotionAt(heroModel.m_Level) is not { } next)
            return new() { current_promotion = promotion, error_code = ErrorCode.HERO_EVOLVE_LEVEL_NOT_FOUND };

        double gold = AbbrevationUtils.StringToNumber(next.gold);
        // Material is tested first: a hero of the highest promotion hears that it is at the
        // maximum only when there is material enough.
        int error_code = Player.hero_upgrade < next.promotion_material ? ErrorCode.HERO_EVOLVE_NOT_ENOUGH_MATERIAL
            : promotion == HighestPromotion ? ErrorCode.HERO_EVOLVE_REACH_MAX
            : 0;
        return new()
        {
            current_promotion = promotion,
            need_gold = gold,
            need_evolve_material = next.promotion_material,
            error_code = error_code,
            can_evolve = error_code == 0 && Record.gold >= gold,
        };
    }

    public static EvolveHeroResponse Evolve(HeroEvolveStatus status, HeroModel heroModel)
    {
        if (!status.can_evolve || DBHelper.GetDBPlayerHeroById(heroModel.m_PlayerHeroUId) is not { } row) return Refuse<EvolveHeroResponse>(status.error_code);
        // A status that says promotion 2 is refused once the row stands at 3, so the same
        // agreement cannot promote twice.
        if (row.promotion != status.current_promotion) return Refuse<EvolveHeroResponse>(ErrorCode.HERO_EVOLVE_LEVEL_NOT_FOUND);
        // Gold and material may have been spent since the status was taken, so both are tested
        // again before anything changes.
        if (CheckEvolveStatus(heroModel) is { can_evolve: false } now) return Refuse<EvolveHeroResponse>(now.error_code);
        row.promotion++;
        DBHelper.DecreaseHeroUpgrade(Record, status.need_evolve_material, "evolve");
        DBHelper.DecreaseGold(Record, status.need_gold, "evolve");
        KeepHero(row);
        QZGameLog.LogEvolveHero(heroModel, status.need_evolve_material);
        return new() { success = 1, promotion_before = row.promotion - 1, promotion_after = row.promotion, hero_upgrade_spent = status.need_evolve_material };
    }

    /// <summary>From now on this one fights, with what his own level adds.</summary>
    public static void DoEquipHero(HeroModel hero)
    {
        GamePlayerPrefs.SaveCurHeroID(hero.m_PlayerHeroUId);
        DBHelper.SaveCurrentEquipHero(hero.m_NameCode);
        GameDataManager.getInstance().LoadHeroData();
        Keep();
    }

    /// <param name="skin">None for the hero's own clothes.</param>
    public static BaseResponse WearSkin(HeroModel hero, DBSkin? skin)
    {
        if (!hero.m_IsUnlock) return Refuse<BaseResponse>(ErrorCode.HERO_EVOLVE_LOCKED);
        if (skin == null) DBHelper.ClearSkin(hero.m_NameCode);
        else if (skin.item_code == hero.m_NameCode && DBHelper.IsSkinUnlocked(skin.name_code)) DBHelper.UpdateUserSkin(skin);
        else return Refuse<BaseResponse>();
        return Done<BaseResponse>();
    }

    public static bool HasHeroEvolve() => DBHelper.GetAllPlayersHeroModels().Exists(hero => CheckEvolveStatus(hero).can_evolve);

    /// <summary>A hero that was paid for in the loadout.</summary>
    public static BaseRewardResponse LoadoutBuyHero(HeroModel heroModel) =>
        Pay(new() { heroes = { [heroModel.m_NameCode] = 1 } }, "loadout_buy_hero", new() { ["hero_namecode"] = heroModel.m_NameCode });

    /// <summary>Turns experience into levels up to the highest; what is left stays with the hero. Answers what the next level asks for.</summary>
    static int Rise(DBPlayerHero row, int highest, int required)
    {
        // With 70 experience and levels that ask for 30 and then 50, the hero rises once and keeps
        // 40. At the highest level the loop stops, however much is left.
        while (row.level < highest && row.exp >= required)
        {
            row.exp -= required;
            row.level++;
            required = DBHelper.GetHeroUpgradeExpAt(row.level + 1);
        }
        return required;
    }

    /// <summary>Every level is worth a point of mastery; those beyond the common ones count for promotions.</summary>
    static void AddMasteryPoints(int from, int to)
    {
        // From level 98 to 103 gives 2 common points, for 99 and 100, and 3 for promotion. From
        // 105 to 107 the difference is negative, so common is 0 and both points go to promotion.
        int common = Math.Max(0, Math.Min(to, LastCommonLevel) - from);
        Add("common", common);
        Add("promotion", to - from - common);

        static void Add(string type, int points)
        {
            if (points < 1) return;
            int before = Player.GetMasteryPoint(type);
            TrackEarned($"mastery_{type}_point", "level_up_hero", before, points);
            Player.SetMasteryPoint(before + points, type);
        }
    }

    /// <summary>Whatever a hero has become, the one who fights gains by it, and so does the player's level.</summary>
    static void KeepHero(DBPlayerHero row)
    {
        DBHelper.SavePlayerHero(row);
        TaskCreator.AddTaskUpdateHeroId(row.uid);
        GameDataManager game = GameDataManager.getInstance();
        // Only the fighting hero is loaded again; the stats are updated for any hero, since those
        // who do not fight help too.
        if (game.m_CurHero?.m_NameCode == row.hero_name_code) game.LoadHeroData();
        HeroStats.UpdateAllStat();
        game.LoadPlayerLevel();
        Deed.GainLevel.Count();
        Keep();
    }
}
