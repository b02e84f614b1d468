/*
 * Draws the day's steps as a scrolling column with the list's last step on top, and a hero whose
 * height follows from the number of steps still to do. Show refills the rows and counts those
 * steps but leaves the hero alone; afterwards PlaceClimber sets him there at once, or Climb moves
 * him with a sound. Show must therefore come before either.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The steps of the day from the bottom up, beside a ladder on which the player's hero stands as high as he has come.</summary>
sealed class AdLadder : Scroll
{
    const float Top = AdRewardsItem.Step, HeroHeight = 90, RailWidth = 20;

    readonly Column rows = new(gap: 0) { Stretch = Stretch.Width, Margin = new(0, Top, 0, 20) };
    readonly AnimHeroUI climber = new(pointsPerUnit: 50) { Size = new(AdRewardsItem.LadderWidth, HeroHeight), Origin = At.Bottom };
    readonly Image topRung = new("rewards/ladder_rung") { Position = new(0, AdRewardsItem.RungAt - 4) };
    readonly Label summit = new("", Theme.Note.Sized(19))
    {
        Stretch = Stretch.Width, Height = Top, Margin = new(AdRewardsItem.LadderWidth + 16, 0, 16, 0), Lines = 2, Align = At.Middle,
    };
    readonly Action<DBAdRewards> onClaim;
    int stepsAbove;

    public AdLadder(Action<DBAdRewards> onClaim)
    {
        (this.onClaim, Stretch) = (onClaim, Stretch.Both);
        Content = [new UiNode { Stretch = Stretch.Width, Content = [Rail(8), Rail(AdRewardsItem.LadderWidth - 8 - RailWidth), topRung, summit, rows, climber] }];
    }

    /// <summary>
    /// The hero's feet belong on the rung of the current step. With 3 steps to do, its row starts
    /// at 108 + 2 * 108 = 324 and its rung is 88 lower, at 412; the hero is 90 high and so is put
    /// at 322.
    /// </summary>
    Vector2 ClimbersPlace => new(0, stepsAbove * AdRewardsItem.Step + AdRewardsItem.RungAt - HeroHeight);

    /// <summary>
    /// Keeps about 2.4 steps in view above the hero: 5 steps to do give 2.6 * 108 = 280.8, while 2
    /// or fewer give 0.
    /// </summary>
    float OffsetOfClimber => Math.Max(0, (stepsAbove - 2.4f) * AdRewardsItem.Step);

    /// <summary>The hero stays where he is until he is told.</summary>
    public void Show(List<DBAdRewards> steps)
    {
        rows.Fill(Enumerable.Reverse(steps), (AdRewardsItem row, DBAdRewards step) =>
        {
            row.OnClaim = onClaim;
            row.SetData(step);
        });
        // The step now under way counts too, so 0 means that the whole ladder is done.
        stepsAbove = steps.Count(static step => step.goal >= AdRewardsManager.Progress.current_level);
        topRung.Show(stepsAbove == 0 ? "rewards/ladder_rung_gold" : "rewards/ladder_rung");
        summit.Text = stepsAbove == 0 ? "AdRewards/top_reached" : "AdRewards/top";
    }

    public void PlaceClimber()
    {
        climber.ShowOwnHero(DBHelper.GetGameData()!.data!.current_hero_name_code);
        climber.StopMotions();
        climber.Position = ClimbersPlace;
        Offset = Math.Min(OffsetOfClimber, Longest > 0 ? Longest : float.MaxValue); // not known before the first layout, which cuts it short
    }

    public void Climb()
    {
        if (!IsAwake || climber.Position == ClimbersPlace) return;
        SoundConfig.getInstance().PlaySoundLadderStep();
        climber.StopMotions();
        climber.MoveTo(ClimbersPlace - new Vector2(0, 26), 0.3f).Then.MoveTo(ClimbersPlace, 0.14f, Ease.InQuad).InRealTime();
        ScrollTo(OffsetOfClimber);
    }

    static Image Rail(float x) => new("rewards/ladder_rail") { Width = RailWidth, Stretch = Stretch.Height, Margin = new(0, 40, 0, 0), Position = new(x, 0) };
}
