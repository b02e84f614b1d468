namespace Velduran.Balance;

/// <summary>Collects on coming and every quarter of an hour; the bonus first, since it grows with what waits.</summary>
sealed class Patrolling() : Habit(GameFeature.Patrol, Turn.Take)
{
    const int MinutesWorthIt = 15;

    public override bool Look(Visit visit)
    {
        if (DBHelper.GetPatrolLevel() < MinutesWorthIt) return false;
        Staff(DBHelper.PatrolPosts);
        PatrolUtils.ClaimBonus();
        return PatrolUtils.Collect().success > 0;
    }
}
