namespace Velduran;

/// <summary>How readily a player spends.</summary>
static class MonetizationManager
{
    /// <summary>3 has paid money, 2 has seen many videos or spent many rubies, 1 has seen a few videos, 0 none of these.</summary>
    public static int GetMonetizationUserSegment() => DBHelper.GetGameData()?.data switch
    {
        { purchase_count: > 0 } => 3,
        { ad_watched: > 14 } or { ruby_spent: > 499 } => 2,
        { ad_watched: > 2 } => 1,
        _ => 0,
    };

    public static bool ShouldSpendRuby() => GetMonetizationUserSegment() >= 2;
}
