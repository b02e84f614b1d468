using Velduran.Engine;

namespace Velduran;

/// <summary>The equipment scene of a player with a full bag: "--open equipment/bag".</summary>
static class EquipmentSample
{
    static readonly OrderedDictionary<string, Action<SceneEquipment>> pages = new()
    {
        ["bag"] = static _ => { },
    };

    public static readonly Sample Sample = new("equipment", () => pages.Keys, page => Scene(pages[page == "" ? "bag" : page])) { Player = MakePlayer };

    /// <summary>The scene, in which something is done as soon as all of it is there.</summary>
    public static SceneEquipment Scene(Action<SceneEquipment> then)
    {
        var scene = new SceneEquipment();
        scene.Add(new Sample.Opener(() => then(scene)));
        return scene;
    }

    public static void MakePlayer()
    {
        DBGameData record = SamplePlayer.At(1, 3, 5, GameFeature.HeroLevelup);
        record.ruby = 2350;
        DBHelper.SavePlayerHero(new() { uid = "ninja", playerUid = record.playerUid, hero_name_code = "Ninja", level = 12 });
        OfflineLogic.StockTester();
    }
}
