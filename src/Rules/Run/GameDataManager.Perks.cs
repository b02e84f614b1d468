namespace Velduran;

/// <summary>Why the player may choose a perk.</summary>
enum PopupPerkType { None, PerkStart, PerkLevelUp, PerkChest, PerkGoldChest, PerkInstant, Merchant, AdBoost }

// The perks that were chosen in the run, and how they stack and merge.
sealed partial class GameDataManager
{
    const int UsualPerkLimit = 6;

    /// <summary>Chosen weapons and skills, and chosen passive perks.</summary>
    public readonly List<PerkModel> m_ListPerks = [], m_ListPassivePerks = [];

    /// <summary>Choices that the player is still owed.</summary>
    public readonly Queue<PopupPerkType> m_PopupPerkOrder = [];

    /// <summary>The most different perks in each of the two lists.</summary>
    public int m_PerkLimit = UsualPerkLimit;

    /// <summary>The levels that one choice shows as its gain.</summary>
    public int m_PerkLvUpPerAttempt = 1;

    public int m_PerkSelectTimes, m_InstantPerkTimes;

    /// <summary>Offers that were mixed anew for nothing. Below 0 so many are owed: older versions forgot what had been paid for.</summary>
    public int m_CountFreeReroll;

    /// <summary>What the merchant between two rooms still has; nothing while he is not there.</summary>
    public readonly List<MerchantData> m_MerchantWares = [];

    /// <summary>Waits between two rooms for a video.</summary>
    public DBAdBoost? m_OfferedBoost;

    /// <summary>A choice of this kind is on the screen.</summary>
    public bool isPerkStart, isPerkLevelUp, isPerkChest, isPerkGold, isPerkInstant, isMerchant, isAdBoost;

    /// <summary>That of the hero's own weapon, once the run has begun.</summary>
    public PerkType m_SelectedWeaponPerk = PerkType.None;

    /// <summary>A perk has taken effect, however it was come by.</summary>
    public Action<PerkModel>? m_OnPerkGained;

    /// <summary>The one of these flags that is set.</summary>
    public PopupPerkType OpenChoice
    {
        get => isPerkStart ? PopupPerkType.PerkStart : isPerkGold ? PopupPerkType.PerkGoldChest : isPerkChest ? PopupPerkType.PerkChest
            : isPerkLevelUp ? PopupPerkType.PerkLevelUp : isPerkInstant ? PopupPerkType.PerkInstant
            : isMerchant ? PopupPerkType.Merchant : isAdBoost ? PopupPerkType.AdBoost : PopupPerkType.None;
        set => (isPerkStart, isPerkGold, isPerkChest, isPerkLevelUp, isPerkInstant, isMerchant, isAdBoost) = (value == PopupPerkType.PerkStart,
            value == PopupPerkType.PerkGoldChest, value == PopupPerkType.PerkChest, value == PopupPerkType.PerkLevelUp, value == PopupPerkType.PerkInstant,
            value == PopupPerkType.Merchant, value == PopupPerkType.AdBoost);
    }

    /// <summary>The run's own copy of this kind; its stack is its level.</summary>
    public PerkModel? Owned(PerkType kind) => m_ListPerks.Concat(m_ListPassivePerks).FirstOrDefault(perk => perk.m_PerkName == kind);

    /// <summary>It is owned, or has grown into a super perk that is.</summary>
    public bool OwnsOrOutgrew(PerkType kind) => Owned(kind) != null || m_ListPerks.Exists(perk => perk.m_PerkCondition.Contains(kind));

    /// <summary>False for one at its top, one without a place in its list, and a super perk that still lacks something.</summary>
    public bool CanAddPerk(PerkModel perk) => perk switch
    {
        { m_Category: PerkCategory.Supply } => true,
        { m_Category: PerkCategory.none } => false,
        { IsSuper: true } => perk.m_PerkCondition.TrueForAll(IsRequirementMet),
        _ => Owned(perk.m_PerkName) is { } owned ? !owned.IsAtTop : ListOf(perk).Count < m_PerkLimit,
    };

    /// <summary>Joins the run or rises by a level; a supply only acts. What cannot be added changes nothing and tells nobody.</summary>
    public void AddPerk(PerkModel perk)
    {
        if (!CanAddPerk(perk)) return;
        if (perk.IsSuper) RemoveAndReplaceActivePerk(perk);
        else if (Owned(perk.m_PerkName) is { } owned) owned.currentStacking++;
        else if (perk.m_Category != PerkCategory.Supply) ListOf(perk).Add(FirstLevelOf(perk));
        Field?.Hero?.ApplyPerk(perk);
        m_OnPerkGained?.Invoke(perk);
    }

    /// <summary>Every run has the perk of a weapon; one that goes on has it already.</summary>
    public void InitWeaponPerk(WeaponType weaponType)
    {
        if (Field?.Hero == null) return;
        RefreshListPerks();
        if (InCatalogue(Word.Of<PerkType>(weaponType.ToString()) ?? PerkType.Crossbow) is not { } weapon) return;
        m_SelectedWeaponPerk = weapon.m_PerkName;
        if (!OwnsOrOutgrew(weapon.m_PerkName)) AddPerk(weapon);
    }

    List<PerkModel> ListOf(PerkModel perk) => perk.IsActiveKind ? m_ListPerks : m_ListPassivePerks;

    /// <summary>A weapon or skill must have all its levels; of a passive perk one is enough.</summary>
    bool IsRequirementMet(PerkType kind) =>
        InCatalogue(kind) != null && Owned(kind) is { } owned && owned.currentStacking >= (owned.IsActiveKind ? PerkModel.MostLevels : 1);

    /// <summary>It takes the place of the first weapon or skill that it needs; further ones go, passive perks stay.</summary>
    void RemoveAndReplaceActivePerk(PerkModel newPerk)
    {
        List<PerkModel> merged = [.. newPerk.m_PerkCondition.Select(Owned).OfType<PerkModel>().Where(perk => perk.IsActiveKind)];
        if (merged.Count > 0) m_ListPerks[m_ListPerks.IndexOf(merged[0])] = FirstLevelOf(newPerk);
        m_ListPerks.RemoveAll(merged.Contains);
    }

    static PerkModel FirstLevelOf(PerkModel offered)
    {
        PerkModel own = offered.Clone();
        own.currentStacking = 1;
        return own;
    }

    public void ResetPerks()
    {
        m_ListPerks.Clear();
        m_ListPassivePerks.Clear();
        m_PopupPerkOrder.Clear();
        m_MerchantWares.Clear();
        ForgetOffers();
        m_OfferedBoost = null;
        (m_PerkLimit, m_PerkLvUpPerAttempt) = (UsualPerkLimit, 1);
        m_PerkSelectTimes = m_InstantPerkTimes = m_CountFreeReroll = 0;
        OpenChoice = PopupPerkType.None;
        Field?.IS_SHOWING_POPUP_PERK = false;
    }
}
