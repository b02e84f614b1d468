/*
 * Checks how PictureNames turns a name into the drawing to show for it. One static table of rules,
 * each leading from a pattern to its targets, is asked about one name per case, and the set of
 * drawings decides which target counts as found. A null result means that no route through the
 * rules ends at a drawing.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public class PictureNamesTests
{
    static readonly HashSet<string> drawings = new(["pets/fox", "icons/gold", "ui/gold", "ui/panel", "icons/skull"], StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Order matters inside a target list: gold exists under both icons and ui, and icons wins.
    /// Images/Boost/ic_gold takes two passes, first to Images/UI/gold, then to icons/gold.
    /// </summary>
    static readonly PictureNames names = new(
    [
        ("Images/UI/{name}", ["icons/{name}", "ui/{name}"]),
        ("Images/Pet/{name}", ["pets/{name}"]),
        ("Images/Relic/{class}/relic_{name}", ["icons/{name}"]),
        ("Images/Boost/ic_{name}", ["Images/UI/{name}"]),
        ("Images/UI/money", ["icons/gold"]),
        ("Images/UI/panel", ["nowhere", "pets/fox"]),
        ("Images/Circle/{name}", ["Images/Circle/{name}"]),
    ], drawings.Contains);

    [Theory]
    [InlineData("pets/fox", "pets/fox", "the name of a drawing itself")]
    [InlineData("images/pet/FOX", "pets/FOX", "letter case does not matter")]
    [InlineData("Images/UI/gold", "icons/gold", "the first target that is drawn")]
    [InlineData("Images/UI/money", "icons/gold", "a plain name")]
    [InlineData("Images/UI/panel", "pets/fox", "a plain name before a pattern that stands above it")]
    [InlineData("Images/Relic/Mask/relic_skull", "icons/skull", "a hole that the target does not use")]
    [InlineData("Images/Boost/ic_gold", "icons/gold", "a target that is a name again")]
    [InlineData("Images/Pet/a/fox", null, "a hole takes no slash")]
    [InlineData("Images/Pet/", null, "nor nothing at all")]
    [InlineData("Images/Pet/wolf", null, "not drawn")]
    [InlineData("Images/Circle/x", null, "a circle ends")]
    public void Finds_the_drawing_behind_a_name(string name, string? drawing, string why) =>
        Assert.True(names.Find(name) == drawing, why);
}
