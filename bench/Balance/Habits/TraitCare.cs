namespace Velduran.Balance;

/// <summary>Keeps the traits at which the automatic change would stop, and changes the others while the prisms last.</summary>
sealed class TraitCare() : Habit(GameFeature.Trait, Turn.Spend)
{
    public override bool Look(Visit visit) => Repeat(Change);

    static bool Change()
    {
        TraitSummonResponse response = OfflineLogic.DoSummonTrait(TraitUtils.OpenSlots);
        foreach ((int slot, TraitModel trait) in response.list_summon)
            if (trait.rank >= TraitUtils.GoalRank) OfflineLogic.DoLockTrait(slot, isLocked: true);
        return response.success > 0;
    }
}
