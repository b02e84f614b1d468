using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The foot of a small game's screen: its tokens, the button that plays for one, and without a token the video that buys a game.
/// <c>new TicketBooth(type, "MiniEvent/play") { OnPlay = fare => … OfflineLogic.PayMiniGame(type, fare) … }</c>
/// </summary>
sealed class TicketBooth : UiNode
{
    const float LooksEvery = 5, AwayAfter = 60;

    readonly MiniEventType type;
    readonly TokenPill tokens;
    readonly IconText price;
    readonly Button play, video;
    readonly Label videosLeft = new("", Theme.Amount);
    bool isPlaying, isWatching;

    public TicketBooth(MiniEventType type, string playText)
    {
        (this.type, Size, Anchor) = (type, new(640, 124), At.Bottom);
        tokens = new(type) { Position = new(44, 32) };
        price = new(TokenPill.IconOf(type), "×1", Theme.Button, iconSize: 32);
        play = new("btnPlay", Style.Yellow, playText) { Position = new(190, 0), Size = new(260, 110), Letters = Theme.Button.Sized(34), OnClick = PlayForToken, Content = [price] };
        video = new("btnPlayByAd", Style.Green, "MiniEvent/free_game", "ui/ad")
        {
            Position = new(464, 12), Size = new(164, 90), Letters = Theme.Button.Sized(23), OnClick = () => PlayForVideo().Forget(), Content = [videosLeft],
        };
        Compose(tokens, play, video);
    }

    /// <summary>The player has a token, or has watched the video. The game's rule takes the fare.</summary>
    public required Action<MiniGameFare> OnPlay { get; init; }

    /// <summary>For what else stands there of the day before.</summary>
    public Action? OnNewDay { get; init; }

    /// <summary>While a game runs only the tokens are seen.</summary>
    public bool IsPlaying
    {
        get => isPlaying;
        set
        {
            isPlaying = value;
            UpdateUI();
        }
    }

    public void UpdateUI()
    {
        bool hasToken = MiniEventUtils.HasAnyToken(type);
        tokens.UpdateUI();
        play.Active = !isPlaying;
        play.ShowNotice(hasToken);
        price.Label.Style = price.Label.Style.AsPrice(hasToken);
        video.Active = !isPlaying && !hasToken && MiniEventUtils.VideosLeft(type) > 0;
        video.Icon = QZAdUtils.PriceIcon;
        videosLeft.Write($"{MiniEventUtils.VideosLeft(type)}/{GameConfigManager.CF_MINI_EVENT_DAILY_PLAY_ADS}");
    }

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_MINI_EVENT_REFILL_TOKEN, OnRefillMiniEventToken);
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
        NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, UpdateUI);
    }

    protected override void Enabled()
    {
        UpdateUI();
        StartEvery(LooksEvery, BeginDay);
    }

    /// <summary>Who left the game open over night comes back to the new day, and is sold no token that is there for nothing.</summary>
    void BeginDay()
    {
        if (isPlaying || isWatching || Stage.Interface.Finger.RestsFor < AwayAfter || !MiniEventManager.Enter(type)) return;
        UpdateUI();
        OnNewDay?.Invoke();
    }

    /// <summary>It is told of every game's tokens.</summary>
    void OnRefillMiniEventToken()
    {
        if (!IsAwake || MiniEventUtils.TokensOf(type) <= tokens.Shown) return;
        if (!isPlaying) Toast.showToast("MiniEvent/free_token");
        UpdateUI();
    }

    void PlayForToken()
    {
        if (isWatching) return;
        if (MiniEventUtils.HasAnyToken(type)) OnPlay(MiniGameFare.Token);
        else OfferTokens();
        UpdateUI();
    }

    async Task PlayForVideo()
    {
        if (isWatching) return;
        isWatching = true;
        BaseResponse watched = await OfflineLogic.WatchVideoForMiniGame(type);
        isWatching = false;
        if (watched.success != 1 || !IsAwake) return;
        OnPlay(MiniGameFare.Video);
        UpdateUI();
    }

    void OfferTokens()
    {
        Toast.showToast("MiniEvent/no_token_left");
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
        {
            resourceType = RewardType.mini_event_token, resourceNameCode = type.ToString(),
            purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_MINI_EVENT_TOKEN, watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_MINI_EVENT_AD_TOKEN,
        }, onFinishReceiveReward: UpdateUI);
    }
}
