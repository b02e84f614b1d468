using Velduran.Engine;

namespace Velduran;

/// <summary>Seven gifts for the first seven days; today's claims itself.</summary>
sealed class PopupLogin7Days : SingletonPopup<PopupLogin7Days>
{
    const float ClaimsAfter = 2;

    readonly RemoteImage bannerDay7 = new("banners/login_day_7");
    readonly Button btnClaim = new("btnClaim", Style.Green, "Default/claim") { Size = new(300, 90), Letters = Theme.Button.Sized(29) };
    readonly Button btnOk = new("btnOk", Style.Blue, "Default/ok") { Size = new(300, 90), Letters = Theme.Button.Sized(29) };
    readonly DayStrip days;
    DelayedCall claim;

    public PopupLogin7Days() => days = new(ReadDays, banner: bannerDay7) { OnChanged = OnClaimed };

    static int Today => DBHelper.GetCurrentLogin7DaysRewardDay();

    /// <summary>Stays shut outside the seven days.</summary>
    public override void Show()
    {
        if (Today < 1 || DBHelper.IsLogin7DaysOver()) return;
        base.Show();
        bannerDay7.LoadImageFromURL(DBHelper.GetConfigString("banner_hero_login_day_7", ""));
        days.UpdateUI();
        UpdateButton();
        CallFuncDelay.Cancel(claim);
        claim = CallFuncDelay.CallFunc(ClaimsAfter, realtime: true, ClaimToday);
    }

    /// <summary>Who leaves early gets the gift on the way out: the home screen would only open it again.</summary>
    public override void Hide()
    {
        if (!IsShown) return;
        CallFuncDelay.Cancel(claim);
        base.Hide();
        GoOn().Forget();
    }

    protected override UiNode Build()
    {
        (btnClaim.OnClick, btnOk.OnClick) = (ClaimToday, Hide);
        return new PopupFrame("DailyReward/login_7_days_title") { Gap = 16, Content = [days, btnClaim, btnOk] };
    }

    void ClaimToday() => days.Claim(Today).Forget();

    /// <summary>Whoever takes an earlier gift first is not interrupted by today's.</summary>
    void OnClaimed()
    {
        CallFuncDelay.Cancel(claim);
        UpdateButton();
    }

    /// <summary>What belongs to the gift follows at once; everything else leaves the player a moment.</summary>
    static async Task GoOn()
    {
        if (DBHelper.CanClaimLogin7DaysReward(Today)) await RewardShower.ShowReward((await ReadDays().First(static gift => gift.Goal == Today).TryClaim())?.data);
        GiftsHome.CheckTutEquip();
    }

    void UpdateButton()
    {
        btnClaim.Active = DBHelper.CanClaimLogin7DaysReward(Today);
        btnOk.Active = !btnClaim.Active;
    }

    static IEnumerable<Claimable> ReadDays()
    {
        foreach (int day in Enumerable.Range(1, DBHelper.DaysOfWeek))
            if (DBHelper.GetDBLogin7DaysRewardByDay(day) is { rewards: { Count: > 0 } rewards } && DBHelper.IsLogin7DaysRewardClaimed(day) is var isClaimed)
                yield return new($"LoginDay{day}", "", Today, day, rewards.Take(1).Shown(isClaimed), () => OfflineLogic.ClaimLogin7DaysReward(day)) { IsClaimed = isClaimed };
    }
}
