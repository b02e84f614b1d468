/*
 * Packs the descriptions of drawings, figures, clips, name lookups and maps into one binary file
 * and builds them again from it. Write and Read walk the same five lists in the same order, with a
 * pair of helpers for each nested kind. The bytes carry no field names and no version, so only its
 * position tells what a value is: a change on one side needs the same change on the other, and
 * files written earlier must be written again. Lists go through WriteAll and ReadAll as a count
 * followed by the items.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Everything about the drawings except their pixels: one small file, read when the game starts.</summary>
public sealed class ArtIndex
{
    /// <summary>
    /// Read fills these parameters by position, so their order is also the order in the file. Size
    /// and Origin have the same type: swapping them on one side would raise no error.
    /// </summary>
    public sealed record DrawingEntry(string Name, string Page, Vector2 Size, Vector2 Origin, float PointsPerUnit, Edges Slices);

    /// <param name="Scale">How much larger than drawn the figure stands in the world.</param>
    public sealed record FigureEntry(string Name, string Page, string Body, Vector2 Origin, float PointsPerUnit, float Scale, FigurePart[] Parts);

    public required IReadOnlyList<DrawingEntry> Drawings { get; init; }

    public required IReadOnlyList<FigureEntry> Figures { get; init; }

    /// <summary>The clips of each body family.</summary>
    public required IReadOnlyDictionary<string, AnimationClip[]> Bodies { get; init; }

    /// <summary>Names that the code asks for, each with the drawings or names to try.</summary>
    public required IReadOnlyList<(string Name, string[] Targets)> Names { get; init; }

    public required IReadOnlyList<MapTheme> Maps { get; init; }

    /// <summary>
    /// Which overload of Write runs, and so how many bytes go out, follows from the type of each
    /// property; Read has to name the matching method. An index with five empty lists takes 20
    /// bytes, one count of four bytes for each.
    /// </summary>
    public void Write(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        WriteAll(file, Drawings, drawing =>
        {
            file.Write(drawing.Name);
            file.Write(drawing.Page);
            file.Write(drawing.Size);
            file.Write(drawing.Origin);
            file.Write(drawing.PointsPerUnit);
            // Goes out as X, Y, Z, W, which ReadEdges takes back as four single floats.
            file.Write(new Vector4(drawing.Slices.Left, drawing.Slices.Top, drawing.Slices.Right, drawing.Slices.Bottom));
        });
        WriteAll(file, Figures, figure =>
        {
            file.Write(figure.Name);
            file.Write(figure.Page);
            file.Write(figure.Body);
            file.Write(figure.Origin);
            file.Write(figure.PointsPerUnit);
            file.Write(figure.Scale);
            WriteAll(file, figure.Parts, part =>
            {
                file.Write(part.Name);
                file.Write(part.Parent);
                file.Write(part.Joint);
            });
        });
        WriteAll(file, [.. Bodies], body =>
        {
            file.Write(body.Key);
            WriteAll(file, body.Value, clip => WriteClip(file, clip));
        });
        WriteAll(file, Names, entry =>
        {
            file.Write(entry.Name);
            WriteAll(file, entry.Targets, file.Write);
        });
        WriteAll(file, Maps, map =>
        {
            file.Write(map.Id);
            file.Write(map.Name);
            foreach (Color color in (ReadOnlySpan<Color>)[map.SkyTop, map.SkyHorizon, map.Soil]) file.Write(color.PackedValue);
            // Two lists of the same shape in a row, told apart only by which comes first.
            WriteAll(file, map.Layers, layer => WriteLayer(file, layer));
            WriteAll(file, map.Props, layer => WriteLayer(file, layer));
        });
    }

    public static ArtIndex Read(string path)
    {
        // Loads the whole file first, so the many small reads below touch only memory and the file
        // is already closed while they run.
        using var file = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
        return new()
        {
            Drawings = ReadAll(file, () => new DrawingEntry(
                file.ReadString(), file.ReadString(), file.ReadVector2(), file.ReadVector2(), file.ReadSingle(), ReadEdges(file))),
            Figures = ReadAll(file, () => new FigureEntry(
                file.ReadString(), file.ReadString(), file.ReadString(), file.ReadVector2(), file.ReadSingle(), file.ReadSingle(),
                ReadAll(file, () => new FigurePart(file.ReadString(), file.ReadInt32(), file.ReadVector2())))),
            Bodies = ReadAll(file, () => (Name: file.ReadString(), Clips: ReadAll(file, () => ReadClip(file))))
                .ToDictionary(body => body.Name, body => body.Clips),
            Names = ReadAll(file, () => (file.ReadString(), ReadAll(file, file.ReadString))),
            Maps = ReadAll(file, () => new MapTheme(
                file.ReadInt32(), file.ReadString(), ReadColor(file), ReadColor(file), ReadColor(file),
                ReadAll(file, () => ReadLayer(file)), ReadAll(file, () => ReadLayer(file)))),
        };
    }

    static void WriteClip(BinaryWriter file, AnimationClip clip)
    {
        file.Write(clip.Name);
        file.Write(clip.Duration);
        file.Write(clip.Loops);
        file.Write(clip.Speed);
        WriteAll(file, clip.Events, happening =>
        {
            file.Write(happening.Time);
            file.Write(happening.Name);
        });
        WriteAll(file, clip.Tracks, track =>
        {
            file.Write(track.Part);
            // One byte for the channel: a value of 256 would come back as 0.
            file.Write((byte)track.Channel);
            // One count serves both arrays, so there must be as many values as times. Three keys
            // take 4 + 12 + 12 = 28 bytes.
            file.Write(track.Curve.Times.Length);
            foreach (float time in track.Curve.Times) file.Write(time);
            foreach (float value in track.Curve.Values) file.Write(value);
        });
    }

    static AnimationClip ReadClip(BinaryReader file)
    {
        // Duration and loops are needed again for the curves, hence the locals. The initializers
        // below run in the order in which they stand, so speed is read before events and tracks.
        string name = file.ReadString();
        float duration = file.ReadSingle();
        bool loops = file.ReadBoolean();
        return new()
        {
            Name = name, Duration = duration, Loops = loops, Speed = file.ReadSingle(),
            Events = ReadAll(file, () => new ClipEvent(file.ReadSingle(), file.ReadString())),
            Tracks = ReadAll(file, () => new ClipTrack(file.ReadString(), (Channel)file.ReadByte(), ReadCurve(file, loops ? duration : 0))),
        };
    }

    /// <summary>
    /// Slopes are not in the file; the constructor works them out from the keys. A looping clip of
    /// 2 seconds passes 2, and a curve with keys at exactly 0 and 2 then gets the same slope at
    /// both ends; with 0 its ends stay flat.
    /// </summary>
    static Curve ReadCurve(BinaryReader file, float loopLength)
    {
        var times = new float[file.ReadInt32()];
        var values = new float[times.Length];
        for (int i = 0; i < times.Length; i++) times[i] = file.ReadSingle();
        for (int i = 0; i < values.Length; i++) values[i] = file.ReadSingle();
        return new(times, values, loopLength);
    }

    static void WriteLayer(BinaryWriter file, MapLayer layer)
    {
        file.Write(layer.Picture);
        file.Write(layer.Depth);
        file.Write(layer.Y);
        file.Write(layer.Drift);
        file.Write(layer.IsInFront);
    }

    static MapLayer ReadLayer(BinaryReader file) =>
        new(file.ReadString(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadBoolean());

    static Edges ReadEdges(BinaryReader file) => new(file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle());

    static Color ReadColor(BinaryReader file) => new(file.ReadUInt32());

    static void WriteAll<T>(BinaryWriter file, IReadOnlyCollection<T> items, Action<T> write)
    {
        file.Write(items.Count);
        foreach (T item in items) write(item);
    }

    /// <summary>
    /// Calls read once for each item, in file order, and each call must consume exactly what its
    /// writer wrote, or all that follows shifts. A count of 0 gives an empty array; a file that
    /// ends early throws.
    /// </summary>
    static T[] ReadAll<T>(BinaryReader file, Func<T> read)
    {
        var items = new T[file.ReadInt32()];
        for (int i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }
}
