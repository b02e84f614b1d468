/*
 * Offers named openings of the home screen around the loadout, and a player record with enough in
 * it to fill them. Sample.OverHome takes MakePlayer together with the openings; each opening gets
 * the home screen and shows a tab or a popup. Several of them lean on what MakePlayer leaves
 * behind, such as an unlocked hero or a skill that is owned but not equipped. The helpers below
 * reach their places through the screen's own tab and click handlers.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The home screen, opened somewhere in the loadout: "--open loadout/weapon". In an empty data folder the player owns a bit
/// of everything.
/// </summary>
static class LoadoutSample
{
    /// <summary>
    /// "hero to promote" relies on the Ninja that MakePlayer saves at level 100, so the two must
    /// keep the same name code.
    /// </summary>
    public static readonly Sample Sample = Sample.OverHome("loadout", MakePlayer, new()
    {
        ["hero"] = static home => home.panelBottom.OnClickTab(HomeSubScreen.Loadout),
        ["home"] = static _ => { },
        ["skill"] = static home => OpenSkills(home),
        ["pet"] = static home => home.panelBottom.OnClickTab(HomeSubScreen.Pet),
        ["weapon"] = static _ => PopupWeapon.getInstance().Show(),
        ["armor"] = static _ => PopupArmor.getInstance().Show(),
        ["belt"] = static _ => PopupBelt.getInstance().Show(),
        ["heroes"] = static _ => PopupChangeHero.getInstance().Show(),
        ["hero to promote"] = static _ => PopupChangeHero.getInstance().Show("Ninja"),
        ["hero on sale"] = static _ => PopupChangeHero.getInstance().Show("Bomber"),
        ["info"] = static _ => PopupHeroInfo.getInstance().Show(DBHelper.GetCurrentHero()!.CalcStats()),
        ["level info"] = static _ => PopupLevelupHeroInformation.getInstance().Show(),
        ["mastery info"] = static _ => PopupMasteryInformation.getInstance().Show(),
        ["promotion"] = static home => Promote(home),
        ["enhance"] = static _ => PopupEnhance.getInstance().ShowAnimReveal(ItemCollection.Pets, ItemCollection.Pets.Order.ToDictionary(static pet => pet, static _ => (98, 100))),
        ["fuse"] = static _ => ShowGrowth(ItemCollection.Pets),
        ["pet stat"] = static home => OpenDetails(home, "PetSlotItem0"),
        ["skill stat"] = static home => OpenDetails(home, "SkillSlotItem1"),
        ["replace"] = static home => AskForPlace(home),
    });

    static void MakePlayer()
    {
        const int Most = 30;
        DBGameData record = SamplePlayer.At(1, 3, 5, [.. Enum.GetValues<GameFeature>().Where(IsShown)]);
        (record.gold, record.ruby) = (128_400, 2350);
        DBUserProperty player = record.data!;
        player.hero_material = 96;
        DBHelper.SavePlayerHero(new() { uid = "ninja", playerUid = record.playerUid, hero_name_code = "Ninja", level = 100 });
        DBHelper.SetHeroShard("Witch", 85);

        foreach (ItemCollection items in new ItemCollection[] { ItemCollection.Weapons, ItemCollection.Armor, ItemCollection.Belts, ItemCollection.Pets, ItemCollection.Skills })
        {
            // Counts the items of one collection; both the level and the shards below are derived
            // from it.
            int number = 0;
            // Three quarters of the order are owned, the rest stay missing: of 20 items the first
            // 15.
            List<string> order = [.. items.Order];
            foreach (string namecode in order.Take(order.Count * 3 / 4))
            {
                var (owned, shards) = OfflineLogic.CollectionOf(player, KindOf(items));
                // The first item is fully grown, the others fall from Most: number 1 gets 30 - 1 =
                // 29, number 2 gets 27, and from number 20 on Math.Max holds them at 1.
                owned[namecode] = number == 0 ? items.TopLevel : Math.Max(1, Most - number * 3 / 2);
                // Spreads the shards over 0 to 12: the first items get 12, 6, 0 and 7. The number
                // moves on only here, after the level has used it.
                shards[namecode] = (number++ * 7 + 12) % 13;
            }
            // Equips backwards from the middle, which lies within the owned part: of 20 items,
            // place 0 gets index 10 and place 1 index 9. A collection needs at least Places - 1
            // items before its middle, or the index falls below zero.
            for (int place = 0; place < items.Places; place++) items.Equip(place, order[order.Count / 2 - place]);
        }
    }

    /// <summary>
    /// "and" binds tighter than "or", so HeroLevelup counts wherever it stands in the enum, while
    /// the two exceptions only cut into the range up to Loadout.
    /// </summary>
    static bool IsShown(GameFeature feature) =>
        feature is > GameFeature.None and <= GameFeature.Loadout and not (GameFeature.Gloves or GameFeature.Helmet) or GameFeature.HeroLevelup;

    static EquipmentType KindOf(ItemCollection items) => items is GearCollection gear ? gear.Type : items == ItemCollection.Pets ? EquipmentType.pet : EquipmentType.skill;

    static void ShowGrowth(ItemCollection items)
    {
        // Without any growth EnhanceAll gives null, and no popup opens.
        if (items.EnhanceAll() is { } growth) PopupEnhance.ShowGrowth(items, growth);
    }

    static void Promote(SceneHome home)
    {
        // Needs at least one unlocked hero, since MaxBy gives null for an empty list. The change
        // is not awaited; the tab is clicked without waiting for its end.
        HeroUtils.Equip(DBHelper.GetListUnlockedHero().MaxBy(static hero => hero.m_Level)!).Forget();
        home.panelBottom.OnClickTab(HomeSubScreen.Loadout);
    }

    static void OpenSkills(SceneHome home)
    {
        home.panelBottom.OnClickTab(HomeSubScreen.Loadout);
        // Tabs count from 0, so 1 is "Skill" in the order of UILoadout's tabs.
        home.Below<TabController>()!.ShowTab(1);
    }

    static void OpenDetails(SceneHome home, string cell)
    {
        // The start of the cell's name decides the page, which has to be open before the cell is
        // looked up: "SkillSlotItem1" leads to the skills, "PetSlotItem0" to the pets.
        if (cell.StartsWith("Skill")) OpenSkills(home);
        else home.panelBottom.OnClickTab(HomeSubScreen.Pet);
        ((TouchArea)home.Find(cell)!).Click();
    }

    static void AskForPlace(SceneHome home)
    {
        OpenSkills(home);
        CollectionTab tab = home.Below<CollectionTab>()!;
        // First throws if every owned skill is equipped; MakePlayer owns more than it equips as
        // long as the collection is larger than its places need.
        tab.OnClickEquip(ItemCollection.Skills.LoadOwned().First(static item => !item.m_Equiped));
    }
}
