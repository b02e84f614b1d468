using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Gains the perks of a run.
sealed partial class HeroController
{
    /// <summary>Seconds of game time, so that it is seen when the choice has gone.</summary>
    const float GainShownAfter = 0.2f, GainSeconds = 1.2f;

    public HeroPerks Perks { get; }

    /// <summary>The most different perks of each sort that he is offered.</summary>
    public int m_SkillLimit { get; set; } = 6;

    Vector2 IRunHero.Position => Node.Position;

    /// <summary>How far he finds a target.</summary>
    public float Reach => m_AttackRange * Perks.ReachFactor;

    /// <summary>The run has gained this perk or a level of it; what it owns now stands in the lists of <see cref="GameDataManager"/>.</summary>
    public void ApplyPerk(PerkModel perk)
    {
        if (!game.IS_ON_GAME) return;
        double healthBefore = m_HeroDataCurrent.m_MaxHP;
        Perks.Refresh();
        if (IS_ALIVE) HealHero(Math.Max(0, m_HeroDataCurrent.m_MaxHP - healthBefore), showText: false); // more health comes filled
        if (perk.m_Category == PerkCategory.Supply) UseSupply(perk);
        StartAfter(GainShownAfter, () => ShowGain(perk));
    }

    /// <param name="part">Of his full health.</param>
    public void HealByPart(double part)
    {
        if (IS_ALIVE) HealHero(m_HeroDataCurrent.m_MaxHP * part, showText: m_HeroDataCurrent.m_HP < m_HeroDataCurrent.m_MaxHP);
    }

    void UseSupply(PerkModel supply)
    {
        if (supply.m_ActivePerkStats is [{ hpRatio: > 0 and var part }, ..]) HealByPart(part);
        if (InGameBase.instance?.m_BattleController.Mode is RunBattle run) GameDataManager.getInstance().CollectCoin(run.GoldOf(supply));
    }

    /// <summary>Its picture rises from him, in a burst that tells what sort it is.</summary>
    void ShowGain(PerkModel perk)
    {
        var sounds = SoundConfig.getInstance();
        (Spray[] burst, Action playSound) = perk switch
        {
            { m_Category: not PerkCategory.Supply } => (Sprays.LevelUp, (Action)sounds.PlaySoundPowerUp),
            { m_ActivePerkStats.Count: > 0 } => (SkillBursts.Heal, sounds.PlaySoundPerkPotion),
            _ => (SkillBursts.Coins, sounds.PlaySoundCoinCollect),
        };
        GamePrefabManager.getInstance().Burst(burst, m_HitboxCollider.Centre);
        playSound();
        Prop picture = Prop.Show($"icons/perks/{perk.m_NameCode}", Node.Position + new Vector2(0, m_BloodBar.Height + 0.6f), GainSeconds);
        (picture.Node.Scale, picture.Look.Layer) = (Vector2.Zero, BattleLayer.Signs);
        picture.Node.ScaleTo(1.3f, 0.3f, Ease.OutBack).MoveTo(picture.Node.Position + new Vector2(0, 1.2f), GainSeconds);
        picture.Look.FadeTo(0, GainSeconds, Ease.InCubic);
    }
}
