using Velduran.Engine;

namespace Velduran;

/// <summary>Finds what the steps of tutorials point at, by name: "btnX2", or "PopupReward/btnClose" where a name is not unique.</summary>
static class TutorialTarget
{
    /// <summary>The button of whatever page is open, which closes it.</summary>
    const string CloseTab = "Home_BtnCloseTab";

    static string OpenTab => SceneHome.instance?.panelBottom.NameOfOpenTab ?? "";

    /// <summary>Nobody needs to be led to a page that is open, nor out of one when none is.</summary>
    public static bool IsPageOpen(DBTutorialAction step) => step.target_name == (OpenTab == "" ? CloseTab : OpenTab);

    /// <param name="index">The number of the step; some tutorials point at what only the game can choose.</param>
    public static UiNode? Find(DBTutorialAction step, int index) => (step.tutorialId, index) switch
    {
        (1, 11) => BestOf(PopupWeapon.Existing, ItemCollection.Weapons, ItemRarity.Common),
        (1, 19) => BestOf(PopupArmor.Existing, ItemCollection.Armor, ItemRarity.Common),
        (32, 8) => BestOf(PopupWeapon.Existing, ItemCollection.Weapons, ItemRarity.Rare),
        (1, 2) or (4, 3) or (11, 3) when !CanPaySummon => Find(step.target_name.Replace("11", "Ads")),
        _ => Find(step.target_name == CloseTab ? OpenTab : step.target_name),
    };

    /// <summary>Whether a tap on it would reach it now.</summary>
    public static bool IsInReach(UiNode? target)
    {
        if (target is not { IsAwake: true } or Button { IsOff: true }) return false;
        target.LayOutNow();
        Node? hit = target.Stage.Interface.Hit(target.Place.Apply(target.Size / 2));
        while (hit != null && hit != target) hit = hit.Parent;
        return hit != null;
    }

    public static bool IsInReach(List<DBTutorialAction> steps, int index) =>
        steps[index].action == "click" && IsInReach(Find(steps[index], index));

    static bool CanPaySummon => DBHelper.GetGameData()?.ruby >= GameConfigManager.CF_PRICE_SUMMON_11;

    /// <summary>The piece that the game itself recommends; otherwise the best of the rarity that is to be expected.</summary>
    static UiNode? BestOf<T>(PopupEquipment<T>? popup, GearCollection items, ItemRarity expected) where T : PopupEquipment<T>, new() =>
        popup is { IsShown: true } ? popup.FindBestEquipmentByRarity(items.FindBetter()?.m_Rarity ?? expected) : null;

    static UiNode? Find(string name)
    {
        Node? place = name == "" ? null : GameSession.Current.Stage.Root;
        foreach (string part in name.Split('/')) place = place == null ? null : FindActive(place, part);
        return place as UiNode;
    }

    static Node? FindActive(Node place, string name)
    {
        foreach (Node child in place.Children)
            if (child.Active && (child.Name == name ? child : FindActive(child, name)) is { } found) return found;
        return null;
    }
}
