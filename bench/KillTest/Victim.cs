namespace Velduran.KillTest;

/// <summary>
/// Plays until it is killed, a minute at most: earns gold, claims chests, buys swords. After each frame it says how many things
/// of value the player has seen happen; these must be there when it starts again.
/// </summary>
static class Victim
{
    const int Chest = 7, Sword = 3;

    public static void Play(string folder)
    {
        using var session = new GameSession(folder);
        DBGameData player = DBHelper.GetGameData() ?? OfflineMgr.InitData("");
        DBUserProperty data = player.data!;
        Check(player);
        Console.WriteLine(Seen(data));

        for (long end = Environment.TickCount64 + 60_000; Environment.TickCount64 < end;)
        {
            DBHelper.IncreaseGold(player, 10, "kill");
            data.item_collected++;
            if (Random.Shared.Next(4) == 0) Buy(player);
            if (Random.Shared.Next(4) == 0) Claim(player);
            if (Random.Shared.Next(50) == 0) DBHelper.ForceSaveGameData();
            DBHelper.SaveWhatIsDue();
            Console.WriteLine(Seen(data));
        }
    }

    static void Buy(DBGameData player)
    {
        if (player.ruby < Sword) return;
        player.data!.purchase_count++;
        DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = Guid.NewGuid().ToString(), e_name_code = "old_sword_1" });
        DBHelper.DecreaseRuby(player, Sword, "shop");
    }

    static void Claim(DBGameData player)
    {
        DBHelper.IncreaseRuby(player, Chest, "chest");
        player.data!.SetDailyRewardChest(player.data.listRewardedChest.Count, true);
    }

    static int Seen(DBUserProperty data) => data.purchase_count + data.listRewardedChest.Count;

    static void Check(DBGameData player)
    {
        DBUserProperty data = player.data!;
        int swords = DBHelper.GetList<DBPlayerEquipmentItem>().Count;
        if (swords != data.purchase_count) throw new($"Paid {data.purchase_count} swords and has {swords}.");
        double ruby = 150 + Chest * data.listRewardedChest.Count - Sword * swords;
        if (player.ruby != ruby) throw new($"Has {player.ruby} rubies and should have {ruby}.");
        double gold = 500 + 10 * data.item_collected;
        if (player.gold != gold) throw new($"Has {player.gold} gold and should have {gold}.");
        if (DBHelper.GetList<DBPlayerHero>().Count != 1) throw new("The hero is gone.");
    }
}
