namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>New traits for the slots that the player gives up. Keeping some makes it dearer.</summary>
    public static TraitSummonResponse DoSummonTrait(List<int> slots)
    {
        if (slots.Count is 0 or > TraitUtils.Slots) return Refuse<TraitSummonResponse>(ErrorCode.TRAIT_NONE_CHOSEN);
        int price = TraitUtils.GetChangePrice(slots.Count);
        if (Player.trait_material < price) return Refuse<TraitSummonResponse>(ErrorCode.TRAIT_NOT_ENOUGH_MATERIAL);

        var answer = new TraitSummonResponse { success = 1, material_require = price };
        foreach (int slot in slots)
        {
            if (TraitUtils.GetSummonTrait() is not { } trait) return Refuse<TraitSummonResponse>();
            answer.list_summon[slot] = trait;
        }
        foreach ((int slot, TraitModel trait) in answer.list_summon)
        {
            Player.SetTrait(slot, trait.namecode);
            Player.SetTraitLock(slot, false); // a trait that the game no longer has may have left its lock
        }
        TrackSpent("trait_material", "summon_trait", Player.trait_material, price);
        Player.trait_material -= price;
        HeroStats.UpdateTraitStat();
        Keep();
        return answer;
    }

    /// <summary>A locked trait stays when the others change. An empty slot cannot be locked.</summary>
    public static BaseResponse DoLockTrait(int slot, bool isLocked)
    {
        if (TraitUtils.GetEquippedTrait(slot) == null) return Refuse<BaseResponse>();
        Player.SetTraitLock(slot, isLocked);
        return Done<BaseResponse>();
    }
}

sealed class TraitSummonResponse : BaseResponse
{
    /// <summary>The new trait of each slot.</summary>
    public Dictionary<int, TraitModel> list_summon = [];
    public double material_require;
}
