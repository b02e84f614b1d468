namespace Velduran;

/// <summary>The chests of the story's worlds, which open strictly one after the other, and what they count.</summary>
static class WorldUtils
{
    /// <summary>Credited for a chapter that was won before anybody counted the time.</summary>
    const int SecondsOfChapter = 50;

    /// <summary>Of all worlds, in the order in which they open.</summary>
    public static IEnumerable<DBAchievement> Chests => DBHelper.GetListWorldStorys().SelectMany(ChestsOf);

    /// <summary>None when all are received.</summary>
    public static DBAchievement? NextChest => Chests.FirstOrDefault(static chest => !IsReceived(chest));

    public static IReadOnlyList<DBAchievement> ChestsOf(DBWorldConfig world) => DBHelper.GetListAchievementByType($"World{world.index}");

    /// <summary>The others count seconds.</summary>
    public static bool CountsChapters(DBAchievement chest) => chest.variable.EndsWith(".Times", StringComparison.Ordinal);

    public static bool IsReceived(DBAchievement chest) => AchievementUtils.GetAchievementComplete(chest.achieveId);

    public static bool CanReceiveAchievement(DBAchievement chest) => AchievementUtils.CheckWorldLevelSuccess(chest) && !IsReceived(chest);

    public static bool HasReceiveAllAchievement(DBWorldConfig world) => ChestsOf(world).All(IsReceived);

    public static bool HasGiftButNotReceive() => NextChest is { } chest && CanReceiveAchievement(chest);

    public static bool HasWorldComplete(int world) => UserData.GetWorldLevelComplete(world) >= DBHelper.GetListRoomForWorld(world).Count - 1;

    public static void RecordSeconds(int world, int seconds) => UserData.SetDataInt(SecondsOf(world), UserData.GetDataInt(SecondsOf(world), 0) + seconds);

    /// <summary>A chapter that is won again counts once, also for the piggy bank. The last one opens the next world.</summary>
    public static void RecordWin(int world, int level, int chapter)
    {
        int number = DBHelper.GetChapterNumberInWorld(level, chapter);
        if (number > UserData.GetWorldLevelComplete(world)) DBHelper.AddPiggybankPoint();
        Raise(ChaptersOf(world), number);
        if (!DBHelper.IsLastChapterOfWorld(world, level, chapter) || UserData.IsWorldComplete(world)) return;
        UserData.RaiseBestWorld(world + 1);
        FulfilFinishedWorlds();
        if (!UserData.CanPlayWorld(world + 1)) return;
        UserData.SaveCurWorldID(world + 1);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.UNLOCK_NEW_WORLD, world + 1);
    }

    /// <summary>For players who came this far before there were chests.</summary>
    public static void CreditChaptersBehind()
    {
        if (DBHelper.GetGameData()?.data?.best_story_mode_chapter is not { } best) return;
        FulfilFinishedWorlds();
        int won = Math.Max(0, DBHelper.GetChapterNumberInWorld(best.level, best.chapter) - 1);
        int uncounted = won - UserData.GetWorldLevelComplete(best.world_id);
        if (uncounted <= 0) return;
        Raise(ChaptersOf(best.world_id), won);
        RecordSeconds(best.world_id, uncounted * SecondsOfChapter);
    }

    /// <summary>Who was quick has no way back to fight out the minutes, and their chests would block all later ones.</summary>
    static void FulfilFinishedWorlds()
    {
        foreach (DBAchievement chest in DBHelper.GetListWorldStorys().Where(static world => UserData.IsWorldComplete(world.index)).SelectMany(ChestsOf))
            Raise(chest.variable, chest.value);
    }

    static void Raise(string counter, int value)
    {
        if (value > UserData.GetDataInt(counter, 0)) UserData.SetDataInt(counter, value);
    }

    static string SecondsOf(int world) => $"World{world}.Seconds";

    static string ChaptersOf(int world) => $"World{world}.Times";
}
