using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A hero of 1000 health and 100 damage, alone on an endless plain until a test sends someone.</summary>
public abstract class Battlefield : IDisposable
{
    readonly TemporarySession session = new();

    private protected Battlefield()
    {
        Game.m_Hero = Hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1000, m_Dmg = 100 });
        Stage.Scene.Add(Hero.Node);
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, Fallen.Add);
    }

    private protected Stage Stage { get; } = GameSession.Current.Stage;
    private protected InGameManager Game { get; } = InGameManager.getInstance();
    private protected HeroController Hero { get; }

    /// <summary>As the battle hears of them.</summary>
    private protected List<EnemyController> Fallen { get; } = [];

    public void Dispose() => session.Dispose();

    /// <summary>An orc of 40 attack that strikes every 2 seconds and stays where it is put.</summary>
    private protected static EnemyController Send(float x, double hp = 250, EnemyAttackType attack = EnemyAttackType.Melee,
        EnemyRank rank = EnemyRank.Mob, float speed = 0, float delay = 0)
    {
        var stats = new EnemyModel
        {
            m_EnemyNameCode = EnemyNameCode.orc1, m_HP = hp, m_ATK = 40, m_CoolDownATK = 2, m_MoveSpeed = speed,
            m_EnemyAtkType = attack, m_EnemyRank = rank,
        };
        return GamePrefabManager.getInstance().SpawnEnemy(stats, new(x, 0), delay);
    }

    /// <summary>After one shot the hero leaves the fight to whatever is tested.</summary>
    private protected void LetOthersFight()
    {
        Hero.m_HeroData.m_ASPD = 0.0001f;
        Hero.ResetHero();
    }

    private protected void Play(float seconds) => session.Play(seconds);

    /// <summary>One hit in a hundred misses, so he is struck until one has landed.</summary>
    private protected void Strike(double dam, bool byEnemy = true)
    {
        for (double before = Hero.m_InRoomHPLoss; Hero.m_InRoomHPLoss == before;)
            _ = byEnemy ? Hero.DoHittedByEnemies(Hit(dam)) : Hero.DoHitted(Hit(dam));
    }

    private protected DamModel Hit(double dam) => new() { m_Dam = dam, m_InstanceID = Game.GenDamInstanceID() };

    private protected HeroBulletController Shoot(Vector2 from, Vector2 at, BulletFlyType flyType = BulletFlyType.Forward, float lifeTime = 0)
    {
        var shot = GamePrefabManager.getInstance().GetHeroBullet("Knight").Take(from).Get<HeroBulletController>()!;
        shot.m_Hero = Hero;
        shot.StartMove(at, Vector2.UnitX, flyType, lifeTime);
        return shot;
    }
}
