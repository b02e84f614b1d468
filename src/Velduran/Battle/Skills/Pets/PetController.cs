/*
 * Fights beside a hero from a node that holds the pet's figure, speech bubble and shadow;
 * PetBattleManager.Bring hangs it under the hero's node. PhysicsStep runs the cooldown down and
 * calls DoAttack, which plays the clip and lets Shoot follow at the drawn moment; SpawnBullet then
 * fires at the hero's target. Casts of the hero's skills take a second way, through
 * ApplyRelicMagicBox. Both ways end in Fire, which arms a pooled bullet, while EveryFrame only
 * keeps the walking clip in step with the hero.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A pet at the hero's side: it goes where he goes and shoots at whom he fights, at its own pace.</summary>
sealed class PetController : Component
{
    const int Moving = 0, Striking = 1;
    const float Size = 0.95f, Speed = 8, SecondShotAfter = 0.2f, WordsAboveHead = 0.3f;

    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
    readonly Pool bullets = new Missile("effects/star")
    {
        Radius = 0.2f, Size = 0.7f, Spin = -500, Trail = SkillStreams.StarTail, Impact = SkillBursts.GoldPop,
    }.Pool<PetBulletController>(5);
    readonly Pool boxes = new Missile("effects/magic_box")
    {
        Spin = -300, Trail = SkillStreams.VioletTail, Impact = SkillBursts.VioletPop,
    }.Pool<PetBulletController>(1);
    readonly Figure figure;

    /// <summary>Seconds of its drawn attack until it lets go of its shot.</summary>
    readonly float aims;

    readonly Vector2 firePoint;

    /// <summary>
    /// Starts at 0, so the first enemy is attacked at once; without one it goes on falling below 0.
    /// </summary>
    float m_CurrentAtkCooldown;
    bool isRunning;

    /// <summary>
    /// The order matters: the bubble reads the figure, firePoint needs aims, and Node can be placed
    /// only once the new node holds this component.
    /// </summary>
    public PetController(PetModel model, HeroController hero, Vector2 place)
    {
        (m_PetModel, m_Hero) = (model, hero);
        figure = new($"pets/{model.m_NameCode}") { Layer = BattleLayer.Fighters, Order = BattleLayer.OrderAt(hero.Node.Position.Y + place.Y) };
        m_BubbleChat = new(hero.m_TowardDirect) { Height = figure.Skeleton.PointOf("bar").Y + WordsAboveHead };
        aims = figure.Skeleton.Anatomy.SecondsTo("atk", clip: "atk");
        firePoint = figure.Skeleton.Anatomy.PointIn("atk", aims, "fire");
        _ = new Node(model.m_NameCode.ToString()) { this, figure, m_BubbleChat, new Shadow(0.6f) };
        // Places are given for a hero who looks right; for one who looks left, -1.05 becomes 1.05.
        Node.Position = place * new Vector2((int)hero.m_TowardDirect, 1);
        Node.Scale = new(Size * (int)hero.m_TowardDirect, Size);
    }

    public HeroController m_Hero { get; }

    public PetModel m_PetModel { get; }

    public CharacterBubbleChat m_BubbleChat { get; }

    /// <summary>Grows with the hero, also in the middle of a battle.</summary>
    public double m_Atk => m_Hero.m_HeroData.m_Dmg * m_Hero.Perks.DamageFactor * m_PetModel.m_AtkRatio;

    protected override void Created()
    {
        // EveryFrame plays a clip only on a change, so the first one, matching isRunning = false,
        // must start here.
        figure.Skeleton.Play(Moving, "idle", loops: true);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_SKILL_START, ApplyRelicMagicBox);
    }

    protected override void PhysicsStep()
    {
        if (!m_Hero.IS_ALIVE) return;
        m_CurrentAtkCooldown -= Clock.StepLength;
        if (m_CurrentAtkCooldown <= 0 && m_Hero.m_CurrentTarget is EnemyController) DoAttack();
    }

    protected override void EveryFrame()
    {
        if (isRunning == m_Hero.IS_MOVING) return;
        isRunning = !isRunning;
        figure.Skeleton.Play(Moving, isRunning ? "run" : "idle", loops: true);
    }

    /// <summary>
    /// Seconds between attacks: an m_ASPD of 2 with a haste of 1.25 gives 1 / 2 / 1.25 = 0.4. A
    /// haste of 0 or less counts as 1, which keeps the division sound.
    /// </summary>
    float AtkCooldown
    {
        get
        {
            double haste = m_Hero.HasPlayersStats ? stats.pet_ASPD_total.value : 1;
            if (haste <= 0) haste = 1;
            if (Is(PetClass.Chicken) && m_Hero.RelicValue(RelicNamecode.blessed_dew) is > 0 and var dew) haste *= dew;
            return (float)(1 / m_PetModel.m_ASPD / haste);
        }
    }

    bool Is(PetClass kind) => m_PetModel.pet_class.Contains(kind);

    /// <summary>A quick pet moves quicker than drawn, or the next attack would begin before this one has let go of its shot.</summary>
    void DoAttack()
    {
        float cooldown = AtkCooldown;
        m_CurrentAtkCooldown = Clock.Anew(m_CurrentAtkCooldown, cooldown);
        // A clip of 1 s with a cooldown of 0.4 s plays at 2.5; a clip shorter than the cooldown
        // keeps its drawn speed.
        float speed = Math.Max(1, figure.Skeleton.Anatomy.DurationOf("atk") / cooldown);
        figure.Skeleton.Play(Striking, "atk", speed: speed);
        if (aims == 0) Shoot();
        else Stage.Timers.After(aims / speed, static pet => ((PetController)pet!).Shoot(), this);
    }

    void Shoot()
    {
        // The timer belongs to the stage, so it can run out when the pet is no longer awake.
        if (!IsAwake) return;
        SpawnBullet();
        ApplyRelicEggSnowflake();
    }

    void ApplyRelicEggSnowflake()
    {
        if (Is(PetClass.Chicken) && m_Hero.RelicLevel(RelicNamecode.egg_snowflake) > 0) StartAfter(SecondShotAfter, SpawnBullet);
    }

    void SpawnBullet()
    {
        // The target is read when the shot leaves, not when the attack began; if it is gone by
        // then, the cooldown is spent without a shot.
        if (m_Hero.m_CurrentTarget is { } target) Fire(bullets, target.m_HitboxCollider.Centre, 1);
    }

    void ApplyRelicMagicBox(IReadOnlyDictionary<string, object>? cast)
    {
        if (SkillActiveController.CasterOf(cast) != m_Hero || !IsAwake || !m_Hero.IS_ALIVE || !Is(PetClass.Cat)) return;
        if (m_Hero.RelicValue(RelicNamecode.magic_box) is not (> 0 and var ratio)) return;
        Fire(boxes, m_Hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? Node.ScenePosition + new Vector2(4, 0), (float)ratio);
    }

    void Fire(Pool pool, Vector2 aim, float ratio)
    {
        Vector2 from = Node.Place.Apply(firePoint);
        // A pooled bullet may still carry values of its last flight, so all four are set before
        // StartMove. The range ends one unit beyond the aim: 5 away gives 6.
        var bullet = pool.Take(from).Get<PetBulletController>()!;
        (bullet.m_Pet, bullet.m_DmgRatio, bullet.m_Speed, bullet.m_Range) = (this, ratio, Speed, Vector2.Distance(from, aim) + 1);
        bullet.StartMove(aim, default, BulletFlyType.Forward);
    }
}
