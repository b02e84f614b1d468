namespace Velduran;

/// <summary>
/// One visit to a dungeon, from its entry popup back to it: level after level while the player wants and has keys, each
/// paid when it is won, and one heap of prizes at the end. A loss or running away ends the visit without a word.
/// </summary>
sealed class DungeonRun(DungeonKind kind)
{
    /// <summary>Seconds of game time in which the end of a fight is seen.</summary>
    const float AskAfter = 1.2f, RevealAfter = 2, BackAfterPopup = 0.8f;

    double prizes;

    /// <summary>Costs nothing yet: the key is spent at the end of the fight. False when the player stays in another one.</summary>
    public static async Task<bool> Start(DungeonKind kind, int level)
    {
        if (!await new DungeonRun(kind).Fight(level)) return false;
        SceneHome.instance?.panelBottom.ForceCloseTab();
        return true;
    }

    /// <summary>Back at the door of a dungeon; with its last key spent, before the list of all. After those without a clock, which are long, the double speed is offered.</summary>
    public static void ReturnToEntry(GameMode mode)
    {
        DungeonKind kind = DungeonKind.Of(mode);
        bool offersSpeed = !kind.IsTimed && HomeTrigger.TryOffer(HomeTurn.DoubleSpeed, PopupPurchaseDoubleSpeed.TryShow);
        if (kind.Keys > 0) PopupDungeonEntry.getInstance().Show(mode);
        else if (SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.None } home) home.panelBottom.Open(HomePlace.DungeonTab); // nobody is called away from the shop
        if (offersSpeed) PopupPurchaseDoubleSpeed.getInstance().Show(); // over the entry
    }

    async Task<bool> Fight(int level)
    {
        DungeonBattle battle = DungeonBattle.Of(kind.Mode, level);
        battle.OnDone = isWon => OnDone(battle, isWon);
        if (InGameBase.instance is { } owner && !await owner.StartBattleDungeon(battle)) return false;
        DungeonUtils.OweKey(kind.Mode);
        return true;
    }

    void OnDone(DungeonBattle battle, bool isWon)
    {
        if (battle is TyrantDragonBattle dragon) OnDoneTyrantDragon(dragon, isWon);
        else if (isWon) OnDoneDungeon(battle);
        UIHeader.getInstance().UpdateUI();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
    }

    void OnDoneDungeon(DungeonBattle won)
    {
        BaseRewardData? prize = OfflineLogic.WinDungeon(kind.Mode, won.Level).data;
        prizes += kind.PrizeOf(won.Level);
        won.HasPrizeToShow = true;
        if (DungeonUtils.IsAutoSweepOn()) won.HoldBack(AskAfter, () => AskForNextLevel().Forget());
        else won.Leave(DungeonBattle.BackAfterWin, ShowPrizes);

        async Task AskForNextLevel()
        {
            won.HasPrizeToShow = !await PopupDungeonVictory.ShowAutoSweepAsync(kind, won.Level, prize);
            if (won.HasPrizeToShow) won.Leave(BackAfterPopup, ShowPrizes);
            else await Fight(kind.LevelAfter(won.Level));
        }
    }

    void OnDoneTyrantDragon(TyrantDragonBattle race, bool isKilled)
    {
        BaseRewardData? treasure = OfflineLogic.FinishTyrantDragon(race.Level, race.total_dmg_boss, isKilled).data;
        if (treasure == null || treasure.CountReward() == 0)
        {
            race.Leave(DungeonBattle.BackAfterLoss, ReturnToEntry);
            return;
        }
        race.HasPrizeToShow = true;
        race.HoldBack(RevealAfter, () => Reveal().Forget());

        async Task Reveal()
        {
            await PopupRewardTyrantDragon.ShowAnimRevealAsync(treasure, race.total_dmg_boss);
            prizes = treasure.trait_material;
            race.Leave(BackAfterPopup, isKilled ? ShowPrizes : ReturnToEntry);
        }
    }

    void ShowPrizes() => RevealPrizes().Forget();

    async Task RevealPrizes()
    {
        await PopupDungeonReward.ShowAsync(kind, prizes);
        ReturnToEntry();
    }

    void ReturnToEntry() => ReturnToEntry(kind.Mode);
}
