/*
 * Shows the graveyard and keeps it in step with the player's record. Show brings the record up to
 * date, hands the board to graveyardBoard and then draws the tools and amounts. While the popup is
 * enabled, KeepTrue looks again every quarter of a second, refills tools and begins a tutorial
 * when nothing else is going on. The tools, the board and the event bar share the choice in
 * current_type, which changes through SetActiveItem. Automatic digging shares the same board and
 * must be stopped before the popup hides.
 */
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>The graveyard by night: the floor that is being dug, the three tools, and what digging earns.</summary>
sealed partial class PopupCastleGraveyard : SingletonPopup<PopupCastleGraveyard>
{
    /// <summary>Art that is seen as soon as it opens.</summary>
    public static readonly string[] Pages = ["graveyard", "parts/graveyard"];

    const float LooksEvery = 0.25f, GuideComesAfter = 2, CalmBeforeTutorial = 0.5f;

    readonly CurrencyPill souls = NewPill("research_material"), sparks = NewPill("hero_material"), rubies = NewPill("ruby");
    readonly Label txtFloor = new("", Theme.Warm.Sized(22)) { Anchor = At.Middle, Position = new(0, -2) };
    readonly GraveyardProgressBar eventProgressBar = new() { Position = new(38, 235) };
    readonly GraveyardBoard graveyardBoard;
    readonly GraveyardActiveItem[] tools;
    bool isGuideDue;

    public PopupCastleGraveyard()
    {
        HidesTheRest = true;
        // The board comes before the tools, because each tool is given a reference to it.
        graveyardBoard = new(this) { Position = new(8, 322) };
        tools = [.. CastleGraveyardUtils.Tools.Select(tool => new GraveyardActiveItem(tool, this, graveyardBoard))];
    }

    /// <summary>The chosen tool.</summary>
    public CastleGraveyardItemType current_type { get; private set; } = Shovel;

    /// <summary>No other popup lies over it.</summary>
    public bool IsOnTop => PopupManager.getInstance().Topmost == this;

    protected internal override bool HasToastsAbove => true;

    static DBGameData Record => DBHelper.GetGameData()!;

    protected override UiNode Build() => new()
    {
        Stretch = Stretch.Both, Blocks = true,
        Content =
        [
            new Cutout("graveyard/night") { Stretch = Stretch.Both },
            new Row(gap: 28) { Position = new(34, 24), Content = [souls, sparks, rubies] },
            new InfoButton("btnInfo") { Size = new(56), Anchor = At.UpperRight, Position = new(-16, 18), OnClick = OnClickOpenGraveyardInformation },
            new UiNode
            {
                Size = Reference, Anchor = At.Middle,
                Content =
                [
                    new Ribbon("Graveyard/title", shortest: 340) { Style = Style.Purple, Anchor = At.Top, Position = new(0, 100) },
                    new Panel("ui/panel_tooltip") { Size = new(170, 48), Anchor = At.Top, Position = new(0, 172), Content = [txtFloor] },
                    eventProgressBar,
                    new Row(gap: 16) { Position = new(28, 980), Content = tools },
                    new Button("btnClose", Style.Blue, "Common/close") { Size = new(220, 84), Position = new(28, 1164), IsBack = true, OnClick = OnClickClose },
                    BuildQuickMining(),
                    graveyardBoard,
                ],
            },
        ],
    };

    public override void Show()
    {
        base.Show();
        // The record is put in order before anything is drawn: day, board and tools first, then
        // SetBoard, which reads the result.
        DBHelper.CheckNewDayGraveyard();
        CastleGraveyardUtils.NormalizeGraveyardBoard();
        CastleGraveyardUtils.RefillTools();
        graveyardBoard.SetBoard(CastleGraveyardUtils.Board);
        // The popup is a singleton, so this is the tool chosen at the last visit, or the shovel at
        // the first.
        SetActiveItem(current_type);
        UpdateUI();
    }

    public override void Hide()
    {
        // A second call does nothing. Digging is stopped while the popup is still shown, so no
        // further blow falls on a hidden board.
        if (!IsShown) return;
        StopQuickMining();
        base.Hide();
    }

    /// <summary>
    /// Redraws amounts, floor and tools. KeepTrue leaves it out while an item is in action, so that
    /// finds are not counted before they are seen; UpdateTools covers what may change meanwhile.
    /// </summary>
    public void UpdateUI()
    {
        souls.Write($"{Readable.Number(Record.data!.research_material)}");
        sparks.Write($"{Readable.Number(Record.data.hero_material)}");
        rubies.Write($"{Readable.Number(Record.ruby)}");
        txtFloor.Text = string.Format(LanguageUtils.GetLocalizeShort("floor", LanguageCategory.Graveyard), CastleGraveyardUtils.Board.level);
        UpdateTools();
    }

    /// <summary>What a blow changes at once; what it finds is counted when it is seen.</summary>
    public void UpdateTools()
    {
        foreach (GraveyardActiveItem tool in tools) tool.UpdateUI();
        eventProgressBar.UpdateUI(current_type);
        UpdateButton();
    }

    public void SetActiveItem(CastleGraveyardItemType type)
    {
        current_type = type;
        // Exactly the tool whose type matches is marked; the bar follows because the points a use
        // adds depend on the tool.
        foreach (GraveyardActiveItem tool in tools) tool.SetActive(tool.item_type == type);
        eventProgressBar.UpdateUI(type);
    }

    /// <summary>It names no place where more are found: the player is there.</summary>
    public void OpenPopupNotEnoughResource(CastleGraveyardItemType type)
    {
        var (pack, video) = type switch
        {
            Shovel => (GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_SHOVEL_REWARD, GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_SHOVEL_AD_REWARD),
            Sword => (GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_SWORD_REWARD, GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_SWORD_AD_REWARD),
            _ => (GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_TNT_REWARD, GameConfigManager.NOT_ENOUGH_RESOURCE_GRAVEYARD_TNT_AD_REWARD),
        };
        var missing = new DailyResourceData
        {
            resourceType = CastleGraveyardItemData.RewardOf(type)!.Value, purchaseRewardCount = pack, watchAdRewardCount = video,
        };
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(missing, onFinishReceiveReward: () => OfflineLogic.CountGraveyardTopUp(type));
    }

    public void TellMissing(CastleGraveyardItemType type)
    {
        OpenPopupNotEnoughResource(type);
        // The key is built from the enum name in small letters: Sword gives
        // "Graveyard/not_enough_sword". A renamed member needs a renamed text.
        Toast.showToast("Graveyard/not_enough_" + type.ToString().ToLowerInvariant());
    }

    /// <summary>Sells a pack of a tool for the price of a shop's article.</summary>
    public static Task ClickPurchase(CastleGraveyardItemType type, DBShopItem item) =>
        ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, () => OfflineLogic.ClaimGraveyardToolPack(type)));

    /// <summary>After the first digs of the tutorial, unless the player has left.</summary>
    public void ShowGuideSoon()
    {
        if (!IsShown) return;
        UpdateUI();
        // Holds tutorials back: KeepTrue does not count a moment as calm while the guide is still
        // to come.
        isGuideDue = true;
        Start(ShowGuide());

        IEnumerator<Wait> ShowGuide()
        {
            yield return Wait.RealSeconds(GuideComesAfter);
            isGuideDue = false;
            // The player may have left during the two seconds.
            if (IsShown) OnClickOpenGraveyardInformation();
        }
    }

    /// <summary>
    /// Whether a video is at hand can change while the popup is open, so the button is drawn anew
    /// on that notice.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, UpdateButton);

    protected override void Enabled()
    {
        base.Enabled();
        // Cleared in case an earlier ShowGuide did not reach its end; a flag left standing would
        // keep tutorials from starting.
        isGuideDue = false;
        CountFXManager flights = CountFXManager.getInstance();
        // Tells the flying finds where to land: each kind goes to the icon that shows its amount.
        flights.SetTargetTransform(souls.Icon, CountType.GraveyardSoul);
        flights.SetTargetTransform(sparks.Icon, CountType.HeroMaterial);
        flights.SetTargetTransform(rubies.Icon, CountType.Ruby);
        foreach (GraveyardActiveItem tool in tools) flights.SetTargetTransform(tool.Icon, GraveyardFind.CountTypeOf(tool.item_type));
        Start(KeepTrue());
    }

    /// <summary>
    /// Static because field initializers call it, and they cannot use the instance.
    /// </summary>
    static CurrencyPill NewPill(string currency) => new(currency, "icons/currency/" + currency, width: 152) { HasPlus = false };

    static void OnClickOpenGraveyardInformation() => PopupGraveyardInformation.getInstance().Show();

    /// <summary>What the finds have opened; research first.</summary>
    static void TeachWhatIsEarned()
    {
        // One lesson at a time: hero levels are taught only when research is not waiting.
        if (GameFeaturesUtils.IsWaiting(GameFeature.Research)) TutorialTrigger.TriggerTutResearch();
        else if (GameFeaturesUtils.IsWaiting(GameFeature.HeroLevelup)) TutorialTrigger.TriggerGameFeatureTut(GameFeature.HeroLevelup);
    }

    /// <summary>Tools come back and rewards arrive without telling. A tutorial waits for a calm moment.</summary>
    IEnumerator<Wait> KeepTrue()
    {
        for (float calm = 0; ;)
        {
            yield return Wait.RealSeconds(LooksEvery);
            // Runs even while an item is in action; only the drawing below waits for its end.
            CastleGraveyardUtils.RefillTools();
            if (!graveyardBoard.IS_ACTIVE_ITEM) UpdateUI();
            // Calm needs all of these at once: no popup above, no guide to come, no automatic
            // digging, a tutorial allowed and the board at rest.
            bool isCalm = IsOnTop && !isGuideDue && !IS_AUTO_MINING && TutorialMgr.MayBegin && graveyardBoard.IsAtRest;
            // Two calm looks in a row are needed: 0.25, then 0.5, which reaches the limit. One
            // restless look starts again from 0, and calm looks after the limit keep asking.
            calm = isCalm ? calm + LooksEvery : 0;
            if (calm >= CalmBeforeTutorial) TeachWhatIsEarned();
        }
    }

    void OnClickClose()
    {
        // Hide would end the digging that a video has paid for, so the player must stop it first.
        if (IS_AUTO_MINING) PopupMessage.Show("Graveyard/stop_before_leaving", "Graveyard/title");
        else Hide();
    }
}
