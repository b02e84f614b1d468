using Microsoft.Xna.Framework;

namespace Velduran;

// All battles of one scene are one mission. It ends once, usually with the hero's first fall; the battles go on all the same.
sealed partial class InGameBase
{
    public enum EndGameType { None = -1, MissionComplete, MissionFail }

    const float FailsAfter = 2;

    Vector2 m_HeroDiePos;

    public RoomModel m_CurMission { get; } = GameDataManager.getInstance().m_CurMission.Clone();

    public EndGameType m_EndGameType { get; private set; } = EndGameType.None;

    public bool IS_ENDED_GAME => m_EndGameType != EndGameType.None;

    /// <summary>True when this ended the mission; false when it had ended before.</summary>
    public bool DoRoomComplete() => End(EndGameType.MissionComplete);

    /// <summary>Nobody steers the hero any more, and the world pays all that it has.</summary>
    public void DoMissionComplete()
    {
        m_Hero.StopControl();
        Tell(NotificationKey.OnMissionComplete);
        Pay(isWin: true);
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
        var reward = new OfferData { gold = (int)run.m_CoinCollected };
        if (run.m_GameMode != GameMode.StoryMode) return reward;
        List<ItemRewardDataConfig> prize = DBHelper.GetWorldByIndex(worldId)?.rewards ?? [];
        reward.gold += isWin ? AmountOf(RewardType.gold) : GameUtils.CalcNoClearReward(AmountOf(RewardType.gold));
        if (!isWin) return reward;
        reward.material = DBHelper.GetRandomMaterialEquipment(AmountOf(RewardType.material));
        reward.hero_material = AmountOf(RewardType.hero_material);
        return reward;

        int AmountOf(RewardType type) => (int)(prize.Find(entry => entry.item_type == type.ToString())?.amount ?? 0);
    }

    void StartMission()
    {
        game.GAME_SPEED = 1;
        run.m_TimeStartMission = (float)Clock.Now;
        SetupBattle();
        Tell(NotificationKey.OnMissionStart);
        if (Constants.SHOW_FPS) CallFuncDelay.CallFunc(0.25f, realtime: true, MyMiniProfiler.getInstance().StartCollectData);
    }

    void OnHeroDie()
    {
        m_HeroDiePos = m_Hero.Node.Position;
        Stage.Timers.After(FailsAfter, DoMissionFail);
    }

    void DoMissionFail()
    {
        if (IsGone || !End(EndGameType.MissionFail)) return;
        Tell(NotificationKey.OnMissionFail);
        SoundConfig.getInstance().PlaySoundMissionFail();
        Pay(isWin: false);
    }

    bool End(EndGameType how)
    {
        if (IS_ENDED_GAME) return false;
        m_EndGameType = how;
        return true;
    }

    /// <summary>After this there is no run to go on with.</summary>
    void Pay(bool isWin)
    {
        OfferData reward = GetLevelReward(isWin, Place.world_id);
        BaseResponse? response = run.m_GameMode == GameMode.GoldRush ? OfflineLogic.FinishGoldRush(isWin, reward)
            : reward.CountItems() > 0 ? OfflineLogic.FinishWorld(reward) : null;
        if (response is { success: 0 }) ErrorMgr.ShowError(response);
        run.ClearMissionData();
        SingletonObject<UIHeader>.Existing?.UpdateUI();
    }

    void Tell(string news) => NotificationCenter.PostNotification(this, news, new Dictionary<string, object> { ["mission"] = m_CurMission });
}
