using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen on its way into the first level of a dungeon. It costs no key and pays nothing.</summary>
static class DungeonSample
{
    public static readonly Sample Sample = new("dungeon", () => Dungeons().Select(dungeon => dungeon.Mode.ToString()), Open);

    static Node Open(string page)
    {
        DungeonBattle dungeon = Dungeons().First(each => page == "" || each.Mode.ToString() == page);
        CallFuncDelay.CallFunc(0.1f, realtime: true, () => InGameBase.instance?.StartBattleDungeon(dungeon));
        return new SceneHome();
    }

    static DungeonBattle[] Dungeons() =>
        [new BossRaidBattle(1), new GoldRushBattle(1), new FallenWarriorBattle(1), new TyrantDragonBattle(1), new ChallengeBalrogBattle(1)];
}
