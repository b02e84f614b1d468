/*
 * Lays out the pet tab, with the meadow and its slots above and the collection in a panel below,
 * and opens PopupPetStat for details.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The pets, and the meadow with those that fight along.</summary>
sealed class UIPet : CollectionTab
{
    /// <summary>
    /// GroundLine counts from the top of the page, so Land gets 352 - 70 = 282. The meadow ends at
    /// 420, two points under the panel's top at 418, which leaves no gap. Slots are 150 high and
    /// start at 210, so they end at FeetAt.
    /// </summary>
    const float MeadowTop = 70, MeadowHeight = 350, GroundLine = 352, FeetAt = 360, PanelTop = 418, TabBarCovers = 124;

    public UIPet() : this([.. Enumerable.Range(0, ItemCollection.Pets.Places).Select(static place => new PetEquipedSlot(place))]) { }

    UIPet(PetEquipedSlot[] slots) : base(ItemCollection.Pets, slots, new(ItemCollection.Pets, cellSize: 112, everyX: 152, everyY: 174)) => Compose(
        new Land(ArtStore.Shared.Maps[0], pointsPerUnit: 60)
        {
            Stretch = Stretch.Width, Height = MeadowHeight, Position = new(0, MeadowTop), GroundLine = GroundLine - MeadowTop,
        },
        new Ribbon("Loadout/Pet", shortest: 300) { Anchor = At.Top, Position = new(0, 104) },
        new PetDamage { Anchor = At.Top, Position = new(0, 188) },
        new Row(gap: 8) { Anchor = At.Top, Position = new(0, FeetAt - 150), Content = slots },
        new Panel("ui/panel") { Stretch = Stretch.Both, Margin = new(4, PanelTop, 4, TabBarCovers), Padding = new(8, 12, 8, 20), Content = [Collection] });

    protected override void OpenDetails(CollectionModel item) => PopupPetStat.getInstance().Show(item, this);
}
