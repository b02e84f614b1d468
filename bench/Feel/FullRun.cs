/*
 * Sets up a trial that goes on for as long as someone measures it. Fill makes the player, opens
 * the fight, starts the trial and adds this component, whose coroutine sends the extra monsters
 * once the battle runs. Meanwhile EveryFrame keeps both sides standing.
 */
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>A trial with twelve perks at double speed, against a dozen more monsters; nobody falls, so no choice stops it.</summary>
sealed class FullRun : Component
{
    const int Monsters = 12;

    public static void Fill(Stage stage)
    {
        RunSample.MakePlayer();
        Table.Fill(stage, crowded: false);
        RunSample.Play(RunSample.Trial, TestPerk.GrantTwelve);
        stage.Scene.Add(new Node("full run") { new FullRun() });
    }

    protected override void FirstFrame() => Start(SendMonsters());

    protected override void EveryFrame()
    {
        HeroModel hero = InGameManager.getInstance().m_Hero!.m_HeroDataCurrent;
        (hero.m_HP, hero.m_MaxHP) = (1e12, 1e12);
        // Repeated every frame, because monsters that come later have to be caught as well.
        foreach (EnemyController enemy in InGameBase.instance!.m_BattleController.listAliveEnemy) enemy.CAN_GET_DAM = false;
    }

    static IEnumerator<Wait> SendMonsters()
    {
        // The trial need not run yet in the first frame. The pattern also waits while there is no
        // battle, or one that is over.
        yield return Wait.Until(static () => InGameBase.instance?.m_BattleController is { Mode: RunBattle, END_GAME: false });
        var game = InGameManager.getInstance();
        game.IS_X2_SPEED = true;
        for (int i = 0; i < Monsters; i++)
        {
            EnemyModel stats = DBHelper.GetZombieModelByNameCode(nameof(EnemyNameCode.orc1))!;
            stats.m_HP = 1e12;
            // Puts them in a row ahead of the hero: with him at 2, the first stands at 7 and the
            // twelfth at 10.3.
            GamePrefabManager.getInstance().SpawnEnemy(stats, new(game.m_Hero!.Node.Position.X + 5 + i * 0.3f, 0));
        }
    }
}
