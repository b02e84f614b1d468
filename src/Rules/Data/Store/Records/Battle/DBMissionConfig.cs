/*
 * Holds one mission row with its requirements and power values, where normal and hard mode have
 * separate columns. The numeric id is the stored key, but getId answers with missionId.
 */
namespace Velduran;

/// <summary>A mission of the old mission list.</summary>
sealed class DBMissionConfig : CachableObject
{
    [Key] public int id { get; set; }
    public int act_ref_id { get; set; }
    public int missionId { get; set; }
    public string name { get; set; } = "";
    public int number { get; set; }
    public string desc { get; set; } = "";
    public int version { get; set; }
    public int data_version { get; set; }
    public int hard_mode_require { get; set; }
    public int normal_require { get; set; }
    public int power { get; set; }
    public int power_hard { get; set; }
    [Json] public MissionData data { get; set; } = new();

    /// <summary>
    /// With id 7 and missionId 102 this gives "102", so a lookup by the stored key would miss the
    /// row.
    /// </summary>
    public string getId() => missionId.ToString();
}

sealed class MissionData
{
    public int drop_gold { get; set; }
}
