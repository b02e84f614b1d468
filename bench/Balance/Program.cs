using Velduran;
using Velduran.Balance;
using Velduran.Engine;

// Plays without a window like a sensible player: dotnet run --project bench/Balance -- [minutes] [seconds between two looks]
double minutes = args.Length > 0 ? double.Parse(args[0]) : 60, looksEvery = args.Length > 1 ? double.Parse(args[1]) : 5;
const float Frame = 0.02f, TryBossAgainAfter = 60;

string folder = Directory.CreateTempSubdirectory("velduran-balance-").FullName;
using (var session = new GameSession(folder))
{
    Stage stage = session.Stage;
    Screens.Open(stage, "battle");
    stage.Advance(Frame);

    BattleController battle = InGameBase.instance!.m_BattleController;
    var player = new SensiblePlayer(battle);
    var diary = new Diary(battle, player);
    battle.Listeners.Add(diary);
    double start = DBHelper.GetGameData()!.gold, nextLook = looksEvery;
    long memoryAfterFirstMinute = 0;

    while (stage.Clock.Now < minutes * 60)
    {
        stage.Advance(Frame);
        player.Watch();
        if (memoryAfterFirstMinute == 0 && stage.Clock.Now > 60) memoryAfterFirstMinute = GC.GetTotalMemory(true);
        if (stage.Clock.Now < nextLook) continue;
        nextLook += looksEvery;
        player.Spend();
        if (battle.m_LoopNormalWave && !battle.END_GAME && stage.Clock.Now > diary.LastLossAt + TryBossAgainAfter) InGameBase.instance!.OnClickBossWave();
    }

    DBGameData record = DBHelper.GetGameData()!;
    double consolation = InGameBase.instance!.IS_ENDED_GAME ? 50 : 0, expected = start + diary.Earned + consolation - player.Spent;
    Console.WriteLine($"{diary.Kills} kills. Gold: {start:0} + {diary.Earned:0} for kills + {consolation:0} for the first defeat " +
        $"- {player.Spent:0} spent = {expected:0.00}; the player has {record.gold:0.00}.");
    Console.WriteLine($"Memory: {memoryAfterFirstMinute >> 20} MB after a minute, {GC.GetTotalMemory(true) >> 20} MB now.");
}
Directory.Delete(folder, recursive: true);
