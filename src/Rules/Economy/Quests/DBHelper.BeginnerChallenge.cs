namespace Velduran;

/// <summary>The challenge of a new player's first weeks; its days are those of this device.</summary>
static partial class DBHelper
{
    static Challenge7Days Challenge => GetGameData()?.data?.challenge_7days ?? new();

    /// <summary>Today, if it lies ahead: with a foreign server nobody puts dates right.</summary>
    static DateTime FirstDayOfChallenge => Challenge.active_time.Date is var first && first < GameTime.Today ? first : GameTime.Today;

    public static List<DBChallengePeriod> Get7DaysChallengeData() => GetList<DBChallengePeriod>();
    public static List<DBChallengePeriodReward> Get7DaysChallengeRewardData() => GetList<DBChallengePeriodReward>();

    /// <summary>1 on the day on which it began.</summary>
    public static int GetCurrentDayChallenge() => (GameTime.Today - FirstDayOfChallenge).Days + 1;

    /// <summary>Moves its beginning so that today is this day.</summary>
    public static DateTime SetCurrentDayChallenge(int day) => Challenge.active_time = GameTime.Today.AddDays(1 - day);

    public static void ResetBeginnerChallenge()
    {
        GetGameData()?.data?.challenge_7days = new();
        Challenge7DaysUtils.RecordLoginChallenge(1);
    }

    public static bool IsInChallenge7Days() => !IsEndChallenge7Days();
    public static bool IsEndChallenge7Days() => GetCurrentDayChallenge() > GameConfigManager.CF_BEGINER_CHALLENGE_DAY;

    public static double GetChallengeTimeRemainInSeconds() =>
        IsInChallenge7Days() ? GameTime.SecondsTo(FirstDayOfChallenge.AddDays(GameConfigManager.CF_BEGINER_CHALLENGE_DAY)) : 0;

    public static double GetChallengeTimeRemainInMinutes() => GetChallengeTimeRemainInSeconds() / 60;

    public static int GetLevelUnlockBeginnerChallenge() => GetConfigInt("level_unlock_beginner_challenge", 1);

    /// <summary>For reports: it wants one token more than the claim does.</summary>
    public static bool IsChalllengeRewardComplete(DBChallengePeriodReward reward) => Challenge.challenge_token > reward.token_goal;

    public static int GetChallengeToken() => Challenge.challenge_token;
    public static int GetChallengeQuestPoint(string uid) => Challenge.GetChallengeQuestPoint(uid);
    public static bool IsChallengeQuestComplete(string quest_id) => Challenge.challenge_quest_completed.GetValueOrDefault(quest_id);
    public static bool IsChallengeQuestClaim(string quest_id) => Challenge.challenge_quest_claimed.GetValueOrDefault(quest_id);
    public static bool IsChallengeRewardClaim(int index) => Challenge.challenge_progress_claimed.GetValueOrDefault(index);
}
