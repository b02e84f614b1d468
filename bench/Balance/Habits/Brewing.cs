namespace Velduran.Balance;

/// <summary>The alchemy: spends the day's luminite, on hero stones first, and calls whom the essences allow.</summary>
sealed class Brewing() : Habit(GameFeature.Alchemy, Turn.Spend)
{
    public override bool Look(Visit visit)
    {
        Staff(DBHelper.AlchemyPosts);
        if (OfflineLogic.ReceiveDailyLuminous().success == 0) return false;
        TryEach(Player.alchemy_daily_shop.OrderByDescending(static offer => (offer.rewardData?.type == RewardType.hero_stone, offer.price)), OfflineLogic.BuyAlchemyShopItem);
        Repeat(static () => OfflineLogic.GetCraftAlchemyFragment1().success > 0);
        TryEach(DBHelper.GetListHeroAlchemy(), Call);
        return true;
    }

    /// <summary>Essences of the other classes are exchanged only when that is enough for the hero.</summary>
    static BaseResponse Call(HeroModel hero)
    {
        HeroClass[] others = [.. Enum.GetValues<HeroClass>().Except([HeroClass.None, hero.m_Class])];
        if (Held(hero.m_Class) + others.Sum(Worth) < DBHelper.GetHeroFragmentRequire(hero.m_Rarity)) return new();
        foreach (HeroClass other in others.TakeWhile(_ => !DBHelper.CanCraftAlchemyHero(hero))) OfflineLogic.ExchangeAlchemyFragment(hero.m_Class, other, Worth(other));
        return OfflineLogic.GetCraftAlchemyHero(hero);

        static int Held(HeroClass kind) => Player.GetAlchemyFragment(kind.ToString());
        static int Worth(HeroClass kind) => Held(kind) / DBHelper.GetAlchemyFragmentExchangeRatio();
    }
}
