/*
 * Builds the hero's stats out of small value holders. Field initialisers create the single parts,
 * and the constructor then hands those same objects to the totals that count them and, for many,
 * also to a StatSource, through which one system of the game clears and refills its parts by stat.
 * As the objects are shared, what is written through a source lands in the very part that the
 * total was given. Renew, CalcHeroPassive and CalcStatEffect write parts first and let UpdateStat
 * follow, because totals that are read as stored would otherwise lag behind.
 */
using static Velduran.HeroMainStat;
using static Velduran.MainStatCalcType;

namespace Velduran;

// What every stat is made of. A source that stands under two stats raises both.
sealed partial class HeroMainStatModel
{
    /// <summary>
    /// CalcStatEffect overwrites atk_weapons, atk_skills, atk_pets and atk_relic_ancient_necklace
    /// from what the player owns and wears, so a value put there by other code is lost with its
    /// next run. No StatSource holds atk_favour, atk_adv_atk or vipBonusATK: Renew clears none of
    /// them, and they keep their value until something writes them again.
    /// </summary>
    public readonly MainStatModel
        atk_base = new(), atk_hero_level = new(), atk_weapons = new(), atk_helmet = new(), atk_skills = new(), atk_pets = new(),
        atk_mastery_common = new(), atk_mastery_promotion = new(), atk_research = new(), atk_favour = new(), atk_adv_atk = new(),
        atk_hero_passive = new(), atk_relic = new(), atk_relic_crimson_necklace = new(), atk_relic_elder_dragon_scale = new(),
        atk_relic_ancient_necklace = new(), atk_trait = new(), atk_trait_synergy = new(), atk_gloves = new(),
        atk_collection_book = new(), vipBonusATK = new();

    /// <summary>
    /// One hp_armor serves both maximum health and recovery, which is why UpdateEquipment updates
    /// HP and HPRecovery together. A piece of gear with an owned effect of 0.02 HP and an equipped
    /// effect of 0.1 leaves 0.12 here while it is worn, and both totals are given that part.
    /// </summary>
    public readonly MainStatModel
        hp_base = new(), hp_armor = new(), hp_helmet = new(), hp_hero_passive = new(), hp_mastery_common = new(),
        hp_mastery_promotion = new(), hp_research = new(), hp_relic = new(), hp_relic_healing_book = new(),
        hp_relic_spirit_necklace = new(), hp_relic_dark_dragon_scale = new(), hp_trait = new(), hp_trait_synergy = new(),
        hp_gloves = new(), hp_collection_book = new(), vipBonusHP = new(),
        hp_recovery_base = new(), hp_recovery_percent_trait_synergy = new();

    /// <summary>
    /// The two fury parts and ASPD_relic_energy_statue stand in no StatSource and not in
    /// worn_relics either, so whatever raises them also has to set them back.
    /// </summary>
    public readonly MainStatModel
        ASPD_base = new(), ASPD_skill_fury = new(), ASPD_dracula_fury = new(), ASPD_mastery_common = new(),
        ASPD_relic_energy_statue = new(), ASPD_collection_book = new(),
        crit_dmg_base = new(), crit_dmg_hero_passive = new(), crit_dmg_relic_fire_dragon_scale = new(), crit_dmg_trait = new(),
        crit_dmg_trait_synergy = new(), crit_dmg_gloves = new(), crit_dmg_helmet = new(), crit_dmg_collection_book = new(),
        boss_dmg_collection_book = new();

    /// <summary>
    /// Only pet_ASPD_base gets its value right here; the other parts start with what MainStatModel
    /// gives them and are filled later.
    /// </summary>
    public readonly MainStatModel
        skill_dmg_hero_passive = new(), skill_dmg_gloves = new(), skill_dmg_trait = new(), skill_dmg_helmet = new(),
        skill_cd_reduce_favour = new(), skill_cd_reduce_relic_time_statue = new(), skill_cd_reduce_helmet = new(), skillCooldown = new(),
        pet_dmg_trait = new(), pet_dmg_relic_metamorphic_crytal = new(), pet_dmg_helmet = new(),
        pet_ASPD_base = new() { value = 1 }, pet_ASPD_relic_feathers = new(), pet_ASPD_collection_book = new();

    public readonly MainStatModel gold_obtain_trait = new(), gold_obtain_helmet = new(), movement_speed_helmet = new(), evasion_rate_helmet = new();

    /// <summary>
    /// These four are filled through the research source, under stats with other names:
    /// AdditionMaxShovel, for example, leads to the shovel limit. Each is the sole part of its
    /// total.
    /// </summary>
    public readonly MainStatModel graveyard_shovel_limit_research = new(), graveyard_shovel_charge_spd_research = new(),
        graveyard_soul_obtain_research = new(), research_spd_research = new();

    /// <summary>
    /// No total below lists crit_chance_talent, unlike the other talents: the talent source clears
    /// and fills it, but a reader of the critical chance has to take it from here.
    /// </summary>
    public readonly MainStatModel atk_talent = new(), hp_talent = new(), hp_recovery_talent = new(), ASPD_talent = new(), crit_chance_talent = new(),
        crit_dmg_talent = new(), skill_dmg_talent = new(), pet_dmg_talent = new(), movement_speed_talent = new(), gold_obtain_talent = new();

    /// <summary>Some are read as they are; those are as new as the last update of their stat.</summary>
    public readonly MainStatModel atk_total, hp_total, hp_recovery_percent_total, hp_recovery_total, ASPD_total, crit_dmg_total,
        skill_dmg_total, skill_cd_reduce_total, pet_dmg_total, pet_ASPD_total, boss_dmg_total, graveyard_shovel_limit_total,
        graveyard_shovel_charge_spd_total, graveyard_soul_obtain_total, research_spd_total, gold_obtain_total, movement_speed_total,
        evasion_rate_total;

    /// <summary>
    /// Each groups the parts of one system by stat. A new part needs an entry here, or Renew leaves
    /// its old value standing when the system is applied again, and an entry in a total, or its
    /// value is stored without counting there.
    /// </summary>
    public readonly StatSource hero_passive, mastery_common, mastery_promotion, research, trait, trait_synergy, gloves, helmet,
        collection_book, talent;

    /// <summary>The relics that raise a stat while they are worn.</summary>
    public readonly Dictionary<RelicNamecode, MainStatModel> worn_relics;

    /// <summary>
    /// The parts exist already when this body runs, since field initialisers come first. The
    /// totals, sources and worn_relics are assigned only here.
    /// </summary>
    public HeroMainStatModel()
    {
        atk_total = new(multiple, atk_base, atk_hero_level, atk_weapons, atk_helmet, atk_skills, atk_pets, atk_mastery_common,
            atk_mastery_promotion, atk_research, atk_favour, atk_adv_atk, atk_hero_passive, atk_relic, atk_relic_crimson_necklace,
            atk_relic_elder_dragon_scale, atk_relic_ancient_necklace, atk_trait, atk_trait_synergy, atk_gloves, atk_collection_book,
            atk_talent, vipBonusATK);
        hp_total = new(multiple, hp_base, hp_armor, hp_helmet, hp_hero_passive, hp_mastery_common, hp_mastery_promotion, hp_research,
            hp_relic, hp_relic_healing_book, hp_relic_spirit_necklace, hp_relic_dark_dragon_scale, hp_trait, hp_trait_synergy,
            hp_gloves, hp_collection_book, hp_talent, vipBonusHP);
        // Most parts are the health parts themselves, so mastery, research, traits and gloves that
        // raise HP speed up recovery too. The helmet, hero passives, talents, VIP bonus and the
        // separately named relics are left out and count for health only.
        hp_recovery_percent_total = new(additive, hp_recovery_percent_trait_synergy, hp_armor, hp_mastery_common, hp_mastery_promotion,
            hp_research, hp_relic, hp_trait, hp_trait_synergy, hp_gloves, hp_collection_book);
        // A total that has another total as a part: hp_recovery_percent_total must be assigned
        // before this line, or null would be passed, and its value has to be renewed before this
        // one is calculated from it.
        hp_recovery_total = new(multiple, hp_recovery_base, hp_recovery_percent_total, hp_recovery_talent);
        ASPD_total = new(multiple, ASPD_base, ASPD_skill_fury, ASPD_dracula_fury, ASPD_mastery_common, ASPD_relic_energy_statue,
            ASPD_collection_book, ASPD_talent);
        crit_dmg_total = new(multiple, crit_dmg_base, crit_dmg_hero_passive, crit_dmg_relic_fire_dragon_scale, crit_dmg_trait,
            crit_dmg_trait_synergy, crit_dmg_gloves, crit_dmg_helmet, crit_dmg_collection_book, crit_dmg_talent);
        skill_dmg_total = new(multiple_of_largest, skill_dmg_hero_passive, skill_dmg_gloves, skill_dmg_trait, skill_dmg_helmet, skill_dmg_talent);
        skill_cd_reduce_total = new(multiple_of_largest, skill_cd_reduce_favour, skill_cd_reduce_relic_time_statue, skill_cd_reduce_helmet,
            skillCooldown);
        pet_dmg_total = new(multiple_of_largest, pet_dmg_trait, pet_dmg_relic_metamorphic_crytal, pet_dmg_helmet, pet_dmg_talent);
        pet_ASPD_total = new(multiple, pet_ASPD_base, pet_ASPD_relic_feathers, pet_ASPD_collection_book);
        boss_dmg_total = new(multiple_of_largest, boss_dmg_collection_book);
        gold_obtain_total = new(additive, gold_obtain_trait, gold_obtain_helmet, gold_obtain_talent);
        movement_speed_total = new(additive, movement_speed_helmet, movement_speed_talent);
        evasion_rate_total = new(additive, evasion_rate_helmet);
        graveyard_shovel_limit_total = new(additive, graveyard_shovel_limit_research);
        graveyard_shovel_charge_spd_total = new(additive, graveyard_shovel_charge_spd_research);
        graveyard_soul_obtain_total = new(additive, graveyard_soul_obtain_research);
        research_spd_total = new(additive, research_spd_research);

        // Refilled by CalcHeroPassive within UpdateAllStat, not by Renew. UpdateEquipment and
        // UpdateSkill therefore leave these parts alone, and a change of heroes needs
        // UpdateAllStat.
        hero_passive = new((ATK, atk_hero_passive), (HP, hp_hero_passive), (CritDmg, crit_dmg_hero_passive), (SkillDmg, skill_dmg_hero_passive));
        mastery_common = new((ATK, atk_mastery_common), (HP, hp_mastery_common), (ASPD, ASPD_mastery_common));
        mastery_promotion = new((ATK, atk_mastery_promotion), (HP, hp_mastery_promotion));
        research = new((ATK, atk_research), (HP, hp_research), (AdditionMaxShovel, graveyard_shovel_limit_research),
            (ShovelRecharge, graveyard_shovel_charge_spd_research), (ResearchMaterialGain, graveyard_soul_obtain_research),
            (ResearchSpeed, research_spd_research));
        trait = new((ATK, atk_trait), (HP, hp_trait), (CritDmg, crit_dmg_trait), (PetDmg, pet_dmg_trait), (SkillDmg, skill_dmg_trait),
            (GoldObtain, gold_obtain_trait));
        // HP and HPRecoveryPercent go to different parts. The first counts for health and for the
        // recovery percentage, the second for the percentage alone.
        trait_synergy = new((ATK, atk_trait_synergy), (HP, hp_trait_synergy), (CritDmg, crit_dmg_trait_synergy),
            (HPRecoveryPercent, hp_recovery_percent_trait_synergy));
        gloves = new((ATK, atk_gloves), (HP, hp_gloves), (CritDmg, crit_dmg_gloves), (SkillDmg, skill_dmg_gloves));
        helmet = new((ATK, atk_helmet), (HP, hp_helmet), (CritDmg, crit_dmg_helmet), (SkillCooldown, skill_cd_reduce_helmet),
            (PetDmg, pet_dmg_helmet), (SkillDmg, skill_dmg_helmet), (GoldObtain, gold_obtain_helmet), (MovementSpeed, movement_speed_helmet),
            (EvasionRate, evasion_rate_helmet));
        collection_book = new((ATK, atk_collection_book), (HP, hp_collection_book), (ASPD, ASPD_collection_book),
            (CritDmg, crit_dmg_collection_book), (PetATKSpeed, pet_ASPD_collection_book), (BossDmg, boss_dmg_collection_book));
        // HPRecovery leads to a part of hp_recovery_total itself, not of the percentage within it.
        talent = new((ATK, atk_talent), (HP, hp_talent), (HPRecovery, hp_recovery_talent), (ASPD, ASPD_talent), (CritChance, crit_chance_talent),
            (CritDmg, crit_dmg_talent), (SkillDmg, skill_dmg_talent), (PetDmg, pet_dmg_talent), (MovementSpeed, movement_speed_talent),
            (GoldObtain, gold_obtain_talent));

        // Maps a relic to the part it raises, so that code can go by namecode. UpdateRelicStat
        // passes no source to Renew, so these parts are not cleared before the relics are applied.
        // The ancient necklace, energy statue and feathers have parts but no entry: the indexer
        // throws for them, so look up an arbitrary relic with TryGetValue.
        worn_relics = new()
        {
            [RelicNamecode.metamorphic_crystal] = pet_dmg_relic_metamorphic_crytal,
            [RelicNamecode.healing_book] = hp_relic_healing_book,
            [RelicNamecode.time_statue] = skill_cd_reduce_relic_time_statue,
            [RelicNamecode.spirit_necklace] = hp_relic_spirit_necklace,
            [RelicNamecode.crimson_necklace] = atk_relic_crimson_necklace,
            [RelicNamecode.dark_dragon_scale] = hp_relic_dark_dragon_scale,
            [RelicNamecode.elder_dragon_scale] = atk_relic_elder_dragon_scale,
            [RelicNamecode.fire_dragon_scale] = crit_dmg_relic_fire_dragon_scale,
        };
    }
}
