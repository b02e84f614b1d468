namespace Velduran;

// Takes over what the player has reached everywhere. Every screen that changes some of it calls its update here.
sealed partial class HeroMainStatModel
{
    /// <summary>Everything from the beginning, when a player comes.</summary>
    public void LoadAllStat()
    {
        UpdateMasteryStat(false);
        UpdateResearchStat(false);
        UpdateTalentStat(false);
        UpdateRelicStat(false);
        UpdateTraitStat(false);
        UpdateGlovesStat(false);
        UpdateHelmetStat(false);
        UpdateCollectionBookStat(false);
        UpdateAllStat();
    }

    /// <summary>After a change of heroes, or of several things at once.</summary>
    public void UpdateAllStat()
    {
        CalcStatEffect();
        CalcHeroPassive();
        UpdateStat(all);
    }

    /// <summary>Something new is owned. Before the stats are first loaded that is no news: it comes with all the rest.</summary>
    public void UpdateOwned()
    {
        if (hero_main_stat.Count > 0) UpdateAllStat();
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

    /// <summary>A pet was won or raised.</summary>
    public void UpdatePet() => UpdateSkill();

    public void UpdateMasteryStat(bool reload_all_stat) => Renew(MasteryUtils.ApplyMasteryStat, reload_all_stat, mastery_common, mastery_promotion);
    public void UpdateTalentStat(bool reload_all_stat) => Renew(UpgradeUtils.ApplyTalentStat, reload_all_stat, talent);
    public void UpdateResearchStat(bool reload_all_stat) => Renew(CastleResearchUtils.ApplyResearchStat, reload_all_stat, research);
    public void UpdateRelicStat(bool reload_all_stat) => Renew(RelicUtils.ApplyRelicStat, reload_all_stat);
    public void UpdateTraitStat(bool reload_all_stat) => Renew(TraitUtils.ApplyTraitStat, reload_all_stat, trait, trait_synergy);
    public void UpdateGlovesStat(bool reload_all_stat) => Renew(GlovesUtils.ApplyGlovesStat, reload_all_stat, gloves);
    public void UpdateHelmetStat(bool reload_all_stat) => Renew(HelmetUtils.ApplyHelmetStat, reload_all_stat, helmet);
    public void UpdateCollectionBookStat(bool reload_all_stat) =>
        Renew(CollectionBookUtils.ApplyCollectionBookStat, reload_all_stat, collection_book);

    void Renew(Action<HeroMainStatModel> apply, bool reload_all_stat, params ReadOnlySpan<StatSource> sources)
    {
        foreach (StatSource source in sources) source.Clear();
        apply(this);
        if (reload_all_stat) UpdateAllStat();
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
