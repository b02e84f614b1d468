namespace Velduran;

/// <summary>A visit to one of the spirits.</summary>
static partial class OfflineLogic
{
    /// <summary>Its blessing begins; refused while the last one runs. Whoever asks has shown the video, unless it is the first.</summary>
    public static BaseResponse ClaimFavour(FavourType type)
    {
        if (!DBHelper.IsReadyClaimFavour(type)) return Refuse<BaseResponse>();
        Player.GetFavourData(type).first_time = false;
        Player.SetFavourAdsCount(type, Player.GetFavourAdsCount(type) + 1);
        Player.ResetFavourTime(type);
        Player.AddFavourTimeRemain(type, GameConfigManager.FAVOUR_TIME_IN_MINUTES * 60);
        if (type == FavourType.hestia) Player.flying_box_show_cooldown_next = 1;
        Deed.ReceiveFavour.Count();
        FavourUtils.ApplyToHero(isNews: true);
        return Done<BaseResponse>();
    }
}
