namespace Velduran;

/// <summary>Looks of heroes and weapons. They are bought with skin buttons or put together from shards.</summary>
static partial class DBHelper
{
    const string SkinButtons = "skin_button", DrawnFrom = "Summon";
    const int HeroSkinType = 0, WeaponSkinType = 1;

    static readonly RowsBy<DBSkin, string> skinsByCode = new(row => row.name_code);
    static readonly RowsBy<DBSkin, (int, string)> skinsByWearer = new(row => (row.type, row.item_code));

    public static List<DBSkin> GetAllSkin() => GetList<DBSkin>();
    public static IReadOnlyList<DBSkin> GetListSkinForHeros(string heroNameCode) => skinsByWearer.All((HeroSkinType, heroNameCode));
    public static IReadOnlyList<DBSkin> GetListSkinForWeapon(string weaponNameCode) => skinsByWearer.All((WeaponSkinType, weaponNameCode));
    public static DBSkin? GetSkinByNameCode(string name_code) => skinsByCode.First(name_code);

    /// <summary>0 for a hero's, 1 for a weapon's.</summary>
    public static int GetSkinType(string SkinCode) => GetSkinByNameCode(SkinCode)?.type ?? 0;

    public static List<DBSkin> GetListSkinsForGachaBox() => GetAllSkin().FindAll(row => row.place.Contains(DrawnFrom));

    /// <summary>-1 when the first shard is the whole skin.</summary>
    public static int SkinShardRequire(int rarity) => GetConfigInt($"skin_shard_{rarity}", -1);

    /// <summary>In skin buttons.</summary>
    public static int GetSkinPrice(int rarity) => GetConfigInt($"skin_cost_{rarity}", -1);

    /// <summary>A skin without a price can only be won.</summary>
    public static bool IsSkinForSale(DBSkin skin) => GetSkinPrice(skin.rarity) > 0 && !IsSkinUnlocked(skin.name_code);

    public static int GetSkinButton() => GetUserPropertyInt(SkinButtons, 0);
    public static void SetSkinButton(int value) => UserData.SetDataInt(SkinButtons, value);
    public static int GetSkinShard(string skinNameCode) => GetUserPropertyInt($"skin_{skinNameCode}_shard", 0);
    public static void SetSkinShard(string skinNameCode, int value) => UserData.SetDataInt($"skin_{skinNameCode}_shard", value);
    public static bool IsSkinUnlocked(string skinNameCode) => GetUserPropertyInt($"skin_{skinNameCode}_ul", 0) > 0;
    public static void SetSkinUnlocked(string skinNameCode) => UserData.SetDataInt($"skin_{skinNameCode}_ul", 1);

    public static bool ShouldShowSkinNoti() => GetListSkinCanBuy().Count > 0;
    public static bool ShouldShowSkinNoti(string nameCode) => GetListSkinCanBuy().Exists(skin => skin.name_code == nameCode);

    public static List<DBSkin> GetListSkinCanBuy() => GetAllSkin().FindAll(static skin => IsSkinForSale(skin) && GetSkinPrice(skin.rarity) <= GetSkinButton());

    /// <summary>The skin that a hero or weapon wears; "" for none.</summary>
    public static string GetUserSkin(string key) => GetGameData()?.data?.skins.GetValueOrDefault(key) ?? "";

    /// <summary>The figure in which the player's hero is seen: that of its skin, or its own.</summary>
    public static string GetLookOf(string heroNameCode) => GetSkinByNameCode(GetUserSkin(heroNameCode))?.name_code ?? heroNameCode;

    public static void SetUserSkin(string key, string value)
    {
        if (GetGameData()?.data is { } data) data.skins[key] = value;
    }

    /// <summary>Puts a skin on the hero or weapon that it is made for.</summary>
    public static void UpdateUserSkin(DBSkin? skin)
    {
        if (skin != null) SetUserSkin(skin.item_code, skin.name_code);
    }

    public static void ClearSkin(string name_code) => SetUserSkin(name_code, "");
}
