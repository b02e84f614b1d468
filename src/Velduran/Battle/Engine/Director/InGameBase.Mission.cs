using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// All battles of one scene are one mission. It ends once, usually with the hero's first fall; the battles go on all the same.
// A run is a mission of its own.
sealed partial class InGameBase
{
    public enum EndGameType { None = -1, MissionComplete, MissionFail }

    const float FailsAfter = 2;

    Vector2 m_HeroDiePos;
    DelayedCall failure;

    public RoomModel m_CurMission { get; } = GameDataManager.getInstance().m_CurMission.Clone();

    public EndGameType m_EndGameType { get; private set; } = EndGameType.None;

    public bool IS_ENDED_GAME => m_EndGameType != EndGameType.None;

    /// <summary>A run begins, or goes on after so many seconds: whatever befell the hero before counts no more.</summary>
    public void OpenMission(float secondsPlayed)
    {
        Stage.Timers.Cancel(failure);
        (m_EndGameType, m_Timer, m_IsFightingBoss, game.IS_ON_GAME) = (EndGameType.None, secondsPlayed, false, true);
        run.m_TimeStartMission = (float)Clock.Now;
        Tell(NotificationKey.OnMissionStart);
    }

    /// <summary>The player leaves: it ends without pay.</summary>
    public void AbandonMission()
    {
        End(EndGameType.MissionFail);
        run.ClearMissionData();
    }

    /// <summary>True when this ended the mission; false when it had ended before.</summary>
    public bool DoRoomComplete() => End(EndGameType.MissionComplete);

    /// <summary>Nobody steers the hero any more, and the world pays all that it has.</summary>
    /// <returns>What was paid.</returns>
    public OfferData DoMissionComplete()
    {
        m_Hero.StopControl();
        Tell(NotificationKey.OnMissionComplete);
        return Pay(isWin: true);
    }

    /// <returns>What was paid; nothing when the mission had ended before.</returns>
    public OfferData? DoMissionFail()
    {
        if (IsGone || !End(EndGameType.MissionFail)) return null;
        Tell(NotificationKey.OnMissionFail);
        SoundConfig.getInstance().PlaySoundMissionFail();
        if (run.IsStory) UserData.SaveCurWorldID(Place.world_id);
        return Pay(isWin: false);
    }

    /// <summary>His perks end, with all that they have sent out.</summary>
    public void StopHeroSkill()
    {
        m_Hero.Perks.Stop();
        m_Hero.UpdateHP(trails: false);
    }

    /// <summary>The hero gets up where he fell.</summary>
    public void DoHeroRespawn()
    {
        m_Hero.m_RespawnPos = m_HeroDiePos;
        m_Hero.DoRespawn(timeWait: 0, force: true);
    }

    /// <summary>The coins of the run; in the story also the prize of the world, or for the loser a part of its gold.</summary>
    public OfferData GetLevelReward(bool isWin, int worldId)
    {
        var reward = new OfferData { gold = Math.Truncate(run.m_CoinCollected) };
        if (!run.IsStory) return reward;
        List<ItemRewardDataConfig> prize = DBHelper.GetWorldByIndex(worldId)?.rewards ?? [];
        reward.gold += isWin ? AmountOf(RewardType.gold) : GameUtils.CalcNoClearReward(AmountOf(RewardType.gold));
        if (!isWin) return reward;
        reward.material = DBHelper.GetRandomMaterialEquipment((int)AmountOf(RewardType.material));
        reward.hero_material = (int)AmountOf(RewardType.hero_material);
        return reward;

        double AmountOf(RewardType type) => Math.Truncate(prize.Find(entry => entry.item_type == type.ToString())?.Clone().count ?? 0);
    }

    void StartMission()
    {
        game.GAME_SPEED = 1;
        run.m_TimeStartMission = (float)Clock.Now;
        SetupBattle();
        Tell(NotificationKey.OnMissionStart);
        if (Constants.SHOW_FPS) CallFuncDelay.CallFunc(0.25f, realtime: true, MyMiniProfiler.getInstance().StartCollectData);
    }

    /// <summary>A run knows by itself when it is lost.</summary>
    void OnHeroDie()
    {
        m_HeroDiePos = m_Hero.Node.Position;
        if (!game.IS_ON_GAME && !IS_TEST_MAP) failure = Stage.Timers.After(FailsAfter, () => DoMissionFail());
    }

    bool End(EndGameType how)
    {
        if (IS_ENDED_GAME) return false;
        (m_EndGameType, game.IS_ON_GAME) = (how, false);
        StopHeroSkill();
        return true;
    }

    /// <summary>First there is no run to go on with, so that none is ever paid twice.</summary>
    OfferData Pay(bool isWin)
    {
        run.ClearMissionData();
        OfferData reward = GetLevelReward(isWin, Place.world_id);
        BaseResponse? response = run.m_GameMode switch
        {
            GameMode.GoldRush => OfflineLogic.FinishGoldRush(isWin, reward),
            GameMode.BossRaid => OfflineLogic.FinishBossRaid(isWin, reward),
            _ when run.m_CurrentChallengeModel is { } trial => OfflineLogic.FinishTrial(trial, isWin, reward),
            _ => reward.CountItems() > 0 ? OfflineLogic.FinishWorld(reward) : null,
        };
        if (response is { success: 0 }) ErrorMgr.ShowError(response);
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        return reward;
    }

    void Tell(string news) => NotificationCenter.PostNotification(this, news, new Dictionary<string, object> { ["mission"] = m_CurMission });
}
