/*
 * Builds a shop page from one section of daily deals, three of chests and two of packages, which
 * UpdateUI redraws together. Enabled starts a coroutine that rewrites the time left until the next
 * day once a second and calls UpdateUI whenever the clock's minute changes. UpdateUI runs the
 * daily check before it touches the sections, so that they draw what the check has left.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The deals of the day, chests and packages.</summary>
sealed class UIShopDailyWeekly : ShopPage
{
    readonly ShopSection<ShopItem> deals = NewSection("Daily");
    readonly ShopSection<ShopChestItem>[] chests;
    readonly ShopSection<ShopPackageItem> packages = NewPackages("Offers"), summons = NewPackages("Summon");

    public UIShopDailyWeekly()
    {
        chests = [.. new[] { "Chest", "SpecialChest", "HeroShard" }.Select(static category =>
            new ShopSection<ShopChestItem>(category, NewList(), static (card, item) => card.SetShopItem(item)))];
        Sections = [deals, .. chests, packages, summons];
    }

    public override void UpdateUI()
    {
        ShopUtils.CheckShopDaily();
        deals.UpdateUI();
        foreach (ShopSection<ShopChestItem> section in chests) section.UpdateUI();
        packages.UpdateUI();
        summons.UpdateUI();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Start(CountDown());
    }

    /// <summary>At midnight the deals change before the player's eyes; every minute the chests come nearer.</summary>
    IEnumerator<Wait> CountDown()
    {
        for (int minute = DateTime.Now.Minute; ; )
        {
            deals.Remark = string.Format(LanguageUtils.GetLocalizeShort("reset_in", LanguageCategory.Shop),
                MyUtils.FormatTimeSecondsSimple((int)GameUtils.GetTimeRemainToNextDay()));
            yield return Wait.RealSeconds(1);
            // The clock's minute is compared, not a count of 60 waits. A page opened at 12:00:40
            // is therefore redrawn about 20 seconds later, as 12:01 begins.
            if (DateTime.Now.Minute == minute) continue;
            minute = DateTime.Now.Minute;
            UpdateUI();
        }
    }

    static ShopSection<ShopPackageItem> NewPackages(string category) => new(category, NewList(), static (card, item) => card.SetShopItem(item));

    static Column NewList() => new(Theme.Gap) { Stretch = Stretch.Width };
}
