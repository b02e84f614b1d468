/*
 * Checks what happens when the save, or the whole folder, is replaced by one from elsewhere: the
 * save that came goes on, and the one before is kept beside it unless the new one continues it.
 * The fixture's session plays in its own folder, while Elsewhere runs a second game in the folder
 * other. PlayHere and PlayElsewhere prepare the two players, session.Restart changes files between
 * the closing and the next start, and Start plays the splash screen and answers its question.
 * Rubies mark each save, so Start tells which one goes on and Beside which ones were kept.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Players copy their folder, restore backups and keep it synchronised. What they put there goes on, and what was there stays beside it.</summary>
public sealed class MovedSaveTests : IDisposable
{
    /// <summary>
    /// Amounts of rubies that differ, so that one number tells which save is meant. The first two
    /// also serve as ids of the letters in the server files.
    /// </summary>
    const int Here = 111, There = 222, Earlier = 77, Bought = 5000;

    readonly TemporarySession session = new();
    /// <summary>
    /// The first is the folder of the other machine, the second holds the snapshots that CopyOf
    /// takes.
    /// </summary>
    readonly string other = Directory.CreateTempSubdirectory("velduran-other-").FullName, copies = Directory.CreateTempSubdirectory("velduran-copies-").FullName;

    /// <summary>
    /// Read at each use, because a restart or a step into the next game changes the current
    /// session.
    /// </summary>
    static Stage Stage => GameSession.Current.Stage;

    /// <summary>
    /// xUnit calls this after each case, also after a failed one. The session ends before its
    /// neighbours are deleted.
    /// </summary>
    public void Dispose()
    {
        session.Dispose();
        foreach (string folder in (string[])[other, copies]) Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(true, true, "the whole folder, over one that was closed")]
    [InlineData(true, false, "the whole folder, over one whose game was killed")]
    [InlineData(false, true, "the save alone, beside the token of who played here")]
    [InlineData(false, false, "the save alone, beside a log that is not its own")]
    public void A_save_from_elsewhere_goes_on_and_the_one_before_can_be_had_back(bool isWholeFolder, bool isClosed, string why)
    {
        PlayElsewhere();
        PlayHere();
        // Taken while the game still runs, so it holds the files as a kill would leave them, with
        // the log not yet merged. Putting it back after the regular closing imitates the kill.
        string killed = CopyOf(session.Folder);
        session.Restart(() =>
        {
            if (!isClosed) Replace(session.Folder, killed);
            if (isWholeFolder) CopyOver(other, session.Folder);
            else File.Copy(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        });

        // The first choice asks for the former save, but the rubies are read before the game
        // changes over, so they are still those of the save that came. Only the next game plays
        // the former one.
        Assert.True(There == Start("btnSyncServer"), why);
        session.FollowIntoNext();
        Assert.True(Here == Start(null), why);
        // The letters of the server in the program must come back together with the save.
        Assert.Equal(Here, Letter(session.Folder));
        session.Restart();
        Assert.Equal(Here, Start(null));
        // After going back, it is the save from elsewhere that lies beside.
        Assert.Equal([There], Beside());
    }

    /// <summary>SQLite keeps the log beside the file that is linked to.</summary>
    [Fact]
    public void A_save_may_be_a_link_into_a_synchronised_folder()
    {
        if (OperatingSystem.IsWindows())
        {
            Assert.Skip("Only an administrator may link.");
            return;
        }
        PlayElsewhere();
        PlayHere();
        string linked = Path.Combine(copies, "linked.db"), left = Path.Combine(copies, "left by a kill");
        session.Restart(() =>
        {
            File.Move(session.Save, linked);
            File.CreateSymbolicLink(session.Save, linked);
        });
        // Stores something so that the log has content, then copies the log while the game is
        // open, because SQLite removes it when the last connection closes.
        DBHelper.PersitGameData();
        File.Copy(linked + "-wal", left);
        session.Restart(() =>
        {
            // The old log now lies beside a save it does not belong to, at the place the link
            // leads to. SQLite would look for it there, not beside the link.
            File.Move(left, linked + "-wal");
            File.Copy(Path.Combine(other, DBService.DB_FILE_NAME), linked, overwrite: true);
        });

        Assert.Equal(There, Start("btnSyncServer"));
        session.FollowIntoNext();
        Assert.Equal(Here, Start(null));
        // Going back must write through the link and not put a plain file in its place.
        Assert.Equal(linked, File.ResolveLinkTarget(session.Save, returnFinalTarget: true)?.FullName);
    }

    [Fact]
    public void An_older_backup_of_the_same_player_goes_on_as_it_was()
    {
        PlayHere();
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "worn then" });
        session.Restart();
        // The backup holds 111 rubies and the gloves. Play then goes on to 223 rubies without the
        // gloves, and this later state must neither leak into the backup nor get lost: one save
        // has to lie beside.
        string backup = CopyOf(session.Folder);
        DBHelper.GetGameData()!.ruby = There;
        DBHelper.DeletePlayerGlovesId("worn then");
        session.Restart();
        DBHelper.GetGameData()!.ruby++;
        DBHelper.PersitGameData();
        CopyOverKilled(backup);

        Assert.Equal(Here, Start("btnOverrideServer"));
        Assert.Equal("worn then", Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
        Assert.Single(Beside());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_save_that_comes_while_the_game_runs_is_not_written_into(bool takesPlaceAtOnce)
    {
        SkipWhereOpenFilesStay();
        PlayElsewhere();
        PlayHere();
        session.Restart();
        DBHelper.GetGameData()!.ruby++; // not stored yet
        string theirs = Path.Combine(other, DBService.DB_FILE_NAME);
        // Moving swaps the file in one step and leaves the game with the old one, whereas copying
        // writes into the very file that is open.
        if (takesPlaceAtOnce) File.Move(theirs, session.Save, overwrite: true);
        else File.Copy(theirs, session.Save, overwrite: true);
        // The game notices the foreign save while storing, which may take several tries. The limit
        // turns a game that never notices into a failed assertion.
        for (int tries = 0; !DBHelper.HasMadeWay && tries < 9; tries++) DBHelper.PersitGameData();
        GameSession game = GameSession.Current;
        GameLoop.PlayFrame(game, 0.02f);
        Assert.Null(game.Next); // else two games that are left open would call up each other for ever
        // Only a touch by the player makes the game give way to the next one.
        game.Stage.Interface.Finger.See(new(1, 1), isDown: true);
        GameLoop.PlayFrame(game, 0.02f);
        Assert.NotNull(game.Next);
        session.Restart();

        Assert.Equal(There, Start("btnOverrideServer"));
        // 112 and not 111: the ruby that was not stored when the file was replaced must be kept as
        // well.
        Assert.Equal([Here + 1], Beside());
        using var before = new Database(Directory.GetFiles(session.Folder, "*.before-*")[0], forReading: true);
        Assert.Equal(1, before.Number("select count(*) from DBPlayerHero join DBGameData using (playerUid)")); // nothing in it is of the other save
    }

    /// <summary>A game whose file was replaced goes on in its good copy.</summary>
    [Fact]
    public void What_a_kill_has_cut_short_beside_another_save_can_be_had_back()
    {
        PlayElsewhere();
        PlayHere();
        session.Restart(() =>
        {
            // The interrupted change sets the rubies to 0, so the 111 expected at the end shows
            // that the journal beside the good copy was applied.
            CutSaveShort(session.GoodCopy);
            File.Copy(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        });

        Assert.Equal(There, Start("btnSyncServer"));
        session.FollowIntoNext();
        Assert.Equal(Here, Start(null));
    }

    [Fact]
    public void A_game_whose_file_was_replaced_waits_for_room_on_the_disk()
    {
        SkipWhereOpenFilesStay();
        PlayElsewhere();
        PlayHere();
        // Added after the good copy was made, so it can only survive if the game keeps more than
        // that copy.
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "bought since the good copy" });
        DBHelper.PersitGameData();
        File.Move(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        // A folder of this name stands in the way of the file and makes the writing fail, much as
        // a full disk would.
        string obstacle = Directory.CreateDirectory(session.Save + ".new").FullName; // where the copy would be written
        for (int tries = 0; tries < 3; tries++) DBHelper.PersitGameData();
        // While the copy cannot be written, the game must not claim to have made way; it tries
        // again at a later save.
        Assert.False(DBHelper.HasMadeWay);
        Directory.Delete(obstacle);
        DBHelper.PersitGameData();
        Assert.True(DBHelper.HasMadeWay);
        Assert.Single(DBHelper.GetListDBPlayerGloves());
    }

    /// <summary>Two machines, one account at a game server, and a folder that was synchronised while the other machine went on.</summary>
    [Fact]
    public void What_was_bought_here_is_asked_about_although_the_server_has_more_than_the_save_that_came()
    {
        string theirs = Path.Combine(copies, "half synchronised");
        PlayHere();
        using var server = new LoopbackServer();
        // Both machines start from the same account, so the server knows one player.
        session.Restart(() => CopyOver(session.Folder, other));
        Elsewhere(() =>
        {
            DBService.getInstance().BeginToPlay();
            foreach (int rubies in (int[])[There, There + 1])
            {
                DBHelper.GetGameData()!.ruby = rubies;
                TaskCreator.AddTaskUpdateHeroId(DBHelper.GetList<DBPlayerHero>().Single().uid);
                DBHelper.ForceSaveGameData();
                DBService.getInstance().KeepGoodCopy();
                // Copied after the first of two rounds: the file that comes has 222 rubies, while
                // the server has heard of 223.
                if (rubies == There) File.Copy(Path.Combine(other, DBService.DB_FILE_NAME), theirs);
                Answers.PlayUntilTold();
            }
        });
        DBHelper.GetGameData()!.ruby = Bought;
        session.Restart(() => File.Copy(theirs, session.Save, overwrite: true));

        Stage.Open(new SceneSplash());
        Answers.PlayUntil(static () => PopupLinkFB.Existing is { IsShown: true });
        // The running game has taken the 223 from the server, and the 5000 bought here lie beside,
        // which is why the question is needed.
        Assert.Equal((There + 1, Bought), (DBHelper.GetGameData()!.ruby, Assert.Single(Beside())));
        // Nothing may be told to the server while the question is open; after the click the same
        // call succeeds.
        Assert.False(UpdateTaskMgr.getInstance().TellEverything().Result()); // else whoever goes back is asked again, by the server
        ((Button)PopupLinkFB.Existing!.Find("btnOverrideServer")!).Click();
        Assert.True(UpdateTaskMgr.getInstance().TellEverything().Result());
    }

    /// <summary>They lie with the server in the program, whose own file may be replaced or not.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_thanks_for_a_purchase_come_back_with_its_save(bool isThankedBefore)
    {
        SkipWhereOpenFilesStay();
        PlayElsewhere();
        PlayHere();
        if (isThankedBefore)
        {
            PurchaseRewardUtils.UpdatePurchase("default");
            Answers.PlayUntilTold();
            DBHelper.SaveWhatIsDue();
            // Waits until a good copy of the server's file holds the three letters, so that the
            // save is not replaced before they are kept.
            Answers.PlayUntil(() => Directory.GetFiles(Path.Combine(session.Folder, "server"), "*.good*").Any(static kept => Thanks(kept) == 3));
        }
        // Only the save is replaced; the server's file stays. The purchase falls before this step
        // in one case and after it in the other, and both must end with exactly three letters,
        // neither lost nor doubled.
        File.Move(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        if (!isThankedBefore) PurchaseRewardUtils.UpdatePurchase("default");
        for (int save = 0; save < 3; save++) DBHelper.SaveDeed();
        session.Play(9);
        session.Restart();

        Start("btnSyncServer");
        session.FollowIntoNext();
        Start(null);
        Answers.PlayUntilTold();
        Assert.Equal(3, Thanks(ServerFile.In(session.Folder)));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_comes_back_from_another_machine_just_goes_on(bool isWholeFolder)
    {
        PlayHere();
        session.Restart(() =>
        {
            if (isWholeFolder) CopyOver(session.Folder, other);
            else File.Copy(session.Save, Path.Combine(other, DBService.DB_FILE_NAME));
            // Two sessions are begun there, so the save that returns is ahead by more than one
            // start.
            for (int evening = 0; evening < 2; evening++) Elsewhere(static () => DBHelper.GetGameData()!.ruby = There);
            CopyOver(other, session.Folder);
        });
        // No question is expected, and nothing stays beside: the save that returns contains all
        // that was played here.
        Assert.Equal(There, Start(null));
        Assert.Empty(Beside());
        session.Restart();
        Assert.True(File.Exists(session.GoodCopy), "only one is kept");
    }

    /// <summary>The folder goes elsewhere while the game runs. Of a save that goes on in the other one nothing stays.</summary>
    [Theory]
    [InlineData("played on there, and back after a kill", There, 0)]
    [InlineData("played on there, and back while nothing is done", There, 0)]
    [InlineData("played on there, and back before something is bought", There, Bought)]
    [InlineData("begun anew there, and back after a kill", There, Here)]
    [InlineData("an earlier state comes back", Earlier, Here)]
    [InlineData("the file is touched", Here, 0)]
    public void Of_two_saves_both_stay_unless_one_continues_the_other(string happens, int goesOn, int stays)
    {
        // The wording of each case steers the steps: "kill", "there", "anew" and "touched" are
        // searched for in it, so rewording a case changes what it tests.
        bool isKilled = happens.Contains("kill");
        if (!isKilled) SkipWhereOpenFilesStay();
        PlayHere();
        DBHelper.GetGameData()!.ruby = Earlier;
        // From here on the other folder holds the state with 77 rubies. Unless the case plays
        // there, this is what comes back.
        session.Restart(() => CopyOver(session.Folder, other));
        DBHelper.GetGameData()!.ruby = Here;
        DBHelper.PersitGameData();
        DBService.getInstance().KeepGoodCopy();
        string killed = CopyOf(session.Folder);
        if (happens.Contains("there"))
        {
            CopyOver(killed, other);
            // With "anew" the first evening begins another player, who does not continue the save
            // from here, so its 111 rubies must stay beside. Otherwise the same player goes on and
            // nothing has to be kept.
            for (int evening = 0; evening < 2; evening++) Elsewhere(() => (happens.Contains("anew") && evening == 0 ? OfflineMgr.InitData("") : DBHelper.GetGameData()!).ruby = There);
        }

        // Touching changes only the time of the file. This must not be taken for another save.
        if (happens.Contains("touched")) File.SetLastWriteTimeUtc(session.Save, GameTime.UtcNow.AddHours(1));
        else if (!isKilled) File.Move(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        if (stays == Bought)
        {
            DBHelper.GetGameData()!.ruby = Bought;
            // Stored as a deed of the player, after the file was replaced. The two saves have now
            // gone apart, so the question has to come.
            DBHelper.SaveDeed();
        }
        session.Restart(() =>
        {
            if (!isKilled) return;
            // Undoes what the closing has just written, then lays the other folder over it.
            Replace(session.Folder, killed);
            CopyOver(other, session.Folder);
        });

        Assert.Equal(goesOn, Start(stays == 0 ? null : "btnOverrideServer"));
        Assert.Equal(stays == 0 ? [] : [stays], Beside());
    }

    /// <summary>Two games are left open with a synchronised folder, and the idle one wins chapters, begins a day, hears of the player from a server, is looked at and closed.</summary>
    [Fact]
    public void What_a_game_does_by_itself_beside_another_save_is_asked_about_by_nobody()
    {
        SkipWhereOpenFilesStay();
        PlayHere();
        Start(null);
        PlayFrames(100); // letters come
        Finger finger = GameSession.Current.Stage.Interface.Finger;
        // One touch before the folder is copied. After that no finger is used, so all that follows
        // is done by the game alone.
        foreach (bool isDown in (bool[])[true, false])
        {
            finger.See(new(270, 400), isDown);
            PlayFrames(1);
        }
        DBHelper.PersitGameData();
        CopyOver(session.Folder, other);
        Elsewhere(static () => DBHelper.GetGameData()!.ruby = There);
        File.Move(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        for (int tries = 0; !DBHelper.HasMadeWay && tries < 9; tries++) GameSession.Current.Get<PlayerStore>().Save();

        ApplicationManager.getInstance().OnApplicationFocus(hasFocus: true);
        BattleController battle = InGameBase.instance!.m_BattleController;
        // Damage high enough to win without help, set in the hero's own and in his current data.
        battle.hero.m_HeroData.m_Dmg = battle.hero.m_HeroDataCurrent.m_Dmg = 1e300;
        session.Calendar.Skip(TimeSpan.FromDays(1));
        // 1200 frames of 0.05 s make a minute of play.
        PlayFrames(1200);
        // Makes sure that chapters were won; otherwise the missing question below would prove
        // little.
        Assert.NotEqual("chapter 1_1_1", $"{battle.Mode}");
        DBHelper.SavePlayer(DBHelper.GetPlayer()!);
        PlayFrames(1);
        ApplicationManager.getInstance().OnApplicationFocus(hasFocus: true);
        UpdateTaskMgr.getInstance().TellAtEnd(TimeSpan.Zero);
        session.Restart();

        Assert.Equal(There, Start(null));
        Assert.Empty(Beside());
    }

    /// <summary>As in a synchronised folder: neither holds what was played in the other, however many saves that were.</summary>
    [Fact]
    public void Two_games_that_went_on_from_the_same_save_are_told_apart()
    {
        PlayHere();
        session.Restart(() => CopyOver(session.Folder, other));
        // One change here stands against nine saves there. Neither side contains the other, so the
        // higher count must not pass for a continuation: the question comes, and 112 stays beside.
        DBHelper.GetGameData()!.ruby++;
        DBHelper.PersitGameData();
        string theirs = "";
        Elsewhere(() =>
        {
            DBHelper.GetGameData()!.ruby = There;
            for (int save = 0; save < 9; save++) DBHelper.PersitGameData();
            // Copied while that game is open, so its log comes along as it is.
            theirs = CopyOf(other);
        });
        CopyOverKilled(theirs);

        Assert.Equal(There, Start("btnOverrideServer"));
        Assert.Equal([Here + 1], Beside());
    }

    [Fact]
    public void Of_former_saves_the_newest_stay_and_the_furthest_of_each_player_until_he_clears_his_data()
    {
        PlayElsewhere();
        PlayHere();
        session.Restart(() => CopyOver(other, session.Folder));
        Start("btnOverrideServer");
        // Each amount is kept as a former save. Of these the three newest, 5000 each, and the
        // furthest, 9000, remain, while 7000 and 6000 go. The 111 belongs to another player and
        // has its own place, also when this player's saves are forgotten.
        foreach (int gold in (int[])[7000, 9000, 6000, 5000, 5000, 5000])
        {
            DBHelper.GetGameData()!.gold = DBHelper.GetGameData()!.ruby = gold;
            DBHelper.PersitGameData();
            DBService.getInstance().KeepFormerSave();
        }
        session.Restart();
        string player = DBHelper.GetGameData()!.playerUid;
        Assert.Equal([Here, 5000, 5000, 5000, 9000], Beside().Order());

        DBService.getInstance().ForgetFormerSavesOf(player);
        Assert.Equal([Here], Beside());
    }

    /// <summary>Such saves have no numbers yet, and neither game was ever closed since.</summary>
    [Fact]
    public void Saves_that_an_older_version_has_begun_are_told_apart_after_a_kill()
    {
        PlayElsewhere();
        ForgetNumbers(other);
        string theirs = "";
        Elsewhere(() =>
        {
            for (int save = 0; save < 9; save++) DBHelper.PersitGameData();
            theirs = CopyOf(other);
        });
        PlayHere();
        // The numbers are taken away only after the closing, which might write them again.
        session.Restart(() => ForgetNumbers(session.Folder));
        DBHelper.PersitGameData();
        CopyOverKilled(theirs);

        Assert.Equal(There, Start("btnOverrideServer"));
        Assert.Equal([Here], Beside());
    }

    /// <summary>Two machines at the update: an older version listed no starts.</summary>
    [Fact]
    public void What_an_older_version_played_apart_stays_without_a_question()
    {
        PlayHere();
        session.Restart(() =>
        {
            // The pattern takes the save and the other files whose names begin like it, so that
            // none still lists its starts.
            foreach (string save in Directory.GetFiles(session.Folder, DBService.DB_FILE_NAME + "*")) Change(save, "drop table GameStart");
            CopyOver(session.Folder, other);
            Elsewhere(static () => DBHelper.GetGameData()!.ruby = There);
            // Gives the good copy an amount of its own, so the check shows that this copy, and not
            // the replaced save with 111, is kept beside.
            Change(session.GoodCopy, $"update DBGameData set ruby = {Bought}");
            File.Copy(Path.Combine(other, DBService.DB_FILE_NAME), session.Save, overwrite: true);
        });

        Assert.Equal(There, Start(null));
        session.Restart();
        Assert.Equal([Bought], Beside());
        Assert.True(File.Exists(session.GoodCopy), "only one is kept");
    }

    [Fact]
    public void Where_a_copy_was_cut_short_both_players_are_kept()
    {
        PlayElsewhere();
        PlayHere();
        session.Restart(() =>
        {
            CopyOver(other, session.Folder);
            using FileStream save = File.OpenWrite(session.Save);
            // Half of the file is missing, as when copying stops midway.
            save.SetLength(save.Length / 2);
        });

        double goesOn = DBHelper.GetGameData()!.ruby;
        DBHelper.PersitGameData();
        DBService.getInstance().KeepGoodCopy();
        // Which of the two goes on is left open. The sorted list demands only that both exist, one
        // in play and one beside, and no third.
        Assert.Equal([Here, There], Beside().Append(goesOn).Order());
    }

    /// <summary>A folder is synchronised in which a game runs on two machines, or is put back as it was.</summary>
    [Theory]
    [InlineData("another log"), InlineData("no log"), InlineData("the same file anew")]
    public void What_is_played_reaches_the_file_that_the_next_start_finds(string comes)
    {
        SkipWhereOpenFilesStay();
        PlayHere();
        string log = session.Save + "-wal", copy = session.Save + ".copy";
        if (comes == "no log") File.Delete(log);
        else
        {
            string replaced = comes == "another log" ? log : session.Save;
            File.Copy(replaced, copy);
            // The same length and time of writing, so the exchange cannot be recognised by them.
            File.SetLastWriteTimeUtc(copy, File.GetLastWriteTimeUtc(replaced));
            // The reversed bytes are no valid log but have the length of the old one.
            if (replaced == log) File.WriteAllBytes(copy, [.. File.ReadAllBytes(copy).Reverse()]);
            File.Move(copy, replaced, overwrite: true);
        }
        // This save comes after the exchange and gives the game the chance to notice it; the
        // amount set next must then reach the file by its name.
        DBHelper.PersitGameData();
        DBService.getInstance().KeepGoodCopy();
        DBHelper.GetGameData()!.ruby = There;
        DBHelper.PersitGameData();

        Assert.Equal(There, AfterKill.See(session, static () => DBHelper.GetGameData()!.ruby));
        session.Restart();
        Assert.Equal(There, DBHelper.GetGameData()!.ruby);
        Assert.Empty(Beside());
    }

    /// <summary>As it was before a kill, also when it lies in another folder by then.</summary>
    [Fact]
    public void What_a_killed_game_left_in_its_log_belongs_to_its_save()
    {
        PlayHere();
        for (int save = 0; save < 130; save++) // through some logs
        {
            DBHelper.GetGameData()!.ruby = save;
            DBHelper.PersitGameData();
            // Looks at every thirteenth save, from 0 to 117, what a start after a kill would find.
            if (save % 13 == 0) Assert.Equal(save, AfterKill.See(session, static () => DBHelper.GetGameData()!.ruby));
        }
        Assert.Empty(Directory.GetFiles(session.Folder, "*another*"));
    }

    /// <summary>
    /// The file is first made and closed, then opened again. The copy is taken while it is still
    /// open, so a change that waited for the closing would be missing from it.
    /// </summary>
    [Fact]
    public void What_the_server_in_the_program_was_told_is_there_after_a_kill()
    {
        string path = Path.Combine(other, "server.db");
        new ServerFile(path).Dispose();
        using var file = new ServerFile(path);
        file.InOneStep(() => file.All<ServerLetter>("")); // most requests only ask
        file.InOneStep(() => file.Keep(new ServerLetter { id = 1, is_claimed = true }));
        using var afterKill = new ServerFile(Path.Combine(CopyOf(other), "server.db"));
        Assert.True(Assert.Single(afterKill.All<ServerLetter>("")).is_claimed);
    }

    /// <summary>
    /// Begins a player with 111 rubies. The good copy is made last, so that it holds what was
    /// stored before.
    /// </summary>
    void PlayHere()
    {
        OfflineMgr.InitData("").ruby = Here;
        Answers.PlayUntilTold();
        GiveLetter(session.Folder, Here);
        DBHelper.PersitGameData();
        DBService.getInstance().KeepGoodCopy();
    }

    void PlayElsewhere()
    {
        Elsewhere(static () => OfflineMgr.InitData("").ruby = There);
        // Written after Elsewhere has returned and its game has closed its files.
        GiveLetter(other, There);
    }

    /// <summary>Only the server in the program knows of it.</summary>
    static void GiveLetter(string folder, int id)
    {
        // The folder may not exist yet, and a database cannot be created in a missing one.
        Directory.CreateDirectory(Path.GetDirectoryName(ServerFile.In(folder))!);
        using var server = new ServerFile(ServerFile.In(folder));
        server.Keep(new ServerLetter { id = id, owner = "test" });
    }

    static int Letter(string folder)
    {
        using var server = new ServerFile(ServerFile.In(folder));
        // Fails if there is no letter or more than one, so letters of two players cannot mix
        // unnoticed.
        return Assert.Single(server.All<ServerLetter>("owner = 'test'")).id;
    }

    static long Thanks(string serverFile)
    {
        // A missing file counts as no letters. An existing one is opened for reading only, as a
        // game may be using it.
        if (!File.Exists(serverFile)) return 0;
        using var server = new Database(serverFile, forReading: true);
        return server.Number("select count(*) from ServerLetter where title = 'Mail/thanks_title'");
    }

    /// <summary>Some pages are written already, and the journal that undoes them is left.</summary>
    static void CutSaveShort(string save)
    {
        string half = save + ".half";
        using (var database = new Database(save))
        {
            // With hardly any cache SQLite must write changed pages into the file before the
            // change is complete. The filler of 99 rows with 9999 random bytes each, close to a
            // megabyte, forces that.
            database.Run("pragma cache_size = 1");
            database.HoldBack();
            database.Run("update DBGameData set ruby = 0");
            database.Run("create table filler as with recursive numbers(i) as (select 1 union all select i + 1 from numbers where i < 99) select randomblob(9999) from numbers");
            // Copied in the middle of the change, because taking it back removes the journal. The
            // halves replace the save only after the block has closed the database.
            foreach (string part in (string[])["", "-journal"]) File.Copy(save + part, half + part);
            database.TakeBack();
        }
        foreach (string part in (string[])["", "-journal"]) File.Move(half + part, save + part, overwrite: true);
    }

    /// <summary>
    /// Plays in the folder other with the same calendar. Waiting for the task means that the second
    /// game is disposed before the caller copies its files; an exception inside comes out wrapped
    /// in an AggregateException.
    /// </summary>
    void Elsewhere(Action play) => Task.Run(() =>
    {
        using var elsewhere = new GameSession(other, session.Calendar);
        play();
    }).Wait();

    /// <summary>The rubies of who plays then.</summary>
    static double Start(string? choice)
    {
        Stage.Open(new SceneSplash());
        // Null stands for a start at which no question is expected. "btnOverrideServer" goes on
        // with the save that came, "btnSyncServer" returns to the former one, for which the caller
        // has to follow into the next game.
        if (choice != null)
        {
            Answers.PlayUntil(static () => PopupLinkFB.Existing is { IsShown: true });
            ((Button)PopupLinkFB.Existing!.Find(choice)!).Click();
        }
        double rubies = DBHelper.GetGameData()!.ruby;
        // Ends either at the home screen or when another game is waiting to take over.
        Answers.PlayUntil(() => GameSession.Current.Next != null || SceneConfig.GetCurScene() == SceneConfig.SCENE_HOME);
        return rubies;
    }

    static void PlayFrames(int count)
    {
        for (int frame = 0; frame < count; frame++) GameLoop.PlayFrame(GameSession.Current, 0.05f);
    }

    static void Change(string save, string sql)
    {
        // Closed on return, so the file can be copied or replaced right afterwards.
        using var database = new Database(save);
        database.Run(sql);
    }

    /// <summary>The rubies in the saves that are kept.</summary>
    double[] Beside() => [.. Directory.GetFiles(session.Folder, "*.before-*").Select(static save => DBService.ReadBeside(save)!.ruby)];

    static void ForgetNumbers(string folder)
    {
        foreach (string file in Directory.GetFiles(folder, DBService.DB_FILE_NAME + "*")) SaveNumber.Write(file, 0);
    }

    /// <summary>The game is killed right after its good copy was made, and another folder comes over its own.</summary>
    static void SkipWhereOpenFilesStay() => Assert.SkipWhen(OperatingSystem.IsWindows(), "The system lets nobody replace an open file.");

    /// <summary>
    /// The snapshot is taken while the game runs and put back after the restart has closed it, so
    /// nothing that the closing wrote remains.
    /// </summary>
    void CopyOverKilled(string folder)
    {
        DBService.getInstance().KeepGoodCopy();
        string killed = CopyOf(session.Folder);
        session.Restart(() =>
        {
            Replace(session.Folder, killed);
            CopyOver(folder, session.Folder);
        });
    }

    string CopyOf(string folder)
    {
        // Named by the number of folders already there: 0, 1, 2 and so on. This stays unique
        // because none is removed during a test; plain files in the same place do not count.
        string copy = Path.Combine(copies, $"{Directory.GetDirectories(copies).Length}");
        CopyOver(folder, copy);
        return copy;
    }

    /// <summary>
    /// Adds and overwrites but deletes nothing, so files that exist only in the target stay.
    /// Several tests rely on this to leave a log or good copy beside a foreign save.
    /// </summary>
    static void CopyOver(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            try { File.Copy(file, target, overwrite: true); }
            catch (FileNotFoundException) { } // the game has just given it its name
        }
    }

    static void Replace(string folder, string by)
    {
        // Emptied first, since CopyOver alone would leave behind files that the snapshot does not
        // have.
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories)) File.Delete(file);
        CopyOver(by, folder);
    }
}
