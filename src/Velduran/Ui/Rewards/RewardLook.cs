/*
 * Maps a reward to a picture path and a rarity, writes its amount, and tells first-time rewards
 * from repeated ones. Cards and popups call Of when they lay down or sort rewards, CountOf for the
 * text on a card, and FirstOnes once per showing for a function that is then asked card by card.
 * Config rows, levels and held shards come through DBHelper, so results follow the player's
 * current data.
 */
namespace Velduran;

/// <summary>What a reward looks like on any card: its picture, and how much it glitters.</summary>
readonly record struct RewardLook(string Picture, ItemRarity Rarity)
{
    const string Surprise = "Images/Equipment/random_equipment";

    public static RewardLook Of(ItemRewardData reward)
    {
        // Currencies leave here with their own look, so the arms below need only cover the rest.
        if (Currency.Of(reward.type) is { } currency) return new(currency.Picture, currency.Rarity);
        string code = reward.e_name_code, type = reward.type.ToString();
        // The random skin must come before the plain skin arm, which would take it otherwise. A
        // code without a database row falls back rather than failing: a hero to rarity 0,
        // equipment to the weapon folder, a skin to Epic. Types not listed use their enum name as
        // the file name.
        return reward.type switch
        {
            RewardType.exp => new("Images/UI/icon_exp", ItemRarity.UnCommon),
            RewardType.shard => new(PictureOfShard(reward), reward.rarity),
            RewardType.hero => new("Images/Characters/Heroes/HeroIcon/" + code, (ItemRarity)(DBHelper.GetHeroConfigByNameCode(code)?.rarity ?? 0)),
            RewardType.equipment => new(code == "" ? Surprise : PictureOfGear(DBHelper.GetDBEquipmentByNameCode(code)?.type ?? "weapon", code), reward.rarity),
            RewardType.gloves or RewardType.helmet => new(code == "" ? Surprise : PictureOfGear(type, code), reward.rarity),
            RewardType.material => new("Images/Equipment/Icon/ic_" + (code == "" ? "random" : code), ItemRarity.Rare),
            RewardType.token => new("Images/Event/token_" + reward.subValue.ToLowerInvariant(), ItemRarity.Epic),
            RewardType.mini_event_token => new($"Images/UI/{code}_token", ItemRarity.Rare),
            RewardType.alchemy_fragment => new("Images/UI/Alchemy/Fragments/fragment_" + code.ToLowerInvariant(), reward.rarity),
            RewardType.key => new("Images/UI/key_" + code, ItemRarity.Rare),
            RewardType.skin when reward.random_item => new(Surprise, ItemRarity.Epic),
            RewardType.skin => new("Images/DunMere/Skin/" + code, (ItemRarity?)DBHelper.GetSkinByNameCode(code)?.rarity ?? ItemRarity.Epic),
            RewardType.chest or RewardType.summon_box => new("Images/UI/chest_common", ItemRarity.Common),
            RewardType.large_summon_box => new("Images/UI/chest_uncommon", ItemRarity.UnCommon),
            RewardType.mega_summon_box => new("Images/UI/chest_rare", ItemRarity.Rare),
            RewardType.summon_box_gear => new("Images/UI/icon_summon_gear", ItemRarity.Epic),
            RewardType.summon_box_pet => new("Images/UI/icon_summon_pet", ItemRarity.Epic),
            RewardType.summon_box_skill => new("Images/UI/icon_summon_skill", ItemRarity.Epic),
            RewardType.hard_token => new("Images/UI/ic_hard_token", ItemRarity.Rare),
            RewardType.remove_ads => new("Images/UI/icon_remove_ads", ItemRarity.Legendary),
            RewardType.gacha_box => new(Surprise, ItemRarity.Epic),
            RewardType.orange_shining_box => new("Images/UI/orange_shining_box", ItemRarity.Epic),
            _ => new("Images/UI/" + type, ItemRarity.Rare),
        };
    }

    /// <summary>How much of it, as short as it fits on a card; nothing for what cannot be counted.</summary>
    public static string CountOf(ItemRewardData reward)
    {
        // The whole-skin test looks in the database and comes last, so it runs only for rewards
        // that the cheaper tests let through.
        if (reward.hide_count || reward.count <= 0 || reward.type is RewardType.remove_ads or RewardType.chest || IsWholeSkin(reward)) return "";
        // Their count is what lies in the box.
        if (reward.type is RewardType.summon_box_gear or RewardType.summon_box_pet or RewardType.summon_box_skill) return "1";
        // Gold of 999 is written as it stands and 1000 goes through Coins; other types are rounded
        // below 1,000,000 and shortened from there on.
        return Write(reward.type, reward.count);
    }

    /// <summary>The one form in which an amount is won, on cards as in texts.</summary>
    public static string Write(RewardType type, double count) => type switch
    {
        RewardType.gold when count < 1000 => $"{count}",
        RewardType.gold => Readable.Coins(count),
        _ when count >= 1_000_000 => Readable.Short(count, decimals: 0),
        _ => Readable.Number(Math.Round(count)),
    };

    /// <summary>As <see cref="CountOf"/>, but a box of summons counts what lies in it.</summary>
    public static string WorthOf(ItemRewardData reward) => CountOf(reward) is var count and not "1" ? count : Readable.Number(reward.count);

    /// <summary>Tells of each reward of a grant whether the player had none of it before.</summary>
    public static Func<ItemRewardData, bool> FirstOnes(BaseRewardData granted)
    {
        // This is worked out at once and needs the grant to be stored already, since the held
        // shards are taken to include the granted ones.
        var first = granted.shards.Where(static shard => HasOnly(shard.Value.count, shard.Value.type, shard.Key)).Select(static shard => shard.Key).ToHashSet();
        // Remove is true only the first time, so of two cards with the same shard code just the
        // first counts as new. Asking uses the mark up: ask once per card, and take a new function
        // for each showing.
        return reward => reward.type == RewardType.hero || reward.type == RewardType.shard && first.Remove(reward.e_name_code);
    }

    /// <summary>Its count is that of its shards.</summary>
    static bool IsWholeSkin(ItemRewardData reward) =>
        reward.type == RewardType.skin && DBHelper.GetSkinByNameCode(reward.e_name_code) is { } skin && reward.count >= DBHelper.SkinShardRequire(skin.rarity);

    static bool HasOnly(int shards, string type, string code)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return false;
        var (level, held) = type switch
        {
            "skill" => (player.GetSkillLevel(code, true), player.GetSkillShard(code)),
            "pet" => (player.GetPetLevel(code, true), player.GetPetShard(code)),
            _ => (player.GetEquipmentLevel(code, true), player.GetEquipmentShard(code)),
        };
        // With 5 shards granted, 5 held and level 1, there were none before; 12 held means 7 were
        // there, and level 2 rules it out whatever is held.
        return level <= 1 && held <= shards;
    }

    /// <summary>
    /// A subValue other than pet or skill serves as the gear folder, so weapon leads to
    /// Images/UI/Gear/weapon/ and the code.
    /// </summary>
    static string PictureOfShard(ItemRewardData shard) => shard.subValue switch
    {
        "pet" => "Images/UI/Pet/" + shard.e_name_code,
        "skill" => "Images/UI/Skill/" + shard.e_name_code,
        _ => PictureOfGear(shard.subValue, shard.e_name_code),
    };

    static string PictureOfGear(string type, string code) => $"Images/UI/Gear/{type}/{code}";
}
