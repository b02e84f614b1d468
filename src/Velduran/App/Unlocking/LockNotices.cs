namespace Velduran;

/// <summary>Words about locks that have no <see cref="FeatureGate"/> to speak for them.</summary>
static class LockNotices
{
    public static void ShowNoticeLock_Talent() => PopupMessage.Show(
        string.Format(LanguageUtils.GetLocalizeShort("unlock_at_level", LanguageCategory.GameFeatures), GameConfigManager.GetLevelUnlock_Talent()), "Default/notice");

    /// <summary>Says that one of the later places for skills or pets has opened.</summary>
    public static void CheckNotiUnlockNotiMessenge(GameFeature feature)
    {
        if (feature is >= GameFeature.Skill3 and <= GameFeature.Skill6) Toast.showToast("GameFeatures/skill_slot_unlocked", 3);
        else if (feature is >= GameFeature.Pet3 and <= GameFeature.Pet5) Toast.showToast("GameFeatures/pet_slot_unlocked", 3);
    }
}
