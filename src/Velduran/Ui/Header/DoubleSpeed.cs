using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Battles run twice as fast while the player has time of it left. That time also runs out while the game is closed, unless
/// the configuration says otherwise.
/// </summary>
sealed class DoubleSpeed : Component
{
    double nextBeat;

    public static bool HasFreeUse => DBHelper.GetGameData()?.data is { } player && player.x2_speed_used_time < DBHelper.GetX2SpeedFreeCount();

    public bool IsOn { get; private set; }

    public Action? Updated { get; set; }

    /// <summary>For games within the game, which have a pace of their own.</summary>
    public bool IsPaused
    {
        get;
        set
        {
            field = value;
            Update();
        }
    }

    /// <summary>False when no free use is left; then there is an offer.</summary>
    public bool UseFreeOne()
    {
        if (!HasFreeUse) return false;
        Grant();
        StoryModeChapterData now = DBHelper.GetGameData()!.data!.current_story_mode_chapter;
        QZGameLog.LogEvent("tutorial_x2", ("chapter", $"{now.level}-{now.chapter}"));
        return true;
    }

    /// <summary>One more use, on top of the time that is left.</summary>
    public void Grant()
    {
        Update(); // what has run out meanwhile is not taken from the new time
        OfflineLogic.UseDoubleSpeed();
        Update();
    }

    /// <summary>Once a second, and whenever somebody granted time.</summary>
    public void Update()
    {
        nextBeat = Clock.RealNow + OfflineLogic.DoubleSpeedBeat.TotalSeconds;
        if (DBHelper.GetGameData()?.data is { } player && player.IsUnlockedFeature(GameFeature.X2Speed))
        {
            if (!IsPaused) OfflineLogic.CountDownDoubleSpeed(player, GameTime.Now, alsoWhileClosed: GameConfigManager.DOUBLE_SPEED_ACTIVE_OFFLINE >= 1);
            InGameManager.getInstance().IS_X2_SPEED = !IsPaused && DBHelper.IsX2Speeding();
        }
        IsOn = DBHelper.IsX2Speeding();
        Updated?.Invoke();
    }

    protected override void EveryFrame()
    {
        if (Clock.RealNow >= nextBeat) Update();
    }
}
