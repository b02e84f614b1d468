using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A picture from the web, such as the banner of an event. Until it is there, and when it never comes, the picture that was
/// given at first is shown; so a row that is used again never shows what belongs to another.
/// </summary>
sealed partial class RemoteImage(string name) : Image(name)
{
    readonly string name = name;
    string? m_URL;

    /// <param name="url">Only https, since pictures can carry messages to the player.</param>
    /// <param name="minSize">Pixels that one side must have at least.</param>
    /// <param name="callback">Hears whether the picture is shown, unless another was asked for meanwhile.</param>
    public void LoadImageFromURL(string? url, int minSize = 0, Action<bool>? callback = null) => Download(url, minSize, callback).Forget();

    /// <summary>Shows it if it was downloaded before; else nothing changes.</summary>
    public async Task LoadImageFromCache(string url)
    {
        string? before = m_URL;
        ImageFile? image = await Task.Run(() => ImageCacheLoader.Kept(url));
        if (image != null && m_URL == before && !IsGone) (m_URL, Picture) = (url, ArtStore.Shared.Take(image));
    }

    /// <summary>The packaged picture of this name, else the one at the path of the picture server.</summary>
    public void LoadImageOrUrl(string packaged, string path, Action<bool>? callback = null)
    {
        if (ArtStore.Shared.Find(packaged) is not { } picture)
        {
            LoadImageFromURL(ServerAddress.ASSETS_ENDPOINT is { Length: > 0 } server ? server + path : null, callback: callback);
            return;
        }
        m_URL = null;
        Picture = picture;
        callback?.Invoke(true);
    }

    async Task Download(string? url, int minSize, Action<bool>? callback)
    {
        Show(name);
        m_URL = url;
        ImageFile? image = string.IsNullOrEmpty(url) ? null : (await ImageCacheLoader.Current.CheckCacheOrDownload(url, minSize)).Image;
        if (m_URL != url || IsGone) return;
        if (image != null) Picture = ArtStore.Shared.Take(image);
        callback?.Invoke(image != null);
    }
}
