/*
 * Numbers the rewards from gold = 0, with no member for nothing, so an unset value reads as gold.
 * New ones go at the end, or stored rewards would change their kind; a renamed one no longer
 * matches its reward lines.
 */
namespace Velduran;

/// <summary>Everything that a reward can pay. Reward lines hold the name, stored rewards the number.</summary>
enum RewardType
{
    gold, exp, ruby, shard, hero, hero_material, hero_upgrade, research_material, graveyard_shovel, graveyard_sword,
    graveyard_TNT, relic_material, trait_material, gloves_material, equipment, chest, material, token, arena_token,
    arena_ticket, arena_point, bp_token, key, skin, challenge_token, gacha_box, daily_quest_token, weekly_quest_token,
    season_event_token, summon_box, large_summon_box, mega_summon_box, orange_shining_box, hard_token, mini_event_token,
    gloves, alchemy_fragment, luminous, hero_stone, mastery_point_common, mastery_point_promotion, helmet,
    helmet_material, helmet_summon_material, summon_box_gear, summon_box_pet, summon_box_skill, remove_ads,
    skip_ads_token,
}
