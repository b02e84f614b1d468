namespace Velduran;

/// <summary>What a list of gear is ordered by.</summary>
enum EquipmentSortType { ERarity, ESlot, ELevel }

/// <summary>Shares by which gear raises attack and health.</summary>
readonly record struct EquipmentStatEffect(double ATK, double HP)
{
    public double this[HeroMainStat stat] => stat == HeroMainStat.ATK ? ATK : HP;
}

/// <summary>A piece of gear: a kind of the collection, or (with a uid) one item of the player's.</summary>
sealed class EquipmentModel : CollectionModel
{
    public string m_Uid = "";
    public string m_PlayerUid = "";
    public string m_NameCode = "";
    public int m_Rank;
    public EquipmentType m_Type;
    public string owned_effect_formula = "";
    public string equipped_effect_formula = "";

    /// <summary>What it gives for being owned.</summary>
    public EquipmentStatEffect owned_effect;

    /// <summary>What it gives on top while it is worn.</summary>
    public EquipmentStatEffect equipped_effect;

    public EquipmentModel Clone() => (EquipmentModel)MemberwiseClone();

    public string GetTypeString() => m_Type.ToString();

    public override void CalcStat()
    {
        owned_effect = Effect(owned_effect_formula, owned_effect);
        equipped_effect = Effect(equipped_effect_formula, equipped_effect);
    }

    public double GetOwnedStat(HeroMainStat stat) => owned_effect[stat];
    public double GetEquippedStat(HeroMainStat stat) => equipped_effect[stat];
    public double GetCompareOwnedStat(EquipmentModel other, HeroMainStat stat) => owned_effect[stat] - other.owned_effect[stat];

    public double GetCompareEquippedStat(EquipmentModel? other, HeroMainStat stat) =>
        equipped_effect[stat] - (other?.equipped_effect[stat] ?? 0);

    /// <summary>Weapons raise attack, armour and belts health; other gear keeps what it has.</summary>
    EquipmentStatEffect Effect(string formula, EquipmentStatEffect current) => m_Type switch
    {
        EquipmentType.weapon => new(ValueOf(formula), 0),
        EquipmentType.armor or EquipmentType.belt => new(0, ValueOf(formula)),
        _ => current,
    };
}
