namespace Velduran;

/// <summary>What the relics that the player wears do to those who come at a hero of the player's, and when he is hit.</summary>
sealed class WornRelics(HeroController hero) : IHeroPower
{
    bool isShielded, hasRingWoken;

    /// <summary>The part of his health at which the dragon's ring makes all skills ready, once a battle; 0 never.</summary>
    double ringWakesAt;

    /// <summary>The part of their speed at which enemies walk.</summary>
    public float EnemyPace { get; private set; } = 1;

    public void ResetData()
    {
        hasRingWoken = false;
        Reload();
    }

    /// <summary>Others are worn now, also in the middle of a battle.</summary>
    public void Reload()
    {
        isShielded = hero.RelicLevel(RelicNamecode.shield_necklace) > 0;
        ringWakesAt = hero.RelicValue(RelicNamecode.dragon_ring);
        EnemyPace = 1 - (float)hero.RelicValue(RelicNamecode.priest_mask);
    }

    public double Soften(double dam) => isShielded ? dam / 2 : dam;

    public void Hurt()
    {
        HeroModel now = hero.m_HeroDataCurrent;
        if (hasRingWoken || ringWakesAt == 0 || now.m_HP > now.m_MaxHP * ringWakesAt) return;
        hasRingWoken = true;
        hero.Stage.Scene.Below<SkillController>()?.ResetAllSkill();
    }
}
