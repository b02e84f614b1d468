namespace Velduran;

/// <summary>Places for heroes who work for the player. Whoever calls has seen to the price.</summary>
static partial class OfflineLogic
{
    /// <inheritdoc cref="HeroPosts.Assign"/>
    public static bool AssignHero(HeroPosts posts, int slot, string hero)
    {
        if (!posts.Assign(slot, hero)) return false;
        Keep();
        return true;
    }

    public static BaseRewardResponse UnlockPatrolAssignHeroSlot(int slot)
    {
        Player.patrol_data.UnlockSlot(HeroPosts.KeyOf(slot), true);
        return Done<BaseRewardResponse>();
    }

    public static BaseRewardResponse UnlockAlchemyAssignHeroSlot(int slot)
    {
        Player.AlchemyUnlockSlot(HeroPosts.KeyOf(slot), true);
        return Done<BaseRewardResponse>();
    }
}
