using Velduran.Engine;

namespace Velduran;

/// <summary>What opens by itself does so in this order, one at a time. The offers, from the hero on, rest in between (<see cref="HomeTrigger"/>). Saves hold the numbers.</summary>
enum HomeTurn { NewWorld = 1, WorldChest, Patrol, FairRefund, Login7Day, Outfit, Leftovers, AfterVideos, Interstitial, AdHeroOffer, Offer, PiggyBank, RemoveAds, StartChest, DoubleSpeed, Favour, FlyingBox }

/// <summary>
/// All that a feature asks of the home screen. It announces itself by being a public static field beside the feature; no list
/// names it. Nothing of it is called while its feature is locked.
/// </summary>
/// <param name="Feature"><see cref="GameFeature.None"/> is always open.</param>
sealed record HomeFeature(GameFeature Feature)
{
    /// <summary>One with a button.</summary>
    public HomeFeature(HomePlace place) : this(place.Feature) => Place = place;

    public HomePlace? Place { get; }

    /// <summary>What a tap on its button does.</summary>
    public Action? Open { get; init; }

    /// <summary>For a tab, in place of <see cref="Open"/>: covers everything between header and tab bar.</summary>
    public Func<UiNode>? Page { get; init; }

    /// <summary>It opens only once the server's clock is known.</summary>
    public bool NeedsServerTime { get; init; }

    /// <summary>For reports: it stayed shut for want of a connection.</summary>
    public Action? OnOffline { get; init; }

    /// <summary>The rest of the way to a feature after its place has opened, such as into one dungeon of the tab.</summary>
    public Action<GameFeature>? GoOn { get; init; }

    /// <summary>What waits there. This and the looks below are asked every few seconds, and after popups and rewards.</summary>
    public Func<NoticeType?> Notice { get; init; } = static () => null;

    /// <summary>False takes its button away, such as a pass between two seasons.</summary>
    public Func<bool> IsThere { get; init; } = static () => true;

    /// <summary>For what no <see cref="GameFeature"/> locks: whether it is locked, and how the player is told what it takes.</summary>
    public (Func<bool> IsShut, Action Explain)? Lock { get; init; }

    /// <summary>In place of the usual icon: one, or up to three on the plate.</summary>
    public Func<string[]>? Icons { get; init; }

    /// <summary>The address of a picture that a server has chosen for a round button; empty for none.</summary>
    public Func<string>? WebIcon { get; init; }

    /// <summary>In place of the usual name.</summary>
    public Func<string>? Text { get; init; }

    /// <summary>Stands under a round button in place of its name.</summary>
    public Func<double>? SecondsLeft { get; init; }

    /// <summary>An offer for which this becomes true keeps the gold button until it is tapped.</summary>
    public Func<bool> Insists { get; init; } = static () => false;

    /// <summary>Once in a player's life, when the feature opens; there may be no home screen then.</summary>
    public Action? OnUnlock { get; init; }

    /// <summary>Whenever the home screen begins, and when the feature opens there.</summary>
    public Action? OnStart { get; init; }

    /// <summary>Asked at the start, at the unlock and every few seconds; true when a new day has changed something.</summary>
    public Func<bool>? NewDay { get; init; }

    /// <summary>Tried at every calm moment; true when it has opened, and those of later turns wait.</summary>
    public (HomeTurn Turn, Func<bool> TryOpen)? OpensItself { get; init; }

    public bool IsUnlocked => (Feature == GameFeature.None || GameFeaturesUtils.IsUnlockedFeature(Feature)) && Lock?.IsShut() != true;

    public bool IsOpen => IsUnlocked && IsThere();

    /// <summary>The sign that its button carries now.</summary>
    public NoticeType? Waiting => IsOpen ? Notice() : null;

    public string IconNow => IsUnlocked && Icons != null ? Icons()[0] : Place!.Icon;

    public string TextNow => IsUnlocked && Text != null ? Text() : Place!.Text;

    /// <summary>A feature that fails takes no other along.</summary>
    public void Safely(Action step)
    {
        try { step(); }
        catch (Exception error) { Log.Error($"{Place?.Name ?? Feature.ToString()} failed on the home screen", error); }
    }

    public void Click() => Enter().Forget();

    /// <summary>False when it stays shut for now; the player was told why. During a run the shop is the only page.</summary>
    public bool LetsIn()
    {
        if (IsUnlocked) return Page == null || Place == HomePlace.ShopTab || !PerkRun.RefusesMeanwhile();
        ExplainLock();
        return false;
    }

    /// <summary>False when it stays shut; the player was told why.</summary>
    public async Task<bool> Enter()
    {
        if (!LetsIn()) return false;
        if (NeedsServerTime && !await WaitForServerTime())
        {
            if (APIService.getInstance().IsReachable) ErrorMgr.ShowErrorCode(ErrorCode.NO_REPLY);
            else PopupMessage.ShowNoInternet();
            OnOffline?.Invoke();
            return false;
        }
        SceneHome.instance?.NoteVisit(Feature);
        if (Page != null) SceneHome.instance?.panelBottom.Open(Place!);
        Open?.Invoke();
        return true;
    }

    void ExplainLock()
    {
        if (Lock is { } own && own.IsShut()) own.Explain();
        else GameFeaturesUtils.ShowGameFeatureUnlockRequire(Feature);
    }

    static async Task<bool> WaitForServerTime() => MyTimeManager.m_IsSyncTimeWithServer || await PopupLoading.While(MyTimeManager.LoadServerTime());
}
