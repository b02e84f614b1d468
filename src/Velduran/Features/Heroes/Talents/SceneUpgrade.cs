/*
 * Runs the talent board: it shows the price of the next talent, buys it and plays a draw over the
 * pennants. ClickUpgrade makes the purchase first and starts DoAnimateUpgrade, which merely acts
 * out the result and ends with PopupUpgradeTalent. While isDrawing is set, further clicks and
 * UpdateStatus are ignored, so the board keeps its old state. EndLottery is the way back to rest:
 * Show, Hide during a draw and the end of the animation call it to stop the routine, release the
 * held prize, bring back the header and refill the board.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The training yard: gold buys the next talent, and a running light shows which. The header stays above it.</summary>
sealed class SceneUpgrade : SingletonPopup<SceneUpgrade>
{
    const int Hops = 10;
    /// <summary>
    /// A pennant's highlight lasts 0.37 seconds (0.12 of waiting and 0.25 of fading), longer than a
    /// hop, so the light leaves a short trail. Ten hops take 2 seconds, and with the two pauses the
    /// popup comes after about 5.
    /// </summary>
    const float HopSeconds = 0.2f, RisesAfter = 1, ToldAfter = 2, BoardHeight = 790;
    const string RuneIcon = "icons/currency/rune";

    /// <summary>
    /// Without game data the comparison with null is false, so the tile does not count as locked.
    /// </summary>
    public static readonly HomeFeature Tile = new(HomePlace.Talents)
    {
        Open = () => getInstance().Show(), Notice = static () => Badges.NoticeIf(UpgradeUtils.CanUpgrade()), // whoever still lacks the gold is not called
        Lock = (() => DBHelper.GetGameData()?.level < GameConfigManager.GetLevelUnlock_Talent(), LockNotices.ShowNoticeLock_Talent),
    };

    readonly AnimHeroUI hero = new(pointsPerUnit: 128) { Size = new(220), Anchor = At.Bottom, Position = new(-100, -52) };
    readonly Image dummy = new("talents/dummy") { Anchor = At.Bottom, Pivot = At.Bottom, Position = new(110, -60) };
    readonly CurrencyPill runes = new("Talent_Runes", RuneIcon, width: 104) { HasPlus = false };
    readonly Label txtCount = new("", Theme.RowTitle.Sized(23));
    readonly Grid listUpgradeHolder = new(columns: 4, gapX: 2, gapY: 2);
    readonly IconText goldPrice = NewPrice("icons/currency/gold"), runePrice = NewPrice(RuneIcon);
    readonly Label obstacle = new("", Theme.RowTitle.Sized(22)) { Stretch = Stretch.Both, Lines = 2, Align = At.Middle };
    readonly Button btnUpgrade;
    /// <summary>
    /// Set from a successful purchase until EndLottery.
    /// </summary>
    bool isDrawing;

    public SceneUpgrade() : base(PopupOrder.FullScreen)
    {
        HidesTheRest = true;
        runes.OnClick = () => PopupTooltip.ShowInfo("Talent/rune_desc", runes, "Talent/rune");
        // A refused press goes to ClickUpgrade too, so that a player who cannot buy gets the error
        // it shows.
        btnUpgrade = new("Talent_BtnUpgrade", Style.Yellow, "Talent/train")
        {
            Size = new(320, 90), Anchor = At.Middle, OnClick = ClickUpgrade, OnRefused = ClickUpgrade, Content = [new Row(gap: 18) { goldPrice, runePrice }],
        };
    }

    /// <summary>
    /// A new list for every call, so the draw can take pennants out of it without touching the
    /// board.
    /// </summary>
    List<ItemUpgrade> Items => [.. listUpgradeHolder.Children.OfType<ItemUpgrade>().Where(static item => item.Active)];

    public override void Show()
    {
        // This has to come first: EndLottery ends in UpdateStatus, which does nothing while the
        // popup is not shown.
        base.Show();
        EndLottery();
        hero.ShowOwnHero(DBHelper.GetCurrentHero()?.m_NameCode ?? "");
    }

    /// <summary>What was bought is the player's already, also when the light still runs.</summary>
    public override void Hide()
    {
        if (isDrawing) EndLottery();
        base.Hide();
    }

    protected override UiNode Build()
    {
        // The yard reaches down to 740 above the bottom edge and the board up to 790, so the board
        // covers the lowest 50 of it.
        var yard = new Area(Theme.SkyBlue, new Color(190, 232, 250))
        {
            Stretch = Stretch.Both, Margin = new(0, 0, 0, BoardHeight - 50), Blocks = true, Clips = true,
            Content = [new Image("talents/yard") { Size = new(960, 600), Anchor = At.Bottom }, dummy, hero],
        };
        var heading = new Row
        {
            Stretch = Stretch.Width, Height = 54, Padding = new(10, 0),
            Content = [new Column(gap: 0) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [txtCount, new Label("Talent/hint", Theme.Note)] }, runes],
        };
        var board = new Panel("ui/panel")
        {
            Stretch = Stretch.Width, Height = BoardHeight + 30, Anchor = At.Bottom, Position = new(0, 30), Margin = new(-6, 0), Padding = new(22, 18, 22, 44),
            Content = [new Column(gap: 8) { Stretch = Stretch.Both, Content = [heading, listUpgradeHolder, new UiNode { Stretch = Stretch.Both, Content = [obstacle, btnUpgrade] }] }],
        };
        return new()
        {
            Stretch = Stretch.Both,
            Content =
            [
                yard, board,
                new Ribbon("Home/btn_talents") { Anchor = At.Top, Position = new(0, 108) },
                new CloseButton { Anchor = At.UpperRight, Position = new(-10, 106), OnClick = Hide },
            ],
        };
    }

    /// <summary>The battle behind it goes on earning.</summary>
    protected override void Created()
    {
        // Gold can change while the page is open, so prices and button are checked again at these
        // events.
        NotificationCenter.AddObserver(this, GameEvent.EVENT_SHOP_CLOSE, UpdateStatus);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_BUY_MORE_GOLD, UpdateStatus);
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UI_HEADER_UPDATE, UpdateStatus);
    }

    static IconText NewPrice(string icon) => new(icon, "", Theme.Button.Sized(22), iconSize: 30);

    static void ShowPrice(IconText price, string amount, bool isAffordable) => (price.Text, price.Label.Style) = (amount, price.Label.Style.AsPrice(isAffordable));

    void UpdateStatus()
    {
        // A draw in progress is left alone, as a refresh would bring the button back in the middle
        // of it; EndLottery makes up for it.
        if (!IsShown || isDrawing || DBHelper.GetGameData() is not { data: { } player } record) return;
        UpgradeStatus status = OfflineLogic.CheckUpgradeStatus();
        bool isWorthATap = UpgradeUtils.ShouldShowNotiUpgrade();
        txtCount.Text = string.Format(LanguageUtils.GetLocalizeShort("upgrade_count", LanguageCategory.Talent), status.number);
        runes.Write($"{player.rune}");
        ShowPrice(goldPrice, Readable.Price(status.price_gold), record.gold >= status.price_gold);
        ShowPrice(runePrice, Readable.Number(status.price_rune), player.rune >= status.price_rune);
        // Having learnt everything goes before a level that is too low. The text also decides what
        // is seen: with one, the obstacle replaces the button; without one, the button is there,
        // even when gold or runes are short.
        obstacle.Text = status.nextUpgrade == null ? "Talent/all_learnt" : status.error_code == ErrorCode.HERO_LEVEL_MAX ? WriteLevelNeeded(status.unlock_level) : "";
        (runePrice.Active, obstacle.Active, btnUpgrade.Active, btnUpgrade.IsOff) = (status.require_rune, obstacle.Text != "", obstacle.Text == "", !isWorthATap);
        btnUpgrade.ShowNotice(status.can_upgrade);
    }

    static string WriteLevelNeeded(int level) => string.Format(LanguageUtils.GetLocalizeShort("reach_level", LanguageCategory.Default), level)
        + $"\n<color=#8a6248>{LanguageUtils.GetLocalizeShort("level_hint", LanguageCategory.Talent)}</color>";

    void ClickUpgrade()
    {
        if (isDrawing) return;
        // The status is worked out anew at the click and not kept from the last refresh, so the
        // purchase rests on current data.
        UpgradeResponse response = OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus());
        if (response.data?.player_upgrade is not { } talent)
        {
            ErrorMgr.ShowError(response);
            return;
        }
        (isDrawing, btnUpgrade.Active, obstacle.Active, listUpgradeHolder.IsTouchable) = (true, false, false, false);
        UIHeader.getInstance().Hide();
        // EndLottery lets go of this hold, so a new way out of the draw has to call it as well.
        UntoldPrize.Hold(new());
        Start(DoAnimateUpgrade(talent));
    }

    /// <summary>Where the light hops has nothing to do with where it stops.</summary>
    IEnumerator<Wait> DoAnimateUpgrade(DBPlayerUpgrade talent)
    {
        SoundConfig sounds = SoundConfig.getInstance();
        List<ItemUpgrade> unlit = Items;
        // A pennant is lit at most once, as it leaves the list when picked; with fewer than ten on
        // the board the run is shorter.
        for (int hop = 0; hop < Hops && unlit.Count > 0; hop++)
        {
            ItemUpgrade lit = Dice.Pick(unlit);
            unlit.Remove(lit);
            lit.ShowAnimHighlight();
            sounds.PlaySoundTalentLight();
            // Strikes fall on hops 0, 3, 6 and 9, four in a full run.
            if (hop % 3 == 0) Strike();
            yield return Wait.RealSeconds(HopSeconds);
        }
        // Null when the board has no pennant for the talent; its effects are then skipped and the
        // popup still comes.
        ItemUpgrade? won = Items.Find(item => item.NameCode == talent.upgrade_name);
        won?.ShowAnimConfirm();
        sounds.PlaySoundBuy();
        yield return Wait.RealSeconds(RisesAfter);
        won?.ShowAnimLevelUp();
        sounds.PlaySoundBuy();
        yield return Wait.RealSeconds(ToldAfter);
        PopupUpgradeTalent.getInstance().Show(talent);
        // This stops the very routine it is called from, so it has to stay the last step.
        EndLottery();
    }

    void Strike()
    {
        hero.Attack();
        // The wait lets the attack begin before the dummy tips over and swings back.
        dummy.Begin().Wait(0.15f).TurnTo(-14, 0.07f).Then.TurnTo(0, 0.35f, Ease.OutBack).InRealTime();
    }

    void EndLottery()
    {
        // The routine is stopped before the refill, so it cannot light a pennant or open the popup
        // afterwards.
        StopRoutines();
        (isDrawing, listUpgradeHolder.IsTouchable) = (false, true);
        UntoldPrize.LetGo();
        UIHeader.getInstance().Show();
        listUpgradeHolder.Fill(DBHelper.GetUniqueUpgrades(), static (ItemUpgrade item, DBUpgrade talent) =>
        {
            item.SetUpgrade(talent.upgrade_name);
            item.OnClick = item.ShowInfo;
        });
        // isDrawing is false by now, or this call would return at once and the button that
        // ClickUpgrade has hidden would stay away.
        UpdateStatus();
    }
}
