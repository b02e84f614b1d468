/*
 * Draws the button of one day in the challenge and decides whether it may be chosen.
 * PopupChallenge7Days sets OnClick and calls Show on its tabs whenever the day, the progress or
 * the claims change.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One of the seven days: yellow when chosen, blue when open, gray with a lock until it has come.</summary>
sealed class ChallengeDayTab : Button
{
    readonly Image padlock = new("ui/lock") { Size = new(20, 24), Anchor = At.LowerRight, Position = new(2, -2) };
    readonly Image check = Badges.Badge("claimable", 28, At.UpperRight, outwards: 5);
    readonly Label word = new("", Theme.Amount.Sized(16)) { Size = new(54, 20), Anchor = At.Top, Position = new(0, 10), Align = At.Middle };

    public ChallengeDayTab(int day) : base($"btnDay{day}", Style.Blue)
    {
        (this.day, Size) = (day, new(73, 78));
        Look.Add(word);
        Look.Add(new Label($"{day}", Theme.Title.Sized(28)) { Size = new(54, 36), Anchor = At.Top, Position = new(0, 28), Align = At.Middle });
        Compose(padlock, check);
    }

    public int day { get; }

    /// <summary>
    /// Asked anew each time, so a tab opens as soon as the current day reaches it: on day 3, tab 3
    /// is open and tab 4 is locked.
    /// </summary>
    bool IsLocked => day > DBHelper.GetCurrentDayChallenge();

    /// <summary>
    /// A locked tab answers with a toast and never reaches base.Click, so the popup's day does not
    /// change.
    /// </summary>
    public override void Click()
    {
        if (IsLocked) Toast.showToast("BeginnerChallenge/new_quest_every_day");
        else base.Click();
    }

    public void Show(bool isChosen)
    {
        List<DBChallengePeriod> quests = [.. RookieTasks.RowsOf(day)];
        word.Set(LanguageUtils.GetLocalizeShort("Day", LanguageCategory.DailyReward).ToUpperInvariant());
        padlock.Active = IsLocked;
        (Style, Position) = (isChosen ? Style.Yellow : IsLocked ? Style.Gray : Style.Blue, new(0, isChosen ? -4 : 0));
        // TrueForAll holds for an empty list, so the lock is tested as well, and an open day
        // without quests counts as done.
        check.Active = !IsLocked && quests.TrueForAll(static quest => DBHelper.IsChallengeQuestClaim(quest.Uid()));
        this.ShowNotice(quests.Exists(Challenge7DaysUtils.CanClaim));
    }
}
