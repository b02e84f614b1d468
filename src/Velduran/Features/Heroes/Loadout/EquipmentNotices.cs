/*
 * Answers whether gear, skills, pets, heroes or mastery have something for the player to do. The
 * methods are added to EquipmentUtils as extensions and are called by its name. Most of them pick
 * an ItemCollection and pass it to one of two helpers: Calls also asks whether better items could
 * be worn, CanUpgradeAny looks only at upgrades. The helpers check for a loaded player before they
 * touch a collection, so without one the answer is false.
 */
namespace Velduran;

/// <summary>Where the player can become stronger at once: these decide the red signs on the way to the loadout.</summary>
static class EquipmentNotices
{
    extension(EquipmentUtils)
    {
        /// <summary>Weapons and armor; belts call nobody.</summary>
        public static bool ShouldShowNotiGear() => ShouldShowNotiGear(EquipmentType.weapon) || ShouldShowNotiGear(EquipmentType.armor);

        // A kind of gear without a collection gives false instead of failing.
        public static bool ShouldShowNotiGear(EquipmentType gear_type) => ItemCollection.Of(gear_type) is { } gear && Calls(gear);

        public static bool CanEquipBetterGear(EquipmentType gear_type) => IsTherePlayer && ItemCollection.Of(gear_type)?.FindBetter() != null;

        public static bool ShouldShowNotiSkill() => Calls(ItemCollection.Skills);

        public static bool ShouldShowNotiPet() => Calls(ItemCollection.Pets);

        /// <summary>Some hero can rise or be promoted.</summary>
        public static bool ShouldShowNotiLevelUpHero() =>
            DBHelper.GetGameData()?.data is { } player && DBHelper.GetAllPlayersHeroModels().Exists(hero => (player.hero_material > 0 || !hero.m_IsUnlock) && HeroUtils.CanGrow(hero));

        // The feature is asked first, so a locked mastery shows no sign even if an upgrade would
        // be possible.
        public static bool ShouldShowNotiMastery() => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Mastery)
            && (MasteryUtils.IsMasteryUpgradeAble(MasteryType.Common) || MasteryUtils.IsMasteryUpgradeAble(MasteryType.Promotion));

        // Stops at the first true answer. Pets and belts are not asked here, so a sign for them
        // does not reach the loadout.
        public static bool ShouldShowNotiLoadout() =>
            ShouldShowNotiGear() || ShouldShowNotiSkill() || ShouldShowNotiLevelUpHero() || RelicUtils.ShouldShowNotiRelic() || ShouldShowNotiMastery();

        /// <summary>Some piece has the shards for its next level.</summary>
        public static bool CanUpgradeEquipment(EquipmentType gear_type) => ItemCollection.Of(gear_type) is { } gear && CanUpgradeAny(gear);

        public static bool CanUpgradeSkill() => CanUpgradeAny(ItemCollection.Skills);

        public static bool CanUpgradePet() => CanUpgradeAny(ItemCollection.Pets);
    }

    /// <summary>
    /// True if something can grow or if the worn items are not the best choice, so it can be true
    /// when CanUpgradeAny finds nothing.
    /// </summary>
    static bool Calls(ItemCollection items) => IsTherePlayer && (items.CanGrowAny() || !items.IsWellEquipped());

    /// <summary>
    /// Loads the owned items on each call and stops at the first that can be upgraded.
    /// </summary>
    static bool CanUpgradeAny(ItemCollection items) => IsTherePlayer && items.LoadOwned().Any(static item => item.CanUpgrade());

    static bool IsTherePlayer => DBHelper.GetGameData()?.data != null;
}
