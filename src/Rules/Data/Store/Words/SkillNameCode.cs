namespace Velduran;

/// <summary>Every skill of the skill bar; tables, saved progress and pictures hold the name.</summary>
enum SkillNameCode
{
    None, axe, magic_coin, meteorite, fury, magic_ball, lightning_strike, death_calls, sun_flower, bat_army,
    comet_shower, eagle_hugs_bomb, explosion_trap, checkmate, emperor_eyes, burn, piercing_arrow, apocalyptic_tempest,
    ultimate_rainbow, winter_verflow, the_light_of_justice, death_planets, light_comes_from_dust, devil_diablo,
    heart_of_hope,
}
