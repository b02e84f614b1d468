/*
 * Keeps an interrupted run as one JSON text in GamePlayerPrefs and brings it back. SaveMission
 * takes a full snapshot of the fields through Describe, while Amend rereads the stored text and
 * replaces only a few values in it. LoadSavedMission goes the other way: SavedRun.Read parses the
 * text, then the fields, the counters and the perks are filled from the record. InitRoom calls
 * ResetData and LoadAllPerksData beforehand, which matters because saved perks are stored by name
 * and looked up again. A new value of the run must be added to SavedRun, to Describe and to the
 * loading side, or it is lost on resuming.
 */
using Microsoft.Xna.Framework;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

// An interrupted run, as it lies in the player's record.
sealed partial class GameDataManager
{
    /// <summary>This run goes on where an interrupted one ended.</summary>
    public bool IS_PLAY_SAVED_MISSION, isContinueGame;

    /// <summary>Where the hero stood then, and the part of his health that he had.</summary>
    public Vector2 m_SavedPos;

    /// <inheritdoc cref="m_SavedPos"/>
    public float m_HPRatio;

    /// <summary>From 1: the room of a trial; in a daily event the next part of its loot.</summary>
    public int m_CurRound;

    /// <summary>
    /// The stored time_played comes from the argument of SaveMission, not from m_TimePlayed, which
    /// only takes the value over on loading.
    /// </summary>
    public int m_CountResume, m_TimePlayed, m_killedWeekendBoss20, m_EventStoryRoomCount, m_BossRaidMap;

    /// <summary>Who leads each wave of the daily raid, with commas between them.</summary>
    public string m_BossRaidList = "";

    /// <summary>That of the interrupted run; 0 without one.</summary>
    public static int SavedWorld => SavedRun.Read()?.cur_act ?? 0;

    /// <summary>Asking changes nothing of the running one.</summary>
    public static bool IsSavedMission() => SavedWorld != 0;

    /// <summary>
    /// The clear flag is tested before world and hero, so this works without a battle, and Describe
    /// with its side effects does not run.
    /// </summary>
    public void ClearMissionData() => SaveMission(isClearData: true, timePlayed: 0);

    /// <summary>Without a hero or a world there is nothing to go on with.</summary>
    public void SaveMission(bool isClearData, int timePlayed) => GamePlayerPrefs.SaveCurMissionStats(
        isClearData || m_CurWorld == 0 || Field?.Hero is not { } hero ? "" : Describe(hero, timePlayed).ToText());

    /// <summary>Stores that the run was taken up again, and nothing else.</summary>
    public void SaveMissionWithResumeTime() => Amend(run => run with { count_resume = m_CountResume });

    /// <summary>Stores what can be had once in a run and was had, and what the player has seen of his choices: an interruption undoes the rest.</summary>
    public void SaveMissionWithWhatIsUsed() => Amend(run => run with { free_reroll = m_CountFreeReroll, speed_up_ad = m_SpeedUpAdWatched ? 1 : 0, shown = AllShownOffers() });

    /// <summary>All of it or nothing.</summary>
    public bool LoadSavedMission()
    {
        // Reading comes before the first assignment, so a failure leaves the fields untouched and
        // LoadMission can start a new run on them.
        if (SavedRun.Read() is not { } run) return false;
        (m_GameMode, m_RunID, m_CurWorld, m_WorldScale) = (run.game_mode, run.run_ID ?? "", run.cur_act, run.world_scale);
        // Judges the mode just restored, so it must follow the line above. Other modes store no
        // such flag and leave the field as it is.
        if (MyUtils.IsDailyEventMode(m_GameMode)) m_IsDailyRubyRun = run.is_daily_ruby ?? false;
        // Without an index the trial is cleared, because IsStory depends on this being null.
        m_CurrentChallengeModel = run.challenge_index is { } trial ? DBHelper.GetChallengeMissionModelByIndex(trial) : null;
        (m_BossRaidList, m_BossRaidMap) = (run.boss_raid_list ?? "", run.boss_raid_map ?? 0);
        (m_killedWeekendBoss20, m_EventStoryRoomCount) = (run.kill_weekend_boss_20, run.current_event_room_clear ?? m_EventStoryRoomCount);
        (m_CurRound, m_TimePlayed, m_TotalTimeMission) = (run.current_round, run.time_played, run.time_play_mission);
        (m_Level, m_InGameEXP, m_EXPToLevelUp) = (run.level, run.ingame_exp, run.exp_level_up);
        (m_CoinCollected, m_CoinsOfFallen, _EventItemCollected, _EventPiecesCollected) = (run.gold_collected, run.gold_of_fallen ?? 0, run.event_Item, run.event_Pieces);
        (m_HPRatio, m_SavedPos) = (run.hp_ratio, new(run.saved_pos_x, run.saved_pos_y));
        LoadCounters(run);
        LoadPerks(run);
        // Set last, and ResetData has to run before loading, since it turns this flag off again.
        return isContinueGame = true;
    }

    /// <summary>
    /// Works on the stored snapshot, not on the running state: coins or kills gained since the last
    /// full save stay out of it.
    /// </summary>
    static void Amend(Func<SavedRun, SavedRun> change)
    {
        if (SavedRun.Read() is { } run) GamePlayerPrefs.SaveCurMissionStats(change(run).ToText());
    }

    /// <summary>
    /// Not a pure reading: it moves the time mark and, through OffersStillToCome, drops the decided
    /// offers. Call it only for a snapshot that is really stored.
    /// </summary>
    SavedRun Describe(IRunHero hero, int timePlayed)
    {
        // Moving the mark to now keeps a second save from counting the same seconds twice. With a
        // total of 100 and a mark at 40, saving at 70 gives 130; saving again at 75 gives 135, not
        // 165.
        float now = (float)GameSession.Current.Stage.Clock.Now;
        (m_TotalTimeMission, m_TimeStartMission) = (m_TotalTimeMission + now - m_TimeStartMission, now);
        // A choice still on the screen will be asked again after resuming, so its selection is
        // left out of the stored count: 5 is saved as 4. The live counter keeps its 5.
        bool isRaid = m_GameMode == GameMode.BossRaid, isAskedAgain = OpenChoice != PopupPerkType.None && Field is { IS_SHOWING_POPUP_PERK: true };
        // The open choice goes ahead of the waiting ones: PerkLevelUp open and PerkChest queued
        // are stored in that order, and None is filtered out. Coins and event finds are cut to
        // whole numbers, 12.9 to 12, while the running values keep their fractions.
        return new()
        {
            game_mode = m_GameMode, run_ID = m_RunID, is_daily_ruby = MyUtils.IsDailyEventMode(m_GameMode) ? m_IsDailyRubyRun : null,
            cur_act = m_CurWorld, world_scale = m_WorldScale, challenge_index = TrialIndex(), level = m_Level, perk_select_times = m_PerkSelectTimes - (isAskedAgain ? 1 : 0),
            instant_perk_times = isRaid ? m_InstantPerkTimes : null, boss_raid_list = isRaid ? m_BossRaidList : null, boss_raid_map = isRaid ? m_BossRaidMap : null,
            ingame_exp = m_InGameEXP, exp_level_up = m_EXPToLevelUp, current_round = m_CurRound,
            gold_collected = (long)m_CoinCollected, gold_of_fallen = m_CoinsOfFallen > 0 ? (long)m_CoinsOfFallen : null, event_Item = (long)_EventItemCollected, event_Pieces = (long)_EventPiecesCollected,
            hp_ratio = (float)(hero.m_HeroDataCurrent.m_HP / hero.m_HeroDataCurrent.m_MaxHP), time_played = timePlayed,
            pending_popup = [.. m_PopupPerkOrder.Prepend(OpenChoice).Where(choice => choice != PopupPerkType.None)],
            merchant = m_MerchantWares.Count > 0 ? [.. m_MerchantWares] : null, offered_boost = m_OfferedBoost?.name_code, shown = OffersStillToCome(),
            saved_pos_x = hero.Position.X, saved_pos_y = hero.Position.Y, free_reroll = m_CountFreeReroll, count_resume = m_CountResume,
            count_save_me = m_CountSaveMe, count_save_ruby = m_CountSaveByRuby, count_save_ad = m_CountSaveByAd, count_save_ticket = m_CountSaveByTicket,
            speed_up_ad = m_SpeedUpAdWatched ? 1 : 0, ad_boost = m_AdBoost?.name_code, kill_enemy = m_KilledEnemiesTotal, kill_mob = m_KilledMobTotal, kill_elite = m_KilledEliteTotal,
            kill_boss = m_KilledBossTotal, potion_picked = m_PotionPickedUp, kill_weekend_boss_20 = m_killedWeekendBoss20,
            hp_50_percent = m_HP50P ? 1 : 0, hero_hitted_count = m_HeroHittedCount,
            hero_revive_count = m_ReviveCount, hero_revive_ruby = m_ReviveRuby, hero_revive_count_ruby = m_ReviveCountByRuby,
            time_play_mission = m_TotalTimeMission, list_ActivePerk = SavedPerk.Of(m_ListPerks), list_PassivePerk = SavedPerk.Of(m_ListPassivePerks),
        };
    }

    /// <summary>
    /// Finds the row by chapter and mission number, as loading needs its index. Null without a
    /// trial or a matching row, and the run then resumes without one.
    /// </summary>
    int? TrialIndex() => m_CurrentChallengeModel is { } trial
        ? DBHelper.GetlistChallengeByChapter(trial.m_ChapNumber).FirstOrDefault(row => row.number == trial.m_MissionNumber)?.index : null;

    /// <summary>
    /// Flags are stored as 1 or 0, so anything above 0 reads as true and a missing value as false.
    /// </summary>
    void LoadCounters(SavedRun run)
    {
        (m_KilledEnemiesTotal, m_KilledMobTotal) = (run.kill_enemy, run.kill_mob);
        (m_KilledEliteTotal, m_KilledBossTotal) = (run.kill_elite, run.kill_boss);
        (m_HeroHittedCount, m_PotionPickedUp, m_HP50P) = (run.hero_hitted_count, run.potion_picked, run.hp_50_percent > 0);
        (m_CountResume, m_CountSaveMe, m_SpeedUpAdWatched) = (run.count_resume, run.count_save_me, run.speed_up_ad > 0);
        m_AdBoost = run.ad_boost is { } boost ? DBHelper.GetAdBoost(boost) : null;
        (m_CountSaveByTicket, m_CountSaveByRuby, m_CountSaveByAd) = (run.count_save_ticket, run.count_save_ruby, run.count_save_ad);
        (m_ReviveCount, m_ReviveCountByRuby, m_ReviveRuby) = (run.hero_revive_count, run.hero_revive_count_ruby, run.hero_revive_ruby);
    }

    void LoadPerks(SavedRun run)
    {
        // Must come first: it sets the counters of the next line to 0 and empties the lists that
        // are appended to below. It also closes the open choice, which returns through the queue
        // instead.
        ResetPerks();
        (m_PerkSelectTimes, m_InstantPerkTimes, m_CountFreeReroll) = (run.perk_select_times, run.instant_perk_times ?? 0, run.free_reroll);
        // Filled directly and not through AddPerk, so no limit is checked, the hero gets no
        // ApplyPerk and m_OnPerkGained stays silent.
        m_ListPerks.AddRange(PerksOf(run.list_ActivePerk));
        m_ListPassivePerks.AddRange(PerksOf(run.list_PassivePerk));
        foreach (PopupPerkType choice in run.pending_popup ?? []) m_PopupPerkOrder.Enqueue(choice);
        // The order must be kept, since Shown compares only the next undecided offer with the open
        // choice. Null entries are dropped.
        shownOffers.AddRange((run.shown ?? []).OfType<ShownOffer>());
        m_MerchantWares.AddRange((run.merchant ?? []).OfType<MerchantData>());
        m_OfferedBoost = run.offered_boost is { } boost ? DBHelper.GetAdBoost(boost) : null;
    }

    /// <summary>Those that the game still has.</summary>
    static IEnumerable<PerkModel> PerksOf(SavedPerk?[]? list)
    {
        foreach (SavedPerk? saved in list ?? [])
        {
            // An entry without a name, or whose perk is no longer found, is skipped; the others
            // keep their order.
            if (saved?.name == null || GetPerkData(saved.name) is not { } perk) continue;
            // The level is taken over as saved, without a comparison with the perk's top.
            perk.currentStacking = saved.level;
            yield return perk;
        }
    }

    /// <summary>
    /// Only name and level are stored; the rest comes from the present perk data, so a changed perk
    /// also changes in a resumed run.
    /// </summary>
    sealed record SavedPerk(string? name, int level)
    {
        public static SavedPerk[] Of(List<PerkModel> owned) => [.. owned.Select(perk => new SavedPerk(perk.m_NameCode, perk.currentStacking))];
    }

    /// <summary>What may be nothing is written only for the modes that have it.</summary>
    sealed record SavedRun(
        GameMode game_mode = default, string? run_ID = null, bool? is_daily_ruby = null, int cur_act = 0, int world_scale = 0, int? challenge_index = null,
        int level = 0, int perk_select_times = 0, int? instant_perk_times = null, string? boss_raid_list = null, int? boss_raid_map = null,
        float ingame_exp = 0, float exp_level_up = 0, int current_round = 0, long gold_collected = 0, long? gold_of_fallen = null, long event_Item = 0, long event_Pieces = 0,
        float hp_ratio = 0, int time_played = 0, PopupPerkType[]? pending_popup = null, MerchantData?[]? merchant = null, string? offered_boost = null, ShownOffer?[]? shown = null, float saved_pos_x = 0, float saved_pos_y = 0,
        int free_reroll = 0, int count_resume = 0, int count_save_me = 0, int count_save_ruby = 0, int count_save_ad = 0, int count_save_ticket = 0,
        int speed_up_ad = 0, string? ad_boost = null, int kill_enemy = 0, int kill_mob = 0, int kill_elite = 0, int kill_boss = 0, int potion_picked = 0,
        int kill_weekend_boss_20 = 0, int hp_50_percent = 0, int hero_hitted_count = 0,
        int hero_revive_count = 0, int hero_revive_ruby = 0, int hero_revive_count_ruby = 0, float time_play_mission = 0,
        SavedPerk?[]? list_ActivePerk = null, SavedPerk?[]? list_PassivePerk = null, int? current_event_room_clear = null)
    {
        /// <summary>
        /// The parameter names of the record are the JSON keys, so renaming one loses its value in
        /// runs already stored. By default enums are written as numbers, so a value inserted into
        /// PopupPerkType would shift the saved choices.
        /// </summary>
        public string ToText() => JsonConvert.SerializeObject(this, new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });

        /// <summary>Nothing when there is none, or none that names its world.</summary>
        public static SavedRun? Read()
        {
            try
            {
                // World 0 counts as no run, matching SaveMission, which stores none for it, and
                // SavedWorld, which answers 0 for none. Each call parses the text anew.
                return JsonConvert.DeserializeObject<SavedRun>(GamePlayerPrefs.GetCurMissionStats()) is { cur_act: not 0 } run ? run : null;
            }
            catch (JsonException error)
            {
                // Unreadable JSON is treated like a missing run, so the game can start a new one.
                // The text itself is left in place, and other kinds of exception pass through.
                Log.Warning($"The interrupted run cannot be read: {error.Message}");
                return null;
            }
        }
    }
}
