/*
 * Fits skills into the general ItemCollection, which gets its order, models, limits and texts
 * through these overrides. Reading goes mostly through DBHelper, while equipping, enhancing and
 * fusing go through OfflineLogic. The skill controller of the home scene is asked whether a place
 * is in use and told when one has changed; without that scene no place counts as busy.
 */
namespace Velduran;

/// <summary>Skills; up to six of them stand on the bar of the battle.</summary>
sealed class SkillCollection() : ItemCollection("Skill", LanguageCategory.Skill, GameFeature.SummonSkill)
{
    public override float IconPart => 0.66f;

    /// <summary>
    /// UILoadoutSkill builds one slot for each place counted here, so a change also alters the
    /// width of its row.
    /// </summary>
    public override int Places => 6;

    public override IEnumerable<string> Order => DBHelper.GetListDBSkill().Select(static row => row.namecode);

    public override int TopLevel => DBHelper.GetSkillMaxLevelConfig();

    public override IReadOnlyDictionary<int, string> Worn => Player.equiped_skill;

    public override GameFeature? FeatureOf(int place) => SkillController.GateOf(place);

    /// <summary>The skill there is being cast.</summary>
    public override bool IsBusy(int place) => SceneHome.instance?.skillController.IsUsingSkill(place) == true;

    public override CollectionModel? Load(string namecode) => DBHelper.GetSkillModelByNamecode(namecode);

    public override IReadOnlyList<ItemEffect> Effects => [ItemEffect.Share("Loadout/owned", HeroMainStat.ATK, OwnedEffectOf)];

    /// <summary>
    /// The cast here, as in the cooldown and the owned effect, needs a model of a skill, such as
    /// Load returns; another kind of CollectionModel would throw.
    /// </summary>
    public override string DescriptionOf(CollectionModel item) => SkillUtils.GetSkillDesc((SkillModel)item);

    public override float CooldownOf(CollectionModel item) => ((SkillModel)item).m_Cooldown;

    public override string PictureOf(CollectionModel item) => "Images/UI/Skill/" + item.namecode;

    protected override double OwnedEffectOf(CollectionModel item) => ((SkillModel)item).m_OwnedAtk;

    protected override void Put(int place, string namecode) => OfflineLogic.DoEquipSkill(place, namecode);

    /// <summary>
    /// Skipped without a home scene; Put needs none and can still store the choice.
    /// </summary>
    protected override void UpdateBattle(int place) => SceneHome.instance?.skillController.UpdateSkillSlot(place);

    public override bool CanGrowAny() => DBHelper.CanEnhanceAllSkill();

    protected override EnhanceResponse EnhanceNow(string namecode) => OfflineLogic.DoEnhanceSkill(namecode);
    protected override BaseResponse FuseNow(string namecode) => OfflineLogic.DoFuseSkill(namecode);

    protected override Growth? EnhanceAllNow() => GrowthOf(OfflineLogic.DoEnhanceAllSkill());
}
