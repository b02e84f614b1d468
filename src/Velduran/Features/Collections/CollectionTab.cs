using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A page for pets or skills: the places where they are put on, everything there is, and one button that raises it all.
/// How the places look is up to each page.
/// </summary>
abstract class CollectionTab : UiNode
{
    readonly ItemCollection items;
    readonly IReadOnlyList<CollectionPlace> places;
    readonly CollectionGrid list;
    readonly ReplacePanel replace;

    /// <summary>What the player wants to put on while every place is taken.</summary>
    CollectionModel? waiting;

    protected CollectionTab(ItemCollection items, IReadOnlyList<CollectionPlace> places, CollectionGrid list)
    {
        (this.items, this.places, this.list) = (items, places, list);
        Stretch = Stretch.Both;
        list.OnClickItem = OpenDetails;
        for (int i = 0; i < places.Count; i++)
        {
            int place = i;
            places[i].OnClick = () => OnClickEquipSlot(place);
        }
        replace = new(items) { OnClick = HideReplace };
        Collection = new()
        {
            Stretch = Stretch.Both,
            Content = [new Column(gap: 10) { Stretch = Stretch.Both, Content = [list, new CollectionFoot(items) { Margin = new(12, 0), OnGrown = ShowGrowth }] }, replace],
        };
    }

    /// <summary>Everything but the places.</summary>
    protected UiNode Collection { get; }

    public int GetNumber(CollectionModel item) => Numbered.FindIndex(cell => cell.Item.namecode == item.namecode);

    /// <summary>The one so many further on; after the last comes the first.</summary>
    public CollectionModel GetNeighbour(CollectionModel item, int by) => Numbered[(GetNumber(item) + by + Numbered.Count) % Numbered.Count].Item;

    /// <summary>Puts it into the first free place, or asks which one it should take. False when that is refused; the player was told why.</summary>
    public bool OnClickEquip(CollectionModel item)
    {
        int place = items.FindFreePlace();
        if (place >= 0) return Equip(place, item);
        ShowReplace(item);
        return true;
    }

    /// <inheritdoc cref="OnClickEquip"/>
    public bool OnClickRemove(CollectionModel item) => items.TakeOff(item.namecode) || TellBusy();

    protected abstract void OpenDetails(CollectionModel item);

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, LoadPlaces);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UNLOCK_FEATURE, LoadPlaces);
    }

    protected override void Enabled()
    {
        HideReplace();
        LoadPlaces();
    }

    List<CollectionCell> Numbered => [.. list.Cells];

    void LoadPlaces()
    {
        if (!IsAwake) return;
        for (int i = 0; i < places.Count; i++)
            places[i].Show(items.Worn.TryGetValue(i, out string? namecode) ? items.Load(namecode) : null, items.IsOpen(i));
    }

    void OnClickEquipSlot(int place)
    {
        if (!items.IsOpen(place)) GameFeaturesUtils.ShowGameFeatureUnlockRequire(items.FeatureOf(place)!.Value);
        else if (waiting != null) Equip(place, waiting);
        else if (items.Load(places[place].Shown) is { } item) OpenDetails(item);
        else Toast.showToast("Loadout/choose_below", 1);
    }

    bool Equip(int place, CollectionModel item)
    {
        if (!items.Equip(place, item.namecode)) return TellBusy();
        HideReplace();
        if (list.CellOf(item.namecode) is { } cell) places[place].Receive(cell);
        return true;
    }

    void ShowReplace(CollectionModel item)
    {
        waiting = item;
        replace.Show(item);
        foreach (CollectionPlace place in places) place.IsAsked = place.Shown != "";
    }

    void HideReplace()
    {
        waiting = null;
        replace.Active = false;
        foreach (CollectionPlace place in places) place.IsAsked = false;
    }

    void ShowGrowth(ItemCollection.Growth growth) =>
        CallFuncDelay.CallFunc(list.GrowthSeconds + 0.4f, realtime: true, () =>
        {
            if (IsAwake) PopupEnhance.ShowGrowth(items, growth);
        });

    static bool TellBusy()
    {
        Toast.showToast("Loadout/in_use");
        return false;
    }
}
