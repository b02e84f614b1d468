namespace Velduran;

/// <summary>The keys that open chests, dungeons and event worlds. Names in tables and saved progress.</summary>
enum KeyKind
{
    gold, silver, wood, special, hero_shard,
    BossRaid, GoldRush, FallenWarrior, TyrantDragon, DungeonChallengeBalrog,
    ekey0, ekey1, ekey2, ekey3,
}
