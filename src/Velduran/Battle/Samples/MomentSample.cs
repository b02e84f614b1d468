/*
 * Puts one hero and one orc on a field where all stand still, so that what is seen comes from the
 * button just pressed. One table holds the moments; its titles name both the buttons and the
 * pages, and its actions get the running sample and work on its hero, shield and monster. Reset
 * builds the starting scene, on the first frame and again at its own button, and has to run before
 * an action reads the monster. Longer moments, such as Revive and Illusion, are routines.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>All that can happen to a hero and a monster, each behind a button. A page presses its button after a second.</summary>
sealed class MomentSample : BattleSample
{
    const float MonsterAhead = 3.4f;

    static readonly (string Title, Action<MomentSample> Show)[] moments =
    [
        ("Knock", it => it.Knock()), ("Stun", it => it.Hero.DoHitted(Hit(30) with { m_IsStunned = true })),
        ("Potion", it => it.Hero.Start(it.Hero.IApplyItemHP())), ("Haste", it => it.Hero.ShowFXSpeedUp(2)),
        ("Level", it => it.Hero.DoLevelUpFX()), ("Revive", it => it.Start(it.Revive())),
        ("Win", it => it.Hero.DoWin()), ("Dance", it => it.Hero.DoAppearAndDance()),
        ("Dress", it => it.Dress()), ("Explain", it => it.Explain()), ("Illusion", it => it.Start(it.Illusion())),
        ("Gibs", it => it.Gibs()), ("Flash", it => Z_GunFireEffect.Take(it.monster.Looks.FirePoint).StartEffect(-Vector2.UnitX, isLoop: false)),
        ("Turn", it => it.monster.SetDirectToward(MoveDirect.Right)), ("Expire", it => it.monster.Expire(animDie: true)),
        ("Reset", it => it.Reset()),
    ];

    readonly HeroReviveFX shield = new();
    /// <summary>
    /// Empty until the first Reset and replaced at each later one, so actions read it when pressed.
    /// </summary>
    EnemyController monster = null!;
    int explained;

    public MomentSample(string page) : base(Fighter())
    {
        Hero.Node.Add(shield);
        AddButtons(this, moments, page);
    }

    public static readonly Sample Sample = new("moments", () => moments.Select(moment => moment.Title), page => new MomentSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Moments of a fight", Sample, pages: "");

    protected override void FirstFrame()
    {
        game.STAND_STILL = true;
        Reset();
    }

    /// <summary>
    /// Routines are stopped first, since a Revive halfway through would go on to work the shield
    /// after it was hidden.
    /// </summary>
    void Reset()
    {
        StopRoutines();
        shield.HideReviveFX();
        Hero.ResetHero();
        new HeroEquipmentManager(Hero.Looks.Skeleton).SetSkin(Hero.m_HeroData.m_NameCode);
        monster?.DoDisappear();
        monster = Prefabs.SpawnEnemy(Monster(EnemyNameCode.orc1, hp: 1e6), Hero.Node.Position + new Vector2(MonsterAhead, 0));
    }

    void Knock()
    {
        Hero.DoKnockBack(0.4f, -Vector2.UnitX, HorizontalOnly: true);
        monster.DoHitted(Hit(100) with { m_Knockback = 250, m_ImpactDirect = Vector2.UnitX });
    }

    IEnumerator<Wait> Revive()
    {
        Hero.DoDie();
        yield return Wait.Seconds(1);
        // He gets up where he fell, because the place is set before the respawn.
        Hero.m_RespawnPos = Hero.Node.Position;
        Hero.DoRespawn(0, force: true);
        shield.ShowReviveFX(autoRevive: true, showLabel: true);
        shield.AnimShield_Start();
        yield return Wait.Seconds(2);
        shield.AnimShield_Warning();
        // The shield lasts as long as the hero is immortal; the 0.3 seconds after that leave its
        // end time to play.
        yield return Wait.Until(() => !Hero.IS_IMMORTAL);
        shield.AnimShield_End();
        yield return Wait.Seconds(0.3f);
        shield.HideReviveFX();
    }

    void Dress()
    {
        var wardrobe = new HeroEquipmentManager(Hero.Looks.Skeleton);
        wardrobe.SetSkin("Skin_Knight_Gold");
        wardrobe.EquipSlot(new("weapon", ArtStore.Shared.Get("effects/worn_mace")));
    }

    /// <summary>
    /// The items go round from 2: presses show 2, 3, 0, 1 and then 2 again.
    /// </summary>
    void Explain() => Hero.ShowTextBubbleTutorial((TutorialItem)((explained++ + 2) % 4), timeLife: 3);

    /// <summary>It runs into the monster's reach, takes a blow, and is gone.</summary>
    IEnumerator<Wait> Illusion()
    {
        var figure = new Figure(Hero.m_HeroData.m_NameCode) { Layer = BattleLayer.Effects, Color = new(150, 220, 255), Alpha = 0.7f };
        var moves = new HeroAnimHandler(figure) { statesAndAnimations = { ["going"] = "run", ["there"] = "idle" } };
        Node illusion = new HeroIllusionHitboxController(new(0.8f, 1.6f)) { m_OnHitByEnemies = (_, _) => moves.PlayOneShot("hitted") }.Node;
        illusion.Add(figure);
        Put(illusion, Hero.Node.Position);
        // It stops 1.3 short of the monster; from 3.4 away that is 2.1 in 0.7 seconds, and the
        // routine below waits as long before it goes from running to standing.
        illusion.MoveTo(monster.Node.Position - new Vector2(1.3f, 0), 0.7f, Ease.Linear);
        // The figure fades from 2 to 2.3 seconds, and then the whole node goes, hitbox included.
        figure.Begin().Wait(2).Then.FadeTo(0, 0.3f).Then.Call(illusion.Destroy);
        moves.PlayAnimationForState("going", 0);
        yield return Wait.Seconds(0.7f);
        moves.PlayAnimationForState("there", 0);
    }

    void Gibs()
    {
        Vector2 wound = monster.m_HitboxCollider.Centre;
        ZombieBloodHit.Spawn(wound, MoveDirect.Right);
        for (int i = 0; i < 8; i++) BrainEffectController.Spawn(wound, strength: 0.5f).SetColor(new(120, 215, 90));
    }
}
