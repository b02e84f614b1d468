using Velduran.Engine;

namespace Velduran;

/// <summary>A quest, an achievement or any other task: its rewards, how far it is, and a button that is go, claim or claimed.</summary>
class ClaimRow : UiNode
{
    public const float RowHeight = 100;

    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Image veil = new("ui/panel_row") { Stretch = Stretch.Both, Alpha = 0.55f };
    readonly Image mark = new("ui/mark_waiting") { Size = new(28), Position = new(2, 0) };
    readonly Row rewards = new(gap: 6) { Margin = new(0, 0, 0, 2) };
    readonly Label text = new("", Theme.Body) { Stretch = Stretch.Width, Height = 46, Lines = 2 };
    readonly FillBar bar = new(Style.Blue) { Stretch = Stretch.Width, Height = 30, Letters = Theme.Amount.Sized(17) };
    readonly Image btnClaimed = new("ui/claimable") { Name = "btnClaimed", Size = new(56), Anchor = At.Right, Position = new(-52, -2) };
    readonly Button btnClaim, btnWatchAds, btnGoTo, btnPremium, btnLock;

    public ClaimRow()
    {
        (Stretch, Height, Blocks) = (Stretch.Width, RowHeight, true);
        btnClaim = NewButton("btnClaim", Style.Green, "Common/claim", () => ClickClaim().Forget());
        btnClaim.CostsNothing = true;
        btnWatchAds = NewButton("btnWatchAds", Style.Yellow, "Common/claim", () => ClickClaim().Forget());
        btnWatchAds.Letters = Theme.ButtonSmall;
        btnGoTo = NewButton("btnGoTo", Style.Blue, "Common/go", () => Shown?.GoTo?.Invoke());
        btnPremium = NewButton("btnPremium", Style.Purple, "BattlePass/premium", () => Shown?.GoPremium?.Invoke());
        btnPremium.Letters = Theme.ButtonSmall;
        btnPremium.Insert(1, Badges.Badge("lock", 34, At.UpperRight));
        btnLock = new("btnLock", Style.Gray, icon: "ui/lock")
        {
            Size = new(136, 68), Letters = Theme.Button.Sized(30), IsOff = true, OnRefused = static () => Toast.showToast("Common/claim_previous_first"),
        };
        var about = new Column(gap: 2) { Stretch = Stretch.Width, Margin = new(0, 0, 0, 6), Content = [text, bar] };
        Compose(
            face,
            new Row(Theme.IconGap)
            {
                Stretch = Stretch.Both, Padding = new(12, 4, 12, 6),
                Content = [rewards, about, new UiNode { Size = new(136, 68), Content = [btnClaim, btnWatchAds, btnGoTo, btnPremium, btnLock] }],
            },
            veil, btnClaimed, mark);
    }

    public Claimable? Shown { get; private set; }

    /// <summary>Its state is a sign on its corner and a word on its bar; otherwise a ready button carries a notice.</summary>
    public bool IsMarked { get; init; }

    /// <summary>What was claimed is presented in a popup; otherwise it only flies to its counter.</summary>
    public bool Reveals { get; init; }

    /// <summary>After a claim, also a refused one: what is shown may no longer be true.</summary>
    public Action? OnChanged { get; set; }

    /// <summary>After a claim, when its rewards have been shown.</summary>
    public Action? OnRevealed { get; set; }

    /// <summary>One cell stands for all its rewards, and a tap lists them.</summary>
    protected bool ShowsOneCell { get; init; }

    protected override void Created() => NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, ShowPriceOfVideo);

    public void Show(Claimable task)
    {
        (Shown, Name, text.Text) = (task, task.Name, task.Text);
        ShowRewards(task);
        face.Show(task.State == ClaimState.Ready ? "ui/panel_row_gold" : "ui/panel_row");
        (veil.Active, mark.Active) = (task.IsClaimed || task.IsLocked, IsMarked);
        mark.Show(task.State switch { ClaimState.Ready => "ui/notice", ClaimState.Underway => task.IsLocked ? "ui/lock" : "ui/mark_waiting", _ => "ui/claimable" });
        ShowProgress(task);
        ShowButton(task);
    }

    void ShowRewards(Claimable task) => rewards.Fill(ShowsOneCell ? task.Rewards.Take(1) : task.Rewards, (Cell cell, ItemRewardData reward) =>
    {
        cell.SetData(reward);
        cell.All = ShowsOneCell ? task.Rewards : [];
        if (ShowsOneCell && task.Cover != "") cell.ShowItemOnly(task.Cover, (int)ItemRarity.Epic);
    });

    void ShowProgress(Claimable task)
    {
        bool isReached = task.IsClaimed || task.Progress >= task.Goal;
        double progress = isReached ? task.Goal : task.Progress;
        string count = Readable.Progress(progress, task.Goal);
        bar.Fill = isReached ? Style.Green : Style.Blue;
        bar.SetValue(progress, task.Goal, isReached && IsMarked ? $"{LanguageUtils.GetLocalizeShort("Complete", LanguageCategory.BeginnerChallenge)} ({count})" : count);
    }

    void ShowButton(Claimable task)
    {
        bool isReady = task.State == ClaimState.Ready;
        UiNode shown = task.IsClaimed ? btnClaimed : task.IsLocked ? btnLock : task.GoPremium != null ? btnPremium
            : task.Video != "" ? btnWatchAds : isReady || task.GoTo == null ? btnClaim : btnGoTo;
        foreach (UiNode each in (ReadOnlySpan<UiNode>)[btnClaim, btnWatchAds, btnGoTo, btnPremium, btnLock, btnClaimed]) each.Active = each == shown;
        btnClaim.IsOff = btnWatchAds.IsOff = !isReady;
        btnClaim.ShowNotice(isReady && !IsMarked);
        if (shown == btnWatchAds) ShowPriceOfVideo();
    }

    void ShowPriceOfVideo() => btnWatchAds.Icon = QZAdUtils.PriceIcon;

    /// <summary>During a video the list may give this row another task, so it holds on to its own.</summary>
    async Task ClickClaim()
    {
        if (Shown is not { State: ClaimState.Ready } task) return;
        BaseRewardResponse? paid = await task.TryClaim();
        // What was a surprise cannot just fly away.
        bool reveals = Reveals || task.Cover != "" || paid?.data?.shards.Count > 0;
        if (paid != null) Celebrate(task, flies: !reveals);
        OnChanged?.Invoke();
        await RewardShower.ShowReward(paid?.data, disableChest: !reveals);
        OnRevealed?.Invoke();
    }

    void Celebrate(Claimable task, bool flies)
    {
        if (flies)
            foreach (ItemRewardData reward in task.Rewards) CountFXManager.getInstance().ShowFXCountRewards(rewards, reward);
        if (Name == task.Name) Show(task with { IsClaimed = true });
    }

    static Button NewButton(string name, Style style, string text, Action click) => new(name, style, text)
    {
        Size = new(136, 68), Letters = Theme.Button.Sized(23), OnClick = click, OnRefused = static () => Toast.showToast("Common/not_reached"),
    };

    sealed class Cell() : ItemReward(76)
    {
        /// <summary>What it stands for.</summary>
        public IReadOnlyList<ItemRewardData> All { get; set; } = [];

        public override void Click()
        {
            if (All.Count > 1) PopupTooltipItemReward.ShowInfo(All, this);
            else base.Click();
        }
    }
}

/// <summary>A quest whose state is a sign on its corner, and whose reward flies to its counter.</summary>
sealed class MarkedClaimRow : ClaimRow
{
    public MarkedClaimRow() => IsMarked = ShowsOneCell = true;
}

/// <summary>A quest whose rewards are presented.</summary>
sealed class RevealingClaimRow : ClaimRow
{
    public RevealingClaimRow() => Reveals = ShowsOneCell = true;
}
