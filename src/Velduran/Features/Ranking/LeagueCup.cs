/*
 * Draws a trophy over a podium and animates the change from one league level to another. Show
 * slides the old trophy out, and when that ends Arrive swaps the pictures, unfolds the wings that
 * the tier allows and drops the trophy in. The field shown carries the level from Show to Arrive.
 * All motions run in real time, as does the sway of the wings.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The cup of a league on its podium; the second tier has wings, the third two pairs.</summary>
sealed class LeagueCup : UiNode
{
    const string Pictures = "Images/UI/Ranking/ranking_";
    const float LeaveSeconds = 0.12f, DropSeconds = 0.3f;

    readonly Image imgCup = new(Pictures + "cup_bronze") { Width = 212, Position = new(104, 30) };
    readonly Wing[] wings = [new(2, side: -1), new(2, side: 1), new(1, side: -1), new(1, side: 1)];
    readonly UiNode trophy;
    /// <summary>
    /// Starts at the default value of the enum; Show does nothing when asked for the level held
    /// here.
    /// </summary>
    RankLevelType shown;

    public LeagueCup()
    {
        Size = new(420, 316);
        trophy = new() { Stretch = Stretch.Both, Alpha = 0, Content = [.. wings, imgCup] };
        Compose(new Image("arena/podium") { Position = new(60, 230) }, trophy);
    }

    public static string NameOf(RankLevelType level) => $"Ranking/rank_{level}";

    /// <summary>The last one slides away to the side that the player has left, and this one drops in.</summary>
    public void Show(RankLevelType level)
    {
        if (level == shown) return;
        // A higher level sends the old trophy 160 to the left, a lower one 160 to the right. The
        // comparison needs the old value, so shown is set only afterwards.
        var away = new Vector2(level > shown ? -160 : 160, 0);
        shown = level;
        trophy.StopMotions();
        trophy.MoveTo(away, LeaveSeconds, Ease.InQuad).FadeTo(0, LeaveSeconds).Then.Call(Arrive).InRealTime();
    }

    void Arrive()
    {
        // The name of the level is split at the underscore: "bronze_3" would give league "bronze"
        // and tier 3, a plain "bronze" tier 1. The league part also completes the picture names,
        // so enum and picture names must agree.
        string[] parts = shown.ToString().Split('_');
        (string league, int tier) = (parts[0], parts is [_, var number] ? int.Parse(number) : 1);
        imgCup.Show($"{Pictures}cup_{league}");
        foreach (Wing wing in wings) wing.Unfold(league, tier);
        trophy.StopMotions();
        // Also takes back the sideways shift of the slide, so the trophy falls straight down from
        // 70 above its place.
        trophy.Position = new(0, -70);
        trophy.MoveTo(Vector2.Zero, DropSeconds, Ease.OutBack).FadeTo(1, 0.1f).InRealTime();
    }

    /// <summary>It has no size: its place is the joint, around which it turns and is mirrored.</summary>
    sealed class Wing : UiNode
    {
        const float SwayDegrees = 4, SwaySeconds = 2, UnfoldSeconds = 0.25f;

        readonly Image feathers;
        readonly int pair, side;

        public Wing(int pair, int side)
        {
            (this.pair, this.side, Size) = (pair, side, Vector2.Zero);
            (Vector2 joint, Vector2 root, Vector2 size) = pair == 1 ? (new Vector2(58, 172), new Vector2(14, 126), new Vector2(150)) : (new(44, 158), new(14, 170), new(170, 190));
            // The joint is measured from the middle of the cup, 210 of 420: the first pair sits at
            // 152 and 268. Placing the picture at minus root and its pivot at root / size puts the
            // root of the feathers exactly on the joint.
            Position = new(210 + side * joint.X, joint.Y);
            Compose(feathers = new($"{Pictures}wing{pair}_bronze") { Size = size, Position = -root, Pivot = root / size });
        }

        public void Unfold(string league, int tier)
        {
            // Tier 1 shows no wings, tier 2 pair 1, and tier 3 both pairs.
            Active = tier > pair;
            if (!Active) return;
            feathers.Show($"{Pictures}wing{pair}_{league}");
            this.StopMotions();
            Scale = Vector2.Zero;
            // Waits for half the drop, 0.15 seconds, and then grows from nothing. A side of -1 as
            // horizontal scale mirrors the picture for the left wing.
            this.Begin().Wait(DropSeconds / 2).ScaleTo(new Vector2(side, 1), UnfoldSeconds, Ease.OutBack).InRealTime();
        }

        /// <summary>
        /// Pair 1 swings between -12 and -8 degrees, pair 2 between -8 and -4, once in two seconds.
        /// Adding the pair to the phase keeps the two from moving in step.
        /// </summary>
        protected override void EveryFrame() =>
            feathers.Rotation = (pair == 1 ? -10 : -6) + SwayDegrees / 2 * (float)Math.Sin(Clock.RealNow * Math.Tau / SwaySeconds + pair);
    }
}
