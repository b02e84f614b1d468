/*
 * Steps the running story battle from chapter to chapter and stops at the first one that goes
 * wrong. Before each chapter it asks the tables what should follow, advances the stage until the
 * battle's mode changes, and compares the new mode with that answer. The end of the story is
 * reached when the tables give the same chapter number again. The outcome is printed in either
 * case.
 */
using System.Diagnostics;
using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Sends a hero whom nobody can stop through all chapters: finds one that does not end, is left out or cannot be reached.</summary>
static class Walk
{
    const int LongestChapter = 120;

    /// <summary>False when it does not reach the end.</summary>
    public static bool ThroughTheStory(Stage stage)
    {
        BattleController battle = InGameBase.instance!.m_BattleController;
        var time = Stopwatch.StartNew();
        var kinds = new HashSet<EnemyNameCode>();
        for (int chapters = 1; ; chapters++)
        {
            var here = (StoryBattle)battle.Mode;
            StoryModeChapterData next = DBHelper.GetNextStoryChapter(here.World, here.Level, here.Chapter);
            if (next.chapter == here.Chapter)
            {
                Console.WriteLine($"{chapters} chapters with {kinds.Count} kinds of monsters: {stage.Clock.Now / 3600:0.0} hours in {time.Elapsed.TotalSeconds:0} s.");
                return true;
            }
            double begun = stage.Clock.Now;
            while (battle.Mode == here)
            {
                if (stage.Clock.Now > begun + LongestChapter) return Fail($"{here} does not end; there are {string.Join(", ", battle.listAliveEnemy)}.");
                HeroModel hero = battle.hero.m_HeroDataCurrent;
                // Set again before each step, on whichever hero is current then, so damage never
                // adds up over a chapter.
                hero.m_HP = hero.m_MaxHP = hero.m_Dmg = 1e300;
                foreach (EnemyController enemy in battle.listAliveEnemy) kinds.Add(enemy.m_EnemyData.m_EnemyNameCode);
                stage.Advance(Clock.StepLength);
            }
            // Compared by their texts, because the battle built here is another object than the
            // running one. A chapter that was left out shows as a different text.
            if ($"{battle.Mode}" != $"{new StoryBattle(next)}") return Fail($"After {here} comes {battle.Mode}.");
        }
    }

    static bool Fail(string fault)
    {
        Console.WriteLine(fault);
        return false;
    }
}
