/*
 * Lets the player choose a level of one dungeon and start it. Show sets the kind, picks which rows
 * are seen and calls Choose, which stores the level and runs UpdateUI; the arrows take the same
 * path. One instance serves all kinds, so whatever depends on the kind is set in Show or UpdateUI,
 * while Build and the constructor lay out the shared parts. OnClickEnter starts the run, or opens
 * the lobby for Balrog.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The door of every dungeon: which level, what it pays, the keys, and the way in. The dragon has records in place of levels.</summary>
sealed class PopupDungeonEntry : SingletonPopup<PopupDungeonEntry>
{
    const float RowHeight = 78;

    readonly PopupFrame frame = new();
    readonly DungeonBanner imgBanner = new(532);
    readonly Label txtLevel = new("", Theme.Title.Sized(34)), maskHighestLevel = new("Dungeon/best_level", Theme.Warm.In(Theme.Gold));
    readonly IconText txtReward = Figure("ui/lock"), txtBestChest = Figure("ui/chest_closed");
    readonly Label txtHighestScore = new("", Theme.Title.Sized(28)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(16, 0) };
    readonly KeyCounter txtKeys = new();
    readonly Toggle toggleAutoSweep = new("toggleAutoSweep", DungeonUtils.SetAutoSweep);
    readonly Button btnPrevLevel = Arrow("btnPrevLevel", "ui/arrow_left"), btnNextLevel = Arrow("btnNextLevel", "ui/arrow_right");
    readonly Button btnEnter = new("btnEnter", Style.Orange, "Dungeon/enter") { Size = new(280, 88), Letters = Theme.Button.Sized(28), Margin = new(0, 6, 0, 0) };
    readonly UiNode levels, reward, chests, autoSweep;
    /// <summary>
    /// Holds the first dungeon until Show sets another, so handlers and UpdateUI need no check for
    /// null.
    /// </summary>
    DungeonKind kind = DungeonKind.All[0];
    int level;

    public PopupDungeonEntry()
    {
        levels = new Row(Theme.Gap)
        {
            Stretch = Stretch.Both, Padding = new(16, 0),
            Content = [btnPrevLevel, new Column { Stretch = Stretch.Both, Align = At.Middle, Content = [txtLevel, maskHighestLevel] }, btnNextLevel],
        };
        reward = new ListRow(null, "Dungeon/prize", RowHeight) { Right = txtReward };
        chests = new ListRow(null, "Dungeon/most_chests", RowHeight) { Right = txtBestChest };
        autoSweep = new ListRow(null, "Dungeon/auto_sweep", RowHeight + 8) { Below = new Label("Dungeon/auto_sweep_note", Theme.Note), Right = toggleAutoSweep };
        btnPrevLevel.OnClick = () => Choose(level - 1);
        btnNextLevel.OnClick = () => Choose(level + 1);
        // The arrow refuses at the best level. With a best of 5 and a MaxLevel of 20 the toast
        // asks for a win first; with a MaxLevel of 5 it says that this is the last level.
        btnNextLevel.OnRefused = () => Toast.showToast(level < kind.MaxLevel ? "Dungeon/win_first" : "Dungeon/last_level");
        btnEnter.OnClick = () => OnClickEnter().Forget();
        btnEnter.OnRefused = () => UIDungeon.ShowNotEnoughKey(kind, onLeave: Hide);
    }

    /// <summary>At the highest level that the player may enter.</summary>
    public void Show(GameMode mode)
    {
        Show();
        kind = DungeonKind.Of(mode);
        (frame.Title, btnEnter.Name) = (kind.Title, $"{mode}_BtnPlay");
        imgBanner.Show(kind);
        // A kind with a Record has no levels to choose, so the score and chest rows take the place
        // of the arrows and the prize.
        levels.Active = reward.Active = kind.Record == null;
        txtHighestScore.Active = chests.Active = kind.Record != null;
        (autoSweep.Active, toggleAutoSweep.IsOn) = (kind.CanAutoSweep, DungeonUtils.IsAutoSweepOn());
        // Kinds with a record are entered at level 1, and with the arrows hidden it stays so.
        Choose(kind.Record == null ? kind.BestLevel : 1);
        if (mode == GameMode.DungeonChallengeBalrog) PopupChallengeBalrogLobby.Prepare();
    }

    protected override UiNode Build()
    {
        // The button stays above the picture because the banner inserts pictures beneath added
        // parts. Its action reads the kind at the tap, so it follows later calls of Show.
        imgBanner.Add(new InfoButton("btnGuide") { Position = new(14), OnClick = () => PopupDungeonInformation.getInstance().Show(kind) });
        UiNode[] parts =
        [
            imgBanner,
            new Panel("ui/panel_dark") { Stretch = Stretch.Width, Height = 108, Content = [levels, txtHighestScore] },
            reward, chests, new ListRow(null, "Dungeon/keys", RowHeight) { Right = txtKeys }, autoSweep, btnEnter,
        ];
        foreach (UiNode part in parts) frame.Add(part);
        return frame;
    }

    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_UI_DUNGEON, () =>
    {
        // DungeonRun posts this event when a fight is done, as keys and best level may have
        // changed. A hidden popup can skip it, since Show refreshes everything.
        if (IsShown) UpdateUI();
    });

    void Choose(int chosen)
    {
        level = chosen;
        UpdateUI();
    }

    void UpdateUI()
    {
        // The best level is also the upper limit of the choice. With a best of 5, level 5 shows
        // the mark and switches the next arrow off, and level 1 switches the previous one off.
        int best = kind.BestLevel;
        (txtLevel.Text, maskHighestLevel.Active) = (DungeonLooks.Text("level", level), level == best);
        (btnPrevLevel.IsOff, btnNextLevel.IsOff, btnEnter.IsOff) = (level <= 1, level >= best, kind.Keys < 1);
        txtReward.Icon = kind.PrizeIcon;
        // For gloves the chosen level is written in place of an amount.
        txtReward.Text = kind.Prize == RewardType.gloves ? LanguageUtils.WriteLevel(level) : RewardLook.Write(kind.Prize, kind.PrizeOf(level));
        txtKeys.Show(kind);
        // Without a Record the value is null and the pattern does not match, so the method ends
        // before the two texts whose rows Show has hidden.
        if (kind.Record?.Invoke(DBHelper.GetGameData()!.data!) is not var (damage, chests)) return;
        txtHighestScore.Text = DungeonLooks.Text("highest_record", $"<color=#ffe15c>{Readable.Short(damage, decimals: 2)}</color>");
        txtBestChest.Text = $"{chests}";
    }

    async Task OnClickEnter()
    {
        // The lobby takes over the start for Balrog, so this popup closes at once. For other kinds
        // it closes after the fight has begun, and stays open when Start answers false.
        if (kind.Mode == GameMode.DungeonChallengeBalrog) PopupChallengeBalrogLobby.getInstance().Show(level);
        else if (!await DungeonRun.Start(kind, level)) return;
        Hide();
    }

    static IconText Figure(string icon) => new(icon, "", Theme.RowTitle.Sized(24), iconSize: 46);

    static Button Arrow(string name, string icon) => new(name, Style.Blue, icon: icon) { Size = new(92, 76), Letters = Theme.Button.Sized(30) };
}
