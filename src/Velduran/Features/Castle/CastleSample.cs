/*
 * Registers two ways to open the castle tab under "castle": "grounds" first unlocks research and
 * alchemy and fills the stocks, while "locked" opens the tab without that preparation.
 */
namespace Velduran;

/// <summary>The castle's grounds: "--open castle/grounds".</summary>
static class CastleSample
{
    public static readonly Sample Sample = Sample.OverHome("castle", () => SamplePlayer.At(1, 3, 10), new()
    {
        ["grounds"] = home =>
        {
            DBUserProperty player = DBHelper.GetGameData()!.data!;
            GameFeaturesUtils.Unlock(GameFeature.Research);
            GameFeaturesUtils.Unlock(GameFeature.Alchemy);
            CastleGraveyardUtils.RefillTools();
            (player.graveyard_shovel, player.research_material, player.luminous) = (42, 3420, 265);
            player.SetResearchPerk("ImprovedCooking_1", "ImprovedCooking", 1, GameTime.Now, 2480);
            OfflineLogic.GetRewardShard(new() { ["fox"] = ("pet", 1, 0) }, "sample");
            ItemCollection.Pets.Equip(0, "fox");
            // Opened last, so that the unlocks, stocks, perk and pet are in place before the tab
            // is asked to show itself.
            home.panelBottom.Open(HomePlace.CastleTab);
        },
        ["locked"] = home => home.panelBottom.Open(HomePlace.CastleTab),
    });
}
