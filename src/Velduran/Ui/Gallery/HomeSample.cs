/*
 * Assembles a home screen sample from trial buttons for the header, a row of skills, an AUTO
 * toggle and a bar of places. Build puts the results of HeaderTrials and Places into one node that
 * fills its parent. The header is the shared UIHeader instance and not a child of that node, so
 * the trial buttons reach it through the captured variable.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The lower half of the home screen: skills and the places of the game.</summary>
static class HomeSample
{
    public static UiNode Build()
    {
        var skills = new Row(gap: 6) { Position = new(12, 0) };
        // The third value goes with the charge: a full part of 1 comes with 0 seconds, a part of
        // 0.25 with 10.
        foreach (var (icon, part, seconds) in new[]
                 { ("axe", 1f, 0f), ("lightning_strike", 0.6f, 3), ("burn", 0.5f, 7), ("sun_flower", 0.25f, 10), ("death_planets", 1, 0), ("winter_verflow", 0.6f, 5) })
        {
            var slot = new SkillSlot("skill_" + icon);
            slot.Show("icons/skills/" + icon);
            slot.ShowCharge(part, seconds);
            skills.Add(slot);
        }
        var auto = new Column(gap: 0)
        {
            Anchor = At.UpperRight, Position = new(-18, 4),
            Content = [new Label("AUTO", Theme.Warm), new Toggle("auto") { IsOn = true }],
        };
        return new UiNode
        {
            Stretch = Stretch.Both,
            Content =
            [
                HeaderTrials(),
                new UiNode { Anchor = At.LowerLeft, Stretch = Stretch.Width, Height = 580, Content = [skills, auto] },
                Places(),
            ],
        };
    }

    /// <summary>The header covers the choice of pages until it is closed again.</summary>
    static Row HeaderTrials()
    {
        UIHeader header = UIHeader.getInstance();
        // The header is shared and may still be showing from another page, so it is hidden before
        // the buttons can be used.
        header.Hide();
        void Open()
        {
            header.Show();
            header.btnGold.Write($"128.4K");
            header.btnRuby.Write($"{2350:N0}");
            header.btnAvatar.ShowLevel(37);
        }
        void Kill() => CountFXManager.getInstance().DoCountFX(Vector2.Zero, CountType.Gold, 5, ingame: true);
        Button ruby = Trial("Ruby", () => { });
        // The effect starts from the button itself, so the handler can be set only once the button
        // exists. The empty action given to Trial is replaced here.
        ruby.OnClick = () => CountFXManager.getInstance().StartCountFX(ruby, CountType.Ruby, 100);
        return new(gap: 6) { Anchor = At.Top, Position = new(0, 150), Content = [Trial("Open", Open), Trial("Close", header.Hide), Trial("Kill", Kill), ruby] };
    }

    static Button Trial(string title, Action action) => new("open_" + title, Style.Blue, title) { Width = 130, OnClick = action };

    static TabBar Places()
    {
        var bar = new TabBar();
        foreach (var (icon, text) in new[] { ("loadout", "Loadout"), ("pet", "Pet"), ("dungeon", "Dungeon"), ("castle", "Castle"), ("shop", "Shop") })
        {
            ButtonBottomHome entry = bar.AddEntry("tab_" + icon, "icons/features/" + icon, text, () => { });
            entry.IsLocked = icon is "castle" or "shop";
            // The handler needs the entry that AddEntry returns, hence the empty action above. The
            // index is looked up on each click among the children of the entry's parent, so Chosen
            // follows the order of those children: Pet, added second, gives 1 if the parent holds
            // nothing but entries.
            entry.OnClick = () => bar.Chosen = entry.Parent!.Children.ToList().IndexOf(entry);
        }
        return bar;
    }
}
