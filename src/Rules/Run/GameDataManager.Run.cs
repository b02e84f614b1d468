using System.Diagnostics;
using Microsoft.Xna.Framework;

namespace Velduran;

// Which run this is, and what has happened in it. A new one begins with InitRoom.
sealed partial class GameDataManager
{
    public GameMode m_GameMode;
    public string m_RunID = "";
    public int m_CurWorld;

    /// <summary>The world whose strength the enemies have.</summary>
    public int m_WorldScale = 1;

    public DBEvent? m_DBEvent;
    public ChallengeMissionModel? m_CurrentChallengeModel;

    /// <summary>Entering this boss raid or gold rush was paid with rubies.</summary>
    public bool m_IsDailyRubyRun;

    /// <summary>What was won so far.</summary>
    public OfferData m_GameReward = new();

    public float m_CoinCollected, _EventItemCollected, _EventPiecesCollected;

    /// <summary>What the hero had when he last fell and got up again: he keeps the better of two attempts.</summary>
    public float m_CoinsOfFallen;

    /// <summary>The hero's level within this run; it has nothing to do with the one that lasts.</summary>
    public int m_Level = 1, m_MinIngameLevel = 1, m_MaxIngameLevel = 1;

    public float m_InGameEXP, m_EXPToLevelUp = 100;
    public bool isLevelingUp;

    public int m_KilledEnemiesTotal, m_KilledMobTotal, m_KilledEliteTotal, m_KilledBossTotal, m_HeroHittedCount, m_PotionPickedUp;

    /// <summary>The hero has never been below half of his health.</summary>
    public bool m_HP50P = true;

    public bool m_SpeedUpAdWatched;

    /// <summary>Revivals of this run: all, and by what paid for them.</summary>
    public int m_CountSaveMe, m_CountSaveByTicket, m_CountSaveByRuby, m_CountSaveByAd;

    /// <summary>Revivals in an event's world, and the rubies that they cost. They outlast the run, to be paid back.</summary>
    public int m_ReviveCount, m_ReviveCountByRuby, m_ReviveRuby;

    /// <summary>Moments in game time.</summary>
    public float m_TimeStartMission, m_TimeStartRoom, m_TimeBossAppear;

    /// <summary>Seconds played, also before the run was interrupted.</summary>
    public float m_TotalTimeMission;

    /// <summary>The player knows what these finds do.</summary>
    public bool m_TutBombCompleted, m_TutMagnetCompleted, m_TutPotionCompleted;

    public GameDataManager() => m_CurMission.Normalize();

    /// <summary>Where the run is played; none before the first battle.</summary>
    public IRunField? Field { get; set; }

    public RoomModel m_CurMission { get; private set; } = new();

    /// <summary>Neither a trial nor a daily event.</summary>
    public bool IsStory => m_GameMode == GameMode.StoryMode && m_CurrentChallengeModel == null;

    public RunDrops Drops { get; private set; } = new();

    /// <summary>The run gets a copy of its own.</summary>
    public void SetCurMission(RoomModel mission) => m_CurMission = mission.Clone();

    /// <summary>A run begins, or an interrupted one goes on.</summary>
    /// <param name="isTest">Leaves the interrupted run and the player's world alone.</param>
    public void InitRoom(bool isTest)
    {
        long began = Stopwatch.GetTimestamp();
        ResetData();
        LoadAllPerksData();
        if (!isTest) LoadMission();
        QZGameLog.LogRunStart(m_CurWorld);
        GameTracking.TrackWorldStart(DBHelper.GetGameData(), m_CurWorld);
        SimpleLog.Log($"init room {m_CurWorld}. Time init mission: {Stopwatch.GetElapsedTime(began).TotalMilliseconds:0} ms");
    }

    /// <summary>Nothing is left of what was gained, counted or chosen in the last run.</summary>
    public void ResetData()
    {
        if (IsStory) m_CurWorld = m_WorldScale = UserData.GetCurWorldID();
        (m_GameReward, Drops) = (new(), RunDrops.OfConfiguration());
        m_CoinCollected = m_CoinsOfFallen = _EventItemCollected = _EventPiecesCollected = 0;
        ResetLevel();
        ResetCounters();
        ResetPerks();
        LoadPickupTutorials();
        (isContinueGame, m_HPRatio, m_SavedPos, m_CountResume) = (false, 0, Vector2.Zero, 0);
    }

    /// <summary>The run is over, and the story inherits nothing from it.</summary>
    public void ReturnToStory()
    {
        (m_GameMode, m_CurrentChallengeModel, m_IsDailyRubyRun, m_RunID) = (GameMode.StoryMode, null, false, "");
        ResetData();
    }

    public void LoadMission()
    {
        IS_PLAY_SAVED_MISSION = LoadSavedMission();
        if (!IS_PLAY_SAVED_MISSION) LoadNewGameRooms();
    }

    public void LoadNewGameRooms()
    {
        if (IsStory) UserData.SaveCurWorldID(m_CurWorld);
        (m_TotalTimeMission, m_TimePlayed, m_CurRound, m_BossRaidList) = (0, 0, 1, "");
    }

    /// <summary>The nearest level that the table of experience knows.</summary>
    public int GetNormalizedIngameLevel(int level) => Math.Max(m_MinIngameLevel, Math.Min(level, m_MaxIngameLevel));

    public int GetMaxReviveCount() => m_GameMode == GameMode.StoryMode ? GameConfigManager.CF_SAVE_ME_STORYMODE_MAX : 1;

    /// <summary>What the player gets back when the event ends before the run does.</summary>
    public (int Rubies, int Revives, int Stamina) GetRefundData() =>
        (m_ReviveRuby, m_ReviveCount, m_DBEvent == null ? 0 : DBHelper.GetEventByNameCode(m_DBEvent.name_code)?.stamina ?? 0);

    public void CollectOffer(OfferData offerData)
    {
        SimpleLog.Log("Add reward");
        SimpleLog.LogObject(offerData);
        m_GameReward.AddOffer(offerData);
    }

    void ResetLevel()
    {
        DropNotices();
        (m_Level, m_InGameEXP, isLevelingUp) = (1, 0, false);
        (m_MinIngameLevel, m_MaxIngameLevel) = (GameUtils.GetMinIngameLevel(), GameUtils.GetMaxIngameLevel());
        m_EXPToLevelUp = DBHelper.GetEXPIngameOfLevel(GetNormalizedIngameLevel(m_Level + 1));
        GameTracking.TrackCoreLevel(DBHelper.GetGameData(), m_Level);
    }

    void ResetCounters()
    {
        m_EnemiesCount = m_KilledEnemiesTotal = m_KilledMobTotal = m_KilledEliteTotal = m_KilledBossTotal = 0;
        m_HeroHittedCount = m_PotionPickedUp = 0;
        m_CountSaveMe = m_CountSaveByTicket = m_CountSaveByRuby = m_CountSaveByAd = 0;
        (m_HP50P, m_SpeedUpAdWatched, m_AdBoost) = (true, false, null);
    }

    /// <summary>After the first runs nothing is explained any more.</summary>
    void LoadPickupTutorials()
    {
        bool knowsAll = DBHelper.GetGameData()?.data?.play_story_mode_count > 1;
        m_TutBombCompleted = knowsAll || UserData.GetIsFinishTutItem(TutorialItem.Bomb);
        m_TutMagnetCompleted = knowsAll || UserData.GetIsFinishTutItem(TutorialItem.Magnet);
        m_TutPotionCompleted = knowsAll || UserData.GetIsFinishTutItem(TutorialItem.HealingPotion);
    }
}
