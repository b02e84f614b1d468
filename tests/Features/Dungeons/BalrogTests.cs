/*
 * Plays the Balrog march with a party of five and checks its wheel, its gloves, its key and the
 * ways it can end. March starts a run from the home screen, and TakeSpin then settles the wheel
 * that comes before each wave; until that is done the battle stands still. The gloves grow in
 * Gloves during the run and are looked up in the database once it is over. A "+1" on the wheel
 * raises the grade, while a percentage becomes a bonus of the gloves, and many expectations split
 * the amounts that way.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.ItemRarity;

namespace Velduran.Tests;

public sealed class BalrogTests : DungeonScreenTest
{
    const GameMode Balrog = GameMode.DungeonChallengeBalrog;

    /// <summary>
    /// Runs before each test. Five heroes matter for the numbers below: they make four companions
    /// and, by the milestone table, add two levels and one grade to the gloves.
    /// </summary>
    public BalrogTests()
    {
        GameFeaturesUtils.Unlock(GameFeature.DungeonChallengeBalrog);
        BalrogSample.Recruit(heroes: 5);
    }

    static PopupChallengeBalrogSpin Spin => PopupChallengeBalrogSpin.getInstance();
    static GlovesInTheMaking Gloves => ((ChallengeBalrogBattle)Battle.Mode).Gloves;
    static List<HeroController> Companions => Battle.Listeners.OfType<CompanionHeroManager>().Single().m_ListHeroes;

    [Fact]
    public void Five_heroes_march_through_ten_waves_and_keep_gloves_with_what_the_wheel_showed()
    {
        int keys = Player.GetDungeonKey(Balrog);
        March();
        List<string> shown = [];
        for (int wave = 0; wave < 10; wave++)
        {
            shown.Add(TakeSpin());
            Assert.Equal(4, Companions.Count);
            // The companions must walk behind the hero, between 0.5 and 3.5 units back, in each
            // wave.
            Assert.All(Companions, companion => Assert.InRange(Battle.hero.Node.ScenePosition.X - companion.Node.ScenePosition.X, 0.5f, 3.5f));
            BeatWave();
        }

        // Paid and saved before anything is shown.
        DBPlayerGloves gloves = Assert.Single(DBHelper.GetListDBPlayerGloves());
        // The "+1" results are left out because they raise the grade and leave no bonus behind.
        // The rest must match in the order they were won.
        Assert.Equal(shown.Where(amount => amount != "+1"), gloves.bonus_stat.Select(bonus => $"+{bonus.value}%"));
        // Dungeon level 1 plus the two levels for five heroes makes 3. The grade starts at 1 for
        // the same five and gains one for each "+1" shown.
        Assert.Equal((3, 1 + shown.Count(amount => amount == "+1")), (gloves.level, gloves.rarity));
        Assert.Equal((keys - 1, 2), (Player.GetDungeonKey(Balrog), Player.GetDungeonBestLevel(Balrog)));

        UntilShown<PopupChallengeBalrogResult>();
        // The result must stay until the player confirms it; six seconds alone must not lead back
        // to the story.
        Wait(6);
        Assert.False(IsInStory);
        Press("PopupChallengeBalrogResult/btnOk");
        Until(() => IsInStory);
        Assert.Equal(HomeSubScreen.Dungeon, home.m_CurHomeSubScreen); // the last key is spent
        Assert.Empty(Companions);
        // No companion may be left hanging on the hero's node, where it would follow into the
        // story.
        Assert.Null(Battle.hero.Node.Children.Select(child => child.Get<HeroController>()).FirstOrDefault(other => other != null));
    }

    [Theory]
    [InlineData("runs away")]
    [InlineData("falls")]
    [InlineData("runs away after midnight")]
    public void A_march_that_ends_early_costs_its_key_and_pays_its_gloves(string how)
    {
        bool isLate = how.EndsWith("midnight");
        int keys = Player.GetDungeonKey(Balrog);
        March();
        TakeSpin();
        Wait(1);
        // The day turns during the march. The key is owed by the old day, so the new day's stock
        // must be whole again, as the expected count below says.
        if (isLate)
        {
            session.Calendar.Skip(TimeSpan.FromDays(1));
            home.CheckNewDay();
        }
        // March makes the hero invulnerable, so the fall is brought about directly.
        if (how == "falls") Battle.hero.DoDie();
        else
        {
            Press("btnRunAway");
            Press("PopupMessage/btnRight");
        }

        UntilShown<PopupChallengeBalrogResult>();
        Assert.Single(DBHelper.GetListDBPlayerGloves());
        // Ending early still pays gloves but does not open the next level, so the best level stays
        // at 1.
        Assert.Equal((isLate ? keys : keys - 1, 1), (Player.GetDungeonKey(Balrog), Player.GetDungeonBestLevel(Balrog)));
        Assert.False(TimeRuns());
        Press("PopupChallengeBalrogResult/btnOk");
        Until(() => IsInStory);
        Assert.True(TimeRuns());
    }

    /// <summary>
    /// The second wheel is turned again but never confirmed. What it finally shows must count all
    /// the same, and the result it replaced must not.
    /// </summary>
    [Fact]
    public void A_march_that_is_cut_off_is_paid_with_the_next_start_once_and_takes_the_key_of_its_day()
    {
        Player.skip_ads_token = 5;
        March();
        string first = TakeSpin();
        BeatWave();
        UntilShown<PopupChallengeBalrogSpin>();
        UntilStopped();
        Press("btnSpinAgain");
        UntilStopped();
        string[] won = [first, AmountUnderPointer()];
        // The expected keys read 1, then 0: ending the run takes the old day's key first, and the
        // new day's check refills the stock after that. In the other order the march would eat a
        // fresh key.
        Assert.Equal((1, 0, string.Join(' ', won.Where(amount => amount != "+1")), 1 + won.Count(amount => amount == "+1")), AfterKill.See(session, () =>
        {
            GameSession.Current.Calendar.Skip(TimeSpan.FromDays(1));
            BalrogRun.EndLeft();
            int keys = DungeonKind.Of(Balrog).Keys;
            // The second call must find nothing left to end, or a second pair of gloves would turn
            // up below.
            BalrogRun.EndLeft();
            DBPlayerGloves gloves = Assert.Single(DBHelper.GetListDBPlayerGloves());
            DBHelper.CheckNewDayDungeon();
            return (DungeonKind.Of(Balrog).Keys, keys, string.Join(' ', gloves.bonus_stat.Select(bonus => $"+{bonus.value}%")), gloves.rarity);
        }));
    }

    [Fact]
    public void The_march_cannot_be_slipped_out_of_before_it_has_paid()
    {
        March();
        TakeSpin();
        Wait(1);
        HeroUtils.Equip(DBHelper.GetListUnlockedHero()[^1]);
        home.panelBottom.Open(HomePlace.DungeonTab);
        // Both ways out are tried: the second start is evaluated only when the first was refused,
        // and the assertion holds only when both are.
        Assert.False(GameFeaturesUtils.GoToFeature(GameFeature.GoldRush) || DungeonRun.Start(DungeonKind.Of(GameMode.GoldRush), 1).Result());
        Assert.Equal((Balrog, HomeSubScreen.None), (Battle.m_GameMode, home.m_CurHomeSubScreen));

        Press("btnSetting");
        Press("btnExit");
        Press("PopupMessage/btnRight");
        UntilShown<PopupChallengeBalrogResult>();
        Assert.Single(DBHelper.GetListDBPlayerGloves());
    }

    /// <summary>
    /// Taps at 0.25 and 0.5 seconds are taken for a leftover of the wheel's OK and ignored. At 0.9
    /// the second tap is meant, yet it brings just the question and not the flight.
    /// </summary>
    [Theory]
    [InlineData(0.25f), InlineData(0.5f), InlineData(0.9f)]
    public void More_taps_where_the_wheels_ok_was_do_not_run_away(float every)
    {
        March();
        UntilShown<PopupChallengeBalrogSpin>();
        UntilStopped();
        var ok = (UiNode)TutorialTarget.Find("PopupChallengeBalrogSpin/btnOk")!;
        // A point near the left end of the OK button, chosen to lie over the run away button as
        // well once the wheel is gone.
        Vector2 overBoth = ok.PointIn(ok.Canvas!, At.Left) + new Vector2(40, 0);
        // One and a half intervals leave room for one tap on the wheel and one after it.
        KeepTapping(overBoth, 1.5f * every, every);
        Assert.Equal((false, false, every > 0.8f), (Spin.IsShown, Battle.END_GAME, PopupMessage.Existing is { IsShown: true }));
        KeepTapping(overBoth, 3, every);
        Assert.False(Battle.END_GAME);
    }

    [Fact]
    public void Companions_strike_with_the_players_attack_and_count_no_kills()
    {
        March();
        TakeSpin();
        Until(() => Battle.hero.m_CurrentTarget != null);
        var target = (EnemyController)Battle.hero.m_CurrentTarget!;
        // Waits for the first wound, so the companions have entered the fight before their values
        // are compared.
        Until(() => target.GetHPRatio() < 1);
        Assert.All(Companions, companion => Assert.Equal((HeroStats.GetHeroMainStat(HeroMainStat.ATK), false), (companion.m_HeroDataCurrent.m_Dmg, companion.CanHitted())));

        int kills = GameDataManager.getInstance().m_KilledEnemiesTotal;
        // One death must add exactly one kill, however many heroes were striking the target.
        target.DoDie();
        Until(() => !Battle.listAliveEnemy.Contains(target));
        Assert.Equal(kills + 1, GameDataManager.getInstance().m_KilledEnemiesTotal);
    }

    [Fact]
    public void The_battle_waits_for_the_wheel_and_a_video_turns_it_once_more()
    {
        Player.skip_ads_token = 5;
        March();
        UntilShown<PopupChallengeBalrogSpin>();
        // A turning wheel must withstand a general closing of popups, or the spin would be lost.
        PopupManager.getInstance().HideAll();
        Assert.True(Spin.IsShown);
        Assert.False(TimeRuns());

        UntilStopped();
        Press("btnSpinAgain");
        UntilStopped();
        // The extra turn is offered once for each wheel, so its button is gone afterwards.
        Assert.Null(TutorialTarget.Find("btnSpinAgain"));
        string last = AmountUnderPointer();
        // Now that the wheel has stopped, the same call closes it and counts as taking the result.
        // One bonus at most is left, since the second turn replaces the first.
        PopupManager.getInstance().HideAll();
        Wait(0.3f);
        Assert.True(TimeRuns());
        Assert.Equal(last == "+1" ? [] : [last], Gloves.Bonuses.Select(bonus => bonus.Amount));
    }

    [Fact]
    public void A_wheel_that_is_torn_away_lets_the_battle_go_on()
    {
        March();
        UntilShown<PopupChallengeBalrogSpin>();
        // Removes the wheel without its normal closing. The clock it stopped must run again, or
        // the battle would hang for good.
        Spin.RemovePopup();
        Wait(0.1f);
        Assert.True(TimeRuns());
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 0)]
    public void Too_few_bonuses_fill_what_they_can_and_none_skip_the_spin(int rows, int won)
    {
        // Keeps at most the given number of rows after the first. With none there is nothing to
        // spin for, so no wheel may appear and the enemies must come by themselves.
        DBHelper.ReplaceItems(DBHelper.GetListDBChallengeBalrogBoost().Skip(1).Take(rows).ToList());
        March();
        if (rows > 0) TakeSpin();
        Until(() => Battle.listAliveEnemy.Count > 0);
        // A raised grade would not count here, as it adds no entry to Bonuses.
        Assert.Equal(won, Gloves.Bonuses.Count);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(4, 1, 1)]
    [InlineData(5, 2, 1)]
    [InlineData(9, 3, 3)]
    public void Milestones_add_up(int heroes, int levels, int grades)
    {
        var gloves = new GlovesInTheMaking(10, ChallengeBalrogUtils.GetMilestone(heroes));
        Assert.Equal((10 + levels, (ItemRarity)grades), (gloves.Level, gloves.Grade));
        // The attack bonus grows by 2 for each level: five heroes make level 12 and so 44, nine
        // make level 13 and so 46. Asking for 99 bonuses brings the wanted one in without relying
        // on chance.
        Assert.Equal(20 + 2 * gloves.Level, gloves.GetRandomBonus(99).Single(bonus => bonus.namecode == "atk_1").value);
    }

    [Theory]
    [InlineData(4, Legendary, true)]
    [InlineData(5, Mythic, false)]
    [InlineData(6, Mythic, false)]
    internal void The_wheel_raises_no_grade_beyond_mythic(int milestone, ItemRarity grade, bool isOffered)
    {
        // Milestone 6 would lead past Mythic and is held there. At Mythic the wheel must not offer
        // a grade that could no longer be given.
        var gloves = new GlovesInTheMaking(1, new(bonus_grade: milestone));
        Assert.Equal((grade, isOffered), (gloves.Grade, gloves.GetRandomBonus(99).Exists(bonus => bonus.RaisesGrade)));
    }

    /// <summary>
    /// Ends as soon as the battle is in Balrog mode, before the first wheel is dealt with. The hero
    /// cannot be hurt from then on, so waves end only by what a test does.
    /// </summary>
    void March()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.DungeonChallengeBalrog);
        UntilShown<PopupDungeonEntry>();
        Press($"{Balrog}_BtnPlay");
        Press("btnMarch");
        Until(() => Battle.m_GameMode == Balrog);
        Battle.hero.IS_INVULNERABLE = true;
    }

    string TakeSpin()
    {
        UntilShown<PopupChallengeBalrogSpin>();
        UntilStopped();
        string amount = AmountUnderPointer();
        Press("PopupChallengeBalrogSpin/btnOk");
        return amount;
    }

    /// <summary>
    /// The OK button wakes when the wheel comes to rest; the extra half second lets the screen
    /// settle before it is read or pressed.
    /// </summary>
    void UntilStopped()
    {
        Until(() => Spin.Find("btnOk")!.IsAwake);
        Wait(0.5f);
    }

    /// <summary>
    /// The pointer is at the top, so the active field with the smallest Y is the one it shows. The
    /// first label of that field holds the amount.
    /// </summary>
    static string AmountUnderPointer() =>
        Spin.Below<Wheel>()!.Children.OfType<Column>().Where(field => field.Active).MinBy(field => field.PointIn(Spin, At.Middle).Y)!.Children.OfType<Label>().First().Text;

    /// <summary>
    /// Lets the stage run for a moment and compares its clock. A popup that halts the battle keeps
    /// the clock where it was.
    /// </summary>
    bool TimeRuns()
    {
        double before = stage.Clock.Now;
        Wait(0.1f);
        return stage.Clock.Now > before;
    }
}
