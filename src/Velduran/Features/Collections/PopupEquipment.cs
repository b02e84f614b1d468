using Velduran.Engine;

namespace Velduran;

sealed class PopupWeapon() : PopupEquipment<PopupWeapon>(ItemCollection.Weapons, "Loadout/weapons");
sealed class PopupArmor() : PopupEquipment<PopupArmor>(ItemCollection.Armor, "Loadout/armors");
sealed class PopupBelt() : PopupEquipment<PopupBelt>(ItemCollection.Belts, "Loadout/belts");

/// <summary>All gear of a type, with one piece in full: to compare, put on and raise.</summary>
abstract class PopupEquipment<T>(GearCollection items, string title) : SingletonPopup<T> where T : PopupEquipment<T>, new()
{
    readonly Label owned = new("", Theme.Note.Sized(20));
    ItemDetails details = null!;
    CollectionGrid list = null!;
    CollectionFoot foot = null!;

    /// <summary>Begins with what is worn, or with the best there is.</summary>
    public override void Show()
    {
        base.Show();
        OnClickEquipmentSlot(items.LoadWorn() ?? items.FindBetter() ?? list.Cells.First().Item);
        CountOwned();
        ScrollToEquippedEquipment();
        foot.ShowHandOnce("tut_enhance_all_equipment");
    }

    /// <summary>The cell of what the player should put on; otherwise of the best piece of a rarity, or the first one.</summary>
    public UiNode FindBestEquipmentByRarity(ItemRarity rarity) =>
        list.CellOf(items.FindBetter()?.namecode ?? "")
        ?? list.Cells.FirstOrDefault(cell => cell.Item.m_Unlocked && cell.Item.m_Rarity == rarity) ?? list.Cells.First();

    protected override UiNode Build()
    {
        string name = typeof(T).Name["Popup".Length..];
        details = new(items, name) { OnClickEquip = item => items.Equip(0, item.namecode) };
        list = new(items, cellSize: 110, everyX: 138, everyY: 178) { Margin = new(-6, 0), OnClickItem = OnClickEquipmentSlot };
        foot = new(items) { OnGrown = growth => PopupEnhance.ShowGrowth(items, growth), OnLeave = Hide };
        var frame = new PopupFrame(title)
        {
            FrameHeight = 1076, Gap = 8,
            Content =
            [
                details,
                new SectionHead("Loadout/collection", owned),
                list,
                foot,
            ],
        };
        frame.Below<CloseButton>()!.Name = name + "_BtnClose";
        return frame;
    }

    /// <summary>A fusion can bring a new piece.</summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, CountOwned);

    void CountOwned() => owned.Write($"{items.LoadOwned().Count()}/{items.Order.Count()}");

    /// <summary>Or to the piece that should take its place: the red sign outside must lead to one inside.</summary>
    void ScrollToEquippedEquipment() => list.BringIntoSight((items.FindBetter() ?? details.Item).namecode);

    void OnClickEquipmentSlot(CollectionModel item)
    {
        details.Show(item);
        list.Chosen = item.namecode;
    }
}
