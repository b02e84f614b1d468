namespace Velduran;

/// <summary>
/// The player's record: currencies, level and, in <see cref="data"/>, everything else. One live copy is changed in place
/// by every feature (<see cref="DBHelper.GetGameData"/>).
/// </summary>
sealed class DBGameData : CachableObject
{
    DateTime dailyReset;

    [Key] public string uid { get; set; } = "";

    /// <summary>The account that owns the record.</summary>
    public string playerUid { get; set; } = "";

    public double gold { get; set; }
    public double ruby { get; set; }
    public long exp { get; set; }
    public int level { get; set; }
    public int name_change_count { get; set; }

    /// <summary>Always in UTC; the database keeps no time zone.</summary>
    public DateTime daily_reset_time
    {
        get => dailyReset;
        set => dailyReset = value.Kind == DateTimeKind.Unspecified ? DateTime.SpecifyKind(value, DateTimeKind.Utc) : value.ToUniversalTime();
    }

    /// <summary>The gold held and all gold ever spent, as of the last spending.</summary>
    public double total_gold { get; set; }

    public double total_power { get; set; }
    public int revive { get; set; }
    [Json] public DBUserProperty? data { get; set; }

    /// <summary>Times of the server, sent back as they came.</summary>
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }

    public string getId() => playerUid;

    public static DBGameData NewGameData() => new()
    {
        uid = Guid.NewGuid().ToString(),
        level = 1,
        gold = MyFirebase.GetRemoteConfigInt(MyFirebase.INIT_GOLD, 0),
        ruby = MyFirebase.GetRemoteConfigInt(MyFirebase.INIT_RUBY, 150),
        revive = MyFirebase.GetRemoteConfigInt(MyFirebase.INIT_REVIVE, 0),
        data = new() { login_day_count = 1, world_start = [], init_time = GameTime.UtcNow, clock = ClockRecord.Begin(GameTime.UtcNow) },
        daily_reset_time = GameTime.UtcNow,
    };
}
