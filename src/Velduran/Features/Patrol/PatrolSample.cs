/*
 * Prepares a player with the patrol unlocked and extra heroes, then opens the patrol after a
 * chosen number of minutes. Each sample goes through OpenAfter, and the bonus sample lays the
 * bonus popup on top.
 */
namespace Velduran;

/// <summary>The patrol after minutes and after hours: "--open patrol/full".</summary>
static class PatrolSample
{
    public static readonly Sample Sample = Sample.OverHome("patrol", MakePlayer, new()
    {
        ["hours"] = static _ => OpenAfter(minutes: 402, "Engineer", "Pirate"),
        ["fresh"] = static _ => OpenAfter(minutes: 2),
        ["full"] = static _ => OpenAfter(minutes: 900, "Vampire", "Knight"),
        ["bonus"] = static _ =>
        {
            OpenAfter(minutes: 402, "Engineer");
            PopupPatrolBonus.getInstance().Show();
        },
    });

    static void MakePlayer()
    {
        SamplePlayer.At(1, 4, 5, GameFeature.Patrol);
        OfflineLogic.Pay(new OfferData { heroes = new() { ["Engineer"] = 1, ["Pirate"] = 1, ["Vampire"] = 1 } }, "test");
    }

    static void OpenAfter(int minutes, params string[] heroes)
    {
        DBHelper.AddPatrolTime_Minutes(minutes);
        DBHelper.AddBonusPatrolTime_Minutes(minutes);
        // Heroes take slots in the order given: Vampire gets slot 0 and Knight slot 1. This comes
        // before the opening, so the page already draws them.
        foreach ((int slot, string hero) in heroes.Index()) DBHelper.PatrolPosts.Assign(slot, hero);
        // The forced opening refuses when there is nothing to collect yet, and the click on the
        // button then opens the page instead.
        if (!PatrolHome.CheckAndForceShowPopupPatrol(canForceShowAfterInactive: true)) PatrolHome.Button.Click();
    }
}
