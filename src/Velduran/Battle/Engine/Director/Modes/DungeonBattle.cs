namespace Velduran;

/// <summary>
/// A level of a dungeon, as far as it is fought: one room with the strength of the level, usually against the clock, and the
/// way back to the story. Keys, prizes and what is shown afterwards belong to whoever leads in, see <see cref="OnDone"/>.
/// </summary>
abstract class DungeonBattle(GameMode mode, int level, string roomId) : BattleMode(mode, level)
{
    const float BackAfterWin = 4, BackAfterLoss = 2;

    /// <summary>Told once whether it was won. A dungeon that is entered from here takes the place of the way back.</summary>
    public Action<bool>? OnDone { get; init; }

    public abstract string Icon { get; }

    /// <summary>The next level may follow a win by itself.</summary>
    public virtual bool CanAutoSweep => true;

    /// <summary>One clock runs through all its waves.</summary>
    protected virtual bool IsTimed => true;

    /// <summary>What the fighters hear when a wave begins.</summary>
    protected virtual string? StartOfWave => null;

    public sealed override RoomModel? LoadRoom()
    {
        RoomModel? room = RoomModel.Load(Mode, roomId);
        if (room != null) ApplyLevel(room);
        return room;
    }

    public override void BattleStarts()
    {
        SoundConfig.getInstance().PlayMusicGamemode();
        if (IsTimed) Battle.StartClock(DBHelper.GetDungeonTime(Mode));
    }

    public override void SubwaveStarts()
    {
        if (Battle.current_sub_wave_index == 0 && StartOfWave is { } news) IngameNotificationCenter.PostNotification(news);
    }

    public override void Win()
    {
        RaiseBestLevel();
        Finish(isWon: true);
    }

    public override void Lose(string reason) => Finish(isWon: false);

    /// <summary>The player leaves at once, neither winner nor loser.</summary>
    public virtual void RunAway()
    {
        Battle.inGameBase.SetupBattle();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
    }

    public override string ToString() => $"{Mode} {Level}";

    protected abstract void ApplyLevel(RoomModel room);

    protected void Finish(bool isWon)
    {
        LeaveAfter(isWon ? BackAfterWin : BackAfterLoss, Battle.inGameBase.SetupBattle);
        OnDone?.Invoke(isWon);
    }

    void RaiseBestLevel()
    {
        if (DBHelper.GetGameData()?.data is { } player && Level >= player.GetDungeonBestLevel(Mode) && Level < DBHelper.GetDungeonMaxLevel(Mode))
            player.SetDungeonBestLevel(Mode, Level + 1);
    }
}
