using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>One atlas page. Its file is unpacked on another thread when something on it is first drawn.</summary>
/// <param name="name">Null for the page of things that are not drawn at all.</param>
/// <param name="read">For a page that is not among the store's own.</param>
sealed class ArtPage(ArtStore store, string? name, Func<ArtPageFile>? read = null)
{
    readonly List<Picture> pictures = [];
    readonly List<Anatomy> figures = [];
    Task<ArtPageFile>? file;
    Texture2D? texture;
    bool isComing;

    /// <summary>Nothing until it is there; then every sprite on this page knows its place.</summary>
    public Texture2D? Texture
    {
        init => texture = value;
        get
        {
            LastWanted = Environment.TickCount64;
            if (texture == null) Prepare();
            return texture;
        }
    }

    public long LastWanted { get; private set; }

    /// <summary>Of a texture of its own.</summary>
    public long Bytes { get; private set; }

    public bool IsUnpacked => !isComing || file?.IsCompleted == true;

    public void Add(Picture picture) => pictures.Add(picture);

    public void Add(Anatomy figure) => figures.Add(figure);

    /// <summary>Longer than any frame takes, so that nothing is released that is still in sight.</summary>
    public bool WasWantedLately => Environment.TickCount64 - LastWanted < 3000;

    /// <summary>Does nothing without a window: nobody would ever look at the pixels.</summary>
    public void Prepare()
    {
        if (texture != null || isComing || store.Device == null) return;
        if (name == null)
        {
            ShowStandIn();
            return;
        }
        isComing = true;
        store.Expect(this);
    }

    /// <summary>On another thread, also while there is no window yet.</summary>
    public void Unpack()
    {
        if (texture == null) file ??= Task.Run(read ?? (() => ArtPageFile.Read(store.PathOf(name!))));
    }

    /// <summary>Waits until it can be drawn.</summary>
    public void LoadNow()
    {
        LastWanted = Environment.TickCount64;
        Prepare();
        if (!isComing) return;
        Unpack();
        try { ShowPixels(file!.GetAwaiter().GetResult()); }
        catch (Exception error)
        {
            Log.Error($"The pictures of '{name}' cannot be shown: {error.Message}");
            ShowStandIn();
        }
        (file, isComing) = (null, false);
        store.HasCome(this);
    }

    public void Release()
    {
        if (texture != store.StandIn && !store.Sheet.Free(this)) texture?.Dispose();
        (texture, Bytes) = (null, 0);
    }

    void ShowPixels(ArtPageFile page)
    {
        Rectangle? shared = page.Figures.Count > 0 ? store.Sheet.Take(this, page.Width, page.Height) : null;
        Rectangle place = shared ?? new(0, 0, page.Width, page.Height);
        Texture2D target = shared != null ? store.Sheet.Texture
            : new(store.Device, page.Width, page.Height, mipmap: page.Pixels.Length > 1, SurfaceFormat.Color);
        for (int level = 0; level < page.Pixels.Length; level++)
        {
            var area = new Rectangle(place.X >> level, place.Y >> level, place.Width >> level, place.Height >> level);
            target.SetData(level, area, page.Pixels[level], 0, page.SizeOf(level));
        }
        page.GiveBackPixels();

        foreach (Picture picture in pictures) picture.Part = OnTarget(page.Pictures[picture.Name]);
        foreach (Anatomy figure in figures)
            figure.Sprites = [.. page.Figures[figure.Name].Select(sprite => sprite with { Part = OnTarget(sprite.Part) })];
        texture = target;
        if (shared == null) Bytes = Enumerable.Range(0, page.Pixels.Length).Sum(page.SizeOf);

        Vector4 OnTarget(Vector4 part) =>
            (part * new Vector4(place.Width, place.Height, place.Width, place.Height) + new Vector4(place.X, place.Y, place.X, place.Y))
            / new Vector4(target.Width, target.Height, target.Width, target.Height);
    }

    void ShowStandIn()
    {
        texture = store.StandIn;
        foreach (Picture picture in pictures) picture.ShowStandIn();
        foreach (Anatomy figure in figures) figure.ShowStandIn();
    }
}
