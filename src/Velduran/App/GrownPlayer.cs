/*
 * Builds a sample save near the top of the game and offers it as the "grown" sample. Make takes
 * the record of LatePlayer.Make, overwrites levels, collections and currencies in it, dresses the
 * player and then loads the hero's main stats. The pages are mostly borrowed from the samples in
 * the shown table; the one page of its own raises some collections further before it opens the
 * chests.
 */
namespace Velduran;

/// <summary>A player after a hundred days: everything is raised as far as it goes, so that pages show the largest numbers that the tables can reach.</summary>
static class GrownPlayer
{
    const int LastWorld = 6, LastLevel = 10, LastChapter = 10, RelicLevel = 200, TopLevel = 100, Stock = 9_876_543;
    /// <summary>
    /// A double, since the number is far beyond a 64-bit integer, which ends near 9.2e18.
    /// </summary>
    const double Gold = 7.654e27;
    const ItemRarity Highest = ItemRarity.Exotic;

    /// <summary>Pages of other samples, as this player sees them.</summary>
    static readonly (Sample Of, string[] Pages)[] shown =
    [
        (LoadoutSample.Sample, ["home", "hero", "heroes", "info", "weapon", "armor", "pet", "pet stat", "skill", "skill stat", "enhance"]),
        (RelicSample.Sample, ["detail"]), (GlovesSample.Sample, ["worn"]), (HelmetSample.Sample, ["worn"]), (CollectionBookSample.Sample, ["gear"]),
        (PatrolSample.Sample, ["full", "bonus"]), (CastleSample.Sample, ["locked"]), (DungeonSample.Sample, ["list", "prizes", "entry GoldRush", "GoldRush", "entry TyrantDragon"]),
        (RunsHome.Sample, ["first", "gold wheel", "settings"]), (ArenaSample.Sample, ["rivals"]), (RankingHome.Sample, ["power", "gold"]), (PopupWatchAdReward.Sample, ["popup"]),
    ];

    /// <summary>
    /// Has to stand below shown, because static fields are initialised from top to bottom. The
    /// sample's name before each page keeps the keys apart: "worn" is borrowed from the gloves and
    /// from the helmet, and a key that came twice would throw.
    /// </summary>
    public static readonly Sample Sample = Sample.OverHome("grown", Make, new(shown.SelectMany(static sample => sample.Pages.Select(page =>
        KeyValuePair.Create($"{sample.Of.Name} {page}", sample.Of.HomePages![page]))))
    {
        ["chests for nothing"] = static _ => ShowChests(),
    });

    public static void Make()
    {
        DBGameData record = LatePlayer.Make(LastWorld, LastLevel, LastChapter);
        DBUserProperty player = record.data!;
        foreach (MainStat stat in MainStat.All) player.SetMainUpgradeLevel(stat.Stat, stat.MaxLevel - 1);
        Complete(player, ItemCollection.Weapons, EquipmentType.weapon);
        Complete(player, ItemCollection.Armor, EquipmentType.armor);
        Complete(player, ItemCollection.Belts, EquipmentType.belt);
        Complete(player, ItemCollection.Skills, EquipmentType.skill);
        Complete(player, ItemCollection.Pets, EquipmentType.pet);
        foreach (DBRelic relic in DBHelper.GetList<DBRelic>()) player.SetRelicLevel(relic.namecode, RelicLevel);
        foreach (DungeonKind dungeon in DungeonKind.All) player.dungeon_best_level[dungeon.Mode] = dungeon.MaxLevel;
        (player.tyrant_dragon_highest_score, player.gold_this_season, record.gold, record.ruby) = (Gold, Gold, Gold, Stock);
        (player.hero_material, player.research_material, player.relic_material, player.trait_material, player.luminous) = (Stock, Stock, Stock, Stock, Stock);
        player.piggy_bank_point = 0; // a full one would open by itself
        Dress(player);
        // Comes after the levels and the gear are set, so that what it loads can take them in.
        GameDataManager.getInstance().LoadHeroMainStat();
    }

    /// <summary>The last level is reached, too: the shop has little left to sell.</summary>
    static void ShowChests()
    {
        foreach (EquipmentType kind in (EquipmentType[])[EquipmentType.weapon, EquipmentType.skill, EquipmentType.pet])
        {
            Dictionary<string, int> owned = OfflineLogic.CollectionOf(DBHelper.GetGameData()!.data!, kind).owned;
            // Complete left its items at TopLevel - 1, so one more brings them to the top. Only
            // values of existing keys change here, which the running loop over Keys allows; adding
            // a key would break it.
            foreach (string item in owned.Keys) owned[item]++;
        }
        UIShop.OpenChests();
    }

    static void Dress(DBUserProperty player)
    {
        // The number behind the grade is also the count of bonuses: the last ones of the list are
        // taken, without those that raise the grade.
        var bonuses = GlovesUtils.GetAllGloveBonusModelByLevel(TopLevel).Where(static bonus => !bonus.RaisesGrade).TakeLast((int)Highest);
        DBPlayerGloves gloves = GlovesUtils.CreatePlayerGloves(TopLevel, Highest, [.. bonuses.Select(static bonus => (bonus.stat, bonus.value))])!;
        DBPlayerHelmet helmet = HelmetUtils.CreateRandomPlayerHelmet(HelmetModel.MaxLevelOf(Highest), Highest)!;
        gloves.enhance_level = TopLevel;
        DBHelper.AddNewItem(gloves);
        DBHelper.AddNewItem(helmet);
        player.SetEquippedGloves(gloves.uid);
        player.SetEquippedHelmet(helmet.uid);
    }

    /// <summary>All of them a level below the top, the best worn.</summary>
    static void Complete(DBUserProperty player, ItemCollection items, EquipmentType kind)
    {
        string[] order = [.. items.Order];
        foreach (string item in order) OfflineLogic.CollectionOf(player, kind).owned[item] = items.TopLevel - 1;
        // Place 0 takes the last item of the order, place 1 the one before it. The order must hold
        // at least as many items as there are places, or the index throws.
        for (int place = 0; place < items.Places; place++) items.Equip(place, order[^(place + 1)]);
    }
}
