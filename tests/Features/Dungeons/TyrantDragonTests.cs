/*
 * Checks the dragon whose health comes in bars: how a blow runs on from bar to bar, what each end
 * of the fight pays and saves, and how his fire hurts. The constructor replaces the table with
 * three levels before it enters the dungeon, so the battle finds them there, and waits until the
 * dragon is alive. Blows go straight to him through Hit, because the base class keeps the hero's
 * own damage at 0.
 */
namespace Velduran.Tests;

public sealed class TyrantDragonTests : DungeonScreenTest
{
    public TyrantDragonTests()
    {
        DBHelper.ReplaceItems<DBTyrantDragon>([.. Enumerable.Range(1, 3).Select(level =>
            new DBTyrantDragon { id = level, level = level, hp = $"{100 * level}", atk = $"{level}", reward = 10 * level, item_reward = new() { common = level } })]);
        Enter(GameMode.TyrantDragon);
        Until(() => Dragon.IS_ALIVE);
    }

    static EnemyController Dragon => Battle.listAliveEnemy[0];

    /// <summary>
    /// The bars hold 100, 200 and 300. After 290 the second bar has 10 left; 360 takes those 10,
    /// then the 300 of the third, and the last 50 leave 250 in its second filling.
    /// </summary>
    [Theory]
    [InlineData(new[] { 110 }, 2, 190)]
    [InlineData(new[] { 450 }, 3, 150)] // one blow empties two bars
    [InlineData(new[] { 290, 360 }, 3, 250)] // the last bar counts twice
    [InlineData(new[] { 300, 599 }, 3, 1)]
    public void What_is_left_of_a_blow_goes_into_the_next_bar(int[] blows, int level, double hp)
    {
        foreach (int blow in blows) Hit(blow);
        Assert.Equal((level, hp, level, blows.Sum()), (Battle.Mode.Level, Dragon.m_HP, Dragon.m_ATK, ((TyrantDragonBattle)Battle.Mode).total_dmg_boss));
    }

    /// <summary>
    /// With the last bar counted twice he has 100 + 200 + 300 + 300 = 900, so the third case kills
    /// him exactly. 350 reaches the third bar and pays level 2: 2 chests and 20 trait material.
    /// </summary>
    [Theory]
    [InlineData(50, 0, "a time-out at the first bar pays nothing")]
    [InlineData(350, 2, "the bar before the one that was reached pays")]
    [InlineData(900, 3, "a killed dragon leaves his records too")]
    public void Every_end_costs_the_key_and_keeps_the_records(int damage, int chests, string why)
    {
        Hit(damage);
        Until(() => Battle.END_GAME);
        // The saved score must still equal the damage dealt before the end, so this blow may not
        // count.
        if (Battle.listAliveEnemy.Count > 0) Hit(100); // a shot that was still on its way
        var kept = AfterKill.See(session, () => DBHelper.GetGameData()!.data!);
        Assert.True((1, damage, chests, 10 * chests) ==
            (kept.GetDungeonKey(GameMode.TyrantDragon), kept.tyrant_dragon_highest_score, kept.tyrant_dragon_best_chest_reward, kept.trait_material), why);

        if (chests > 0)
        {
            Wait(10);
            Assert.False(IsInStory);
            Press("PopupRewardTyrantDragon/btnOk");
        }
        Until(() => IsInStory);
        if (chests == 3)
        {
            Wait(1);
            stage.Interface.GoBack();
        }
        UntilShown<PopupDungeonEntry>();
        Assert.Equal(10 * chests, Player.trait_material);
    }

    [Fact]
    public void He_breathes_fire_within_ten_seconds_and_goes_on()
    {
        Until(() => Battle.hero.m_OriginDamReceive > 0);
        Assert.InRange(Battle.m_BossTime - Battle.m_CurrentBossTime, 2, 10);
        double first = Battle.hero.m_OriginDamReceive, start = stage.Clock.Now;
        // Ten more equal portions in 5.2 seconds make eleven in all, which fits one each half
        // second.
        Until(() => stage.Clock.Now > start + 5.2);
        Assert.Equal(11 * first, Battle.hero.m_OriginDamReceive, precision: 3);
    }

    static void Hit(double damage) => Dragon.DoHitted(new() { m_Dam = damage, m_InstanceID = InGameManager.getInstance().GenDamInstanceID() });
}
