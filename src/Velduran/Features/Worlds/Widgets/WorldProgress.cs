/*
 * Three widgets for progress: the floor of the endless mode, the rooms of a world and one chest of
 * a world. They read the player's data only when their setter is called and do not follow later
 * changes, so the owner calls the setter again after anything has changed. Collecting is also left
 * to the owner, through collectAction.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The floor that the player has come to in the endless mode.</summary>
sealed class EndlessInfo() : Label("", Theme.RowTitle.Sized(28))
{
    public void SetUp() => Text = $"{LanguageUtils.GetLocalizeShort("floor", LanguageCategory.Default)} {UserData.GetEndlessLevel()}";
}

/// <summary>How many rooms of a world are finished, of those that its next chest asks for.</summary>
sealed class LevelCompleteInfo : Column
{
    readonly Label txtLevelComplete = new("", Theme.RowTitle);
    readonly FillBar fillBar = new(Style.Green) { Size = new(440, 34) };

    public LevelCompleteInfo() : base(gap: 4) => Compose(txtLevelComplete, fillBar);

    /// <summary>Chests that count seconds name no room.</summary>
    public static int GetNextLevel(int world, int completed, int max) => DBHelper.GetListAchievementByType($"World{world}")
        .FirstOrDefault(chest => WorldUtils.CountsChapters(chest) && chest.value > completed)?.value ?? max;

    public void UpdateWorld(int world)
    {
        // The goal is the first chapter chest above the finished rooms, in the order of the list.
        // With chests at 5 and 10 and 5 rooms finished, the next is 10, because a goal already met
        // does not count. Past the last chest, the number of rooms less one takes its place.
        int completed = UserData.GetWorldLevelComplete(world), next = GetNextLevel(world, completed, DBHelper.GetListRoomForWorld(world).Count - 1);
        txtLevelComplete.Text = $"{LanguageUtils.GetLocalizeShort("complete_room", LanguageCategory.Default)} {next}";
        fillBar.SetValue(completed, next);
    }
}

/// <summary>One chest of a world as a row: its gifts, how far it is, and the button that collects it.</summary>
sealed class WorldAchievement : Panel
{
    readonly GachaBoxItem gachaBoxItem = new(columns: 4, cellSize: 72);
    readonly Label txtDesc = new("", Theme.RowTitle);
    readonly FillBar fill = new(Style.Green) { Size = new(180, 34) };
    readonly Button buttonCollect = new("btnCollect", Style.Green, "Default/claim");
    readonly Image layoutCollected = new("ui/check") { Size = new(56) };

    public WorldAchievement() : base("ui/panel_row")
    {
        (Stretch, Padding) = (Stretch.Width, new(20, 12, 16, 18));
        // Reads the action at the tap, as it is set only after this constructor; without one the
        // tap does nothing.
        buttonCollect.OnClick = () => collectAction?.Invoke(this);
        var gifts = new Column(gap: 4) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [txtDesc, gachaBoxItem] };
        Compose(new Row(Theme.Gap) { Stretch = Stretch.Width, Content = [gifts, fill, buttonCollect, layoutCollected] });
    }

    public Action<WorldAchievement>? collectAction { get; init; }

    /// <summary>
    /// Null until SetAchievement has been called, so that comes before any use of the row.
    /// </summary>
    public DBAchievement Achievement { get; private set; } = null!;

    public void SetAchievement(DBAchievement achievement)
    {
        Achievement = achievement;
        int roomCurrent = UserData.GetDataInt(achievement.variable, 0);
        gachaBoxItem.ShowRewards(achievement.rewards.Shown());
        txtDesc.Text = $"{LanguageUtils.GetLocalizeShort("clear_room", LanguageCategory.Default)} {achievement.value}";
        // The count is not capped, but the bar is hidden as soon as the goal is reached. With a
        // goal of 5, three rooms show the bar at 3 of 5, and five rooms hide it.
        fill.SetValue(roomCurrent, achievement.value);
        (fill.Active, layoutCollected.Active) = (roomCurrent < achievement.value, WorldUtils.IsReceived(achievement));
        // Asked apart from the count, so a chest that is full but already received shows the check
        // and no button.
        buttonCollect.Active = WorldUtils.CanReceiveAchievement(achievement);
    }
}
