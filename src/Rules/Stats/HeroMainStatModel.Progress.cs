namespace Velduran;

// Takes over what the player has reached everywhere. The rule that changes some of it calls its update here, once; no screen
// does, and no record.
sealed partial class HeroMainStatModel
{
    /// <summary>Until a player's stats are loaded no change of them is news: it comes with all the rest.</summary>
    bool isLoaded;

    /// <summary>Every source from the beginning, when a player comes.</summary>
    public void LoadAllStat()
    {
        isLoaded = false;
        UpdateMasteryStat();
        UpdateResearchStat();
        UpdateTalentStat();
        UpdateRelicStat();
        UpdateTraitStat();
        UpdateGlovesStat();
        UpdateHelmetStat();
        UpdateCollectionBookStat();
        isLoaded = true;
        UpdateAllStat();
        FavourUtils.ApplyToHero(isNews: false);
        FlyingBoxUtils.ApplyCooldownBuff();
    }

    /// <summary>After a change of heroes, or of several things at once.</summary>
    public void UpdateAllStat()
    {
        if (!isLoaded) return;
        CalcStatEffect();
        CalcHeroPassive();
        UpdateStat(all);
    }

    /// <summary>Gear was won, raised, put on or taken off.</summary>
    public void UpdateEquipment()
    {
        CalcStatEffect();
        UpdateStat(HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery);
    }

    /// <summary>A skill was won or raised.</summary>
    public void UpdateSkill()
    {
        CalcStatEffect();
        UpdateStat(HeroMainStat.ATK);
    }

    /// <summary>A pet was won or raised, or comes along.</summary>
    public void UpdatePet() => UpdateSkill();

    public void UpdateMasteryStat() => Renew(MasteryUtils.ApplyMasteryStat, mastery_common, mastery_promotion);
    public void UpdateTalentStat() => Renew(UpgradeUtils.ApplyTalentStat, talent);
    public void UpdateResearchStat() => Renew(CastleResearchUtils.ApplyResearchStat, research);
    public void UpdateRelicStat() => Renew(RelicUtils.ApplyRelicStat);
    public void UpdateTraitStat() => Renew(TraitUtils.ApplyTraitStat, trait, trait_synergy);
    public void UpdateGlovesStat() => Renew(GlovesUtils.ApplyGlovesStat, gloves);
    public void UpdateHelmetStat() => Renew(HelmetUtils.ApplyHelmetStat, helmet);
    public void UpdateCollectionBookStat() => Renew(CollectionBookUtils.ApplyCollectionBookStat, collection_book);

    void Renew(Action<HeroMainStatModel> apply, params ReadOnlySpan<StatSource> sources)
    {
        foreach (StatSource source in sources) source.Clear();
        apply(this);
        UpdateAllStat();
    }

    void CalcHeroPassive()
    {
        hero_passive.Clear();
        foreach ((HeroMainStat stat, double value) in HeroUtils.CalcAllHeroActivePassive()) hero_passive.Add(stat, value);
    }

    /// <summary>What is owned gives a little for ever, what is worn gives more.</summary>
    void CalcStatEffect()
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        atk_weapons.value = hp_armor.value = 0;
        foreach (string namecode in player.list_owned_equipment.Keys)
            if (DBHelper.GetEquipmentModelByNamecode(namecode) is { } gear) AddGear(gear.owned_effect);
        foreach (string namecode in player.equipped_equipemnt.Values)
            if (DBHelper.GetEquipmentModelByNamecode(namecode) is { } gear) AddGear(gear.equipped_effect);

        atk_skills.value = player.list_owned_skill.Keys.Sum(namecode => DBHelper.GetSkillModelByNamecode(namecode)?.m_OwnedAtk ?? 0);
        atk_relic_ancient_necklace.value = RelicUtils.CheckRelicAncientNecklace(player.equiped_pet.Values);
        atk_pets.value = player.list_owned_pet.Keys.Sum(namecode => DBHelper.GetPetModelByNamecode(namecode)?.m_OwnedAtk ?? 0);
        TakeOffForgotten(player.equiped_skill, DBHelper.GetListDBSkill().Count, static namecode => DBHelper.GetDBSkillByNamecode(namecode) != null);
        TakeOffForgotten(player.equiped_pet, DBHelper.GetListDBPet().Count, static namecode => DBHelper.GetDBPetByNamecode(namecode) != null);

        void AddGear(EquipmentStatEffect effect)
        {
            atk_weapons.value += effect.ATK;
            hp_armor.value += effect.HP;
        }
    }

    /// <summary>What the game no longer has frees its place. A catalogue that could not be read says nothing about that.</summary>
    static void TakeOffForgotten(Dictionary<int, string> places, int catalogued, Func<string, bool> isKnown)
    {
        if (catalogued == 0) return;
        foreach ((int place, string namecode) in places)
            if (!isKnown(namecode)) places.Remove(place);
    }
}
