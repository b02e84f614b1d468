/*
 * Builds the sample in a fixed order: progress first, then the purse, then heroes, gear and
 * relics, and at the end the gifts and the check for a new day. The steps after the first reach
 * the player through static helpers, not through the record that Make returns. Collect does the
 * same work for each kind of item.
 */
namespace Velduran;

/// <summary>A player in the second week to whom everything is open: owns some of each kind, can pay for a while, and finds something waiting in many places.</summary>
static class LatePlayer
{
    const int Heroes = 6, Trained = 300_000, Plenty = 1_000, Shards = 40;

    public static readonly Sample Sample = Sample.OverHome("late", static () => Make(), new() { ["home"] = static _ => UpdateTaskMgr.getInstance() });

    /// <summary>
    /// Looked up anew at each use, and fails when no game data is there.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public static DBGameData Make(int world = 2, int level = 8, int chapter = 1)
    {
        DBGameData record = SamplePlayer.At(world, level, chapter, [.. Enum.GetValues<GameFeature>().Where(static feature => feature != GameFeature.None)]);
        foreach (HeroMainStat stat in (HeroMainStat[])[HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery]) Player.SetMainUpgradeLevel(stat, Trained);
        OfflineLogic.Pay(Purse(), "sample");
        BalrogSample.Recruit(Heroes);
        foreach (HeroModel hero in DBHelper.GetListUnlockedHero()) HeroUtils.LevelUp(hero, Plenty / 4);
        Collect(ItemCollection.Weapons, "weapon");
        Collect(ItemCollection.Armor, "armor");
        Collect(ItemCollection.Belts, "belt");
        Collect(ItemCollection.Skills, "skill");
        Collect(ItemCollection.Pets, "pet");
        // Ends when the next summon costs 1,000 or more, costs nothing, or does not succeed.
        while (RelicUtils.GetRelicSummonCost() is > 0 and < Plenty && OfflineLogic.DoSummonRelic().success > 0) { }
        Player.graveyard_current_level = 10;
        DBHelper.SetUserProperty("show_skin_button", "1"); // the first outfit was tried on long ago
        LeaveGifts();
        HomeFeatures.CheckNewDay();
        return record;
    }

    static OfferData Purse() => new()
    {
        gold = 1e15, ruby = 100 * Plenty, hero_material = 100 * Plenty, hero_upgrade = Plenty, research_material = 100 * Plenty, relic_material = 10 * Plenty,
        trait_material = Plenty, gloves_material = Plenty, helmet_material = Plenty, helmet_summon_material = Plenty, luminous = Plenty, hero_stone = Plenty,
        graveyard_shovel = 50, graveyard_sword = 50, graveyard_TNT = 50, mastery_point_common = 50, mastery_point_promotion = 50, arena_ticket = 5, arena_token = Plenty, challenge_token = 10,
        keys = { ["silver"] = 5, ["gold"] = 5 }, skins = { ["Skin_Knight_Gold"] = 20 }, gloves = [new() { level = 5, rarity = ItemRarity.Rare }],
    };

    /// <summary>The weaker two thirds of them, with shards to raise each. The best are worn.</summary>
    static void Collect(ItemCollection items, string type)
    {
        // Whole numbers round down: of 10 items the first 6 in Order are owned, of 2 only 1.
        string[] owned = [.. items.Order.Take(items.Order.Count() * 2 / 3)];
        // The first round gives 240 shards of each item and spends them on enhancing; the second
        // gives 40 and leaves them, so that there is still something to raise.
        foreach (int shards in (int[])[6 * Shards, Shards])
        {
            OfflineLogic.GetRewardShard(owned.ToDictionary(static item => item, _ => (type, shards, 0)), "sample");
            if (shards > Shards) items.EnhanceAll();
        }
        // The last owned item goes to place 0, the one before it to place 1. At least as many must
        // be owned as there are places, or the index fails.
        for (int place = 0; place < items.Places; place++) items.Equip(place, owned[^(place + 1)]);
    }

    /// <summary>
    /// The last loop ends only once the points added make the piggy bank ready to be taken.
    /// </summary>
    static void LeaveGifts()
    {
        WorldUtils.RecordSeconds(Player.current_story_mode_chapter.world_id, 600);
        TreasureUtils.Leave(DBHelper.GetList<DBTreasure>()[0]);
        while (!DBHelper.CanGetPiggyBank()) DBHelper.AddPiggybankPoint();
    }
}
