namespace Velduran;

/// <summary>A perk as a run offers and keeps it.</summary>
sealed class PerkModel
{
    public const int MostLevels = 5;

    public string m_Name = "";
    public string m_NameCode = "";
    public string m_Desc = "";
    public PerkType m_PerkName;
    public PerkCategory m_Category;

    /// <summary>One for each level of a weapon or an active skill.</summary>
    public List<ActivePerkStat> m_ActivePerkStats = [];

    public PerkStatSupportModel m_PassivePerkStats = new();

    /// <summary>The perks that must be held first.</summary>
    public List<PerkType> m_PerkCondition = [];

    /// <summary>The perks that this one leads to.</summary>
    public List<PerkType> m_ListUpgrade = [];

    public int currentStacking;

    /// <summary>Comes with gear or with a hero and is never offered.</summary>
    public bool m_IsFromEquipment, m_IsHeroUnique;

    public Dictionary<string, float> m_Data = [];

    /// <summary>The merchant may have it.</summary>
    public bool m_LevelUp;

    /// <summary>What reports call it; empty for a perk that they leave out.</summary>
    public string m_TrackId = "";

    /// <summary>A weapon or an active skill.</summary>
    public bool IsActiveKind => m_Category is PerkCategory.Weapon or PerkCategory.ActiveSkill;

    /// <summary>What other perks merge into.</summary>
    public bool IsSuper => IsActiveKind && m_PerkCondition.Count > 0;

    /// <summary>Supplies and super perks have none to show.</summary>
    public bool HasLevels => m_Category == PerkCategory.PassiveSkill || IsActiveKind && !IsSuper;

    /// <summary>An owned one that cannot rise any more.</summary>
    public bool IsAtTop => currentStacking >= (IsActiveKind ? m_ActivePerkStats.Count : m_PassivePerkStats.totalLevel);

    /// <summary>A copy that shares its lists with this perk.</summary>
    public PerkModel Clone() => (PerkModel)MemberwiseClone();

    /// <summary>The weight of the perk in a world; worlds without one of their own take that of "0".</summary>
    public int GetPerkChance(int worldId)
    {
        if (DBHelper.GetPerkChance(m_NameCode) is not { data: var weights }) return 0;
        return weights.GetValueOrDefault(worldId.ToString()) is > 0 and int weight ? weight : weights.GetValueOrDefault("0");
    }
}

/// <summary>A perk that must be held, and the kind of perk that it is.</summary>
readonly record struct PerkCondition(PerkType requiredPerk, PerkCategory requiredCategory);

/// <summary>What a passive perk improves, level by level.</summary>
sealed class PerkStatSupportModel
{
    public readonly List<PassivePerkStat> m_Stats = [];

    /// <summary>Every level has a value for each stat.</summary>
    public int totalLevel => m_Stats.Aggregate(PerkModel.MostLevels, (least, stat) => Math.Min(least, stat.m_ListSupportValue.Count));
}

sealed record PassivePerkStat(PerkStatSupport m_SupportType, IReadOnlyList<float> m_ListSupportValue);
