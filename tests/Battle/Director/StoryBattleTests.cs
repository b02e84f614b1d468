/*
 * Plays whole story battles without a window and checks which chapter, waves, payments and stored
 * progress come out of them. A test calls Begin to set the player's place and build the scene,
 * lets enemies fall with BeatWaves and BeatSubwave, and uses Play to give planned steps, such as
 * the change of chapter, their time. Results are read from the running battle, the player's data
 * and the list of announced waves. Begin gives the hero huge health and no damage, so a test that
 * needs other values must set them after it. Two small classes at the end serve as a three-wave
 * dungeon and as a listener that writes down how battles end.
 */
namespace Velduran.Tests;

public sealed class StoryBattleTests : StoryStage
{
    static StoryModeChapterData Place => Player.data!.current_story_mode_chapter;

    /// <summary>
    /// BeatWaves(upTo: 4) returns as soon as the index is 4, which is the boss wave, so the boss
    /// timer is not running yet. The next BeatSubwave waits for the boss and lets him fall.
    /// </summary>
    [Fact]
    public void Waves_come_in_order_and_a_beaten_boss_opens_the_next_chapter()
    {
        Begin(1, 1, 2);
        BeatWaves(upTo: 4);
        Assert.False(Battle.BOSS_TIMER);
        BeatSubwave();
        // Distinct drops repeated announcements, so this checks the order in which the names were
        // first heard.
        Assert.Equal(["OnStartWave1", "OnStartWave2", "OnStartWave3", "OnStartWave4", "OnStartWaveBoss", "OnWinWaveBoss"], Heard.Distinct());
        Assert.True(Battle.END_GAME);
        // The old chapter must still stand 3.9 seconds after the win and the new one must be there
        // at 4.9.
        Play(3.9f);
        Assert.Equal("chapter 1_1_2", Chapter);
        Play(1);
        Assert.Equal("chapter 1_1_3", Chapter);
        // Winning chapter 2 raises the best chapter to 3, while the tried one stays at 2.
        Assert.Equal(3, Player.data!.best_story_mode_chapter.chapter);
        Assert.Equal(2, Player.data.try_story_mode_chapter.chapter);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_is_still_in_the_air_when_a_boss_fight_is_decided_hits_nobody(bool isWon)
    {
        Begin(1, 1, 2);
        BeatWaves(upTo: 4);
        while (Battle.listAliveEnemy.Count == 0) Play(0.02f);
        Play(5);
        EnemyController boss = Battle.listAliveEnemy[0];
        if (isWon) boss.DoDie();
        else Battle.hero.DoDie();
        // Health is read after the fight is decided, so whatever DoDie does to it is not mistaken
        // for the effect of the blows below.
        double health = Battle.hero.m_HeroDataCurrent.m_HP;

        Battle.hero.DoHittedByEnemies(new() { m_Dam = double.MaxValue, m_InstanceID = -1 });
        Battle.hero.DoHitted(new() { m_Dam = double.MaxValue, m_InstanceID = -2 });
        boss.DoHitted(new() { m_Dam = double.MaxValue, m_InstanceID = -3 });
        // One side stands and the other lies: for a win the tuple is (true, false, health), for a
        // defeat (false, true, health). The three blows must change none of it.
        Assert.Equal((isWon, !isWon, health), (Battle.hero.IS_ALIVE, boss.IS_ALIVE, Battle.hero.m_HeroDataCurrent.m_HP));
    }

    [Fact]
    public void A_won_chapter_is_on_the_disk_before_the_next_begins()
    {
        Begin(1, 1, 2);
        BeatWaves(upTo: 4);
        // Everything up to here is written first, so the stored chapter 3 below can only come from
        // the win.
        DBHelper.ForceSaveGameData();
        BeatSubwave();
        // A tenth of a second is far less than the wait before the next chapter, so the new place
        // has to be stored at the win and not at the change.
        Play(0.1f);
        DBHelper.SaveWhatIsDue();
        StoryModeChapterData stored = DBHelper.GetItemById<DBGameData>(Player.playerUid)!.data!.current_story_mode_chapter;
        Assert.Equal((3, false), (stored.chapter, stored.is_wave_boss));
    }

    /// <summary>
    /// The dungeon starts while the change of chapter is still waiting. SetupBattle then has to
    /// find its way from the stored place alone, which the win already moved from chapter 2 to 3.
    /// </summary>
    [Fact]
    public void Who_enters_a_dungeon_in_the_moment_of_a_win_comes_back_to_the_next_chapter()
    {
        Begin(1, 1, 2);
        BeatWaves(upTo: 4);
        BeatSubwave();
        Run.StartBattleDungeon(new GoldRushBattle(1));
        Play(1.1f);
        Run.SetupBattle();
        Assert.Equal("chapter 1_1_3", Chapter);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void A_strong_hero_walks_from_chapter_to_chapter(int world)
    {
        Begin(world, 5, 6);
        // Begin set the damage to 0 in both sets of stats, so both must be raised before the hero
        // can win by himself.
        Battle.hero.m_HeroData.m_Dmg = Battle.hero.m_HeroDataCurrent.m_Dmg = 1e300;
        for (int chapter = 6; chapter <= 10; chapter++)
        {
            Assert.Equal($"chapter {world}_5_{chapter}", Chapter);
            // Runs until the name of the chapter changes. The limit turns a battle that hangs into
            // a failure after 120 played seconds.
            for (int seconds = 0; Chapter == $"chapter {world}_5_{chapter}"; seconds++)
            {
                Assert.True(seconds < 120, $"{Chapter} does not end");
                Play(1);
            }
        }
        // Chapter 10 is the last of a level, so the walk goes on at chapter 1 of level 6.
        Assert.Equal($"chapter {world}_6_1", Chapter);
    }

    [Fact]
    public void Every_kill_pays_what_the_chapter_promises()
    {
        Begin(1, 2, 5);
        // The value is the whole factor and not an addition to 1: four kills pay 4 * 10 * 1.5 = 60
        // times the chapter's gold scale.
        GameSession.Current.Get<HeroMainStatModel>().SumBonusGoldObtain = 1.5;
        double gold = Player.gold;
        int kills = BeatSubwave();
        Assert.Equal(gold + kills * DBHelper.GetChapterGoldScale(1, 2, 5) * 10 * 1.5, Player.gold, 1e-6);
    }

    /// <summary>
    /// A boss pays as much as 10 monsters, and in chapter 10, the last of a level, as much as 50.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 9, 10), InlineData(1, 1, 10, 50), InlineData(6, 10, 10, 50)]
    public void A_boss_pays_like_many_monsters_and_the_last_of_a_part_like_more(int world, int level, int chapter, int monsters)
    {
        Begin(world, level, chapter);
        BeatWaves(upTo: 4);
        // Gold is read after the waves and before the boss falls, so only his payment is in the
        // difference.
        double gold = Player.gold, ofMonster = DBHelper.GetChapterGoldScale(world, level, chapter) * 10 * GameSession.Current.Get<HeroMainStatModel>().GoldFactor;
        double promised = BeatSubwave() * monsters * ofMonster;
        // Adding to a large sum and subtracting it again leaves small errors in a double, hence
        // the rounding to six digits. The amount the mode reports must agree with the amount that
        // was paid.
        Assert.Equal((promised, promised), (Math.Round(Player.gold - gold, 6), Math.Round(((StoryBattle)Battle.Mode).GoldOfBoss, 6)));
    }

    /// <summary>
    /// A defeat by the boss keeps the chapter, sets the loop flag and makes the boss weaker.
    /// Calling and beating him ends the loop and sets the weakening back to 0.
    /// </summary>
    [Fact]
    public void Where_the_boss_won_the_waves_before_it_repeat_until_the_player_calls_it()
    {
        Begin();
        BeatWaves(upTo: 4);
        while (Battle.listAliveEnemy.Count == 0) Play(0.02f);
        Battle.hero.DoDie();
        Play(2.1f);
        Assert.Equal("chapter 1_1_1", Chapter);
        Assert.True(Battle.m_LoopNormalWave);
        Assert.True(Player.data!.story_mode_boss_nerf_scale > 0);

        Heard.Clear();
        // Beats waves 0 to 2 and then the one at index 3. In the loop the index goes from there
        // back to 0 instead of on to the boss at 4.
        BeatWaves(upTo: 3);
        BeatSubwave();
        Assert.Equal(0, Battle.current_wave_index);
        Assert.Equal(["OnStartLoopWave"], Heard.Distinct());

        InGameBase.instance!.OnClickBossWave();
        BeatSubwave();
        Assert.Equal("OnWinWaveBoss", Heard[^1]);
        Assert.Equal(0, Player.data.story_mode_boss_nerf_scale);
        Play(5);
        Assert.Equal("chapter 1_1_2", Chapter);
    }

    [Fact]
    public void Waves_may_repeat_for_days_without_leading_to_where_nobody_can_walk()
    {
        Begin();
        Battle.m_LoopNormalWave = true;
        // At 500,000 neighbouring float values lie 0.03125 apart, so small steps can no longer be
        // walked exactly. The loop has to bring the hero back near the start.
        Battle.hero.Node.Jump(new(500_000, 0));
        BeatWaves(upTo: 3);
        BeatSubwave();
        Play(1);
        Assert.InRange(Battle.hero.Node.Position.X, 0, 10);
        BeatSubwave();
        // The play count is still 1, so the loop stays within the same battle and does not begin a
        // new one.
        Assert.Equal(("chapter 1_1_1", true, 1), (Chapter, Battle.m_LoopNormalWave, Battle.play_count));
    }

    /// <summary>
    /// Nearest is meant in the order of the story and not number by number. Level 11 of world 2
    /// lies behind its end, so the result is 2_10_10 and the asked chapter 4 is dropped; world -5
    /// likewise drops level 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "chapter 1_1_1")]
    [InlineData(-5, 3, 1, "chapter 1_1_1")]
    [InlineData(2, 11, 4, "chapter 2_10_10")]
    public void A_place_that_no_story_has_leads_to_the_nearest_chapter(int world, int level, int chapter, string played)
    {
        Begin(world, level, chapter);
        // The corrected place must also be stored, or the player's data and the battle would name
        // different chapters.
        Assert.Equal((played, $"chapter {Place.world_id}_{Place.level}_{Place.chapter}"), (Chapter, played));
    }

    /// <summary>
    /// A defeat before the boss leads one chapter back, across the border of a level too: before
    /// 1_2_1 comes 1_1_10. The very first chapter has none before it and is played again.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 3, "chapter 1_1_2")]
    [InlineData(1, 2, 1, "chapter 1_1_10")]
    [InlineData(1, 1, 1, "chapter 1_1_1")]
    public void An_earlier_defeat_leads_a_step_back(int world, int level, int chapter, string before)
    {
        Begin(world, level, chapter);
        BeatWaves(upTo: 1);
        Battle.hero.DoDie();
        Play(3.1f);
        Assert.Equal(before, Chapter);
        Assert.False(Battle.m_LoopNormalWave);
        Assert.True(Battle.hero.IS_ALIVE);
    }

    [Fact]
    public void The_boss_must_fall_in_twenty_seconds_of_unpaused_time()
    {
        Begin();
        BeatWaves(upTo: 4);
        while (!Battle.BOSS_TIMER) Play(0.02f);
        // Ten seconds pass, then 60 paused ones that must not count. 9.8 more make 19.8, still
        // inside the limit, and the last 0.3 lead to 20.1, just over it.
        Play(10);
        InGameManager.getInstance().PauseGame();
        Play(60);
        InGameManager.getInstance().ResumeGame();
        Assert.Equal(10, Battle.m_CurrentBossTime, 0.05f);
        Play(9.8f);
        Assert.False(Battle.END_GAME);
        Play(0.3f);
        Assert.True(Battle.END_GAME);
        // Running out of time has the same result as falling to the boss: the normal waves repeat.
        Assert.True(Battle.m_LoopNormalWave);
    }

    [Fact]
    public void A_battle_ends_once()
    {
        Begin();
        var news = new Witness();
        // The witness joins after Begin, so it does not hear the start of the first battle. It
        // throws at each fallen enemy, and the battle must go on all the same.
        Battle.Listeners.Add(news);
        BeatWaves(upTo: 4);
        BeatSubwave();
        // This death comes after the win. If it counted, the reason of a defeat would stand among
        // the words heard, and the next chapter would not be 1_1_2.
        Battle.hero.DoDie();
        Play(5);
        Assert.Equal("chapter 1_1_2", Chapter);
        Assert.Equal("cleared won cleared started", news.Heard);
    }

    [Fact]
    public void What_an_earlier_battle_still_planned_does_not_happen()
    {
        Begin(1, 1, 5);
        BeatWaves(upTo: 1);
        Battle.hero.DoDie();
        Play(1);
        // The defeat a second ago planned a step back to an earlier chapter. The new battle comes
        // before that step is due, and ten seconds are long enough for it to show if it were still
        // alive.
        Battle.SpawnBattle(new StoryBattle(1, 1, 8));
        Play(10);
        Assert.Equal("chapter 1_1_8", Chapter);
        Assert.Equal(0, Battle.current_wave_index);
    }

    /// <summary>
    /// Index 3 is the last wave before the boss. A kill there normally leads on to him, but not
    /// once the hero has fallen.
    /// </summary>
    [Fact]
    public void A_kill_after_the_hero_fell_pays_but_sends_no_further_wave()
    {
        Begin();
        BeatWaves(upTo: 3);
        while (Battle.listAliveEnemy.Count == 0) Play(0.02f);
        Battle.hero.DoDie();
        // Read after the hero's fall, so the rise below comes from later kills only.
        double gold = Player.gold;
        BeatSubwave();
        Assert.True(Player.gold > gold);
        Assert.False(Battle.IsLastWave);
    }

    /// <summary>
    /// A chapter number that is too high falls back to the last of its level, 2_3_50 to 2_3_10. A
    /// world that is too high falls back to the end of the whole story, whatever level and chapter
    /// were asked for.
    /// </summary>
    [Theory]
    [InlineData(6, 10, 11, "chapter 6_10_10")]
    [InlineData(9, 4, 7, "chapter 6_10_10")]
    [InlineData(2, 3, 50, "chapter 2_3_10")]
    public void A_chapter_without_a_room_gives_way_to_the_last_one_before(int world, int level, int chapter, string played)
    {
        Begin(world, level, chapter);
        Assert.Equal(played, Chapter);
    }

    [Theory]
    [InlineData(1, 10, 9, 1, 1, "the world goes on")]
    [InlineData(1, 9, 10, 1, 1, "only a level ends")]
    [InlineData(1, 10, 10, 1, 2, "its last chapter")]
    [InlineData(6, 10, 10, 6, 7, "the last world ends too")]
    [InlineData(1, 10, 10, 4, 4, "it never goes back")]
    public void A_won_world_opens_the_next(int world, int level, int chapter, int best, int afterwards, string why)
    {
        // The best world can be ahead of the one that is played. With 4 already reached, winning
        // the last chapter of world 1 must not lower it to 2.
        UserData.RaiseBestWorld(best);
        Begin(world, level, chapter);
        // Calls the boss at once, so the waves before him need not be beaten.
        Run.OnClickBossWave();
        while (!Battle.END_GAME) BeatSubwave();
        Assert.True(UserData.GetBestWorld() == afterwards, why);
    }

    /// <summary>
    /// No battle is needed here: the check at the start of the game derives the best world from the
    /// best chapter the player has stored.
    /// </summary>
    [Fact]
    public void Who_is_further_already_has_the_best_world_from_the_start()
    {
        Player.data!.SetBestNormalChapter(3, 1, 1);
        StartupCheck.CheckOnOpenGame();
        Assert.Equal(3, UserData.GetBestWorld());
    }

    [Fact]
    public void A_dungeon_comes_to_its_last_wave_also_while_the_story_repeats_its_own()
    {
        Begin();
        // The loop flag belongs to the controller that the dungeon uses too. If the dungeon obeyed
        // it, its index would return to 0 instead of reaching the last wave.
        Battle.m_LoopNormalWave = true;
        InGameBase.instance!.StartBattleDungeon(new ThreeOrcs());
        Play(1.1f);
        // Each wave has a single subwave, so two beaten ones lead from index 0 to 2, the last of
        // three.
        for (int wave = 0; wave < 2; wave++) BeatSubwave();
        Assert.True(Battle.IsLastWave);
    }

    [Fact]
    public void Nobody_of_an_earlier_scene_has_a_say()
    {
        Begin();
        // The second Begin opens a new scene. A hero of the first who still listened to events
        // would show his bubble along with the new one.
        HeroController earlier = Battle.hero;
        Begin();
        Play(1);
        Assert.True(Battle.hero.m_BubbleChat.IS_SHOWING);
        Assert.False(earlier.m_BubbleChat.IS_SHOWING);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void While_the_waves_repeat_one_enemy_answers_another_unless_a_new_wave_cuts_in(bool isCutShort, int speakers)
    {
        Begin(1, 2, 5);
        Battle.m_LoopNormalWave = true;
        Battle.hero.IS_INVULNERABLE = true;
        // Plays up to 10.2 seconds on the stage's clock, whatever time Begin has already used.
        Play(10.2f - (float)Stage.Clock.RealNow);
        Assert.True(Battle.hero.m_BubbleChat.IS_SHOWING);
        Battle.listAliveEnemy.ForEach(enemy => enemy.CAN_GET_DAM = false);
        // A set counts an enemy once, even if its bubble is still there at the next look a second
        // later.
        HashSet<EnemyController> spoke = [];
        for (int second = 1; second <= 8; second++)
        {
            Play(1);
            spoke.UnionWith(Battle.listAliveEnemy.Where(enemy => enemy.m_BubbleChat.IS_SHOWING));
            // Announced halfway, after the first enemy spoke and before the other answers, so the
            // number of speakers drops from 2 to 1.
            if (isCutShort && second == 4) IngameNotificationCenter.PostNotification(GameEvent.EVENT_START_WAVE_4);
        }
        Assert.Equal(speakers, spoke.Count);
    }

    /// <summary>
    /// The smallest dungeon with a last wave of its own: three waves of one subwave with one group
    /// each. Win and Lose do nothing, so this mode plans no battle to follow.
    /// </summary>
    sealed class ThreeOrcs() : BattleMode(GameMode.FallenWarrior, level: 1)
    {
        public override RoomModel LoadRoom() => new()
        {
            m_ListWaveData = [.. Enumerable.Range(0, 3).Select(_ => new EnemyWaveModel { m_ListSubwaveData = [new() { m_ListGroupData = [new()] }] })],
        };

        public override void Win() { }

        public override void Lose(string reason) { }
    }

    sealed class Witness : IBattleListener
    {
        readonly List<string> heard = [];

        public string Heard => string.Join(" ", heard);

        public void BattleStarted() => heard.Add("started");
        public void BattleCleared() => heard.Add("cleared");
        public void BattleWon() => heard.Add("won");
        /// <summary>
        /// A defeat is noted by its reason, so it shows up as additional words in what was heard.
        /// </summary>
        public void BattleLost(string reason) => heard.Add(reason);

        /// <summary>One who fails does not disturb the battle.</summary>
        public void EnemyFell(EnemyController enemy) => throw new InvalidOperationException("on purpose");
    }
}
