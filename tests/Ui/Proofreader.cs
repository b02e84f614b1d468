using System.Text.RegularExpressions;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Looks at the interface as it stands, and says what a player could not read or tap.</summary>
sealed partial class Proofreader(Interface ui)
{
    const float SmallestLetters = 15;

    /// <summary>Points by which something may stick out unnoticed.</summary>
    const float Slack = 2;

    /// <summary>A line for each: the way to the node, and what is wrong with it. What only passes in a motion is no flaw.</summary>
    public List<string> FindLastingFlaws(Action waitAMoment)
    {
        Dictionary<UiNode, string> before = FindFlaws();
        if (before.Count == 0) return [];
        waitAMoment();
        return [.. FindFlaws().Where(flaw => before.ContainsKey(flaw.Key)).Select(flaw => $"{WayTo(flaw.Key)} {flaw.Value}")];
    }

    Dictionary<UiNode, string> FindFlaws()
    {
        ui.LayOut();
        List<UiNode> seen = [.. ui.Seen];
        int firstInReach = seen.FindLastIndex(IsVeil) + 1;
        Dictionary<UiNode, string> flaws = [];
        foreach (var (index, node) in seen.Index())
        {
            string? flaw = node switch
            {
                Label { Text: not "" } label => FlawOf(label),
                TouchArea button and not Scroll when index >= firstInReach && IsTouchable(button) => FlawOf(button),
                _ => null,
            };
            if (flaw != null) flaws[node] = flaw;
        }
        return flaws;
    }

    string? FlawOf(Label label)
    {
        TextBlock text = label.Block;
        if (NameOrGap().IsMatch(label.Text)) return "shows the name of a text, or a gap in one";
        if (text.LetterSize < SmallestLetters) return $"has letters of {text.LetterSize:0.0} points in a box of {label.Width:0} × {label.Height:0}";
        if (text.SplitsWord) return $"is cut in the middle of a word by its width of {label.Width:0}";
        if (text.FittedSize.X > label.Width + Slack || text.FittedSize.Y > label.Height + Slack) return $"is cut: it does not fit {label.Width:0} × {label.Height:0}";
        return InView(label, () => FlawOfPlace(label, (label.Size - text.FittedSize) * label.Align, text.FittedSize));
    }

    string? FlawOf(TouchArea button) => InView(button, () => FlawOfPlace(button, Vector2.Zero, button.Size) ?? FlawOfReach(button));

    /// <summary>The rectangle is in the node's own space.</summary>
    static string? FlawOfPlace(UiNode node, Vector2 corner, Vector2 size)
    {
        foreach (UiNode frame in Above(node).Where(frame => frame.Clips || frame is Canvas))
        {
            Affine toFrame = node.Place * frame.Place.Inverse();
            Vector2 one = toFrame.Apply(corner), other = toFrame.Apply(corner + size);
            Vector2 beyond = Vector2.Max(-Vector2.Min(one, other), Vector2.Max(one, other) - frame.Size);
            if (frame is Scroll scroll && scroll.Along(other - one) > scroll.Along(frame.Size)) return null; // read bit by bit
            if (Math.Max(beyond.X, beyond.Y) is > Slack and var points)
                return frame is Canvas ? $"lies {points:0} points off the canvas" : $"is cut by {points:0} points at the edge of {frame}";
        }
        return null;
    }

    string? FlawOfReach(TouchArea button)
    {
        if (ui.Hit(button.Place.Apply(button.Size / 2)) is not { } hit) return null;
        UiNode[] over = [.. Above(hit).Prepend(hit)];
        return over.Contains(button) || over.Except(Above(button)).Any(IsCover) ? null : $"lies under {WayTo(hit)}";
    }

    /// <summary>Scrolls to it as far as a player could, and back afterwards.</summary>
    static string? InView(UiNode node, Func<string?> look)
    {
        (Scroll Scroll, float Offset)[] scrolls = [.. Above(node).OfType<Scroll>().Select(scroll => (scroll, scroll.Offset))];
        foreach (var (scroll, offset) in scrolls)
            scroll.Offset = Math.Clamp(offset + scroll.Along(node.PointIn(scroll, At.Middle) - scroll.Size / 2), 0, scroll.Longest);
        string? flaw = look();
        foreach (var (scroll, offset) in scrolls) scroll.Offset = offset;
        return flaw;
    }

    /// <summary>It keeps the finger from everything beneath on purpose, as the dimmer of a popup does.</summary>
    static bool IsVeil(UiNode node) => node.Blocks && node is not Scroll && IsTouchable(node) && node.Size == node.Canvas!.Size;

    /// <summary>Made to lie over a part of the screen: a tooltip or bubble, or a page that is more than a plain panel.</summary>
    static bool IsCover(UiNode node) =>
        node is Canvas { Order: >= (int)PopupOrder.Transparent }
        || node is { Blocks: true, Stretch: Stretch.Both } and not Scroll && IsOfTheGame(node) && node.GetType() != typeof(Panel);

    static bool IsOfTheGame(UiNode node) => node.GetType().Assembly != typeof(UiNode).Assembly;

    static bool IsTouchable(UiNode node) => node.IsTouchable && Above(node).All(above => above.IsTouchable);

    static IEnumerable<UiNode> Above(UiNode node)
    {
        for (Node? above = node.Parent; above is UiNode each; above = each.Parent) yield return each;
    }

    /// <summary>Nameless rows and columns say nothing about where it is.</summary>
    static string WayTo(UiNode node) => string.Join(" > ",
        Above(node).Reverse().Where(above => above.Name != "" || IsOfTheGame(above))
            .Select(above => above.Name != "" ? above.Name : above.GetType().Name).Append(node.ToString().ReplaceLineEndings(" ")));

    /// <summary>"Shopp/title", "Level {0}".</summary>
    [GeneratedRegex(@"^[A-Z]\w{2,}/[a-z]\w{2,}$|\{\d+(:.*)?\}")]
    private static partial Regex NameOrGap();
}
