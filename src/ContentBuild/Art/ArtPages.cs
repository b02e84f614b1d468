using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>Where drawings go: what is on screen together shares a page, at the sharpness that a large window needs.</summary>
static class ArtPages
{
    /// <param name="Page">File name of the page, without ending.</param>
    /// <param name="Density">Pixels on the page for one point of the drawing.</param>
    public readonly record struct Place(string Page, float Density);

    /// <summary>In pixels. Such a picture costs a draw call more on its own page, but a page for all would hold up a frame when it comes.</summary>
    const float Large = 200_000;

    /// <summary>The drawing as one picture. What is large lies on a page of its own beside its family's.</summary>
    public static Place OfPicture(DrawingSource drawing)
    {
        Place family = FamilyOf(drawing);
        if (family.Page is "ui" or "effects" || drawing.Folder == "characters") return family;
        float pixels = drawing.Size.X * drawing.Size.Y * family.Density * family.Density;
        return pixels < Large ? family : family with { Page = $"{family.Page}{ArtPageFile.OfFamily}{drawing.ShortName}" };
    }

    static Place FamilyOf(DrawingSource drawing)
    {
        string folder = drawing.Folder;
        if (folder.StartsWith("maps/")) return new(string.Join('/', folder.Split('/')[..2]), DensityOfLand(drawing.ShortName));
        return folder switch
        {
            "ui" => new("ui", drawing.ShortName == "light_rays" ? 0.75f : 1.25f),
            Composition.Folder => new(PageOfBanner(drawing.ShortName), 1.25f),
            "fair" or "fair/dice" or "fair/moles" or "fair/balls" or "arena" or "wheel" or "ranks" or "relics" or "traits" or "mastery"
                or "talents" or "perks" or "icons/perks" => new(folder, 1.25f),
            "effects" or "characters/shots" => new("effects", 1),
            "characters" when IsHero(drawing) => new("portraits/heroes", 0.75f),
            "characters" => new($"monsters/{drawing.ShortName}", 0.75f),
            "pets" => new("portraits/pets", 1.25f),
            _ => new(folder, 1),
        };
    }

    /// <summary>
    /// The parts of a figure; nothing where only pictures lie. Each has a page of its own, because few are seen at a
    /// time; the game puts those together. Heroes and pets are shown larger than life where they are chosen.
    /// </summary>
    public static Place? OfParts(DrawingSource figure) => figure.Folder switch
    {
        "effects" => new("effects", 1),
        "pets" => new($"pets/{figure.ShortName}", 1.5f),
        "characters" when IsHero(figure) => new($"heroes/{figure.ShortName}", 2),
        "characters" => new($"monsters/{figure.ShortName}", 0.75f),
        "castle" or "graveyard" or "alchemy" or "fair/dice" or "fair/moles" => new($"parts/{figure.Folder}", 1.25f),
        "rewards/figures" => new($"parts/rewards/{figure.ShortName}", 1.25f),
        _ => null,
    };

    /// <summary>Heroes and their skins are written with a capital letter, monsters without.</summary>
    public static bool IsHero(DrawingSource figure) => figure.Folder == "characters" && char.IsUpper(figure.ShortName[0]);

    /// <summary>One pass and one offer are seen at a time, the story's pictures together, and so are the worlds, each guide and the dungeons.</summary>
    static string PageOfBanner(string banner) => banner.Split('_')[0] switch
    {
        "pass" or "offer" => $"{Composition.Folder}/{banner}",
        ("arena" or "daily" or "story" or "alchemy" or "helmet" or "world") and var series => $"{Composition.Folder}/{series}",
        var dungeon when Word.Of<GameMode>(dungeon) != null => $"{Composition.Folder}/dungeons",
        _ => Composition.Folder,
    };

    /// <summary>Mist and plain gradients look the same at a fraction of the size, what is far away nearly so.</summary>
    static float DensityOfLand(string layer) => layer switch
    {
        "sky" or "mist" or "smoke" or "aurora" => 0.3f,
        "far" or "clouds" => 0.6f,
        _ => 0.8f,
    };
}
