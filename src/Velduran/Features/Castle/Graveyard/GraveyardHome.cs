namespace Velduran;

/// <summary>The door of the crypt.</summary>
static class GraveyardHome
{
    public static readonly HomeFeature Building = new(GameFeature.Graveyard)
    {
        Open = () => PopupCastleGraveyard.getInstance().Show(),
        Notice = () => Badges.NoticeIf(CastleGraveyardUtils.ShouldShowNoti()),
        NewDay = DBHelper.CheckNewDayGraveyard,
    };
}
