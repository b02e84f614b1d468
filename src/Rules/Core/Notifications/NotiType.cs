namespace Velduran;

/// <summary>The reminders; a new one replaces the one that waits under its number.</summary>
enum NotiType
{
    Default = 1000, Welcome, Day2, Day3, Day4, Day5, Day6, Day7, Day8,
    SummonGate, SilverChest, GoldenChest,
    EventMetal, EventToxic, EventWinter, EventThermal, EventBoss,
    Patrol, Graveyard, Research,
    DungeonBossRaid, DungeonGoldRush, DungeonBalrog, DungeonRescueOperation, DungeonTyrantDragon, DungeonFallenWarrior,
    MiniGameWhackAMole = 1031, MiniGameMonopoly, MiniGameTileConnect, MiniGameDizOzev,
}
