namespace Velduran;

/// <summary>A star of a mission: what it asks for, and what it pays on either difficulty.</summary>
sealed class ItemRewardModel
{
    public int m_RewardId;
    public int m_MissionId;
    public string m_RequirementType = "";
    public float m_RequirementValue;
    public string m_RequirementDesc = "";
    public OfferData reward_normal = new(), reward_hard = new();

    /// <summary>A copy that shares its rewards with this star.</summary>
    public ItemRewardModel Clone() => (ItemRewardModel)MemberwiseClone();
}
