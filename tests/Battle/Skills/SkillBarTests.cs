/*
 * Tests the bar that holds the hero's equipped skills: when a place may cast, how it passes from
 * using to cooldown to ready, and what reloading it changes. The constructor prepares the player's
 * unlocked places and equipped skills first and adds the bar last, so that the bar starts with
 * them. Started skills are noted in casts through the start event, as place and name.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SkillBarTests : Battlefield
{
    readonly DBUserProperty player;
    readonly SkillController bar;
    readonly List<string> casts = [];

    public SkillBarTests()
    {
        player = OfflineMgr.InitData("").data!;
        // Places count from 0. The third feature is left out, so place 2 holds the axe but stays
        // locked, while place 3 is open and empty.
        foreach (GameFeature feature in new[] { GameFeature.SummonSkill, GameFeature.Skill2, GameFeature.Skill4 }) player.SetUnlockedFeature(feature);
        player.equiped_skill = new() { [0] = "piercing_arrow", [1] = "meteorite", [2] = "axe" };
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_SKILL_START, news => casts.Add($"{news!["skill_index"]} {news["name_code"]}"));
        Stage.Scene.Add(new Node("bar") { (bar = new()) });
    }

    EquippedSkill Arrow => bar.m_ListSkill[0];

    [Fact]
    public void Skills_cast_themselves_when_the_hero_stands_before_someone()
    {
        bar.SetAutoSkill(true);
        Play(0.5f);
        Assert.Empty(casts);

        Send(Hero.Node.Position.X + 3, hp: 1e9, EnemyAttackType.None);
        Play(0.1f);
        Assert.Equal(["0 piercing_arrow", "1 meteorite"], casts);
    }

    [Fact]
    public void A_tap_casts_on_the_way_but_not_a_locked_empty_or_resting_place()
    {
        Play(0.1f);
        // Of the four taps the first one casts. The second finds place 0 busy, the third a locked
        // place and the fourth an empty one.
        foreach (int slot in new[] { 0, 0, 2, 3 }) bar.ActiveSkill(slot);
        Assert.Equal(["0 piercing_arrow"], casts);
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(0.25, 3.75)]
    [InlineData(1, 0)]
    public void After_its_time_a_skill_rests(double shorter, float rest)
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        // The arrow lasts about 0.5 seconds and rests for 5, shortened by this share: 5 * (1 -
        // 0.25) = 3.75. The checks stand just before and just after each change, at 0.48, rest +
        // 0.46 and rest + 0.52 seconds. With a rest of 0 the second Play gets a negative time, and
        // the skill must still be in use.
        stats.hero_main_stat[HeroMainStat.SkillCooldown] = shorter;
        bar.ActiveSkill(0);
        Play(0.48f);
        Assert.True(bar.IsUsingSkill(0));
        Play(rest - 0.02f);
        Assert.Equal(rest == 0 ? SkillState.Using : SkillState.Cooldown, Arrow.m_CurrentSkillState);
        Play(0.06f);
        Assert.Equal(SkillState.Ready, Arrow.m_CurrentSkillState);
    }

    [Fact]
    public void A_risen_skill_goes_on_and_another_one_starts_afresh()
    {
        bar.ActiveSkill(0);
        // Two seconds lie beyond the arrow's time but within its rest, so the new level must
        // arrive without ending the cooldown. Another skill in the same place does not inherit it.
        Play(2);
        player.SetSkillLevel("piercing_arrow", 5);
        bar.UpdateSkillSlot(0);
        Assert.Equal((SkillState.Cooldown, 5), (Arrow.m_CurrentSkillState, Arrow.m_SkillModel!.m_Level));

        player.equiped_skill[0] = "burn";
        bar.LoadAllEquippedSkill();
        Assert.True(Arrow.CanCast);
    }

    [Fact]
    public void A_cleared_battle_finds_every_skill_ready()
    {
        player.equiped_skill[0] = "bat_army";
        bar.UpdateSkillSlot(0);
        EnemyController enemy = Send(3, hp: 1e9, EnemyAttackType.None);
        Play(0.1f);
        bar.ActiveSkill(0);
        ((IBattleListener)bar).BattleCleared();
        // Read after the battle is cleared, with no time between, so any later loss would come
        // from bats that were not called back.
        double left = enemy.m_HP;
        Hero.Node.Destroy();
        Play(2);
        Assert.True(Arrow.CanCast);
        Assert.Equal(left, enemy.m_HP);
    }

    [Fact]
    public void A_skill_that_is_taken_away_while_it_lasts_ends()
    {
        player.equiped_skill[0] = "fury";
        bar.UpdateSkillSlot(0);
        bar.ActiveSkill(0);
        // An empty set of skills clears the places. No time is played afterwards, so the bonus
        // must be gone as soon as the call returns.
        bar.LoadAllEquippedSkill(new Dictionary<int, string>());
        Assert.Equal(0, GameDataManager.getInstance().m_HeroMainStat.ASPD_skill_fury.value);
    }

    [Fact]
    public void The_warriors_mask_gives_time_for_one_or_two_more_axes()
    {
        player.equiped_skill[1] = "axe";
        player.SetEquippedRelic(0, "warrior_mask");
        bar.UpdateSkillSlot(1);
        LetOthersFight();
        EnemyController enemy = Send(3, hp: 1e9, EnemyAttackType.None);
        Play(1);
        double before = enemy.m_HP;
        bar.ActiveSkill(1);
        // The mask adds 0.8 seconds to the axe's 4.6. An axe deals 50 and a plain cast throws 11,
        // so 12 or 13 hits are the one or two more.
        Assert.Equal(4.6f + 0.8f, bar.m_ListSkill[1].SecondsLeft, 1e-4);
        Play(7);
        Assert.Contains(Math.Round(before - enemy.m_HP), new double[] { 12 * 50, 13 * 50 });
    }
}
