using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One level of the pass: its free and its premium reward, and between them its number. The next level can be bought.</summary>
sealed class BPRewardItem : UiNode
{
    public const float Step = 175;

    readonly BPReward boxRewardNormal = new(BPRewardType.Normal) { Anchor = At.Left }, boxRewardPremium = new(BPRewardType.Premium) { Anchor = At.Right };
    readonly LevelBadge badge = new(70) { Anchor = At.Middle };
    Button? btnSkip;
    DBBattlePassReward bpReward = new();
    bool isReached;

    public BPRewardItem()
    {
        (Stretch, Height, Padding) = (Stretch.Width, Step, new(8, 0));
        boxRewardNormal.OnClaim = boxRewardPremium.OnClaim = type => ClaimRewardAction?.Invoke(bpReward, type);
        Compose(boxRewardNormal, boxRewardPremium, badge);
    }

    public Action<DBBattlePassReward, BPRewardType>? ClaimRewardAction { get; set; }

    public Action<DBBattlePassReward>? ClickPassItem { get; set; }

    /// <param name="delay">Until what has opened since the last look is celebrated; none shows it plainly.</param>
    public void SetBP(DBBattlePassReward reward, float? delay)
    {
        bool wasReached = isReached;
        (bpReward, Name, isReached) = (reward, $"level_{reward.rewardId}", BattlePassUtils.OnEnableReward(reward));
        boxRewardNormal.SetBpReward(reward, delay);
        boxRewardPremium.SetBpReward(reward, delay);
        badge.Show(reward.rewardId, isReached);
        if (isReached && !wasReached && delay is { } seconds) this.Begin().Wait(seconds).Call(badge.Bump).InRealTime();
        ShowSkip(!isReached && reward == BattlePassUtils.GetNextReward());
    }

    void ShowSkip(bool isNext)
    {
        badge.Position = new(0, isNext ? -38 : -4);
        btnSkip?.Active = isNext;
        if (!isNext) return;
        if (btnSkip == null)
            Compose(btnSkip = new("btnSkip", Style.Blue, "", "icons/currency/ruby")
            {
                Size = new(112, 60), Anchor = At.Middle, Position = new(0, 32), Letters = Theme.ButtonSmall, OnClick = () => ClickPassItem?.Invoke(bpReward),
            });
        btnSkip.Text = Readable.Number(BattlePassUtils.GetSkipPrice(bpReward.token));
    }
}

/// <summary>The card of a level on one track. A tap claims it, or tells what it holds.</summary>
sealed class BPReward : TouchArea
{
    public const float CardWidth = 256;

    static readonly Vector2 lockPlace = new(-4, -4);

    readonly BPRewardType rewardType;
    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Cutout highlight = new("ui/light_rays") { Stretch = Stretch.Both, Margin = new(7, 7, 7, 13), Radius = 14, PictureSize = 520, Alpha = 0.55f };
    readonly Row items = new(gap: 6);
    readonly Image objLock = new("ui/lock") { Height = 44, Anchor = At.Middle }, objClaim = new("ui/claimable") { Size = new(50), Anchor = At.Middle, Position = new(0, 16) };
    readonly UiNode prize, corner;
    float itemScale = 1;
    bool isReady, isLocked;

    public BPReward(BPRewardType type) : base("reward" + type)
    {
        (rewardType, Size) = (type, new(CardWidth, 167));
        OnClick = () => ClaimOrTell((ItemReward)items.Children[0]);
        corner = new() { Size = new(44), Anchor = At.UpperRight, Content = [objLock, objClaim] };
        prize = new() { Anchor = At.Middle, Position = new(0, -8), Content = [items, corner] };
        Compose(face, highlight, prize);
    }

    public Action<BPRewardType>? OnClaim { get; set; }

    protected override bool LightsUp => isReady;

    public void SetBpReward(DBBattlePassReward level, float? delay)
    {
        List<ItemRewardDataConfig> box = BattlePassUtils.BoxOf(level, rewardType);
        Active = box.Count > 0;
        if (!Active) return;
        ShowItems(box);

        bool isPremium = rewardType == BPRewardType.Premium, isReached = BattlePassUtils.OnEnableReward(level);
        bool isClaimed = BattlePassUtils.IsClaimReward(level, rewardType);
        isReady = BattlePassUtils.CanClaim(level, rewardType);
        face.Show(isReady ? "ui/panel_row_gold" : isPremium ? "ui/panel_row_purple" : "ui/panel_row");
        highlight.Active = isReached && !isClaimed;
        (objClaim.Active, items.Alpha) = (isClaimed, isClaimed ? 0.55f : 1);
        corner.ShowNotice(isReady);
        ShowLock(!isReady && !isClaimed, delay);
    }

    protected override void Pressed(Vector2 point) => prize.GiveWay();

    protected override void Released() => prize.SpringBack();

    protected override void EveryFrame()
    {
        if (highlight.Active) highlight.PictureRotation = Rays.Turn(Clock);
        items.Scale = new(itemScale * (isReady ? 1.04f + 0.04f * (float)Math.Sin(Clock.RealNow * 5) : 1));
    }

    /// <summary>Two have room side by side.</summary>
    void ShowItems(List<ItemRewardDataConfig> box)
    {
        items.Fill(box.Take(2), (Cell cell, ItemRewardDataConfig reward) =>
        {
            cell.SetData(reward.Clone());
            cell.OnClickAction = ClaimOrTell;
        });
        (itemScale, corner.Position) = box.Count > 1 ? (0.84f, new Vector2(-4, -2)) : (1, new(18, -8));
    }

    void ShowLock(bool isShut, float? delay)
    {
        if (isShut == isLocked && delay != null) return;
        isLocked = isShut;
        objLock.StopMotions();
        (objLock.Position, objLock.Rotation, objLock.Alpha, objLock.Active) = (lockPlace, 0, 1, isShut || delay != null);
        if (isShut || delay is not { } seconds) return;
        objLock.Begin().Wait(seconds).MoveTo(lockPlace + new Vector2(24, 90), 0.4f, Ease.InQuad).TurnTo(-50, 0.4f).FadeTo(0, 0.4f, Ease.InQuad)
            .Then.Call(() => objLock.Active = false).InRealTime();
    }

    void ClaimOrTell(ItemReward cell)
    {
        if (isReady) OnClaim?.Invoke(rewardType);
        else if (isLocked && highlight.Active) Toast.showToast("Home/noti_purchase_BP");
        else PopupTooltip.ShowInfo(cell.data.GetInfo(), cell, cell.data.GetRewardName());
    }

    sealed class Cell() : ItemReward(112);
}
