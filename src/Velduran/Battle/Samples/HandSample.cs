using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero is steered by hand against the usual monsters: with the mouse as finger, with keys, or with a game pad.</summary>
sealed class HandSample : MonsterSample
{
    const float BlinkWay = 2.5f, GrenadeWay = 4, GrenadeRadius = 1.5f, GrenadeRatio = 2, ReloadSeconds = 0.6f;

    static readonly Dictionary<string, HeroControlEventHandler.InputType> inputs = new()
    {
        ["touch"] = HeroControlEventHandler.InputType.MobileTouch,
        ["keys"] = HeroControlEventHandler.InputType.PC_Keyboard,
        ["pad"] = HeroControlEventHandler.InputType.PS4_GamePad,
    };

    readonly HeroControlEventHandler.InputType input;
    readonly HeroControlEventHandler controls;
    readonly BtnSkill grenade =
        new(new(HeroSkill.NameCode.Grenade, coolDown: 4) { m_RequireAim = true, m_RequireJoystick = true }, "icons/skills/DemolitionGrenade");
    readonly CountDownProgress reload = new();

    public HandSample(string page) : base(kind: "")
    {
        input = inputs.GetValueOrDefault(page, HeroControlEventHandler.InputType.MobileTouch);
        var blink = new BtnSkill(new(HeroSkill.NameCode.Blink, coolDown: 3) { m_Charge = 2 }, "icons/stats/MovementSpeed");
        controls = new(blink, grenade) { m_BloodScreen = new() };
        Overlay.Add(controls.m_BloodScreen);
        Overlay.Add(controls);
        Add(reload);
    }

    public static new readonly Sample Sample = new("hand", () => inputs.Keys, page => new HandSample(page));

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Hero.SetHeroControl(controls);
        controls.SetInputType(input);
        (controls.ActionShootStart, controls.ActionActiveSkill) = (Fire, Cast);
        reload.OnCounting = left => controls.SetReloadProgress(1 - left / ReloadSeconds);
        controls.m_BtnMove.ShowTut();
        PopupIngameTutorial.getInstance().Show(Hero, onHide: controls.m_BtnMove.HideTut);
    }

    void Fire()
    {
        if (reload.COUNTING) return;
        Hero.DoAttack();
        reload.StartCountDown(ReloadSeconds);
    }

    void Cast(HeroSkill skill, Action done)
    {
        var ahead = new Vector2((int)Hero.m_TowardDirect, 0);
        if (skill.m_NameCode == HeroSkill.NameCode.Blink) Blink(Hero.Node.Position + ahead * BlinkWay);
        else if (controls.IsAutoAim() && Hero.m_CurrentTarget is { } target) Blast(target.Node.Position);
        else Blast(Hero.Node.Position + GrenadeWay * (grenade.m_Joystick.Axis.X == 0 ? ahead : grenade.m_Joystick.Axis with { Y = 0 }));
        done();
    }

    void Blink(Vector2 place)
    {
        Hero.Node.Jump(place);
        Hero.ShowFXSpeedUp(0.4f);
    }

    void Blast(Vector2 place)
    {
        Prefabs.Burst(SkillBursts.BigExplosion, place + new Vector2(0, 0.5f));
        Hero.HitAround(place, GrenadeRadius, GrenadeRatio);
    }
}
