/*
 * Checks relics from the summoning through levels and descriptions to their effect on the hero's
 * numbers. Begin prepares the player, the owned relics and the home scene, and Enter then goes on
 * to the relic screen for tests that tap there. Others call OfflineLogic and RelicUtils directly
 * and read the outcome from the player's record or from the numbers table. That table reads the
 * running battle and the main stats, so a scene must be open before it is asked.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class RelicTests : CastleScreenTest
{
    /// <summary>
    /// Holds functions and not values, so that each reading goes to the hero and the stats of that
    /// moment, also after a restart has replaced them. The keys are the stat names given in the
    /// theory's rows.
    /// </summary>
    static readonly Dictionary<string, Func<double>> numbers = new()
    {
        ["ATK"] = () => InGameBase.instance!.m_Hero!.m_HeroDataCurrent.m_Dmg,
        ["HP"] = () => InGameBase.instance!.m_Hero!.m_HeroDataCurrent.m_MaxHP,
        ["CritDmg"] = () => InGameBase.instance!.m_Hero!.m_HeroDataCurrent.m_CritDmg,
        ["PetDmg"] = () => Stats.GetHeroMainStat(HeroMainStat.PetDmg),
        ["SkillCooldown"] = () => Stats.GetHeroMainStat(HeroMainStat.SkillCooldown),
    };

    static HeroMainStatModel Stats => GameDataManager.getInstance().m_HeroMainStat;

    static RelicModel Model(string relic) => RelicUtils.GetRelicModel(relic)!;

    /// <summary>
    /// Fails at once when the relic is refused, so a later comparison of numbers can't mislead.
    /// </summary>
    static void Wear(string relic) => Assert.Equal(1, OfflineLogic.DoEquipRelic(Model(relic).Config.relic_class, relic).success);

    /// <summary>
    /// The order of the owned relics matters: TryAdd leaves a class alone once it has a relic, so
    /// the first one named for a class is worn and the later ones are merely owned. Each starts at
    /// level 1. The record is filled before the home scene opens, so that the hero starts with it.
    /// </summary>
    void Begin(double material, params string[] owned)
    {
        SamplePlayer.At(1, 3, 5, GameFeature.Relic, GameFeature.FallenWarrior);
        Player.relic_material = material;
        foreach (string relic in owned)
        {
            Player.SetRelicLevel(relic, 1);
            Player.GetCurrentRelicLoadout()!.equipped_relic.TryAdd(Model(relic).Config.relic_class, relic);
        }
        OpenHome();
    }

    void Enter()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.Relic);
        Wait(0.6f);
    }

    [Theory]
    [InlineData("metamorphic_crystal", "magic_box", "PetDmg")]
    [InlineData("healing_book", "fire_book", "HP")]
    [InlineData("time_statue", "coin_statue", "SkillCooldown")]
    [InlineData("spirit_necklace", "shield_necklace", "HP")]
    [InlineData("crimson_necklace", "shield_necklace", "ATK")]
    [InlineData("dark_dragon_scale", "ice_dragon_scale", "HP")]
    [InlineData("elder_dragon_scale", "ice_dragon_scale", "ATK")]
    [InlineData("fire_dragon_scale", "ice_dragon_scale", "CritDmg")]
    public void A_stat_relic_counts_at_once_and_only_while_it_is_worn(string relic, string other, string stat)
    {
        // The other relic is named first and therefore worn. The one under test is already owned
        // but off, so the plain number also shows that owning alone adds nothing to it.
        Begin(0, other, relic);
        double plain = numbers[stat]();
        Wear(relic);
        double raised = numbers[stat]();
        Assert.True(raised > plain);

        // The relic is not put on again after the restart: the same raised number can only come
        // from what was stored. The scene is opened and advanced by hand so that there is a hero
        // to read from.
        session.Restart();
        GameSession.Current.Stage.Open(new SceneHome());
        GameSession.Current.Stage.Advance(0.1f);
        Assert.Equal(raised, numbers[stat]());
        Wear(other);
        // Exact equality, not just a lower number: changing back must leave no rest of the bonus
        // behind.
        Assert.Equal(plain, numbers[stat]());
    }

    [Theory]
    [InlineData(0, "demons_mask", "it is not owned")]
    [InlineData(1, "warrior_mask", "it is of another class")]
    [InlineData(0, "paper_bag", "there is none")]
    public void Only_an_owned_relic_goes_on_the_pedestal_of_its_class(int relic_class, string relic, string why)
    {
        // Both masks are owned and share a class, so the priest's is worn and the warrior's is
        // not. The second row can thus fail only for the wrong class number, and the refusals must
        // leave the priest's mask where it is.
        Begin(0, "priest_mask", "warrior_mask");
        Assert.True(OfflineLogic.DoEquipRelic(relic_class, relic).success == 0, why);
        Assert.Equal(["priest_mask"], Player.GetCurrentRelicLoadout()!.equipped_relic.Values);
    }

    [Fact]
    public void All_relics_are_summoned_class_by_class_and_each_says_what_it_does()
    {
        // The player gets exactly the sum of all unlock costs, so the loop has to end with nothing
        // left over and no relic missing.
        Begin(DBHelper.GetListDBRelic().Sum(row => AbbrevationUtils.StringToNumber(row.unlock_cost.cost)));
        List<RelicModel> found = [];
        while (RelicUtils.CanSummonRelic()) found.Add(Model(OfflineLogic.DoSummonRelic().namecode));

        // Only the table is sorted here. The found relics stay in the order of summoning, so the
        // check fails if a class is begun before the one ahead of it is complete.
        Assert.Equal(DBHelper.GetListDBRelic().Select(row => (RelicClass)row.relic_class).Order(), found.Select(relic => relic.relic_class));
        // The first relic found of each class must have been put on by itself, and the later ones
        // must not push it off.
        Assert.Equal(found.DistinctBy(relic => relic.relic_class), found.Where(relic => relic.IsWorn));
        // The material is read first, then one more summon is tried, which has to report that all
        // are owned.
        Assert.Equal((0, ErrorCode.RELIC_ALL_OWNED), (Player.relic_material, OfflineLogic.DoSummonRelic().error_code));
        Assert.All(found, relic => Assert.DoesNotContain("{", RelicUtils.GetRelicDesc(relic)));
    }

    /// <summary>
    /// Level 500 lies beyond the limit and shows where the effect stops: the healing book reads 26%
    /// at level 11 and 80% at 500. The level is set on a copy made by "with", so nothing is stored.
    /// </summary>
    [Theory]
    [InlineData("healing_book", 11, "Health +26%.")]
    [InlineData("healing_book", 500, "Health +80%.")]
    [InlineData("amber_stone", 2, "Drops a Meteorite every 11.95 s.")]
    [InlineData("amber_stone", 500, "Drops a Meteorite every 6.00 s.")]
    [InlineData("sage_book", 1, "Emperor's Gaze lasts 1.00 s longer, with 0.20 times its damage on top.")]
    public void The_description_follows_the_level_up_to_its_limit(string relic, int level, string words) =>
        Assert.Equal(words, RelicUtils.GetRelicDesc(Model(relic) with { level = level }));

    [Fact]
    public void Ten_shards_open_the_shrine_and_the_hand_leads_to_the_first_relic()
    {
        SamplePlayer.At(1, 3, 5, GameFeature.FallenWarrior);
        OpenHome();
        double attack = numbers["ATK"]();
        // Ten is exactly the price of the first summon, which is why the material is back at 0
        // after the tutorial.
        Player.relic_material = 10;
        Assert.Equal(["Home_BtnLoadout", "TabNameLoadoutRelic", "Relic_BtnSummon", "RelicSummon_BtnOk", "RelicSlotMask"], FollowTutorial());
        Assert.Equal((0, 1), (Player.relic_material, Player.list_owned_relic.Count));
        // The first relic has to add about a tenth to the attack; the factor stays just under 1.1
        // to leave room for rounding.
        Assert.True(numbers["ATK"]() > attack * 1.0999);
    }

    [Fact]
    public void More_taps_while_the_gate_flares_neither_summon_nor_close_what_has_come()
    {
        Begin(1000);
        Enter();
        // The short wait lets the second touch fall into the running summon. A single summon is
        // paid: 1000 - 10 = 990.
        Touch("Relic_BtnSummon", thenWait: 0.1f);
        Touch("Relic_BtnSummon");
        KeepTapping(Vector2.One, 0.3f, every: 0.1f);
        Assert.Equal((990, true), (Player.relic_material, PopupRelicSummon.getInstance().IsShown));
        Touch("RelicSummon_BtnOk");
        Touch("Relic_BtnSummon");
        // The second relic costs 20, so 990 becomes 970. This also shows that the button works
        // again once the first relic was confirmed.
        Assert.Equal(970, Player.relic_material);
    }

    [Fact]
    public void A_second_tap_after_the_last_shards_are_spent_offers_none()
    {
        Begin(10);
        Enter();
        Touch("Relic_BtnSummon", thenWait: 0.1f);
        // The ten shards are already spent, so a tap that got through would open the offer for
        // missing material. A count of one shown popup proves that only the summon is there.
        Touch("Relic_BtnSummon");
        Assert.Equal((true, 1), (PopupRelicSummon.getInstance().IsShown, PopupManager.getInstance().m_PopupShowCount));
    }

    [Fact]
    public void Who_lacks_material_is_led_to_the_fallen_warrior()
    {
        // One less than the ten that the first summon costs, so neither the notice nor the summon
        // may come, and the 9 must remain untouched.
        Begin(9);
        Assert.False(RelicUtils.ShouldShowNotiRelic());
        Enter();
        Touch("Relic_BtnSummon");
        Assert.Equal((Written.Of("Loadout/not_enough_material"), 9), (Remark, Player.relic_material));
        Touch("btnGoTo");
        Assert.Equal(HomeSubScreen.Dungeon, SceneHome.instance!.panelBottom.Current);
    }

    /// <summary>
    /// In the first row 17 of the 20 are spent on three levels, from 1 to 4, and the 3 left don't
    /// pay for another. In the second, two levels cost 262,773 of the million, and the button stops
    /// at 100 although much is left.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 4, 3, "until the material runs out")]
    [InlineData(98, 1e6, 100, 737_227, "until the highest level")]
    public void A_held_button_raises_the_chosen_relic(int level, double material, int reached, double left, string why)
    {
        string last = RelicUtils.GetRelicModels(RelicClass.Mask)[^1].namecode;
        // The priest's mask is named first and so is worn, while the last mask is only owned.
        // Begin gives both level 1, so the level of the row has to be set afterwards.
        Begin(material, "priest_mask", last);
        Player.SetRelicLevel(last, level);
        Enter();
        Touch("RelicSlotMask");
        // The slot opens on the worn mask, and one step back has to arrive at the last one. This
        // shows that the button raises the relic on display and not the one worn.
        Touch("RelicDetail_BtnPrev");
        UiNode button = TutorialTarget.Find("RelicDetail_BtnEnhance")!;
        Vector2 place = button.Place.Apply(button.Size / 2);
        // The finger is reported as down once a frame, 100 times 0.02 s, which makes a hold of two
        // seconds. The place was worked out before, so the finger stays put whatever the screen
        // does.
        for (int frame = 0; frame < 100; frame++)
        {
            Finger.See(place, isDown: true);
            Wait(0.02f);
        }
        Finger.See(place, isDown: false);
        Wait(0.5f);
        // The reason stands on both sides so that a failure shows which case it was. The next
        // check makes sure that a hold which uses up the material ends quietly, without the popup
        // for missing material.
        Assert.Equal((reached, left, why), (Player.GetRelicLevel(last), Player.relic_material, why));
        Assert.Null(PopupNotEnoughResource2.Existing);

        // Until here the relic was raised without being worn; putting it on must bring the level
        // it has reached.
        Touch("RelicDetail_BtnEquip");
        Assert.Equal(reached, RelicUtils.WornLevel(Enum.Parse<RelicNamecode>(last)));
    }
}
