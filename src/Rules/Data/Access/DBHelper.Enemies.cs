/*
 * Finds the rows of monsters and their weapons and turns them into the models EnemyModel and
 * EnemyGunModel. A lookup by code first gets the row, then a converter copies its values into a
 * new model, so a row that is not found ends as null instead of an exception. Texts that stand for
 * an enum are parsed without regard to case and fall back to None, and numbers that serve as
 * switches count as on above 0.
 */
namespace Velduran;

/// <summary>Monsters and what they shoot with.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBEnemy, string> enemiesByCode = new(row => row.name_code);

    public static List<DBEnemy> GetListDBEnemies() => GetList<DBEnemy>();
    public static DBEnemy? GetDBEnemyByNameCode(string name_code) => enemiesByCode.First(name_code);
    /// <summary>
    /// An unknown code needs no check here, since the conversion answers null for a null row.
    /// </summary>
    public static EnemyModel? GetZombieModelByNameCode(string nameCode) => GetZombieModelFromDBEnemy(GetDBEnemyByNameCode(nameCode));

    public static List<DBEnemyWeapon> GetListDBEnemyWeapon() => GetList<DBEnemyWeapon>();
    public static DBEnemyWeapon? GetDBEnemyWeaponByNameCode(string name_code) => GetItemById<DBEnemyWeapon>(name_code);

    /// <summary>
    /// The check belongs here because ToModel reads from the row at once and takes no null.
    /// </summary>
    public static EnemyGunModel? GetEnemyGunModelByNameCode(string name_code) =>
        GetDBEnemyWeaponByNameCode(name_code) is { } row ? ToModel(row) : null;

    public static List<DBDizozevEnemy> GetListDizozevEnemy() => GetList<DBDizozevEnemy>();

    /// <summary>What a game with the balls pays, by the round that was reached.</summary>
    public static List<DBMiniEventReward> GetListDizozevRewardsForLevel() => GetList<DBMiniEventReward>().FindAll(static row => row.category == "DizozevRoundPoint");

    /// <summary>
    /// A name_code that EnemyNameCode does not have still gives a model with its speed, health and
    /// attack, but with None as its code; whoever tells monsters apart by the enum must reckon with
    /// that.
    /// </summary>
    public static EnemyModel? GetZombieModelFromDBEnemy(DBEnemy? row) => row == null ? null : new()
    {
        m_EnemyNameCode = Enum.TryParse(row.name_code, ignoreCase: true, out EnemyNameCode code) ? code : EnemyNameCode.None,
        m_EnemyAtkType = Enum.TryParse(row.atk_type, ignoreCase: true, out EnemyAttackType attack) ? attack : EnemyAttackType.None,
        move_type = row.move_type,
        m_MoveSpeed = row.move_speed,
        m_HP = row.hp,
        m_ATK = row.atk,
        m_CoolDownATK = row.atk_cd,
        m_EnemyData = row.data,
    };

    /// <summary>
    /// Switches are compared with 0, so 1 and 2 both mean yes, while 0 and negative numbers mean
    /// no. Aim, range, ignore_ground and the prefab come from row.data, the rest from the row
    /// itself.
    /// </summary>
    static EnemyGunModel ToModel(DBEnemyWeapon row) => new()
    {
        m_NameCode = row.name_code,
        m_FireType = Enum.TryParse(row.fire_type, ignoreCase: true, out FireType fire) ? fire : FireType.None,
        m_AimAtPlayer = row.data.aim_at_player > 0,
        m_DefaultAimAngle = row.data.default_aim_angle,
        m_BulletsPerShot = row.bullets_per_shot,
        m_BulletDeltaTime = row.bullet_delta_time,
        m_BulletAngleAccurency = row.bullet_angle_accuracy,
        m_BulletSpeed = row.bullet_speed,
        m_BulletDeltaAngle = row.bullet_delta_angle,
        m_Phase1 = row.phase1,
        m_KnockBack = row.knockback,
        m_BulletAccelerate = row.bullet_accelerate,
        m_BulletGravityScale = row.bullet_gravity_scale,
        m_AngleVelocity = row.angle_velocity,
        m_BoomAtImpact = row.boom_at_impact > 0,
        m_GroundReflect = row.ground_reflect > 0,
        m_Homing = row.homing > 0,
        m_Piercing = row.piercing > 0,
        m_Removable = row.removable > 0,
        m_IgnoreGround = row.data.ignore_ground > 0,
        m_ReflectCount = row.reflect_count,
        m_BatchCount = row.batch_count,
        m_BatchDelay = row.batch_delay,
        m_BeLazer = row.be_lazer > 0,
        m_Range = row.data.range,
        m_BulletPrefab = row.data.bullet_prefab,
    };
}
