/*
 * Lets the player choose, start, skip and complete research. The tree reports the chosen node and
 * the detail panel reports its buttons; both lead back here, where the rules of OfflineLogic are
 * called and the views redrawn. A routine looks every quarter of a second whether the time is up.
 * Completing and skipping both end in Finish, so they are celebrated alike. The field selected is
 * what the tree and the detail show, and it may differ from the research under way.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The library: souls pay for one research at a time, and one whose time is up counts as soon as the player is here.</summary>
sealed class PopupCastleResearch : SingletonPopup<PopupCastleResearch>
{
    /// <summary>Also the wait before a research that was done meanwhile is celebrated: the page is seen in full by then.</summary>
    const float LooksEvery = 0.25f;

    /// <summary>Art that is seen as soon as it opens.</summary>
    public static readonly string[] Pages = ["research", "icons/research"];

    public static readonly HomeFeature Door = new(GameFeature.Research)
    {
        Open = () => getInstance().Show(), Notice = () => Badges.NoticeIf(CastleResearchUtils.IsWorthAVisit),
    };

    readonly BuildingHeader header = new("GameFeatures/Research", Style.Blue, "research_material");
    readonly ResearchTree tree;
    readonly ResearchDetail detail;
    ResearchType selected;

    /// <summary>
    /// Made here and not in field initializers, because the callbacks need the instance.
    /// </summary>
    public PopupCastleResearch() => (tree, detail) = (new(OnSelectResearch), new(OnClickEnhance, () => OnClickSkipResearch().Forget()));

    protected internal override bool HasToastsAbove => true;

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public static string WriteResearching(ResearchType type) => string.Format(
        LanguageUtils.GetLocalizeShort("Researching", LanguageCategory.Research), LanguageUtils.GetLocalizeShort(type.ToString(), LanguageCategory.Research));

    /// <summary>On the research under way; otherwise where the player was, or on the first that is left to do.</summary>
    public override void Show()
    {
        base.Show();
        // A finished choice moves to the first open level; if Word.Of finds none, the old choice
        // stays.
        if (CastleResearchUtils.Running is { } running) selected = running;
        else if (CastleResearchUtils.IsComplete(selected)) selected = Word.Of<ResearchType>(CastleResearchUtils.OpenLevels.FirstOrDefault()?.type ?? "") ?? selected;
        tree.ShowLevels();
        tree.JumpTo(selected);
        UpdateUI();
        // Show can be called again while a watch is running; without this two of them would look
        // side by side.
        StopRoutines();
        StartEvery(LooksEvery, WatchResearch);
    }

    protected override UiNode Build() => new() { Stretch = Stretch.Both, Content = [tree, detail, header] };

    void UpdateUI()
    {
        header.ShowAmount(Player.research_material);
        tree.ShowMarks(selected);
        detail.Show(selected);
    }

    void WatchResearch()
    {
        if (CastleResearchUtils.IsTimeUp) Finish(OfflineLogic.DoCompleteResearch);
        else detail.ShowProgress();
    }

    void OnSelectResearch(ResearchType type)
    {
        // A tap on the node already chosen changes nothing, so nothing is redrawn.
        if (type == selected) return;
        selected = type;
        UpdateUI();
    }

    void OnClickEnhance()
    {
        // Also reached from a button that is off, so each obstacle is told here. The order decides
        // which one is named: a running research, then a lock, then missing souls. Souls equal to
        // the cost are enough.
        if (CastleResearchUtils.NextLevelOf(selected) is not { } next) return;
        if (CastleResearchUtils.Running is { } running) Toast.showToast(WriteResearching(running));
        else if (!CastleResearchUtils.IsResearchUnlock(selected)) Toast.showToast("Research/noti_research_locked");
        else if (Player.research_material < next.cost) OfferSouls();
        else if (OfflineLogic.DoResearch(next.type, next.level).success > 0)
        {
            SoundConfig.getInstance().PlaySoundResearchStart();
            UpdateUI();
        }
    }

    /// <summary>The button lies where the one that began the research was, so a double tap must not cost rubies.</summary>
    async Task OnClickSkipResearch()
    {
        if (Player.researching_perk is not { } research) return;
        // Kept from before the question, so that the player pays no more than was agreed to.
        int price = CastleResearchUtils.SkipPrice;
        if (price > DBHelper.GetGameData()!.ruby)
        {
            Toast.showToast(ErrorMgr.getErrorCodeString(ErrorCode.NOT_ENOUGH_RUBY));
            return;
        }
        // A price of 0 needs no confirmation.
        if (price > 0 && !await PopupConfirmRuby.ShowAsync(CastleResearchUtils.GetResearchIcon(selected), new(quantity: 0, price))) return;
        // Time went on during the question. The same research must still be running and the price
        // must not have risen: agreed at 12, it goes ahead at 10 but not at 13.
        if (Player.researching_perk == research && CastleResearchUtils.SkipPrice <= price) Finish(OfflineLogic.DoSkipResearch);
    }

    void Finish(Func<BaseResponse> rule)
    {
        // Read before the rule runs, because afterwards this research is no longer the running
        // one.
        ResearchType? finished = CastleResearchUtils.Running;
        if (rule().success == 0 || finished is not { } type) return;
        SoundConfig.getInstance().PlaySoundResearchDone();
        tree.ShowMarks(selected);
        tree.ShowRise(type);
        // If another node is chosen, its detail is drawn again too, since its start button was off
        // while this research ran.
        if (type == selected) detail.ShowRise();
        else detail.Show(selected);
    }

    void OfferSouls()
    {
        // Grows with the floor: floor 7 gives seven times the base, and a level of 0 counts as 1.
        decimal usual = (decimal)GameConfigManager.NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_BASE * Math.Max(1, Player.graveyard_current_level);
        Toast.showToast("Research/not_enough_material");
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
        {
            resourceType = RewardType.research_material, targetGameFeature = nameof(GameFeature.Graveyard),
            purchaseRewardCount = (double)(usual * (decimal)GameConfigManager.NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_MULTIPLIER),
            watchAdRewardCount = (double)(usual * (decimal)GameConfigManager.NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_AD_MULTIPLIER),
        }, onFinishGoto: Hide, onFinishReceiveReward: UpdateUI);
    }
}
