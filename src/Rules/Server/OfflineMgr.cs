/*
 * Replaces the player on this device with a new one who has a knight and some starting assets.
 * InitData first clears the former player's token and data, then stores the new id, player, hero
 * and game data, and adds the tasks for the server. Report comes last and only tracks the starting
 * amounts.
 */
namespace Velduran;

/// <summary>Makes a new player on this device; the game server hears of the player later.</summary>
static class OfflineMgr
{
    /// <summary>The name of who has none yet; it also stands in for the number.</summary>
    public const string Guest = "Guest";

    /// <summary>Takes the place of whoever played here before. An empty id gets a new one.</summary>
    public static DBGameData InitData(string newPlayerID)
    {
        // The id preference, the player and the game data all get this one uid, which ties them
        // together.
        string uid = newPlayerID == "" ? Guid.NewGuid().ToString() : newPlayerID;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_LAST_PLAYED_DIFFICULTY, 0);
        APIHelper.ClearPlayerToken();
        // Has to come before the first save below, or it would clear the new player as well.
        DBHelper.ClearAllPlayerData();
        DBService.getInstance().BeginToPlay();
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_GAME_PLAYER_ID, uid);
        GamePlayerPrefs.SetReloadPlayerData(0);

        DBHelper.SavePlayer(new()
        {
            uid = uid,
            username = Guest,
            game_id = Guest,
            config_set_name = MyFirebase.GetConfigSetName(),
            os_type = MyUtils.GetCurrentRuntimePlatform(),
            country_code = GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_MY_COUNTRY),
            first_config = Constants.CONFIG_VERSION,
            last_config = Constants.CONFIG_VERSION,
        });
        DBPlayerHero knight = DBHelper.NewPlayerHero("Knight");
        DBHelper.AddNewItem(knight);

        DBGameData gameData = DBGameData.NewGameData();
        gameData.playerUid = uid;
        DBUserProperty data = gameData.data!;
        data.rune = 1;
        data.hero_stone = 10;
        data.helmet_summon_material = 100;
        data.graveyard_sword = DBHelper.GetConfigInt("graveyard_sword_init_count", 1);
        data.graveyard_TNT = DBHelper.GetConfigInt("graveyard_tnt_init_count", 1);
        data.user_property = new() { ["best_world"] = "1" };

        TaskCreator.AddTaskCreatePlayer();
        DBHelper.SaveGameData(gameData, true);
        // Needs the uid of the knight added above, and comes after the task that creates its
        // player.
        TaskCreator.AddTaskUpdateHeroId(knight.uid);
        Report(data);
        return gameData;
    }

    /// <summary>
    /// Amounts are read from the data, so changed starting values are followed here: a hero_stone
    /// of 10 is tracked as 10. Another asset needs its own line.
    /// </summary>
    static void Report(DBUserProperty data)
    {
        Earned("hero_stone", data.hero_stone);
        Earned("helmet_summon_material", data.helmet_summon_material);
        Earned("graveyard_sword", data.graveyard_sword);
        Earned("graveyard_TNT", data.graveyard_TNT);
        QZGameLog.SetFirebaseUserProperty();

        static void Earned(string asset, int amount) => GameTracking.TrackAssetChangeElementIncrease(asset, "init_game", 0, amount);
    }
}
