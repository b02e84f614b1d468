using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Plays from the first start on, and settles the account at the end.</summary>
sealed class FirstHours(Stage stage, BattleController battle)
{
    const int CallsBossAgainAfter = 60;

    readonly SensiblePlayer player = new(battle);

    /// <param name="looksEvery">Seconds between two looks at the game: only then something is bought.</param>
    public void Play(double minutes, double looksEvery)
    {
        var diary = new Diary(battle, player);
        battle.Listeners.Add(diary);
        double start = DBHelper.GetGameData()!.gold, nextLook = looksEvery;
        long memoryAtFirst = 0;

        while (stage.Clock.Now < minutes * 60)
        {
            stage.Advance(Clock.StepLength);
            player.Watch();
            if (stage.Clock.Now < nextLook) continue;
            nextLook += looksEvery;
            player.Spend();
            if (battle.m_LoopNormalWave && !battle.END_GAME && stage.Clock.Now > diary.LastLossAt + CallsBossAgainAfter) battle.DoAttackBoss();
            if (memoryAtFirst == 0 && stage.Clock.Now > 60) memoryAtFirst = GC.GetTotalMemory(true);
        }

        double consolation = InGameBase.instance!.IS_ENDED_GAME ? 50 : 0, expected = start + diary.Earned + consolation - player.Spent;
        Console.WriteLine($"{diary.Kills} kills. Gold: {start:0} + {diary.Earned:0} for kills + {consolation:0} for the first defeat " +
            $"- {player.Spent:0} spent = {expected:0.00}; the player has {DBHelper.GetGameData()!.gold:0.00}.");
        Console.WriteLine($"Memory: {memoryAtFirst >> 20} MB after a minute, {GC.GetTotalMemory(true) >> 20} MB now.");
    }
}
