namespace Velduran;

/// <summary>The door of the crypt.</summary>
static class GraveyardHome
{
    public static readonly HomeFeature Building = new(GameFeature.Graveyard)
    {
        Open = () => PopupCastleGraveyard.getInstance().Show(),
        Notice = () => Badges.NoticeIf(CastleGraveyardUtils.ShouldShowNoti()),
        NewDay = CheckNewDay,
    };

    /// <summary>Shovels come back all day, which is no news by itself.</summary>
    static bool CheckNewDay()
    {
        CastleGraveyardUtils.CheckLoadGraveyardActiveItem(CastleGraveyardItemType.Shovel);
        return DBHelper.CheckNewDayGraveyard();
    }
}
