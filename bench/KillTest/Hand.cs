using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.KillTest;

/// <summary>Taps anything that a player could, first what was tapped least. It remembers that over a death.</summary>
sealed class Hand(string memory)
{
    /// <summary>Whoever taps these wants everything gone.</summary>
    static readonly string[] farewells = ["btnClearData", "btnLogout"];

    readonly Dictionary<string, int> taps = File.Exists(memory) ? File.ReadLines(memory).CountBy(static name => name).ToDictionary() : [];

    public string LastTap { get; private set; } = "before the first tap";

    /// <summary>Answers what has felt it, or none.</summary>
    public string? Tap(Stage stage)
    {
        string? felt = null;
        void Feel(TouchArea area) => felt = LastTap;
        TouchArea? target = InReach(stage.Interface).MinBy(area => taps.GetValueOrDefault(NameOf(area)) + Random.Shared.NextDouble());
        LastTap = target == null ? "the back key" : NameOf(target);
        taps[LastTap] = taps.GetValueOrDefault(LastTap) + 1;
        File.AppendAllText(memory, LastTap + "\n");
        if (target == null) stage.Interface.GoBack();
        else
        {
            stage.Interface.Finger.Clicked += Feel;
            stage.Interface.Finger.Tap(MiddleOf(target));
            stage.Interface.Finger.Clicked -= Feel;
        }
        return felt;
    }

    static IEnumerable<TouchArea> InReach(Interface ui)
    {
        ui.LayOut();
        var window = new Rectangle(Point.Zero, ui.Window);
        return ui.SeenCanvases.SelectMany(SeenOn).OfType<TouchArea>().Where(area => area is not Scroll && !farewells.Contains(area.Name) && window.Contains(MiddleOf(area)) && IsOnTop(area));

        bool IsOnTop(TouchArea area)
        {
            Node? hit = ui.Hit(MiddleOf(area));
            while (hit is not (null or TouchArea)) hit = hit.Parent;
            return hit == area;
        }
    }

    static IEnumerable<UiNode> SeenOn(UiNode node) =>
        node is { Active: true, Alpha: > 0 } && node.Scale.X * node.Scale.Y != 0 ? node.Children.OfType<UiNode>().SelectMany(SeenOn).Prepend(node) : [];

    static Vector2 MiddleOf(UiNode node) => node.Place.Apply(node.Size / 2);

    static string NameOf(UiNode node)
    {
        Node page = node;
        while (page is not Popup && page.Parent is UiNode above) page = above;
        return $"{page.GetType().Name} > {node}".ReplaceLineEndings(" ");
    }
}
