namespace Velduran;

/// <summary>How rare an item or hero is.</summary>
enum ItemRarity { Common, UnCommon, Rare, Epic, Legendary, Mythic, Exotic, SSS }

/// <summary>The grades of traits.</summary>
enum ItemRank { F, E, D, C, B, A, S, SS, SSS }

/// <summary>What a hero can wear or bring along. Names of gear types are written like this everywhere.</summary>
enum EquipmentType { weapon, helmet, gloves, armor, belt, boots, pet, skill }

enum HeroClass { None, Archer, Assassin, Warrior, Magician }
