/*
 * Presents a prize that has already been booked, so nothing here changes what the player owns.
 * ShowRewardAsync sets the texts, opens the popup, fills the grid and returns a task that ends
 * with the answer. On the way out, Hide lets the counts fly from the visible cells and has the
 * money display renewed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The prize of a small game, which is the player's already.</summary>
sealed class PopupMiniEventReward1 : AskingPopup<PopupMiniEventReward1, bool>
{
    readonly Banner title = new(""), titleOfFallen = new("", isVictory: false);
    readonly Label subtitle = new("", Theme.RowTitle.Sized(25)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly Grid rewards = new(columns: 3, gapX: 24, gapY: 14) { Anchor = At.Middle, Margin = new(0, 36) };
    readonly ConfettiCannon confetti = new() { Anchor = At.Middle };

    /// <summary>
    /// The answer tells the button from closing, but ShowRewardAsync returns a plain Task, so its
    /// callers only learn that the popup is done.
    /// </summary>
    protected override bool WhenClosed => false;

    /// <summary>Ends when the player has seen it.</summary>
    /// <param name="isFallen">The hero has lost, so nobody cheers.</param>
    public static Task ShowRewardAsync(OfferData bundle, string title, string subtitle, bool isFallen = false)
    {
        PopupMiniEventReward1 popup = getInstance();
        (popup.title.Active, popup.titleOfFallen.Active) = (!isFallen, isFallen);
        // Both banners get the title, and only the active one is seen.
        popup.title.Text = popup.titleOfFallen.Text = title;
        popup.subtitle.Text = subtitle;
        // The task is kept rather than awaited, so that the cells and the confetti come while the
        // popup is open.
        Task closed = popup.Ask();
        popup.rewards.Fill(OfferData.GetListItemRewardData(bundle).Index(), static (Prize prize, (int Number, ItemRewardData Reward) each) => prize.Show(each.Reward, each.Number));
        if (!isFallen) popup.confetti.Fire();
        return closed;
    }

    public override void Hide()
    {
        // Nothing flies when the popup is not shown, and cells that are switched off are left out.
        // It runs before base.Hide, while the popup still counts as shown.
        if (IsShown)
            foreach (ItemReward cell in rewards.Children.OfType<Prize>().Where(static prize => prize.Active).Select(static prize => prize.Cell)) CountFXManager.getInstance().ShowFXCountRewards(cell, cell.data);
        // Sent even if the popup was not shown.
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        base.Hide();
    }

    protected override UiNode Build() => new PopupFrame(hasClose: false)
    {
        Gap = 14,
        Content =
        [
            Banner.OverFrame(title, titleOfFallen),
            subtitle,
            new Showcase { Stretch = Stretch.Width, Content = [rewards, confetti] },
            new Button("btnOk", Style.Green, "Common/ok") { Size = new(280, 90), Letters = Theme.Button.Sized(30), IsBack = true, OnClick = () => Answer(true) },
        ],
    };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();

    /// <summary>With its name below; a tap tells more.</summary>
    sealed class Prize : Column
    {
        const float Apart = 0.12f;

        readonly Label name = new("", Theme.Warm.Sized(19)) { Width = 152, Align = At.Middle };

        public Prize() : base(gap: 14) => Compose(Cell, name);

        public ItemReward Cell { get; } = new(134);

        /// <summary>
        /// Cells pop in one after another: number 0 at once, number 2 after 0.24.
        /// </summary>
        public void Show(ItemRewardData reward, int number)
        {
            Cell.SetData(reward);
            Cell.PopIn(number * Apart);
            name.Text = reward.GetRewardName();
        }
    }
}
