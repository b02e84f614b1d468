namespace Velduran;

/// <summary>Fetches the portraits of the guides before anyone needs them.</summary>
static class ImageCacheMgr
{
    const string WasTried = GamePlayerPrefs.PREFT_LOAD_CACHE_IMAGES + "18";

    static readonly string[] portraits = ["/images/Character/hank.png", "/images/Character/jenny.png"];

    /// <summary>Once in the life of an installation, whatever comes of it. Nobody has to wait for it.</summary>
    public static Task LoadCache()
    {
        if (ServerAddress.ASSETS_ENDPOINT is not { Length: > 0 } server || GamePlayerPrefs.GetInt(WasTried) > 0) return Task.CompletedTask;
        GamePlayerPrefs.SetInt(WasTried, 1);
        return Task.WhenAll(portraits.Select(path => ImageCacheLoader.Current.CheckCacheOrDownload(server + path)));
    }
}
