namespace Velduran;

/// <summary>Counts the time that the hero fights in each world of the story, for its chests.</summary>
sealed class BattleWorlds(BattleController battle) : IBattleListener
{
    double countedUntil;

    public void BattleStarted() => countedUntil = battle.Clock.Now;

    public void SubwaveBeaten() => Count();

    public void BattleWon() => Count();

    public void BattleLost(string reason) => Count();

    void Count()
    {
        int seconds = (int)(battle.Clock.Now - countedUntil);
        countedUntil += seconds;
        if (battle.Mode is StoryBattle story) WorldUtils.RecordSeconds(story.World, seconds);
    }
}
