namespace Velduran.Balance;

/// <summary>
/// Spends all orbs, fuses whatever three are alike, and enhances the rarest helmet. A new one begins at level 1, so the old one
/// stays on until it is outdone.
/// </summary>
sealed class HelmetCare() : Habit(GameFeature.Helmet, Turn.Spend)
{
    static int Price => GameConfigManager.CF_PRICE_SUMMON_HELMET_1;

    public override bool Look(Visit visit)
    {
        bool isSummoned = Repeat(static () => Player.helmet_summon_material >= Price && SummonUtils.Summon(SummonType.Helmet, 1, Price).success > 0);
        if (isSummoned) visit.Diary.Used(GameFeature.SummonHelmet);
        bool isFused = Repeat(Fuse);
        if (HelmetUtils.GetOwned() is not [var rarest, ..]) return false;
        bool isEnhanced = OfflineLogic.DoEnhanceHelmetMaxLevel(rarest, OfflineLogic.CheckUpgradeHelmet(rarest)).success > 0;
        string best = HelmetUtils.GetOwned().MaxBy(static helmet => helmet.m_ATK)!.m_Uid;
        bool isNew = Player.GetEquippedHelmetUid() != best;
        if (isNew) OfflineLogic.DoEquipHelmet(best);
        return isSummoned || isFused || isNew || isEnhanced;
    }

    /// <summary>The highest of a rarity rises.</summary>
    static bool Fuse() => DBHelper.GetListDBPlayerHelmet().OrderByDescending(static helmet => helmet.level).GroupBy(static helmet => helmet.rarity)
        .Any(static alike => alike.ToArray() is [var main, var first, var second, ..] && OfflineLogic.DoFuseHelmet(main, first, second).success > 0);
}
