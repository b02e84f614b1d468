/*
 * Lists popups as pairs of a title and an action, and builds the page whose buttons open them.
 * Build passes Trials to Gallery.Trials, while Room picks some of the same entries, and some from
 * RewardSamples, by their titles. SettingsSample and MenuSample are popups of their own, reached
 * through their shared instances. Work and ChangePower hold the trials that need several steps.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Everything that opens over the game.</summary>
static class PopupSamples
{
    /// <summary>
    /// This must stay above Room, because static fields are initialised in the order they are
    /// written and Room reads it. Room also matches titles as text, so renaming "Error" or "Task"
    /// here drops the entry there without any error. The async entries return to the caller at
    /// their first unfinished await, and the toast with the answer comes once the popup is
    /// answered.
    /// </summary>
    public static readonly (string Title, Action Open)[] Trials =
    [
        ("Settings", () => SettingsSample.getInstance().Show()), ("Menu", () => MenuSample.getInstance().Show()),
        ("Question", () => PopupMessage.Show2Btns("Settings/saved", "Leave the game?", "Stay", null, "Leave", null)),
        ("Message", PopupMessage.ShowNoInternet), ("Danger", async () => Toast.showToast($"{await PopupClearData.ShowClearPopup()}")),
        ("Error", () => PopupError.Show2Btns("Default/connect_server_fail", "Default/notice", "Default/later", null, "Default/retry", null)),
        ("Update", () => PopupUpdate.Show2Btns("Default/download_resource_fail", "Default/later", PopupUpdate.HidePopup, "Default/retry", Toast.ShowComingSoon)),
        ("Info", () => PopupSmallInfo.getInstance().Show("Default/loading_tip_7")),
        ("Remark", Toast.ShowComingSoon), ("Warning", () => Toast.showToast("Default/ask_internet", 2, ToastType.Warning)),
        ("Guide", () => GuideText.ShowGuide("Default/follow_tut", "Default/loading_tip_1", 2)),
        ("Purchase", async () => Toast.showToast($"{await PopupConfirmRuby.ShowAsync("Images/Shop/gold_1", new(12_500, ruby: 120))}")),
        ("Points", () => PopupConfirmRuby.ShowAsync(PassHeader.Token, new(30, ruby: 1500, text_code: "buy_bp_point"))),
        ("Hero", async () => Toast.showToast($"{(await PopupSelectHeroes.SelectPlayerHeroesAsync(null, type: SelectHeroesSpecialType.PatrolAssignHeroes))?.m_Name}")),
        ("Power", ChangePower), ("Wait", () => PopupLoading.ShowWithDelay("Common/loading", 2)),
        ("Task", () => MyPopup.getInstance().ShowPopupMsg("Default/notice", "Default/msg_play_previous", "Common/no", MyPopup.getInstance().Hide, "Common/yes", Work)),
        ("Progress", Work),
        ("Curtain", () => PopupTransition.getInstance().FadeIn(() => CallFuncDelay.CallFunc(1, realtime: true, () => PopupTransition.getInstance().FadeOut(null)))),
        ("Restart", () => ScreenLoading.LoadScene(SceneConfig.SCENE_SPLASH)),
    ];

    /// <summary>Those that no feature opens.</summary>
    public static readonly BackRoom Room = new(Wing.Tools, "Other popups", [.. Trials.Concat(RewardSamples.Trials)
        .Where(static trial => trial.Title is "Error" or "Update" or "Info" or "Task" or "Curtain" or "Small chest" or "Level")]);

    public static UiNode Build() => Gallery.Page(new Ribbon("Popups"), Gallery.Trials(Trials));

    /// <summary>
    /// Plays a progress popup without real work behind it. It is used by the Progress entry and by
    /// the yes button of Task.
    /// </summary>
    static void Work()
    {
        const float Seconds = 3;
        MyPopup popup = MyPopup.getInstance();
        popup.ShowPopupProgress("Default/check_resource", Seconds);
        // The count uses the same 3 seconds that the popup was given, so both agree on the end. It
        // is linear: after 1.5 seconds SetProgress receives 0.5.
        popup.Begin().Count(0, 1, Seconds, popup.SetProgress, Ease.Linear).InRealTime();
    }

    static void ChangePower()
    {
        // The result is dropped on purpose: the call makes sure that the popup exists before the
        // notification is posted.
        PopupPowerDelicate.getInstance();
        // The values travel as objects, so their exact type matters. Multiplying by 1.0 makes the
        // new power a double like the old one, since a boxed int cannot be unboxed as a double. A
        // draw of 500 gives 1500, a loss against 1697.96, and a draw of 50,000 gives 51,000, a
        // gain.
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED,
            new Dictionary<string, object> { ["old_power"] = 1697.96, ["power"] = 1000 + Dice.Below(100_000) * 1.0 });
    }
}

sealed class SettingsSample : SingletonPopup<SettingsSample>
{
    /// <summary>
    /// Describes the popup's content as one expression. The switches and fields start from fixed
    /// values and have no handlers here, so changing them has no effect on settings through this
    /// code.
    /// </summary>
    protected override UiNode Build() => new PopupFrame("Settings/title")
    {
        Gap = 6,
        Content =
        [
            Switch("Settings/sound", true), Switch("Settings/music", true), Switch("Settings/vibration", false),
            new ListRow(null, "Settings/language") { Right = new DropField("language", "English", "Português") },
            new ListRow(null, "Settings/frame_rate") { Right = new ButtonTabHolder("rate", "30", "60") },
            new UiNode { Height = 8 },
            new Row(gap: 8)
            {
                Content =
                [
                    new Button("support", Style.Blue, "Settings/support") { Size = new(262, 74) },
                    new Button("privacy", Style.Blue, "Settings/privacy") { Size = new(262, 74) },
                ],
            },
            new UiNode { Height = 4 },
            new Label("Version 1.0.0", Theme.Note),
        ],
    };

    /// <summary>
    /// The title serves twice, as the text of the row and as the name of the toggle, so two
    /// switches with one title would share a name.
    /// </summary>
    static ListRow Switch(string title, bool isOn) => new(null, title, 78) { Right = new Toggle(title) { IsOn = isOn } };
}

sealed class MenuSample : SingletonPopup<MenuSample>
{
    /// <summary>
    /// Makes twelve tiles in four columns, which gives three full rows. The flag in each tuple
    /// decides whether the tile carries a notice.
    /// </summary>
    protected override UiNode Build()
    {
        var tiles = new Grid(columns: 4, Theme.Gap);
        foreach (var (icon, text, waits) in new[]
                 {
                     ("mail", "Mail", true), ("battle_pass", "Season pass", true), ("arena", "Arena", false), ("collection_book", "Collection", false),
                     ("relic", "Relics", false), ("talent", "Talents", true), ("mastery", "Mastery", false), ("research", "Research", false),
                     ("trait", "Traits", false), ("alchemy", "Alchemy", false), ("ad_rewards", "Free gifts", true), ("gift_code", "Gift code", false),
                 })
        {
            var tile = new Tile("menu_" + icon, "icons/features/" + icon, text);
            tile.ShowNotice(waits);
            // The integer division turns the count of tiles so far into a row number, so a row
            // appears together: tiles 0 to 3 wait 0 seconds, 4 to 7 wait 0.04 and 8 to 11 wait
            // 0.08. It must run before the tile is added, or the last tile of each row would fall
            // into the next step.
            tile.Add(new AnimShowUI(AnimType.Scale) { m_DelayAnim = tiles.Children.Count / 4 * 0.04f });
            tiles.Add(tile);
        }
        return new PopupFrame("Home/menu") { tiles };
    }
}
