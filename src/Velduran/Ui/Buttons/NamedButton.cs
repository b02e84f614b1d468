using Velduran.Engine;

namespace Velduran;

/// <summary>Buttons are known by the names of their nodes.</summary>
static class NamedButton
{
    /// <summary>Those that are named are seen, the others not.</summary>
    public static void Show(IReadOnlyCollection<string> names, IEnumerable<Node> buttons)
    {
        foreach (Node button in buttons) button.Active = names.Contains(button.Name);
    }
}
