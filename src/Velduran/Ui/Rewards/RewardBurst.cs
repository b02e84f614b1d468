using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A small celebration that does not stop the game: the rewards jump out of what paid them, and currencies fly on to their
/// counters.
/// </summary>
static class RewardBurst
{
    const float CellSize = 76, Gap = 12, JumpSeconds = 0.35f, FadeSeconds = 0.25f, LandsWithin = 1;

    /// <summary>The first sword is no empty frame: its drawing may be out of memory.</summary>
    const float LongestWait = 1, LookEvery = 0.05f;

    /// <summary>For each reward: three are not taken in at a glance.</summary>
    const float RestForEach = 0.5f;

    /// <summary>The player looks at them: words and news wait.</summary>
    public static bool IsSeen => GameSession.Current.Get<State>().EndsAt > GameSession.Current.Stage.Clock.RealNow;

    /// <summary>They come to rest in a row from its right end on: under the left one is the menu. The answer comes when they have been seen.</summary>
    public static async Task Show(UiNode source, IReadOnlyList<ItemRewardData> rewards)
    {
        if (source.Canvas is not { } canvas) return;
        float rest = RestForEach * rewards.Count, whole = JumpSeconds + rest + LandsWithin;
        Last(whole);
        PopupPowerDelicate.getInstance().MakeWay(0); // what is told later waits by itself
        Picture[] pictures = [.. rewards.Select(static reward => ArtStore.Shared.Get(RewardLook.Of(reward).Picture))];
        for (float waited = 0; waited < LongestWait && !pictures.All(static picture => picture.IsThere); waited += LookEvery) await CallFuncDelay.RealSeconds(LookEvery);
        if (source.IsGone) return;
        Last(whole);
        Vector2 start = source.PointIn(canvas, At.Middle) - new Vector2(CellSize / 2);
        Vector2 row = source.PointIn(canvas, At.LowerRight) + new Vector2(-CellSize - Gap, Gap);
        for (int i = 0; i < rewards.Count; i++)
        {
            ItemRewardData reward = rewards[i];
            var cell = new ItemReward(CellSize) { IsTouchable = false, Position = start, Scale = new(0.2f) };
            cell.SetData(reward);
            canvas.Add(cell);
            cell.ScaleTo(1, JumpSeconds, Ease.OutBack).InRealTime();
            cell.MoveTo(row + new Vector2(i * (CellSize + Gap), 0), JumpSeconds, Ease.OutBack)
                .Wait(rest).Then.Call(() => CountFXManager.getInstance().ShowFXCountRewards(cell, reward))
                .Then.FadeTo(0, FadeSeconds).Then.Call(cell.Destroy).InRealTime();
        }
        await CallFuncDelay.RealSeconds(whole);
    }

    static void Last(float seconds) => GameSession.Current.Get<State>().EndsAt = GameSession.Current.Stage.Clock.RealNow + seconds;

    sealed class State
    {
        public double EndsAt = double.NegativeInfinity;
    }
}
