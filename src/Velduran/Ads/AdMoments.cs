namespace Velduran;

/// <summary>When an advertisement between two screens is due. It waits for a calm moment, and who has ever paid sees none.</summary>
sealed class AdMoments : IBattleListener
{
    public static readonly HomeFeature Home = new(GameFeature.None) { OpensItself = (HomeTurn.Interstitial, static () => Current.ShowWhatIsDue()) };

    string? duePlace;

    public static AdMoments Current => GameSession.Current.Get<AdMoments>();

    static bool MayCome => !QZAdUtils.ShouldDisableAds() && DBHelper.GetGameData()?.data?.purchase_count == 0;

    public void GameOpened()
    {
        if (MayCome && QZAdUtils.CheckShowAdInterstitial(UserSegmentInterType.open_game, "openGameCount")) duePlace = "home";
    }

    /// <summary>Between two rooms of a run; the next one waits for its end.</summary>
    public static async Task ShowAfterRoom(int room)
    {
        if (MayCome && MediationUtils.CheckShowAdEndRoom(room) && await QZAdUtils.ShowInterstitial("room_end")) MediationUtils.IncreaseCount(MediationUtils.InterstitialRoomEnd);
    }

    void IBattleListener.BattleWon()
    {
        if (InGameBase.instance?.m_BattleController.Mode is not StoryBattle) return;
        QZAdUtils.CountRoom();
        if (MayCome && QZAdUtils.CheckShowAdEndGameWin()) duePlace = "storymode_complete";
    }

    bool ShowWhatIsDue()
    {
        if (duePlace is not { } place) return false;
        duePlace = null;
        Task<bool> shown = QZAdUtils.ShowInterstitial(place);
        shown.Forget();
        return !shown.IsCompleted;
    }
}
