/*
 * Carries one ranking entry: the player, the league and time frame, and the result. The id is the
 * row key, not playerUid, so one player can stand in several entries.
 */
namespace Velduran;

/// <summary>A ranking entry that comes with the game.</summary>
sealed class DBLeaderBoardUser : CachableObject
{
    [Key] public int id { get; set; }
    public string playerUid { get; set; } = "";
    public string username { get; set; } = "";
    public string league { get; set; } = "";
    public string time_frame { get; set; } = "";
    public int floor { get; set; }
    public int room { get; set; }
    public int score { get; set; }
    public float time { get; set; }

    public string getId() => id.ToString();
}
