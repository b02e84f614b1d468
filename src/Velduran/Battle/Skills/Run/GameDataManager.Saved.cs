/*
 * Restores an interrupted run from the JSON text that the preferences hold. SavedRun.Read parses
 * it and gives null for what cannot be used. LoadSavedMission copies the result into the fields of
 * the game: first the run itself, then its counters, then its perks. SavedWorld and IsSavedMission
 * go through the same Read without touching those fields, and each call parses the text anew.
 */
using Microsoft.Xna.Framework;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

// An interrupted run, as it lies in the preferences.
sealed partial class GameDataManager
{
    /// <summary>This run goes on where an interrupted one ended.</summary>
    public bool IS_PLAY_SAVED_MISSION, isContinueGame;

    /// <summary>Where the hero stood then, and the part of his health that he had.</summary>
    public Vector2 m_SavedPos;

    /// <inheritdoc cref="m_SavedPos"/>
    public float m_HPRatio;

    public int m_CountResume, m_CurRound, m_TimePlayed;

    /// <summary>That of the interrupted run; 0 without one.</summary>
    public static int SavedWorld => SavedRun.Read()?.cur_act ?? 0;

    /// <summary>Asking changes nothing of the running one.</summary>
    public static bool IsSavedMission() => SavedWorld != 0;

    public void ClearMissionData() => GamePlayerPrefs.SaveCurMissionStats("");

    /// <summary>All of it or nothing.</summary>
    public bool LoadSavedMission()
    {
        // Reading is finished before the first field is written, so a failed read leaves the
        // current game as it was.
        if (SavedRun.Read() is not { } run) return false;
        (m_GameMode, m_RunID, m_CurWorld, m_WorldScale) = (run.game_mode, run.run_ID ?? "", run.cur_act, run.world_scale);
        // In other modes the flag keeps the value it had before the call.
        if (MyUtils.IsDailyEventMode(m_GameMode)) m_IsDailyRubyRun = run.is_daily_ruby;
        (m_CurRound, m_TimePlayed, m_TotalTimeMission) = (run.current_round, run.time_played, run.time_play_mission);
        (m_Level, m_InGameEXP, m_EXPToLevelUp) = (run.level, run.ingame_exp, run.exp_level_up);
        (m_CoinCollected, _EventItemCollected, _EventPiecesCollected) = (run.gold_collected, run.event_Item, run.event_Pieces);
        (m_HPRatio, m_SavedPos) = (run.hp_ratio, new(run.saved_pos_x, run.saved_pos_y));
        LoadCounters(run);
        LoadPerks(run);
        return isContinueGame = true;
    }

    /// <summary>
    /// hp_50_percent and speed_up_ad are saved as numbers and become flags here: 1 gives true, 0
    /// gives false.
    /// </summary>
    void LoadCounters(SavedRun run)
    {
        (m_KilledEnemiesTotal, m_KilledMobTotal) = (run.kill_enemy, run.kill_mob);
        (m_KilledEliteTotal, m_KilledBossTotal) = (run.kill_elite, run.kill_boss);
        (m_HeroHittedCount, m_PotionPickedUp, m_HP50P) = (run.hero_hitted_count, run.potion_picked, run.hp_50_percent > 0);
        (m_CountResume, m_CountSaveMe, m_SpeedUpAdWatched) = (run.count_resume, run.count_save_me, run.speed_up_ad > 0);
        (m_CountSaveByTicket, m_CountSaveByRuby, m_CountSaveByAd) = (run.count_save_ticket, run.count_save_ruby, run.count_save_ad);
        (m_ReviveCount, m_ReviveCountByRuby, m_ReviveRuby) = (run.hero_revive_count, run.hero_revive_count_ruby, run.hero_revive_ruby);
    }

    void LoadPerks(SavedRun run)
    {
        // Has to come first: it empties the lists and the queue and sets the three numbers below
        // to 0, so a later call would wipe what was loaded. The perk limit and the levels per
        // choice are not restored and go back to 6 and 1.
        ResetPerks();
        (m_PerkSelectTimes, m_InstantPerkTimes, m_CountFreeReroll) = (run.perk_select_times, run.instant_perk_times, run.free_reroll);
        m_ListPerks.AddRange(PerksOf(run.list_ActivePerk));
        m_ListPassivePerks.AddRange(PerksOf(run.list_PassivePerk));
        foreach (PopupPerkType choice in run.pending_popup ?? []) m_PopupPerkOrder.Enqueue(choice);
    }

    /// <summary>Those that the game still has.</summary>
    static IEnumerable<PerkModel> PerksOf(SavedPerk?[]? list)
    {
        foreach (SavedPerk? saved in list ?? [])
        {
            // An entry that is null, has no name or names an unknown perk is passed over and the
            // others still load, so the list can come out shorter than it was saved.
            if (saved?.name == null || DBHelper.GetPerkModelByNameCode(saved.name) is not { } perk) continue;
            perk.currentStacking = saved.level;
            yield return perk;
        }
    }

    sealed record SavedPerk(string? name, int level);

    /// <summary>
    /// Json.NET fills these parameters by name, and one that the text lacks gets its type's
    /// default, such as 0 or null. Renaming a parameter therefore loses its value from runs already
    /// saved.
    /// </summary>
    sealed record SavedRun(
        GameMode game_mode, string? run_ID, bool is_daily_ruby, int cur_act, int world_scale, int current_round, int time_played,
        float time_play_mission, int level, float ingame_exp, float exp_level_up, float gold_collected, float event_Item, float event_Pieces,
        float hp_ratio, float saved_pos_x, float saved_pos_y, int speed_up_ad, int hp_50_percent,
        int kill_enemy, int kill_mob, int kill_elite, int kill_boss, int hero_hitted_count, int potion_picked,
        int count_resume, int count_save_me, int count_save_ticket, int count_save_ruby, int count_save_ad,
        int hero_revive_count, int hero_revive_count_ruby, int hero_revive_ruby, int perk_select_times, int instant_perk_times, int free_reroll,
        SavedPerk?[]? list_ActivePerk, SavedPerk?[]? list_PassivePerk, PopupPerkType[]? pending_popup)
    {
        /// <summary>Nothing when there is none, or none that names its world.</summary>
        public static SavedRun? Read()
        {
            try
            {
                // A cur_act of 0 counts as no run, which is why SavedWorld can use 0 to mean none.
                return JsonConvert.DeserializeObject<SavedRun>(GamePlayerPrefs.GetCurMissionStats()) is { cur_act: not 0 } run ? run : null;
            }
            catch (JsonException error)
            {
                Log.Warning($"The interrupted run cannot be read: {error.Message}");
                // To callers, broken text looks the same as no run: SavedWorld is 0 and
                // LoadSavedMission returns false.
                return null;
            }
        }
    }
}
