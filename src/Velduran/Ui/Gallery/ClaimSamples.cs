/*
 * Builds three gallery pages of claimable tasks, chest bars and a day strip, whose entries all
 * come from Sample. Each page owns a set of claimed names that its entries read and its claim
 * callbacks write, so claims are forgotten when the page is built again. The lists take a function
 * in place of finished entries, so a refresh can ask for the present state. Each page calls
 * UpdateUI once before it is returned.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Tasks in all their states, and times that run. Nothing is paid here.</summary>
static class ClaimSamples
{
    public static UiNode Build()
    {
        // Holds "hello" from the start, so the login task is shown as claimed already. Both lists
        // share the set, so a task's name must differ from those in the other list too.
        HashSet<string> claimed = ["hello"];
        Claimable Task(string name, string text, int progress, int goal, params ItemRewardData[] rewards) => Sample(claimed, name, text, progress, goal, rewards);

        var daily = new ClaimList<MarkedClaimRow>(() =>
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

    public static UiNode Chests()
    {
        HashSet<string> claimed = ["chest0", "prize0", "pin0"];
        int points = 45;
        // The name is the kind and the index, so "chest0" is the goal of 20. Even indexes pay five
        // rubies a point, 100 for that goal; odd ones pay 15 hero material and 50 rubies. The
        // points are captured, so a later call sees what was earned since.
        IEnumerable<Claimable> Goals(string kind, params int[] goals) => goals.Select((goal, i) =>
            Sample(claimed, kind + i, "", points, goal, i % 2 == 0 ? [Ruby(goal * 5)] : [new() { type = RewardType.hero_material, count = 15 }, Ruby(50)]));

        var chests = new ChestBar<GoalChest>(456, () => Goals("chest", 20, 40, 60, 80, 100));
        var prizes = new ChestBar<GoalPrize>(494, () => Goals("prize", 15, 30, 50, 60, 70, 80, 100));
        var pins = new ChestBar<GoalPin>(458, () => Goals("pin", 10, 25, 60, 90, 1200));
        void Show(bool grows)
        {
            chests.UpdateUI(grows);
            prizes.UpdateUI(grows);
            pins.UpdateUI(grows);
        }
        void Earn()
        {
            // The first tap makes 45 into 55, which reaches the prize at 50 but no further chest
            // or pin.
            points += 10;
            Show(grows: true);
        }
        Show(grows: false);
        static Panel Tray(UiNode bar) => new("ui/panel_dark") { Width = 532, Padding = new(0, 16), Align = At.Middle, Content = [bar] };
        return Gallery.Page(Tray(chests), Tray(prizes), Tray(pins), new Button("btnEarn", Style.Blue, "+10") { OnClick = Earn });
    }

    public static UiNode Days()
    {
        HashSet<string> claimed = ["day1"];
        ItemRewardData gold = new() { type = RewardType.gold, count = 20_000 }, hero = new() { type = RewardType.hero, e_name_code = "Ninja", count = 1 };
        ItemRewardData[][] gifts = [[gold], [Ruby(100)], [Ruby(150)], [Ruby(50), gold], [gold], [Ruby(300)], [hero]];
        // Progress is 4 against goals of 1 to 7, so days 1 to 4 are reached and the rest are still
        // ahead. Of those, day 1 is claimed and day 2 marked as missed.
        var days = new DayStrip(() => gifts.Select((rewards, i) =>
            Sample(claimed, $"day{i + 1}", "", 4, i + 1, rewards) with { IsMissed = i == 1, Cover = i == 4 ? "rewards/gift_day_5" : "" }));
        days.UpdateUI();
        return Gallery.Page(days);
    }

    /// <summary>
    /// HashSet.Add is false for a name it already holds, so only the first claim reports success.
    /// IsClaimed is read when the entry is made, so a claim shows only in entries made after it.
    /// </summary>
    static Claimable Sample(HashSet<string> claimed, string name, string text, int progress, int goal, ItemRewardData[] rewards) =>
        new(name, text, progress, goal, rewards, () => new() { success = claimed.Add(name) ? 1 : 0 }) { IsClaimed = claimed.Contains(name) };

    static Row Times()
    {
        DateTime end = GameTime.Now.AddSeconds(75);
        var day = new IconText("ui/clock", "", Theme.RowTitle);
        day.Label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "DailyQuest_Achie/time_remain" });
        var soon = new Label("", Theme.Gain);
        // Both functions share the variable, so moving it 75 seconds ahead gives the countdown new
        // time to run.
        soon.Add(new Countdown(() => (end - GameTime.Now).TotalSeconds) { OnEnd = () => end = GameTime.Now.AddSeconds(75) });
        return new Row(gap: 30) { Content = [day, soon] };
    }

    static ItemRewardData Ruby(int count) => new() { type = RewardType.ruby, count = count };
}
