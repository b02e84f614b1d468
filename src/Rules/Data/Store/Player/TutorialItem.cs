namespace Velduran;

/// <summary>What the hero explains when it first lies on the ground.</summary>
enum TutorialItem { EXP, Bomb, Magnet, HealingPotion }
