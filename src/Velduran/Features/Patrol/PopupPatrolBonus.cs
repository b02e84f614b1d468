/*
 * Shows what another lap of the patrol would bring and pays it out after a rewarded video. Show
 * has PatrolUtils draw the bonus and fills the gold label and the loot list with it. The video
 * button then starts Claim, which collects through PatrolUtils, lets the loot list present what
 * was paid and refreshes the patrol popup if one exists.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What one more lap of the patrol brings for a video.</summary>
sealed class PopupPatrolBonus : SingletonPopup<PopupPatrolBonus>
{
    readonly Label txtBonusGold = new("", Theme.Title);
    readonly PatrolLoot loot = new();

    /// <summary>Stays shut while the patrol has found no gold.</summary>
    public override void Show()
    {
        if (DBHelper.GetPatrolGoldReward() <= 0) return;
        base.Show();
        txtBonusGold.Set(PatrolLoot.WriteGold(PatrolUtils.BonusFactor));
        loot.Show(PatrolUtils.DrawBonusReward());
        loot.Offset = 0;
    }

    protected override UiNode Build() => new PopupFrame("Patrol/bonus_title")
    {
        new Showcase
        {
            Stretch = Stretch.Width, Height = 236, RaysAt = new(0.5f, 0.4f),
            Content =
            [
                new Column(gap: 4)
                {
                    Anchor = At.Middle,
                    Content = [new Image("ui/chest_gold_open") { Size = new(156) }, new Row(gap: 10) { new Image("icons/currency/gold") { Size = new(42) }, txtBonusGold }],
                },
            ],
        },
        new Label("Patrol/bonus_desc", Theme.Body) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(12, 6, 12, 0) },
        loot,
        new ButtonRewardedVideo("btnWatchAds", "bonus_patrol_claim_ads", "Default/claim")
        {
            Size = new(300, 90), Letters = Theme.Button.Sized(27), OnReward = () => Claim().Forget(),
        },
    };

    async Task Claim()
    {
        BaseRewardResponse response = PatrolUtils.ClaimBonus();
        // The presentation starts before Hide but is awaited only at the end, so closing, any
        // error message and the refresh of the patrol popup do not wait for it. Without data there
        // is nothing to present, and the finished task lets the last await pass at once.
        Task shown = response.data == null ? Task.CompletedTask : loot.Present(response.data);
        Hide();
        if (response.success == 0) ErrorMgr.ShowError(response);
        PopupPatrol.Existing?.UpdateUI();
        await shown;
    }
}
