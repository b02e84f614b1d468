/*
 * Finds the localized name and description of a reward. Both public methods choose a text key by
 * the reward's type, refined by its name code, rarity or subValue, and look it up in the language
 * tables. Types without a case of their own use their lower-case name as the key. The cases are
 * tried from top to bottom, so one with a condition has to stand before the general one for the
 * same type.
 */
namespace Velduran;

// How a reward is called, and what the player is told about it.
partial class ItemRewardData
{
    /// <summary>
    /// Used only when the reward names no number itself. A subValue of "25" gives 25; without a
    /// number there, a count of 3 gives 3 and a count of 1 gives these 10.
    /// </summary>
    const int ShardsInGearBox = 10;

    /// <summary>
    /// A hero without a configuration is called a new hero. A random skin, or an event token
    /// without a name code, falls through to the last case and gets the general name of its type.
    /// </summary>
    public string GetRewardName() => type switch
    {
        RewardType.shard => LanguageUtils.GetLocalizeShort(e_name_code, subValue switch
        {
            "skill" => LanguageCategory.Skill,
            "pet" => LanguageCategory.Pet,
            _ => LanguageCategory.Equipment,
        }),
        RewardType.hero when DBHelper.GetHeroConfigByNameCode(e_name_code) != null => LanguageUtils.GetLocalizeShort(e_name_code, LanguageCategory.Hero),
        RewardType.hero => LanguageUtils.GetLocalizeString("new_hero", "New hero", LanguageCategory.Equipment),
        RewardType.equipment or RewardType.gloves or RewardType.helmet => e_name_code == ""
            ? LanguageUtils.GetLocalizeShort("equipment_random_" + rarity)
            : LanguageUtils.GetLocalizeShort(e_name_code, LanguageCategory.Equipment),
        RewardType.material => LanguageUtils.GetLocalizeShort("m_" + e_name_code),
        RewardType.key => LanguageUtils.GetLocalizeShort("key_" + e_name_code, LanguageCategory.Currency),
        RewardType.mini_event_token when e_name_code != "" => LanguageUtils.GetLocalizeShort("mini_event_token_" + e_name_code, LanguageCategory.Currency),
        RewardType.skin when !random_item => LanguageUtils.GetLocalizeShort(DBHelper.GetSkinByNameCode(e_name_code)?.name ?? e_name_code),
        RewardType.alchemy_fragment => LanguageUtils.GetLocalizeShort(e_name_code == "" ? "equipment_random_" : "alchemy_fragments_" + e_name_code),
        RewardType.summon_box_gear => string.Format(LanguageUtils.GetLocalizeShort("summon_box_gear"),
            int.TryParse(subValue, out int shards) ? shards : count > 1 ? (int)count : ShardsInGearBox),
        _ => LanguageUtils.GetLocalizeShort(type.ToString().ToLowerInvariant(), LanguageCategory.Currency),
    };

    public string GetInfo()
    {
        // Invariant, so that the keys come out the same whatever the language of the device.
        string lowerType = type.ToString().ToLowerInvariant();
        // Where a text for the particular thing may be missing, the general one of its type is
        // passed along as the fallback: a material tries "info_m_" with its code, then
        // "info_material". The three special boxes put count into their text as it is, without the
        // subValue and the default that the name of a gear box uses.
        return type switch
        {
            RewardType.hero => GetRewardName(),
            RewardType.equipment or RewardType.helmet when e_name_code == "" => Info($"{lowerType}_random_{rarity}"),
            RewardType.shard or RewardType.equipment or RewardType.gloves or RewardType.helmet =>
                LanguageUtils.GetLocalizeString(e_name_code + "_desc", Info(lowerType), LanguageCategory.Equipment),
            RewardType.material => LanguageUtils.GetLocalizeString("info_m_" + e_name_code, Info(lowerType), LanguageCategory.Info_Item),
            RewardType.skin when !random_item => LanguageUtils.GetLocalizeString("skin_" + e_name_code, Info(lowerType), LanguageCategory.Info_Item),
            RewardType.key => Info("key_" + e_name_code),
            RewardType.mini_event_token => Info(e_name_code.ToLowerInvariant() + "_token"),
            RewardType.alchemy_fragment => Info("alchemy_fragment_" + e_name_code),
            RewardType.summon_box_gear or RewardType.summon_box_pet or RewardType.summon_box_skill => string.Format(Info(lowerType), count),
            _ => Info(lowerType),
        };
    }

    static string Info(string name) => LanguageUtils.GetLocalizeShort("info_" + name, LanguageCategory.Info_Item);
}
