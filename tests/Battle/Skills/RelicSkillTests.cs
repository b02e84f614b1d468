/*
 * Checks what worn relics do in a running battle: the skills they cast, the pets and skills they
 * help, and the stats they raise. The constructor loads the offline player and puts one relic
 * controller into the scene. Tests then change the relic with Wear, bring a target with Face, and
 * let game time pass. Results are read as health lost by the current enemy, as casts still in use,
 * or as hero stats. Wear and Face may come in either order, but DamageWithin needs an enemy from
 * an earlier Face.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The hero stands before someone who cannot fall, and never shoots himself: all damage is that of skills and pets.</summary>
public sealed class RelicSkillTests : Battlefield
{
    readonly DBUserProperty player;
    readonly RelicSkillController relics;
    EnemyController enemy = null!;

    public RelicSkillTests()
    {
        player = OfflineMgr.InitData("").data!;
        Stage.Scene.Add(new Node("relics") { (relics = new()) });
        LetOthersFight();
    }

    static HeroMainStatModel Stats => GameDataManager.getInstance().m_HeroMainStat;

    /// <summary>
    /// Counts the instances of a skill that its pool has handed out and not yet got back, so 0
    /// means that no cast is still running.
    /// </summary>
    static int Casts(SkillNameCode skill) => SkillUtils.GetSkillPrefByNamecode(skill)!.InUse.Count;

    /// <summary>In place of whatever was worn. The hero's own stats stay as the field has given them.</summary>
    void Wear(string relic, int level = 1)
    {
        // The level and the slot are written before the notification, so that whoever reloads on
        // it finds both values in place.
        player.SetRelicLevel(relic, level);
        player.SetEquippedRelic(0, relic);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_RELIC);
    }

    void Face()
    {
        // Replaces the enemy field, so later damage is measured on the newest enemy. With 1e9
        // health it outlives long tests, and it does not attack.
        enemy = Send(Hero.Node.Position.X + 3.5f, hp: 1e9, EnemyAttackType.None);
        Play(1.5f);
    }

    double DamageWithin(float seconds)
    {
        double before = enemy.m_HP;
        Play(seconds);
        return before - enemy.m_HP;
    }

    [Theory]
    [InlineData("bonded_mask")]
    [InlineData("demons_mask")]
    [InlineData("thundercaller_stick")]
    [InlineData("amber_stone")]
    [InlineData("summoning_book")]
    [InlineData("ice_dragon_scale")]
    public void A_relic_casts_while_it_is_worn(string relic)
    {
        // Taking the relic off is tested by wearing another one that deals no damage. The 8
        // seconds let a cast that has already begun run out before the 25 quiet seconds are
        // measured.
        Face();
        Wear(relic);
        Assert.True(DamageWithin(6) > 0);
        Wear("coin_statue");
        Play(8);
        Assert.Equal(0, DamageWithin(25));
    }

    [Fact]
    public void The_amber_stone_waits_for_a_target_keeps_its_interval_and_leaves_nothing_behind()
    {
        // Finished casts are counted by their stop event. Without an enemy 30 seconds bring none.
        // With one, Face and Play make 3596.5 seconds, and 359 or 360 casts mean an interval of
        // about ten seconds. The empty pool at the end shows that the casts were given back.
        int ended = 0;
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_SKILL_STOP, _ => ended++);
        Wear("amber_stone", level: 41);
        Play(30);
        Assert.Equal(0, ended);

        Face();
        Play(3595);
        Assert.InRange(ended, 359, 360);
        Assert.Equal(0, Casts(SkillNameCode.meteorite));
    }

    [Fact]
    public void A_relics_cast_is_a_skill_hit_as_strong_as_the_players_skill()
    {
        // The hero deals 100, and a skill bonus of 1 doubles that. The expected value takes the
        // meteorite at level 20, so the relic's cast must use the player's skill level and not its
        // own. Five seconds must hold exactly one cast.
        Face();
        Hero.UpdateHeroMainStat(HeroMainStat.SkillDmg, 1);
        player.SetSkillLevel("meteorite", 20);
        Wear("amber_stone");
        Assert.Equal(100 * 2 * DBHelper.GetSkillModelByNamecode("meteorite")!.list_value[0], DamageWithin(5), 0.01);
    }

    [Fact]
    public void Skills_cast_in_one_step_bring_one_bolt_and_the_bars_lightning_keeps_four()
    {
        double bolt = 100 * DBHelper.GetSkillModelByNamecode("lightning_strike")!.list_value[0];
        Face();
        Wear("thundercaller_stick");
        Play(3);
        // The three starts are posted without any time between them, so they fall into one step
        // and may bring one bolt together.
        for (int slot = 0; slot < 3; slot++) IngameNotificationCenter.PostNotification(GameEvent.EVENT_SKILL_START, SkillActiveController.News(SkillNameCode.axe, slot, Hero));
        Assert.Equal(bolt, DamageWithin(3), 0.01);

        var place = new EquippedSkill(0);
        place.SetSkill(DBHelper.GetSkillModelByNamecode("lightning_strike"));
        double before = enemy.m_HP;
        place.StartSkill(Hero);
        Play(3);
        // Four bolts belong to the lightning skill itself, and the fifth is the relic's answer to
        // that cast.
        Assert.Equal(5 * bolt, before - enemy.m_HP, 0.01);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_swarm_stays_and_follows_to_the_next_enemies(bool isNewBattle)
    {
        Wear("summoning_book");
        Face();
        Play(60);
        Assert.True(DamageWithin(1) > 0);

        // The hit of 1e10 exceeds the enemy's 1e9 health. The listener is then told by hand that
        // the battle or the subwave is over, and both ways must end the same: no swarm in use
        // while nobody is there, and a single one for the next enemy.
        enemy.DoHittedByEnemies(Hit(1e10));
        if (isNewBattle) ((IBattleListener)relics).BattleCleared();
        else ((IBattleListener)relics).SubwaveBeaten();
        Play(5);
        Assert.Equal(0, Casts(SkillNameCode.bat_army));
        Face();
        Assert.True(DamageWithin(1) > 0);
        Assert.Equal(1, Casts(SkillNameCode.bat_army));
    }

    [Fact]
    public void The_statue_charges_once_and_then_holds_its_level_until_it_is_taken_off()
    {
        Face();
        Wear("energy_statue");
        // The charge takes about 8 seconds: nothing at 7.9, the full bonus at 8.2. A cleared
        // battle in between must not reset it.
        Play(7.9f);
        Assert.Equal(0, Stats.ASPD_relic_energy_statue.value);
        Play(0.3f);
        ((IBattleListener)relics).BattleCleared();
        Assert.Equal(1.15, Hero.m_HeroDataCurrent.m_ASPD, 1e-4);
        // A second hero takes the first one's place in the manager, far off at 50, to show that
        // the statue goes to the current hero. The first one is put back before his attack speed
        // is read again.
        HeroController next = InGameManager.getInstance().m_Hero = new(Hero.m_HeroData);
        next.Node.Position = new(50, 0);
        Play(0.1f);
        Assert.Equal(50, Stage.Root.Find("statue")!.ScenePosition.X, tolerance: 2f);
        InGameManager.getInstance().m_Hero = Hero;
        // No time is played after this change, so the higher level must count at once and without
        // a new charge.
        Wear("energy_statue", level: 51);
        Assert.Equal(1.3, Hero.m_HeroDataCurrent.m_ASPD, 1e-4);
        Wear("coin_statue");
        Assert.Equal(1, Hero.m_HeroDataCurrent.m_ASPD, 1e-4);
    }

    [Theory]
    [InlineData("blessed_dew", "white_chicken", "")]
    [InlineData("egg_snowflake", "white_chicken", "")]
    [InlineData("magic_box", "red_cat", "axe")]
    [InlineData("feathers", "fox", "fury")]
    [InlineData("sage_book", "", "emperor_eyes")]
    [InlineData("fire_book", "", "comet_shower")]
    public void A_relic_that_helps_a_pet_or_skill_does_so_while_it_is_worn(string relic, string pet, string skill)
    {
        Face();
        Stats.UpdateStat(HeroMainStat.PetATKSpeed);
        if (pet != "") Hero.Node.Add(new PetController(Strong(DBHelper.GetPetModelByNamecode(pet)!), Hero, new(-1, 0)).Node);
        var place = new EquippedSkill(0);
        place.SetSkill(DBHelper.GetSkillModelByNamecode(skill));

        // Both runs share the same pet, skill and enemy, so their ratio shows the relic's help
        // alone. The upper limit of 10 also fails the test if the plain run deals nothing, because
        // the division then gives infinity or no number.
        double worn = DamageWith(relic);
        Assert.InRange(worn / DamageWith("coin_statue"), 1.25, 10);

        static PetModel Strong(PetModel model)
        {
            model.m_AtkRatio = 100;
            return model;
        }

        double DamageWith(string one)
        {
            Wear(one, level: 100);
            double before = enemy.m_HP;
            for (int round = 0; round < 30; round++)
            {
                if (skill != "") place.StartSkill(Hero);
                Play(5);
                // Ends the skill and its rest, so that the next round can cast again after 5
                // seconds whatever the cooldown is.
                place.ForceResetSkill();
            }
            return before - enemy.m_HP;
        }
    }
}
