namespace Velduran;

/// <summary>What the player has done in the season event named by <see cref="event_code"/>.</summary>
sealed class SeasonEventData
{
    public string event_code = "";
    public int season_event_token;
    public Dictionary<SeasonEventQuestType, int> quest_progress = [];
    public Dictionary<SeasonEventQuestType, int> quest_claim = [];
    public Dictionary<int, bool> daily_login = [];
    public int last_day_login;
    public int login_count;
    public int get_event_chest;
    public string? last_spin_item;
    public int total_spin_time;
    public int today_spin;

    public int GetQuestPoint(SeasonEventQuestType quest) => quest_progress.GetValueOrDefault(quest);
    public void UpdateQuestPoint(SeasonEventQuestType quest, int point) => quest_progress[quest] = point;

    public int GetQuestClaimPoint(SeasonEventQuestType quest) => quest_claim.GetValueOrDefault(quest);
    public void UpdateQuestClaim(SeasonEventQuestType quest, int point) => quest_claim[quest] = point;

    public void ResetDaiySpin() => today_spin = 0;

    /// <summary>A new event day; a day seen before counts as logged in whatever <paramref name="value"/> says.</summary>
    public void SetLogin(int day, bool value)
    {
        daily_login[day] = value || daily_login.ContainsKey(day);
        login_count = daily_login.Values.Count(loggedIn => loggedIn);
        last_day_login = day;
        UpdateQuestPoint(SeasonEventQuestType.Login, login_count);
        ResetDaiySpin();
    }
}
