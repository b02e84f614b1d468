namespace Velduran;

/// <summary>The door of the crypt. The library opens to a visitor, so this one also calls whoever has the souls from elsewhere.</summary>
static class GraveyardHome
{
    public static readonly HomeFeature Building = new(GameFeature.Graveyard)
    {
        Open = () => PopupCastleGraveyard.getInstance().Show(),
        Notice = () => Badges.NoticeIf(CastleGraveyardUtils.ShouldShowNoti() || GameFeaturesUtils.IsWaiting(GameFeature.Research)),
        NewDay = DBHelper.CheckNewDayGraveyard,
    };
}
