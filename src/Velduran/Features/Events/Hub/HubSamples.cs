/*
 * Sets up three scenes over the home screen: the hub with its games in different states, and the
 * reward popup after a win and after a defeat. The last two get fixed prizes.
 */
namespace Velduran;

/// <summary>"--open hub": the arcade with a full wallet, one that fills and one that is used up.</summary>
static class HubSamples
{
    public static readonly Sample Sample = Sample.OverHome("hub", () => SamplePlayer.At(1, 5, 6, GameFeature.WhackAMole, GameFeature.DizOzev, GameFeature.GrowthJournal), new()
    {
        ["all"] = home =>
        {
            // The states are changed before Show, which draws the rows from them.
            MiniEventUtils.StateOf(MiniEventType.WhackAMole)!.mini_event_token = 1;
            MiniEventData balls = MiniEventUtils.StateOf(MiniEventType.DizOzev)!;
            (balls.mini_event_token, balls.mini_event_daily_fill) = (0, 4);
            PopupSpecialEvent.getInstance().Show();
        },
        ["prize"] = home => PopupMiniEventReward1.ShowRewardAsync(new() { ruby = 120, hero_material = 5 }, "MiniEvent/dizozev_reward_title", UIDizozev.TellEnd(lastRound: null, kills: 37)),
        ["fallen"] = home => PopupMiniEventReward1.ShowRewardAsync(new() { ruby = 20, hero_material = 2 }, "MiniEvent/dizozev_reward_title", UIDizozev.TellEnd(lastRound: 7, kills: 12), isFallen: true),
    });
}
