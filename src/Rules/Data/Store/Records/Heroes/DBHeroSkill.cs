namespace Velduran;

/// <summary>A hero skill of the old skill sheet; today a hero's skill stands in <see cref="DBHeroConfig"/>.</summary>
sealed class DBHeroSkill : CachableObject
{
    [Key] public int id { get; set; }
    public string name { get; set; } = "";
    public string name_code { get; set; } = "";
    public float cool_down { get; set; }
    public float charge { get; set; }
    public int version { get; set; }
    public int hero_ref_id { get; set; }
    public bool require_joystick { get; set; }
    public bool require_aim { get; set; }
    public string desc { get; set; } = "";
    [Json] public Dictionary<string, float> data { get; set; } = [];

    public string getId() => id.ToString();
}
