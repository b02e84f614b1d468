/*
 * Keeps one uid for each place, empty until something is set, and reads it by slot number or by
 * EquipmentType. The id is playerUid, not the row's key.
 */
namespace Velduran;

/// <summary>What the player wears: the uid of a <see cref="DBPlayerEquipmentItem"/> for each place.</summary>
sealed class DBPlayerEquipment : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string weapon { get; set; } = "";
    public string helmet { get; set; } = "";
    public string gloves { get; set; } = "";
    public string armor { get; set; } = "";
    public string belt { get; set; } = "";
    public string boots { get; set; } = "";
    public string gear1 { get; set; } = "";
    public string gear2 { get; set; } = "";

    public string getId() => playerUid;

    /// <summary>
    /// Slots count from 1. Other numbers, such as 0 or 7, give an empty string, so gear1 and gear2
    /// are reached only through their properties.
    /// </summary>
    public string GetItem(int slot) => slot switch
    {
        1 => weapon,
        2 => helmet,
        3 => gloves,
        4 => armor,
        5 => belt,
        6 => boots,
        _ => "",
    };

    /// <summary>
    /// Needs the enum to run from weapon = 0 to boots = 5 in slot order; otherwise this would read
    /// another place than SetItem writes.
    /// </summary>
    public string GetItem(EquipmentType type) => GetItem((int)type + 1);

    public void SetItem(EquipmentType type, string item)
    {
        // Chooses by name, not by number. A type that is not listed changes nothing and throws
        // nothing.
        switch (type)
        {
            case EquipmentType.weapon: weapon = item; break;
            case EquipmentType.helmet: helmet = item; break;
            case EquipmentType.gloves: gloves = item; break;
            case EquipmentType.armor: armor = item; break;
            case EquipmentType.belt: belt = item; break;
            case EquipmentType.boots: boots = item; break;
        }
    }
}
