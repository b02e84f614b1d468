/*
 * Times how long the hero's stats take to be summed, in a game of its own that Table.InGame
 * deletes afterwards. Measure first makes a player and fills the record with collections, levels
 * and gear, and only then opens the home screen, so that its battle starts from the full record.
 * Time then repeats each sum and prints one typical duration.
 */
using System.Diagnostics;

namespace Velduran.Feel;

/// <summary>How long the hero's stats take to be added up for a player who has everything, with the battle listening.</summary>
static class Stats
{
    const int Rounds = 200, Helmets = 150;

    /// <summary>
    /// Looked up anew at each use; it needs a player's record to exist, so BalrogSample.MakePlayer
    /// has to come first.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public static void Measure() => Table.InGame(session =>
    {
        BalrogSample.MakePlayer(heroes: DBHelper.GetListHeroConfigs().Count);
        OwnAllCollections();
        LearnEverything();
        WearTheBest();
        Table.Fill(session.Stage, crowded: false);
        // Lets the opened battle run once before anything is timed.
        session.Stage.Advance(1);

        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        Time("the hero's stats, every source read anew", stats.LoadAllStat);
        Time("  after one change", () => stats.UpdateRelicStat());
    });

    static void Time(string what, Action sum)
    {
        // Sorted, so that the middle value can be taken: of 200 rounds that is took[100]. A slow
        // first round or a pause for garbage collection lands at the end and hardly moves it, as
        // it would an average.
        double[] took = [.. Enumerable.Range(0, Rounds).Select(_ =>
        {
            long start = Stopwatch.GetTimestamp();
            sum();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }).Order()];
        Table.Print(what, $"{took[Rounds / 2]:0.00} ms", "2 ms");
    }

    static void OwnAllCollections()
    {
        const int Top = 100;
        // Each piece is owned at level 100 and also put on. Later gear of the same type overwrites
        // the earlier entry, so the last one of each type stays equipped.
        foreach (DBEquipment gear in DBHelper.GetList<DBEquipment>())
            (Player.list_owned_equipment[gear.name_code], Player.equipped_equipemnt[gear.type]) = (Top, gear.name_code);
        foreach (DBSkill skill in DBHelper.GetListDBSkill()) Player.list_owned_skill[skill.namecode] = Top;
        foreach (DBPet pet in DBHelper.GetListDBPet()) Player.list_owned_pet[pet.namecode] = Top;
        foreach (DBCollectionBook set in DBHelper.GetListDBCollectionBook()) Player.SetCollectionBookLevel(set.namecode, Top);
        foreach (DBRelic relic in DBHelper.GetListDBRelic())
        {
            Player.SetRelicLevel(relic.namecode, Top);
            Player.SetEquippedRelic(relic.relic_class, relic.namecode);
        }
    }

    static void LearnEverything()
    {
        foreach (DBMastery node in DBHelper.GetListDBMastery()) Player.SetMasteryLevel(node.mastery_id, node.max_level);
        foreach (DBResearch step in DBHelper.GetListDBResearch()) Player.SetResearchLevel(step.type, step.level);
        foreach (DBUpgrade talent in DBHelper.GetList<DBUpgrade>())
            DBHelper.AddNewItem(new DBPlayerUpgrade { uid = talent.upgrade_name, playerUid = DBHelper.GetPlayerId(), upgrade_name = talent.upgrade_name, level = talent.level });
        // Index counts from 0, so the first SSS trait goes to slot 0; Take keeps the slots within
        // TraitUtils.Slots.
        foreach ((int slot, DBTrait trait) in DBHelper.GetListDBTrait().Where(static trait => trait.rank == (int)ItemRank.SSS).Take(TraitUtils.Slots).Index())
            Player.SetTrait(slot, trait.namecode);
    }

    static void WearTheBest()
    {
        // Every helmet is stored before its uid is equipped. The last one made is the last to be
        // put on; the others remain as rows that the stats code may have to search through.
        for (int number = 0; number < Helmets; number++)
        {
            DBPlayerHelmet helmet = HelmetUtils.CreateRandomPlayerHelmet(140, ItemRarity.Exotic)!;
            DBHelper.AddNewItem(helmet);
            Player.SetEquippedHelmet(helmet.uid);
        }
        DBPlayerGloves gloves = GlovesUtils.CreatePlayerGloves(100, ItemRarity.Exotic, [("ATK", 1), ("HP", 1), ("CritDmg", 1)])!;
        DBHelper.AddNewItem(gloves);
        Player.SetEquippedGloves(gloves.uid);
    }
}
