using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The nodes of one kind of mastery and the links between them, on a tree that scrolls with them.</summary>
sealed class MasteryTree : Scroll
{
    const float FirstRow = 100, RowsApart = 200, NodesApart = 150, GoldRunsAfter = 0.15f, GoldRuns = 0.3f;

    readonly List<MasteryItem> nodes = [];
    readonly List<(Image Gold, DBMastery Upper)> links = [];

    public MasteryTree(MasteryType type, Action<DBMastery> onClickItem)
    {
        Stretch = Stretch.Both;
        IReadOnlyList<DBMastery> rows = MasteryUtils.NodesOf(type);
        var trunk = new Trunk(type == MasteryType.Promotion ? "_master" : "")
        {
            Stretch = Stretch.Width, Height = (rows.Select(static row => row.condition.group).DefaultIfEmpty().Max() + 1) * RowsApart,
        };
        foreach (DBMastery row in rows)
        {
            foreach (DBMastery upper in MasteryUtils.NeedsOf(row)) Connect(trunk, upper, row);
            nodes.Add(new()
            {
                Name = $"MasteryItem{type}{nodes.Count}", Anchor = At.Top, Position = MiddleOf(row) - new Vector2(0, MasteryItem.DiscMiddle), OnClick = () => onClickItem(row),
            });
            nodes[^1].SetMastery(row);
        }
        nodes.ForEach(trunk.Add);
        Add(trunk);
    }

    /// <summary>Everything as it is, at once.</summary>
    public void ShowLevels()
    {
        foreach (MasteryItem node in nodes) node.SetMastery(node.dbMastery);
        foreach (var (gold, upper) in links)
        {
            gold.StopMotions();
            (gold.Active, gold.Scale) = (MasteryUtils.IsFull(upper), Vector2.One);
        }
    }

    /// <summary>Below the row that leads to it.</summary>
    public void BringIntoSight(DBMastery node) => Offset = Math.Max(0, node.condition.group - 1) * RowsApart;

    public void ShowChosen(DBMastery chosen) => nodes.ForEach(node => node.IsSelected = node.dbMastery.id == chosen.id);

    /// <summary>The node has just gained a level. After its last, gold runs down to the locks below.</summary>
    public void ShowRise(DBMastery risen)
    {
        nodes.Find(node => node.dbMastery.id == risen.id)?.ShowRise();
        if (!MasteryUtils.IsFull(risen)) return;
        foreach (var (gold, _) in links.Where(link => link.Upper.id == risen.id))
        {
            (gold.Active, gold.Scale) = (true, new(0, 1));
            gold.Begin().Wait(GoldRunsAfter).ScaleTo(1, GoldRuns, Ease.Linear).InRealTime();
        }
        nodes.ForEach(static node => node.ShowOpening(GoldRunsAfter + GoldRuns));
    }

    /// <summary>From the middle of the upper edge.</summary>
    static Vector2 MiddleOf(DBMastery node)
    {
        IReadOnlyList<DBMastery> row = DBHelper.GetListDBMasteryByGroup(node.type, node.condition.group);
        int place = row.TakeWhile(other => other.id != node.id).Count();
        return new((place - (row.Count - 1) / 2f) * NodesApart, FirstRow + node.condition.group * RowsApart);
    }

    void Connect(UiNode trunk, DBMastery upper, DBMastery lower)
    {
        Vector2 from = MiddleOf(upper), way = MiddleOf(lower) - from, size = new(way.Length(), 28);
        Image Link(string picture) => new(picture)
        {
            Size = size, Anchor = At.Top, Pivot = At.Left, Position = from + new Vector2(size.X, -size.Y) / 2, Rotation = -way.ToDegrees(),
        };
        links.Add((Link("mastery/link_on"), upper));
        trunk.Add(Link("mastery/link_off"));
        trunk.Add(links[^1].Gold);
    }

    /// <summary>As wide as the window, and repeated downwards under its crown.</summary>
    sealed class Trunk(string kind) : UiNode
    {
        const float CrownAbove = 30;

        readonly Picture trunk = ArtStore.Shared.Get("mastery/trunk" + kind), crown = ArtStore.Shared.Get("mastery/crown" + kind);

        protected override void Paint(Painter painter)
        {
            float scale = Width / trunk.Size.X, piece = trunk.Size.Y * scale;
            // One piece more at each end is seen when the tree is pulled too far; a point of overlap leaves no seam.
            for (float top = -piece; piece > 0 && top < Height + piece; top += piece) painter.Draw(trunk, new(0, top - 1), new(Width, piece + 2), Color.White);
            painter.Draw(crown, new(0, -CrownAbove - Math.Max(0, Position.Y)), crown.Size * scale, Color.White);
        }
    }
}
