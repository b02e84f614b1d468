/*
 * Draws the row that leads to the big chest: a hint, a progress bar and a chest button. The
 * constructor builds the nodes once, and UpdateUI sets their look from the fair's data each time
 * the owner calls it. A click only hands the button to the owner's callback, which decides whether
 * to claim or to show the contents beside it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The way to the fair's big chest, which hops once the wheel has been turned often enough.</summary>
sealed class FairChest : Panel
{
    public const string Kind = "ChestGold";

    readonly Label hint = new("", Theme.Note.Sized(18)) { Stretch = Stretch.Width };
    readonly FillBar bar = new(Style.Yellow) { Stretch = Stretch.Width, Height = 34, Margin = new(0, 8, 0, 0) };
    readonly Image chest = new("Images/Shop/" + Kind) { Width = 116, Anchor = At.Middle };
    readonly Image check = Badges.Badge("claimable", 40, At.LowerRight, outwards: 0);
    readonly Rays rays = new(170);
    readonly TouchArea button;

    public FairChest(Action<UiNode> onClick) : base("ui/panel_row")
    {
        Size = new(608, 136);
        button = new("btnChest") { Size = new(120, 108), Content = [new UiNode { Size = Vector2.Zero, Anchor = At.Middle, Content = [rays] }, chest, check] };
        button.OnClick = () => onClick(button);
        var about = new Column(gap: 2)
        {
            Stretch = Stretch.Width, Content = [new Label("SeasonEvent/season_event_spin_desc", Theme.RowTitle.Sized(19)) { Stretch = Stretch.Width }, hint, bar],
        };
        Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(24, 8, 20, 12), Content = [about, button] });
    }

    public void UpdateUI()
    {
        SeasonEventData state = DBHelper.GetSeasonEventData(false);
        int goal = SeasonEventUtils.SpinsForChest;
        // Claimed is tested before ready in the choices of text and bar, so a claimed chest reads
        // as done whatever the spin count.
        bool isClaimed = state.get_event_chest > 0, isReady = SeasonEventUtils.CanClaimChest();
        hint.Text = FairHome.Words(isClaimed ? "chest_claimed" : isReady ? "chest_ready" : "chest_goal", goal);
        bar.Fill = isClaimed || isReady ? Style.Green : Style.Yellow;
        // Capped at the goal: for a goal of 100, 62 spins show 62 of 100 and 130 spins show 100 of
        // 100. A claimed chest shows a full bar.
        bar.SetValue(isClaimed ? goal : Math.Min(state.total_spin_time, goal), goal);
        chest.Show($"Images/Shop/{Kind}{(isClaimed ? "_open" : "")}");
        (check.Active, rays.Active) = (isClaimed, isReady);
        button.ShowNotice(isReady);
        // UpdateUI may come in the middle of a hop, so the old motion is stopped and the chest put
        // back before a new one may start.
        chest.StopMotions();
        chest.Position = Vector2.Zero;
        if (isReady) chest.Begin().Wait(0.9f).MoveTo(new(0, -12), 0.12f).Then.MoveTo(Vector2.Zero, 0.12f, Ease.InQuad).InRealTime().Repeat();
    }
}
