/*
 * Follows the hero's health through damage, death, regeneration, stun, changed stats and
 * protective powers. Hits arrive through Strike or straight through DoHittedByEnemies, and the
 * tests read the current health beside the running totals m_InRoomHPLoss and m_OriginDamReceive.
 * He starts with 1000 health, and ResetHero restores him and clears both totals.
 */
namespace Velduran.Tests;

public sealed class HeroLifeTests : Battlefield
{
    double Health => Hero.m_HeroDataCurrent.m_HP;

    [Theory]
    [InlineData(true, 12.7)]
    [InlineData(false, 12)]
    public void Explosions_take_whole_numbers_blows_take_all(bool byEnemy, double lost)
    {
        Strike(12.7, byEnemy);
        Assert.Equal(1000 - lost, Health, 6);
        // The total keeps the fraction in both cases, even where an explosion took only 12 off the
        // health.
        Assert.Equal(12.7, Hero.m_InRoomHPLoss, 6);
    }

    [Fact]
    public void Less_than_one_point_of_health_is_death()
    {
        int told = 0;
        NotificationCenter.AddObserver(Hero, NotificationKey.OnHeroDie, () => told++);
        // Leaves 0.5 of 1000, which is below one point, so health drops to 0 and the death is
        // announced once.
        Strike(999.5);
        Assert.Equal((0, false, 1), (Health, Hero.IS_ALIVE, told));
        Assert.False(Hero.DoHittedByEnemies(Hit(1)));

        EnemyController victor = Send(3, speed: 1);
        Play(2);
        // With the hero dead the enemy stays where it was, although its speed would have carried
        // it 2 units.
        Assert.Equal(3, victor.Node.Position.X);
        Assert.Null(Hero.m_CurrentTarget);
        Hero.ResetHero();
        Play(0.1f);
        Assert.Equal((1000, 0, 0), (Health, Hero.m_InRoomHPLoss, Hero.m_OriginDamReceive));
        Assert.NotNull(Hero.m_CurrentTarget);
    }

    [Fact]
    public void Health_comes_back_twice_a_second_and_never_above_all()
    {
        (Hero.m_HeroDataCurrent.m_HealthRegen, Hero.m_HeroDataCurrent.m_HealthRegenRatio) = (5, 0.01);
        // Each half second brings 5 + 1% of 1000 = 15. From 960 that makes 990 after one second,
        // and the next two ticks stop at 1000 instead of 1020.
        Strike(40);
        Play(1);
        Assert.Equal(990, Health);
        Play(1);
        Assert.Equal(1000, Health);
    }

    [Fact]
    public void A_stunned_hero_does_nothing_for_a_second_however_often_he_is_stunned()
    {
        Play(0.1f);
        while (Hero.m_InRoomHPLoss == 0) Hero.DoHittedByEnemies(Hit(1) with { m_IsStunned = true });
        float x = Hero.Node.Position.X;
        Play(0.5f);
        // Half a second into the stun, more of them do not prolong it: he stands at 0.9 seconds
        // and walks again by 1.1.
        for (int i = 0; i < 5; i++) Hero.DoHittedByEnemies(Hit(1) with { m_IsStunned = true });
        Play(0.4f);
        Assert.Equal(x, Hero.Node.Position.X);
        Play(0.2f);
        Assert.True(Hero.Node.Position.X > x);
    }

    [Fact]
    public void New_main_stats_reach_the_players_hero_in_the_middle_of_a_fight()
    {
        var stats = new Dictionary<HeroMainStat, double> { [HeroMainStat.ATK] = 250, [HeroMainStat.HP] = 2000 };
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, new Dictionary<string, object> { ["list_update_stat"] = stats });
        // The new maximum does not heal: he keeps 1000 of 2000 until he is reset.
        Assert.Equal((250, 2000, 1000), (Hero.m_HeroDataCurrent.m_Dmg, Hero.m_HeroDataCurrent.m_MaxHP, Health));
        Hero.ResetHero();
        Assert.Equal(2000, Health);
    }

    sealed class Shield : IHeroPower
    {
        public bool Absorbs(in DamModel hit) => hit.m_Dam > 500;
        public double Soften(double dam) => dam / 2;
    }

    [Fact]
    public void Powers_take_or_soften_blows_but_not_explosions()
    {
        Hero.m_Powers.Add(new Shield());
        // An absorbed blow still reports true to the caller but takes no health.
        for (int i = 0; i < 3; i++) Assert.True(Hero.DoHittedByEnemies(Hit(600)));
        Assert.Equal(1000, Health);
        Strike(100);
        Assert.Equal(950, Health);
        // A blow of 100 was halved to 50; an explosion passes by the powers and takes the full
        // 100.
        Strike(100, byEnemy: false);
        Assert.Equal(850, Health);
    }
}
