/*
 * Draws one reward box of a step and decides what a tap on it does. Show sets the whole state from
 * its arguments: it fills the cells, picks the panel, and passes the lock on to ShowLock. The card
 * and its cells share one tap handler, ClaimOrTell, which reads the state that the last Show left
 * behind. EveryFrame then turns the rays and sets the scale of the items.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The card of one step on one track, as in the pass and the fund. A tap claims it, or tells what it holds.</summary>
class TrackCard : Pressable
{
    static readonly Vector2 lockPlace = new(-4, -4);

    readonly bool isPremium;
    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Cutout highlight = new("ui/light_rays") { Stretch = Stretch.Both, Margin = new(7, 7, 7, 13), Radius = 14, PictureSize = 520, Alpha = 0.55f };
    readonly Row items = new(gap: 6);
    readonly Image objLock = new("ui/lock") { Height = 44, Anchor = At.Middle }, objClaim = new("ui/claimable") { Size = new(50), Anchor = At.Middle, Position = new(0, 16) };
    readonly UiNode prize, corner;
    float itemScale = 1;
    bool isReady, isLocked;

    public TrackCard(string name, Vector2 size, bool isPremium) : base(name)
    {
        (this.isPremium, Size) = (isPremium, size);
        // A tap beside the cells counts as one on the first cell, so the card needs at least one;
        // Show switches it off for an empty box.
        OnClick = () => ClaimOrTell((ItemReward)items.Children[0]);
        corner = new() { Size = new(44), Anchor = At.UpperRight, Content = [objLock, objClaim] };
        prize = new() { Anchor = At.Middle, Position = new(0, -8), Content = [items, corner] };
        Compose(face, highlight, prize);
    }

    protected override UiNode Look => prize;

    public Action? OnClaim { get; set; }

    /// <summary>Told when the step is reached, but the track is not bought.</summary>
    public string NotBought { get; init; } = "";

    /// <summary>Also a single reward is drawn as small as two are.</summary>
    public bool IsSmall { get; init; }

    protected override bool LightsUp => isReady;

    /// <param name="delay">Until a lock that has opened since the last look falls; none shows it plainly.</param>
    public void Show(List<ItemRewardDataConfig> box, bool isReached, bool canClaim, bool isClaimed, float? delay)
    {
        // An empty box returns here, so cells, lock and flags keep what the previous call gave
        // them.
        Active = box.Count > 0;
        if (!Active) return;
        ShowItems(box.Take(2).Shown(isClaimed));
        isReady = canClaim;
        face.Show(isReady ? "ui/panel_row_gold" : isPremium ? "ui/panel_row_purple" : "ui/panel_row");
        // Also read by ClaimOrTell, as the sign that the step is reached and not yet claimed.
        highlight.Active = isReached && !isClaimed;
        (objClaim.Active, items.Alpha) = (isClaimed, isClaimed ? 0.55f : 1);
        corner.ShowNotice(isReady);
        // A reached step that can't be claimed stays locked too, which is the case that NotBought
        // answers.
        ShowLock(!isReady && !isClaimed, delay);
    }

    protected override void EveryFrame()
    {
        if (highlight.Active) highlight.PictureRotation = Rays.Turn(Clock);
        // A claimable reward swells between 1 and 1.08 times itemScale, so 0.84 runs up to about
        // 0.91.
        items.Scale = new(itemScale * (isReady ? 1.04f + 0.04f * (float)Math.Sin(Clock.RealNow * 5) : 1));
    }

    /// <summary>Two have room side by side.</summary>
    void ShowItems(ItemRewardData[] box)
    {
        items.Fill(box, (Cell cell, ItemRewardData reward) =>
        {
            cell.SetData(reward);
            cell.OnClickAction = ClaimOrTell;
        });
        // Only stored here; EveryFrame applies it to the items.
        itemScale = box.Length > 1 || IsSmall ? 0.84f : 1;
        corner.Position = box.Length > 1 ? new(-4, -2) : IsSmall ? new(4, -2) : new(18, -8);
    }

    void ShowLock(bool isShut, float? delay)
    {
        // With a delay, an unchanged lock is left alone, so a repeated Show doesn't restart a fall
        // under way. Without one it is always set afresh.
        if (isShut == isLocked && delay != null) return;
        isLocked = isShut;
        objLock.StopMotions();
        (objLock.Position, objLock.Rotation, objLock.Alpha, objLock.Active) = (lockPlace, 0, 1, isShut || delay != null);
        // Only a lock that has just opened, with a delay given, goes on to fall; the line above
        // has kept it visible for that.
        if (isShut || delay is not { } seconds) return;
        objLock.Begin().Wait(seconds).MoveTo(lockPlace + new Vector2(24, 90), 0.4f, Ease.InQuad).TurnTo(-50, 0.4f).FadeTo(0, 0.4f, Ease.InQuad)
            .Then.Call(() => objLock.Active = false).InRealTime();
    }

    void ClaimOrTell(ItemReward cell)
    {
        if (isReady) OnClaim?.Invoke();
        else if (isLocked && highlight.Active) Toast.showToast(NotBought);
        else PopupTooltip.ShowInfo(cell.data.GetInfo(), cell, cell.data.GetRewardName());
    }

    sealed class Cell() : ItemReward(112);
}
