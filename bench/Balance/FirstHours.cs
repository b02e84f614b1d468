using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>A player's first hours, from the first start on.</summary>
sealed class FirstHours
{
    const int CallsBossAgainAfter = 60;

    readonly Stage stage;
    readonly BattleController battle = InGameBase.instance!.m_BattleController;
    readonly Diary diary;
    readonly SensiblePlayer player;
    readonly Collector collector = new();

    public FirstHours(Stage stage, int dice)
    {
        this.stage = stage;
        Dice.Fix(dice);
        diary = new(battle);
        player = new(battle, diary);
        battle.Listeners.Add(diary);
    }

    /// <param name="looksEvery">Seconds between two looks at the game: only then something is bought, claimed or put on.</param>
    public Diary Play(double minutes, double looksEvery)
    {
        for (double nextLook = looksEvery; stage.Clock.RealNow < minutes * 60;)
        {
            stage.Advance(Clock.StepLength);
            DBHelper.SaveWhatIsDue();
            player.Watch();
            if (stage.Clock.RealNow < nextLook) continue;
            nextLook += looksEvery;
            GameSession.Current.Calendar.Skip(TimeSpan.FromSeconds(looksEvery)); // tools and research go by the calendar
            Look();
        }
        diary.Close();
        return diary;
    }

    void Look()
    {
        TutorialMgr.Skip(); // whoever measures knows the way
        if (PopupManager.getInstance().m_PopupShowCount > 0 || PopupUnlockNewFeature.Existing is { IsShown: true }) stage.Interface.GoBack();
        player.ClaimQuests();
        player.ClaimTasks();
        player.ClaimPassAndChests();
        player.TakeFreeGold();
        CastleVisit.Make();
        collector.Collect();
        player.Spend();
        if (battle.m_LoopNormalWave && !battle.END_GAME && stage.Clock.RealNow > diary.LastLossAt + CallsBossAgainAfter) battle.DoAttackBoss();
    }
}
