namespace Velduran;

/// <summary>A skill that a hero uses on command, in charges.</summary>
sealed class HeroSkill(HeroSkill.NameCode nameCode, float coolDown)
{
    public enum NameCode
    {
        None = -1,
        Blink, SilentSlash, Melt, MegaBullet, Grenade, RocketLauncher, KiBarrier, KirinFist, RocketLauncher_Ship, IonShield_Ship,
        TrickKnife, Retreat, EnterSandman, SmashingSolo, BerserkerRage, Punish, FlashBang, Chakram, SplitShot, Hawkeye,
    }

    public string m_Name = "";
    public NameCode m_NameCode = nameCode;
    public float m_CoolDown = coolDown;
    public int m_Charge = 1;
    public bool m_RequireJoystick, m_RequireAim;
    public string m_Desc = "";

    /// <summary>The values that tune it, by name.</summary>
    public Dictionary<string, float> m_SkillData = [];

    /// <summary>A copy that shares its values with this skill.</summary>
    public HeroSkill Clone() => (HeroSkill)MemberwiseClone();
}
