/*
 * Lists the pets and, separately, their classes, both with None as the default 0. As pets are
 * stored by name, renaming one cuts it off from its rows, saves and pictures.
 */
namespace Velduran;

/// <summary>Every pet there is; tables, saved progress and pictures hold the name.</summary>
enum PetNameCode
{
    None, white_chicken, green_chicken, brown_chicken, yellow_chicken, red_cat, blue_cat, brown_snail, brown_fish,
    green_fish, brown_frog, green_frog, blue_frog, purple_frog, brown_snake, green_snake, blue_snake, bat, blue_bird,
    silver_wolf, eagle, fire_drake, frost_drake, poison_dragon, fire_dragon, ice_dragon, fox, pterodactyl, triceratops,
    sir_cat, tyrannosaurus_rex, little_panda, komodo3, golden_monkey, fire_bird, nine_tailed_fox, phoenix, fire_monkey,
    big_panda, snow_goblin, dark_drake,
}

/// <summary>
/// A pet's name need not contain its class: eagle matches none of these.
/// </summary>
enum PetClass
{
    None, Chicken, Cat, Bird, Fish, Snail, Frog, Bat, Snake, Wolf, Dragon, Dinosaur, Panda, Goblin, Monkey, Fox, Crab,
}
