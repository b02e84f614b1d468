/*
 * Runs the alchemist's trades: the daily luminous, the shop refresh, crafting fragments from
 * stones, exchanging them between classes and turning them into a hero. A trade checks its
 * conditions in order, and the first that fails decides the error code. Only then is the price
 * taken, and Pay hands out the goods last. Fragments are counted per hero class, under the class
 * name as key, and leave the player through SpendFragments.
 */
namespace Velduran;

/// <summary>The alchemist: a daily allowance of luminous, and fragments that become heroes.</summary>
static partial class OfflineLogic
{
    const int FragmentsOfStone = 5;

    /// <summary>Nobody is left to call, so that fragments would be wasted.</summary>
    static bool HasEveryHero => DBHelper.GetListHeroAlchemy().Count == 0;

    public static BaseRewardResponse ReceiveDailyLuminous()
    {
        if (Player.alchemy_receive_daily_luminous) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_LUMINOUS_RECEIVED);
        // Set before paying, so that the claim is already marked when Pay runs and a second call
        // is refused.
        Player.alchemy_receive_daily_luminous = true;
        return Pay(new() { luminous = DBHelper.GetAlchemyDailyLuminous() }, "receive_daily_luminous");
    }

    /// <summary>Whoever calls has seen to the video or the price.</summary>
    public static BaseRewardResponse RefreshAlchemyShop()
    {
        DBHelper.RefreshAlchemyShop();
        return Done<BaseRewardResponse>();
    }

    public static BaseRewardResponse GetCraftAlchemyHero(HeroModel heroModel)
    {
        string hero_class = heroModel.m_Class.ToString();
        // The class decides which fragments are used, the rarity how many.
        int held = Player.GetAlchemyFragment(hero_class), needed = DBHelper.GetHeroFragmentRequire(heroModel.m_Rarity);
        if (held < needed) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_NOT_ENOUGH_FRAGMENT);
        if (DBHelper.GetDBPlayerHeroByNameCode(heroModel.m_NameCode) != null) return Refuse<BaseRewardResponse>(ErrorCode.HERO_ALREADY_OWNED);
        SpendFragments(hero_class, needed, "craft_alchemy_hero");
        return Pay(new() { heroes = { [heroModel.m_NameCode] = 1 } }, "craft_alchemy_hero",
            new() { ["hero_namecode"] = heroModel.m_NameCode, ["fragment"] = needed.ToString() });
    }

    public static BaseRewardResponse GetCraftAlchemyFragment1() => CraftFragments(1);
    public static BaseRewardResponse GetCraftAlchemyFragment10() => CraftFragments(10);

    /// <summary>Several fragments of one class for one of another.</summary>
    public static BaseRewardResponse ExchangeAlchemyFragment(HeroClass receive, HeroClass give, int count)
    {
        if (HasEveryHero) return Refuse<BaseRewardResponse>(ErrorCode.HERO_ALREADY_OWNED);
        if (give == HeroClass.None) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_NOTHING_TO_GIVE);
        if (receive == HeroClass.None || receive == give) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_NOTHING_TO_RECEIVE);
        if (count < 1) return Refuse<BaseRewardResponse>();
        // Multiplied as long, because a large count could overflow an int: a ratio of 3 and a
        // count of 1,000,000,000 make 3,000,000,000. The cast back to int further down is exact,
        // since by then the price is no higher than the fragments held, which are an int.
        long price = (long)DBHelper.GetAlchemyFragmentExchangeRatio() * count;
        if (Player.GetAlchemyFragment(give.ToString()) < price) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_NOT_ENOUGH_FRAGMENT);
        SpendFragments(give.ToString(), (int)price, "alchemy_exchange_fragment");
        return Pay(new() { alchemy_fragments = { [receive.ToString()] = count } }, "alchemy_exchange_fragment");
    }

    /// <summary>Each stone turns into fragments of a class that nobody can choose.</summary>
    static BaseRewardResponse CraftFragments(int stones)
    {
        if (HasEveryHero) return Refuse<BaseRewardResponse>(ErrorCode.HERO_ALREADY_OWNED);
        if (Player.hero_stone < stones) return Refuse<BaseRewardResponse>(ErrorCode.ALCHEMY_NOT_ENOUGH_STONE);
        var offer = new OfferData { alchemy_fragments = DBHelper.GetRandomAlchemyFragment(stones) };
        // Multiplies the drawn counts in the offer itself: 3 fragments drawn for one class become
        // 15.
        offer.alchemy_fragments.MultipleDict(FragmentsOfStone);
        TrackSpent("hero_stone", "summon_alchemy_fragment", Player.hero_stone, stones);
        Player.hero_stone -= stones;
        return Pay(offer, "summon_alchemy_fragment");
    }

    /// <summary>
    /// Does not check the amount. The caller must have made sure that enough is held, or the count
    /// would go below zero.
    /// </summary>
    static void SpendFragments(string hero_class, int amount, string location)
    {
        int held = Player.GetAlchemyFragment(hero_class);
        TrackSpent("alchemy_fragment_" + hero_class, location, held, amount);
        Player.SetAlchemyFragment(hero_class, held - amount);
    }
}
