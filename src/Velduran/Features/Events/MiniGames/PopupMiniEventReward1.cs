using Velduran.Engine;

namespace Velduran;

/// <summary>The prize of a small game, which is the player's already.</summary>
sealed class PopupMiniEventReward1 : AskingPopup<PopupMiniEventReward1, bool>
{
    readonly PopupFrame frame = new(width: 560) { Gap = 14 };
    readonly Label subtitle = new("", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly GachaBoxItem rewards = new(cellSize: 112);

    protected override bool WhenClosed => false;

    /// <summary>Ends when the player has seen it.</summary>
    public static Task ShowRewardAsync(OfferData bundle, string title, string subtitle)
    {
        PopupMiniEventReward1 popup = getInstance();
        (popup.frame.Title, popup.subtitle.Text) = (title, subtitle);
        popup.rewards.ShowOfferData(bundle);
        return popup.Ask();
    }

    public override void Hide()
    {
        if (IsShown)
            foreach (ItemReward cell in rewards.Children.OfType<ItemReward>().Where(static cell => cell.Active)) CountFXManager.getInstance().ShowFXCountRewards(cell, cell.data);
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        base.Hide();
    }

    protected override UiNode Build()
    {
        frame.Add(subtitle);
        frame.Add(new Showcase { Stretch = Stretch.Width, Height = 200, Align = At.Middle, Content = [rewards] });
        frame.Add(new Button("btnOk", Style.Green, "Common/ok") { Size = new(260, 80), OnClick = () => Answer(true) });
        return frame;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();
}
