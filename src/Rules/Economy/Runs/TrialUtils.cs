namespace Velduran;

enum TrialState { Locked, Open, Won, Claimed }

/// <summary>Which trials there are, and how far the player is with each.</summary>
static class TrialUtils
{
    const int MostWorlds = 25;

    static readonly string[] difficulties = ["easy", "normal", "hard"];

    /// <summary>No trial waits for the one before it, until the game ends.</summary>
    public static ref bool TEST_CHALLENGE_MODE => ref GameSession.Current.Get<Tester>().UnlocksAll;

    /// <summary>Those that the player has left behind, up to the first one without trials.</summary>
    public static IEnumerable<int> Worlds =>
        Enumerable.Range(1, Math.Clamp(UserData.GetBestWorld() - 1, 0, MostWorlds)).TakeWhile(static world => DBHelper.GetlistChallengeByChapter(world).Count > 0);

    public static IEnumerable<DBChallengeMode> Listed => Worlds.SelectMany(DBHelper.GetlistChallengeByChapter);

    public static bool HasPrizeWaiting() => Listed.Any(CanClaim);

    public static bool CanClaim(DBChallengeMode trial) => StateOf(trial) == TrialState.Won && OfflineLogic.Pays(trial.rewards, $"trial {trial.index}");

    /// <summary>Names its text and its strength in the configuration.</summary>
    public static string DifficultyOf(int number) => difficulties[Math.Clamp(number, 1, difficulties.Length) - 1];

    public static TrialState StateOf(DBChallengeMode trial) => MissionOf(trial.world, trial.number) switch
    {
        { m_IsComplete: > 0, m_IsClaimed: > 0 } => TrialState.Claimed,
        { m_IsComplete: > 0 } => TrialState.Won,
        _ => trial.number == 1 || TEST_CHALLENGE_MODE || MissionOf(trial.world, trial.number - 1) is { m_IsComplete: > 0 } ? TrialState.Open : TrialState.Locked,
    };

    static PlayerChallengeMission? MissionOf(int world, int number) => DBHelper.GetGameData()?.data?.GetChallengeMission(world, number);

    sealed class Tester
    {
        public bool UnlocksAll;
    }
}
