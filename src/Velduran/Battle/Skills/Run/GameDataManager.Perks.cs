namespace Velduran;

/// <summary>Why the player may choose a perk.</summary>
enum PopupPerkType { None, PerkStart, PerkLevelUp, PerkChest, PerkGoldChest, PerkInstant }

// The perks that the run can offer, and those that were chosen in it.
sealed partial class GameDataManager
{
    const int UsualPerkLimit = 6;

    /// <summary>What can be offered in the worlds that the player has seen.</summary>
    public readonly List<PerkModel> m_ListAllPerks = [];

    /// <summary>Chosen weapons and skills, and chosen passive perks.</summary>
    public readonly List<PerkModel> m_ListPerks = [], m_ListPassivePerks = [];

    /// <summary>Choices that the player is still owed.</summary>
    public readonly Queue<PopupPerkType> m_PopupPerkOrder = [];

    /// <summary>The most different perks in each of the two lists.</summary>
    public int m_PerkLimit = UsualPerkLimit;

    /// <summary>The levels that one choice shows as its gain.</summary>
    public int m_PerkLvUpPerAttempt = 1;

    public int m_PerkSelectTimes, m_InstantPerkTimes, m_CountFreeReroll;

    /// <summary>A choice of this kind is on the screen.</summary>
    public bool isPerkStart, isPerkLevelUp, isPerkChest, isPerkGold, isPerkInstant;

    /// <summary>What comes with gear or with a hero is never offered.</summary>
    public void LoadAllPerksData()
    {
        m_ListAllPerks.Clear();
        m_ListAllPerks.AddRange(DBHelper.GetListPerkModelsForActUnlock(Math.Max(UserData.GetBestWorld(), m_CurWorld))
            .Where(perk => !perk.m_IsFromEquipment && !perk.m_IsHeroUnique).DistinctBy(perk => perk.m_PerkName));
    }

    void ResetPerks()
    {
        m_ListPerks.Clear();
        m_ListPassivePerks.Clear();
        m_PopupPerkOrder.Clear();
        (m_PerkLimit, m_PerkLvUpPerAttempt) = (UsualPerkLimit, 1);
        m_PerkSelectTimes = m_InstantPerkTimes = m_CountFreeReroll = 0;
        isPerkStart = isPerkLevelUp = isPerkChest = isPerkGold = isPerkInstant = false;
    }
}
