/*
 * Names scenes that bring the graveyard into a chosen state and show it. Several go through
 * OpenDeep, which changes the player's record first and opens the popup afterwards, so the popup
 * draws a board that is already dug. The others open a popup or a purchase directly.
 */
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>The graveyard at several moments: "--open graveyard/dug".</summary>
static class GraveyardSample
{
    public static readonly Sample Sample = Sample.OverHome("graveyard", () => SamplePlayer.At(1, 3, 10), new()
    {
        ["first"] = _ => GameFeaturesUtils.GoToFeature(GameFeature.Graveyard),
        ["dug"] = _ => OpenDeep(blows: 15),
        ["gate"] = _ => OpenDeep(blows: 99),
        ["quick"] = _ => OpenDeep(blows: 0).StartQuickMining(),
        ["guide"] = _ => PopupGraveyardInformation.getInstance().Show(),
        ["empty"] = _ =>
        {
            PopupCastleGraveyard graveyard = OpenDeep(blows: 15);
            // Emptied after the opening, because Show refills the tools.
            Player.graveyard_shovel = 0;
            graveyard.OpenPopupNotEnoughResource(Shovel);
        },
        ["pack"] = _ => PopupCastleGraveyard.ClickPurchase(Shovel, DBHelper.GetShopItemByNameCode("NotEnoughResource_graveyard_shovel")!).Forget(),
    });

    /// <summary>
    /// Must stay below Sample: static fields are set in the order in which they are written, and
    /// Room would otherwise receive null.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Shop, "Pack of graveyard tools", Sample, "pack");

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>On the seventh floor, after so many steps towards its gate.</summary>
    static PopupCastleGraveyard OpenDeep(int blows)
    {
        foreach (GameFeature feature in new[] { GameFeature.Research, GameFeature.HeroLevelup, GameFeature.GraveyardQuickMining }) GameFeaturesUtils.Unlock(feature);
        CastleGraveyardUtils.RefillTools();
        (Player.graveyard_current_level, Player.graveyard_sword, Player.graveyard_total_tools_point, Player.research_material) = (7, 3, 30, 3000);
        // The count is an upper limit. The loop also ends when no move is possible or the gate is
        // next, so 99 stops before the gate and 0 makes no move.
        for (; blows > 0 && GraveyardMove.Next() is { IsPossible: true, Tool: not Gate } move; blows--) move.Make();
        GameFeaturesUtils.GoToFeature(GameFeature.Graveyard);
        return PopupCastleGraveyard.getInstance();
    }
}
