namespace Velduran;

// What the perks of a run make of him. After the run another hero takes the field, so nothing here is ever taken back.
sealed partial class HeroController
{
    /// <summary>The most different perks of each sort that he is offered.</summary>
    public int m_SkillLimit { get; set; } = 6;

    /// <summary>The run has gained this perk or a level of it; what it owns now stands in the lists of <see cref="GameDataManager"/>.</summary>
    public void ApplyPerk(PerkModel perk) => UpdateHP(trails: false);
}
