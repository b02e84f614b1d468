namespace Velduran;

/// <summary>How often one chapter of a mode was played, won and lost.</summary>
sealed class GamePlayCountModel
{
    public string m_GameMode = "";
    public int m_ChapterID;
    public int m_PlayCount;
    public int m_WinCount;
    public int m_LoseCount;
}

sealed class ChallengeMissionModel
{
    public int m_ChapNumber;
    public int m_MissionNumber;
    public List<ItemRewardData> m_Rewards = [];

    public ChallengeMissionModel Clone() => (ChallengeMissionModel)MemberwiseClone();
}

/// <summary>One mission of a challenge chapter; a flag once set stays set.</summary>
sealed class PlayerChallengeMission
{
    public ChallengeMissionModel? m_MissionData;
    public int m_IsComplete;
    public int m_IsClaimed;

    public void UpdateMission(PlayerChallengeMission? mission)
    {
        if (mission == null) return;
        if (m_IsComplete == 0) m_IsComplete = mission.m_IsComplete;
        if (m_IsClaimed == 0) m_IsClaimed = mission.m_IsClaimed;
    }
}
