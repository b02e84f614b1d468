/*
 * Checks that permanent growth reaches the running battle at once, is stored, and is paid for
 * correctly. Begin sets up a player with the needed features and opens the home; Own and RaiseHero
 * then supply the items and levels that a test builds on. AssertRaises compares the number the
 * battle reads before and after a deed, with no wait between. Other tests go through the screens
 * by touch, or let FollowTutorial report the buttons it was led to.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Mastery, talents and the collection book, over a running battle.</summary>
public sealed class GrowthTests : CastleScreenTest
{
    static HeroMainStatModel Stats => GameSession.Current.Get<HeroMainStatModel>();

    static HeroModel Fighter => InGameBase.instance!.m_Hero!.m_HeroDataCurrent;

    /// <summary>The number that the battle reads.</summary>
    static double InBattle(string stat) => stat switch
    {
        "ATK" => Fighter.m_Dmg,
        "HP" => Fighter.m_MaxHP,
        "HPRecovery" => Fighter.m_HealthRegen,
        "ASPD" => Fighter.m_ASPD,
        "CritChance" => Fighter.m_CritChance,
        "CritDmg" => Fighter.m_CritDmg,
        "SkillDmg" => Fighter.m_SkillDmg,
        "MovementSpeed" => Fighter.m_MoveSpeedBonus,
        "GoldObtain" => Stats.GoldFactor,
        "PetATKSpeed" => Stats.pet_ASPD_total.value,
        "PetDmg" or "BossDmg" => Stats.GetHeroMainStat(Enum.Parse<HeroMainStat>(stat)),
        _ => throw new ArgumentException($"No battle knows {stat}."),
    };

    /// <summary>
    /// The deed runs once, between the two readings. It must succeed and raise the stat
    /// immediately; the stat's name is the failure message.
    /// </summary>
    static void AssertRaises(string stat, Func<BaseResponse> deed)
    {
        double before = InBattle(stat);
        Assert.Equal(1, deed().success);
        Assert.True(InBattle(stat) > before, stat);
    }

    /// <summary>
    /// Gives the player the whole set, dealing the levels out in turn: 8 and 7 become 8, 7, 8 and
    /// so on. At least one level is needed, as the remainder by zero would throw.
    /// </summary>
    static void Own(DBCollectionBook set, params int[] levels)
    {
        var owned = set.type switch { "Skill" => Player.list_owned_skill, "Pet" => Player.list_owned_pet, _ => Player.list_owned_equipment };
        foreach (var (place, item) in set.items.Index()) owned[item] = levels[place % levels.Length];
    }

    static void RaiseHero(int level)
    {
        DBPlayerHero hero = DBHelper.GetListPlayerHeroes()[0];
        hero.level = level;
        // The level is saved first and then loaded by the manager, so that whatever depends on it
        // follows.
        DBHelper.SavePlayerHero(hero);
        GameDataManager.getInstance().LoadPlayerLevel();
    }

    void Begin(params GameFeature[] features)
    {
        SamplePlayer.At(1, 3, 10, [GameFeature.HeroLevelup, .. features]);
        OpenHome();
    }

    void Enter(GameFeature feature)
    {
        GameFeaturesUtils.GoToFeature(feature);
        Wait(0.8f);
    }

    [Fact]
    public void Every_mastery_can_be_reached_from_above_and_counts_at_once()
    {
        Begin(GameFeature.Mastery);
        Player.mastery_point_common = Player.mastery_point_promotion = 10_000;
        // There are points enough, so 2000 is the refusal of a node whose predecessor has not been
        // raised.
        Assert.Equal(2000, OfflineLogic.DoLevelUpMastery(DBHelper.GetDBMasteryByNamecode("common_1")!).error_code);
        foreach (DBMastery node in DBHelper.GetListDBMastery())
        {
            AssertRaises(node.boost, () => OfflineLogic.DoLevelUpMastery(node));
            // Jumps to the highest level without paying for the steps between; one more attempt
            // must then answer 2001.
            Player.SetMasteryLevel(node.mastery_id, node.max_level);
            Assert.Equal(2001, OfflineLogic.DoLevelUpMastery(node).error_code);
        }
        Assert.False(EquipmentUtils.ShouldShowNotiMastery());
    }

    [Fact]
    public void What_has_grown_is_added_up_once_and_is_the_same_after_a_restart()
    {
        Begin(GameFeature.Mastery);
        DBCollectionBook set = DBHelper.GetListDBCollectionBook()[0];
        // The items and the hero's level are in place before the observer is added, so they do not
        // count. One mastery, one collection set and four upgrades then make the six sums expected
        // below.
        Own(set, 7);
        RaiseHero(10);
        (Record.gold, Player.mastery_point_common) = (1e9, 2);
        int sums = 0;
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, _ => sums++);
        OfflineLogic.DoLevelUpMastery(MasteryUtils.NodesOf(MasteryType.Common)[0]);
        OfflineLogic.DoEnhanceCollectionBook(set.namecode);
        for (int bought = 0; bought < 4; bought++) OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus());
        Assert.Equal(6, sums);

        static string Progress()
        {
            DBUserProperty player = DBHelper.GetGameData()!.data!;
            // Sorted by key, as the stats may be held in another order after loading. Purchases
            // and stats are looked up at each call, so the second text describes the new session.
            return Json.Write(new object[] { player.mastery_level, player.mastery_point_common, player.list_collection_book, player.rune, UpgradeUtils.Purchases, Stats.hero_main_stat.OrderBy(static stat => stat.Key) });
        }
        string before = Progress();
        session.Restart();
        // After a restart the level and the stats are worked out again from the stored record
        // before the comparison.
        GameDataManager.getInstance().LoadPlayerLevel();
        Stats.LoadAllStat();
        Assert.Equal(before, Progress());
    }

    [Fact]
    public void A_reset_asks_first_costs_rubies_and_returns_exactly_what_its_tree_took()
    {
        Begin(GameFeature.Mastery);
        (Record.ruby, Player.mastery_point_common, Player.mastery_point_promotion) = (150, 18, 1);
        // With nothing spent in the tree there is nothing to return, so the reset is refused and
        // costs no rubies.
        Assert.Equal((0, 150), (OfflineLogic.DoResetMastery(MasteryType.Common).success, Record.ruby));
        OfflineLogic.DoLevelUpMastery(MasteryUtils.NodesOf(MasteryType.Promotion)[0]);
        // Measured with the promotion node raised but the common tree still empty: the value that
        // must come back after the reset.
        double attack = Fighter.m_Dmg;
        // Raises each node until it is refused. Of the 18 points 17 are spent, and the 1 left over
        // is seen below.
        foreach (DBMastery node in MasteryUtils.NodesOf(MasteryType.Common))
            while (OfflineLogic.DoLevelUpMastery(node).success > 0) { }
        Enter(GameFeature.Mastery);

        Touch("Mastery_BtnReset");
        // The message is still open, so neither rubies nor points have moved. Confirming costs 100
        // rubies, returns the 17 points, and leaves the promotion tree as it was.
        Assert.Equal((150, 1), (Record.ruby, Player.mastery_point_common));
        Touch("PopupMessage/btnRight");
        Assert.Equal((50, 18, 1, attack), (Record.ruby, Player.mastery_point_common, Player.GetMasteryLevel("promotion_0"), Fighter.m_Dmg));
        Assert.Contains(KitTests.All<Label>(UIHeader.getInstance()), label => label.Text == "50");

        Touch("Mastery_BtnEnhance");
        // One point has gone into the tree again, so a reset would have something to return. The
        // 50 rubies do not cover it, and nothing is taken.
        Assert.Equal((26, 50, 17), (OfflineLogic.DoResetMastery(MasteryType.Common).error_code, Record.ruby, Player.mastery_point_common));
    }

    [Fact]
    public void The_first_point_leads_from_the_heroes_to_the_tree_and_the_next_back_to_them()
    {
        Begin();
        Enter(GameFeature.HeroLevelup);
        Player.mastery_point_common = 1;
        // Closing the hero popup with a point in hand starts the tutorial, which goes to the tab
        // and then to the button.
        PopupChangeHero.getInstance().Hide();
        Assert.Equal(["TabNameLoadoutMastery", "Mastery_BtnEnhance"], FollowTutorial());
        Assert.Equal((1, true), (Player.GetMasteryLevel("common_0"), GameFeaturesUtils.IsUnlockedFeature(GameFeature.GraveyardQuickMining)));

        // The only point is spent, so this press raises nothing and instead offers the way back to
        // the heroes, where points come from.
        Touch("Mastery_BtnEnhance");
        Touch("btnGoTo");
        Assert.Equal((1, true), (Player.GetMasteryLevel("common_0"), PopupChangeHero.getInstance().IsShown));
    }

    [Fact]
    public void Levels_bring_the_runes_for_all_talents_once_and_each_counts_at_once()
    {
        Begin();
        RaiseHero(9);
        int runes = Player.rune;
        RaiseHero(10);
        RaiseHero(14);
        // Between level 9 and level 14 just one rune is added, so the step from 10 to 14 brings
        // none.
        Assert.Equal(runes + 1, Player.rune);

        RaiseHero(100);
        Record.gold = 1e12;
        // Runs until no next upgrade is left, 102 purchases in all. The pattern reads the name and
        // the status in one step, and the loop ends when either the status or its next upgrade is
        // null.
        for (int bought = 1; OfflineLogic.CheckUpgradeStatus() is { nextUpgrade.upgrade_name: var name } status; bought++)
        {
            // A perk has no number in InBattle, which would throw for its name, so only its
            // success is checked.
            if (name.EndsWith("Perk")) Assert.Equal(1, OfflineLogic.DoUpgrade(status).success);
            else AssertRaises(name, () => OfflineLogic.DoUpgrade(status));
            Assert.Equal(bought, Player.GetGameAchievementPoint("UpgradeTalent"));
        }
        Assert.Equal((102, true, true), (UpgradeUtils.Purchases, UpgradeUtils.HasStartPerk(), UpgradeUtils.HasRerollPerk()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_training_is_paid_once_and_the_header_comes_back(bool isAwaited)
    {
        Begin();
        // Before hero level 2 the tile answers with a message and creates no screen.
        SceneUpgrade.Tile.Click();
        Assert.Null(SceneUpgrade.Existing);
        PopupMessage.HidePopup();
        RaiseHero(2);
        Record.gold = 0;
        SceneUpgrade.Tile.Click();
        Wait(0.5f);

        var train = (Button)SceneUpgrade.Existing!.Find("Talent_BtnUpgrade")!;
        Label price = train.Below<IconText>()!.Label;
        var tooDear = price.Style;
        Record.gold = 1e6;
        // The style of the price must change through this update alone, without reopening the
        // screen.
        UIHeader.getInstance().UpdateUI(); // as after every enemy
        Assert.NotEqual(tooDear, price.Style);
        // Two clicks in a row may buy only once; Purchases is 1 at the end.
        train.Click();
        train.Click();
        Wait(1);
        Panel power = PopupPowerDelicate.getInstance().Below<Panel>()!;
        Assert.Equal((false, false), (UIHeader.getInstance().isShow, power.Active));
        // Closes the screen while the training is still running. The header and the power panel
        // must return all the same, but the result popup is shown only to a player who stayed.
        if (!isAwaited) SceneUpgrade.Existing.Hide();
        for (float waited = 0; !power.Active && waited < 5; waited += 0.1f) Wait(0.1f);
        Assert.Equal((1, true, isAwaited), (UpgradeUtils.Purchases, UIHeader.getInstance().isShow, PopupUpgradeTalent.Existing is { IsShown: true }));
        Assert.True(power.Active && UIHeader.getInstance().IsTouchable);
    }

    [Fact]
    public void Every_set_rises_to_its_lowest_thing_and_counts_at_once()
    {
        Begin();
        DBHelper.GetListDBCollectionBook().ForEach(set => Own(set, 120));
        // Counts the owned items in before the first reading, so that each rise comes from the set
        // and not from its pieces.
        Stats.UpdateAllStat();
        foreach (DBCollectionBook set in DBHelper.GetListDBCollectionBook())
        {
            AssertRaises(set.stat_type, () => OfflineLogic.DoEnhanceCollectionBook(set.namecode));
            // The pieces stand at 120, yet the set stops at 100.
            Assert.Equal(100, Player.GetCollectionBookLevel(set.namecode));
        }
        Assert.False(CollectionBookUtils.CanNotiCollectionBook());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_book_opens_with_its_tutorial_and_reads_the_things_anew_each_time(bool hasWholeSet)
    {
        SamplePlayer.At(1, 2, 3);
        DBCollectionBook set = DBHelper.GetListDBCollectionBook()[1];
        // The levels 5, 7 and 9 let the set rise to 5, its lowest piece. Without the items the
        // tutorial ends at the open book and the level stays 0.
        if (hasWholeSet) Own(set, 5, 7, 9);
        OpenHome();
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.CollectionBook);
        string button = "BtnEnhance_" + set.namecode;
        Assert.Equal(["btnMenu", "btnCollectionBook", .. hasWholeSet ? [button] : Array.Empty<string>()], FollowTutorial());
        Assert.Equal(hasWholeSet ? 5 : 0, Player.GetCollectionBookLevel(set.namecode));

        PopupCollectionBook.getInstance().Hide();
        // Changed while the book is closed, so it has to read the items again when opened. The
        // lowest piece is now 7: the first touch raises the set to 7, and the second is answered
        // with the remark about level 8.
        Own(set, 8, 7);
        Enter(GameFeature.CollectionBook);
        Touch(button);
        Touch(button);
        Assert.Equal((7, "Raise every piece to level 8 first"), (Player.GetCollectionBookLevel(set.namecode), Remark));
    }
}
