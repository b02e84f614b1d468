/*
 * Prints how many bytes a battle allocates on the current thread, first for the hero alone, then
 * with four enemies, then with STAND_STILL set. It asserts nothing, so the numbers have to be read
 * in the test output. The scene carries over from one measurement to the next.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using Xunit.Abstractions;
namespace Velduran.Tests;
public sealed class AllocProbe(ITestOutputHelper output)
{
    [Fact]
    public void Probe()
    {
        using var session = new TemporarySession();
        Stage stage = GameSession.Current.Stage;
        var game = InGameManager.getInstance();
        var hero = new HeroController(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1e9, m_Dmg = 100, m_TripleShotChance = 1 });
        game.m_Hero = hero;
        stage.Scene.Add(hero.Node);
        Measure("hero alone");
        for (int i = 0; i < 4; i++)
            GamePrefabManager.getInstance().SpawnEnemy(new() { m_EnemyNameCode = EnemyNameCode.orc1, m_HP = 1e9, m_ATK = 40, m_CoolDownATK = 1, m_EnemyAtkType = i % 2 == 0 ? EnemyAttackType.Melee : EnemyAttackType.Gunner }, hero.Node.Position + new Vector2(2 + i, 0));
        // Ten seconds pass unmeasured, so that the cost of starting the fight stays out of its
        // figures.
        for (int i = 0; i < 500; i++) stage.Advance(0.02f);
        Measure("fight");
        game.STAND_STILL = true;
        Measure("enemies alone");
        void Measure(string what)
        { for (int k = 0; k < 3; k++) {
            // 500 steps of 0.02 s make the 10 s in the message; three rounds show whether the
            // figure settles.
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 500; i++) stage.Advance(0.02f);
            output.WriteLine($"{what}: {GC.GetAllocatedBytesForCurrentThread() - before} bytes in 10 s");
        } }
    }
}
