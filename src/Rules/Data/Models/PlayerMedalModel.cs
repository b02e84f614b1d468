namespace Velduran;

/// <summary>A medal that the player has won, or has yet to win.</summary>
sealed class PlayerMedalModel
{
    public int playerMedalId;
    public int medalId;
    public bool isUnlocked;
    public string name = "";

    /// <summary>Also the name of its picture.</summary>
    public string name_code = "";

    public string desc = "";
}
