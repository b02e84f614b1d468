/*
 * Tests the list where gold trains the hero's stats: buying by tap and by hold, prices and limits,
 * the power shown above it and how values are written. The constructor creates the player, loads
 * the stats and then puts the list on a bare canvas, with no home scene. Most tests give gold,
 * press or upgrade a row, and compare the stored level and gold with what the rows and the stat
 * model say.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class MainStatTests : ScreenTest
{
    readonly DBGameData record;
    readonly MainUpgradeController list;

    public MainStatTests()
    {
        record = OfflineMgr.InitData("");
        // The stats are loaded from the player's record, so this comes after InitData and before
        // the list that shows them.
        GameDataManager.getInstance().LoadHeroMainStat();
        stage.Scene.Add(new Canvas("home") { (list = new MainUpgradeController()) });
    }

    MainUpgradeItem Row(HeroMainStat stat) => list.listUpgradeItems.First(row => row.Stat.Stat == stat);

    int Level(HeroMainStat stat) => record.data!.GetMainUpgradeLevel(stat);

    /// <summary>
    /// The finger moves while still down and gets a frame of its own there, so the button sees the
    /// drift before the release.
    /// </summary>
    void Hold(UiNode button, float seconds, float tremble = 0)
    {
        var place = button.PointIn(button.Canvas!, At.Middle);
        Finger.See(place, isDown: true);
        Wait(seconds);
        Finger.See(place + new Microsoft.Xna.Framework.Vector2(0, tremble), isDown: true);
        Wait(0.02f);
        Finger.See(place + new Microsoft.Xna.Framework.Vector2(0, tremble), isDown: false);
        Wait(0.02f);
    }

    void GiveGold(double gold)
    {
        record.gold = gold;
        // The rows learn of new gold only through this update; writing the record alone would
        // leave their buttons as they were.
        UIHeader.getInstance().UpdateUI();
    }

    [Theory]
    [InlineData(0.05f, 0, 1, "a tap")]
    [InlineData(0.55f, 0, 5, "held: four times, and once more when let go")]
    [InlineData(0.55f, 20, 5, "a hand that moves a little holds on")]
    [InlineData(0.55f, 300, 4, "let go somewhere else")]
    public void Gold_raises_a_stat(float seconds, float tremble, int levels, string why)
    {
        GiveGold(1e6);
        // Saving first means that the later save writes only if the purchases themselves have
        // asked for it.
        DBHelper.ForceSaveGameData();
        Hold(Row(HeroMainStat.HP).btnUpgrade, seconds, tremble);
        DBHelper.SaveWhatIsDue();
        Assert.Equal(record.gold, DBHelper.GetItemById<DBGameData>(record.playerUid)!.gold);
        Assert.True(Level(HeroMainStat.HP) == 1 + levels, $"{why}: {Level(HeroMainStat.HP)}");
        // Levels start at 1, so five purchases lead to level 6 and 100 + 10 * 6 = 160.
        Assert.Equal(100 + 10 * (1 + levels), GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.HP));
        Assert.True(record.gold < 1e6);
    }

    [Fact]
    public void Whoever_has_closed_a_page_over_it_trains_on_at_once()
    {
        GiveGold(1e6);
        UiNode train = Row(HeroMainStat.HP).btnUpgrade;
        var page = new Canvas("page", order: 5);
        page.Add(new TouchArea { Stretch = Stretch.Both, CostsNothing = true, OnClick = () => page.Active = false });
        stage.Scene.Add(page);
        Wait(1);
        KeepTapping(train.PointIn(train.Canvas!, At.Middle), 0.4f, every: 0.4f);
        Hold(train, 0.55f);
        // The hold alone gives five levels. Level 6 therefore means that the tap which closed the
        // page bought nothing and that the hold counted from its start.
        Assert.Equal(6, Level(HeroMainStat.HP));
    }

    [Fact]
    public void All_training_shows_in_the_power_and_twice_the_damage_counts_alike_wherever_it_comes_from()
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        double before = stats.CalcPower();
        Assert.All(MainStat.All, stat => Assert.True(PowerAt(stat.Stat, 2) > before, $"{stat.Stat}"));
        // The levels are written straight into the record, past locks and prices. Each is where
        // that stat doubles the damage, so the power must come out the same.
        Assert.Equal(PowerAt(HeroMainStat.ATK, 2), PowerAt(HeroMainStat.ASPD, 101), 1e-6);
        Assert.Equal(PowerAt(HeroMainStat.ATK, 2), PowerAt(HeroMainStat.DoubleShotChance, 1001), 1e-6);

        stats.ASPD_skill_fury.value = 0.5;
        stats.UpdateStatWithoutNoti(HeroMainStat.ASPD);
        // A skill's passing boost must not count as training, so the power stays as it was.
        Assert.Equal(before, stats.current_power, 1e-6);

        double PowerAt(HeroMainStat stat, int level)
        {
            record.data!.SetMainUpgradeLevel(stat, level);
            stats.UpdateStat(stat);
            double power = stats.current_power;
            // Goes back to level 1 so that the next stat is measured from the same start.
            record.data.SetMainUpgradeLevel(stat, 1);
            stats.UpdateStat(stat);
            return power;
        }
    }

    [Fact]
    public void The_longer_it_is_held_the_larger_the_steps()
    {
        var steps = new List<int>();
        var button = new HoldUpgradeButton("buy", Style.Yellow, "") { OnHoldClicked = levels => { steps.Add(levels); return levels; } };
        stage.Scene.Add(new Canvas("other", order: 1) { button });
        Wait(0.02f);
        Hold(button, 30);

        int[] growsAfter = [50, 100, 200, 350, 550, 800, 1100, 1450];
        int bought = 0;
        foreach (int step in steps)
        {
            // The step doubles once more than a limit has been bought. At 50 it is still 1, at 51
            // it becomes 2, and 25 such steps lead to 101, where it becomes 4.
            Assert.Equal(1 << growsAfter.Count(limit => bought > limit), step);
            bought += step;
        }
        Assert.Equal(256, steps[^1]);
    }

    [Fact]
    public void Held_without_end_it_buys_in_smaller_steps_until_nothing_can_be_paid()
    {
        GiveGold(60_000);
        Hold(Row(HeroMainStat.ATK).btnUpgrade, 60);
        double next = DBHelper.GetMainUpgradePriceByLevel(HeroMainStat.ATK, Level(HeroMainStat.ATK) + 1);
        // What is left may not reach the price of one more level, so a large step that is too dear
        // must have been followed by smaller ones.
        Assert.InRange(record.gold, 0, next);
        Assert.True(Level(HeroMainStat.ATK) > 150);
        Assert.True(Row(HeroMainStat.ATK).btnUpgrade.IsOff);
    }

    [Fact]
    public void A_locked_stat_opens_with_another_and_a_full_one_costs_nothing_more()
    {
        GiveGold(1e9);
        MainUpgradeItem doubleShot = Row(HeroMainStat.DoubleShotChance);
        Assert.False(doubleShot.DoUpgrade(1));
        // Lifts the attack from 1 to 120, which is enough to open the double shot.
        Assert.True(Row(HeroMainStat.ATK).DoUpgrade(119));
        Assert.True(doubleShot.DoUpgrade(1));

        MainUpgradeItem speed = Row(HeroMainStat.ASPD);
        // Asking for 500 succeeds but stops at the top level, 200; a further request fails and
        // takes no gold.
        Assert.True(speed.DoUpgrade(500));
        Assert.Equal(200, Level(HeroMainStat.ASPD));
        double gold = record.gold;
        Assert.False(speed.DoUpgrade(1));
        Assert.Equal(gold, record.gold);
        Assert.NotSame(speed, speed.Parent!.Children[^1]); // under a finger that still taps no other row takes its place
        list.SinkGrown();
        Assert.Same(speed, speed.Parent!.Children[^1]);
    }

    /// <summary>
    /// Attack and health are whole numbers, shortened once they grow long; chances, critical damage
    /// and cooldown are fractions written as percentages.
    /// </summary>
    [Theory]
    [InlineData(nameof(HeroMainStat.ATK), 12345, "12.3A")]
    [InlineData(nameof(HeroMainStat.HP), 9999, "9,999")]
    [InlineData(nameof(HeroMainStat.HPRecovery), 7.7, "7.7")]
    [InlineData(nameof(HeroMainStat.ASPD), 1.01, "1.01")]
    [InlineData(nameof(HeroMainStat.CritDmg), 0.012, "1.20%")]
    [InlineData(nameof(HeroMainStat.CritChance), 0.002, "0.20%")]
    [InlineData(nameof(HeroMainStat.SkillCooldown), 0.1234, "12.34%")]
    [InlineData(nameof(HeroMainStat.AdditionMaxShovel), 10, "10")]
    public void Every_level_can_be_seen(string stat, double value, string text) =>
        Assert.Equal(text, MainStat.Write(Enum.Parse<HeroMainStat>(stat), value));

    [Fact]
    public void The_power_over_the_list_grows_with_each_level()
    {
        string Shown() => list.Find("txtPower")!.Below<Label>()!.Text;
        string before = Shown();
        GiveGold(1e6);
        Row(HeroMainStat.ATK).DoUpgrade(20);
        Assert.NotEqual(before, Shown());
        Assert.Equal(Readable.Short(record.total_power), Shown());
    }

    [Fact]
    public void Gold_that_changes_no_price_tag_costs_nothing()
    {
        static void Earn()
        {
            for (int i = 0; i < 100; i++) IngameNotificationCenter.PostNotification(GameEvent.EVENT_UI_HEADER_UPDATE);
        }
        // The limit holds for all hundred posts together, so a post may not build new texts when
        // the price tags stay the same.
        Assert.InRange(Garbage.Of(Earn), 0, 100);
    }

    [Fact]
    public void Other_players_stats_follow_from_their_levels_as_ours_do_without_tables()
    {
        // With the game's configs emptied, the values have to come from the formula and still
        // agree at level 37.
        DBHelper.SaveConfigs<DBGameConfig>([]);
        foreach (MainStat stat in MainStat.All)
            Assert.Equal(DBHelper.GetMainUpgradeValueByLevel(stat.Stat, 37), HeroMainStatUtils.CalcBaseMainStatUpgrade(stat.Stat, 37), tolerance: 1e-4);
        Assert.Equal(0, HeroMainStatUtils.CalcBaseMainStatUpgrade(HeroMainStat.PetDmg, 37));
    }
}
