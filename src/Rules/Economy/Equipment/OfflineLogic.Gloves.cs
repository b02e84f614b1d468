/*
 * Pairs of gloves are equipped, enhanced one level at a time and dismantled for material.
 * CheckUpgradeGloves prices a pair for display, and DoEnhanceGloves runs it again on the stored
 * row before paying. Both dismantling calls share Dismantle, which takes a list of rows. The
 * balance and the uid of the worn pair are kept on Player, and each successful change is followed
 * by UpdateGlovesStat so that the hero's stats match.
 */
namespace Velduran;

/// <summary>Gloves are enhanced with a material of theirs, and give some back when they are taken apart.</summary>
static partial class OfflineLogic
{
    const int HighestGlovesLevel = 10;

    public static GlovesUpgradeStatus CheckUpgradeGloves(GlovesModel model)
    {
        int price = DBHelper.GetGlovesUpgradeCost(model.m_EnhanceLevel, (int)model.m_Rarity);
        // The highest level is tested first, so a pair at level 10 reports that and not a lack of
        // material. A balance equal to the price is enough.
        int error_code = model.m_EnhanceLevel >= HighestGlovesLevel ? ErrorCode.GLOVES_LEVEL_MAX
            : Player.gloves_material < price ? ErrorCode.GLOVES_NOT_ENOUGH_MATERIAL
            : 0;
        return new()
        {
            error_code = error_code,
            material_enhance_cost = error_code == ErrorCode.GLOVES_LEVEL_MAX ? 0 : price,
            material_dismantle_cost = DBHelper.GetGlovesDismantleCost(model.m_EnhanceLevel, (int)model.m_Rarity),
        };
    }

    /// <param name="uid">Empty to take them off.</param>
    public static BaseResponse DoEquipGloves(string uid)
    {
        // The worn uid is set before the stats are worked out, or they would still count the
        // former pair.
        Player.SetEquippedGloves(uid);
        HeroStats.UpdateGlovesStat();
        return Done<BaseResponse>();
    }

    public static EnhanceGlovesResponse DoEnhanceGloves(GlovesModel model, GlovesUpgradeStatus status)
    {
        if (!status.can_upgrade || DBHelper.GetDBPlayerGlovesByUid(model.uid) is not { } gloves) return Refuse<EnhanceGlovesResponse>(status.error_code);
        // The caller's status may be outdated, so the price charged comes from the stored row and
        // the present balance.
        GlovesUpgradeStatus now = CheckUpgradeGloves(DBHelper.GetGlovesModelFromPlayerGloves(gloves));
        // The level must match too: a second call with a model of level 3 finds the row at 4 and
        // is refused instead of buying another level.
        if (!now.can_upgrade || gloves.enhance_level != model.m_EnhanceLevel) return Refuse<EnhanceGlovesResponse>(now.error_code);
        TrackSpent("gloves_material", "enhance_gloves", Player.gloves_material, now.material_enhance_cost);
        Player.gloves_material -= now.material_enhance_cost;
        gloves.enhance_level++;
        DBHelper.AddNewItem(gloves);
        TaskCreator.AddTaskUpdatePlayerGlovesItem(gloves);
        HeroStats.UpdateGlovesStat();
        Keep();
        return new() { success = 1, res_gloves = DBHelper.GetGlovesModelFromPlayerGloves(gloves) };
    }

    /// <summary>The answer's <c>resourceNeed</c> is the material that came back.</summary>
    public static BaseResponse DoDismantleGloves(GlovesModel model) =>
        Dismantle(DBHelper.GetDBPlayerGlovesByUid(model.uid) is { } gloves ? [gloves] : []);

    /// <summary>
    /// Nothing is filtered out of the list here, so a worn pair in it goes as well.
    /// </summary>
    public static BaseResponse DoDismantleAllGloves() => Dismantle(DBHelper.GetListDBPlayerGloves());

    static BaseResponse Dismantle(List<DBPlayerGloves> gloves)
    {
        // An unknown uid arrives as an empty list and ends here, before balance or stats are
        // touched.
        if (gloves.Count == 0) return Refuse<BaseResponse>();
        List<string> uids = [.. gloves.Select(row => row.uid)];
        int material = gloves.Sum(row => DBHelper.GetGlovesDismantleCost(row.enhance_level, row.rarity));
        TrackEarned("gloves_material", "dismantle_gloves", Player.gloves_material, material);
        Player.gloves_material = Player.gloves_material.Plus(material);
        // A worn pair is taken off before its row goes, so Player does not keep the uid of a
        // deleted one.
        if (uids.Contains(Player.equipped_gloves_uid ?? "")) Player.RemoveEquippedGloves();
        DBHelper.DeletePlayerGlovesIds(uids);
        TaskCreator.AddDeleteGlovesItems(uids);
        HeroStats.UpdateGlovesStat();
        Keep();
        return new() { success = 1, resourceType = RewardType.gloves_material, resourceNeed = material };
    }
}

sealed class GlovesUpgradeStatus : UpgradeCheck
{
    /// <summary>
    /// It is 0 at the highest level, where there is nothing left to buy.
    /// </summary>
    public int material_enhance_cost;

    /// <summary>The material that taking the pair apart gives back.</summary>
    public int material_dismantle_cost;
}

sealed class EnhanceGlovesResponse : BaseResponse
{
    public GlovesModel? res_gloves;
}
