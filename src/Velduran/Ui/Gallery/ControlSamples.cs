/*
 * Shows tabs, locks, language buttons, texts and a remembered switch on one page, each put by hand
 * into the state it is to show. Locks are set by direct calls, not by the player's progress. Build
 * does nearly all of it; View makes the tab texts and Map the row of linked sections.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Tabs, locks, and switches that remember.</summary>
static class ControlSamples
{
    public static UiNode Build()
    {
        // The same three labels go to the tabs as their views and into the panel below as its
        // content, so both work on one set of objects.
        UiNode[] views = [View("Default/loading_tip_2"), View("Default/loading_tip_3"), View("Default/loading_tip_4")];
        var tabs = new TabHolder("tab", "Default/Gold", "Default/Daily", "Default/Shard") { TabWidth = 190, listTabs = views };
        // Index 2 is the third title, "Default/Shard".
        tabs.listButtonTabs[2].ShowLock(true);

        var locked = new LockButton("btnLocked", Style.Orange, "Common/fuse") { OnRefused = Toast.ShowComingSoon };
        locked.ShowLock(true);
        var opened = new LockIcon(44) { spriteUnlock = "ui/check" };
        opened.Unlock();

        var languages = new Row(gap: 8);
        languages.Fill(Languages.Enabled, static (ActionButton button, string code) =>
        {
            button.SetAction(code, Languages.NameOf(code));
            (button.buttonAction, button.Width) = (LocalizeText.ChangeTo, 220);
        });
        // Fill was given all enabled languages, Show gets the first two codes; Take is content
        // with fewer.
        NamedButton.Show([.. Languages.Enabled.Take(2)], languages.Children);
        // One image stands beside the title and is also the switch's imageToggle.
        var sign = new Image("ui/star_on") { Size = new(40) };

        return Gallery.Page(
            new Ribbon("Controls"), tabs, new Panel("ui/panel_row") { Stretch = Stretch.Width, Height = 110, Padding = 16, Content = views },
            Gallery.Heading("Locks"), new Row(gap: 24) { Content = [locked, new LevelLock(10), opened] }, Map(),
            Gallery.Heading("Words"), languages,
            new LocalizeRichText("follow_tut", "", Theme.RowTitle) { isCap = true },
            new LocalizeRichText("no_such_text", "Words of <color=green>its own</color>", Theme.RowTitle) { isCap = true },
            new ListRow(null, "Remembered", 78) { Beside = sign, Right = new ToggleSetting("gallery_switch", defaultValue: 1) { imageToggle = sign } });
    }

    static Label View(string text) => new(text, Theme.Body) { Stretch = Stretch.Both, Lines = 2, Align = At.Middle };

    static Showcase Map()
    {
        ItemMapSection[] sections =
            [new("campaign", "icons/features/chapter_chest"), new("Chest", "icons/features/shop") { ignore_lock = true }, new("endless", "icons/features/dungeon")];
        // Each section tells all three, itself included, which one was chosen, so the old choice
        // can give way to the new.
        foreach (ItemMapSection section in sections) section.OnClickSection = chosen => Array.ForEach(sections, each => each.SetSelected(chosen));
        return new() { Stretch = Stretch.Width, Height = 190, Align = At.Middle, Content = [new Row(gap: 30) { Content = sections }] };
    }
}
