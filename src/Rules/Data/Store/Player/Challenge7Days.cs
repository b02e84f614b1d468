/*
 * Holds a player's challenge progress as plain values that callers set and read; nothing here
 * counts up or pays out. Tasks are keyed by uid, progress rewards and login days by number, and a
 * key that was never set is simply missing.
 */
namespace Velduran;

/// <summary>The challenge of a new player's first weeks: progress per task, by the task's uid.</summary>
sealed class Challenge7Days
{
    public DateTime active_time = GameTime.Today;
    public int challenge_token;
    public Dictionary<string, int> challenge_quest_point = [];
    public Dictionary<string, bool> challenge_quest_completed = [];
    public Dictionary<string, bool> challenge_quest_claimed = [];
    public Dictionary<int, bool> challenge_progress_claimed = [];
    public Dictionary<int, bool> login_day = [];

    public void SetActiveTime() => active_time = GameTime.Today;

    public int GetChallengeQuestPoint(string uid) => challenge_quest_point.GetValueOrDefault(uid);
    /// <summary>
    /// Replaces the stored value, so a caller that counts up must add to GetChallengeQuestPoint
    /// first: 3 set after 2 gives 3.
    /// </summary>
    public void SetChallengePoint(string uid, int point) => challenge_quest_point[uid] = point;
    public void SetChallengeQuestCompleted(string uid, bool is_completed) => challenge_quest_completed[uid] = is_completed;
    public void SetChallengeQuestClaim(string uid, bool is_claimed) => challenge_quest_claimed[uid] = is_claimed;
    public void SetChallengeProgressClaim(int index, bool is_claimed) => challenge_progress_claimed[index] = is_claimed;
    public void SetLoginChallenge(int day, bool is_login) => login_day[day] = is_login;
}
