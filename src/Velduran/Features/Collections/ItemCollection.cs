namespace Velduran;

/// <summary>
/// One kind of things that the player collects: gear of a type, pets or skills. Shards raise them, what is fully grown
/// fuses into the next, and the best are put on. Screens and signs know them only by this, so that all look and work alike.
/// </summary>
/// <param name="name">Begins the names of its cells, which tutorials look for.</param>
/// <param name="texts">Where the names of its things are.</param>
/// <param name="summons">What leads to new ones; none for what only quests pay.</param>
abstract partial class ItemCollection(string name, LanguageCategory texts, GameFeature summons)
{
    public static readonly GearCollection
        Weapons = new(EquipmentType.weapon, HeroMainStat.ATK), Armor = new(EquipmentType.armor, HeroMainStat.HP),
        Belts = new(EquipmentType.belt, HeroMainStat.HP);

    public static readonly PetCollection Pets = new();
    public static readonly SkillCollection Skills = new();

    /// <summary>None for gear whose pieces are each one of their own.</summary>
    public static GearCollection? Of(EquipmentType type) => type switch
    {
        EquipmentType.weapon => Weapons,
        EquipmentType.armor => Armor,
        EquipmentType.belt => Belts,
        _ => null,
    };

    public string Name => name;

    public GameFeature Summons => summons;

    /// <summary>How much of its plate a picture takes.</summary>
    public virtual float IconPart => 0.7f;

    /// <summary>The name codes from the weakest to the strongest.</summary>
    public abstract IEnumerable<string> Order { get; }

    public abstract int TopLevel { get; }

    /// <summary>As it is now; none for what the game no longer has.</summary>
    public abstract CollectionModel? Load(string namecode);

    public abstract string PictureOf(CollectionModel item);

    /// <summary>What it does, one line each.</summary>
    public abstract IReadOnlyList<ItemEffect> Effects { get; }

    /// <summary>What cannot be told by numbers alone.</summary>
    public virtual string DescriptionOf(CollectionModel item) => "";

    /// <summary>Seconds until it can be used again; 0 for what never rests.</summary>
    public virtual float CooldownOf(CollectionModel item) => 0;

    /// <summary>The families that it belongs to.</summary>
    public virtual IEnumerable<string> TagsOf(CollectionModel item) => [];

    public string TextOf(CollectionModel item) => $"{texts}/{item.namecode}";

    /// <summary>The same item one level higher, or more when its shards reach so far; none at the top.</summary>
    public CollectionModel? LoadGrown(CollectionModel item)
    {
        if (item.IsAtTop || Load(item.namecode) is not { } grown) return null;
        grown.m_Level = Math.Min(TopLevel, item.m_Level + Math.Max(1, item.m_Shard / item.m_RequireShard));
        grown.CalcStat();
        return grown;
    }

    /// <summary>What it would take the place of, for a comparison; none where several are worn side by side.</summary>
    public virtual CollectionModel? LoadRival(CollectionModel item) => null;

    /// <summary>What ranks it among those of its rarity.</summary>
    public virtual double StrengthOf(CollectionModel item) => item.m_Level;

    /// <summary>All of them, in their order.</summary>
    public IEnumerable<CollectionModel> LoadAll() => Order.Select(Load).OfType<CollectionModel>();

    /// <summary>Those that the player has.</summary>
    public IEnumerable<CollectionModel> LoadOwned() => LoadAll().Where(static item => item.m_Unlocked);

    /// <summary>What all of them together add to the hero's main stat for being owned.</summary>
    public double SumOfOwned() => LoadOwned().Sum(OwnedEffectOf);

    /// <summary>The stat that owning them raises.</summary>
    public virtual HeroMainStat MainStat => HeroMainStat.ATK;

    protected abstract double OwnedEffectOf(CollectionModel item);

    protected static DBUserProperty Player =>
        DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player who could own anything.");
}
