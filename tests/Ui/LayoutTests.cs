/*
 * Checks where layout puts nodes and how large it makes them, and that idle frames allocate
 * nothing. The tests hang small trees under the canvas, have them laid out and compare the result
 * with numbers that follow from sizes, gaps and margins. Where the canvas itself matters, it
 * measures 640 × 1280 points unless a test sets another window. xunit makes a new instance for
 * each case, so stage and canvas are fresh each time and no case sees the nodes of another.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class LayoutTests : IDisposable
{
    readonly Stage stage = new();
    readonly Canvas canvas = new("test");

    public LayoutTests() => stage.Scene.Add(canvas);

    public void Dispose() => stage.Dispose();

    static UiNode Box(float width, float height) => new() { Size = new(width, height) };

    /// <summary>
    /// Position and size are results of the layout, so it has to run first. A test may therefore
    /// change a node and call this at once.
    /// </summary>
    static (float, float, float, float) PlaceOf(UiNode node)
    {
        node.LayOutNow();
        return (node.ScenePosition.X, node.ScenePosition.Y, node.Size.X, node.Size.Y);
    }

    /// <summary>
    /// The scale is the smaller of width / 640 and height / 1280, so neither side gets fewer points
    /// than designed. For 1080 × 2400 that is min(1.6875, 1.875), and 2400 / 1.6875 gives 1422.222
    /// points.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 640, 1422.222, "tall: the width fits")]
    [InlineData(640, 1280, 640, 1280, "as designed")]
    [InlineData(1080, 1920, 720, 1280, "wider: the height fits")]
    [InlineData(1536, 2048, 960, 1280, "square: the height fits")]
    public void A_canvas_covers_every_window(int width, int height, float points, float pointsHigh, string why)
    {
        stage.Interface.Window = new(width, height);
        canvas.LayOutNow();
        Assert.True(Vector2.Distance(new(points, pointsHigh), canvas.Size) < 0.01f, why);
    }

    /// <summary>
    /// The corner node ends 8 points before the right edge: 640 - 72 - 8 = 560. The bar loses its
    /// margin on both sides, 640 - 2 × 10 = 620, and stands on the lower edge at 1280 - 116 = 1164.
    /// </summary>
    [Fact]
    public void A_node_stands_at_its_anchor_and_stretches_within_its_margin()
    {
        UiNode corner = Box(72, 76), bar = new() { Stretch = Stretch.Width, Height = 116, Anchor = At.LowerLeft, Margin = new(10, 0) };
        (corner.Anchor, corner.Position) = (At.UpperRight, new(-8, 20));
        canvas.Add(corner);
        canvas.Add(bar);
        Assert.Equal((560, 20, 72, 76), PlaceOf(corner));
        Assert.Equal((10, 1164, 620, 116), PlaceOf(bar));
    }

    /// <summary>
    /// It takes two layouts: the second runs after only the icon has changed, and the text must
    /// still keep within the 200 points of the column.
    /// </summary>
    [Fact]
    public void A_broken_text_stays_broken_when_its_neighbour_changes()
    {
        var text = new Label("Far too many words for a single line", Theme.Body with { Translate = null }) { Stretch = Stretch.Width, Lines = 4 };
        UiNode icon = Box(40, 40);
        canvas.Add(new Column { Width = 200, Stretch = Stretch.Height, Content = [new Row { Stretch = Stretch.Both, Content = [text] }, icon] });
        canvas.LayOutNow();
        icon.Width = 50;
        canvas.LayOutNow();
        Assert.InRange(text.Block.FittedSize.X, 100, 200);
    }

    /// <summary>
    /// The column between icon and price gets 460 - 40 - 168 - 2 × 10 = 232 points and so ends at
    /// 50 + 232 = 282. The lower bound of 50 refuses labels that fit only because they have all but
    /// vanished.
    /// </summary>
    [Fact]
    public void Texts_that_are_too_long_for_their_row_shrink_and_everything_else_keeps_its_size()
    {
        Label now = new("7,825,984,266.4", Theme.Gain), next = new("7,830,747,494.8", Theme.Gain);
        UiNode icon = Box(40, 40), price = Box(168, 40);
        canvas.Add(new Row(gap: 10) { Size = new(460, 40), Content = [icon, new Column { Stretch = Stretch.Width, Content = [new Row(gap: 10) { now, next }] }, price] });
        canvas.LayOutNow();
        Assert.Equal((292, 0, 168, 40), PlaceOf(price));
        Assert.Equal(40, icon.Width);
        Assert.True(next.PointIn(canvas, At.Right).X <= 282.1f);
        Assert.All((Label[])[now, next], static label => Assert.InRange(label.Block.FittedSize.X, 50, label.Width + 1));
    }

    /// <summary>
    /// The text gets 400 - 2 × 5 - 2 × 10 - 40 - 100 = 230 points. The button makes the row 60 high
    /// inside its padding, so the icon stands at 5 + (60 - 40) / 2 = 15.
    /// </summary>
    [Fact]
    public void A_row_shares_what_is_left_and_centres_across()
    {
        UiNode icon = Box(40, 40), text = new() { Stretch = Stretch.Width, Height = 20 }, button = Box(100, 60);
        canvas.Add(new Row(gap: 10) { Width = 400, Padding = 5, Content = [icon, text, button] });
        Assert.Equal((5, 15, 40, 40), PlaceOf(icon));
        Assert.Equal((55, 25, 230, 20), PlaceOf(text));
        Assert.Equal((295, 5, 100, 60), PlaceOf(button));
    }

    /// <summary>
    /// The height falls from 30 + 5 + 30 + 5 + 10 = 80 to 45, as the gap goes with the node. The
    /// column size is read directly, so a frame must pass first to lay it out.
    /// </summary>
    [Fact]
    public void What_is_switched_off_takes_no_room_and_parents_follow_their_content()
    {
        UiNode first = Box(50, 30), second = Box(80, 30), below = Box(10, 10);
        var column = new Column(gap: 5) { Content = [first, second, below] };
        canvas.Add(column);
        Assert.Equal((0, 0, 80, 80), PlaceOf(column));
        second.Active = false;
        stage.Advance(0.01f);
        Assert.Equal(new Vector2(50, 45), column.Size);
        first.Height = 100;
        Assert.Equal((20, 105, 10, 10), PlaceOf(below));
    }

    /// <summary>
    /// Cells are as large as the largest content, 100 × 50, so the second row begins at 50 + 20 =
    /// 70. Its single cell leaves 220 - 100 = 120 points free, of which an alignment of 0.5 puts 60
    /// before it.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 60)]
    public void The_last_row_of_a_grid_follows_the_alignment(float align, float x)
    {
        UiNode last = Box(100, 50);
        var grid = new Grid(columns: 2, gap: 20) { Align = new(align, 0), Content = [Box(100, 40), Box(60, 50), last] };
        canvas.Add(grid);
        Assert.Equal((x, 70, 100, 50), PlaceOf(last));
        Assert.Equal(new Vector2(220, 120), grid.Size);
    }

    /// <summary>
    /// The middle stays at 50 + 100 / 2 = 100, and the doubled half of 100 points puts the corner
    /// at 0.
    /// </summary>
    [Fact]
    public void A_scaled_node_grows_around_its_pivot()
    {
        UiNode node = Box(100, 100);
        (node.Position, node.Scale) = (new(50, 50), new(2));
        canvas.Add(node);
        node.LayOutNow();
        Assert.Equal(new Vector2(0, 0), node.ScenePosition);
        Assert.Equal(new Vector2(100, 100), node.PointIn(canvas, At.Middle));
    }

    /// <summary>
    /// The rows are far higher together than the 300 points of the scroll, so content out of view
    /// is covered too.
    /// </summary>
    [Fact]
    public void An_idle_interface_allocates_nothing()
    {
        var column = new Column(gap: 4);
        for (int i = 0; i < 50; i++)
            column.Add(new Row(gap: 4) { Content = [Box(20, 20), new TouchArea { Size = new(60, 60) }] });
        canvas.Add(new Scroll { Size = new(300, 300), Content = [column] });
        Assert.Equal(0, Garbage.Of(() => { for (int i = 0; i < 100; i++) stage.Advance(0.016f); }));
    }
}
