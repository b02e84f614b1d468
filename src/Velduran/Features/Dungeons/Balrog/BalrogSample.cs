/*
 * Prepares a player and opens single views of the Ember Lord's dungeon by name. MakePlayer
 * supplies the record, then one entry of the table shows its view. Entries that need all heroes go
 * through WithEveryone, and those that need gloves get them from After. The result views finish a
 * run through OfflineLogic, as a real march does.
 */
namespace Velduran;

/// <summary>The Ember Lord's dungeon of a player with five heroes, or with all of them.</summary>
static class BalrogSample
{
    public static readonly Sample Sample = Sample.OverHome("balrog", static () => MakePlayer(heroes: 5), new()
    {
        ["lobby"] = static _ => PopupChallengeBalrogLobby.getInstance().Show(1),
        ["full lobby"] = static _ => WithEveryone(static () => PopupChallengeBalrogLobby.getInstance().Show(1)),
        ["march"] = static _ => WithEveryone(static () => CallFuncDelay.CallFunc(0.1f, realtime: true, static () => BalrogRun.Start(1).Forget())),
        ["wheel"] = static _ => PopupChallengeBalrogSpin.ShowAsync(After(waves: 4), wave: 4).Forget(),
        ["bonuses"] = static _ => PopupChallengeBalrogGloveBonus.getInstance().Show(3, After(waves: 3).Bonuses, ItemRarity.Rare),
        ["result"] = static _ => ShowResult(wave: 10),
        ["lost result"] = static _ => ShowResult(wave: 6),
    });

    public static DBGameData MakePlayer(int heroes)
    {
        DBGameData record = SamplePlayer.At(2, 5, 9);
        DBHelper.CheckNewDayDungeon();
        // Gives the first three quarters of each kind in its order. Multiplying before the
        // whole-number division matters: 10 pieces give 30 / 4 = 7, while 3 / 4 alone would be 0.
        foreach (GearCollection gear in (GearCollection[])[ItemCollection.Weapons, ItemCollection.Armor])
            foreach (string namecode in gear.Order.Take(gear.Order.Count() * 3 / 4)) record.data!.list_owned_equipment[namecode] = 30;
        foreach (HeroMainStat stat in (HeroMainStat[])[HeroMainStat.ATK, HeroMainStat.HP]) record.data!.SetMainUpgradeLevel(stat, 200_000); // enough for the Lord
        Recruit(heroes);
        return record;
    }

    /// <summary>Until the player has so many.</summary>
    public static void Recruit(int heroes)
    {
        // With 2 heroes unlocked and 5 wanted, 3 are added. When the player has enough this is
        // zero or negative, and Take then yields nothing.
        int missing = heroes - DBHelper.GetListUnlockedHero().Count;
        foreach (HeroModel hero in DBHelper.GetAllPlayersHeroModels().Where(static hero => !hero.m_IsUnlock).Take(missing))
            DBHelper.SavePlayerHero(new() { uid = hero.m_NameCode, playerUid = DBHelper.GetPlayerId(), hero_name_code = hero.m_NameCode, level = 1 });
    }

    static void WithEveryone(Action show)
    {
        // No roster reaches this number, so every hero still locked is taken.
        Recruit(int.MaxValue);
        show();
    }

    static GlovesInTheMaking After(int waves)
    {
        // The milestone is that of six heroes, whatever the player has, so these views do not
        // depend on the roster.
        var gloves = new GlovesInTheMaking(10, ChallengeBalrogUtils.GetMilestone(heroes: 6));
        // One bonus is taken for each wave, so After(waves: 4) holds what four spins would have
        // brought.
        for (int wave = 0; wave < waves; wave++) gloves.Take(gloves.GetRandomBonus(1)[0]);
        return gloves;
    }

    static void ShowResult(int wave)
    {
        GlovesInTheMaking gloves = After(wave);
        // Relies on the finish bringing data with at least one pair of gloves; the popup shows the
        // first.
        PopupChallengeBalrogResult.ShowAsync(wave, OfflineLogic.FinishChallengeBalrog(gloves).data!.gloves[0], gloves.Bonuses).Forget();
    }
}
