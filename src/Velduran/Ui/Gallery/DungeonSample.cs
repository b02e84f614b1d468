using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen on its way into the first level of a dungeon: "--open dungeon/GoldRush". It costs no key and pays nothing.</summary>
static class DungeonSample
{
    /// <param name="name">A <see cref="GameMode"/>; the boss raid if empty.</param>
    public static Node Open(string name)
    {
        DungeonBattle[] all = [new BossRaidBattle(1), new GoldRushBattle(1), new FallenWarriorBattle(1), new TyrantDragonBattle(1), new ChallengeBalrogBattle(1)];
        DungeonBattle dungeon = Array.Find(all, each => each.Mode == Word.Of<GameMode>(name)) ?? all[0];
        CallFuncDelay.CallFunc(0.1f, realtime: true, () => InGameBase.instance?.StartBattleDungeon(dungeon));
        return new SceneHome();
    }
}
