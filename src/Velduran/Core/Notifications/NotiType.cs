namespace Velduran;

/// <summary>The reminders; a new one replaces the one that waits under its number.</summary>
enum NotiType
{
    Welcome = 1001, Day2, Day3, Day4, Day5, Day6, Day7,
    SilverChest = 1010, GoldenChest,
    Patrol = 1017, Graveyard, Research,
    DungeonBossRaid, DungeonGoldRush, DungeonBalrog, DungeonRescueOperation, DungeonTyrantDragon, DungeonFallenWarrior,
    MiniGameWhackAMole = 1031, MiniGameMonopoly, MiniGameTileConnect, MiniGameDizOzev,
}
