using Velduran.Engine;

namespace Velduran;

/// <summary>Gives the <see cref="Sprite"/> of its node a picture from the web, fetched anew each time; until then it keeps its own.</summary>
sealed class RemoteSprite(string url) : Component
{
    protected override void FirstFrame() => Download().Forget();

    async Task Download()
    {
        ImageFile? image = await ImageCacheLoader.Current.DownloadImage(url);
        if (image != null && !IsGone && Node.Get<Sprite>() is { } sprite) sprite.Picture = ArtStore.Shared.Take(image);
    }
}
