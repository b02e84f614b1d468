/*
 * Drives the equipment scene and its hero popups into a chosen state by making the calls that taps
 * would lead to. A page name picks an action from a table, and that action is handed to
 * EquipmentSample.Scene, which supplies the scene. Hero pages select a hero and open the upgrade
 * panel first, then press a named button if the page needs one.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The heroes' side of the equipment scene: "--open roster/level".</summary>
static class RosterSample
{
    static readonly OrderedDictionary<string, Action<SceneEquipment>> pages = new()
    {
        ["level"] = static scene => Open(scene, "Ninja"),
        ["promotion"] = static scene => Press(Open(scene, "Pirate"), "TabHeroUpgrade_1"),
        ["to call"] = static scene => Open(scene, "Bomber"),
        ["popup"] = static _ => PopupHeroes.getInstance().Show(),
        ["risen"] = static scene => Press(Open(scene, "Ninja"), "btnUpgrade"),
        ["power"] = static _ => PopupPowerUp.getInstance().Show(128_400, 2_150, showLogoAnim: true),
        ["item risen"] = static _ => PopupUpgradeEquipmentResult.getInstance().Show(HeroUtils.GetListEquipments().MaxBy(static item => item.m_Level)!, levelBefore: 9).Forget(),
    };

    /// <summary>
    /// An empty name means the level page; any other has to be a key of the table, as the lookup
    /// throws on an unknown one.
    /// </summary>
    public static readonly Sample Sample = new("roster", () => pages.Keys, page => EquipmentSample.Scene(pages[page == "" ? "level" : page])) { Player = MakePlayer };

    public static readonly BackRoom Room = new(Wing.Heroes, "Hero roster", ("open", static () => PopupHeroes.getInstance().Show()));

    static void MakePlayer()
    {
        EquipmentSample.MakePlayer();
        DBHelper.SavePlayerHero(new() { uid = "pirate", playerUid = DBHelper.GetPlayerId(), hero_name_code = "Pirate", level = 140, promotion = 2 });
        DBHelper.GetGameData()!.gold = 3e12;
    }

    static PanelHeroUpgrade Open(SceneEquipment scene, string hero)
    {
        // The panel is looked up after the click that opens it, and the click follows the
        // selection it depends on.
        scene.OnSelectHero(DBHelper.GetAllPlayersHeroModels().Find(model => model.m_NameCode == hero));
        scene.ClickUpgrade();
        return scene.Below<PanelHeroUpgrade>()!;
    }

    static void Press(Node panel, string button) => ((TouchArea)panel.Find(button)!).Click();
}
