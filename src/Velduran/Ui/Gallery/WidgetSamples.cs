/*
 * Builds one gallery page of small widgets, each in a titled row, so that their motion can be
 * tried by hand. Build makes the nodes and hands them to Sample, which puts them at the right of a
 * row. Nodes that a button has to reach are kept in locals first, because the closures of Starter
 * act on them later. The last part sets one hero up twice, without and with a named skin.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Small things that move or change by themselves.</summary>
static class WidgetSamples
{
    public static UiNode Build()
    {
        var count = new CountingLabel(Theme.RowTitle.Sized(30)) { Width = 120, Align = At.Middle };
        var chest = new Image("icons/currency/chest_epic") { Size = new(64) };
        var beating = new Button("btnYoyo", Style.Orange, "Tap me") { Size = new(150, 60), OnClick = () => { } };
        beating.Add(new YoyoButton { largerScale = 1.1f });

        return Gallery.Page(
            new Ribbon("Widgets"),
            Sample("Asks for a tap", beating),
            Sample("One of three", new RandomImage("pets/fox", "pets/white_chicken", "characters/Witch") { Size = new(72), m_Duration = 1 }),
            Sample("Counts", count, Starter("Count", () => count.CountTo(Dice.Below(10_000), 1))),
            Sample("Comes and goes", chest, Starter("Pop", () => Pop(chest))),
            Sample("A picture of this", Starter("Share", static () => Share().Forget())),
            Sample("Frames a second", Starter("Watch", WatchAsTester)),
            Sample("Version", new LbVersion(Theme.Body)),
            Gallery.Heading("A hero in his own clothes, and in a skin"),
            new Showcase { Size = new(420, 230), Align = At.Middle, Content = [new Row { Content = [Hero(""), Hero("Skin_Knight_Gold")] }] });
    }

    static ListRow Sample(string title, params Node[] parts) => new(null, title, 82) { Right = new Row(gap: 16) { Content = parts } };

    /// <summary>
    /// The title serves twice: "Pop" gives the label and the name "btnPop", so two starters with
    /// one title would share a name.
    /// </summary>
    static Button Starter(string title, Action start) => new("btn" + title, Style.Blue, title) { Size = new(150, 60), OnClick = start };

    static void Pop(Node node)
    {
        // The scale itself is the state: at zero the node counts as hidden, and the next tap
        // brings it back.
        if (node.Scale.X > 0) MyUtils.AnimHideByScale(node);
        else MyUtils.AnimShowByScale(node);
    }

    static void WatchAsTester()
    {
        Constants.TEST_MODE = true;
        MyMiniProfiler.getInstance().StartCollectData();
    }

    /// <summary>
    /// The capture is awaited before the layout opens, so the layout is not in its own picture.
    /// </summary>
    static async Task Share() => await LayoutShareImage.showLayoutShare(await ScreenCapture.getInstance().CaptureScreen());

    static Scenery Hero(string skin)
    {
        Figure figure = GameUtils.LoadHeroAvatar(new() { m_NameCode = "Knight" }, skin);
        figure.Skeleton.Play(0, "idle", loops: true);
        return new(pointsPerUnit: 100) { Size = new(190), Origin = new(0.5f, 0.92f), Actors = [new Node { figure }] };
    }
}
