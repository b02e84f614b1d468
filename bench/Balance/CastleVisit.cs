/*
 * Plays one visit to the castle once the graveyard is open: digging comes first, then research,
 * which is unlocked on the spot when it can be.
 */
namespace Velduran.Balance;

/// <summary>Digs until the tools run out, and spends the souls on the cheapest research that is open.</summary>
static class CastleVisit
{
    public static void Make()
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Graveyard)) return;
        Dig();
        if (GameFeaturesUtils.CanUnlockFeature(GameFeature.Research)) GameFeaturesUtils.Unlock(GameFeature.Research);
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.Research)) Research();
    }

    static void Dig()
    {
        CastleGraveyardUtils.NormalizeGraveyardBoard();
        CastleGraveyardUtils.RefillTools();
        // Ends when no move is left, the next is not possible, or the game refuses it; without
        // that last test a refused move could repeat forever.
        while (GraveyardMove.Next() is { IsPossible: true } move && move.Make().success > 0) { }
        if (GraveyardEventUseTools.CanClaim()) GraveyardEventUseTools.GetReward();
    }

    static void Research()
    {
        OfflineLogic.DoCompleteResearch();
        if (CastleResearchUtils.OpenLevels.MinBy(level => level.cost) is { } next) OfflineLogic.DoResearch(next.type, next.level);
    }
}
