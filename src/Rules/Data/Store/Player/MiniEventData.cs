/*
 * Holds the state of the mini events for the player's record, which keeps a map of MiniEventData
 * and one object of each other type.
 */
namespace Velduran;

/// <summary>Tokens and claims of one mini event.</summary>
sealed class MiniEventData
{
    public Dictionary<string, bool> reward_progress_claim = [];
    public int mini_event_token;
    public int mini_event_ad_play;
    public int mini_event_daily_fill;
}

sealed class MonopolyData
{
    public int current_slot;
    public int total_dice_point;
}

sealed class WhackAMoleData
{
    public int total_play_time;
    public int total_point;
}

sealed class DizOzevData
{
    public int total_point;
}
