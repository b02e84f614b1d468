namespace Velduran;

/// <summary>The door of the crypt. Only a visit here opens the library, so it also calls whoever has the souls from elsewhere.</summary>
static class GraveyardHome
{
    public static readonly HomeFeature Building = new(GameFeature.Graveyard)
    {
        Open = () => PopupCastleGraveyard.getInstance().Show(),
        Notice = () => Badges.NoticeIf(CastleGraveyardUtils.ShouldShowNoti() || GameFeaturesUtils.IsWaiting(GameFeature.Research)),
        NewDay = DBHelper.CheckNewDayGraveyard,
    };
}
