using Microsoft.Xna.Framework;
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
        (1, 11) => BestOf(PopupWeapon.Existing, ItemRarity.Common),
        (1, 19) => BestOf(PopupArmor.Existing, ItemRarity.Common),
        (32, 8) => BestOf(PopupWeapon.Existing, ItemRarity.Rare),
        (1, 2) or (4, 3) or (11, 3) when !CanPaySummon => Find(step.target_name.Replace("11", "Ads")),
        _ => Find(step.target_name == CloseTab ? OpenTab : step.target_name),
    };

    /// <summary>Only what a tap would reach now. A list glides to what lies outside it.</summary>
    public static UiNode? FindInReach(DBTutorialAction step, int index)
    {
        if (Find(step, index) is not { IsAwake: true } target || target is Button { IsOff: true }) return null;
        bool isInReach = target.Stage.Interface.Hit(target.Place.Apply(target.Size / 2)).IsPartOf(target);
        if (!isInReach && target.Above<Scroll>() is { IsMoving: false } list && !list.IsInSight(target)) list.ScrollTo(target);
        return isInReach ? target : null;
    }

    /// <summary>The same node, or somewhere below it.</summary>
    public static bool IsPartOf(this Node? node, Node whole)
    {
        while (node != null && node != whole) node = node.Parent;
        return node != null;
    }

    static bool CanPaySummon => DBHelper.GetGameData()?.ruby >= GameConfigManager.CF_PRICE_SUMMON_11;

    static UiNode? BestOf<T>(PopupEquipment<T>? popup, ItemRarity expected) where T : PopupEquipment<T>, new() =>
        popup is { IsShown: true } ? popup.FindBestEquipmentByRarity(expected) : null;

    static bool IsInSight(this Scroll list, UiNode part)
    {
        Vector2 middle = part.PointIn(list, At.Middle);
        return middle.X >= 0 && middle.Y >= 0 && middle.X <= list.Width && middle.Y <= list.Height;
    }

    public static UiNode? Find(string name)
    {
        Node? place = name == "" ? null : GameSession.Current.Stage.Root;
        foreach (string part in name.Split('/')) place = place == null ? null : FindActive(place, part);
        return place as UiNode;
    }

    static Node? FindActive(Node place, string name)
    {
        for (int i = 0; i < place.Children.Count; i++)
            if (place.Children[i] is { Active: true } child && (child.Name == name ? child : FindActive(child, name)) is { } found) return found;
        return null;
    }
}
