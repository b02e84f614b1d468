/*
 * Sorts the drawings of the art store into four pages by their path and shows each in a cell of a
 * three-column grid. Sheet picks and orders the names, Cell scales a drawing to fit, and a
 * Performer plays the clips of those that have a figure. Drawings without one stand still as
 * sprites, with the clip label left empty.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Every hero, monster, pet and effect; figures play all of their clips in turn.</summary>
static class FigureSamples
{
    const float Width = 190, Height = 140;

    /// <summary>
    /// Heroes and monsters share a folder and differ by the first letter after it:
    /// "characters/Knight" would be a hero, "characters/orc1" a monster.
    /// </summary>
    static readonly (string Title, Func<UiNode> Build)[] Pages =
    [
        ("Heroes", () => Sheet(name => name.StartsWith("characters/") && char.IsUpper(name["characters/".Length]))),
        ("Monsters", () => Sheet(name => name.StartsWith("characters/") && !char.IsUpper(name["characters/".Length]))),
        ("Pets", () => Sheet(name => name.StartsWith("pets/"))),
        ("Effects", () => Sheet(name => name.StartsWith("effects/"))),
    ];

    public static readonly Sample Sample = new("figures", () => Pages.Select(page => page.Title), page => Gallery.Build(Pages, page));

    static UiNode Sheet(Func<string, bool> belongs)
    {
        var grid = new Grid(columns: 3, gap: 4);
        // Ordinal order does not depend on the language of the system.
        foreach (string name in ArtStore.Shared.Drawings.Where(belongs).Order(StringComparer.Ordinal)) grid.Add(Cell(name));
        return Gallery.Page(grid);
    }

    static Column Cell(string name)
    {
        Picture picture = ArtStore.Shared.Get(name);
        var clip = new Label("", Theme.Note.Sized(15));
        var stage = new Node { Position = new(0, 0.1f) };
        if (ArtStore.Shared.FindFigure(name) != null) stage.Add(new Performer(name, clip));
        else stage.Add(new Sprite(picture));

        Vector2 size = picture.Size / picture.PointsPerUnit, origin = picture.Origin / picture.Size;
        // The smaller scale wins, so the drawing fits both ways with 0.4 units to spare: 1.5 by 2
        // units gives min(190 / 1.9, 140 / 2.4), about 58 points a unit.
        return new Column
        {
            new Scenery(Math.Min(Width / (size.X + 0.4f), Height / (size.Y + 0.4f))) { Size = new(Width, Height), Origin = origin, Actors = [stage] },
            new Label(name[(name.LastIndexOf('/') + 1)..], Theme.Body.Sized(15)), clip,
        };
    }

    /// <summary>Plays each clip twice and writes its name below.</summary>
    sealed class Performer(string name, Label title) : Component
    {
        const int Rounds = 2;

        readonly Figure figure = new(name);
        int played;

        protected override void Created()
        {
            Node.Add(figure);
            // The call below starts the first clip; from then on each completed one leads to the
            // next.
            figure.Skeleton.Completed += _ => Next();
            Next();
        }

        void Next()
        {
            string[] clips = [.. figure.Skeleton.Anatomy.Clips];
            // Whole-number division keeps each clip for two rounds: played 0 and 1 give clip 0, 2
            // and 3 give clip 1. The remainder leads back to the first after the last.
            title.Text = clips[played++ / Rounds % clips.Length];
            figure.Skeleton.Play(0, title.Text);
        }
    }
}
