using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>All nodes and the lines between them, on a wall of books that scrolls with them.</summary>
sealed class ResearchTree : Scroll
{
    const float FirstRow = 214, RowsApart = 172, Bend = 96, LineWidth = 18, RoomBelow = ResearchDetail.Cover + 120;

    /// <summary>After a node's last level its lines light up piece by piece, and then the locks below come off.</summary>
    const float LightsAfter = 0.6f, LightsEvery = 0.12f, OpensAfter = 1;

    /// <summary>The middles of the nodes from left to right, for each row.</summary>
    static readonly float[][] columns =
        [[320], [160, 400], [160, 320, 480], [320], [160, 320, 480], [240, 400], [240, 400], [160, 320, 480], [320], [240, 400], [240, 400], [240, 400]];

    static readonly Picture wall = ArtStore.Shared.Get("research/wall");

    readonly Dictionary<ResearchType, ResearchItem> nodes = [];
    readonly List<(Image Light, Func<bool> IsOn, int Step)> lines = [];

    /// <summary>The lines lie in layers, so that no outline crosses a joint.</summary>
    readonly UiNode edges = new(), dark = new(), lit = new();

    public ResearchTree(Action<ResearchType> onClickItem)
    {
        (Stretch, Align) = (Stretch.Both, At.Top);
        foreach (var (type, (_, needs)) in CastleResearchUtils.GetResearchMap())
        {
            nodes[type] = new() { Name = $"ResearchItem{type}", Position = MiddleOf(type) - new Vector2(ResearchItem.Side / 2), OnClick = () => onClickItem(type) };
            foreach (ResearchType needed in needs) Connect(needed, type);
        }
        Add(new UiNode { Size = new(Engine.Canvas.Reference.X, FirstRow + (columns.Length - 1) * RowsApart + RoomBelow), Content = [edges, dark, lit, .. nodes.Values] });
    }

    /// <summary>Everything as it is, at once.</summary>
    public void ShowLevels()
    {
        foreach (var (type, node) in nodes) node.SetResearch(type);
        foreach (var (light, isOn, _) in lines)
        {
            light.StopMotions();
            light.Alpha = isOn() ? 1 : 0;
        }
    }

    public void ShowMarks(ResearchType selected)
    {
        ResearchType? running = CastleResearchUtils.Running;
        foreach (var (type, node) in nodes) (node.IsSelected, node.IsRunning) = (type == selected, type == running);
    }

    /// <summary>The node has just gained a level.</summary>
    public void ShowRise(ResearchType type)
    {
        nodes[type].ShowRise();
        foreach (var (light, isOn, step) in lines)
            if (light.Alpha == 0 && isOn()) light.Begin().Wait(LightsAfter + step * LightsEvery).FadeTo(1, LightsEvery * 2).InRealTime();
        foreach (ResearchItem node in nodes.Values) node.ShowOpening(OpensAfter);
    }

    /// <summary>Puts the node into the middle of what the panel leaves free.</summary>
    public void JumpTo(ResearchType type)
    {
        LayOutNow();
        Offset = Math.Clamp(MiddleOf(type).Y - (Height - ResearchDetail.Cover) / 2, 0, Longest);
    }

    /// <summary>The wall is as wide as the window, and repeats.</summary>
    protected override void Paint(Painter painter)
    {
        float start = ((UiNode)Children[0]).Position.Y % Width;
        // A point of overlap leaves no seam.
        for (float top = start > 0 ? start - Width : start; top < Height; top += Width) painter.Draw(wall, new(-1, top - 1), new(Width + 2), Color.White);
    }

    static Vector2 MiddleOf(ResearchType type)
    {
        var map = CastleResearchUtils.GetResearchMap();
        int row = map[type].Row;
        return new(columns[row - 1][map.Count(other => other.Value.Row == row && other.Key < type)], FirstRow + (row - 1) * RowsApart);
    }

    void Connect(ResearchType upper, ResearchType lower)
    {
        Vector2 from = MiddleOf(upper), to = MiddleOf(lower), leaves = from + new Vector2(0, Bend), arrives = new(to.X, leaves.Y);
        AddLine(from, leaves, () => CastleResearchUtils.IsComplete(upper), step: 0);
        AddLine(arrives, to, () => CastleResearchUtils.IsResearchUnlock(lower), step: 2);
        if (leaves != arrives) AddLine(leaves, arrives, () => CastleResearchUtils.IsComplete(upper), step: 1);
    }

    void AddLine(Vector2 from, Vector2 to, Func<bool> isOn, int step)
    {
        Vector2 size = new(Vector2.Distance(from, to) + LineWidth, LineWidth);
        Image Line(string picture) => new(picture) { Size = size, Position = (from + to - size) / 2, Rotation = from.X == to.X ? 90 : 0 };
        Image light = Line("research/link_on");
        edges.Add(Line("research/link_edge"));
        dark.Add(Line("research/link_off"));
        lit.Add(light);
        lines.Add((light, isOn, step));
    }
}
