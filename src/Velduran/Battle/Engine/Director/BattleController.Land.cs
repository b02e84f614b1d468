using Velduran.Engine;

namespace Velduran;

// Each room lies in one of six places, and each of these has five variants.
sealed partial class BattleController
{
    public MapTheme? land { get; private set; }

    /// <summary>Carries the land; it stands behind everything else.</summary>
    public Node m_MapHolder { get; } = new("land");

    public MapBgController m_MapBGController { get; private set; } = null!;

    /// <summary>Loads the land of a battle to come while this one is still seen.</summary>
    public static void PrepareLand(BattleMode battle)
    {
        if (!Constants.ENABLE_CHANGE_THEME && battle.LoadRoom() is { } room) ArtStore.Shared.Prepare(LandOf(room).Page);
    }

    /// <summary>The land that a tester has chosen takes the place of the room's own, at once.</summary>
    public void ApplyTestTheme()
    {
        var (theme, pack) = MapAssetPack.Current.GetTestTheme();
        PutUp(theme, pack);
    }

    void GenMap()
    {
        if (Constants.ENABLE_CHANGE_THEME) ApplyTestTheme();
        else PutUp(LandOf(roomModel), Dice.Below(MapAssetPack.pack_map_per_theme) + 1);
    }

    void PutUp(MapTheme theme, int pack)
    {
        land = theme;
        ArtStore.Shared.LoadNow(land.Page);

        m_MapHolder.DestroyChildren();
        m_MapBGController = new(land, pack);
        m_MapHolder.Add(m_MapBGController.Node);
    }

    /// <summary>A room says "map3_1" for the third place.</summary>
    public static MapTheme LandOf(RoomModel room)
    {
        IReadOnlyList<MapTheme> places = ArtStore.Shared.Maps;
        return places.FirstOrDefault(place => room.m_MapId.StartsWith($"map{place.Id}_")) ?? places[0];
    }
}
