namespace Velduran;

/// <summary>A set of relics that the player can switch to; one relic per class of relics.</summary>
sealed class RelicLoadout
{
    public int index;
    public string loadout_name = "";
    public Dictionary<int, string> equipped_relic = [];
}
