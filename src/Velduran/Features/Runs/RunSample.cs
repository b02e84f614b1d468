/*
 * Builds sample scenes for battles: a table of named openers, each of which starts a run with a
 * strengthened player, and some of which then show a popup or an end screen. MakeWinner prepares
 * the player on top of MakePlayer. Play waits a moment, calls the function that sets up the
 * battle, begins the run and only then does what follows. InAnyRun uses a run in progress if there
 * is one, and GainPerks gives a run a fixed set of perks. RunsHome borrows several of these steps
 * for its own samples.
 */
namespace Velduran;

/// <summary>The runs of a player who has won the first world: each kind of battle, each choice, and how they end.</summary>
static class RunSample
{
    public static readonly Sample Sample = Sample.OverHome("run", MakeWinner, new()
    {
        ["trial"] = static _ => Play(Trial),
        ["gold mine"] = static _ => Play(SceneHome.DoStartGoldRush),
        ["raid"] = static _ => Play(SceneHome.DoStartBossRaid),
        ["start"] = static _ => Play(Trial, static () => PopupPerkStart.getInstance().Show(onHide: null)),
        ["level up"] = static _ => Play(Trial, ShowLateChoice),
        ["any perk"] = static _ => InAnyRun(static () => PopupTestPerk.getInstance().Show(onHide: null)),
        ["perk list"] = static _ => InAnyRun(static () => PopupPerkList.getInstance().Show()),
        ["twelve perks"] = static _ => InAnyRun(TestPerk.GrantTwelve),
        ["won"] = static _ => Play(Trial, static () => ShowEnd(GameMode.StoryMode, isWin: true)),
        ["raid lost"] = static _ => Play(Trial, static () => ShowEnd(GameMode.BossRaid, isWin: false)),
    });

    /// <summary>
    /// Stands below Sample because static fields are initialised in textual order; above it, it
    /// would be handed null.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Battle, "Perks in a run", Sample, "any perk", "perk list", "twelve perks");

    public static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(2, 1, 1).data!;
        foreach (HeroMainStat stat in (HeroMainStat[])[HeroMainStat.ATK, HeroMainStat.HP]) player.SetMainUpgradeLevel(stat, 9000); // in place of gear
        player.dungeon_best_level = new() { [GameMode.BossRaid] = 5, [GameMode.GoldRush] = 8 };
        player.play_story_mode_count = 2;
    }

    /// <summary>Strong enough for the bosses of the easy trial.</summary>
    public static void MakeWinner()
    {
        MakePlayer();
        // Replaces the 9000 that MakePlayer gave to attack; HP keeps its 9000.
        DBHelper.GetGameData()!.data!.SetMainUpgradeLevel(HeroMainStat.ATK, 2_000_000);
    }

    /// <summary>Begins a run once the story is there.</summary>
    public static void Play(Func<bool> prepare, Action? then = null) => CallFuncDelay.CallFunc(0.1f, realtime: true, () =>
    {
        // When the battle does not start, no run begins and then is not called.
        if (!prepare()) return;
        PerkRun.Begin();
        then?.Invoke();
    });

    public static bool Trial() => SceneHome.DoStartChallenge(1);

    /// <summary>In the one that is on, else in a new trial.</summary>
    public static void InAnyRun(Action then)
    {
        // In a run that is on, the action happens at once; otherwise it waits for Play and so for
        // PerkRun.Begin.
        if (PerkRun.IsOn) then();
        else Play(Trial, then);
    }

    public static void GainPerks()
    {
        GameDataManager run = GameDataManager.getInstance();
        (PerkType Kind, int Levels)[] gains =
        [
            (run.m_SelectedWeaponPerk, 4), (PerkType.PepperBomb, 2), (PerkType.StormCloud, 1), (PerkType.SnowToss, 3),
            (PerkType.BigHeart, 2), (PerkType.QuickBoots, 1), (PerkType.LuckyPurse, 1),
        ];
        // Each pair becomes one AddPerk per level, so (SnowToss, 3) adds the same perk three
        // times. The list makes 14 additions, less those for kinds that the catalogue lacks.
        foreach (PerkType kind in gains.SelectMany(gain => Enumerable.Repeat(gain.Kind, gain.Levels)))
            if (run.InCatalogue(kind) is { } perk) run.AddPerk(perk); // a new player has not found them all
        (run.m_Level, run.m_PerkSelectTimes) = (12, 11);
    }

    static void ShowLateChoice()
    {
        GainPerks();
        PopupPerkLevelUp.getInstance().Show(onHide: null);
    }

    static void ShowEnd(GameMode mode, bool isWin)
    {
        GainPerks();
        // The room of the current run gives the title for modes other than the raid, so a run must
        // have begun. The lost raid is played over a trial and therefore takes a fixed title.
        string title = mode == GameMode.BossRaid ? "Ingame/boss_raid" : PerkRun.Current!.Room!.Title;
        InGameBase.instance!.m_BattleController.Close();
        UIMissionComplete.getInstance().Show(new(title, mode, isWin, Seconds: isWin ? 254 : 60, Kills: isWin ? 112 : 7, new() { gold = 84_300 })
        {
            Defeat = isWin ? "" : LanguageUtils.GetLocalizeShort("time_out", LanguageCategory.Ingame), Prize = isWin ? DBHelper.GetChallengeByIndex(1)!.rewards[0].Clone() : null,
        });
    }
}
