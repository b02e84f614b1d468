using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <param name="Name">Used by clips.</param>
/// <param name="Parent">Number of the part that this hangs on; -1 for the root.</param>
/// <param name="Joint">Where it turns, in the drawing.</param>
public readonly record struct FigurePart(string Name, int Parent, Vector2 Joint);

/// <summary>What all figures of one drawing share: the parts with their joints, and how they move.</summary>
public sealed class Anatomy
{
    readonly AnimationClip[] body;
    Dictionary<string, BodyClip>? clips;

    internal Anatomy(ArtIndex.FigureEntry entry, ArtPage page, AnimationClip[] body)
    {
        (Name, Page, Parts, Origin) = (entry.Name, page, entry.Parts, entry.Origin);
        UnitsPerPoint = entry.Scale / entry.PointsPerUnit;
        ParentsFirst = SortByDepth(Parts);
        this.body = body;
    }

    public string Name { get; }

    /// <summary>In drawing order.</summary>
    public IReadOnlyList<FigurePart> Parts { get; }

    /// <summary>The point between the feet, in the drawing.</summary>
    public Vector2 Origin { get; }

    /// <summary>World units for one point of the drawing.</summary>
    public float UnitsPerPoint { get; }

    public IEnumerable<string> Clips => body.Select(clip => clip.Name);

    internal ArtPage Page { get; }

    /// <summary>Where each part lies on the page; valid together with the page's texture.</summary>
    internal PartSprite[] Sprites { get; set; } = [];

    internal Texture2D? Texture => Page.Texture;

    /// <summary>An order in which every part comes after the one that it hangs on.</summary>
    internal int[] ParentsFirst { get; }

    /// <summary>Made for the few figures that are ever seen.</summary>
    Dictionary<string, BodyClip> BodyClips => clips ??= body.ToDictionary(clip => clip.Name, clip => new BodyClip(clip, this));

    /// <summary>Seconds; 0 for a clip that this body lacks.</summary>
    public float DurationOf(string clip) => ClipNamed(clip)?.Clip.Duration ?? 0;

    /// <summary>World units a second at which the feet do not slide in this clip; 0 when it goes nowhere.</summary>
    public float SpeedOf(string clip) => ClipNamed(clip)?.Clip.Speed ?? 0;

    /// <summary>Seconds until a clip tells of this event, such as "attack"; 0 if it never does.</summary>
    public float SecondsTo(string happening, string clip) =>
        ClipNamed(clip)?.Clip.Events.FirstOrDefault(each => each.Name == happening).Time ?? 0;

    /// <summary>Where <see cref="Skeleton.PointOf"/> finds a part so many seconds after a clip has begun.</summary>
    public Vector2 PointIn(string clip, float seconds, string part)
    {
        var moving = new Skeleton(this);
        moving.Play(0, clip, blend: 0);
        moving.Advance(seconds);
        return moving.PointOf(part);
    }

    /// <summary>The number of a part, or -1.</summary>
    public int PartNamed(string name)
    {
        for (int i = 0; i < Parts.Count; i++)
            if (Parts[i].Name == name) return i;
        return -1;
    }

    internal BodyClip? ClipNamed(string name) => BodyClips.GetValueOrDefault(name);

    /// <summary>One body part that shows the stand-in picture, for figures that are not drawn.</summary>
    internal static Anatomy Unknown(ArtPage page)
    {
        var entry = new ArtIndex.FigureEntry("unknown", "", "", new(64, 128), 128, 1, [new("body", -1, new(64, 64))]);
        return new(entry, page, []) { Sprites = [new(ArtStore.WholeTexture, new(32, 64), new(64))] };
    }

    /// <summary>The page of this figure is broken: every part shows the stand-in.</summary>
    internal void ShowStandIn() =>
        Sprites = [.. Parts.Select(part => new PartSprite(ArtStore.WholeTexture, part.Joint - new Vector2(16), new(32)))];

    static int[] SortByDepth(IReadOnlyList<FigurePart> parts)
    {
        return [.. Enumerable.Range(0, parts.Count).OrderBy(Depth)];

        int Depth(int part) => parts[part].Parent < 0 ? 0 : 1 + Depth(parts[part].Parent);
    }
}

/// <summary>A clip of a body family as one figure plays it: tracks of parts that the figure lacks are left out.</summary>
sealed class BodyClip
{
    /// <summary>Number of <see cref="Channel"/>s a part has.</summary>
    public const int Channels = 5;

    public readonly record struct Track(int Place, Curve Curve);

    readonly bool[] moved;

    public BodyClip(AnimationClip clip, Anatomy anatomy)
    {
        Clip = clip;
        var tracks = new List<Track>(clip.Tracks.Length);
        foreach (ClipTrack track in clip.Tracks)
        {
            int part = track.Part == "root" ? anatomy.Parts.Count : anatomy.PartNamed(track.Part);
            if (part >= 0) tracks.Add(new(part * Channels + (int)track.Channel, track.Curve));
        }
        Tracks = [.. tracks];
        moved = new bool[(anatomy.Parts.Count + 1) * Channels];
        foreach (Track track in Tracks) moved[track.Place] = true;
    }

    public AnimationClip Clip { get; }

    /// <summary>What moves, by its place in a pose: the parts in order, then the root, each with its channels.</summary>
    public Track[] Tracks { get; }

    public bool Moves(int place) => moved[place];
}
