namespace Velduran;

/// <summary>
/// Pays for watching a video: <c>new ButtonRewardedVideo("btnWatchAd", "x2_speed", "Common/free") { OnReward = Claim }</c>.
/// Who has tokens for it, or needs no videos any more, sees that instead.
/// </summary>
sealed class ButtonRewardedVideo : Button
{
    readonly IconText tokens = new("icons/currency/skip_ads_token", "", Theme.Amount.Sized(16), iconSize: 24);
    bool isAsking;

    /// <param name="placement">What is watched for.</param>
    public ButtonRewardedVideo(string name, string placement, string text) : base(name, Style.Green, text, "ui/ad")
    {
        Add(tokens);
        OnClick = () => Ask(placement).Forget();
    }

    /// <summary>For reports: once for each time that it is asked for, before anything is watched or paid.</summary>
    public Action? OnAsked { get; init; }

    public required Action OnReward { get; init; }

    /// <summary>Nothing is paid. True when the video was left early or none came, false when the player has not tried to see one.</summary>
    public Action<bool>? OnMissed { get; init; }

    /// <summary>Goes into all reports about the video.</summary>
    public Func<(string, object)[]> LogData { get; init; } = static () => [];

    public void UpdateUI()
    {
        tokens.Active = QZAdUtils.CheckCanUseSkipAdsToken();
        Icon = tokens.Active ? "" : "ui/ad";
        tokens.Text = QZAdUtils.WriteSkipAdsToken();
    }

    protected override void Enabled()
    {
        base.Enabled();
        NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, UpdateUI);
        UpdateUI();
    }

    /// <summary>Tapping again while a video is on its way asks for nothing more.</summary>
    async Task Ask(string placement)
    {
        if (isAsking) return;
        isAsking = true;
        try
        {
            OnAsked?.Invoke();
            bool? isEarned = await QZAdUtils.TryShowAdsAsync(placement, customLogData: LogData());
            if (isEarned == true) OnReward();
            else OnMissed?.Invoke(isEarned != null);
        }
        finally { isAsking = false; }
    }
}
