namespace Velduran;

/// <summary>How rare an item or hero is.</summary>
enum ItemRarity { Common, UnCommon, Rare, Epic, Legendary, Mythic, Exotic, SSS }

/// <summary>What a hero can wear or bring along. Names of gear types are written like this everywhere.</summary>
enum EquipmentType { weapon, helmet, gloves, armor, belt, boots, pet, skill }

enum HeroClass { None, Archer, Assassin, Warrior, Magician }
