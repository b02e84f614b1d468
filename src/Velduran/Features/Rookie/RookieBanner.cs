/*
 * Shows the tokens earned out of the most, a countdown and the player's hero. PopupChallenge7Days
 * calls UpdateUI when the numbers may have changed and Strike after a claim. The token picture is
 * also the target to which the popup's counting effect is sent.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The training ground over the challenge: its tokens, the time left, and the player's hero before a target.</summary>
sealed class RookieBanner : UiNode
{
    readonly Image token = new("icons/currency/challenge_token") { Size = new(68) };
    readonly Label earned = new("", Theme.Title.Sized(44).In(Theme.Gold)), most = new("", Theme.Title.Sized(28)) { Margin = new(0, 12, 0, 0) };
    readonly AnimHeroUI hero = new(pointsPerUnit: 72) { Size = new(130, 140), Position = new(280, 26) };
    readonly Image spark = new("ui/star_on") { Size = new(48), Position = new(423, 72), Alpha = 0 };

    /// <param name="onEnd">The time has run out while the player was looking.</param>
    public RookieBanner(Action onEnd)
    {
        Size = new(532, 170);
        var timer = new IconText("ui/clock", "", Theme.Amount.Sized(19), iconSize: 28) { Position = new(18, 116) };
        timer.Label.Add(new Countdown(DBHelper.GetChallengeTimeRemainInSeconds) { Text = "BeginnerChallenge/time_left", OnEnd = onEnd });
        Compose(
            new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = 24, Color = Theme.Plum },
            new Cutout("banners/rookie") { Stretch = Stretch.Both, Margin = 4, Radius = 20, PictureSize = 532 },
            hero, spark, timer,
            new Row(gap: 4) { Position = new(16, 28), Content = [token, earned, most] });
    }

    public void UpdateUI()
    {
        // Needs loaded game data; UpdateUI must not be called before there is any.
        hero.ShowOwnHero(DBHelper.GetGameData()!.data!.current_hero_name_code);
        earned.Write($"{DBHelper.GetChallengeToken()}");
        // Takes the goal of the last milestone as the most, which relies on the milestones being
        // in rising order. With none, only "/" is written.
        most.Write($"/{DBHelper.Get7DaysChallengeRewardData().LastOrDefault()?.token_goal}");
    }

    /// <summary>For every claim the hero hits the target.</summary>
    public void Strike()
    {
        hero.Attack();
        // A second claim may come while the spark still moves, so the old motions are stopped
        // before the values are set back.
        spark.StopMotions();
        (spark.Alpha, spark.Scale, spark.Rotation) = (1, new(0), 0);
        // The spark starts at scale 0 and stays unseen for 0.2 seconds while the hero swings, then
        // grows and turns for 0.15 and fades for 0.25.
        spark.Begin().Wait(0.2f).ScaleTo(1.3f, 0.15f).TurnTo(40, 0.15f).Then.FadeTo(0, 0.25f).InRealTime();
    }

    /// <summary>
    /// Registered each time the banner is enabled, under the same CountType that ReceiveAll uses to
    /// start the effect.
    /// </summary>
    protected override void Enabled() => CountFXManager.getInstance().SetTargetTransform(token, CountType.ChallengeToken);
}
