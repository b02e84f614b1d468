using Velduran.Engine;

namespace Velduran;

/// <summary>Tasks in all their states, and times that run. Nothing is paid here.</summary>
static class ClaimSamples
{
    public static UiNode Build()
    {
        HashSet<string> claimed = ["hello"];
        Claimable Task(string name, string text, int progress, int goal, params ItemRewardData[] rewards) =>
            new(name, text, progress, goal, rewards, () => new() { success = claimed.Add(name) ? 1 : 0 }) { IsClaimed = claimed.Contains(name) };

        var daily = new ClaimList<MarkedRow>(() =>
        [
            Task("hello", "DailyQuest_Achie/daily_quest_desc_Login", 1, 1, Ruby(30)),
            Task("waves", "DailyQuest_Achie/daily_quest_desc_ClearStage", 52, 40, Ruby(40)),
            Task("monsters", "DailyQuest_Achie/daily_quest_desc_DefeatEnemy", 400, 400, Ruby(150)) with { Video = "gallery" },
            Task("summon", "DailyQuest_Achie/daily_quest_desc_OpenChest", 11, 35, Ruby(60)) with { GoTo = Toast.ShowComingSoon },
            Task("videos", "DailyQuest_Achie/daily_quest_desc_WatchAds", 2, 5, Ruby(5)) with { Video = "gallery" },
        ])
        { Width = 512 };
        var plain = new ClaimList<ClaimRow>(() =>
        [
            Task("raid", "DailyQuest_Achie/daily_quest_desc_ClearBossRaid", 1, 1, Ruby(10), new() { type = RewardType.gold, count = 2500 }),
            Task("road", "DailyQuest_Achie/daily_quest_desc_DefeatEnemy", 8718, 20000, Ruby(1500)),
        ])
        { Stretch = Stretch.Width };
        daily.UpdateUI();
        plain.UpdateUI();
        return Gallery.Page(Times(), daily, plain);
    }

    static Row Times()
    {
        DateTime end = GameTime.Now.AddSeconds(75);
        var day = new IconText("ui/clock", "", Theme.RowTitle);
        day.Label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "DailyQuest_Achie/time_remain" });
        var soon = new Label("", Theme.Gain);
        soon.Add(new Countdown(() => (end - GameTime.Now).TotalSeconds) { OnEnd = () => end = GameTime.Now.AddSeconds(75) });
        return new Row(gap: 30) { Content = [day, soon] };
    }

    static ItemRewardData Ruby(int count) => new() { type = RewardType.ruby, count = count };

    sealed class MarkedRow : ClaimRow
    {
        public MarkedRow() => IsMarked = true;
    }
}
