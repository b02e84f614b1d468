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

    /// <summary>Becomes this pet, at the level that the player has brought it to.</summary>
    public void SetPetFromDB(DBPet row)
    {
        namecode = row.namecode;
        m_NameCode = Word.Of<PetNameCode>(namecode) ?? PetNameCode.None;
        m_Rarity = (ItemRarity)row.rarity;
        m_Level = DBHelper.GetPetLevel(namecode);
        m_Unlocked = DBHelper.IsPetUnlock(namecode);
    }

    public void SetPet(string namecode) => SetPetFromDB(DBHelper.GetDBPetByNamecode(namecode) ?? new() { namecode = namecode });

    public double CalcAtkRatio() => ValueOf(atk_ratio_formula);
    public double CalcOwnedEffect() => MyUtils.fnCalcPetOwnedEffect.Evaluate(m_Level, (int)m_Rarity);

    public override void CalcStat()
    {
        m_AtkRatio = CalcAtkRatio();
        m_OwnedAtk = CalcOwnedEffect();
        if (GameSession.Current.Get<HeroMainStatModel>().hero_main_stat.TryGetValue(HeroMainStat.ATK, out double heroAttack))
            m_Atk = heroAttack * m_AtkRatio;
    }
}
