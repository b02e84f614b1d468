namespace Velduran;

/// <summary>Whether something of the player's can be raised now. Screens ask for it, show it and hand it back; the rule then looks again.</summary>
abstract class UpgradeCheck
{
    /// <summary>0 when nothing is in the way.</summary>
    public int error_code;

    public bool can_upgrade => error_code == 0;
    public bool ShouldShowNoti() => can_upgrade;
}
