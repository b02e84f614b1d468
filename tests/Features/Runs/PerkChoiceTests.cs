/*
 * Follows the choice of perk cards from level-up to pick: the pause, the mixing of cards, the
 * talents that add to it, and what survives a restart. Most tests begin a trial, call LevelUp to
 * open a choice and then tap through Reroll or PickFirstCard. Restarts are played either by
 * opening the home scene again or in a restored session through AfterKill, whose stage has to be
 * advanced by hand.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class PerkChoiceTests : RunScreenTest
{
    /// <summary>
    /// Names only the buttons that are active now, read anew from the open choice; an empty array
    /// means no further mix is offered.
    /// </summary>
    static string[] Rerolls => [.. Choice!.Below<RerollButtons>()!.Children.Where(button => button.Active).Select(button => button.Name)];

    static void Learn(string talent) => DBHelper.AddNewItem(new DBPlayerUpgrade { uid = talent, playerUid = DBHelper.GetPlayerId(), upgrade_name = talent, level = 1 });

    /// <summary>
    /// Gives the experience for one level and returns only when the cards have been open for 1.4
    /// seconds, so the caller can tap them.
    /// </summary>
    void LevelUp()
    {
        Run.CollectInGameEXP(Run.m_EXPToLevelUp);
        Until(() => Choice != null);
        Wait(1.4f);
    }

    void Reroll(string button)
    {
        Assert.True(Tap(Choice!, button));
        Wait(1.4f);
    }

    [Fact]
    public void The_battle_waits_for_exactly_one_card_whatever_else_is_pressed()
    {
        Begin(RunSample.Trial);
        LevelUp();
        // Neither going back nor hiding all popups may close a choice that has not been made.
        stage.Interface.GoBack();
        PopupManager.getInstance().HideAll();
        Wait(0.5f);
        Assert.True(stage.Clock.IsPaused && Choice is PopupPerkLevelUp);

        ItemPerk[] cards = CardsOf(Choice!);
        // Two taps on one card and one on another give a single perk: the owned sum goes from 1 to
        // 2.
        foreach (ItemPerk card in (ItemPerk[])[cards[1], cards[1], cards[2]]) Finger.Tap(card);
        Wait(1);
        Assert.Equal((2, 1f, false), (OwnedNow.Sum(owned => owned.Item2), stage.Clock.Scale, InGameManager.getInstance().IS_SHOWING_POPUP_PERK));
        Assert.NotNull(Run.Owned(cards[1].m_PerkData.m_PerkName));
        Assert.True(UIApplyPerkInGame.getInstance().Active);
        Wait(2);
        Assert.False(UIApplyPerkInGame.getInstance().Active);
    }

    [Fact]
    public void One_video_and_then_rubies_at_a_rising_price_mix_the_cards_three_times_a_choice()
    {
        (Record.ruby, Record.data!.skip_ads_token) = (300, 1);
        Begin(RunSample.Trial);
        LevelUp();
        Reroll("btnRerollAd");
        Assert.Equal(["btnRerollRuby"], Rerolls);
        Reroll("btnRerollRuby");
        Reroll("btnRerollRuby");
        // A mix costs 50 times its number within the choice. The video was the first, so the
        // rubies paid 100 and 150, and after three mixes no button is left.
        Assert.Equal((300 - 100 - 150, 0), (Record.ruby, Rerolls.Length));

        PickFirstCard();
        LevelUp();
        Reroll("btnRerollRuby");
        string[] offer = [.. CardsOf(Choice!).Select(card => card.Name)];
        // The new choice began again at 50, which took the last rubies. This second mix would cost
        // 100, so the cards must stay as they are.
        Reroll("btnRerollRuby");
        Assert.Equal(0, Record.ruby);
        Assert.Equal(offer, CardsOf(Choice!).Select(card => card.Name));
    }

    [Fact]
    public void A_room_that_is_cut_off_brings_the_same_cards_again_and_what_was_mixed_for_rubies_stays_mixed()
    {
        (Record.ruby, Record.data!.skip_ads_token, Record.data.play_story_mode_count) = (150, 0, 2);
        Begin(RunSample.Trial);
        WinUntil(() => Battle.listAliveEnemy.Count > 0);
        LevelUp();
        Reroll("btnRerollRuby");
        // The order matters: Cards reads the open choice, then NextCards picks a card and opens
        // the following one.
        string[] first = Cards(), second = NextCards();
        for (int restart = 0; restart < 2; restart++)
        {
            OpenHome();
            WinUntil(() => Battle is { Mode: TrialBattle, listAliveEnemy.Count: > 0 });
            LevelUp();
            // The paid mix is still counted after the restart, so the same mixed cards come back
            // without a second payment: 150 - 50 leaves the 100 checked below.
            Assert.Equal(1, Run.TimesMixed);
            Assert.Equal([first, second], [Cards(), NextCards()]);
        }
        Assert.Equal(100, Record.ruby);
        Reroll("btnRerollRuby");
        Assert.Equal(50, Record.ruby);
        Assert.NotEqual(second, Cards());

        string[] Cards() => [.. CardsOf(Choice!).Select(card => card.m_PerkData.m_NameCode)];

        string[] NextCards()
        {
            PickFirstCard();
            LevelUp();
            return Cards();
        }
    }

    [Fact]
    public void Killed_while_the_wheel_runs_the_player_still_gets_what_it_had_decided()
    {
        Begin(RunSample.Trial);
        WinUntil(() => PopupLuckyWheel.Existing is { IsShown: true });
        DBHelper.PersitGameData();
        // With a single possible perk, equal results would prove nothing about the decision being
        // kept.
        Assert.True(GameDataManager.GetPerkForLuckyWheel().Count > 1);
        (PerkType, int)[][] won = [.. Enumerable.Range(0, 4).Select(_ => AfterKill.See(session, static () =>
        {
            GoOnWithRun();
            return Spin(GameSession.Current.Stage);
        }))];
        // Four restored sessions and the one still running must all end with the same perks.
        Assert.All(won.Append(Spin(stage)), perks => Assert.Equal(won[0], perks));

        static (PerkType, int)[] Spin(Stage stage)
        {
            // The first loop waits for the wheel's choice to open, the second for it to be over.
            // In the running session it is already open, so the first ends at once. Each stops
            // after 500 steps, or 10 seconds.
            for (int step = 0; step < 500 && Run.OpenChoice != PopupPerkType.PerkChest; step++) stage.Advance(0.02f);
            for (int step = 0; step < 500 && Run.OpenChoice == PopupPerkType.PerkChest; step++) stage.Advance(0.02f);
            return OwnedNow;
        }
    }

    [Theory]
    [InlineData(0, new string[0]), InlineData(1, new[] { "btnRerollAd", "btnRerollRuby" })]
    public void The_talents_bring_a_first_choice_and_one_free_mix_also_in_the_first_run(int runsBefore, string[] afterwards)
    {
        Learn("StartPerk");
        Learn("RerollPerk");
        Record.data!.play_story_mode_count = runsBefore;
        Begin(RunSample.Trial);
        Wait(1.5f);
        Assert.IsType<PopupPerkStart>(Choice);
        Assert.Equal(["btnFreeReroll"], Rerolls);
        Reroll("btnFreeReroll");
        Assert.Equal(afterwards, Rerolls);
        DBHelper.SaveWhatIsDue();
        // The used free mix must be remembered after a kill, or a restart would give it back.
        Assert.Equal(1, AfterKill.See(session, () =>
        {
            Run.InitRoom(isTest: false);
            return Run.m_CountFreeReroll;
        }));
        PickFirstCard();
        LevelUp();
        Assert.Equal(afterwards, Rerolls);
    }

    [Fact]
    public void A_choice_without_cards_is_skipped_and_the_next_level_still_comes()
    {
        Begin(RunSample.Trial);
        // Empties the catalogue down to a perk that gives no card, while the experience below is
        // enough for two levels at once.
        Run.m_ListAllPerks.RemoveAll(perk => perk.m_PerkName != PerkType.Gold100);
        Run.CollectInGameEXP(DBHelper.GetEXPIngameOfLevel(2) + DBHelper.GetEXPIngameOfLevel(3));
        Wait(1);
        Assert.Equal((3, null, 1f), (Run.m_Level, Choice, stage.Clock.Scale));
    }

    [Fact]
    public void The_story_never_stops_for_a_choice()
    {
        Learn("StartPerk");
        OpenHome();
        // Also stops at the first choice made, so a wrong one shows up before 30 enemies have
        // fallen.
        WinUntil(() => Run.m_KilledEnemiesTotal > 30 || Run.m_PerkSelectTimes > 0);
        Assert.Equal((0, 0, false), (Run.m_PerkSelectTimes, Run.m_InGameEXP, PopupPerkLevelUp.getInstance().Show(onHide: null)));
    }
}
