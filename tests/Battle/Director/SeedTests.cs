/*
 * Checks that the seed of the dice alone decides how a battle goes. Fight plays one story battle
 * for a fixed number of equal steps in a session of its own and writes down places and life of the
 * living enemies; the test compares two runs with the same seed and one with another.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SeedTests
{
    [Fact]
    public void A_seed_repeats_a_battle_to_the_last_hit()
    {
        List<string> battle = Fight(seed: 1);
        Assert.Equal(battle, Fight(seed: 1));
        Assert.NotEqual(battle, Fight(seed: 2));
    }

    /// <summary>Where the monsters stand and what life they have left, second by second.</summary>
    static List<string> Fight(int seed)
    {
        using var session = new TemporarySession();
        // The dice are fixed before the data and the scene are made, so that whatever these draw
        // is repeated too.
        Dice.Fix(seed);
        OfflineMgr.InitData("").data!.current_story_mode_chapter.SaveStoryModeChapter(1, 1, 4, false, false);
        Stage stage = GameSession.Current.Stage;
        stage.Open(BattleScene.Build());
        stage.Advance(Clock.StepLength);
        BattleController battle = InGameBase.instance!.m_BattleController;
        // Half of the hits become critical, which makes the dice matter for the life that is left.
        // The chance is set in the base values and in the current ones.
        battle.hero.m_HeroData.m_CritChance = battle.hero.m_HeroDataCurrent.m_CritChance = 0.5f;

        List<string> seen = [];
        for (int step = 0; step < 1000; step++)
        {
            stage.Advance(Clock.StepLength);
            // One look in 50 steps, 20 in all.
            if (step % 50 == 0) seen.AddRange(battle.listAliveEnemy.Select(static enemy => $"{enemy.Node.Position} {enemy.m_HP}"));
        }
        return seen;
    }
}
