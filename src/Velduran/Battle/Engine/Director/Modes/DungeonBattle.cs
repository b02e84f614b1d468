namespace Velduran;

/// <summary>
/// A level of a dungeon, as far as it is fought: one room with the strength of the level, usually against the clock, and the
/// way back to the story. Keys, prizes and what is shown afterwards belong to whoever leads in, see <see cref="OnDone"/>.
/// </summary>
abstract class DungeonBattle(GameMode mode, int level, string roomId) : BattleMode(mode, level)
{
    /// <summary>Seconds of game time.</summary>
    public const float BackAfterWin = 4, BackAfterLoss = 2;

    /// <summary>
    /// Told once whether it was won. <see cref="HoldBack"/>, <see cref="Leave"/> or another dungeon then take the place of the
    /// usual way back.
    /// </summary>
    public Action<bool>? OnDone { get; set; }

    /// <summary>It was won, and the player has yet to be shown his prize: nothing else may begin before.</summary>
    public bool HasPrizeToShow { get; set; }

    /// <summary>What the fighters hear when a wave begins.</summary>
    protected virtual string? StartOfWave => null;

    public static DungeonBattle Of(GameMode mode, int level) => mode switch
    {
        GameMode.BossRaid => new BossRaidBattle(level),
        GameMode.GoldRush => new GoldRushBattle(level),
        GameMode.FallenWarrior => new FallenWarriorBattle(level),
        GameMode.TyrantDragon => new TyrantDragonBattle(level),
        GameMode.DungeonChallengeBalrog => new ChallengeBalrogBattle(level),
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, "This is no dungeon."),
    };

    public sealed override RoomModel? LoadRoom()
    {
        RoomModel? room = RoomModel.Load(Mode, roomId);
        if (room != null) ApplyLevel(room);
        return room;
    }

    public override void BattleStarts()
    {
        SoundConfig.getInstance().PlayMusicGamemode();
        if (DungeonKind.Of(Mode).IsTimed) Battle.StartClock(DBHelper.GetDungeonTime(Mode));
    }

    public override void SubwaveStarts()
    {
        if (Battle.current_sub_wave_index == 0 && StartOfWave is { } news) IngameNotificationCenter.PostNotification(news);
    }

    public override void Win()
    {
        DungeonUtils.RaiseBestLevel(Mode, Level);
        Finish(isWon: true);
    }

    public override void Lose(string reason) => Finish(isWon: false);

    /// <summary>The player leaves at once, neither winner nor loser; too late once it is decided.</summary>
    public virtual void RunAway()
    {
        if (Battle.END_GAME) return;
        Battle.inGameBase.SetupBattle();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
    }

    /// <summary>The battle stays as it has ended, for as long as the player needs; whoever holds it leads on.</summary>
    /// <param name="then">Comes after so many seconds of game time.</param>
    public void HoldBack(float seconds, Action then)
    {
        Battle.Close();
        Battle.After(seconds, then);
    }

    /// <summary>Back to the story, unless another battle has begun meanwhile.</summary>
    /// <param name="inTheDark">Just before the story goes on: a popup that opens here keeps tutorials waiting.</param>
    public void Leave(float seconds, Action? inTheDark = null)
    {
        if (Battle.IsGone || Battle.Mode != this) return;
        Battle.Close();
        LeaveAfter(seconds, inTheDark + Battle.inGameBase.SetupBattle);
    }

    public override string ToString() => $"{Mode} {Level}";

    protected abstract void ApplyLevel(RoomModel room);

    protected void Finish(bool isWon)
    {
        Leave(isWon ? BackAfterWin : BackAfterLoss);
        OnDone?.Invoke(isWon);
    }
}
