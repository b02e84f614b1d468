namespace Velduran;

/// <summary>A player who has come this far, for samples and tests: no tutorial, welcome, patrol, login gift, blessing, flying box, offer or rating waits on the home screen.</summary>
static class SamplePlayer
{
    /// <summary>Opened by what happens in front of every new player, not by a gate.</summary>
    static readonly GameFeature[] firstSteps = [GameFeature.MainUpgrade, GameFeature.Defeat];

    /// <summary>
    /// At the start of this chapter, with the quests before it done; takes the place of whoever played here before. The hero is
    /// trained but owns no gear, and beyond the first world is beaten within seconds.
    /// </summary>
    /// <param name="features">Open whatever their gates say, beside all that the gates open.</param>
    public static DBGameData At(int world, int level, int chapter, params GameFeature[] features)
    {
        DBGameData record = OfflineMgr.InitData("");
        DBUserProperty player = record.data!;
        player.current_story_mode_chapter.MoveTo(world, level, chapter);
        player.SetTryNormalChapter(world, level, chapter);
        player.SetBestNormalChapter(world, level, chapter);
        UserData.SetDataInt(UserData.BEST_WORLD, world);
        OpenChestsBehind(world, level, chapter);
        DoQuests(player);
        GameFeaturesUtils.UnlockUntaught([.. firstSteps, .. features]);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_CLICK_RATE, 1);
        DBHelper.SetOfferPopupTime(HomeOffer.Any, GameTime.Now);
        UserData.ClearKey(PopupPurchaseRemoveAd.Asked);
        DBHelper.ResetPatrolProperty();
        OfferAdUtils.MarkOpened();
        FavourHome.PutOffInvitation();
        foreach (FlyingBoxType box in Enum.GetValues<FlyingBoxType>()) FlyingBoxUtils.OnFinishKillFlyingBox(box);
        if (player.IsUnlockedFeature(GameFeature.Login7Day)) player.login_7_days_total_day = DBHelper.DaysOfWeek + 1;
        return record;
    }

    /// <summary>Those of earlier worlds are taken, and the time of this one counts from now: no chest announces itself.</summary>
    static void OpenChestsBehind(int world, int level, int chapter)
    {
        foreach (DBAchievement chest in DBHelper.GetListWorldStorys().Where(earlier => earlier.index < world).SelectMany(WorldUtils.ChestsOf))
            AchievementUtils.SetAchievementComplete(chest.achieveId);
        WorldUtils.RecordWin(world, level, chapter - 1);
    }

    /// <summary>Up to the first that asks for a chapter still ahead. The hero is trained as far as they asked.</summary>
    static void DoQuests(DBUserProperty player)
    {
        foreach (DBQuestQueue quest in DBHelper.GetListDBQuestQueue().OrderBy(quest => quest.index))
        {
            player.SetNewQuestQueue(quest.index);
            if (player.quest_queue is { type: QuestQueueType.ClearChapter, current_progress: 0 }) return;
            if (Deed.StatOf(player.quest_queue.type) is { } trained) player.SetMainUpgradeLevel(trained, quest.goal);
        }
        player.SetMaxQuestQueue(1);
    }
}
