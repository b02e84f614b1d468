/*
 * Tests the gloves over a running battle: wearing, enhancing, dismantling, the bonus list, the
 * skill bonus and the tutorial. The constructor gives the player one pair, the mittens, which the
 * tests know by uid. Wear unlocks the feature, opens its page and puts the first pair on. Effects
 * are read from the battle hero's damage or through Probe, which starts a skill just to read its
 * value.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class GlovesTests : DungeonScreenTest
{
    readonly DBPlayerGloves mittens;

    /// <summary>
    /// The pair has two ATK bonuses, 20 and 30, so tests can tell a combined +50% from the single
    /// amounts.
    /// </summary>
    public GlovesTests() => DBHelper.AddNewItem(mittens = GlovesUtils.CreatePlayerGloves(1, ItemRarity.Common, [("ATK", 20), ("HP", 5), ("ATK", 30)])!);

    static double Attack => Battle.hero.m_HeroData.m_Dmg;

    [Fact]
    public void Wearing_enhancing_and_dismantling_change_the_running_battle()
    {
        double bare = Attack;
        Player.gloves_material = 5;
        Wear();
        // The 0.5 is the sum of the ATK bonuses, 20% and 30%. The shares are added before
        // multiplying, which makes 1.95 times the bare attack.
        Assert.Equal(bare * (1 + 0.45 + 0.5), Attack, 3);

        // The enhancement takes 4 of the 5 materials. The 1 left does not pay for another, so the
        // second press changes neither level, material nor attack.
        Press("Gloves_BtnEnhance");
        double enhanced = Attack;
        Assert.True(enhanced > bare * 1.96);
        Press("Gloves_BtnEnhance"); // the thread has run out
        Assert.Equal((1, 1, enhanced), (DBHelper.GetDBPlayerGlovesByUid(mittens.uid)!.enhance_level, Player.gloves_material, Attack));

        Press("Gloves_BtnDismantle");
        // The left button cancels and the right one confirms, so the attack holds here and falls
        // back to the bare value after the second message.
        Press("PopupMessage/btnLeft");
        Assert.Equal(enhanced, Attack);
        Press("Gloves_BtnDismantleAll");
        Press("PopupMessage/btnRight");
        Assert.Equal((bare, 12, ""), (Attack, Player.gloves_material, Player.GetEquippedGlovesUid()));
        Assert.Empty(DBHelper.GetListDBPlayerGloves());
    }

    [Fact]
    public void After_a_spare_pair_is_dismantled_the_worn_one_is_shown()
    {
        DBHelper.AddNewItem(GlovesUtils.CreatePlayerGloves(2, ItemRarity.Rare, [])!);
        Wear();
        Press("BtnSelectGloves1");
        Press("Gloves_BtnDismantle");
        Press("PopupMessage/btnRight");
        Assert.Equal(mittens.uid, Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
        // The same button puts a pair on and takes it off. That it now clears the worn uid proves
        // that the page has returned to the mittens.
        Press("Gloves_BtnEquip");
        Assert.Equal("", Player.GetEquippedGlovesUid());
    }

    [Fact]
    public void What_was_worn_and_enhanced_is_so_after_a_restart()
    {
        Player.gloves_material = 5;
        Wear();
        Press("Gloves_BtnEnhance");
        session.Restart();
        // Fetched after the restart, so the values come from what was stored and not from the old
        // objects.
        DBUserProperty stored = DBHelper.GetGameData()!.data!;
        Assert.Equal((mittens.uid, 1, 1), (stored.GetEquippedGlovesUid(), stored.gloves_material, DBHelper.GetDBPlayerGlovesByUid(mittens.uid)!.enhance_level));
    }

    [Fact]
    public void Bonuses_of_one_stat_are_combined_until_the_switch_is_turned()
    {
        Wear();
        // Combining is on at first: 20 and 30 make +50%. With the switch turned, each bonus has
        // its own line in the order it was created.
        Assert.Equal(["+50%", "+5%"], AmountsIn(PopupGloves.getInstance()));
        Press("combineBonusToggle");
        Assert.Equal(["+20%", "+5%", "+30%"], AmountsIn(PopupGloves.getInstance()));
    }

    [Fact]
    public void What_the_wheel_gave_twice_is_told_as_one_sum()
    {
        PopupChallengeBalrogGloveBonus page = PopupChallengeBalrogGloveBonus.getInstance();
        page.Show(3, [new("a", 10, "ATK", 44), new("b", 10, "HP", 20), new("c", 10, "ATK", 93)], ItemRarity.Rare);
        Wait(0.1f);
        // The ATK amounts 44 and 93 add up to 137 and take the place of the first.
        Assert.Equal(["+137%", "+20%"], AmountsIn(page));
    }

    [Fact]
    public void Who_has_no_gloves_is_led_to_the_Ember_Lord()
    {
        foreach (GameFeature feature in (GameFeature[])[GameFeature.Gloves, GameFeature.DungeonChallengeBalrog]) GameFeaturesUtils.Unlock(feature);
        // Removes the pair from the constructor, so the page offers the way to the dungeon.
        OfflineLogic.DoDismantleAllGloves();
        GameFeaturesUtils.GoToFeature(GameFeature.Gloves);
        Wait(1);
        Press("Gloves_BtnGoTo");
        Press("DungeonChallengeBalrog_BtnPlay");
        Assert.Equal((false, true), (PopupGloves.getInstance().IsShown, PopupChallengeBalrogLobby.Existing!.IsShown));
    }

    [Theory]
    [InlineData("magic_coin", 1.1)]
    [InlineData("axe", 1)]
    public void Only_the_named_skill_hits_harder_and_only_while_the_pair_is_worn(string skill, double times)
    {
        // The first value of the skill's list is the base: worn gloves raise magic_coin to 1.1
        // times that and leave axe alone. Taken off, both give exactly the base.
        SkillModel model = DBHelper.GetSkillModelByNamecode(skill)!;
        Wear();
        Assert.Equal(times, Probe.ValueOf(model) / model.list_value[0], 6);
        Press("Gloves_BtnEquip");
        Assert.Equal(model.list_value[0], Probe.ValueOf(model));
    }

    [Fact]
    public void The_first_pair_opens_the_slot_and_the_tutorial_leads_to_wearing_it()
    {
        // Only the dungeon is unlocked here; the gloves must open by themselves because a pair is
        // already owned.
        GameFeaturesUtils.Unlock(GameFeature.DungeonChallengeBalrog);
        home.CheckNewFeaturesUnlock();
        Follow("Home_BtnLoadout", "Loadout_BtnGloves", "BtnSelectGloves0", "Gloves_BtnEquip");
        Assert.Equal((mittens.uid, true), (Player.GetEquippedGlovesUid(), TutorialMgr.IsTutorialOpened("Gloves")));
    }

    /// <summary>
    /// Keeps the visible labels that begin with a plus sign, in page order, so titles and hidden
    /// rows do not count.
    /// </summary>
    static IEnumerable<string> AmountsIn(Popup page) =>
        KitTests.All<Label>(page.Below<PanelGearBonus>()!).Where(label => label.IsAwake && label.Text.StartsWith('+')).Select(label => label.Text);

    /// <summary>
    /// Expects the first pair not to be worn yet, as the equip button would otherwise take it off.
    /// </summary>
    void Wear()
    {
        GameFeaturesUtils.Unlock(GameFeature.Gloves);
        GameFeaturesUtils.GoToFeature(GameFeature.Gloves);
        Wait(1);
        Press("BtnSelectGloves0");
        Press("Gloves_BtnEquip");
    }

    /// <summary>A cast that only tells what it would hit with.</summary>
    sealed class Probe : SkillActiveController
    {
        public static double ValueOf(SkillModel skill)
        {
            var cast = new Probe();
            // The probe joins the battle's skill holder before it starts, and its value is read
            // right after the start.
            Battle.m_SkillHolder.Add(new Node("probe") { cast });
            cast.StartSkill(skill, Battle.hero, 0);
            return cast.Value;
        }

        protected override IEnumerator<Wait> Act()
        {
            // Ends the cast without a single step, so nothing is hit.
            yield break;
        }
    }
}
