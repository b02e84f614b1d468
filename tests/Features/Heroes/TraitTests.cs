/*
 * Plays the drawing of traits on their tab: changing, locking, the automatic change, the question
 * before a good trait is lost, and the synergy. The constructor gives 100 material and lets Draw
 * fix the rank that comes next, so that results are known in advance. Open goes to the tab; from
 * there the tests tap and compare the material left with the ranks in the five slots. A change
 * with nothing locked costs 5, which most of the expected numbers rest on.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class TraitTests : DungeonScreenTest
{
    public TraitTests()
    {
        Player.trait_material = 100;
        Draw(ItemRank.F);
    }

    static double Attack => Battle.hero.m_HeroData.m_Dmg;

    [Fact]
    public void A_change_keeps_what_is_locked_costs_more_for_it_and_survives_a_restart()
    {
        Open();
        // There is no trait in the slot yet, so this tap must not lock it. Slot 1 is still open at
        // the end, which proves it.
        Press("TraitItem1"); // nothing to keep yet
        Press("Trait_BtnChange");
        Press("TraitItem0");
        Press("TraitItem3");
        // From here only rank B is drawn. Slots 0 and 3 are locked and keep their F, the others
        // change, which gives "FBBFB".
        Draw(ItemRank.B);
        Press("Trait_BtnChange");

        session.Restart();
        Assert.Equal("FBBFB", string.Concat(Enumerable.Range(0, 5).Select(slot => TraitUtils.GetEquippedTrait(slot)!.rank)));
        Assert.Equal([1, 2, 4], TraitUtils.OpenSlots);
        // The first change costs 5 and the second, with two slots locked, 15, so 80 are left.
        Assert.Equal(100 - 5 - 15, DBHelper.GetGameData()!.data!.trait_material);
    }

    [Fact]
    public void A_second_tap_during_the_flip_and_a_tap_with_all_locked_cost_nothing()
    {
        Open();
        Tap(home, "Trait_BtnChange");
        // Comes right after the first tap, while the traits still flip, and must be lost: one
        // change is paid, 100 - 5 = 95. With all five locked, neither button may spend anything or
        // start the automatic change.
        Press("Trait_BtnChange");
        for (int slot = 0; slot < 5; slot++) Press($"TraitItem{slot}");
        Press("Trait_BtnChange");
        Press("Trait_BtnAuto");
        Assert.Equal((95, false), (Player.trait_material, IsAutoChanging));
    }

    /// <summary>
    /// All cases start after four changes, at 80. Rank A comes with the next one, which is still
    /// paid, hence 75; stopping or leaving the tab spends nothing more; with no reason to end, it
    /// runs down to 0.
    /// </summary>
    [Theory]
    [InlineData("rank A", 75)]
    [InlineData("no material", 0)]
    [InlineData("stop", 80)]
    [InlineData("other tab", 80)]
    public void The_automatic_change_ends(string why, int left)
    {
        Open();
        Tap(home, "Trait_BtnAuto");
        Until(() => Player.trait_material == 80);
        // While the automatic change runs, locking and changing by hand must have no effect. Five
        // open slots at the end show that the lock didn't take.
        Tap(home, "TraitItem0");
        Tap(home, "Trait_BtnChange");
        if (why == "rank A") Draw(ItemRank.A);
        if (why == "stop") Tap(home, "Trait_BtnStop");
        if (why == "other tab") Tap(home, "TabNameLoadoutHero");
        Wait(6);
        Press("TabNameLoadoutTrait");
        Assert.Equal((left, false, 5), (Player.trait_material, IsAutoChanging, TraitUtils.OpenSlots.Count));
    }

    [Theory]
    [InlineData("Trait_BtnAuto")]
    [InlineData("Trait_BtnChange")]
    public void A_fine_trait_is_changed_only_after_a_question(string button)
    {
        Draw(ItemRank.A);
        Open();
        Press("Trait_BtnChange");
        Draw(ItemRank.F);
        Press(button);
        // The left button declines: the traits of rank A and the 95 that the first change left
        // must stay. The right one agrees, and then all five slots get the F that Draw has set
        // meanwhile.
        Press("PopupMessage/btnLeft");
        Assert.Equal((95, ItemRank.A), (Player.trait_material, TraitUtils.GetEquippedTrait(0)!.rank));

        Press(button);
        Press("PopupMessage/btnRight");
        Until(() => Player.trait_material < 95);
        for (int slot = 0; slot < 5; slot++) Assert.Equal(ItemRank.F, TraitUtils.GetEquippedTrait(slot)!.rank);
    }

    [Fact]
    public void Traits_of_the_highest_rank_light_their_gems_and_add_the_synergy_in_the_running_battle()
    {
        double bare = Attack;
        // With this single row as the whole trait table, all five slots draw the same trait, which
        // makes the expected attack easy to work out.
        DBHelper.SaveConfigs<DBTrait>([new() { id = 1, namecode = "ATK_SSS", trait_type = "ATK", rank = 8, value = 1.5f }]);
        Open();
        Press("Trait_BtnChange");
        Wait(1);
        // The five traits are added up, 1 + 5 * 1.5 = 8.5, and so are the steps of the synergy,
        // which makes 3.5. The two sums are then multiplied: the attack must be 29.75 times the
        // bare one.
        Assert.Equal((1 + 5 * 1.5) * (1 + 0.2 + 0.3 + 0.5 + 1.5), Attack / bare, 6);
        Assert.Equal(5, KitTests.All<Image>(home).Count(image => image.Picture.Name == "traits/synergy_on"));
    }

    [Fact]
    public void Who_lacks_prisms_is_led_to_the_dragon()
    {
        // One less than a change costs, so the tap must spend nothing and offer the way to the
        // dungeon.
        Player.trait_material = 4;
        Open();
        Press("Trait_BtnChange");
        Press("PopupNotEnoughResource2/btnGoTo");
        Assert.Equal((4, HomeSubScreen.Dungeon), (Player.trait_material, home.m_CurHomeSubScreen));
    }

    [Fact]
    public void The_tutorial_leads_to_the_first_traits()
    {
        TutorialMgr.SetTutorialOpened("Trait", false);
        Assert.True(TutorialTrigger.TriggerGameFeatureTut(GameFeature.Trait));
        Follow("Home_BtnLoadout", "TabNameLoadoutTrait", "Trait_BtnChange");
        Wait(1.5f);
        TutorialMgr.NextAction();
        Assert.Equal((5, true), (Player.equipped_trait.Count, TutorialMgr.IsTutorialOpened("Trait")));
    }

    /// <summary>
    /// The stop button can be found only while the automatic change runs, so the state is read from
    /// the screen itself.
    /// </summary>
    static bool IsAutoChanging => TutorialTarget.Find("Trait_BtnStop") != null;

    /// <summary>
    /// Gives the wanted rank the weight 1 and the others 0, joined with bars in the order of the
    /// enum. The old row is left out first, as two rows of one name would make it unclear which one
    /// counts.
    /// </summary>
    static void Draw(ItemRank only) => DBHelper.SaveConfigs<DBGameConfig>(
    [
        .. DBHelper.GetList<DBGameConfig>().Where(row => row.name != "trait_summon_rarity_rate"),
        new() { id = 99_999, name = "trait_summon_rarity_rate", value = string.Join('|', Enum.GetValues<ItemRank>().Select(rank => rank == only ? 1 : 0)) },
    ]);

    void Open()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.Trait);
        Wait(1);
    }
}
