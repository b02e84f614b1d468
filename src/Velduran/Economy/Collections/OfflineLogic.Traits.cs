/*
 * Swaps the traits in the chosen slots for drawn ones, at a price in trait material. The draws are
 * gathered in the answer first, and the player is changed only when each slot has its trait.
 */
namespace Velduran;

static partial class OfflineLogic
{
    const int TraitSlots = 5;

    /// <summary>New traits for the slots that the player gives up. Keeping some makes it dearer.</summary>
    public static TraitSummonResponse DoSummonTrait(List<int> slots)
    {
        if (slots.Count is 0 or > TraitSlots) return Refuse<TraitSummonResponse>(ErrorCode.TRAIT_NONE_CHOSEN);
        // The index is the number of traits kept: giving up all five reads entry 0, giving up two
        // reads entry 3, which is 20 in the default list.
        int price = TraitUtils.GetListTraitChangePrice().ElementAtOrDefault(TraitSlots - slots.Count);
        if (Player.trait_material < price) return Refuse<TraitSummonResponse>(ErrorCode.TRAIT_NOT_ENOUGH_MATERIAL);

        var answer = new TraitSummonResponse { success = 1, material_require = price };
        foreach (int slot in slots)
        {
            // Refusing here costs nothing, since neither traits nor material have been touched
            // yet.
            if (TraitUtils.GetSummonTrait() is not { } trait) return Refuse<TraitSummonResponse>();
            answer.list_summon[slot] = trait;
        }
        foreach ((int slot, DBTrait trait) in answer.list_summon) Player.SetTrait(slot, trait.namecode);
        TrackSpent("trait_material", "summon_trait", Player.trait_material, price);
        Player.trait_material -= price;
        Keep();
        return answer;
    }
}

sealed class TraitSummonResponse : BaseResponse
{
    /// <summary>The new trait of each slot.</summary>
    public Dictionary<int, DBTrait> list_summon = [];
    public double material_require;
}
