/*
 * Lists the dungeons as rows that slide in one after the other, above them a countdown to the next
 * day's keys. The rows are built once; from then on UpdateUI only refreshes them, whenever the
 * page is enabled, a popup closes, or a dungeon or unlock event arrives. OnClickEnter is the way
 * in: it opens the entry popup if there is a key and otherwise ShowNotEnoughKey.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The page of the dungeons: a row for each, and when there will be new keys.</summary>
sealed class UIDungeon : UiNode
{
    const float RowsApart = 0.04f;

    readonly DungeonItem[] m_ListDungeonItem = [.. DungeonKind.All.Select(static kind => new DungeonItem(kind))];

    public UIDungeon()
    {
        var txtTimeRemain = new IconText("ui/clock", "", Theme.Title.Sized(19), iconSize: 28) { Anchor = At.Top, Position = new(0, 180) };
        // Covers a day that turns while the countdown runs; Enabled makes the same check for one
        // that turned while the page was off.
        txtTimeRemain.Label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "Dungeon/new_keys_in", OnEnd = static () => DBHelper.CheckNewDayDungeon() });
        // Each row waits 0.04 s longer than the one before: the first starts at once, the third
        // after 0.08 s.
        foreach ((int place, DungeonItem row) in m_ListDungeonItem.Index()) row.Add(new AnimShowUI(AnimType.MoveLeft) { m_DelayAnim = RowsApart * place, m_TimeAnim = 0.25f });
        ArtStore.Shared.Prepare("banners/dungeons");
        Stretch = Stretch.Both;
        Compose(
            new Ribbon("Dungeon/title", shortest: 360) { Anchor = At.Top, Position = new(0, 100) }, txtTimeRemain,
            new Scroll { Stretch = Stretch.Both, Margin = new(0, 218, 0, 124), Align = At.Top, Content = [new Column(gap: 6) { Content = m_ListDungeonItem }] });
    }

    /// <summary>Opens the entry of a dungeon, or tells how to get a key for it.</summary>
    public static void OnClickEnter(DungeonKind kind)
    {
        if (kind.Keys > 0) PopupDungeonEntry.getInstance().Show(kind.Mode);
        else ShowNotEnoughKey(kind);
    }

    /// <param name="onLeave">The player has gone to earn some.</param>
    public static void ShowNotEnoughKey(DungeonKind kind, Action? onLeave = null)
    {
        // The event posted from the callback reaches this page's rows and also a
        // PopupDungeonVictory that waits for a key.
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(DungeonUtils.GetKeyRequest(kind.Mode), onLeave,
            static () => IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON));
        Toast.showToast(kind.NoKeyLeft);
    }

    public void UpdateUI()
    {
        foreach (DungeonItem row in m_ListDungeonItem) row.UpdateUI();
    }

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_UI_DUNGEON, OnUpdateDungeon);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UNLOCK_FEATURE, OnUpdateDungeon);
        PopupManager.getInstance().Closed += OnHidePopup;
    }

    /// <summary>
    /// The popup manager is shared and holds this handler, so without the removal it would go on
    /// calling a destroyed page.
    /// </summary>
    protected override void Destroyed() => PopupManager.getInstance().Closed -= OnHidePopup;

    protected override void Enabled()
    {
        base.Enabled();
        // Comes before UpdateUI, so that the rows are drawn after the check for a new day and not
        // with yesterday's state.
        DBHelper.CheckNewDayDungeon();
        UpdateUI();
    }

    /// <summary>Any of them may have paid a key.</summary>
    void OnHidePopup(Popup popup) => OnUpdateDungeon();

    void OnUpdateDungeon()
    {
        // An update that comes while the page is not awake is dropped; nothing is lost, since
        // Enabled refreshes the rows.
        if (IsAwake) UpdateUI();
    }
}
