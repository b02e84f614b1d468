namespace Velduran;

/// <summary>One march against the Ember Lord: a spin before every wave, and a pair of gloves however it ends.</summary>
static class BalrogRun
{
    /// <summary>Seconds of game time in which the end of the fight is seen.</summary>
    const float ResultAfter = 1.2f, BackAfterResult = 0.8f;

    /// <summary>What this start has paid for a march that was cut off is shown before anything else.</summary>
    public static readonly HomeFeature Left = new(GameFeature.DungeonChallengeBalrog) { OnStart = ShowLeft };

    /// <summary>Until the player has seen what it brought. Only its own end pays for it and takes the key, so nothing else may take its place.</summary>
    public static bool IsOn => InGameBase.instance is { m_BattleController.Mode: ChallengeBalrogBattle { IsSettled: false } };

    /// <summary>With every hero that the player has. Costs nothing yet: the key is spent at the end. False when the player stays in another fight.</summary>
    public static async Task<bool> Start(int level)
    {
        List<HeroModel> heroes = ChallengeBalrogUtils.GetMarchingHeroes();
        var march = new ChallengeBalrogBattle(level, ChallengeBalrogUtils.GetMilestone(heroes.Count), heroes[1..]);
        march.OnWave = wave => Spin(march, wave).Forget();
        march.OnDone = isWon => OnDoneChallengeBalrog(march, isWon);
        if (InGameBase.instance is { } owner && !await owner.StartBattleDungeon(march)) return false;
        DungeonUtils.OweKey(march.Mode);
        SceneHome.instance?.panelBottom.ForceCloseTab();
        return true;
    }

    /// <summary>For the start of the game, and before a new day brings keys: this one takes its own.</summary>
    public static void EndLeft() => GameSession.Current.Get<Untold>().Prize = OfflineLogic.EndLeftMarch();

    static async Task Spin(ChallengeBalrogBattle march, int wave)
    {
        CloseExplanations();
        OfflineLogic.KeepMarch(march.Gloves, wave);
        GloveBonusModel? won = await PopupChallengeBalrogSpin.ShowAsync(march.Gloves, wave, bonus => OfflineLogic.KeepMarch(march.Gloves, wave, bonus));
        if (won != null) march.AddGloveBonus(won);
    }

    static void OnDoneChallengeBalrog(ChallengeBalrogBattle march, bool isWon)
    {
        BaseRewardData? prize = OfflineLogic.FinishChallengeBalrog(march.Gloves).data;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
        march.HoldBack(march.WasLeft ? 0 : ResultAfter, () => ShowResult().Forget());

        async Task ShowResult()
        {
            CloseExplanations();
            int wave = march.Battle.current_wave_index + (isWon ? 1 : 0);
            if (prize?.gloves is [var gloves]) await PopupChallengeBalrogResult.ShowAsync(wave, gloves, march.Gloves.Bonuses);
            march.IsSettled = true;
            march.Leave(BackAfterResult, () => DungeonRun.ReturnToEntry(march.Mode));
        }
    }

    static void ShowLeft()
    {
        var untold = GameSession.Current.Get<Untold>();
        if (untold.Prize is var (wave, gloves, bonuses)) PopupChallengeBalrogResult.ShowAsync(wave, gloves, bonuses).Forget();
        untold.Prize = null;
    }

    static void CloseExplanations()
    {
        PopupChallengeBalrogGloveBonus.Existing?.Hide();
        PopupTooltip.Existing?.Hide();
    }

    sealed class Untold
    {
        public (int Wave, DBPlayerGloves Gloves, IReadOnlyList<GloveBonusModel> Bonuses)? Prize;
    }
}
