/*
 * Plays short weapon scenes among monsters that stand still. InTurn calls Play, which looks up the
 * hero's opponents and starts the named act as a routine, waits the three seconds that Play
 * answers, and then calls Clear. An act therefore has three seconds, and its waits are measured to
 * fit. What an act puts up goes through Put, which notes it in the list that Clear empties.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Tries what heroes and monsters can be armed with, in turn or one again and again.</summary>
sealed class WeaponSample(string page) : PracticeSample(Fighter())
{
    const float Seconds = 3;

    static readonly Dictionary<string, Func<WeaponSample, IEnumerator<Wait>>> acts = new()
    {
        ["Beam"] = show => show.Beam(),
        ["Gun"] = show => show.Gun(),
        ["Lightning"] = show => show.Lightning(),
        ["Slashes"] = show => show.Slashes(),
        ["Touches"] = show => show.Touches(),
        ["Explosions"] = show => show.Explosions(),
        ["MegaBullet"] = show => show.MegaBullet(),
    };

    static readonly ActivePerkStat skill = new() { dmgRatio = 1.5f };
    static readonly Vector2 boxSize = new(1.8f, 1.4f);

    readonly List<CharacterBase> enemies = [];

    /// <summary>What the running act has put up; it is cleared away after it.</summary>
    readonly List<Node> things = [];

    Routine? act;

    public static readonly Sample Sample = new("weapons", () => Pages, page => new WeaponSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Weapons", Sample);

    static IEnumerable<string> Pages => acts.Keys;

    Vector2 Hand => Hero.Looks.FirePoint;

    /// <summary>
    /// The monster furthest left of those that Play found. There has to be one, and Play starts no
    /// act without it.
    /// </summary>
    EnemyController Nearest => (EnemyController)enemies.MinBy(enemy => enemy.Node.Position.X)!;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Start(InTurn(Pages, page, Play, Clear));
    }

    protected override Node Put(Node thing, Vector2 place)
    {
        things.Add(thing);
        return base.Put(thing, place);
    }

    float Play(string name)
    {
        Hero.FindOpponents(enemies);
        // With nobody to aim at, the turn passes empty and still takes its three seconds.
        if (enemies.Count > 0) act = Start(acts[name](this));
        return Seconds;
    }

    /// <summary>
    /// The act is stopped first, so that it puts up nothing after the list is cleared. A broken
    /// crate is still on the list and is destroyed here once more.
    /// </summary>
    void Clear()
    {
        act?.Stop();
        foreach (Node thing in things) thing.Destroy();
        things.Clear();
    }

    IEnumerator<Wait> Beam()
    {
        ChargeFX charge = Put(new ChargeFX(), Hand);
        charge.StartCharge();
        charge.SetLifeTime(1);
        yield return Wait.Seconds(0.95f);
        // The charge is hidden at 0.95 of its 1 second, just as the beam starts from the hand.
        charge.CompleteHide();
        Put(new BeamController { mHero = Hero }, Hand).StartShoot();
    }

    IEnumerator<Wait> Gun()
    {
        var crosshairs = Put(new HawkeyeAimTarget(), Hand);
        crosshairs.SetTarget(Nearest.m_HitboxCollider, delayShow: 0.1f);
        // The last of eight shots falls at 2 seconds, so the crosshairs stay 0.4 longer.
        crosshairs.AutoHide(Seconds - 0.6f);
        var fury = ParabolEquation.CreateEquation(minRate: 10, maxShot: 8);
        for (int shot = 1; shot <= 8; shot++)
        {
            yield return Wait.Seconds(0.25f);
            BulletLine.Spawn(Hand, Hero.m_TowardDirect);
            CartoucheController.SpawnCartouche(Hand, Hero.m_TowardDirect);
            // The equation's result is taken as percent: 10 becomes a factor of 0.1.
            Nearest.DoHitted(Hero.GenHit(fury.CalculateEquation(shot) / 100));
        }
    }

    IEnumerator<Wait> Lightning()
    {
        Node ball = Put(new Node("ball") { new Sprite("effects/comet") { Layer = BattleLayer.Effects, Order = 2 }, new RotateMoveDirect() }, new(1, 3));
        // Three legs of one second fill the act. The bolt ends at 2.5 seconds, which leaves it
        // half a second to die away before Clear.
        ball.MoveTo(new(4, 2), 1, Ease.InOutSine).Then.MoveTo(new(5, 3.5f), 1, Ease.InOutSine).Then.MoveTo(new(2, 3), 1, Ease.InOutSine);
        var chain = new Sprite("effects/chain") { Layer = BattleLayer.Effects };
        Put(new Node("chain") { chain, new RotateToTarget(chain, ball) }, new(2, 0));
        ElectricFireController bolt = Put(new ElectricFireController(ball), Hand);
        yield return Wait.Seconds(Seconds - 0.5f);
        bolt.DoEndFire();
    }

    IEnumerator<Wait> Slashes()
    {
        MeleeDamBox blade = Put(new MeleeDamBox(Hero, skill, boxSize), new(2.2f, 0.7f));
        E_MeleeDmgBox claws = Put(new E_MeleeDmgBox(Nearest, boxSize), new(0.8f, 0.7f));
        claws.Node.Scale = new(-1, 1);
        for (int i = 0; i < 3; i++)
        {
            // Strokes come at 0, 0.6 and 1.2 seconds: a cut, a cut turned over, a thrust. The
            // monster's claws answer at 1.8.
            blade.Damage(game.GenDamInstanceID(), i < 2 ? SlashAnim.Cut : SlashAnim.Thrust, isFlipY: i == 1);
            yield return Wait.Seconds(0.6f);
        }
        claws.Damage(SlashAnim.Cut, isFlipY: false);
    }

    IEnumerator<Wait> Touches()
    {
        PutCrate(1.6f);
        (DamBox Box, string Drawing)[] boxes =
            [(new WeaponDamBox(Hero, Vector2.One), "effects/axe"), (new PetDmgBox(Hero, skill, Vector2.One), "effects/shuriken")];
        foreach ((DamBox box, string drawing) in boxes)
        {
            box.Node.Add(new Sprite(drawing) { Layer = BattleLayer.Effects });
            // Out and back take 1.4 seconds, so a box is home before the next flies at 1.5. The
            // way back turns on to -1440, because the angles are totals: two more rounds the same
            // way.
            Put(box, Hand).Node.MoveTo(new(5, 0.6f), 0.7f).TurnTo(-720, 0.7f).Then.MoveTo(Hand, 0.7f, Ease.InQuad).TurnTo(-1440, 0.7f)
                .Call(box.Node.Destroy);
            yield return Wait.Seconds(1.5f);
        }
    }

    IEnumerator<Wait> Explosions()
    {
        PutCrate(1.8f);
        yield return Wait.Seconds(0.6f);
        Put(new AOEDamFX(SkillBursts.BigExplosion) { m_AOERange = 2.5f, REQUIRE_SHAKE_CAM = true }, new(3.4f, 0.6f)).DoBoom(300);
        yield return Wait.Seconds(1.2f);
        Put(new AOEEnemyDamFX(SkillBursts.VioletBlast) { m_AOERange = 1.5f }, new(0.8f, 0.6f)).DoBoom(50);
    }

    IEnumerator<Wait> MegaBullet()
    {
        PutCrate(1.8f);
        Pool pool = new Missile("effects/sword_of_light") { Radius = 0.5f, Glow = SkillLights.Gold, Trail = SkillStreams.GoldTail }
            .Pool<MegaBulletController>(1);
        for (int i = 0; i < 3; i++)
        {
            yield return Wait.Seconds(0.7f);
            var bullet = pool.Take(Hand).Get<MegaBulletController>()!;
            // Set on each bullet taken from the pool, before it starts to move.
            bullet.m_HeroController = Hero;
            bullet.StartMove(Hero.m_TowardDirect);
        }
    }

    void PutCrate(float x)
    {
        ShootableObjectController crate = Put(new ShootableObjectController(new(0.8f)), new(x, 0));
        crate.Node.Add(new Sprite("effects/crate") { Layer = BattleLayer.Fighters });
        crate.OnHitted = _ => crate.Node.Begin().ScaleTo(new Vector2(1.2f, 0.8f), 0.05f).Then.ScaleTo(1, 0.15f, Ease.OutBack);
        crate.OnBreak = () =>
        {
            // Comes before Destroy, since it reads the crate's position.
            Prefabs.Burst(SkillBursts.Stomp, crate.Node.Position);
            crate.Node.Destroy();
        };
    }
}
