/*
 * Stages one effect at a time on a hero and a monster ahead of him. Each button except Ink goes
 * through Anew, which clears the stage with Reset and runs the effect's routine on a fresh show
 * node. What hangs on that node goes with the next Reset; what a routine changes on the hero or
 * the monster has to be undone in Reset or Dismiss.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Effects and looks that no skill or room uses, each behind a button. A page presses its button after a second.</summary>
sealed class EffectSample : BattleSample
{
    const float MonsterAhead = 4.5f, JumpHeight = 3, JumpSeconds = 0.45f, DashSpeed = 16, DashSeconds = 0.18f;

    static readonly (string Title, Action<EffectSample> Show)[] effects =
    [
        ("Jump", it => it.Anew(it.Jump)), ("Blink", it => it.Anew(it.Blink)), ("Melt", it => it.Anew(it.Melt)), ("Booms", it => it.Anew(it.Booms)),
        ("Mark", it => it.Anew(it.Mark)), ("Aim", it => it.Anew(it.Aim)), ("Sound", it => it.Anew(it.Sound)), ("Rumble", it => it.Anew(it.Rumble)),
        ("Hat", it => it.Anew(it.Hat)), ("Weapon", it => it.Anew(it.Weapon)), ("Chest", it => it.Anew(it.Chest)), ("Ink", it => it.Camera.DoInk()),
    ];

    /// <summary>Holds what one effect has brought, and its routine: both end with it.</summary>
    Node show = new();

    readonly FXHeroTrail trail = new();
    /// <summary>
    /// Null until FirstFrame calls Reset, which is why Reset checks it before Dismiss.
    /// </summary>
    EnemyController monster = null!;
    ZombieHat? hat;

    public EffectSample(string page) : base(Fighter())
    {
        Hero.Node.Add(trail);
        Overlay.Add(Camera._ScreenOverlayEffect = new());
        AddButtons(this, effects, page);
    }

    public static readonly Sample Sample = new("effects", () => effects.Select(effect => effect.Title), page => new EffectSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Effects", Sample);

    Vector2 Ahead(float units) => Hero.Node.Position + new Vector2(units, 0);

    protected override void FirstFrame() => Reset();

    /// <summary>
    /// The effect is called only after Reset, and that order matters: Hat and Weapon are no
    /// iterators, so their changes happen during the call and must meet the new monster.
    /// </summary>
    void Anew(Func<IEnumerator<Wait>> effect)
    {
        Reset();
        show.Start(effect());
    }

    void Reset()
    {
        game.STAND_STILL = true;
        show.Destroy();
        Add(show = new("show"));
        Hero.ResetHero();
        // Motions begun on Hero.Seen do not belong to show, so they are stopped here; a jump or
        // dash still running would move him away from zero again.
        Hero.Seen.StopMotions();
        Hero.Seen.Position = Vector2.Zero;
        if (monster != null) Dismiss();
        monster = Prefabs.SpawnEnemy(Monster(EnemyNameCode.orc1, hp: 1e6), Ahead(MonsterAhead));
    }

    /// <summary>Back to its pool as it came from there.</summary>
    void Dismiss()
    {
        hat?.Destroy();
        // Undoes what Hat and Weapon did to the skeleton. This comes before DoDisappear, or the
        // next user of the pooled monster could get a hidden topknot or a cleaver.
        monster.Looks.Skeleton.ShowPart("topknot", true);
        new EnemyEquipManager(monster.Looks.Skeleton).SetupSkin();
        monster.DoDisappear();
    }

    T Bring<T>(T thing) where T : Node
    {
        show.Add(thing);
        return thing;
    }

    IEnumerator<Wait> Jump()
    {
        Hero.HideShadow();
        Bring(new FollowedShadow()).m_Target = Hero.Seen;
        trail.PlayJumpFX();
        // One swing up and one down take 0.45 seconds each, so the wait below is twice JumpSeconds
        // and the landing effect meets the ground.
        Hero.Seen.MoveTo(new(0, JumpHeight), JumpSeconds).Repeat(2, swings: true);
        yield return Wait.Seconds(2 * JumpSeconds);
        trail.PlayLandingFX();
    }

    IEnumerator<Wait> Blink()
    {
        FXBlink blink = Bring(new FXBlink());
        // Each dash covers 16 * 0.18 = 2.88 units, and the second leads back to where the first
        // began. The wait of 0.8 seconds outlasts a dash, so the second starts from its end.
        foreach (int direct in new[] { 1, -1 })
        {
            Hero.Looks.Facing = (MoveDirect)direct;
            blink.StartEffect(Hero.Seen.Place.Apply(Hero.m_HitboxCollider.Offset), direct, DashSpeed, DashSeconds);
            Hero.Seen.MoveTo(Hero.Seen.Position + new Vector2(direct * DashSpeed * DashSeconds, 0), DashSeconds, Ease.Linear);
            SoundConfig.getInstance().PlaySoundAxe();
            yield return Wait.Seconds(0.8f);
        }
        Hero.Looks.Facing = Hero.Forward;
    }

    IEnumerator<Wait> Melt()
    {
        FXMelt clone = Bring(new FXMelt());
        clone.StartFX(Ahead(2), direct: 1);
        yield return Wait.Seconds(1.6f);
        clone.EndEffect();
    }

    IEnumerator<Wait> Booms()
    {
        // The points are offsets from the node, which is then put on the monster, so the blasts
        // surround it.
        var chain = new FXBoomSeri(new(-0.7f, 0.5f), new(0.8f, 1.5f), new(-0.5f, 1.8f), new(0.7f, 0.4f), new(0, 1.2f)) { m_LastBoomFX = new(0, 0.9f) };
        Bring(new Node("booms") { chain }).Position = monster.Node.Position;
        chain.DoBoom();
        yield return Wait.Seconds(chain.m_DelayLastBoom);
        monster.DoDie();
    }

    IEnumerator<Wait> Mark()
    {
        Bring(new HitMarkTarget()).SetTarget(monster);
        yield return Wait.Seconds(1.2f);
        // A hit of 100 leaves most of the monster's million hit points, so it survives with the
        // mark on it until DoDie.
        monster.DoHitted(Hit(100) with { m_Knockback = 250, m_ImpactDirect = Vector2.UnitX });
        yield return Wait.Seconds(1.2f);
        monster.DoDie();
    }

    IEnumerator<Wait> Aim()
    {
        Node bat = Bring(new Node("bat") { new Figure("bat1") { Layer = BattleLayer.Fighters }, new AutoLoopAnim { anim_loop = "run" } });
        (bat.Position, bat.Scale) = (Ahead(7) + new Vector2(0, 3.5f), new(-1, 1));
        bat.MoveTo(Ahead(1.5f) + new Vector2(0, 2), 1.5f, Ease.InOutSine).Repeat(swings: true);
        // The aim follows this child node, which moves with the bat and keeps the target 0.8 above
        // the bat's origin.
        bat.Add(new Node("heart") { Position = new(0, 0.8f) });
        AimTargetController aim = Bring(new AimTargetController());
        aim.SetTarget(bat.Find("heart"));
        yield return Wait.Seconds(0.4f);
        aim.Show();
    }

    /// <summary>A figure of its own, because the monster would keep the sound for its next life.</summary>
    IEnumerator<Wait> Sound()
    {
        monster.DoDisappear();
        var troll = new FighterLooks("troll1") { Facing = MoveDirect.Left };
        troll.Add(new HandleEventWithAudio("attack", SoundConfig.getInstance().sfx_hammer_hit));
        show.Add(new Node("troll") { troll });
        troll.Parent!.Position = Ahead(MonsterAhead);
        troll.Move(0);
        for (int blow = 0; blow < 4; blow++)
        {
            troll.Swing(speed: 1);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Three hits and a death, for the hands that hold a game pad.</summary>
    IEnumerator<Wait> Rumble()
    {
        for (int blow = 0; blow < 4; blow++)
        {
            monster.Looks.Swing(speed: 1);
            yield return Wait.Seconds(0.3f);
            // Four blows of 0.3 make 1.2 times his full health, so the fourth is the deadly one as
            // long as nothing weakens them.
            Hero.DoHittedByEnemies(Hit(Hero.m_HeroData.m_MaxHP * 0.3));
            yield return Wait.Seconds(0.5f);
        }
        yield return Wait.Seconds(1);
        // Has to be the last step, because Reset destroys the node on which this very routine
        // runs.
        Reset();
    }

    IEnumerator<Wait> Hat()
    {
        monster.Looks.Skeleton.ShowPart("topknot", false);
        monster.Looks.Add(hat = new("effects/worn_helmet") { Position = new(0.02f, 0.55f) });
        return Swings();
    }

    IEnumerator<Wait> Weapon()
    {
        new EnemyEquipManager(monster.Looks.Skeleton).Equip(new(EnemyGearType.Weapon, "cleaver", ArtStore.Shared.Get("effects/worn_cleaver")));
        return Swings();
    }

    IEnumerator<Wait> Swings()
    {
        // Has no end of its own; it stops when Reset destroys show.
        while (true)
        {
            yield return Wait.Seconds(1.2f);
            monster.Looks.Swing(speed: 1);
        }
    }

    IEnumerator<Wait> Chest()
    {
        monster.DoDisappear();
        // The chest takes the monster's field, so the next Reset dismisses it like any other
        // monster.
        monster = Prefabs.SpawnChest(Monster(EnemyNameCode.orc1, hp: 700), Ahead(7.5f));
        // The hero may act only until the chest has fallen. If another button cuts the wait short,
        // Reset makes everybody stand still instead.
        game.STAND_STILL = false;
        yield return Wait.Until(() => !monster.IS_ALIVE);
        game.STAND_STILL = true;
    }
}
