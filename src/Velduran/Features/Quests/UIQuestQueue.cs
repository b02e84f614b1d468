using System.Text.RegularExpressions;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The next goal, always in sight beside the battle. When it is reached, a tap claims the reward and brings the next one.</summary>
sealed class UIQuestQueue : TouchArea
{
    /// <summary>So long the game shows which stat a quest asks for.</summary>
    const int ACTIVE_TUT_LEVEL = 36;

    readonly MainUpgradeController stats;
    readonly Label txtDecs = new("", Theme.Warm.Sized(17)) { Position = new(16, 6), Size = new(186, 40), Lines = 2, Align = At.Left };
    readonly FillBar bar = new(Style.Green) { Position = new(16, 46), Size = new(182, 24), Letters = Theme.Amount.Sized(16) };
    readonly Image itemReward = new("icons/currency/ruby") { Position = new(208, 9), Size = new(42) };
    readonly Label amount = new("", Theme.Amount) { Position = new(200, 48), Size = new(58, 24), Align = At.Middle };
    DBQuestQueue? quest;
    bool quest_complete;

    /// <param name="stats">Where the player raises what many quests ask for.</param>
    public UIQuestQueue(MainUpgradeController stats) : base("btnQuestQueue")
    {
        this.stats = stats;
        (Size, CostsNothing) = (new(268, 84), true);
        Compose(new Panel("ui/panel_tooltip") { Stretch = Stretch.Both, Blocks = false, Content = [txtDecs, bar, itemReward, amount] });
    }

    MainUpgradeItem? WantedStat =>
        DBHelper.GetGameData()?.data?.quest_queue is { } state && MainStat.AskedForBy(state.type) is { } stat ? stats.listUpgradeItems[Array.IndexOf(MainStat.All, stat)] : null;

    public override void Click()
    {
        base.Click();
        if (quest == null) return;
        if (quest_complete) Claim(quest).Forget();
        else if (QuestQueueUtils.GetFeature(quest) is { } feature) GameFeaturesUtils.GoToFeature(feature);
        else if (WantedStat is { } wanted) stats.ScrollToItem(wanted);
    }

    protected override bool LightsUp => true;

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_UPDATE_QUEST_QUEUE, OnUpdateQuestQueue);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, ShowQuest);
        ShowQuest();
    }

    void OnUpdateQuestQueue(IReadOnlyDictionary<string, object>? _) => UpdateUI();

    /// <summary>Once all quests are done there is nothing to see until an update brings new ones.</summary>
    void ShowQuest()
    {
        quest = DBHelper.GetCurrentDBQuestQueue();
        Active = quest != null;
        if (quest == null) return;

        txtDecs.Text = $"{quest.index}. {BindNumbers(QuestQueueUtils.GetQuestQueueDesc(quest))}";
        quest_complete = false;
        Rest();
        UpdateUI();
    }

    /// <summary>No line begins with what belongs to the word before: "Dawn 10 - 2" stays whole.</summary>
    static string BindNumbers(string goal) => Regex.Replace(goal, @" (?=[\d-])", "\u00a0");

    public void UpdateUI()
    {
        if (quest == null || DBHelper.GetGameData()?.data?.quest_queue is not { } state) return;
        ShowReward(quest.reward.Take(1).Shown()[0]);
        if (quest_complete)
        {
            PointOut(quest);
            return;
        }
        bar.SetValue(state.current_progress, quest.goal);
        QZGameLog.SetFirebaseUserProperty(UserProperty.CURRENT_QUEST_QUEUE, $"{quest.index} | {quest.quest_type} | {state.current_progress}");
        if (QuestQueueUtils.IsComplete(quest)) Complete(quest, state.current_progress);
        if (quest_complete || quest.index > ACTIVE_TUT_LEVEL || WantedStat is not { } wanted) stats.HideHandTut();
        else stats.ShowHandTut(wanted);
    }

    /// <summary>Gold grows with every chapter, and a quest may take many.</summary>
    void ShowReward(ItemRewardData reward)
    {
        itemReward.Show(RewardLook.Of(reward).Picture);
        amount.Write($"{RewardLook.CountOf(reward)}");
    }

    void Complete(DBQuestQueue done, int progress)
    {
        quest_complete = true;
        bar.Write($"{LanguageUtils.GetLocalizeShort("claim", LanguageCategory.Common)}");
        this.ShowNotice();
        this.ScaleTo(1.05f, 0.4f, Ease.InOutSine).InRealTime().Repeat(swings: true);
        PointOut(done);
        QZGameLog.LogEvent("quest_done", ("quest_number", done.index), ("quest_type", done.quest_type), ("current_score", progress));
    }

    /// <summary>New players are shown where their reward waits.</summary>
    void PointOut(DBQuestQueue done)
    {
        if (done.index <= ACTIVE_TUT_LEVEL) PopupHandTutorial.Show(this, "bottom");
    }

    void Rest()
    {
        this.ShowNotice(false);
        this.StopMotions();
        Scale = Vector2.One;
    }

    async Task Claim(DBQuestQueue done)
    {
        if (QuestQueueUtils.GetQuestReward(done) is not { } paid) return;
        SoundConfig.getInstance().PlaySoundClaimReward();
        UIHeader.getInstance().UpdateUI();
        ShowQuest();
        if (!quest_complete) ChangeMeaning(); // from here a tap leads elsewhere
        if (done.reward.Exists(IsBox)) await RewardShower.ShowReward(paid);
        else await RewardBurst.Show(this, done.reward.Shown());
        SceneHome.instance?.CheckNewFeaturesUnlock();
    }

    /// <summary>What was in it is a surprise, and cannot just fly away.</summary>
    static bool IsBox(ItemRewardDataConfig reward) => reward.item_type.Contains(nameof(RewardType.summon_box));
}
