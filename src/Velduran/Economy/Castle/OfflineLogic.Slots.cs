namespace Velduran;

/// <summary>Places for heroes who work for the player. Whoever calls has seen to the price.</summary>
static partial class OfflineLogic
{
    public static BaseResponse UnlockPatrolAssignHeroSlot(int slot)
    {
        Player.patrol_data.UnlockSlot($"Slot-{slot}", true);
        Keep();
        return new() { success = 1 };
    }

    public static BaseResponse UnlockAlchemyAssignHeroSlot(int slot)
    {
        Player.AlchemyUnlockSlot($"Slot-{slot}", true);
        Keep();
        return new() { success = 1 };
    }
}
