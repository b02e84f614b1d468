using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class FightTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly Stage stage = GameSession.Current.Stage;
    readonly InGameManager game = InGameManager.getInstance();
    readonly HeroController hero;

    public FightTests()
    {
        hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1000, m_Dmg = 100 });
        game.m_Hero = hero;
        stage.Scene.Add(hero.Node);
    }

    public void Dispose() => session.Dispose();

    EnemyController Enemy(float x, double hp = 250, EnemyAttackType attack = EnemyAttackType.Melee, EnemyRank rank = EnemyRank.Mob) =>
        GamePrefabManager.getInstance().SpawnEnemy(
            new() { m_EnemyNameCode = EnemyNameCode.orc1, m_HP = hp, m_ATK = 40, m_EnemyAtkType = attack, m_EnemyRank = rank, m_CoolDownATK = 2 },
            new(x, 0));

    void Play(float seconds)
    {
        for (int steps = (int)MathF.Round(seconds / Clock.StepLength); steps > 0; steps--) stage.Advance(Clock.StepLength);
    }

    DamModel Hit(double dam, int? id = null) => new() { m_Dam = dam, m_InstanceID = id ?? game.GenDamInstanceID() };

    [Theory]
    [InlineData(4.001f, false, "a hair further than the hero reaches")]
    [InlineData(4f, false, "exactly at range")]
    [InlineData(3.999f, true, "a hair closer")]
    public void The_hero_aims_at_what_is_closer_than_his_range(float distance, bool isTarget, string why)
    {
        EnemyController enemy = Enemy(distance);
        game.STAND_STILL = true;
        Play(0.02f);
        Assert.True(hero.m_CurrentTarget == (isTarget ? enemy : null), why);
    }

    [Fact]
    public void The_hero_walks_until_someone_is_in_range_then_shoots_until_he_falls_and_walks_on()
    {
        EnemyController enemy = Enemy(7, hp: 150);
        Play(0.5f);
        Assert.True(hero.IS_MOVING);
        Play(1);
        Assert.False(hero.IS_MOVING);
        Assert.Same(enemy, hero.m_CurrentTarget);
        Play(2.5f);
        Assert.False(enemy.IS_ALIVE);
        Assert.True(hero.IS_MOVING);
    }
}
