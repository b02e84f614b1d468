using Velduran.Engine;

namespace Velduran;

/// <summary>Every variant of every land, and the one that a tester has chosen.</summary>
sealed class MapAssetPack
{
    public const int pack_map_per_theme = 5;

    public static MapAssetPack Current => GameSession.Current.Get<MapAssetPack>();

    public (MapTheme Theme, int Pack)[] Units { get; } =
        [.. ArtStore.Shared.Maps.SelectMany(static theme => Enumerable.Range(1, pack_map_per_theme).Select(pack => (theme, pack)))];

    public int Chosen { get; set; }

    public (MapTheme Theme, int Pack) GetTestTheme() => Units[Chosen];
}
