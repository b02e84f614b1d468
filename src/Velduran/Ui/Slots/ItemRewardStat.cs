namespace Velduran;

/// <summary>A stat that is given as a reward, and how much of it.</summary>
sealed class ItemRewardStat() : BaseSlotItem(100)
{
    public void SetStat(string name_code, string value)
    {
        Show("Images/DunMere/Boost/" + name_code, (int)ItemRarity.UnCommon);
        Tag($"{value}");
    }
}
