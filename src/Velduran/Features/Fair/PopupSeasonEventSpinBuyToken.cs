/*
 * Lets the player choose a number of coins by slider or by the plus and minus buttons, shows the
 * price of them all, and buys them. Each change of the number by the player goes through Want,
 * which clamps it and rewrites slider, count and button together. Price and limits are read again
 * at each use, so the chosen number is the only state kept here.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Sells the fair's coins for rubies.</summary>
sealed class PopupSeasonEventSpinBuyToken : SingletonPopup<PopupSeasonEventSpinBuyToken>
{
    readonly Label count = new("", Theme.Title.Sized(48));
    readonly Slider slider = new("sliderCount") { Stretch = Stretch.Width };
    readonly Button btnBuy = new("btnBuy", Style.Yellow, icon: "icons/currency/ruby") { Size = new(260, 84), Letters = Theme.Button.Sized(28) };
    int currentBuyCount = 1;

    /// <summary>
    /// At least 1, so that the division in Affordable can't meet a zero.
    /// </summary>
    static int TokenPrice => Math.Max(1, DBHelper.GetConfigInt("season_event_token_price", 100));

    /// <summary>
    /// The cap comes before the cast, so a very large balance can't overflow the int.
    /// </summary>
    static int Affordable => (int)Math.Min(DBHelper.GetGameData()!.ruby / TokenPrice, int.MaxValue);

    /// <summary>
    /// The smallest of three limits, but never below 1: 450 rubies at a price of 100, with 7 coins
    /// of use and a limit of 100, give 4. No rubies still give 1, and it is the button's IsOff that
    /// stops the purchase then.
    /// </summary>
    static int MaxBuy => Math.Max(1, new[] { Affordable, SeasonEventUtils.CoinsOfUse, DBHelper.GetConfigInt("buy_season_event_token_limit", 100) }.Min());

    public override void Show()
    {
        base.Show();
        // The limits may have changed since the number was set, so it is clamped again.
        Want(currentBuyCount);
    }

    protected override UiNode Build()
    {
        // Part 0 stands for one coin and part 1 for MaxBuy; with MaxBuy 5, part 0.5 gives 1 + 2 =
        // 3.
        slider.OnChange = part => Want(1 + (int)MathF.Round(part * (MaxBuy - 1)));
        btnBuy.OnClick = () => OnClickBuy().Forget();
        btnBuy.OnRefused = static () => Toast.showToast(SeasonEventUtils.CoinsOfUse < 1 ? "Shop/of_no_use" : ErrorMgr.getErrorCodeString(ErrorCode.EVENT_NOT_ENOUGH_RUBY));
        return new PopupFrame("SeasonEvent/season_event_purchase_token_title", width: 560)
        {
            Gap = 16, RibbonStyle = Style.Purple,
            Content =
            [
                new Label("SeasonEvent/season_event_purchase_token_desc", Theme.RowTitle) { Stretch = Stretch.Width, Align = At.Middle },
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 190, RaysColor = FairHome.Glow,
                    Content = [new Row(gap: 16) { Anchor = At.Middle, Content = [new Image(SeasonCoins.Icon) { Size = new(110) }, count] }],
                },
                new Row(gap: 10) { Stretch = Stretch.Width, Content = [Step("btnSub", "ui/minus", -1), slider, Step("btnAdd", "ui/plus", 1)] },
                btnBuy,
            ],
        };
    }

    HoldClickableButton Step(string name, string icon, int by) => new(name, Style.Blue, icon: icon) { Size = new(76, 70), OnClick = () => Want(currentBuyCount + by) };

    void Want(int wanted)
    {
        currentBuyCount = Math.Clamp(wanted, 1, MaxBuy);
        // The reverse of OnChange: 3 of 5 gives 2 / 4 = 0.5. With MaxBuy 1 the division would be
        // by zero, so the slider rests at 0.
        slider.Value = MaxBuy > 1 ? (currentBuyCount - 1f) / (MaxBuy - 1) : 0;
        count.Write($"×{currentBuyCount}");
        (btnBuy.Text, btnBuy.IsOff) = (Readable.Number((double)currentBuyCount * TokenPrice), Affordable < 1 || SeasonEventUtils.CoinsOfUse < 1);
    }

    /// <summary>It closes, so that the wheel is at hand and a second tap buys nothing.</summary>
    async Task OnClickBuy()
    {
        // Without a result the popup stays open and keeps the chosen number.
        if (Claiming.Tell(OfflineLogic.BuySeasonEventToken(currentBuyCount, TokenPrice)) is not { } paid) return;
        currentBuyCount = 1;
        Hide();
        await RewardShower.ShowReward(paid.data);
    }
}
