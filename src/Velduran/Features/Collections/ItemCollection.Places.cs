namespace Velduran;

// What is put on, and where.
abstract partial class ItemCollection
{
    /// <summary>So many can be put on once all places are open.</summary>
    public virtual int Places => 1;

    /// <summary>Name codes by place.</summary>
    public abstract IReadOnlyDictionary<int, string> Worn { get; }

    /// <summary>What the player should put on in place of something weaker; none where that is a matter of taste.</summary>
    public virtual CollectionModel? FindBetter() => null;

    /// <summary>Nothing better could be put on, and no place is free.</summary>
    public virtual bool IsWellEquipped() => CountOpenPlaces() <= Worn.Count;

    /// <summary>What opens a place; none for those that are always open.</summary>
    public virtual GameFeature? FeatureOf(int place) => null;

    public bool IsOpen(int place) => FeatureOf(place) is not { } feature || GameFeaturesUtils.IsUnlockedFeature(feature);

    public int CountOpenPlaces() => Enumerable.Range(0, Places).Count(IsOpen);

    /// <summary>The first open place without anything; -1 when the player must choose what to replace.</summary>
    public int FindFreePlace() => Enumerable.Range(0, Places).FirstOrDefault(place => IsOpen(place) && !Worn.ContainsKey(place), -1);

    /// <summary>Whether what stands there can be changed just now.</summary>
    public virtual bool IsBusy(int place) => false;

    /// <summary>Puts it on; whatever was there comes off. False when that is being used at the moment, or it is worn already.</summary>
    public bool Equip(int place, string namecode)
    {
        if (IsBusy(place) || PlaceOf(namecode) >= 0) return false;
        Put(place, namecode);
        SoundConfig.getInstance().PlaySoundEquip();
        Tell(place);
        return true;
    }

    /// <summary>Takes it off. False when it is not worn, or being used at the moment.</summary>
    public bool TakeOff(string namecode)
    {
        int place = PlaceOf(namecode);
        if (place < 0 || IsBusy(place)) return false;
        Put(place, "");
        Tell(place);
        return true;
    }

    /// <summary>-1 for what is not worn.</summary>
    public int PlaceOf(string namecode) => Worn.Where(place => place.Value == namecode).Select(static place => place.Key).FirstOrDefault(-1);

    /// <param name="namecode">Empty to clear the place.</param>
    protected abstract void Put(int place, string namecode);

    /// <summary>The running battle sees what stands there now.</summary>
    protected virtual void UpdateBattle(int place) { }
}
