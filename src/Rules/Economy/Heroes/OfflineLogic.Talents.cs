/*
 * Sells talent levels one at a time and hands out the runes that some of them cost.
 * CheckUpgradeStatus works out the number, price and talent of the next purchase, and DoUpgrade
 * carries out the status it is given, so a talent picked by chance is not drawn again between
 * showing and buying. GrantRunes fills the stock of runes from the player's level.
 */
namespace Velduran;

/// <summary>Talents are bought one after the other. Which one comes next, the price table or chance decides.</summary>
static partial class OfflineLogic
{
    const int RuneEvery = 5, RunesOfTalent = 1, LevelsForRune = 5;
    const string RunesGiven = "runes_given";

    public static UpgradeStatus CheckUpgradeStatus()
    {
        int number = UpgradeUtils.Purchases;
        // Purchase 5 is still free of runes, because the number must be above RuneEvery; 10, 15
        // and 20 need one.
        var status = new UpgradeStatus { number = number, require_rune = number > RuneEvery && number % RuneEvery == 0, price_rune = RunesOfTalent };
        if (DBHelper.GetUpgradePrice(number) is not { } price) return status; // all talents that there are

        (status.price_gold, status.unlock_level) = (price.price, price.unlock_level);
        status.nextUpgrade = price.force == "" ? GetNextRandomUpgrade() : GetForceUpgrade(price.force);
        // The first obstacle gives the code. Gold is tested last, so its code means that level and
        // rune are already met, which ShouldShowNotiUpgrade relies on.
        status.error_code = Record.level < price.unlock_level ? ErrorCode.HERO_LEVEL_MAX
            : status.require_rune && Player.rune < RunesOfTalent ? ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_MATERIAL
            : Record.gold < price.price ? ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_GOLD
            : 0;
        // With code 0 this can still be false, when no talent has a level left to gain.
        status.can_upgrade = status.error_code == 0 && status.nextUpgrade != null;
        return status;
    }

    /// <summary>This talent's next level. When chance has brought it to its highest before, another one comes.</summary>
    public static DBUpgrade? GetForceUpgrade(string upgrade_name) => NextLevelOf(upgrade_name) ?? GetNextRandomUpgrade();

    public static DBUpgrade? GetNextRandomUpgrade()
    {
        // NextLevelOf gives null for a talent without a further level, and OfType drops those, so
        // chance picks only among talents that can still rise.
        List<DBUpgrade> possible = [.. DBHelper.GetUniqueUpgrades().Select(talent => NextLevelOf(talent.upgrade_name)).OfType<DBUpgrade>()];
        return possible.Count > 0 ? Dice.Pick(possible) : null;
    }

    public static UpgradeResponse DoUpgrade(UpgradeStatus status)
    {
        // Missing goes below zero when there is more gold than the price, hence the floor: a price
        // of 500 with 320 held needs 180, with 600 held 0.
        if (!status.can_upgrade || status.nextUpgrade is not { } next)
            return new() { error_code = status.error_code, gold_need = Math.Max(0, Missing(status.price_gold, Record.gold)) };
        if (status.number != UpgradeUtils.Purchases) return Refuse<UpgradeResponse>(); // bought already

        DBPlayerUpgrade talent = DBHelper.GetPlayerUpgrade(next.upgrade_name)
            ?? new() { uid = Guid.NewGuid().ToString(), playerUid = DBHelper.GetPlayerId(), upgrade_name = next.upgrade_name };
        talent.level++;
        if (status.require_rune)
        {
            TrackSpent("rune", "talent_upgrade", Player.rune, status.price_rune);
            Player.rune -= status.price_rune;
        }
        DBHelper.DecreaseGold(Record, status.price_gold, "talent_upgrade");
        // Storing the number moves Purchases on by one, from 7 to 8 for instance, so the same
        // status used again is refused above.
        UserData.SetUpgradeNumber(status.number);
        DBHelper.AddNewItem(talent);
        TaskCreator.AddTaskPlayerUpgrade(talent);
        HeroStats.UpdateTalentStat();
        CountTalent();
        Keep();
        return new() { success = 1, data = new() { player_upgrade = talent } };
    }

    /// <summary>Every fifth level of the player brings a rune, once; also those that were reached before there were any.</summary>
    public static void GrantRunes()
    {
        // Whole division: level 17 has earned 3 runes, and with 2 given before, 1 is owed. Storing
        // the total earned makes a repeated call at the same level find nothing.
        int earned = Record.level / LevelsForRune, owed = earned - UserData.GetDataInt(RunesGiven, 0);
        if (owed <= 0) return;
        TrackEarned("rune", "player_level", Player.rune, owed);
        Player.rune += owed;
        UserData.SetDataInt(RunesGiven, earned);
        Keep();
    }

    static void CountTalent()
    {
        Deed.LearnTalent.Count();
        QZGameLog.Set(UserProperty.TALENT_UPGRADED, UpgradeUtils.Purchases);
        QZGameLog.LogEvent(QZGameLogCode.talent_upgrade);
    }

    /// <summary>
    /// A talent that the player does not own counts as level 0, so its next level is 1.
    /// </summary>
    static DBUpgrade? NextLevelOf(string upgrade_name) =>
        DBHelper.GetUpgradeAt(upgrade_name, (DBHelper.GetPlayerUpgrade(upgrade_name)?.level ?? 0) + 1);
}

/// <summary>The next talent and its price, as the player is shown them.</summary>
sealed class UpgradeStatus
{
    public int number;
    public bool can_upgrade;
    public int error_code;
    public int unlock_level;
    public int price_gold;
    public bool require_rune;
    public int price_rune;
    public DBUpgrade? nextUpgrade;
}
