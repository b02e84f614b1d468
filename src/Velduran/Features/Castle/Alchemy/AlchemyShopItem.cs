/*
 * Draws one offer of the alchemy shop, with either a price button or a sold plaque below the
 * reward. SetReward fills it and can be called again for another offer; the purchase itself is
 * left to onClickBuy.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An offer on a shelf of the stall, with its price below the board.</summary>
sealed class AlchemyShopItem : UiNode
{
    static readonly TextStyle priceLetters = Theme.Button.Sized(26);

    readonly LargeReward reward = new(150) { Anchor = At.Top };
    readonly Button buy = new("", Style.Green, "0", "icons/currency/luminous") { Size = new(160, 74), Anchor = At.Bottom };
    readonly Image check = new("ui/claimable") { Size = new(52), Anchor = At.UpperRight, Position = new(6, -10) };
    readonly Plaque sold = new("Alchemy/sold") { Width = 124, Anchor = At.Bottom, Position = new(0, -18) };

    public AlchemyShopItem()
    {
        Size = new(160, 252);
        Compose(reward, check, buy, sold);
    }

    public Action<AlchemyShopModel>? onClickBuy { get; set; }

    public void SetReward(int index, AlchemyShopModel offer)
    {
        (Name, buy.Name) = ($"AlchemyShopItem{index}", $"BtnAlchemyShopItem{index}");
        reward.SetData(offer.rewardData?.Clone() ?? new());
        reward.Color = offer.is_sold ? Theme.Locked : Color.White;
        (check.Active, sold.Active, buy.Active) = (offer.is_sold, offer.is_sold, !offer.is_sold);
        buy.Text = Readable.Number(offer.price);
        // The colour alone tells that the price is too high: with 135 luminous a price of 135
        // stays white and 136 turns red. The button passes the offer on in both cases.
        buy.Letters = priceLetters.In(DBHelper.GetGameData()!.data!.luminous >= offer.price ? Color.White : Theme.Red);
        buy.OnClick = () => onClickBuy?.Invoke(offer);
    }

    public void TurnOver(float delay)
    {
        reward.StopMotions();
        // Without width it is unseen during the delay, then opens like a card being turned.
        reward.Scale = new(0, 1);
        reward.Begin().Wait(delay).ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
    }
}
