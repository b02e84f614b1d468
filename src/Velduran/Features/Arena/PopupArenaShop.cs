/*
 * Shows the arena offers in the player's game data and sells them for tokens. UpdateUI draws the
 * whole popup from that data: on opening, once a second, after a click to buy and when the refresh
 * button reports a change. It compares the offers with listArenaShopModel, the list drawn last, to
 * find the new ones. OnClickBuy checks the day, buys, redraws and only then plays the effects and
 * shows the reward.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What arena coins buy: one thing for the week and a few for the day, each once.</summary>
sealed class PopupArenaShop : SingletonPopup<PopupArenaShop>
{
    const float LooksEvery = 1;

    readonly CurrencyPill txtArenaToken = new("purse", ArenaIcons.Token, width: 140) { HasPlus = false, Anchor = At.UpperRight, Position = new(-16, 16) };
    readonly ArenaShopItem weekly = new();
    readonly Label txtRewardName = new("", Theme.Title.Sized(26)) { Stretch = Stretch.Width, Lines = 2, Align = At.Left };
    readonly Grid shelves = new(columns: 3, gapX: 14, gapY: 24) { Align = At.Top, Margin = new(0, 0, 0, 12) };
    readonly Label txtEmpty = new("Shop/sold_out", Theme.RowTitle) { Margin = 40 };
    readonly Column weeklyTexts;
    readonly SlotShopRefresh refresh;
    List<ArenaShopModel>? listArenaShopModel;

    public PopupArenaShop()
    {
        refresh = new("Arena_Shop_Refresh_Offer", "refresh_arena_shop", DBHelper.CanRefreshArenaShopByAd, OfflineLogic.RefreshArenaShop, width: 262) { OnChange = UpdateUI };
        weeklyTexts = new(gap: 8)
        {
            Stretch = Stretch.Width, Align = At.Left, Margin = new(0, 30, 0, 0),
            Content = [new Label("Arena/weekly_item", Theme.Warm.Sized(21)), txtRewardName, NewClock(Theme.Warm, static () => MyTimeManager.SecondsTo(Player.last_arena_special_shop_time.Date.AddDays(DBHelper.DaysOfWeek)), "")],
        };
    }

    /// <summary>
    /// Looked up at each use, so a redraw works on the present data. The game data must be loaded
    /// before the popup is used.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public override void Show()
    {
        base.Show();
        // Null stands for nothing drawn yet, so the first drawing turns no cards over and plays no
        // sound.
        listArenaShopModel = null;
        // Ends the routines of an earlier showing, so that the look once a second isn't started
        // twice.
        StopRoutines();
        UpdateUI();
        StartEvery(LooksEvery, UpdateUI);
    }

    protected override UiNode Build() => new PopupFrame("Arena/shop_title")
    {
        new Showcase
        {
            Stretch = Stretch.Width, Height = 286, RaysAt = new(0.2f, 0.35f), RaysColor = Theme.Gold,
            Content = [new Row(gap: 24) { Stretch = Stretch.Both, Padding = new(24, 18, 18, 16), Content = [weekly, weeklyTexts] }, txtArenaToken],
        },
        NewClock(Theme.Note.Sized(19), DBHelper.GetNextDayTimeRemainInSeconds, "Arena/new_items_in"),
        shelves, txtEmpty, refresh,
    };

    static IconText NewClock(TextStyle letters, Func<double> secondsLeft, string text)
    {
        var clock = new IconText("ui/clock", "", letters, iconSize: 30) { Height = 40 };
        clock.Label.Add(new Countdown(secondsLeft) { Text = text });
        return clock;
    }

    /// <summary>Offers that come while the player looks are turned over one by one.</summary>
    void UpdateUI()
    {
        // Has to come before the list is read, so that a new day shows in this same redraw.
        DBHelper.CheckArenaNewTime();
        List<ArenaShopModel>? before = listArenaShopModel;
        listArenaShopModel = Player.arena_daily_shop;
        // Null when no offer has the weekly slot. The weekly card and its texts are then off, and
        // the shelves take the whole list.
        ArenaShopModel? ofTheWeek = listArenaShopModel.Find(static offer => offer.slot == DBHelper.WeeklyArenaSlot);
        weekly.Active = weeklyTexts.Active = ofTheWeek != null;
        if (ofTheWeek != null) ShowWeekly(ofTheWeek);
        shelves.Fill<ArenaShopItem, ArenaShopModel>(listArenaShopModel.Where(offer => offer != ofTheWeek), ShowOffer);
        // Compares the list objects, not their contents: a list put in place of the old one
        // sounds, an offer taken out of the same list does not.
        if (before != null && before != listArenaShopModel) SoundConfig.getInstance().PlaySoundBuy();
        txtEmpty.Active = listArenaShopModel.Count == 0;
        txtArenaToken.Write($"{Readable.Number(Player.arena_token)}");
        refresh.UpdateUI();
        refresh.Active = !txtEmpty.Active;

        void ShowOffer(ArenaShopItem item, ArenaShopModel offer)
        {
            item.SetReward(offer, Player.arena_token, () => OnClickBuy(item, offer));
            // On the first drawing before is null, and null is not equal to false, so nothing
            // turns. Later only offers missing from the list drawn last do.
            if (before?.Contains(offer) == false) item.TurnOver(offer.slot);
        }

        void ShowWeekly(ArenaShopModel offer)
        {
            ShowOffer(weekly, offer);
            // An offer without rewardData is shown as an empty reward.
            ItemRewardData reward = offer.rewardData?.Clone() ?? new();
            (txtRewardName.Text, txtRewardName.Color) = (reward.GetRewardName(), Rarity.Color((int)RewardLook.Of(reward).Rarity));
        }
    }

    void OnClickBuy(ArenaShopItem item, ArenaShopModel offer)
    {
        DBHelper.CheckArenaNewTime(); // midnight may have passed since the shelves were filled
        // If the day's check has dropped the offer from the list, nothing is bought: the answer
        // stays null and the click only redraws the shop.
        BaseRewardResponse? answer = Player.arena_daily_shop.Contains(offer) ? OfflineLogic.BuyArenaShopItem(offer) : null;
        UpdateUI();
        if (answer?.error_code == ErrorCode.ARENA_NOT_ENOUGH_TOKEN) Toast.showToast("Arena/not_enough_token");
        // Failures other than too few tokens end here without a message. The purse was already
        // rewritten by UpdateUI, so it bumps with the new amount.
        if (answer?.success != 1) return;
        item.Swell(1.12f);
        txtArenaToken.Bump();
        Claiming.TellPaid();
        RewardShower.ShowReward(answer.data).Forget();
    }

    sealed class ArenaShopItem() : SlotShopItem("Arena", ArenaIcons.Token);
}
