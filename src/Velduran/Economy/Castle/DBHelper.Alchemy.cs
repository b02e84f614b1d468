namespace Velduran;

/// <summary>The alchemy: its day by the server's clock, its shop, the heroes at the cauldron, and the prices in fragments.</summary>
static partial class DBHelper
{
    const int LuminousWithoutHeroes = 100;

    static readonly RowsBy<DBAlchemyShop, int> alchemyOffers = new(row => row.slot);

    public static HeroPosts AlchemyPosts =>
        new(Alchemist.alchemy_assign_heroes, Alchemist.alchemy_unlock_assign_slots, GameConfigManager.ALCHEMY_FREE_ASSIGN_SLOTS, GetAlchemyBonusPercentByRarity);

    static DBUserProperty Alchemist => GetGameData()!.data!;

    /// <summary>True when it has begun a new day. A clock that was set back gives nothing, but the next midnight counts as always.</summary>
    public static bool CheckAlchemyNewTime()
    {
        if (GetGameData()?.data is not { } player || !DayStamp.Renew(ref player.last_alchemy_shop_time, MyTimeManager.GetTimeNow())) return false;
        (player.alchemy_daily_shop, player.alchemy_receive_daily_luminous, player.alchemy_refresh_shop_count) = (GetListAlchemyShopModel(), false, 0);
        return true;
    }

    /// <summary>Today's offers; a shop that is empty is filled first.</summary>
    public static List<AlchemyShopModel> GetAlchemyDailyShop() =>
        Alchemist.alchemy_daily_shop is [_, ..] offers ? offers : Alchemist.alchemy_daily_shop = GetListAlchemyShopModel();

    /// <summary>Other offers on the same day. A midnight that nobody has noticed yet comes first.</summary>
    public static void RefreshAlchemyShop()
    {
        CheckAlchemyNewTime();
        Alchemist.alchemy_daily_shop = GetListAlchemyShopModel();
        Alchemist.alchemy_refresh_shop_count++;
    }

    public static bool CanRefreshAlchemyShopByAd() => Alchemist.alchemy_refresh_shop_count < GetConfigInt("alchemy_shop_max_refresh_ads_daily", 1);

    /// <summary>Draws one row for every slot that has any.</summary>
    public static List<AlchemyShopModel> GetListAlchemyShopModel() =>
    [
        .. GetList<DBAlchemyShop>().Select(static row => row.slot).Distinct().Order().Select(static slot => Dice.Pick(alchemyOffers.All(slot)))
            .Where(static row => row.rewards.Count > 0)
            .Select(static row => new AlchemyShopModel { slot = row.slot, price = row.price, rewardData = row.rewards[0].DrawOffer() }),
    ];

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
