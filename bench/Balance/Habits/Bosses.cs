namespace Velduran.Balance;

/// <summary>After a defeat lets the waves pay for about a minute, then calls the boss again.</summary>
sealed class Bosses() : Habit(GameFeature.StoryMode, Turn.Fight)
{
    const int CallsAgainAfter = 55;

    double? loopsSince;

    public override bool Look(Visit visit)
    {
        if (Battle.Mode is not StoryBattle) return false;
        loopsSince = Battle.m_LoopNormalWave ? loopsSince ?? visit.Seconds : null;
        if (Battle.END_GAME || !(visit.Seconds >= loopsSince + CallsAgainAfter)) return false;
        Battle.DoAttackBoss();
        visit.Diary.Used(GameFeature.Defeat);
        return true;
    }
}
