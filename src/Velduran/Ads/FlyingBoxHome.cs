/*
 * Declares two home features that set a first-time mark to 1 when they unlock.
 */
namespace Velduran;

/// <summary>The flying boxes on the home screen.</summary>
static class FlyingBoxHome
{
    public static readonly HomeFeature Ruby = new(GameFeature.FlyingBoxRuby) { OnUnlock = () => Player.flying_box_ruby_first_time = 1 };

    public static readonly HomeFeature Gold = new(GameFeature.FlyingBoxGold) { OnUnlock = () => Player.flying_box_gold_first_time = 1 };

    /// <summary>
    /// Looked up at each unlock, which needs loaded game data.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;
}
