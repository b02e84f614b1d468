/*
 * Runs the automatic digging of the graveyard popup and its button. A click passes through
 * OnClickQuickMining to a video, and only a video that reports success leads to StartQuickMining,
 * which starts the routine DoQuickMining. The routine asks GraveyardMove.Next for one move at a
 * time and hands it to the board. The routine handle in quickMining is the state that the button,
 * closing and tutorials go by, through IS_AUTO_MINING.
 */
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

// For a video the graveyard digs by itself, floor after floor, until a tool runs out.
sealed partial class PopupCastleGraveyard
{
    const float BetweenBlows = 0.1f, BeforeGate = 2, RewardIsSeenFor = 2.5f;

    readonly Button btnQuickMining = new("btnQuickMining", Style.Yellow) { Size = new(348, 84), Position = new(264, 1164) };
    Routine? quickMining;
    bool isWatchingAd;

    public bool IS_AUTO_MINING => quickMining is { IsRunning: true };

    static bool IsQuickMiningOpen => GameFeaturesUtils.IsUnlockedFeature(GameFeature.GraveyardQuickMining);

    /// <summary>A video for it would not be wasted.</summary>
    static bool CanMine => IsQuickMiningOpen && CastleGraveyardUtils.Stock(Shovel) > 0 && GraveyardMove.Next().IsPossible;

    public void StartQuickMining()
    {
        if (!IsShown || IS_AUTO_MINING) return;
        quickMining = Start(DoQuickMining());
        UpdateButton();
    }

    void ExplainQuickMining()
    {
        // Tests the conditions of CanMine in the same order, so the last branch means that shovels
        // are left but no move is possible.
        if (!IsQuickMiningOpen) GameFeaturesUtils.ShowGameFeatureRequire(GameFeature.GraveyardQuickMining);
        else if (CastleGraveyardUtils.Stock(Shovel) < 1) Toast.showToast("Graveyard/no_shovel");
        else TellMissing(Sword); // all graves are dug, and the gate is guarded
    }

    Button BuildQuickMining()
    {
        // A button that is off reports its click through OnRefused; with the same handler it can
        // still explain why.
        btnQuickMining.OnClick = btnQuickMining.OnRefused = OnClickQuickMining;
        btnQuickMining.Letters = Theme.Button.Sized(28);
        return btnQuickMining;
    }

    void UpdateButton()
    {
        // Never off while digging runs, since the same button then stops it.
        btnQuickMining.IsOff = !IS_AUTO_MINING && !CanMine;
        btnQuickMining.Text = IS_AUTO_MINING ? "Graveyard/stop" : "Graveyard/quick_mining";
        btnQuickMining.Icon = IS_AUTO_MINING ? "" : !IsQuickMiningOpen ? "ui/lock" : QZAdUtils.PriceIcon;
    }

    void OnClickQuickMining()
    {
        if (IS_AUTO_MINING) StopQuickMining();
        else if (!CanMine) ExplainQuickMining();
        else if (!isWatchingAd) WatchAdQuickMining().Forget();
    }

    async Task WatchAdQuickMining()
    {
        isWatchingAd = true;
        try
        {
            // The player may have closed the popup during the video; StartQuickMining checks
            // IsShown for that.
            if (await QZAdUtils.ShowAdsAsync("graveyard_quick_mining")) StartQuickMining();
        }
        finally { isWatchingAd = false; }
    }

    void StopQuickMining()
    {
        if (!IS_AUTO_MINING) return;
        quickMining!.Stop();
        UpdateButton();
    }

    IEnumerator<Wait> DoQuickMining()
    {
        GraveyardMove move;
        // The move is kept outside the loop because the last, impossible one tells which tool was
        // lacking.
        while ((move = GraveyardMove.Next()).IsPossible)
        {
            if (move.Tool == Gate)
            {
                Toast.showToast("Graveyard/floor_finished");
                yield return Wait.RealSeconds(BeforeGate);
                graveyardBoard.OnNextLevel();
                // Ends as well when another popup comes on top, since the reward may open before
                // the board is at rest.
                yield return Wait.Until(() => graveyardBoard.IsAtRest || !IsOnTop);
                // The gate's reward covers the board, and whoever only watches should not have to tap it away.
                double seen = Clock.RealNow + RewardIsSeenFor;
                // If no reward covers the board this passes at once; otherwise it lasts until the
                // player closes the reward or 2.5 seconds are over.
                yield return Wait.Until(() => IsOnTop || Clock.RealNow > seen);
                PopupChestOpen2.Existing?.Hide();
            }
            else graveyardBoard.UseTool(move.Tool, move.Index);
            yield return Wait.RealSeconds(BetweenBlows);
        }
        // The last blow may still be playing; its finds come before the offer and the toast.
        yield return Wait.Until(() => !graveyardBoard.IS_ACTIVE_ITEM);
        if (move.Tool == Sword) OpenPopupNotEnoughResource(Sword);
        Toast.showToast("Graveyard/mining_finished");
        // Called from within the routine so that the button is redrawn for the finished state.
        StopQuickMining();
    }
}
