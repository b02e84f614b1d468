/*
 * Makes a home feature for each game, whose unlocking writes a new state into the player's record.
 */
namespace Velduran;

/// <summary>The small games on the home screen.</summary>
static class MiniEventsHome
{
    public static readonly HomeFeature Monopoly = Game(GameFeature.Monopoly), WhackAMole = Game(GameFeature.WhackAMole), DizOzev = Game(GameFeature.DizOzev);

    /// <summary>
    /// Enum.Parse throws at the unlocking if no event bears the feature's name.
    /// </summary>
    static HomeFeature Game(GameFeature game) => new(game)
    {
        OnUnlock = () => DBHelper.GetGameData()!.data!.mini_event_data[MiniEventUtils.GetMiniEventNameCode(Enum.Parse<MiniEventType>(game.ToString()))] = new(),
    };
}
