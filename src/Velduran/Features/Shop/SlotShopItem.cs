/*
 * Shows one offer, with either the buy button or the sold plaque at its foot. A subclass gives the
 * shop's name and the currency icon; the owner then calls SetReward for the offer and TurnOver for
 * the entrance. The card buys nothing itself: a tap only runs the callback it was given.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An offer that is sold once, with its price below it.</summary>
abstract class SlotShopItem : UiNode
{
    /// <summary>
    /// In seconds: the card at place 4 starts 0.2 s after the one at place 0.
    /// </summary>
    const float TurnsEvery = 0.05f;

    static readonly TextStyle priceLetters = Theme.Button.Sized(26);

    readonly LargeReward reward = new(150) { Anchor = At.Top };
    readonly Button buy = new("", Style.Green, "0") { Size = new(160, 74), Anchor = At.Bottom };
    readonly Image check = new("ui/claimable") { Size = new(52), Anchor = At.UpperRight, Position = new(6, -10) };
    readonly Plaque sold = new("Alchemy/sold") { Width = 124, Anchor = At.Bottom, Position = new(0, -18) };
    readonly string shop;

    /// <param name="shop">Begins its name.</param>
    protected SlotShopItem(string shop, string currency)
    {
        (this.shop, buy.Icon, Size) = (shop, currency, new(160, 252));
        Compose(reward, check, buy, sold);
    }

    /// <param name="held">What the player has of the currency.</param>
    public void SetReward(SlotShopModel offer, int held, Action onClickBuy)
    {
        (Name, buy.Name) = ($"{shop}ShopItem{offer.slot}", $"Btn{shop}ShopItem{offer.slot}");
        // A clone keeps the card off the offer's own data; an offer without a reward shows an
        // empty one.
        reward.SetData(offer.rewardData?.Clone() ?? new());
        reward.Color = offer.is_sold ? Theme.Locked : Color.White;
        (check.Active, sold.Active, buy.Active) = (offer.is_sold, offer.is_sold, !offer.is_sold);
        buy.Text = Readable.Number(offer.price);
        // Holding exactly the price is enough. Only the letters change; the button can still be
        // tapped.
        buy.Letters = priceLetters.AsPrice(held >= offer.price);
        buy.OnClick = onClickBuy;
    }

    public void TurnOver(int place)
    {
        // An earlier turn that is still running would go on changing the scale set next.
        reward.StopMotions();
        reward.Scale = new(0, 1);
        reward.Begin().Wait(place * TurnsEvery).ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
    }
}
