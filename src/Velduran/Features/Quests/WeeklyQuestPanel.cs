using Velduran.Engine;

namespace Velduran;

/// <summary>The quests of the week, under the chests that their tokens open.</summary>
sealed class WeeklyQuestPanel : Column
{
    readonly IconText tokens = new("icons/currency/weekly_quest_token", "0", Theme.Title.Sized(27).In(Theme.Gold), iconSize: 40) { Position = new(16, 12) };
    readonly ChestBar<GoalChest> chests;
    readonly ClaimList<RevealingClaimRow> quests;
    bool isRevealing;

    /// <param name="onChanged">After every claim.</param>
    public WeeklyQuestPanel(Action onChanged) : base(gap: 0)
    {
        Stretch = Stretch.Both;
        chests = new(450, QuestTasks.WeeklyChests) { Anchor = At.Bottom, Position = new(-4, -18), OnChanged = onChanged };
        quests = new(QuestTasks.Weekly) { OnChanged = (() => isRevealing = true) + onChanged, OnRevealed = ShowEarned };
        var timer = new IconText("ui/clock", "", Theme.Warm, iconSize: 26) { Anchor = At.UpperRight, Position = new(-22, 19) };
        timer.Label.Add(new Countdown(DBHelper.GetWeeklyQuestTimeRemainInSeconds) { Text = "DailyQuest_Achie/time_remain", OnEnd = () => QuestsHome.CheckNewDay() });
        Compose(new Panel("ui/panel_dark") { Stretch = Stretch.Width, Height = 200, Margin = new(6, 4, 6, 0), Content = [chests, tokens, timer] }, quests.InScroll());
    }

    public void UpdateUI()
    {
        quests.ShowFromTop();
        ShowTokens(grows: false);
    }

    /// <summary>A new day or week may have begun while the player was looking.</summary>
    public void CatchUp()
    {
        quests.Reorder();
        if (!isRevealing) ShowTokens(grows: true);
    }

    protected override void Enabled() => CountFXManager.getInstance().SetTargetTransform((UiNode)tokens.Children[0], CountType.WeeklyToken);

    /// <summary>The bar waits until the rewards have been seen, since they cover it.</summary>
    void ShowEarned()
    {
        isRevealing = false;
        ShowTokens(grows: true);
    }

    void ShowTokens(bool grows)
    {
        tokens.Label.Write($"{DBHelper.GetGameData()!.data!.weekly_quest_record.weekly_quest_token}");
        chests.UpdateUI(grows);
    }
}
