/*
 * Ties one hero to a set of controls and carries out what they ask for. The constructor builds the
 * blink and grenade buttons, the blood screen and the reload timer; Created then joins them to the
 * hero and sets the callbacks. From there the controls call Fire for a shot and Cast for a skill,
 * and these act on the hero.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A place to steer the hero by hand: <c>--open actors/hand</c> with the mouse as finger, <c>actors/keys</c> and
/// <c>actors/pad</c> to fire and cast with the keyboard or a game pad.
/// </summary>
sealed class HandControlShow : Canvas
{
    const float BlinkWay = 2.5f, GrenadeWay = 4, GrenadeRadius = 1.5f, GrenadeRatio = 2, ReloadSeconds = 0.6f;

    readonly HeroController hero;
    readonly HeroControlEventHandler.InputType input;
    readonly HeroControlEventHandler controls;
    readonly BtnSkill grenade = new(new(HeroSkill.NameCode.Grenade, coolDown: 4) { m_RequireAim = true, m_RequireJoystick = true }, "icons/skills/DemolitionGrenade");
    readonly CountDownProgress reload = new();

    public HandControlShow(HeroController hero, HeroControlEventHandler.InputType input) : base("hand control")
    {
        (this.hero, this.input) = (hero, input);
        var blink = new BtnSkill(new(HeroSkill.NameCode.Blink, coolDown: 3) { m_Charge = 2 }, "icons/stats/MovementSpeed");
        controls = new(blink, grenade) { m_BloodScreen = new() };
        Compose(controls.m_BloodScreen, controls);
        Add(reload);
    }

    protected override void Created()
    {
        hero.SetHeroControl(controls);
        // SetHero puts the input type back to touch, so the chosen type is set after the hero has
        // received the controls.
        controls.SetInputType(input);
        (controls.ActionShootStart, controls.ActionActiveSkill) = (Fire, Cast);
        // Turns time left into the part loaded: with 0.3 of 0.6 seconds left the bar stands at
        // 0.5.
        reload.OnCounting = left => controls.SetReloadProgress(1 - left / ReloadSeconds);
        controls.m_BtnMove.ShowTut();
        PopupIngameTutorial.getInstance().Show(hero, onHide: controls.m_BtnMove.HideTut);
    }

    void Fire()
    {
        // A shot asked for during the reload is dropped, not kept for later.
        if (reload.COUNTING) return;
        hero.DoAttack();
        reload.StartCountDown(ReloadSeconds);
    }

    /// <summary>
    /// A grenade goes to the current target under auto aim, else along its own stick. Only the
    /// stick's X counts: (0.5, 0.8) throws it 2 units sideways, and X at 0 throws it 4 units ahead.
    /// Calling done takes the charge.
    /// </summary>
    void Cast(HeroSkill skill, Action done)
    {
        var ahead = new Vector2((int)hero.m_TowardDirect, 0);
        if (skill.m_NameCode == HeroSkill.NameCode.Blink) Blink(hero.Node.Position + ahead * BlinkWay);
        else if (controls.IsAutoAim() && hero.m_CurrentTarget is { } target) Blast(target.Node.Position);
        else Blast(hero.Node.Position + GrenadeWay * (grenade.m_Joystick.Axis.X == 0 ? ahead : grenade.m_Joystick.Axis with { Y = 0 }));
        done();
    }

    void Blink(Vector2 place)
    {
        hero.Node.Jump(place);
        hero.ShowFXSpeedUp(0.4f);
    }

    void Blast(Vector2 place)
    {
        GamePrefabManager.getInstance().Burst(SkillBursts.BigExplosion, place + new Vector2(0, 0.5f));
        hero.HitAround(place, GrenadeRadius, GrenadeRatio);
    }
}
