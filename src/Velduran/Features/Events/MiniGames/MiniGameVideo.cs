namespace Velduran;

static class MiniGameVideo
{
    extension(OfflineLogic)
    {
        /// <summary>Shows the video that buys a game, if one still does today. <see cref="OfflineLogic.PayMiniGame"/> counts it.</summary>
        public static async Task<BaseResponse> WatchVideoForMiniGame(MiniEventType type)
        {
            if (MiniEventUtils.VideosLeft(type) == 0) return new() { error_code = ErrorCode.MINI_EVENT_NO_MORE_ADS };
            string placement = type switch
            {
                MiniEventType.Monopoly => "monopoly_roll_ad",
                MiniEventType.WhackAMole => "whack_a_mole_play_ad",
                _ => "mini_event_dizozev_ad",
            };
            return await QZAdUtils.ShowAdsAsync(placement) ? new() { success = 1 } : new() { error_code = ErrorCode.AD_NOT_WATCHED };
        }
    }
}
