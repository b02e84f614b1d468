/*
 * Tests the arena from SceneArena.Fight to the ArenaOutcome its task returns, with the prizes, the
 * saved record and the way home. The constructor fixes the dice and opens the home screen, as a
 * fight starts from there and ends there. Begin starts a fight and plays until the scene exists,
 * but hands back the task unfinished, since it completes when the player leaves. Tests then let
 * time pass with Wait, tap buttons and compare the record with what it held before.
 */
namespace Velduran.Tests;

/// <summary>From the home screen onto the sand and back.</summary>
public sealed class ArenaFightTests : ScreenTest
{
    /// <summary>
    /// Seconds from Begin until the fight is on. They do not count towards its twenty seconds.
    /// </summary>
    const float Intro = 3.1f;

    readonly DBGameData record;

    public ArenaFightTests()
    {
        Dice.Fix(1);
        record = SamplePlayer.At(1, 10, 10);
        stage.Open(new SceneHome());
        Wait(0.1f);
    }

    static ArenaController Arena => SceneArena.instance!.m_ArenaController;

    static ArenaPlayerData Side(double strength, params string[] heroes) => DuelSample.Side("Somebody", strength, heroes);

    /// <summary>
    /// SceneArena.instance is null until the scene has opened, so Arena may be used only after
    /// this.
    /// </summary>
    Task<ArenaOutcome> Begin(ArenaPlayerData player, ArenaPlayerData opponent)
    {
        Task<ArenaOutcome> outcome = SceneArena.Fight(player, opponent);
        Answers.PlayUntil(() => SceneArena.instance != null);
        Wait(0.04f);
        return outcome;
    }

    /// <summary>
    /// Steps of 0.02 seconds stop right at the end of the fight, before anyone has tapped the
    /// result away.
    /// </summary>
    void PlayToTheEnd()
    {
        while (!Arena.END_GAME) Wait(0.02f);
    }

    /// <summary>
    /// The rival's power is measured against one's own. Above 120 percent pays most, 90 to 120 with
    /// both bounds included pays the middle, and less pays 500 and 15. A defeat, or a power of 0 to
    /// measure against, pays 200 and 5.
    /// </summary>
    [Theory]
    [InlineData(true, 100, 120.001, 1500, 25)]
    [InlineData(true, 100, 120, 1000, 20)]
    [InlineData(true, 100, 90, 1000, 20)]
    [InlineData(true, 100, 89.99, 500, 15)]
    [InlineData(true, 0, 500, 200, 5)]
    [InlineData(false, 100, 500, 200, 5)]
    public void A_fight_pays_by_how_strong_the_beaten_one_was(bool isWin, double power, double enemyPower, int rubies, int points)
    {
        double before = record.ruby;
        Assert.Equal(points, OfflineLogic.FinishArenaFight(isWin, power, enemyPower).arena_point);
        // The tokens depend on the win alone, so a power of 0 still brings 10. The points are
        // returned but not added to the record.
        Assert.Equal((before + rubies, isWin ? 10 : 0, 0), (record.ruby, record.data!.arena_token, record.data.arena_point));
    }

    [Fact]
    public void A_win_is_paid_once_counted_by_the_server_and_leads_home()
    {
        BalrogSample.Recruit(3);
        TaskCreator.UpdateEverything();
        Answers.PlayUntilTold();
        ArenaPlayerData rival = ArenaPlayerData.GetArenaPlayerDataFromCompetitor(APIHelper.GetArenaCompetitorAsync().Result()![0])!;
        Assert.Equal(3, rival.Heroes.Count());
        // A copy, to show later that the fight left the rival's own stats as they were.
        var stats = new Dictionary<HeroMainStat, double>(rival.hero_main_stat);

        Task<ArenaOutcome> outcome = Begin(ArenaPlayerData.OfPlayer([null, .. DBHelper.GetListUnlockedHero()]), rival);
        double rubies = record.ruby;
        Wait(Intro);
        // The rival's side falls first and that decides the fight. The deaths on the player's side
        // and the reset that follow must neither turn the result nor pay again.
        foreach (HeroController hero in Arena.m_Player2.m_ListHero) hero.DoDie();
        foreach (HeroController hero in Arena.m_Player1.m_ListHero) hero.DoDie();
        Arena.ResetBattle();
        // Longer than a whole fight, so a second ending would have had time to pay.
        Wait(25);
        Assert.Equal((rubies + 500, 10), (record.ruby, record.data!.arena_token));
        Assert.False(stage.Scene.Find("btnRestart")!.Active);
        Assert.Equal(stats, rival.hero_main_stat);
        Assert.All([.. Arena.m_Player1.m_ListHero, .. Arena.m_Player2.m_ListHero], hero => Assert.Equal(0.5, hero.m_HeroData.m_CritDmg));

        Assert.True(Tap(PopupArenaResult.getInstance(), "btnClose"));
        Assert.Equal(ArenaOutcome.Won, outcome.Result());
        Assert.NotNull(SceneHome.instance);
        Assert.Equal(1, APIHelper.GetArenaCompetitorAsync().Result()![0].is_fought);
        // The 15 points belong to a rival below 90 percent, as do the 500 rubies above.
        Assert.Equal(15, APIHelper.GetPlayerCurrentArenaRank().Result().reply!.data!.playerRanking.Single().total_point);
    }

    [Fact]
    public void The_prize_is_kept_when_the_game_is_closed_before_the_result()
    {
        Begin(Side(3, "Knight"), Side(1, "Ninja"));
        PlayToTheEnd();
        // Reads the file while the result is still open, so the prize must have been written when
        // the fight ended and not when the popup closes.
        using var file = new Database(Path.Combine(session.Folder, DBService.DB_FILE_NAME), forReading: true);
        Assert.Equal(10, Table<DBGameData>.Instance.Read(file).Single().data!.arena_token);
    }

    [Fact]
    public void Whoever_looks_away_from_the_sand_loses_nothing()
    {
        Begin(Side(3, "Knight"), Side(1, "Ninja"));
        record.data!.arena_token = 7;
        ApplicationManager.getInstance().OnApplicationFocus(hasFocus: false);
        // Nothing has been won yet, so it is the loss of focus that has to write the 7. It is read
        // through DBHelper and not from the record held here.
        Assert.Equal(7, AfterKill.See(session, static () => DBHelper.GetGameData()!.data!.arena_token));
    }

    [Theory]
    [InlineData(1, true, "equal health is a win")]
    [InlineData(1.01, false, "the healthier team wins")]
    public void After_twenty_seconds_health_decides(double rival, bool isWin, string why)
    {
        ArenaPlayerData[] sides = [Side(1, "Knight", "Witch"), Side(rival, "Ninja", "Snowy")];
        // Without attack nobody loses health, so the sides are compared by what they started with.
        // A strength of 1.01 is enough to tip it.
        foreach (ArenaPlayerData side in sides) side.hero_main_stat[HeroMainStat.ATK] = 0;
        Task<ArenaOutcome> outcome = Begin(sides[0], sides[1]);
        // Half a second before time is up, then two seconds after it.
        Wait(Intro + 19.5f);
        Assert.False(Arena.END_GAME, "the intro does not count");
        Wait(2.5f);
        Assert.True(Tap(PopupArenaResult.getInstance(), "btnClose"));
        Assert.True(outcome.Result() == (isWin ? ArenaOutcome.Won : ArenaOutcome.Lost), why);
    }

    [Fact]
    public void Restart_begins_the_same_fight_and_leaving_pays_nothing()
    {
        record.data!.SetUnlockedFeature(GameFeature.X2Speed);
        UIHeader.getInstance().Get<DoubleSpeed>()!.Grant();
        // Seven are named, but six stand in the arena. With the main stats cleared they fight with
        // their base values.
        ArenaPlayerData bare = Side(1, "Knight", "Ninja", "Witch", "Bomber", "Snowy", "Pirate", "Jester");
        bare.hero_main_stat.Clear();
        Task<ArenaOutcome> outcome = Begin(bare, Side(0.01, "Knight"));
        double rubies = record.ruby;
        Wait(Intro - 0.3f);
        // 0.3 seconds before the signal nobody may have been hurt.
        Assert.All(Arena.m_Player2.m_ListHero, hero => Assert.Equal(0, hero.m_InRoomHPLoss));
        Wait(0.5f);

        Assert.True(Tap(stage.Scene, "btnRestart"));
        Assert.Equal(20, Arena.m_CurrentBattleTime);
        // The first three have a range of 4, the other three one of 4.8, which is 1.2 times as
        // much. A restart must not raise it again.
        Assert.Equal([4, 4, 4, 4.8f, 4.8f, 4.8f], Arena.m_Player1.m_ListHero.Select(hero => hero.m_AttackRange));
        Assert.All(Arena.m_Player1.m_ListHero, hero => Assert.Equal((10, 28 * 210), (hero.m_HeroDataCurrent.m_Dmg, hero.m_HeroDataCurrent.m_HP)));

        Assert.True(Tap(stage.Scene, "btnHome"));
        // Longer than the fight could last, so it has to stand still while the question is open.
        // Otherwise it would end and pay.
        Wait(30);
        Assert.True(Tap(PopupMessage.getInstance(), "btnRight"));
        Assert.Equal((ArenaOutcome.Left, rubies), (outcome.Result(), record.ruby));
        Assert.Equal((true, false), (InGameManager.getInstance().IS_X2_SPEED, stage.Clock.IsPaused));
    }

    [Fact]
    public void Heroes_of_the_outer_lanes_never_walk_past_each_other()
    {
        ArenaPlayerData upper = Side(2, "Knight"), lower = Side(1, "Jester");
        // The nulls leave lanes empty: the Knight stands in the second and the Jester in the
        // third. If they missed each other, time would run out with one alive on both sides.
        upper.m_ListHeroModel.Insert(0, null);
        lower.m_ListHeroModel.InsertRange(0, [null, null]);
        Begin(upper, lower);
        PlayToTheEnd();
        Assert.Equal((1, 0), (Arena.m_Player1.GetAliveHeroCount(), Arena.m_Player2.GetAliveHeroCount()));
    }

    [Fact]
    public void A_fight_that_cannot_start_leads_home_and_says_so()
    {
        ArenaPlayerData broken = Side(1, "Ninja");
        // An id without a hero makes the start fail. The error must be announced beforehand, and
        // the caller gets NotStarted instead of an exception.
        broken.Heroes.Single().m_HeroConfigId = 999;
        ExpectError("could not enter the arena");
        Assert.Equal(ArenaOutcome.NotStarted, SceneArena.Fight(Side(1, "Knight"), broken).Result());
        Assert.NotNull(SceneHome.instance);
    }

    [Fact]
    public void What_is_unknown_of_a_competitor_stays_away_and_nobody_fights_an_empty_side()
    {
        var told = new ArenaCompetitorData
        {
            hero_name_codes = [new() { hero_code = "Dentist" }, null!, new() { hero_code = "Witch", level = 7 }],
            main_upgrade = new() { ["ATK"] = 5, ["hp"] = 9, ["Charm"] = 3 },
        };
        ArenaPlayerData side = ArenaPlayerData.GetArenaPlayerDataFromCompetitor(told)!;
        Assert.Equal(("Witch", 7, true), side.Heroes.Select(hero => (hero.m_NameCode, hero.m_Level, hero.m_IsUnlock)).Single());
        // Level 5 of ATK becomes 50. The name must match in its case too, so "hp" is dropped along
        // with "Charm".
        Assert.Equal(new(HeroMainStat.ATK, 50), side.hero_main_stat.Single());

        // Leaves an unknown hero and a null, so there is nobody to fight and the result is null.
        told.hero_name_codes.RemoveAt(2);
        Assert.Null(ArenaPlayerData.GetArenaPlayerDataFromCompetitor(told));
        Assert.Equal(ArenaOutcome.NotStarted, SceneArena.Fight(side, new()).Result());
        Assert.NotNull(SceneHome.instance);
    }
}
