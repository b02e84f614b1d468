/*
 * Reports what an upgrade, unlock, summon, revive or fusion changed. Some answers put their
 * numbers right beside success, others wrap a changed row in data, which may be null. The enhance
 * and fuse answers share abstract bases, so that code can treat equipment, skills and pets alike
 * through list_enhance, reward and Fused, while the sealed types settle the names and types that
 * travel.
 */
namespace Velduran;

sealed class LevelUpHeroResponse : BaseResponse
{
    public int level_before;
    public int level_after;
    public int hero_material_spent;
    public int exp_hero;
}

sealed class EvolveHeroResponse : BaseResponse
{
    public int promotion_before;
    public int promotion_after;
    public int hero_upgrade_spent;
}

sealed class UnlockHeroResponse : Response<UnlockHeroData>;

sealed class UnlockHeroData
{
    public DBPlayerHero? player_hero;
}

sealed class MainUpgradeResponse : BaseResponse
{
    public int current_level;
    public double stat_value;
}

sealed class UpgradeResponse : Response<UpgradeData>;

sealed class UpgradeData
{
    public DBPlayerUpgrade? player_upgrade;
}

sealed class EnhanceCollectionBookResponse : BaseResponse
{
    public int old_level;
    public int new_level;
}

sealed class RelicSummonResponse : BaseResponse
{
    public string namecode = "";
    public double material_require;
}

sealed class UsingReviveResponse : Response<UsingReviveData>;

sealed class UsingReviveData
{
    public DBGameData? game_data;
}

/// <summary>Items that grew by their shards: name code → levels before and after.</summary>
abstract class EnhanceResponse : BaseResponse
{
    /// <summary>
    /// An item that went from level 3 to 5 has (3, 5). The names before and after exist only for
    /// the compiler; Newtonsoft.Json by default writes the pair as Item1 and Item2.
    /// </summary>
    public Dictionary<string, (int before, int after)> list_enhance = [];
}

sealed class EnhanceEquipmentResponse : EnhanceResponse;
sealed class EnhanceSkillResponse : EnhanceResponse;
sealed class EnhancePetResponse : EnhanceResponse;

/// <summary>Everything of a kind that could grow did, and what was fully grown fused.</summary>
abstract class EnhanceAllResponse<TFuse> : EnhanceResponse where TFuse : FuseResult
{
    /// <summary>
    /// Null when the answer brings no fusion, so check it before reading Fused or reward.
    /// </summary>
    public TFuse? fuse_data;
}

/// <summary>
/// Names a concrete fuse result, since reading JSON cannot create the abstract FuseResult.
/// </summary>
sealed class EnhanceAllEquipmentResponse : EnhanceAllResponse<FuseEquipmentResultResponse>;
sealed class EnhanceAllSkillResponse : EnhanceAllResponse<FuseSkillResultResponse>;
sealed class EnhanceAllPetResponse : EnhanceAllResponse<FusePetResultResponse>;

sealed class FuseEquipmentResponse : Response<FuseEquipmentResultResponse>;
sealed class FuseSkillResponse : Response<FuseSkillResultResponse>;
sealed class FusePetResponse : Response<FusePetResultResponse>;

/// <summary>What fused, and the shards that it gave, both by name code.</summary>
abstract class FuseResult
{
    public Dictionary<string, int> reward = [];

    /// <summary>The list, which travels under a name of its own for each kind.</summary>
    internal abstract List<string> Fused { get; }
}

sealed class FuseEquipmentResultResponse : FuseResult
{
    public List<string> fused_equipment = [];
    /// <summary>
    /// Hands out the very list that travels, not a copy, so adding to it changes the answer. Being
    /// internal, it is skipped by Newtonsoft.Json by default, and the list is not written twice.
    /// </summary>
    internal override List<string> Fused => fused_equipment;
}

sealed class FuseSkillResultResponse : FuseResult
{
    public List<string> fused_skill = [];
    internal override List<string> Fused => fused_skill;
}

sealed class FusePetResultResponse : FuseResult
{
    public List<string> fused_pet = [];
    internal override List<string> Fused => fused_pet;
}
