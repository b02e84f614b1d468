/*
 * Checks how a part of a wave places its enemies and when it lets them appear. The first test has
 * the controller make them in one go outside a scene; the second puts it into a scene, where it
 * spawns by its own clock. Both gather the enemies through the spawn callback in the shared list.
 */
namespace Velduran.Tests;

public sealed class SpawnTests : StoryStage
{
    readonly List<EnemyController> enemies = [];

    [Fact]
    public void Groups_stand_side_by_side_and_appear_one_after_the_other()
    {
        // The empty group in the middle still counts: its number of 0 becomes one enemy and its
        // missing kind an orc1.
        var subwave = new EnemySubwaveModel
        {
            m_DeltaPos = 0.1f,
            m_ListGroupData =
            [
                new() { m_EnemyNamecode = EnemyNameCode.orc1, m_NumberEnemy = 3, m_DeltaPos = 0.3f, m_DelayTime = 1, m_DeltaTime = 0.5f },
                new() { m_EnemyNamecode = EnemyNameCode.None, m_NumberEnemy = 0 },
                new() { m_EnemyNamecode = EnemyNameCode.slime1, m_NumberEnemy = 2, m_DeltaPos = 0.5f, m_DeltaTime = 2 },
            ],
        };
        new EnemySubwaveController(subwave, WaveType.Boss) { m_EnemySpawnPos = new(10, 0), m_OnSpawnEnemy = enemies.Add }.GenarateListEnemies(stats => stats.m_HP = 7);

        Assert.Equal(["orc1", "orc1", "orc1", "orc1", "slime1", "slime1"], enemies.Select(enemy => $"{enemy.m_EnemyData.m_EnemyNameCode}"));
        // The first group ends at 10.6; its own gap of 0.3 and the 0.1 between groups lead to 11
        // for the next. The slimes follow at 11.1, with 0.5 between them.
        Assert.Equal([10, 10.3f, 10.6f, 11, 11.1f, 11.6f], enemies.Select(enemy => MathF.Round(enemy.Node.Position.X, 3)));
        Assert.All(enemies, enemy => Assert.Equal((EnemyRank.Boss, 7), (enemy.m_EnemyData.m_EnemyRank, enemy.m_HP)));
        Play(0.1f);
        // Looks at 0.1, 0.6, 1.1, 1.6 and 2.1 seconds. The first orcs come at 1, 1.5 and 2
        // seconds, the second slime at 2, and the two groups without a delay begin at once.
        foreach (string seen in new[] { "___xx_", "___xx_", "x__xx_", "xx_xx_", "xxxxxx" })
        {
            Assert.Equal(seen, string.Concat(enemies.Select(enemy => enemy.IS_ALIVE ? 'x' : '_')));
            Play(0.5f);
        }
    }

    [Theory]
    [InlineData(WaveType.Normal, true, 3)]
    [InlineData(WaveType.Normal, false, 0)]
    [InlineData(WaveType.Boss, false, 1)]
    internal void A_subwave_in_a_scene_keeps_its_own_time(WaveType kind, bool repeats, int coming)
    {
        var subwave = new EnemySubwaveController(new() { m_DelayTime = 1, m_DeltaTime = 0.4f, m_ListGroupData = [new()] }, kind) { m_OnSpawnEnemy = enemies.Add };
        Stage.Scene.Add(new Engine.Node { subwave });
        if (repeats) subwave.StartSpawn();
        else subwave.StartSpawnNonMob();
        Play(0.9f);
        Assert.Empty(enemies);
        Play(1);
        // By 1.9 seconds a repeating part has spawned at 1, 1.4 and 1.8. Without repeating only
        // the boss comes, and a normal part that sends nobody is finished at once.
        Assert.Equal((coming, coming == 0), (enemies.Count, subwave.CheckFinish()));
        enemies.ForEach(enemy => enemy.DoDie());
        Assert.True(subwave.CheckFinish());
        Play(2);
        // Two more seconds would have brought five more enemies, so a part found finished must
        // have stopped spawning.
        Assert.Equal((coming, repeats), (enemies.Count, subwave.IsGone));
    }
}
