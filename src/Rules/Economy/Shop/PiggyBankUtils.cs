namespace Velduran;

/// <summary>How long a full piggy bank waits. The last one has no successor, so it waits for ever.</summary>
static class PiggyBankUtils
{
    /// <summary>From 0.</summary>
    public static int Level => DBHelper.GetGameData()?.data?.piggy_bank_level ?? 0;

    /// <summary>What the shop sells the bank as; none once the last one is bought.</summary>
    public static DBShopItem? Article
    {
        get
        {
            DBHelper.CheckPiggyBankPurchase();
            return DBHelper.GetPiggyBankGoal() != null && Banks.ElementAtOrDefault(Level) is { } bank && DBHelper.GetShopBuy(bank.name_code) == 0 ? bank : null;
        }
    }

    /// <summary>It is full and will make room for the next.</summary>
    public static bool IsLeaving => DBHelper.CanGetPiggyBank() && Level < Banks.Count - 1;

    public static double SecondsLeft => DBHelper.GetPiggyBankMaxTimeKeepFull() - DBHelper.GetPiggyBankFullDuration();

    /// <summary>It is full, and the player has not looked yet.</summary>
    public static bool IsNews => DBHelper.CanGetPiggyBank() && Openings == 0;

    /// <summary>The last bank would call for ever whoever does not buy it, so one look is enough.</summary>
    public static bool IsWorthALook => IsLeaving || IsNews;

    static IReadOnlyList<DBShopItem> Banks => DBHelper.GetListShopItemsByCategory("PiggyBank");

    static int Openings => GamePlayerPrefs.GetInt(PiggyBankConfig.PIGGY_DELAY);

    /// <summary>True when the bank's time was up.</summary>
    public static bool CheckTime() => SecondsLeft <= 0 && MoveOn();

    /// <summary>True when it was one look too many.</summary>
    public static bool CountOpening()
    {
        if (!DBHelper.CanGetPiggyBank()) return false;
        if (Openings > PiggyBankConfig.default_piggy_delay) return MoveOn();
        GamePlayerPrefs.SetInt(PiggyBankConfig.PIGGY_DELAY, Openings + 1);
        return false;
    }

    /// <summary>For reports.</summary>
    public static (string, object)[] Describe() =>
    [
        ("level", $"{Level}"), ("progress", $"{DBHelper.GetCurrentPiggyBankReward()}"),
        ("min", $"{DBHelper.GetPiggyBankReward(Level)}"), ("max", $"{DBHelper.GetPiggyBankReward(Level + 1)}"),
    ];

    static bool MoveOn()
    {
        if (!IsLeaving) return false;
        DBHelper.UpgradePiggyBank();
        OfflineLogic.Keep();
        return true;
    }
}
