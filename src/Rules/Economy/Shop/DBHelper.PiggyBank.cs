namespace Velduran;

/// <summary>
/// The piggy bank: points fill its level, and the full bank can be bought. The rubies that it holds grow from level to
/// level.
/// </summary>
static partial class DBHelper
{
    const string PiggyBank = "PiggyBank";

    /// <summary>One point more, if the bank is not full.</summary>
    public static void AddPiggybankPoint()
    {
        if (GetGameData()?.data is not { } data || !data.IsUnlockedFeature(GameFeature.PiggyBank)) return;
        if (GetPiggyBankGoal() is not { } goal || data.piggy_bank_point >= goal) return;
        data.piggy_bank_point++;
        QZGameLog.LogEvent(QZGameLogCode.piggy_add_score, [.. PiggyBankUtils.Describe(), ("score", "1")]);
        if (data.piggy_bank_point >= goal) SetPiggyBankFullTime(GameTime.Now);
    }

    /// <summary>The rubies in the bank now: with the points they grow from those of the level before to those of this one.</summary>
    public static int GetCurrentPiggyBankReward()
    {
        if (GetGameData()?.data is not { } data || GetPiggyBankGoal() is not { } goal) return 0;
        int least = GetPiggyBankReward(data.piggy_bank_level), most = GetPiggyBankReward(data.piggy_bank_level + 1);
        return least + (most - least) * data.piggy_bank_point / goal;
    }

    /// <summary>The rubies in the full bank of a level, counted from 1.</summary>
    public static int GetPiggyBankReward(int piggyLevel) =>
        piggyLevel <= 0 ? 0 : GetListGachaBox($"{PiggyBank}{piggyLevel}").FirstOrDefault()?.min ?? 0;

    /// <summary>The points that fill the bank of the player's level; none after the last one.</summary>
    public static int? GetPiggyBankGoal() => PiggyBankConfig.GetPiggyPointGoal().Cast<int?>().ElementAtOrDefault(GetGameData()?.data?.piggy_bank_level ?? 0);

    /// <summary>Whether the bank is full.</summary>
    public static bool CanGetPiggyBank()
    {
        CheckPiggyBankPurchase();
        return GetGameData()?.data is { } data && data.piggy_bank_point >= GetPiggyBankGoal();
    }

    /// <summary>A bank that was bought makes room for the next.</summary>
    public static void CheckPiggyBankPurchase()
    {
        if (GetGameData()?.data is { } data && GetListShopItemsByCategory(PiggyBank).ElementAtOrDefault(data.piggy_bank_level) is { } bank
            && GetShopBuy(bank.name_code) > 0) UpgradePiggyBank();
    }

    /// <summary>An empty bank of the next level; the last one stays.</summary>
    public static void UpgradePiggyBank()
    {
        if (GetGameData()?.data is not { } data || data.piggy_bank_level >= GetListShopItemsByCategory(PiggyBank).Count - 1) return;
        BeginPiggyBank(data, data.piggy_bank_level + 1);
        SaveDeed();
    }

    public static DateTime GetPiggyBankFullTime() => GetGameData()?.data?.piggy_bank_full_time ?? GameTime.Now;

    public static void SetPiggyBankFullTime(DateTime fullTime)
    {
        if (GetGameData()?.data is { } data) data.piggy_bank_full_time = fullTime;
    }

    /// <summary>Seconds since the bank was full.</summary>
    public static double GetPiggyBankFullDuration() => GetGameData()?.data is { } data ? Elapsed.Since(ref data.piggy_bank_full_time).TotalSeconds : 0;

    /// <summary>Seconds for which a full bank stays on offer.</summary>
    public static int GetPiggyBankMaxTimeKeepFull() => GetConfigInt("piggy_bank_time_keep", 18000);

    /// <summary>Everything from the beginning: the first bank, empty, and all of them for sale again.</summary>
    public static void ResetPiggyBank()
    {
        if (GetGameData()?.data is not { } data || !data.IsUnlockedFeature(GameFeature.PiggyBank)) return;
        BeginPiggyBank(data, 0);
        foreach (DBShopItem bank in GetListShopItemsByCategory(PiggyBank)) SetShopBuy(bank.name_code, 0);
        ForceSaveGameData();
    }

    static void BeginPiggyBank(DBUserProperty data, int level)
    {
        data.piggy_bank_level = level;
        data.piggy_bank_point = 0;
        GamePlayerPrefs.SetInt(PiggyBankConfig.ShownPoints, 0);
        GamePlayerPrefs.SetInt(PiggyBankConfig.PIGGY_DELAY, 0);
    }
}
