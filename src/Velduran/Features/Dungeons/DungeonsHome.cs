namespace Velduran;

/// <summary>The dungeons on the home screen.</summary>
static class DungeonsHome
{
    public static readonly HomeFeature Tab = new(HomePlace.DungeonTab)
    {
        Page = () => new UIDungeon(), Notice = () => Badges.NoticeIf(DungeonUtils.HasKeyToUse()), GoOn = GoOn,
    };

    /// <summary>Also while the tab is locked, so that a key from a quest comes on top of the day's.</summary>
    public static readonly HomeFeature Keys = new(GameFeature.None) { NewDay = DBHelper.CheckNewDayDungeon };

    static void GoOn(GameFeature feature)
    {
        if (Array.Find(DungeonKind.All, kind => kind.Feature == feature) is { } dungeon) UIDungeon.OnClickEnter(dungeon);
    }
}
