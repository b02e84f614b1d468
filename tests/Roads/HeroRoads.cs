/*
 * Checks that heroes, gear, skills, pets, relics, research and the castle can be improved by
 * tapping from the home screen, and that both price and gain reach the player's files. The theory
 * takes a name from Names, looks its Road up in All and gives it to the inherited Follow. Where
 * the late player is not ready for a road, Before prepares him; it runs on the finished record,
 * before the clock moves on and the game opens. MapTests draws on All as well, for features and
 * for places.
 */
using static Velduran.GameFeature;

namespace Velduran.Tests;

/// <summary>Whatever makes heroes stronger, and the castle.</summary>
public sealed class HeroRoads : RoadTest
{
    /// <summary>
    /// Before belongs to the preparation: Follow takes its first reading only after the game has
    /// opened, so the material that LevelUp uses for the promotion is not mistaken for a change
    /// made by the road. All changes of a road must hold together, so learning mastery needs fewer
    /// points and a higher level. Worn things are compared with a star, because a uid that is no
    /// number would count as 0 on both sides and a plus could not see it. The helmet is summoned on
    /// the way, and the road then goes back through the loadout to put it on.
    /// </summary>
    internal static readonly Dictionary<string, Road> All = new()
    {
        ["raise the hero"] = new("Home_BtnLoadout > TabNameLoadoutHero > btnLevelUp", "+level -hero_material", Loadout, HeroLevelup),
        ["promote the hero"] = new("Home_BtnLoadout > TabNameLoadoutHero > btnEvolve", "-hero_upgrade +gold_spent", HeroPromotion)
        {
            Before = static _ => HeroUtils.LevelUp(DBHelper.GetCurrentHero()!, material: 3000), // as far as it goes without
        },
        ["send another hero"] = new("Home_BtnLoadout > Loadout_BtnHeroes > ItemHeroNinja > btnEquip", "*current_hero_name_code"),
        ["wear another outfit"] = new("Home_BtnLoadout > Loadout_BtnOutfit > ItemHeroSkinSkin_Knight_Gold > btnWear", "*skins.Knight"),
        ["raise weapons"] = new("Home_BtnLoadout > Loadout_BtnWeapon > BtnEnhanceAllweapon", "+list_owned_equipment.old_sword_1 -shard_equipment.old_sword_1", Weapon),
        ["change armor"] = new("Home_BtnLoadout > Loadout_BtnArmor > armorSlotItem1 > Armor_BtnEquip", "*equipped_equipemnt.armor", Armor),
        ["raise skills"] = new("Home_BtnLoadout > TabNameLoadoutSkill > BtnEnhanceAllSkill", "+list_owned_skill.axe", Skill),
        ["use another skill"] = new("Home_BtnLoadout > TabNameLoadoutSkill > SkillSlotItem0 > SkillStat_BtnEquip > SkillSlotItem10 > SkillStat_BtnEquip", "*equiped_skill.2", Skill1, Skill2, Skill3, Skill4, Skill5, Skill6),
        ["raise pets"] = new("Home_BtnPet > BtnEnhanceAllPet", "+list_owned_pet.fox", GameFeature.Pet),
        ["take another pet along"] = new("Home_BtnPet > PetSlotItem0 > PetStat_BtnEquip > PetSlotItem10 > PetStat_BtnEquip", "*equiped_pet.4", Pet1, Pet2, Pet3, Pet4, Pet5),
        ["learn mastery"] = new("Home_BtnLoadout > TabNameLoadoutMastery > Mastery_BtnEnhance", "-mastery_point_common +mastery_level.common_0", Mastery),
        ["summon a relic"] = new("Home_BtnLoadout > TabNameLoadoutRelic > Relic_BtnSummon", "-relic_material", Relic),
        ["change traits"] = new("Home_BtnLoadout > TabNameLoadoutTrait > Trait_BtnChange", "-trait_material *equipped_trait.0", Trait),
        ["put on a helmet"] = new("Home_BtnLoadout > Loadout_BtnHelmet > Helmet_BtnSummon > Shop_BtnSummonHelmet11 > btnClose > Home_BtnLoadout > Loadout_BtnHelmet > BtnSelectHelmet0 > Helmet_BtnEquip", "-helmet_summon_material *equipped_helmet_uid", Helmet, SummonHelmet),
        ["put on gloves"] = new("Home_BtnLoadout > Loadout_BtnGloves > BtnSelectGloves0 > Gloves_BtnEquip", "*equipped_gloves_uid", Gloves),
        ["learn a talent"] = new("btnMenu > btnTalent > Talent_BtnUpgrade", "+gold_spent +game_achievement_record.quests.UpgradeTalent"),
        ["raise a set of the book"] = new("btnMenu > btnCollectionBook > BtnEnhance_kitchen_arsenal", "+list_collection_book.kitchen_arsenal", CollectionBook),
        ["do research"] = new("Home_BtnCastle > Castle_BtnResearch > Research_BtnStart > Research_BtnSkip", "-research_material +research_level.ImprovedCooking", Castle, Research),
        ["dig up a grave"] = new("Home_BtnCastle > Castle_BtnGraveyard > GraveyardItem0", "+graveyard_total_mined -graveyard_shovel", Graveyard)
        {
            Before = static _ => GraveyardRuleTests.Lay(""), // a grave may hold more shovels than it takes
        },
        ["have graves dug"] = new("Home_BtnCastle > Castle_BtnGraveyard > btnQuickMining", "+graveyard_total_mined", GraveyardQuickMining),
        ["cook essences"] = new("Home_BtnCastle > Castle_BtnAlchemy > TabNameAlchemyFragment > btnCraft10", "-hero_stone"),
        ["trade with the alchemist"] = new("Home_BtnCastle > Castle_BtnAlchemy > BtnAlchemyShopItem0", "-luminous +alchemy_daily_shop[0].is_sold", Alchemy),
    };

    /// <summary>
    /// Read anew from All at each call, so a road added to the table becomes a case without further
    /// work.
    /// </summary>
    public static TheoryData<string> Names => [.. All.Keys];

    /// <summary>
    /// A step that cannot be tapped fails inside Follow with the reason, before the files are
    /// compared.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_road_ends_in_the_players_files(string name) => Follow(All[name]);
}
