/*
 * Turns aiming into volleys and skills, and keeps the hero's balls, health and place. AimAt and
 * Aim set the angle and show the guide, and Shoot hands the count to the game controller and
 * starts the throwing. PhysicsStep then throws ball by ball, and walks to the place set by
 * GatherNear once the hand is empty. Blows arrive through Hit, and the one that takes the last
 * health leads to the EndGame phase after the fall. ResetPlayer has to come before each game,
 * since health starts at 0 and that counts as dead.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>The hero below the board, who aims, throws, fetches the balls and takes the blows.</summary>
sealed class DizozevPlayerController : Component
{
    public const float maxHealth = 5000, EntranceSeconds = 1;

    /// <summary>Below the hand that throws.</summary>
    public const float Feet = -0.47f;

    /// <summary>Degrees to either side of straight up: how far the aim turns, and from where on letting go throws nothing.</summary>
    public const float minMaxAngle = 80, cancelAngle = 100;

    const float moveSpeed = 5, BetweenBalls = 0.05f, FigureScale = 69 / PointsPerUnit, KeepsFromRim = 0.45f, BasketBeside = 0.8f, HardBlow = 100;
    const int BallsMadeBefore = 20;

    readonly DizozevGameController game;
    readonly FighterLooks player = new(DBHelper.GetLookOf(DBHelper.GetGameData()!.data!.current_hero_name_code));
    readonly BloodBar bloodBar = new(PlayTeam.Team_A) { Size = new(104, 18), WritesInFull = true, m_HideWhenNoValue = false };
    readonly BallCount txtBullet = new();
    readonly AimGuide lineGuider = new();
    readonly Node hero;
    readonly Pool balls;
    readonly DizozevSkill[] dizozevSkills;
    /// <summary>
    /// Seconds until the next ball; zero or less means that it is due, and by how much it is late.
    /// </summary>
    float nextBallIn;
    /// <summary>
    /// The x he is bound for, or null when he has nowhere to go; IsWalking is read from it.
    /// </summary>
    float? walksTo;

    /// <summary>
    /// The game's playerController and UIDizozev are not assigned yet, so balls and skills made
    /// here may keep the game but must not reach through it for either.
    /// </summary>
    public DizozevPlayerController(DizozevGameController game)
    {
        this.game = game;
        balls = new(game.bulletGroup, () => new DizozevBulletController(game).Node);
        balls.Prepare(BallsMadeBefore);
        dizozevSkills = [new DizozevSkill_MagicBall(game), new DizozevSkill_PiercingArrow(game), new DizozevSkill_ThrowAxe(game)];
        bloodBar.SetShowHp(true);
        hero = Holding(player, new(0, Feet), FigureScale);
        _ = new Node("hero") { this, hero, Holding(bloodBar, new(0, Feet - 0.19f), SignScale), Holding(txtBullet, new(0, -0.22f), SignScale), Holding(lineGuider, Vector2.Zero, SignScale) };
        Node.MovesInSteps = true;
    }

    public static int SkillCost => DBHelper.GetConfigInt("dizozev_skill_cost", 6);

    /// <summary>The basket. It stays where it is put, so it is no part of the hero's node.</summary>
    public Node collectingBallIcon { get; } = new("basket") { new Sprite("fair/balls/basket") { Layer = BattleLayer.Shadows } };

    public int CurrentPlayerBullet
    {
        get;
        private set => txtBullet.Count = field = value;
    }

    public float CurrentHealth { get; private set; }

    public bool isDead => CurrentHealth <= 0;

    public bool isShooting { get; private set; }

    /// <summary>The arrow or the axe is out, and the balls wait for it.</summary>
    public bool isUsingSkill { get; set; }

    public int currentAliveMagicBallCount { get; set; }

    /// <summary>Letting go now would throw.</summary>
    public bool canShoot => lineGuider.Node.Active;

    /// <summary>Degrees from straight up; more leans to the left.</summary>
    public float angle { get; private set; }

    public bool IsWalking => walksTo != null;

    /// <summary>
    /// Turns the lean into the usual angle counted from the right: 0 becomes 90, straight up, and
    /// 45 becomes 135, up to the left.
    /// </summary>
    Vector2 Direction => Directions.FromDegrees(90 + angle);

    bool MayAim => game.CurrentState == DizozevGameState.AimPhase && !isUsingSkill;

    public void SetReadyUI() => Node.Active = collectingBallIcon.Active = false;

    /// <summary>Comes in fresh, at the middle of the line.</summary>
    public void ResetPlayer()
    {
        Node.Jump(new(0, BaseLine));
        Node.Active = true;
        (isUsingSkill, currentAliveMagicBallCount, txtBullet.Node.Active, player.Facing) = (false, 0, false, MoveDirect.Right);
        SetCanShoot(false);
        SetHealth(maxHealth);
        bloodBar.Hide();
        player.Pose(enters: true);
        SoundConfig.getInstance().PlaySoundCountdownStart();
    }

    public void SetBattleUI() => bloodBar.Show();

    public void ReloadPlayerBullet()
    {
        (CurrentPlayerBullet, isUsingSkill) = (DizozevGameController.PlayerBulletCount, false);
        txtBullet.ShowOn(TowardsMiddle(Node.Position.X));
    }

    /// <summary>The finger is at this place of the world.</summary>
    public void AimAt(Vector2 point)
    {
        Vector2 way = point - Node.Position;
        // The swapped arguments measure from straight up, with left positive: a finger one unit
        // left and one up gives atan2(1, 1) = 45, and one straight below gives 180 either way,
        // which cancels.
        Aim(MathHelper.ToDegrees(MathF.Atan2(-way.X, way.Y)));
    }

    /// <inheritdoc cref="angle"/>
    public void Aim(float degrees)
    {
        // Between 80 and 100 degrees the aim stays at its limit and can still throw: 95 aims at
        // 80. From 100 on the guide goes and the old angle is kept.
        SetCanShoot(MayAim && MathF.Abs(degrees) < cancelAngle);
        if (!canShoot) return;
        angle = Math.Clamp(degrees, -minMaxAngle, minMaxAngle);
        player.Facing = angle > 0 ? MoveDirect.Left : MoveDirect.Right;
        // Direction is derived from angle, so the angle has to be set first. The guide reaches as
        // far as a ball flown ahead through the physics would.
        lineGuider.Show(angle, new BallFlight(Node.Position, Direction).LookAhead(Stage.Physics, 1000).Distance);
    }

    public void SetCanShoot(bool can) => lineGuider.Node.Active = can;

    /// <summary>Throws the whole hand where it was aimed.</summary>
    public void Shoot()
    {
        // Read before the guide is hidden, because hiding it makes canShoot false. MayAim is asked
        // again, as the phase may have changed since the last aim.
        bool shoots = canShoot && MayAim;
        SetCanShoot(false);
        if (!shoots) return;
        (isShooting, nextBallIn) = (CurrentPlayerBullet > 0, BetweenBalls);
        game.BeginVolley(CurrentPlayerBullet);
    }

    /// <summary>One of the three, by chance.</summary>
    public void CastSkill()
    {
        if (!MayAim) return;
        if (CurrentPlayerBullet < SkillCost)
        {
            Toast.showToast(string.Format(LanguageUtils.GetLocalizeShort("dizozev_bullet_not_enough_to_use_skill", LanguageCategory.MiniEvent), SkillCost), 2.5f);
            return;
        }
        // The skill starts before SetUseSkill, which reads how many magic balls are out at that
        // moment. At the default cost of 6, two casts leave 3 of 15 balls and a third is refused.
        Dice.Pick(dizozevSkills).CastSkill();
        player.Swing();
        CurrentPlayerBullet -= SkillCost;
        game.SetUseSkill(true);
    }

    /// <summary>Goes where a ball has come down, as soon as the hand is empty. Answers where the basket stands.</summary>
    public Vector2 GatherNear(float x)
    {
        // Keeps him 0.45 from the rims. A ball landing at 2.9 sends him to 2.55, with the basket
        // 0.8 further in at 1.75; the place returned lies 0.45 above the basket's own.
        float place = Math.Clamp(x, KeepsFromRim - HalfWidth, HalfWidth - KeepsFromRim);
        walksTo = place;
        (collectingBallIcon.Active, collectingBallIcon.Position) = (true, new(place + TowardsMiddle(place) * BasketBeside, BaseLine + Feet));
        return collectingBallIcon.Position + new Vector2(0, 0.45f);
    }

    public void CatchBall()
    {
        SoundConfig.getInstance().PlaySoundBallBasket();
        // Balls can come in faster than the bounce lasts, so the old one is dropped before the
        // next begins.
        collectingBallIcon.StopMotions();
        collectingBallIcon.Scale = new(1.2f, 0.85f);
        collectingBallIcon.ScaleTo(1, 0.2f, Ease.OutBack);
    }

    public void PutBasketAway() => collectingBallIcon.Active = false;

    public void Hit(float damage)
    {
        // Several blows can land in one wave; those after the deadly one are ignored, so Die runs
        // once.
        if (isDead) return;
        SetHealth(CurrentHealth - damage);
        player.Flinch(0.6f);
        game.ShakeCam(damage >= HardBlow ? 0.18f : 0.06f, 6, 8);
        SoundConfig.getInstance().PlaySoundBallOuch();
        GamePrefabManager.getInstance().Burst(DizozevBursts.Strike, Node.Position + Anywhere.Around(0.2f, 0.2f));
        TextDMGEffect.Spawn(Node.Position + new Vector2(Anywhere.Between(-0.4f, 0.4f), 0.6f), -damage, isCrit: false, is_hero: true, isSkill: false, SignScale * 1.5f);
        if (isDead) Die();
    }

    /// <summary>The game is over.</summary>
    public void Halt()
    {
        StopRoutines();
        SetCanShoot(false);
        PutBasketAway();
        (isShooting, txtBullet.Node.Active) = (false, false);
        if (IsWalking) Stand();
    }

    public void Cheer()
    {
        SoundConfig.getInstance().PlaySoundVictory();
        // Moves the holder inside the hero's node, so his real place on the line stays as it is.
        hero.MoveTo(new(0, Feet + 0.5f), 0.2f).Then.MoveTo(new(0, Feet), 0.2f, Ease.InQuad).Repeat(3);
        for (int x = -2; x <= 2; x += 2) GamePrefabManager.getInstance().Burst(Confetti.Sprays, new(x, BaseLine), size: 1.3f);
    }

    protected override void PhysicsStep()
    {
        // Throwing goes before walking: the first ball may be back while others are still in the
        // hand, and all have to leave from the same place.
        if (isShooting) ThrowNext();
        else if (walksTo is { } x) Walk(x);
    }

    /// <summary>
    /// At exactly 0 the answer is 1, to the right.
    /// </summary>
    static float TowardsMiddle(float x) => x > 0 ? -1 : 1;

    static Node Holding(Node part, Vector2 position, float scale)
    {
        var holder = new Node { Position = position, Scale = new(scale) };
        holder.Add(part);
        return holder;
    }

    static Node Holding(Sign sign, Vector2 position, float scale) => Holding(new Node { sign }, position, scale);

    /// <summary>
    /// Throws at most one ball a step. With steps of 0.02 s the first is due in the third, 0.01 s
    /// late; the ball is told so and can make up for it. Adding to the rest instead of setting it
    /// anew keeps the average gap at 0.05 s.
    /// </summary>
    void ThrowNext()
    {
        nextBallIn -= Clock.StepLength;
        if (nextBallIn > 0) return;
        balls.Take(Node.Position).Get<DizozevBulletController>()!.Throw(Direction, secondsAgo: -nextBallIn);
        nextBallIn += BetweenBalls;
        SoundConfig.getInstance().PlaySoundBallThrow();
        // He swings for every fifth ball: from 15 the count falls to 14, 9 and 4 at the first,
        // sixth and eleventh.
        if (--CurrentPlayerBullet % 5 == 4) player.Swing();
        txtBullet.Node.Active = isShooting = CurrentPlayerBullet > 0;
    }

    void Walk(float x)
    {
        const float Stride = moveSpeed * Clock.StepLength;
        float way = x - Node.Position.X;
        // The last piece, shorter than a stride, is taken by setting the place exactly; striding
        // on would carry him past it and back again.
        if (MathF.Abs(way) <= Stride)
        {
            Node.Position = new(x, BaseLine);
            Stand();
            return;
        }
        Node.Position += new Vector2(MathF.CopySign(Stride, way), 0);
        player.Facing = way < 0 ? MoveDirect.Left : MoveDirect.Right;
        // The run is started only if it is not already playing, or it would begin anew with every
        // step.
        if (player.Skeleton.Playing(0) != HeroAnimUtils.RUN_ANIM) player.Move(moveSpeed);
    }

    /// <summary>
    /// Clearing walksTo is what lets the monsters' attack begin. The cast takes -1 or 1 straight
    /// into MoveDirect, so the values of that enum have to match TowardsMiddle.
    /// </summary>
    void Stand()
    {
        (walksTo, player.Facing) = (null, (MoveDirect)TowardsMiddle(Node.Position.X));
        player.Move(0);
    }

    void SetHealth(float health)
    {
        // A blow greater than what is left ends at exactly 0, so neither the bar nor its number
        // falls below it.
        CurrentHealth = Math.Clamp(health, 0, maxHealth);
        bloodBar.SetValue(CurrentHealth / maxHealth, trails: true);
        bloodBar.SetHpValue(CurrentHealth);
    }

    void Die()
    {
        player.Fall();
        SoundConfig.getInstance().PlaySoundMissionFail();
        // The game ends only when the fall has played out; until then the attack phase stands
        // still.
        StartAfter(player.Skeleton.Anatomy.DurationOf(HeroAnimUtils.DIE_ANIM), () => game.UpdatePhase(DizozevGameState.EndGame));
    }
}
