using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// All drawings of the game, found by name without regard to letter case. Sizes, clips and maps are there at once,
/// with or without a window; pixels are loaded a page at a time, when first drawn or when told to.
/// </summary>
public sealed class ArtStore
{
    internal static readonly Vector4 WholeTexture = new(0, 0, 1, 1);

    /// <summary>Pages that are unpacked but not shown yet, or about to be: each holds some megabytes.</summary>
    const int UnpackedAtOnce = 2;

    /// <summary>Of the graphics card's memory. Beyond this, what nobody has wanted for longest goes.</summary>
    const long Plenty = 72 << 20;

    /// <summary>Before a name, it asks for what is shown when that name has no drawing.</summary>
    const string InsteadOf = "instead of ";

    const string FromOutside = "from outside";

    static readonly TimeSpan partOfFrame = TimeSpan.FromMilliseconds(4), betweenTidying = TimeSpan.FromSeconds(1);

    static readonly Lazy<ArtStore> shared = new(() => new(BuiltContent.PathOf("art")));

    readonly string folder;
    readonly Dictionary<string, ArtPage> pages = [];
    readonly Dictionary<string, List<ArtPage>> families = [];
    readonly List<ArtPage> coming = [];
    readonly Dictionary<string, Picture> drawings = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Anatomy> figures = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, Picture?> found = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, bool> missing = new(StringComparer.OrdinalIgnoreCase);
    readonly Stopwatch lastTidied = Stopwatch.StartNew();
    readonly PictureNames names;
    readonly Picture unknownPicture;
    readonly Anatomy unknownFigure;
    Texture2D? standIn;
    FigureSheet? sheet;

    public ArtStore(string folder)
    {
        this.folder = folder;
        ArtIndex index = ArtIndex.Read(Path.Combine(folder, "art.index"));
        foreach (ArtIndex.DrawingEntry entry in index.Drawings)
        {
            var picture = new Picture(entry.Name, PageOf(entry.Page))
            {
                Size = entry.Size, Origin = entry.Origin, PointsPerUnit = entry.PointsPerUnit, Slices = entry.Slices,
            };
            picture.Page.Add(picture);
            drawings.Add(entry.Name, picture);
        }
        foreach (ArtIndex.FigureEntry entry in index.Figures)
        {
            var figure = new Anatomy(entry, PageOf(entry.Page), index.Bodies[entry.Body]);
            figure.Page.Add(figure);
            figures.Add(entry.Name, figure);
        }
        names = new(index.Names, drawings.ContainsKey);
        Maps = index.Maps;

        var nowhere = new ArtPage(this, null);
        unknownPicture = new("unknown", nowhere) { Size = new(64), Origin = new(32), PointsPerUnit = 64, Part = WholeTexture };
        unknownFigure = Anatomy.Unknown(nowhere);
    }

    /// <summary>The drawings of the installed game.</summary>
    public static ArtStore Shared => shared.Value;

    /// <summary>The names of all drawings, such as "pets/fox".</summary>
    public IReadOnlyCollection<string> Drawings => drawings.Keys;

    public IReadOnlyList<MapTheme> Maps { get; }

    /// <summary>Set once there is a window; nothing has a texture before.</summary>
    public GraphicsDevice? Device { get; set; }

    /// <summary>Is asked before the packaged drawings.</summary>
    public INewerArt? Newer { get; set; }

    /// <summary>Shown in place of what is missing or broken: nobody can overlook it.</summary>
    internal Texture2D? StandIn => standIn ??= Device == null ? null : MakeStandIn(Device);

    internal FigureSheet Sheet => sheet ??= new(Device!);

    /// <summary>The picture for a name such as "Images/UI/btn_blue" or "ui/btn_blue"; nothing if it is not drawn.</summary>
    public Picture? Find(string name)
    {
        Picture? packaged = FindPackaged(name);
        return Newer?.Find(name, packaged) ?? packaged;
    }

    /// <summary>Like <see cref="Find"/>, but what is not drawn is shown by another of its family, else by a stand-in.</summary>
    public Picture Get(string name) => Find(name) ?? Report("picture", name, Find(InsteadOf + name) ?? unknownPicture);

    /// <summary>The body behind a name: that of a drawing, or only "Knight" or "slime1".</summary>
    public Anatomy? FindFigure(string name)
    {
        if (Newer?.FindFigure(name) is { } newer) return newer;
        if (FindPackaged(name) is { } picture) return figures.GetValueOrDefault(picture.Name);
        return figures.GetValueOrDefault("characters/" + name)
            ?? figures.GetValueOrDefault("pets/" + name) ?? figures.GetValueOrDefault("effects/" + name);
    }

    public Anatomy GetFigure(string name) => FindFigure(name) ?? Report("figure", name, FindFigure(InsteadOf + name) ?? unknownFigure);

    /// <summary>A picture that came from outside, ready to be shown.</summary>
    /// <param name="replaces">It takes this one's size and origin, however many pixels it has.</param>
    public Picture Take(ImageFile image, Picture? replaces = null)
    {
        Texture2D? texture = Device == null ? null : new(Device, image.Width, image.Height);
        texture?.SetData(image.Pixels);
        return TakeFrom(new(this, null) { Texture = texture }, (image.Width, image.Height), replaces);
    }

    /// <summary>The same for a file that is still packed: its pixels come on another thread, when it is first drawn.</summary>
    /// <param name="pixels">What <see cref="ImageFile.SizeOf"/> says of it.</param>
    public Picture Take(string file, (int Width, int Height) pixels, Picture? replaces = null)
    {
        ArtPage page = pages[file] = new(this, file, () => ArtPageFile.Of(ImageFile.Read(File.ReadAllBytes(file)), FromOutside));
        Picture picture = TakeFrom(page, pixels, replaces);
        page.Add(picture);
        return picture;
    }

    /// <summary>Saves <see cref="LoadNow"/> the wait for these pages, also when there is no window yet.</summary>
    public void Unpack(params ReadOnlySpan<string> pages)
    {
        foreach (ArtPage page in Named(pages)) page.Unpack();
    }

    /// <summary>Begins to unpack pages on other threads, so that they are there when the first picture is drawn.</summary>
    public void Prepare(params ReadOnlySpan<string> pages)
    {
        foreach (ArtPage page in Named(pages)) page.Prepare();
    }

    /// <summary>The same for the page of a figure, if it is drawn.</summary>
    public void PrepareFigure(string name) => FindFigure(name)?.Page.Prepare();

    /// <summary>Whether <see cref="LoadNow"/> would not have to wait for a page that was prepared.</summary>
    public bool IsUnpacked(string page) => Named(page).All(static page => page.IsUnpacked);

    /// <summary>Waits until everything on these pages can be drawn. What that took in memory is given back soon.</summary>
    public void LoadNow(params ReadOnlySpan<string> pages)
    {
        List<ArtPage> missing = Named(pages).FindAll(static page => page.Texture == null);
        if (Device == null || missing.Count == 0) return;
        foreach (ArtPage page in missing) page.Unpack();
        foreach (ArtPage page in missing) page.LoadNow();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    internal string PathOf(string page) => Path.Combine(folder, page + ".page");

    /// <summary>Something that was asked for cannot be seen yet.</summary>
    internal bool IsWaiting => coming.Count > 0;

    internal void Expect(ArtPage page)
    {
        coming.Add(page);
        UnpackNext();
    }

    /// <summary>Called before each frame. Several pages that come at once are spread over several frames.</summary>
    internal void ShowWhatIsUnpacked()
    {
        long began = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(began) < partOfFrame && coming.Find(static page => page.IsUnpacked) is { } page) page.LoadNow();
    }

    internal void HasCome(ArtPage page)
    {
        coming.Remove(page);
        UnpackNext();
    }

    /// <summary>Called after each frame, when all that is in sight has just been wanted. A page comes back when something on it is drawn again.</summary>
    internal void ReleaseWhatIsOld()
    {
        if (lastTidied.Elapsed < betweenTidying) return;
        lastTidied.Restart();
        long tooMuch = pages.Values.Sum(static page => page.Bytes) - Plenty;
        if (tooMuch <= 0) return;
        ArtPage[] old = [.. pages.Values.Where(static page => page.Bytes > 0 && !page.WasWantedLately).OrderBy(static page => page.LastWanted)];
        for (int i = 0; i < old.Length && tooMuch > 0; i++)
        {
            tooMuch -= old[i].Bytes;
            old[i].Release();
        }
        if (old.Length > 0) SystemHeap.GiveBack();
    }

    static Picture TakeFrom(ArtPage page, (int Width, int Height) pixels, Picture? replaces)
    {
        Vector2 size = replaces?.Size ?? new(pixels.Width, pixels.Height);
        return new(FromOutside, page)
        {
            Size = size, Origin = replaces?.Origin ?? size / 2, PointsPerUnit = replaces?.PointsPerUnit ?? 100, Part = WholeTexture, Replaces = replaces,
        };
    }

    void UnpackNext()
    {
        foreach (ArtPage page in coming.Take(UnpackedAtOnce)) page.Unpack();
    }

    Picture? FindPackaged(string name) =>
        found.GetOrAdd(name, static (name, store) => store.names.Find(name) is { } drawing ? store.drawings[drawing] : null, this);

    /// <summary>With those of the large pictures that belong there.</summary>
    List<ArtPage> Named(params ReadOnlySpan<string> names)
    {
        var named = new List<ArtPage>();
        foreach (string name in names) named.AddRange(families[name]);
        return named;
    }

    ArtPage PageOf(string name)
    {
        if (pages.TryGetValue(name, out ArtPage? page)) return page;
        pages.Add(name, page = new(this, name));
        string family = name.Split(ArtPageFile.OfFamily)[0];
        if (!families.TryGetValue(family, out List<ArtPage>? members)) families.Add(family, members = []);
        members.Add(page);
        return page;
    }

    T Report<T>(string kind, string name, T standIn)
    {
        // The store outlives a test, and each that listens must hear it.
        if (missing.TryAdd(name, true) || Log.Listener != null) Log.Error($"There is no {kind} '{name}'");
        return standIn;
    }

    static Texture2D MakeStandIn(GraphicsDevice device)
    {
        const int side = 16;
        var pixels = new Color[side * side];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (i / 4 + i / side / 4) % 2 == 0 ? Color.Magenta : Color.Black;
        var texture = new Texture2D(device, side, side);
        texture.SetData(pixels);
        return texture;
    }
}
