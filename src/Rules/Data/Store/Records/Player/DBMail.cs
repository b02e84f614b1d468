/*
 * Carries one letter: who sent it and to whom, its text and gifts, the marks for read and claimed,
 * and in data the button and the limits on who gets it.
 */
namespace Velduran;

/// <summary>A letter in the mailbox.</summary>
sealed class DBMail : CachableObject
{
    [Key] public int id { get; set; }
    public int email_type { get; set; }
    public string send_by { get; set; } = "";
    public string gacha { get; set; } = "";
    /// <summary>
    /// A letter made without a value holds DateTime.MinValue, which a comparison with the present
    /// takes for long expired.
    /// </summary>
    public DateTime expire_time { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public int receiver_type { get; set; }
    public string receiver_id { get; set; } = "";
    public int is_read { get; set; }
    public int is_claimed { get; set; }
    public string user_send_fullname { get; set; } = "";
    public string tracking_location { get; set; } = "";
    public string title { get; set; } = "";
    public string content { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> gift { get; set; } = [];
    [Json] public MailData data { get; set; } = new();

    public string getId() => id.ToString();

    /// <summary>
    /// Title and content are handed out as stored, with no lookup or translation.
    /// </summary>
    public string getTitle() => title;
    public string getContent() => content;
}

/// <summary>What the button of the letter does, and whom the letter is for.</summary>
sealed class MailData
{
    public string action_type { get; set; } = "";
    public string action { get; set; } = "";
    public string action_name { get; set; } = "";
    public string action_color { get; set; } = "";
    /// <summary>
    /// This and the other bounds are plain numbers that start at 0, so a bound left out cannot be
    /// told from one of 0.
    /// </summary>
    public int config_min { get; set; }
    public int config_first { get; set; }
    public int config_max { get; set; }
    public int level_min { get; set; }
    public int level_max { get; set; }
    public string platform { get; set; } = "";
}
