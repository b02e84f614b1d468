/*
 * Shows item cells, hero frames, standing figures, a summon card and two banners on one page.
 * Build makes the grids and calls Item, Figures and Progress for the pieces that need method calls
 * after construction. Those helpers return finished nodes, which lets the page be written as one
 * nested expression. The values are fixed or computed from the rarity, so the page looks the same
 * each time it is built.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Items, heroes, rewards and wares.</summary>
static class ItemSamples
{
    public static UiNode Build()
    {
        var items = new Grid(columns: 4, gapX: 24, gapY: 20);
        // Rarities 0 to 6 give seven cells, and the locked one below makes eight, which fills two
        // rows of four.
        for (int rarity = 0; rarity < 7; rarity++) items.Add(Item(rarity));
        items.Add(Item(6, isLocked: true));

        var heroes = new Row(gap: 8);
        foreach (var (name, rarity) in new[] { ("Knight", 3), ("Witch", 2), ("Pirate", 4), ("Ninja", 7) })
        {
            var frame = new HeroFrame(130, rarity) { Content = [new Image("Images/Characters/Heroes/HeroIcon/" + name) { Size = new(96) }] };
            // The percentage follows from the rarity: 3 is written as +12%.
            frame.Write($"+{rarity * 4}%");
            heroes.Add(frame);
        }

        return Gallery.Page(
            new Ribbon("Items"), items, Gallery.Heading("Heroes"), heroes, Figures(),
            new Card
            {
                Height = 306, RaysAt = new(0.2f, 0.5f),
                Content =
                [
                    new Row(gap: 20)
                    {
                        Stretch = Stretch.Both, Padding = 16,
                        Content =
                        [
                            new Image("icons/currency/summon_gear") { Size = new(150) },
                            new Column(gap: 10) { Align = At.UpperLeft, Content = [new Label("Gear summon", Theme.Button), new Label("Lv. 5", Theme.Warm.Sized(21)), Progress()] },
                        ],
                    },
                ],
                Foot =
                [
                    new Button("free", Style.Green, "3/3", "ui/ad") { Height = 76 },
                    new Button("eleven", Style.Blue, "600", "icons/currency/ruby") { Size = new(190, 76) },
                    new Button("many", Style.Purple, "1,500", "icons/currency/ruby") { Size = new(190, 76) },
                ],
            },
            new Banner("Rewards"), new Banner("Defeated", isVictory: false));
    }

    /// <summary>
    /// Puts three actors into a Scenery inside a Showcase. They stand at -1.9, 0 and 1.9, evenly
    /// spaced around the middle.
    /// </summary>
    static UiNode Figures()
    {
        static Node Standing(string name, float x)
        {
            var figure = new Figure(name);
            // The idle animation has to be started by hand on each figure, and it loops so that
            // the figure keeps moving for as long as the page is open.
            figure.Skeleton.Play(0, "idle", loops: true);
            var node = new Node(name) { figure };
            node.Position = new(x, 0);
            return node;
        }
        return new Showcase
        {
            Stretch = Stretch.Width, Height = 190,
            Content = [new Scenery(pointsPerUnit: 92) { Stretch = Stretch.Both, Origin = new(0.5f, 0.92f), Actors = [Standing("fox", -1.9f), Standing("Knight", 0), Standing("goblin1", 1.9f)] }],
        };
    }

    static FillBar Progress()
    {
        var bar = new FillBar(Style.Yellow) { Size = new(320, 34) };
        // 320 of 500 fills the bar to 64 percent.
        bar.SetValue(320, 500);
        return bar;
    }

    /// <summary>
    /// Derives a cell's whole state from its rarity, so that neighbouring cells differ. Rarity 3
    /// gets level 7, is equipped and has 4 of 5 shards. A locked cell gets level 0 and 0 of 1
    /// shards whatever its rarity.
    /// </summary>
    static BaseSlotItem Item(int rarity, bool isLocked = false)
    {
        var cell = new BaseSlotItem(110) { OnClickEquip = Toast.ShowComingSoon };
        // The icon number is capped at 6 while the rarity itself is passed on unchanged, so a
        // higher rarity would reuse the last icon.
        cell.Show($"icons/gear/weapon_{Math.Min(rarity, 6)}_a", rarity);
        cell.ShowLevel(isLocked ? 0 : rarity * 2 + 1);
        cell.ShowLock(isLocked);
        // The two flags are separate: rarity 2 asks for the equip icon without being equipped,
        // rarity 3 has both.
        cell.ShowEquiped(rarity == 3, show_icon_equip: rarity is 2 or 3);
        cell.SetUpgradeNoti(rarity is 1 or 4);
        cell.ShowItemShard(isLocked ? 1 : 5, isLocked ? 0 : rarity + 1);
        return cell;
    }
}
