namespace Velduran.Balance;

/// <summary>
/// From the second day on looks once behind every open door of the game, one at each look. The ball game, whose door leads away
/// from the battle, is left to <see cref="Brawling"/>.
/// </summary>
sealed class Strolling() : Habit(GameFeature.None, Turn.Stroll)
{
    public override bool Look(Visit visit)
    {
        if (visit.Appointment.Day == 1 || !SceneHome.instance!.IsWatching) return false;
        return visit.Diary.Opened.Keys.Except([GameFeature.DizOzev]).Any(feature => visit.Diary.SeesFirst($"{feature}", () => GameFeaturesUtils.GoToFeature(feature)))
            || Uses.Tiles.Select(HomeFeatures.At).Any(tile => tile is { IsOpen: true } && visit.Diary.SeesFirst(Uses.NameOf(tile.Place!), tile.Click));
    }
}
