/*
 * Points the common AssignHeroSlot at the patrol's own posts and at the call that unlocks its
 * slots.
 */
namespace Velduran;

/// <summary>A hero's place on the patrol.</summary>
sealed class PatrolAssignHeroSlot() : AssignHeroSlot("Patrol", SelectHeroesSpecialType.PatrolAssignHeroes)
{
    protected override HeroPosts Posts => DBHelper.PatrolPosts;

    protected override BaseRewardResponse Unlock(int slot) => OfflineLogic.UnlockPatrolAssignHeroSlot(slot);
}
