/*
 * Supplies the shared collection logic with pets, which are worn side by side in five places, each
 * opened by its own feature. It leaves FindBetter and LoadRival as they are, so no pet is
 * suggested over another and the details show no comparison. After a change the shared logic calls
 * UpdateBattle for each place concerned before it posts its event.
 */
namespace Velduran;

/// <summary>Pets; up to five of them fight beside the hero.</summary>
sealed class PetCollection() : ItemCollection("Pet", LanguageCategory.Pet, GameFeature.SummonPet)
{
    public override float IconPart => 0.8f;

    public override int Places => 5;

    public override IEnumerable<string> Order => DBHelper.GetListDBPet().Select(static row => row.namecode);

    public override int TopLevel => DBHelper.GetPetMaxLevelConfig();

    public override IReadOnlyDictionary<int, string> Worn => Player.equiped_pet;

    /// <summary>
    /// Counts on the features of the five places following one another in the enum: place 0 gives
    /// Pet1, place 3 the value three after it.
    /// </summary>
    public override GameFeature? FeatureOf(int place) => GameFeature.Pet1 + place;

    public override CollectionModel? Load(string namecode) => DBHelper.GetPetModelByNamecode(namecode);

    /// <summary>
    /// The first is a share of the hero's stat, written as a percentage; the others are the pet's
    /// own numbers with their own way of writing.
    /// </summary>
    public override IReadOnlyList<ItemEffect> Effects =>
    [
        ItemEffect.Share("Loadout/owned", HeroMainStat.ATK, OwnedEffectOf),
        new("Stats/PetDmg", HeroMainStat.PetDmg, static pet => ((PetModel)pet).m_Atk, static damage => Readable.Short(damage)),
        new("Stats/ASPD", HeroMainStat.ASPD, static pet => ((PetModel)pet).m_ASPD, static speed => $"{speed:0.##}/s"),
    ];

    public override IEnumerable<string> TagsOf(CollectionModel item) => ((PetModel)item).pet_class.Select(static kind => $"Pet/class_{kind}");

    public override string PictureOf(CollectionModel item) => "Images/UI/Pet/" + item.namecode;

    protected override double OwnedEffectOf(CollectionModel item) => ((PetModel)item).m_OwnedAtk;

    protected override void Put(int place, string namecode) => OfflineLogic.DoEquipPet(place, namecode);

    /// <summary>
    /// Without a home scene or a pet manager in it there is no battle to tell, and nothing happens.
    /// </summary>
    protected override void UpdateBattle(int place) => SceneHome.instance?.Below<PetBattleManager>()?.UpdatePetSlot(place);

    public override bool CanGrowAny() => DBHelper.CanEnhanceAllPet();

    protected override EnhanceResponse EnhanceNow(string namecode) => OfflineLogic.DoEnhancePet(namecode);
    protected override BaseResponse FuseNow(string namecode) => OfflineLogic.DoFusePet(namecode);

    protected override Growth? EnhanceAllNow() => GrowthOf(OfflineLogic.DoEnhanceAllPet());
}
