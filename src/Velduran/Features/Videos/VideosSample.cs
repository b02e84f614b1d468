/*
 * Opens the screens about videos in chosen states for a sample player. Each entry first writes the
 * state it needs into the player's data, then shows the popup that reads it. The entries replace
 * whole data objects, so nothing of an earlier ladder or audition carries over.
 */
namespace Velduran;

/// <summary>What videos pay: "--open videos/ladder".</summary>
static class VideosSample
{
    public static readonly Sample Sample = Sample.OverHome("videos", static () => SamplePlayer.At(1, 3, 5, GameFeature.AdRewards), new()
    {
        ["ladder"] = static _ => OpenLadder(level: 3, watched: 7, big: 1),
        ["ladder high"] = static _ => OpenLadder(level: 10, watched: 22, big: 3),
        ["ladder done"] = static _ => OpenLadder(level: 13, watched: 260, big: 9),
        ["big prizes"] = static _ =>
        {
            // The guide is shown second, over a ladder that is already open.
            OpenLadder(level: 1, watched: 22, big: 3);
            PopupBigAdRewardsGuide.getInstance().Show();
        },
        ["Bomber"] = static _ => OpenAudition("Bomber", watched: 1),
        ["Jester"] = static _ => OpenAudition("Jester", watched: 4, tokens: 2),
        ["Engineer"] = static _ => OpenAudition("Engineer", watched: 0),
        ["Pirate"] = static _ => OpenAudition("Pirate", watched: 30),
        ["treasure"] = static _ =>
        {
            // The popup needs a treasure left beforehand; the first in the database serves, and an
            // empty list would throw.
            TreasureUtils.Leave(DBHelper.GetList<DBTreasure>()[0]);
            PopupTreasure.getInstance().Show();
        },
        ["start chest"] = static _ => PopupStartChest.getInstance().Show(),
        ["between screens"] = static _ => PopupAdBreak.ShowAsync(AdKind.Interstitial).Forget(),
    });

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static void OpenLadder(int level, int watched, int big)
    {
        Player.ad_reward_data = new() { current_level = level, ad_watched_today = watched, current_level_big_reward = big };
        PopupAdRewards.getInstance().Show();
    }

    static void OpenAudition(string hero, int watched, int tokens = 0)
    {
        Player.offer_ad_hero_data = new() { current_ad_hero_offer = "AdHero_" + hero, current_hero_offer_ad_watched = watched };
        // Written even when it is zero, or the two tokens of the Jester entry would still be there
        // for the next hero.
        Player.skip_ads_token = tokens;
        PopupOfferAd.getInstance().Show();
    }
}
