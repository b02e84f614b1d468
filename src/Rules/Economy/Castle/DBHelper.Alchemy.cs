namespace Velduran;

/// <summary>The alchemy: its day by the server's clock, its shop, the heroes at the cauldron, and the prices in fragments.</summary>
static partial class DBHelper
{
    const int LuminousWithoutHeroes = 100;

    public static HeroPosts AlchemyPosts =>
        new(Alchemist.alchemy_assign_heroes, Alchemist.alchemy_unlock_assign_slots, GameConfigManager.ALCHEMY_FREE_ASSIGN_SLOTS, GetAlchemyBonusPercentByRarity);

    static DBUserProperty Alchemist => GetGameData()!.data!;

    /// <summary>True when it has begun a new day.</summary>
    public static bool CheckAlchemyNewTime()
    {
        if (GetGameData()?.data is not { } player || !SlotShop.CheckNewDay(ref player.alchemy_daily_shop, ref player.last_alchemy_shop_time, GetListAlchemyShopModel)) return false;
        (player.alchemy_receive_daily_luminous, player.alchemy_refresh_shop_count) = (false, 0);
        return true;
    }

    /// <summary>Other offers on the same day. A midnight that nobody has noticed yet comes first.</summary>
    public static void RefreshAlchemyShop()
    {
        CheckAlchemyNewTime();
        SlotShop.Refresh(ref Alchemist.alchemy_daily_shop, ref Alchemist.alchemy_refresh_shop_count, GetListAlchemyShopModel);
    }

    public static bool CanRefreshAlchemyShopByAd() => Alchemist.alchemy_refresh_shop_count < GetConfigInt("alchemy_shop_max_refresh_ads_daily", 1);

    /// <summary>Luminous comes once a day, so whoever has spent it can buy nothing before the next, whatever the shop offers.</summary>
    public static bool CanBuyAlchemyToday() =>
        !Alchemist.alchemy_receive_daily_luminous || GetList<DBAlchemyShop>().Exists(static row => row.price <= Alchemist.luminous);

    public static List<AlchemyShopModel> GetListAlchemyShopModel() => SlotShop.Draw<AlchemyShopModel>(GetList<DBAlchemyShop>());

    public static int GetAlchemyDailyLuminous()
    {
        if (GameConfigManager.ALCHEMY_ENABLE_ASSIGN_HERO) return GameConfigManager.ALCHEMY_BASE_LUMINOUS + GetAlchemyBonusLuminous();
        int[] byHeroes = GetConfigNumbers<int>("daily_luminus_by_hero", "100|122|141|160|177|194|210|225|240|255");
        int heroes = Math.Min(GetListPlayerHeroes().Count, byHeroes.Length);
        return heroes == 0 ? LuminousWithoutHeroes : byHeroes[heroes - 1];
    }

    /// <summary>The part of the day's luminous that the heroes at the cauldron add.</summary>
    public static int GetAlchemyBonusLuminous() =>
        GameConfigManager.ALCHEMY_ENABLE_ASSIGN_HERO ? (int)((decimal)AlchemyPosts.Share * GameConfigManager.ALCHEMY_BASE_LUMINOUS) : 0;

    /// <summary>The name codes of all that the cauldron can call.</summary>
    public static string[] AlchemyHeroes => GetConfigString("list_hero_alchemy", "Witch|Snowy").Split('|');

    /// <summary>Those whom fragments can call and the player does not have yet.</summary>
    public static List<HeroModel> GetListHeroAlchemy() =>
    [
        .. AlchemyHeroes
            .Where(static hero => GetDBPlayerHeroByNameCode(hero) == null).Select(GetHeroByNameCode).OfType<HeroModel>(),
    ];

    public static int GetHeroFragmentRequire(ItemRarity rarity) => GetConfigInt($"craft_hero_fragment_cost_{(int)rarity}", 200);

    public static bool CanCraftAlchemyHero(HeroModel hero) => Alchemist.GetAlchemyFragment(hero.m_Class.ToString()) >= GetHeroFragmentRequire(hero.m_Rarity);

    public static int GetAlchemyFragmentExchangeRatio() => GetConfigInt("alchemy_fragment_exchange_ratio", 5);
}
