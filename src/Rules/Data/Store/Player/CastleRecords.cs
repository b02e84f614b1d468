namespace Velduran;

/// <summary>The research under way in the castle.</summary>
sealed class ResearchingPerk
{
    public string namecode = "";
    public string type = "";
    public int level;
    public DateTime start_time;
    public TimeSpan duration;

    /// <summary>Seconds left, below 0 once done. A speed bonus of 0.5 makes one and a half times as fast.</summary>
    public double GetTimeRemain(double speedBonus) =>
        duration.TotalSeconds / (speedBonus + 1) - Elapsed.Since(ref start_time).TotalSeconds;

    public ResearchingPerk Clone() => (ResearchingPerk)MemberwiseClone();
}

/// <summary>One floor of the graveyard.</summary>
sealed partial class CastleGraveyardData
{
    public const int Side = 6;

    public int width = Side;
    public int height = Side;
    public int level = 1;
    public List<CastleGraveyardItemData> board_data = [];
    public int enemyCount;
    public int enemyDefeatCount;
}

/// <summary>One grave and what lies in it.</summary>
sealed partial class CastleGraveyardItemData
{
    public CastleGraveyardItemType reward_type;
    public int reward_count;
    public int durable;
    public bool is_double_grave;
    public bool is_dig;
    public bool is_connected;
}

enum CastleGraveyardItemType
{
    None, Grave, Enemy, Soul1, Soul2, Soul3, Ruby1, Ruby2, Sword, Shovel, TNT, HeroMaterial, Gate,
}
