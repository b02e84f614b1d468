namespace Velduran;

/// <summary>
/// The tab of the castle. A building hangs in by a <see cref="HomeFeature"/> without a place, whose <c>Open</c> and
/// <c>Notice</c> serve the tap, the go-to, its sign and the tab. What its sign says is up to its <see cref="CastleItem"/>.
/// </summary>
static class CastleHome
{
    static readonly GameFeature[] buildings = [GameFeature.Graveyard, GameFeature.Research, GameFeature.Alchemy];

    public static readonly HomeFeature Tab = new(HomePlace.CastleTab)
    {
        Page = () => new UICastle(), Notice = () => buildings.Min(WaitingIn), GoOn = Enter,
    };

    /// <summary>Also at a door that is closed, if the player has earned what is behind it: a tap opens it.</summary>
    public static NoticeType? WaitingIn(GameFeature building) => GameFeaturesUtils.IsWaiting(building) ? NoticeType.Notice : DoorOf(building)?.Waiting;

    /// <summary>Opens the building, or says what that takes.</summary>
    public static void Enter(GameFeature building)
    {
        if (buildings.Contains(building)) DoorOf(building)?.Click();
    }

    static HomeFeature? DoorOf(GameFeature building) => HomeFeatures.All.FirstOrDefault(entry => entry.Feature == building && entry is { Place: null, Open: not null });
}
