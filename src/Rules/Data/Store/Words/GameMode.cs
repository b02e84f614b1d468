namespace Velduran;

/// <summary>The kinds of battle. A dungeon's configuration row bears the name.</summary>
enum GameMode { StoryMode, BossRaid, GoldRush, FallenWarrior, TyrantDragon, DungeonChallengeBalrog, DungeonRescueOperation }
