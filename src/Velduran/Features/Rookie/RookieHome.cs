/*
 * Ties the challenge to the home screen: when its button is there, when it carries a notice, and
 * what happens on unlock, on a new day and on a click. The samples bring a made-up player to a
 * given day and then take the same Open as the button.
 */
namespace Velduran;

/// <summary>The button of a new player's challenge; it goes when the challenge has ended or holds nothing more.</summary>
static class RookieHome
{
    public static readonly HomeFeature Button = new(HomePlace.Rookie)
    {
        Open = Open,
        NeedsServerTime = true,
        IsThere = static () => DBHelper.IsInChallenge7Days() && !Challenge7DaysUtils.HasNothingLeft,
        Notice = () => Badges.NoticeIf(Challenge7DaysUtils.ShowChallengeNoti()),
        OnUnlock = Begin,
        NewDay = Challenge7DaysUtils.CheckNewDay,
    };

    public static readonly Sample Sample = Sample.OverHome("rookie", () => SamplePlayer.At(1, 5, 1, GameFeature.BeginnerChallenge), new()
    {
        ["first day"] = _ => Open(),
        ["third day"] = _ => OpenOnDay(3),
        ["late"] = _ => OpenOnDay(20),
    });

    /// <summary>
    /// The reset has to come first, or it would wipe what RecordReached has just noted.
    /// </summary>
    static void Begin()
    {
        DBHelper.ResetBeginnerChallenge();
        Challenge7DaysUtils.RecordReached();
    }

    static void Open()
    {
        // The time can run out while the button is still on the screen, so the end is tested again
        // on the click.
        if (DBHelper.IsEndChallenge7Days())
        {
            Toast.showToast("BeginnerChallenge/ended");
            return;
        }
        PopupChallenge7Days.getInstance().Show();
        QZGameLog.LogEvent(QZGameLogCode.challenge7_click_home);
    }

    /// <summary>With all claimed that the days before have brought.</summary>
    static void OpenOnDay(int day)
    {
        DBHelper.SetCurrentDayChallenge(day);
        Challenge7DaysUtils.RecordAddChallengeQuest(ChallengeQuestType.WATCH_ADS, 3);
        foreach (ChallengeQuestType summons in (ChallengeQuestType[])[ChallengeQuestType.SUMMON_GEAR, ChallengeQuestType.SUMMON_SKILL]) Challenge7DaysUtils.RecordChallengeQuest(summons, 46);
        // Recorded before the claims below, so that quests whose goals are already reached can be
        // claimed.
        Challenge7DaysUtils.RecordReached();
        // The chosen day itself is left open: for day 3 the quests of days 1 and 2 are claimed.
        OfflineLogic.ClaimChallengeQuests(DBHelper.Get7DaysChallengeData().Where(quest => quest.day < day));
        // Milestones reads the token count when it is walked through, so it is called after the
        // quests have paid their tokens.
        Claiming.Tell(RookieTasks.Milestones().First().Claim());
        Open();
    }
}
