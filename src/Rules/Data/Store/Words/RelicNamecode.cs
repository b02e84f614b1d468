namespace Velduran;

/// <summary>Every relic there is; tables, saved progress and pictures hold the name.</summary>
[NameOf(typeof(DBRelic))]
enum RelicNamecode
{
    priest_mask, warrior_mask, bonded_mask, demons_mask, thundercaller_stick, feathers, dragon_ring, amber_stone,
    metamorphic_crystal, blessed_dew, egg_snowflake, magic_box, fire_book, summoning_book, healing_book, sage_book,
    coin_statue, energy_statue, stellar_statue, time_statue, spirit_necklace, ancient_necklace, shield_necklace,
    crimson_necklace, dark_dragon_scale, elder_dragon_scale, fire_dragon_scale, ice_dragon_scale,
}
