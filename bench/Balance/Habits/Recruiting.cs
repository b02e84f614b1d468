namespace Velduran.Balance;

/// <summary>From the second day on opens one crate at each visit, in the hope of a hero.</summary>
sealed class Recruiting() : Habit(GameFeature.Shop, Turn.Spend)
{
    bool hasOpened;

    public override bool Look(Visit visit)
    {
        if (hasOpened || visit.Appointment.Day == 1) return false;
        return hasOpened = TryEach(DBHelper.GetListShopItemsByCategory("HeroShard"), static crate => OfflineLogic.BuyShopItem(crate, ShopUtils.GetChestStatus(crate), watchAds: false));
    }
}
