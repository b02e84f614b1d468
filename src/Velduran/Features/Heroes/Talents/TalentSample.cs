/*
 * Prepares a player with seven learnt talents and opens the talent pages for them. MakePlayer
 * stores the talents and the gold; a page then either sets the player's level and shows the scene,
 * or shows the result popup for a stored talent.
 */
namespace Velduran;

/// <summary>The training yard of a player who has been there ten times: "--open talents/yard".</summary>
static class TalentSample
{
    public static readonly Sample Sample = Sample.OverHome("talents", MakePlayer, new()
    {
        ["yard"] = static _ => Open(level: 14),
        ["level too low"] = static _ => Open(level: 10),
        ["learnt"] = static _ => PopupUpgradeTalent.getInstance().Show(DBHelper.GetPlayerUpgrade("ATK")!),
    });

    static void MakePlayer()
    {
        DBGameData record = SamplePlayer.At(1, 4, 5, GameFeature.HeroLevelup);
        record.gold = 128_400;
        foreach (var (name, level) in new[] { ("StartPerk", 1), ("RerollPerk", 1), ("ATK", 3), ("HP", 2), ("ASPD", 1), ("CritDmg", 1), ("PetDmg", 1) })
            DBHelper.AddNewItem(new DBPlayerUpgrade { uid = name, playerUid = record.playerUid, upgrade_name = name, level = level });
        UserData.SetUpgradeNumber(9);
    }

    static void Open(int level)
    {
        // Show works out the upgrade status from the stored data, so the level has to be in place
        // first.
        DBHelper.GetGameData()!.level = level;
        SceneUpgrade.getInstance().Show();
    }
}
