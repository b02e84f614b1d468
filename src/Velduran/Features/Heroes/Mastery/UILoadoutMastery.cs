/*
 * Joins the trees, the detail below them and the counter of points. A tap on a tab goes to
 * ShowTree, a tap on a node to OnClickItem, and both end in UpdateUI, which redraws from
 * currentTab and selected. Levelling and resetting go through OfflineLogic first, and only a
 * success is drawn and animated. Trees are kept once built, so ShowLevels must bring one up to
 * date when it is shown again.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The loadout's tab in which the points of hero levels are spent, on one of two trees.</summary>
sealed class UILoadoutMastery : UiNode
{
    readonly Dictionary<MasteryType, MasteryTree> trees = [];
    readonly UiNode window = new() { Stretch = Stretch.Both, Margin = 2 };
    readonly CurrencyPill points = new("Mastery_Points", IconOf(MasteryType.Common), width: 112) { HasPlus = false, Margin = new(20, 0, 0, 0) };
    readonly TreeTab[] tabs;
    readonly MasteryDetail detail;
    MasteryType currentTab;
    DBMastery? selected;

    public UILoadoutMastery()
    {
        Stretch = Stretch.Both;
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.Mastery)) ArtStore.Shared.Prepare("mastery");
        tabs = [.. Enum.GetValues<MasteryType>().Select(type => new TreeTab(type) { OnClick = () => OnClickTab(type) })];
        detail = new(OnClickEnhance, () => OnClickReset().Forget());
        var guide = new InfoButton("Mastery_BtnGuide") { OnClick = static () => PopupMasteryInformation.getInstance().Show() };
        Compose(new Column(Theme.Gap)
        {
            Stretch = Stretch.Both, Padding = new(10, 0),
            Content =
            [
                new Row(Theme.Gap) { Stretch = Stretch.Width, Height = 62, Content = [.. tabs, points, guide] },
                new UiNode { Stretch = Stretch.Both, Content = [window, new Image("mastery/window") { Stretch = Stretch.Both }] },
                detail,
            ],
        });
    }

    /// <summary>
    /// Throws until ShowTree has built the tree of the current tab, which is why Enabled looks at
    /// the count first.
    /// </summary>
    MasteryTree Tree => trees[currentTab];

    public static string IconOf(MasteryType type) => $"icons/currency/mastery_{type.Text()}_point";

    /// <summary>
    /// Either event may arrive while the tab is hidden; UpdateUI then does nothing, and Enabled
    /// catches up later.
    /// </summary>
    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_HIDE_UI_CHANGE_HERO, UpdateUI);
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
    }

    /// <summary>
    /// The first showing builds the common tree. Later ones keep the tab and the node the player
    /// left, but read the levels again, as they may have changed meanwhile.
    /// </summary>
    protected override void Enabled()
    {
        if (trees.Count == 0) ShowTree(MasteryType.Common);
        else Tree.ShowLevels();
        UpdateUI();
    }

    void UpdateUI()
    {
        // Nothing can be drawn without a node: none is selected before the first ShowTree, nor
        // when NextOf finds none.
        if (!Active || selected == null) return;
        points.Write($"{Readable.Number(MasteryUtils.PointsOf(currentTab))}");
        foreach (TreeTab tab in tabs) tab.Show(currentTab);
        Tree.ShowChosen(selected);
        detail.Show(selected, currentTab);
    }

    void OnClickTab(MasteryType type)
    {
        // A tap on the open tab is ignored, otherwise it would throw away the chosen node and the
        // scroll position.
        if (type != currentTab) ShowTree(type);
    }

    /// <summary>With the node that comes next. Each is built when it is first wanted.</summary>
    void ShowTree(MasteryType type)
    {
        // Comes first, because Tree and UpdateUI below both look up the tree by this field.
        currentTab = type;
        if (!trees.ContainsKey(type)) window.Add(trees[type] = new(type, OnClickItem));
        foreach (var (kind, tree) in trees) tree.Active = kind == type;
        points.Icon.Show(IconOf(type));
        Tree.ShowLevels();
        // Takes the same way as a tap. A null is passed on too, so that a node of the other tree
        // does not stay selected.
        OnClickItem(MasteryUtils.NextOf(type));
        if (selected != null) Tree.BringIntoSight(selected);
    }

    void OnClickItem(DBMastery? node)
    {
        selected = node;
        UpdateUI();
    }

    void OnClickEnhance()
    {
        if (selected is not { } node) return;
        // Only an answer with success 0 counts as a refusal. The button calls this when it is off
        // as well, so refusals are an ordinary case here.
        if (OfflineLogic.DoLevelUpMastery(node) is { success: 0 } refusal)
        {
            Explain(refusal.error_code);
            return;
        }
        // Asked after the level was added, so the last level gets the sound of a full node.
        if (MasteryUtils.IsFull(node)) SoundConfig.getInstance().PlaySoundMasteryFull();
        else SoundConfig.getInstance().PlaySoundStar();
        // The new numbers are written before the motions start, so that the bonus popping in is
        // already the raised one. UpdateUI leaves the node's own level alone; Tree.ShowRise
        // redraws that.
        UpdateUI();
        Tree.ShowRise(node);
        detail.ShowRise();
        ShowPointsChanged();
    }

    void Explain(int error_code)
    {
        if (error_code is ErrorCode.MASTERY_LOCKED or ErrorCode.MASTERY_LEVEL_MAX)
        {
            Toast.showToast(error_code == ErrorCode.MASTERY_LOCKED ? "Mastery/locked" : "Mastery/max_level");
            return;
        }
        // Whatever is neither locked nor at its maximum is taken for a lack of points, and the
        // popup names the kind that the current tree spends.
        Toast.showToast("Mastery/not_enough_point");
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
        {
            resourceType = currentTab == MasteryType.Promotion ? RewardType.mastery_point_promotion : RewardType.mastery_point_common,
            targetGameFeature = nameof(GameFeature.HeroLevelup),
        });
    }

    async Task OnClickReset()
    {
        // Held in a local, since currentTab is a field that could change while the question is
        // open.
        MasteryType type = currentTab;
        int refund = MasteryUtils.SpentOn(type), price = MasteryUtils.ResetPrice;
        // The reset button reaches this even when it is off, so an empty tree is answered here,
        // before any question or payment.
        if (refund == 0)
        {
            Toast.showToast("Mastery/nothing_to_reset");
            return;
        }
        string question = string.Format(LanguageUtils.GetLocalizeShort("ask_reset", LanguageCategory.Mastery), Readable.Number(price), Readable.Number(refund));
        // Without game data the comparison with null is false, so the player counts as unable to
        // pay.
        bool canPay = DBHelper.GetGameData()?.ruby >= price;
        // A player who cannot pay is not asked; the call below then refuses and its error is
        // shown. After the wait the tab itself may be gone, and nothing may be touched.
        if (canPay && (!await PopupMessage.AskAsync(question, "Mastery/Reset") || IsGone)) return;
        if (OfflineLogic.DoResetMastery(type) is { success: 0 } refusal)
        {
            ErrorMgr.ShowError(refusal);
            return;
        }
        SoundConfig.getInstance().PlaySoundEssenceSwap();
        NotificationCenter.PostNotification(this, GameEvent.UPDATE_MONEY);
        // Reads the cleared levels, chooses the next node again and scrolls to it.
        ShowTree(type);
        ShowPointsChanged();
    }

    void ShowPointsChanged()
    {
        points.Bump();
        SceneHome.instance?.CheckNotiFeatures();
    }

    /// <summary>In the colour of its tree while that is shown, otherwise dark.</summary>
    sealed class TreeTab : Pressable
    {
        readonly MasteryType type;
        readonly Image face = new("ui/panel_dark") { Stretch = Stretch.Both };
        readonly Label title;

        public TreeTab(MasteryType type) : base($"Mastery_Tab{type}")
        {
            (this.type, Stretch) = (type, Stretch.Both);
            title = new($"Mastery/{type}", Theme.Button.Sized(23)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(14, 0, 14, 6) };
            Compose(Look = new() { Stretch = Stretch.Both, Content = [face, title] });
        }

        protected override UiNode Look { get; }

        public void Show(MasteryType shown)
        {
            face.Show(shown != type ? "ui/panel_dark" : type == MasteryType.Promotion ? "ui/btn_purple" : "ui/btn_green");
            title.Color = shown == type ? Color.White : Theme.TabText;
            // Set on both tabs, so the hidden tree can also show that it has something to upgrade.
            this.ShowNotice(MasteryUtils.IsMasteryUpgradeAble(type));
        }
    }
}

sealed class PopupMasteryInformation() : PopupInformation<PopupMasteryInformation>("Loadout/Mastery",
    ("icons/currency/hero_material", "Loadout/info_mastery_points"), ("icons/features/mastery", "Loadout/info_mastery_nodes"));
