namespace Velduran;

/// <summary>What a line of a reward box can hold, beside the names of gear and of other boxes.</summary>
enum BoxItem
{
    Gold, Ruby, HeroMaterial, HeroUpgrade, ResearchMaterial, RelicMaterial, TraitMaterial, SeasonEventToken,
    GraveyardSword, GraveyardShovel, GraveyardTNT, SummonBox, LargeSummonBox, MegaSummonBox, RemoveAds, SkipAdsToken,
    KeyGold, KeySilver, KeyWood, EKey0, EKey1, EKey2, EKey3, Key, Material, Component, Hero,
    ShardWeapon, ShardArmor, ShardSkill, ShardPet, Skin, Armor, Gear, Equipment,
    AdBoostReward,
}
