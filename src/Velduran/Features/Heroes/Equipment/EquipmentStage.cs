using Velduran.Engine;

namespace Velduran;

/// <summary>A hero on the land with its name and strength, between the single items that it wears.</summary>
sealed class EquipmentStage : UiNode
{
    readonly HeroStage land = new(heroPointsPerUnit: 146);

    public EquipmentStage()
    {
        land.BtnChangeHero.IsTouchable = false;
        Compose(land, UILoadout.Edge(At.Top), UILoadout.Edge(At.Bottom), panelHeroDetail, playerEquipmentUI);
    }

    public PanelHeroDetails panelHeroDetail { get; } = new();

    public PlayerEquipmentUI playerEquipmentUI { get; } = new();

    public void Show(HeroModel hero)
    {
        land.Show(hero);
        panelHeroDetail.SetHero(hero);
    }

    /// <inheritdoc cref="HeroStage.Celebrate"/>
    public void Celebrate() => land.Celebrate();
}
