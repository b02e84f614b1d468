namespace Velduran;

/// <summary>Every perk that a run can offer, and the heroes' own skills. Saved runs hold the number, tables the name.</summary>
enum PerkType
{
    None = -1,
    OldSword, SwordOfLight, Crossbow, IronMace, MagicStaff,
    SpinningAxe, PepperBomb, SnowToss, StormCloud, BatFriends,

    SharpEdge = 50, BigHeart, QuickBoots, CoolHead, ThickScarf, LongArms, Chamomile, LuckyPurse,

    /// <summary>From here on, what two other perks grow into.</summary>
    KingsSword = 80, DawnBlade, BoltRain, ThunderMace, StarStaff, AxeCarousel,

    HealingPotion = 100, Gold100, Gold1000,

    Pointless = 200, SpiralShuriken, BountyShip, DestructiveMagic, SuperMutant, Snowball, BombasticBlast,
    DemolitionGrenade, DecisiveStrike,

    ArrowRain = 300, StopBarrier, RadiationIdle, RadiationKill, RadiationMove, PirateCannon,
}

/// <summary>The perks by which gear brings a skill; each is the <see cref="PerkType"/> of the same name.</summary>
enum EquipmentPerkSkill { None = -1, ArrowRain, StopBarrier, RadiationIdle, RadiationKill, RadiationMove, PirateCannon }

/// <summary>The weapons that have a perk; each is the <see cref="PerkType"/> of the same name.</summary>
enum WeaponType { Crossbow, MagicStaff, OldSword, IronMace, SwordOfLight }

enum PerkCategory { none = -1, Weapon, ActiveSkill, PassiveSkill, Supply }

/// <summary>What a passive perk improves.</summary>
enum PerkStatSupport
{
    none = -1,
    bonus_exp, bonus_atk, bonus_range, bonus_duration, hp_max, bonus_regen, bonus_speed, cooldown_reduction, bonus_gold,
    damage_reduction, bullet_speed, magnet_range, add_gold, regenerate, bonus_dmg,
}
