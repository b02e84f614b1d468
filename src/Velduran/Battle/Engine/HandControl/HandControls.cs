using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Sticks and buttons for a hero who is steered by hand, with what they do: a shot, a blink and a grenade.</summary>
sealed class HandControls : Canvas
{
    const float BlinkWay = 2.5f, GrenadeWay = 4, GrenadeRadius = 1.5f, GrenadeRatio = 2, ReloadSeconds = 0.6f;

    /// <summary>A stick that leans less was only tapped: the grenade flies ahead, not onto his own feet.</summary>
    const float LeastAim = 0.3f;

    readonly BtnSkill grenade;
    readonly CountDownProgress reload = new();
    HeroController hero = null!;

    /// <param name="grenades">So many and no more; without a number one comes back again and again.</param>
    public HandControls(int? grenades = null) : base("hand")
    {
        var blink = new BtnSkill(new(HeroSkill.NameCode.Blink, coolDown: 3) { m_Charge = 2 }, "icons/stats/MovementSpeed");
        var thrown = new HeroSkill(HeroSkill.NameCode.Grenade, coolDown: 4) { m_RequireAim = true, m_RequireJoystick = true, m_Charge = grenades ?? 1 };
        grenade = new(thrown, "icons/skills/DemolitionGrenade") { IS_ONE_TIME = grenades != null };
        Handler = new(blink, grenade) { m_BloodScreen = new() };
        reload.OnCounting = left => Handler.SetReloadProgress(1 - left / ReloadSeconds);
        Add(Handler.m_BloodScreen);
        Add(Handler);
        Add(reload);
    }

    public HeroControlEventHandler Handler { get; }

    public void Steer(HeroController steered)
    {
        hero = steered;
        hero.SetHeroControl(Handler);
        (Handler.ActionShootStart, Handler.ActionActiveSkill) = (Fire, Cast);
    }

    void Fire()
    {
        if (reload.COUNTING) return;
        hero.DoAttack();
        reload.StartCountDown(ReloadSeconds);
    }

    void Cast(HeroSkill skill, Action done)
    {
        var ahead = new Vector2((int)hero.m_TowardDirect, 0);
        float aim = grenade.m_Joystick.Axis.X;
        if (skill.m_NameCode == HeroSkill.NameCode.Blink) Blink(hero.Node.Position + ahead * BlinkWay);
        else if (Handler.IsAutoAim() && hero.m_CurrentTarget is { } target) Blast(target.Node.Position);
        else Blast(hero.Node.Position + GrenadeWay * (Math.Abs(aim) < LeastAim ? ahead : new(aim, 0)));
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
