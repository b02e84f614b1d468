using Velduran.Engine;

namespace Velduran.Tests;

public sealed class VideoTests : ScreenTest
{
    readonly DBGameData record;

    public VideoTests() => record = OfflineMgr.InitData("");

    [Theory]
    [InlineData(6, true, "watched to the end")]
    [InlineData(4, false, "closed early")]
    public async Task A_break_is_rewarded_when_it_ends_by_itself(float seconds, bool isEarned, string why)
    {
        Wait(0.1f); // whoever asks does so in a frame
        Task<bool> answer = QZAdUtils.ShowAdsAsync("test");
        Wait(seconds);
        Assert.Equal(isEarned, answer.IsCompleted);
        PopupAdBreak.getInstance().Hide();
        Wait(0.2f);
        Assert.True(await answer == isEarned, why);
        Assert.Equal(isEarned ? 1 : 0, record.data!.ad_watched);
    }

    [Theory]
    [InlineData(0.25f, 3), InlineData(0.6f, 1)]
    public void A_double_tap_does_not_end_the_video_and_a_kill_does_not_take_what_it_paid(float every, float seconds)
    {
        DBHelper.ForceSaveGameData();
        Wait(0.1f);
        stage.Open(new Canvas("page") { new TouchArea { Stretch = Stretch.Both, OnClick = static () => UIHeader.getInstance().GetX2SpeedAds().Forget() } });
        Wait(0.1f);
        KeepTapping(new(320, 820), seconds, every); // where its way out comes to lie
        Assert.Same(PopupAdBreak.Existing!.Find("btnLeave"), stage.Interface.Hit(Finger.Place));
        Wait(5);
        DBHelper.SaveWhatIsDue();
        Assert.Equal((1, 1), AfterKill.See(session, static () => (DBHelper.GetGameData()!.data!.ad_watched, DBHelper.GetGameData()!.data!.x2_speed_used_time)));
    }

    [Theory]
    [InlineData(2, 5, 0, "2 4 6")]
    [InlineData(1, 5, 0, "2 3 4 5 6")]
    [InlineData(0, 5, 0, "")]
    [InlineData(2, 0, 0, "")]
    [InlineData(2, 5, 1, "")]
    public void One_is_due_after_every_few_rooms_within_its_cap_and_never_for_a_buyer(int every, int cap, int purchases, string rooms)
    {
        SetFilter(Json.Write(new { configs = new { @default = new { inters = new { end_room = every } } } }));
        OfflineMgr.InitData("").data!.purchase_count = purchases;
        DBHelper.SaveConfigs<DBMediation>([new() { placement = MediationUtils.InterstitialRoomEnd, cap = cap, pace = 60 }]);
        Assert.Equal(rooms, string.Join(' ', Enumerable.Range(1, 6).Where(MediationUtils.CheckShowAdEndRoom)));
    }

    [Fact]
    public async Task Tokens_and_a_purchase_spare_the_video()
    {
        record.data!.skip_ads_token = 1;
        Assert.True(await QZAdUtils.ShowAdsAsync("test"));
        Assert.Equal(0, record.data.skip_ads_token);
        Assert.False(QZAdUtils.ShowAdsAsync("test").IsCompleted);

        QZAdUtils.SetRemoveAds(true);
        Assert.True(await QZAdUtils.ShowAdsAsync("test", use_skip_ads_token: false));
        Assert.Equal((0, 2), (record.data.skip_ads_token, record.data.GetAdRewards().ad_watched_today));
    }

    [Fact]
    public void A_button_shows_tokens_as_soon_as_there_are_some()
    {
        PopupHomeAdsRuby.getInstance().Show();
        IconText tokens = PopupHomeAdsRuby.getInstance().Find("btnWatch")!.Below<IconText>()!;
        Assert.False(tokens.Active);
        DBHelper.IncreaseSkipAdsToken(record, 1, "test");
        Assert.True(tokens.Active);
    }

    [Theory]
    [InlineData(1, true, "it comes while the player waits")]
    [InlineData(9, false, "it never comes")]
    public async Task A_late_video_is_waited_for_and_counts_like_any_other(int missingAtFirst, bool isEarned, string why)
    {
        Network network = Connect(missingAtFirst);
        Task<bool> answer = QZAdUtils.ShowAdsAsync("test");
        Assert.False(answer.IsCompleted);
        Wait(2.2f);
        Assert.True(answer.IsCompleted && await answer == isEarned, why);
        Assert.Equal(isEarned ? (1, 1) : (0, 0), (network.Shown, record.data!.ad_watched));
    }

    [Fact]
    public async Task A_video_that_fails_is_not_earned_and_leaves_the_way_free()
    {
        ExpectError("could not be shown");
        Connect().Fails = true;
        Assert.False(await QZAdUtils.ShowAdsAsync("test"));
        Assert.Equal((false, 0), (QZAdUtils.CheckIntersAd(), record.data!.ad_watched));
    }

    [Fact]
    public async Task Short_of_memory_a_video_is_refused_at_once_and_says_why()
    {
        Network network = Connect();
        ApplicationManager.getInstance().Device = new Machine(1, (8000, 100));
        Task<bool> answer = QZAdUtils.ShowAdsAsync("test");
        Assert.True(answer.IsCompleted);
        Assert.Equal((false, 0), (await answer, network.Shown));
        Assert.Equal(Written.Of("Default/low_memory_for_video"), stage.Root.Below<Toast>()!.Below<Label>()!.Text);
    }

    [Theory]
    [InlineData(false, 3, 0, "they are off unless the configuration asks for them")]
    [InlineData(true, 2, 0, "too few rooms are played")]
    [InlineData(true, 3, 1, "the second comes too soon after the first")]
    public void Advertisements_between_screens_are_paced(bool areOn, int rooms, int shown, string why)
    {
        Network network = Connect();
        Configure(areOn);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_INTER_MIN_ROOM, rooms);
        for (int i = 0; i < 2; i++)
        {
            _ = QZAdUtils.ShowInterstitial("home");
            Wait(0.2f);
        }
        Assert.True(network.Shown == shown, why);
        Assert.Equal((shown, shown > 0), (record.data!.inter_watched, PopupInterRewards.getInstance().IsShown));
    }

    [Fact]
    public void The_segment_says_after_which_wins_one_is_due()
    {
        Assert.False(QZAdUtils.CheckShowAdEndGameWin());
        SetFilter("""{"configs": {"default": {"inters": {"end_game": 3}}}}""");
        Assert.Equal([false, true, false, false, true], Enumerable.Range(2, 5).Select(_ => QZAdUtils.CheckShowAdEndGameWin()));
    }

    [Theory]
    [InlineData(0.1f, true)]
    [InlineData(0.5f, false)]
    public async Task A_reward_may_be_told_a_moment_after_its_video_has_closed(float seconds, bool isEarned)
    {
        Network network = Connect();
        network.End = AdEnd.Undecided;
        Task<bool> answer = QZAdUtils.ShowAdsAsync("test");
        Wait(seconds);
        network.Listener.Rewarded();
        Wait(0.5f);
        Assert.Equal(isEarned, await answer);
    }

    [Theory]
    [InlineData(0, "af_rewarded_call_show|af_rewarded_available|af_rewarded_displayed |af_rewarded_completed|ad_revenue|ad_revenue")]
    [InlineData(1, "ad_revenue")]
    public void A_video_is_reported_from_the_asking_to_its_revenue_and_of_a_tester_only_that(int isTester, string attributed)
    {
        record.data!.is_tester = isTester;
        Network network = Connect();
        network.Watching = CallFuncDelay.RealSeconds(1);
        Assert.True(QZAdUtils.ShowAdsAsync("test").Result());
        var other = new Thread(() => network.Listener.RevenuePaid(new(AdKind.Rewarded, 0.02, "exact", "platform", "network", "unit", "video", "test", "spot")));
        other.Start();
        other.Join();
        Wait(0.1f);
        session.Restart();
        string reports = File.ReadAllText(Path.Combine(session.Folder, "events.log"));
        Assert.All((string[])["ad_impression", "MAX_RewardedAdRevenuePaid"],
            name => Assert.Contains($"\"{name}\"", reports));
        Assert.Equal(attributed, string.Join('|', AttributionTests.Read(session).Select(static line => line["event"])));
    }

    [Theory]
    [InlineData("end_game", 0, false, 1)]
    [InlineData("end_game", 1, false, 0)]
    [InlineData("open_game", 0, false, 1)]
    [InlineData("pause_game", 0, false, 1)]
    [InlineData("pause_game", 0, true, 0)]
    public void The_segment_chooses_the_moment_and_buyers_are_spared(string moment, int purchases, bool areRemoved, int shown)
    {
        SetFilter(Json.Write(new { configs = new { @default = new { inters = new Dictionary<string, int> { [moment] = 1 } } } }));
        Stage stage = GameSession.Current.Stage;
        SamplePlayer.At(1, 1, 3).data!.purchase_count = purchases;
        QZAdUtils.SetRemoveAds(areRemoved);
        Configure(interstitials: true);
        GamePlayerPrefs.SetDouble(GamePlayerPrefs.PREF_INTERS_LAST_CLOSE_TIME, 1);
        var network = new Network(missing: 0);
        GameSession.Current.Get<AdMediationMgr>().Device = network;
        Screens.Open(stage, "home");
        stage.Advance(0.02f);
        for (int i = 0; i < 3; i++)
        {
            AdMoments.Current.GameOpened();
            InGameBase.instance!.m_BattleController.Listeners.Single(listener => listener is AdMoments).BattleWon();
        }
        ApplicationManager.getInstance().OnApplicationFocus(false);
        session.Calendar.Skip(TimeSpan.FromMinutes(2));
        ApplicationManager.getInstance().OnApplicationFocus(true);
        for (int i = 0; i < 50; i++) stage.Advance(0.02f);
        Assert.Equal(shown, network.Shown);
    }

    [Fact]
    public void Who_was_away_for_long_is_of_another_segment_for_a_while()
    {
        SetFilter("""{"offline_start": 48, "offline_end": 72}""");
        Assert.Equal(["reward", "reward", "reward_offline", "reward_offline", "reward"], ((int[])[0, 47, 50, 69, 2]).Select(hours =>
        {
            session.Calendar.Skip(TimeSpan.FromHours(hours));
            StartupCheck.CheckOnOpenGame();
            return UserSegmentUtils.GetUserSegment(DBHelper.GetGameData());
        }));
    }

    [Fact]
    public void Double_speed_is_offered_now_and_then_and_adds_up()
    {
        DateTime now = new(2030, 5, 4, 12, 0, 0);
        Assert.True(PopupPurchaseDoubleSpeed.IsDue(now));
        UserData.SetDataString("last_show_x2_speed_offer", "05/04/2030 11:00:00");
        Assert.True(PopupPurchaseDoubleSpeed.IsDue(now));
        UserData.SetDataString("last_show_x2_speed_offer", "05/04/2030 11:00:01");
        Assert.False(PopupPurchaseDoubleSpeed.IsDue(now));

        record.data!.skip_ads_token = 2;
        for (int i = 0; i < 2; i++)
        {
            PopupPurchaseDoubleSpeed.getInstance().Show();
            Wait(0.3f);
            Assert.True(Tap(PopupPurchaseDoubleSpeed.getInstance(), "btnWatchAd"));
            Wait(0.3f);
        }
        Assert.InRange(record.data.remain_x2_speed.TotalMinutes, 59, 60);
        Assert.False(PopupPurchaseDoubleSpeed.getInstance().IsShown);
    }

    void SetFilter(string user_segment_filter) =>
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), Json.Write(new { user_segment_filter })));

    static void Configure(bool interstitials) => DBHelper.SaveConfigs<DBGameConfig>(
    [
        .. DBHelper.GetList<DBGameConfig>(),
        new() { id = 9001, name = "cf_enable_ads_inter", value = interstitials ? "1" : "0" },
        new() { id = 9002, name = "inter_delay_start", value = "0" }, new() { id = 9003, name = "inter_delay_first_open", value = "0" },
    ]);

    Network Connect(int missingAtFirst = 0)
    {
        Wait(0.1f);
        var network = new Network(missingAtFirst);
        GameSession.Current.Get<AdMediationMgr>().Device = network;
        return network;
    }

    sealed class Network(int missing) : IAdvertisements
    {
        public int Shown { get; private set; }

        public bool Fails { get; set; }

        public AdEnd End { get; set; } = AdEnd.Seen;

        public Task Watching { get; set; } = Task.CompletedTask;

        public IAdListener Listener { get; private set; } = null!;

        public void Start(IAdListener listener) => Listener = listener;

        public bool IsReady(AdKind kind) => missing-- <= 0;

        public async Task<AdEnd> Show(AdKind kind, string placement)
        {
            if (Fails) throw new IOException("no decoder");
            Shown++;
            Listener.Displayed(kind, placement);
            await Watching;
            return End;
        }
    }
}
