/*
 * Runs one monster from its drop onto the board to its death, and the shot a gunner sends. Appear
 * and MoveForward set the node's place at once and leave the visible travel to DizozevEnemyLooks.
 * The game controller calls Attack and watches IsAttacking until that routine ends. Hit lowers the
 * health and may start a countdown, which PhysicsStep brings to Die. Monsters and shots come from
 * pools, so Enabled and Disabled clear what an earlier use left behind.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>A monster on the board. Its box is always where it is bound for; only its looks take time to get there.</summary>
sealed class DizozevEnemyController : Component
{
    /// <summary>Balls still bounce off it for 0.2 s after the one that was too much.</summary>
    const int StepsToDie = 10;

    const float LongestBlow = 1.5f, AfterBlow = 0.2f, ShotSpeed = 10;

    readonly DizozevGameController game;
    readonly DBDizozevEnemy dbDizozevEnemy;
    readonly DizozevEnemyLooks looks;
    readonly BoxCollider box;
    Routine? attack;
    int diesIn;

    public DizozevEnemyController(DizozevGameController game, DBDizozevEnemy row)
    {
        (this.game, dbDizozevEnemy) = (game, row);
        (EnemyRank, AttackType) = (Word.Of<EnemyRank>(row.enemy_rank) ?? default, Word.Of<EnemyAttackType>(row.atk_type) ?? default);
        int cells = EnemyRank == EnemyRank.Boss ? 2 : 1;
        // The boss's box is 2 by 2 and raised by 0.5, so its node stands in the middle of the
        // lower row. With the node at y = 3 the box covers 2.5 to 4.5, and IsInLastRow judges by
        // the lower row.
        box = new(cells, cells) { Layer = GameLayer.Enemy, Offset = new(0, (cells - 1) / 2f) };
        looks = new(row, EnemyRank, AttackType, cells);
        _ = new Node(row.name_code) { looks, box, this };
    }

    public EnemyRank EnemyRank { get; }

    public EnemyAttackType AttackType { get; }

    public float Heath { get; private set; }

    public float ATK => dbDizozevEnemy.atk;

    public Vector2 realPosition => Node.Position;

    /// <summary>Gunners from anywhere, the others when they stand before the hero.</summary>
    public bool CanAttack => IsAwake && (AttackType == EnemyAttackType.Gunner || IsInLastRow);

    public bool IsAttacking => attack is { IsRunning: true };

    bool IsInLastRow => DizozevBoard.GetCoordinatesByPosition(realPosition).Row == LastRow;

    DizozevPlayerController Hero => game.playerController;

    public void Appear(Vector2 position)
    {
        Node.Position = position;
        looks.DropIn(isEager: IsInLastRow);
    }

    /// <summary>From the last row the great ones jump back onto the board.</summary>
    public void MoveForward()
    {
        if (!IsInLastRow)
        {
            // One unit down is one row further. The node has to move before StepDown, which
            // reckons its starting point from the new place, and IsInLastRow is then asked again
            // for the new row.
            Node.Position -= Vector2.UnitY;
            looks.StepDown(isEager: IsInLastRow);
        }
        else if (EnemyRank == EnemyRank.Mob) Despawn();
        else MoveRandom();
    }

    /// <summary>A mob has only one attack from the last row, and is gone after it.</summary>
    public void Attack() => attack = Start(Attacking());

    public void Hit(DizozevProjectile projectile)
    {
        float damage = projectile.GetDamage();
        // Only the blow that uses up the health starts the countdown; later ones find Heath at or
        // below 0 and do not prolong it. With 100 health and blows of 60, the second leaves -20
        // and sets 10 steps, and the third changes only the number.
        if (Heath > 0 && damage >= Heath) diesIn = StepsToDie;
        Heath -= damage;
        looks.Flinch();
        UpdateUI();
        Vector2 textDamHolder = box.Centre + box.Size * (new Vector2(0, 0.2f) + Anywhere.Around(0.3f, 0.1f));
        TextDMGEffect.Spawn(textDamHolder, -damage, isCrit: false, is_hero: false, isSkill: false, SignScale * (projectile is DizozevBulletController ? 1.1f : 1.7f));
    }

    /// <summary>The game is over.</summary>
    public void Halt()
    {
        StopRoutines();
        // A monster still counting down stays on the board, so no kill is added once the game has
        // ended.
        diesIn = 0;
    }

    public void Die()
    {
        game.AddMobKills(1);
        if (EnemyRank == EnemyRank.Mob) SoundConfig.getInstance().PlaySoundBallPop();
        else
        {
            SoundConfig.getInstance().PlaySoundBossDie();
            game.ShakeCam(0.2f, 8, 9);
        }
        // Has to come before Despawn, which carries the box off to the death zone.
        GamePrefabManager.getInstance().Burst(EnemyRank == EnemyRank.Mob ? DizozevBursts.Defeat : Sprays.BossDie, box.Centre, size: box.Size.X);
        Despawn();
    }

    public void Despawn()
    {
        game.Board.Remove(this);
        Node.Position = ENEMY_DEATH_ZONE;
        Node.Recycle();
    }

    /// <summary>
    /// A monster taken from the pool again still has the health it died with, so health and
    /// countdown are set here and not in the constructor.
    /// </summary>
    protected override void Enabled()
    {
        (Heath, diesIn) = (dbDizozevEnemy.hp, 0);
        UpdateUI();
    }

    protected override void PhysicsStep()
    {
        // A count of 0 means it is not dying. From 10 the tenth step reaches 0 and calls Die,
        // once.
        if (diesIn > 0 && --diesIn == 0) Die();
    }

    void UpdateUI() => looks.ShowHealth(Math.Max(0, Heath), dbDizozevEnemy.hp);

    /// <summary>
    /// When the board offers no landing place, it drops in again where it already stands.
    /// </summary>
    void MoveRandom() => Appear(game.Board.GetLandingPlaces(EnemyRank) is { Count: > 0 } places ? Dice.Pick(places) : realPosition);

    /// <summary>
    /// Deals the damage when the shot or the blow arrives, not when it starts. Away from the last
    /// row the routine ends there; in it, a mob vanishes for good and a greater one returns to its
    /// block. IsAttacking holds until the end, so the next wave waits for the way back too.
    /// </summary>
    IEnumerator<Wait> Attacking()
    {
        if (AttackType == EnemyAttackType.Gunner)
        {
            looks.Shoot();
            var shot = game.ShotsOf(dbDizozevEnemy.name_code).Take(box.Centre).Get<E_DizozevBulletController>()!;
            bool hasArrived = false;
            shot.StartMove(Hero.Node.Position, ShotSpeed, onHitPlayer: () =>
            {
                hasArrived = true;
                Hero.Hit(ATK);
            });
            yield return Wait.Until(() => hasArrived);
        }
        else if (AttackType == EnemyAttackType.Melee)
        {
            bool hasLanded = false;
            double latest = Clock.Now + LongestBlow;
            looks.Pounce(Hero.Node.Position, landed: () => hasLanded = true);
            // The time limit keeps the phase from hanging if the landing is not reported within
            // 1.5 s; the hero is hit either way.
            yield return Wait.Until(() => hasLanded || Clock.Now >= latest);
            Hero.Hit(ATK);
            yield return Wait.Seconds(AfterBlow);
        }
        if (!IsInLastRow) yield break;
        if (EnemyRank == EnemyRank.Mob)
        {
            // The smoke is placed by where block and figure are now, so it has to rise before
            // Despawn moves the node.
            looks.Vanish();
            Despawn();
            yield break;
        }
        looks.GoBack();
        yield return Wait.Seconds(DizozevEnemyLooks.PounceSeconds);
    }
}

/// <summary>A gunner's shot. Nothing can stop it.</summary>
sealed class E_DizozevBulletController : Component
{
    public E_DizozevBulletController(string gunner) =>
        _ = new Node("shot") { this, new Sprite(GamePrefabManager.DrawingOfShot(gunner)) { Layer = BattleLayer.Signs } };

    public void StartMove(Vector2 destination, float speed, Action onHitPlayer)
    {
        Vector2 way = destination - Node.Position;
        Node.Rotation = way.ToDegrees();
        // Speed is in units per second: 5 units at 10 take 0.5 s. The aim is fixed at the start,
        // and on arrival the damage is dealt before the shot is recycled.
        Node.MoveTo(destination, way.Length() / speed, Ease.Linear).Then.Call(onHitPlayer + Node.Recycle);
    }

    /// <summary>
    /// A shot recycled in mid-flight, as when the game ends, would otherwise still arrive and
    /// strike the hero.
    /// </summary>
    protected override void Disabled() => Node.StopMotions();
}
