namespace Velduran.Balance;

/// <summary>Uses up the tools, grave by grave and floor by floor in the order of quick mining, and takes the prizes for them.</summary>
sealed class Digging() : Habit(GameFeature.Graveyard, Turn.Take)
{
    public override bool Look(Visit visit)
    {
        CastleGraveyardUtils.RefillTools();
        bool hasDug = Repeat(static () => NextMove() is { IsPossible: true } move && move.Make().success > 0);
        Repeat(static () => GraveyardEventUseTools.GetReward().success > 0);
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Research) && GameFeaturesUtils.CanUnlockFeature(GameFeature.Research)) GameFeaturesUtils.Unlock(GameFeature.Research);
        if (hasDug && GameFeaturesUtils.IsUnlockedFeature(GameFeature.GraveyardQuickMining)) visit.Diary.Used(GameFeature.GraveyardQuickMining);
        return hasDug;
    }

    /// <summary>As quick mining would, but with a bundle in place of the shovel while there is one.</summary>
    static GraveyardMove NextMove()
    {
        GraveyardMove move = GraveyardMove.Next();
        var blast = move with { Tool = CastleGraveyardItemType.TNT };
        return move.Tool == CastleGraveyardItemType.Shovel && blast.IsPossible ? blast : move;
    }
}
