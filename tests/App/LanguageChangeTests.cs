/*
 * Compares the texts on the stage after a change of language with those of a run that had the
 * target language from the start. Read changes it while a page is open, Reopen while its popups
 * are closed. Each run has its own temporary session, and Begin fixes the calendar and the dice,
 * so that differences come from the language alone.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Whatever is open when the player chooses another language speaks it at once.</summary>
public sealed class LanguageChangeTests
{
    /// <summary>
    /// The wait after a change is long enough for texts that are set again only from time to time;
    /// Frame is the step in which Play advances the stage.
    /// </summary>
    const float LongestWait = 4, Frame = 0.05f;

    public static TheoryData<string, string> Places => new()
    {
        { "late/home", "" }, { "late/home", nameof(HomeSubScreen.Loadout) }, { "late/home", nameof(HomeSubScreen.Pet) }, { "late/home", nameof(HomeSubScreen.Dungeon) },
        { "late/home", nameof(HomeSubScreen.Castle) }, { "late/home", nameof(HomeSubScreen.Shop) }, { "trials/settings", "" }, { "run/trial", "" }, { "settings/popup", "" },
        { "home/boss", "" }, { "dungeon/GoldRush", "" }, { "dungeon/TyrantDragon", "" }, { "balrog/march", "" },
        { "fair/wheel", "" }, { "fair/tasks", "" }, { "pass/rewards", "" }, { "pass/tasks", "" }, { "fund/steps", "" }, { "talents/yard", "" }, { "dice/board", "" }, { "moles/garden", "" },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void No_text_stays_behind(string page, string tab)
    {
        // The fresh run also calls ChangeTo, with the language it has, so both runs take the same
        // steps. Only texts missing from the fresh run count, not those that the changed run
        // lacks.
        HashSet<string> fresh = Read(page, tab, "pt", "pt"), changed = Read(page, tab, "en", "pt");
        Assert.Empty(changed.Except(fresh).Except(["English"])); // the field that a player chooses with shows the choice by itself
    }

    /// <summary>Popups are kept when they are closed.</summary>
    [Theory]
    [InlineData("blessings/visited"), InlineData("offers/pirate"), InlineData("patrol/hours")]
    public void What_was_closed_meanwhile_speaks_it_the_next_time(string page)
    {
        HashSet<string> fresh = Reopen(page, "pt"), changed = Reopen(page, "en");
        Assert.Empty(changed.Except(fresh));
    }

    static HashSet<string> Reopen(string page, string first)
    {
        using var session = new TemporarySession();
        Stage stage = Begin(session, page, first);
        Play(stage, 2);
        PopupManager.getInstance().HideAll();
        Play(stage, 1);
        // Changed while everything is hidden, so a kept popup has to renew its texts when it opens
        // again.
        LocalizeText.ChangeTo("pt");
        Screens.Open(stage, page);
        Play(stage, 2);
        return [.. Texts(stage.Root)];
    }

    static HashSet<string> Read(string page, string tab, string first, string then)
    {
        using var session = new TemporarySession();
        Stage stage = Begin(session, page, first);
        // The boss page gets 4 s before the change instead of 1.
        Play(stage, page == "home/boss" ? 4 : 1); // he takes his time
        if (tab != "") SceneHome.instance!.panelBottom.OnClickTab(Enum.Parse<HomeSubScreen>(tab));
        Play(stage, 1);
        LocalizeText.ChangeTo(then);
        Play(stage, LongestWait);
        return [.. Texts(stage.Root)];
    }

    static Stage Begin(TemporarySession session, string page, string language)
    {
        session.Calendar.Set(new(2027, 3, 10, 12, 0, 0));
        Dice.Fix(1);
        // Saved before the page opens, since its texts are made in the language found then.
        GamePlayerPrefs.SaveLocalize(language);
        Screens.Open(GameSession.Current.Stage, page);
        return GameSession.Current.Stage;
    }

    static void Play(Stage stage, float seconds)
    {
        for (float time = 0; time < seconds; time += Frame) stage.Advance(Frame);
    }

    /// <summary>Without their numbers, which the fight changes.</summary>
    static IEnumerable<string> Texts(Node node) =>
        !node.Active ? [] : node is Label label ? [string.Concat(label.Text.Where(static letter => char.IsLetter(letter) || letter == ' ')).Trim()] : node.Children.SelectMany(Texts);
}
