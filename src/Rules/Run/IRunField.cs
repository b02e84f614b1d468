using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The battlefield, as far as a run needs to know it.</summary>
interface IRunField
{
    /// <summary>None where nobody fights.</summary>
    IRunHero? Hero { get; }

    bool IS_SHOWING_POPUP_PERK { get; set; }

    /// <summary>Since the boss came; nothing while none is fought.</summary>
    float? SecondsWithBoss { get; }
}

/// <summary>The hero who plays a run.</summary>
interface IRunHero
{
    /// <summary>The most different perks of each sort that he is offered.</summary>
    int m_SkillLimit { get; }

    /// <summary>His stats as they are now; its HP is the health that is left.</summary>
    HeroModel m_HeroDataCurrent { get; }

    /// <summary>What all hits of this battle would have dealt, and what they did deal.</summary>
    double m_OriginDamReceive { get; }

    /// <inheritdoc cref="m_OriginDamReceive"/>
    double m_InRoomHPLoss { get; }

    Vector2 Position { get; }

    /// <summary>The run has gained this perk or a level of it.</summary>
    void ApplyPerk(PerkModel perk);
}
