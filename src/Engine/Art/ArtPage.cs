using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>One atlas page. Its file is unpacked on another thread when something on it is first drawn.</summary>
/// <param name="name">Null for the page of things that are not drawn at all.</param>
sealed class ArtPage(ArtStore store, string? name)
{
    readonly List<Picture> pictures = [];
    readonly List<Anatomy> figures = [];
    Task<ArtPageFile>? file;
    Texture2D? texture;

    /// <summary>Nothing until it is there; then every sprite on this page knows its place.</summary>
    public Texture2D? Texture
    {
        get
        {
            if (texture != null || store.Device == null) return texture;
            if (name == null) ShowStandIn();
            else if (file == null) Prepare();
            else if (file.IsCompleted) Show();
            return texture;
        }
    }

    public void Add(Picture picture) => pictures.Add(picture);

    public void Add(Anatomy figure) => figures.Add(figure);

    /// <summary>Does nothing without a window: nobody would ever look at the pixels.</summary>
    public void Prepare()
    {
        if (texture != null || file != null || store.Device == null) return;
        store.BeginsToUnpack();
        file = Task.Run(() => ArtPageFile.Read(store.PathOf(name!)));
    }

    public void LoadNow()
    {
        Prepare();
        if (file != null) Show();
    }

    public void Release()
    {
        if (file != null) store.HasUnpacked(0);
        if (texture != store.StandIn) texture?.Dispose();
        (texture, file) = (null, null);
    }

    void Show()
    {
        int size = 0;
        try { size = ShowPixels(); }
        catch (Exception error)
        {
            Log.Error($"The pictures of '{name}' cannot be shown", error);
            ShowStandIn();
        }
        file = null;
        store.HasUnpacked(size);
    }

    /// <summary>Answers how many bytes went to the graphics card. Only this call holds them, so that they can go afterwards.</summary>
    int ShowPixels()
    {
        ArtPageFile page = file!.GetAwaiter().GetResult();
        file = null;
        var whole = new Texture2D(store.Device, page.Width, page.Height, mipmap: true, SurfaceFormat.Color);
        for (int level = 0; level < page.Pixels.Length; level++)
            whole.SetData(level, null, page.Pixels[level], 0, page.Pixels[level].Length);
        foreach (Picture picture in pictures) picture.Part = page.Pictures[picture.Name];
        foreach (Anatomy figure in figures) figure.Sprites = page.Figures[figure.Name];
        texture = whole;
        return page.Pixels.Sum(level => level.Length);
    }

    void ShowStandIn()
    {
        texture = store.StandIn;
        foreach (Picture picture in pictures) picture.Part = ArtStore.WholeTexture;
        foreach (Anatomy figure in figures) figure.ShowStandIn();
    }
}
