/*
 * Answers the questions of the shared collection logic for equipment of one type: rows, levels and
 * the worn piece are read through DBHelper and the player, and changes go out through
 * OfflineLogic. Two stats are kept apart throughout. The equipped effect alone ranks pieces and
 * decides what is better, while the owned effect feeds the sum over the whole collection and a row
 * of the details. Nothing is cached, so each question loads the models anew.
 */
namespace Velduran;

/// <summary>Gear of one type. One piece is worn; a better one takes its place.</summary>
sealed class GearCollection(EquipmentType type, HeroMainStat mainStat)
    : ItemCollection(type.ToString(), LanguageCategory.Equipment, type == EquipmentType.belt ? GameFeature.None : GameFeature.SummonGear)
{
    public EquipmentType Type => type;

    public override HeroMainStat MainStat => mainStat;

    public override IEnumerable<string> Order => DBHelper.GetEquipmentByType(Name).Select(static row => row.name_code);

    public override int TopLevel => DBHelper.GetEquipmentMaxLevelConfig();

    /// <summary>
    /// Place 0 is the only key, as there is one place. An empty or missing name code gives an empty
    /// dictionary, so that nothing counts as worn.
    /// </summary>
    public override IReadOnlyDictionary<int, string> Worn =>
        Player.GetEquippedEquipment(Name) is { Length: > 0 } namecode ? new Dictionary<int, string> { [0] = namecode } : [];

    /// <summary>As it is now; none when nothing is worn.</summary>
    public EquipmentModel? LoadWorn() => DBHelper.GetEquipmentModelByNamecode(Player.GetEquippedEquipment(Name));

    /// <summary>
    /// The worn piece is not compared with itself. With nothing worn, a new blank model is the
    /// rival, so the details still show a comparison.
    /// </summary>
    public override CollectionModel? LoadRival(CollectionModel item) => item.m_Equiped ? null : LoadWorn() ?? new EquipmentModel();

    public override CollectionModel? Load(string namecode) => DBHelper.GetEquipmentModelByNamecode(namecode);

    public override IReadOnlyList<ItemEffect> Effects =>
        [ItemEffect.Share("Loadout/owned", mainStat, OwnedEffectOf), ItemEffect.Share("Common/equipped", mainStat, EquippedEffectOf)];

    public override string PictureOf(CollectionModel item) => $"Images/UI/Gear/{Name}/{item.namecode}";

    /// <summary>The best piece, unless the player wears that already or one as good.</summary>
    public override CollectionModel? FindBetter()
    {
        // MaxBy gives null when nothing is owned, which ends in no suggestion.
        CollectionModel? best = LoadOwned().MaxBy(EquippedEffectOf);
        // Strictly greater, so a tie keeps what is worn: 0.3 against 0.3 suggests nothing, 0.31
        // against 0.3 does.
        return best != null && (LoadWorn() is not { } worn || EquippedEffectOf(best) > EquippedEffectOf(worn)) ? best : null;
    }

    public override double StrengthOf(CollectionModel item) => EquippedEffectOf(item);

    /// <summary>
    /// Takes the place of the count of free places: with nothing owned and nothing worn this is
    /// true, where that count would say false.
    /// </summary>
    public override bool IsWellEquipped() => FindBetter() == null;

    protected override double OwnedEffectOf(CollectionModel item) => ((EquipmentModel)item).GetOwnedStat(mainStat);

    double EquippedEffectOf(CollectionModel item) => ((EquipmentModel)item).GetEquippedStat(mainStat);

    protected override void Put(int place, string namecode) => OfflineLogic.DoEquipEquipment(type, namecode);

    public override bool CanGrowAny() => DBHelper.CanEnhanceAllEquipment(type);

    protected override EnhanceResponse EnhanceNow(string namecode) => OfflineLogic.DoEnhanceEquipment(namecode);
    protected override BaseResponse FuseNow(string namecode) => OfflineLogic.DoFuseEquipment(type, namecode);

    protected override Growth? EnhanceAllNow() => GrowthOf(OfflineLogic.DoEnhanceAllEquipment(type));
}
