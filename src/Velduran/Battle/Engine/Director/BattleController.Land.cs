using Velduran.Engine;

namespace Velduran;

// Each room lies in one of six places, and each of these has five variants.
sealed partial class BattleController
{
    const int pack_map_per_theme = 5;

    MapTheme? land;

    /// <summary>Carries the land; it stands behind everything else.</summary>
    public Node m_MapHolder { get; } = new("land");

    public MapBgController m_MapBGController { get; private set; } = null!;

    /// <summary>Loads the land of a battle to come while this one is still seen.</summary>
    public static void PrepareLand(RoomModel room) => ArtStore.Shared.Prepare(LandOf(room).Page);

    void GenMap()
    {
        MapTheme? old = land;
        land = LandOf(roomModel);
        if (old != null && old != land) ArtStore.Shared.Release(old.Page);
        ArtStore.Shared.LoadNow(land.Page);

        m_MapHolder.DestroyChildren();
        m_MapBGController = new(land, Dice.Below(pack_map_per_theme) + 1);
        m_MapHolder.Add(m_MapBGController.Node);
    }

    /// <summary>A room says "map3_1" for the third place.</summary>
    public static MapTheme LandOf(RoomModel room)
    {
        IReadOnlyList<MapTheme> places = ArtStore.Shared.Maps;
        return places.FirstOrDefault(place => room.m_MapId.StartsWith($"map{place.Id}_")) ?? places[0];
    }
}
