namespace Velduran;

/// <summary>A pet with what the player made of it.</summary>
sealed class PetModel : CollectionModel
{
    public PetNameCode m_NameCode;
    public string atk_ratio_formula = "";
    public List<PetClass> pet_class = [];

    /// <summary>The share of the hero's attack that the pet strikes with.</summary>
    public double m_AtkRatio;

    public double m_Atk;

    /// <summary>The share that it adds to the hero's attack for being owned.</summary>
    public double m_OwnedAtk;

    /// <summary>Attacks a second.</summary>
    public float m_ASPD;

    public override void CalcStat()
    {
        m_AtkRatio = ValueOf(atk_ratio_formula);
        m_OwnedAtk = MyUtils.fnCalcPetOwnedEffect.Evaluate(m_Level, (int)m_Rarity);
        if (GameSession.Current.Get<HeroMainStatModel>().hero_main_stat.TryGetValue(HeroMainStat.ATK, out double heroAttack))
            m_Atk = heroAttack * m_AtkRatio;
    }
}
