namespace Velduran;

/// <summary>A relic as a cell, on the plate of its class.</summary>
sealed class RelicItem(float size) : BaseSlotItem(size, iconPart: 0.78f)
{
    public RelicItem() : this(112) { }

    public void SetRelic(RelicModel relic)
    {
        SetItem(relic.Picture, relic.IsOwned ? relic.level : 0, (int)relic.relic_class);
        ShowLock(!relic.IsOwned);
        ShowEquiped(relic.IsWorn);
    }
}
