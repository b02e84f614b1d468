namespace Velduran.Tests;

/// <summary>Whatever a player can open has a road.</summary>
public sealed class MapTests
{
    /// <summary>Names that saved games and servers know, and that open nothing in the game.</summary>
    static readonly GameFeature[] unused =
        [GameFeature.None, GameFeature.Belt, GameFeature.Boots, GameFeature.ShopPackage, GameFeature.ShopDaily, GameFeature.MonthlyCard, GameFeature.SpecialDiscount, GameFeature.Friend, GameFeature.DailyChallenge];

    static readonly Road[] roads = [.. FightRoads.All.Values, .. HeroRoads.All.Values, .. ClaimRoads.All.Values, .. PlayRoads.All.Values];

    [Fact]
    public void Every_feature_has_a_road() =>
        Assert.Empty(Enum.GetValues<GameFeature>().Except(unused).Except(roads.SelectMany(static road => road.Features)));

    /// <summary>What has no gate and comes with no other feature stays shut for ever.</summary>
    [Fact]
    public void Every_place_of_the_home_screen_opens_one_day() =>
        Assert.Empty(HomePlace.All.SelectMany(static place => place.Holds.Prepend(place.Feature)).Except(GameFeaturesUtils.Opening).Except([GameFeature.None, GameFeature.QuickPatrol]));

    [Fact]
    public void Every_place_of_the_home_screen_and_the_hub_lies_on_a_road()
    {
        IEnumerable<string> places = HomePlace.All.Select(static place => place.Name).Concat(HubEntry.All.Select(static entry => $"{entry.Type}"));
        HashSet<string> passed = [.. roads.SelectMany(static road => road.Steps).SelectMany(static step => step.Split('/'))];
        Assert.Empty(places.Except(passed));
    }
}
