using Velduran.Engine;

namespace Velduran;

/// <summary>A few rubies for putting up with an advertisement between two screens.</summary>
sealed class PopupInterRewards : AskingPopup<PopupInterRewards, bool>
{
    readonly GachaBoxItem rewardHolder = new(cellSize: 124);

    protected override bool WhenClosed => false;

    static int Rubies => MyFirebase.GetRemoteConfigInt(MyFirebase.RUBY_INTER_REWARD, 5);

    public static bool CanShow() => Rubies > 0;

    /// <summary>Ends when the player has seen the reward or has passed it by.</summary>
    /// <param name="location">Where the advertisement was shown.</param>
    public static async Task ShowReward(string location)
    {
        PopupInterRewards popup = getInstance();
        var offer = new OfferData { ruby = Rubies };
        popup.rewardHolder.ShowOfferData(offer);
        BaseRewardResponse response;
        do
        {
            if (!await popup.Ask()) return;
            response = OfflineLogic.ReceiveInterReward(offer, location);
        } while (response.success != 1);
        await RewardShower.ShowReward(response.data);
        NotificationCenter.PostNotification(popup, GameEvent.UPDATE_MONEY);
    }

    protected override UiNode Build() => new PopupFrame("Common/thanks", width: 540)
    {
        Gap = 14,
        Content =
        [
            new Label("Common/inter_reward", Theme.RowTitle) { Lines = 2, Align = At.Middle },
            new Showcase { Stretch = Stretch.Width, Height = 190, Align = At.Middle, Content = [rewardHolder] },
            new Button("btnReceive", Style.Green, "Default/claim") { Size = new(260, 80), OnClick = () => Answer(true) },
        ],
    };
}
