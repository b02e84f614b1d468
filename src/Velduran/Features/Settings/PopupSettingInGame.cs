using Velduran.Engine;

namespace Velduran;

/// <summary>Behind the gear while a run or a dungeon is fought: what was gained so far, the few settings that matter now, and the way out.</summary>
sealed class PopupSettingInGame : SingletonPopup<PopupSettingInGame>
{
    readonly IconText lbCoin = new("icons/currency/gold", "", Theme.Title.Sized(26), iconSize: 40);
    readonly UiNode gains;
    readonly Button btnExit = new("btnExit", Style.Red, "Ingame/exit_level") { Size = new(262, 80) };
    readonly Button btnLink = SettingRows.Way("btnLink", "Account/sign_in", static () => getInstance().ClickLogin().Forget());

    public PopupSettingInGame()
    {
        Add(new BattlePause());
        btnExit.OnClick = static () => Leave().Forget();
        gains = new Panel("ui/panel_dark")
        {
            Stretch = Stretch.Width,
            Content = [new Column(gap: 10) { Stretch = Stretch.Width, Align = At.Middle, Padding = new(0, 16), Content = [lbCoin, new OwnedPerks(slot: 74, showsStars: true)] }],
        };
    }

    /// <summary>In the story there is nothing to leave.</summary>
    public static bool IsForThisBattle => Battle?.Mode is RunBattle or DungeonBattle;

    public static bool CanShowSetting() => Existing is not { IsShown: true };

    static BattleController? Battle => InGameBase.instance?.m_BattleController;

    static bool IsUndecided => PerkRun.IsOn ? InGameManager.getInstance().IS_ON_GAME : Battle is { Mode: DungeonBattle, END_GAME: false };

    /// <summary>Says what leaving costs. The battle waits for the answer.</summary>
    public static async Task<bool> AskToLeave()
    {
        string loss = PerkRun.IsOn ? "Ingame/msg_quit_level" : BalrogRun.IsOn ? "Ingame/msg_quit_march" : "Ingame/msg_quit_dungeon";
        Clock clock = GameSession.Current.Stage.Clock;
        clock.SetSpeed(nameof(AskToLeave), 0);
        try { return await PopupMessage.AskAsync(loss, "Ingame/title_quit_level", yes: "Ingame/exit_level", no: "Ingame/cancel", isLoss: true); }
        finally { clock.SetSpeed(nameof(AskToLeave), 1); }
    }

    /// <summary>The way out of a run or a dungeon, here and by the back key, for whoever is sure.</summary>
    public static async Task Leave()
    {
        if (!IsUndecided || !await AskToLeave()) return;
        Existing?.Hide();
        if (PerkRun.Current is { } run) run.Quit();
        else if (Battle?.Mode is DungeonBattle dungeon)
        {
            QZGameLog.LogRunQuit();
            dungeon.RunAway();
        }
    }

    /// <summary>True: the back key has done its work.</summary>
    public static bool AskByKey()
    {
        Leave().Forget();
        return true;
    }

    public override void Show()
    {
        base.Show();
        (gains.Active, lbCoin.Text) = (PerkRun.IsOn, Readable.Coins(GameDataManager.getInstance().m_CoinCollected));
        btnExit.Active = IsUndecided && GameConfigManager.CF_SHOW_SETTING_IN_GAME >= 1;
        btnLink.Active = LoginManager.Providers.Any() && !LoginManager.HasAccount;
    }

    protected override UiNode Build() => new PopupFrame("Ingame/paused")
    {
        Gap = 6,
        Content =
        [
            gains, .. SettingRows.Sounds(), SettingRows.Language(),
            new Grid(columns: 2, gap: 8) { Margin = new(0, 8, 0, 4), Content = [btnLink, SettingRows.Feedback(), SettingRows.Support(), SettingRows.FanPage()] },
            new Row(gap: 8) { Content = [btnExit, new Button("btnResume", Style.Green, "Settings/resume") { Size = new(262, 80), OnClick = Hide }] },
        ],
    };

    /// <summary>The battle waits meanwhile. With a new account it goes on; another player's save ends it.</summary>
    async Task ClickLogin()
    {
        if (await SignInSequence.Link()) Hide();
    }
}
