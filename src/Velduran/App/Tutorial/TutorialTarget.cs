using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Finds what the steps of tutorials point at, by name: "btnX2", or "PopupReward/btnClose" where a name is not unique.</summary>
static class TutorialTarget
{
    /// <summary>The button of whatever page is open, which closes it.</summary>
    const string CloseTab = "Home_BtnCloseTab";

    static string OpenTab => SceneHome.instance?.panelBottom.NameOfOpenTab ?? "";

    /// <summary>Nobody is led to a page that is open or to what is chosen, nor out of a page or popup when none is open, unless it was left too soon.</summary>
    public static bool IsDone(List<DBTutorialAction> steps, int index)
    {
        DBTutorialAction step = steps[index];
        if (step.target_name == (OpenTab == "" ? CloseTab : OpenTab)) return true;
        if (step.action != "click") return false;
        if (step.target_name.EndsWith("btnClose", StringComparison.OrdinalIgnoreCase)) return PopupManager.getInstance().m_PopupShowCount == 0 && TutorialGoals.IsReached(step.data.goal);
        return Find(step) is { IsAwake: true } target && (IsChosen(target) || IsLeftBehind(target) && IsNextInReach(steps, index));
    }

    /// <summary>Some steps point at what only the game can choose.</summary>
    public static UiNode? Find(DBTutorialAction step) => step.data.step switch
    {
        TutorialStep.ChooseWeapon => BestOf(PopupWeapon.Existing, ItemRarity.Common),
        TutorialStep.ChooseArmor => BestOf(PopupArmor.Existing, ItemRarity.Common),
        TutorialStep.ChooseRareWeapon => BestOf(PopupWeapon.Existing, ItemRarity.Rare),
        TutorialStep.LevelUpHero when HeroUtils.IsStrongerOneIdle => Find("PopupChangeHero/btnUpgrade"), // the sparks are better kept for him
        TutorialStep.ChooseOutfit => PopupOutfits.Existing?.FirstWon,
        TutorialStep.EnhanceBook => PopupCollectionBook.Existing?.GetTheTutBtn(),
        TutorialStep.SummonGear or TutorialStep.SummonSkill or TutorialStep.SummonPet or TutorialStep.SummonHelmet
            when Find(step.target_name.Replace("11", "Ads")) is Button { IsOff: false } forVideo => forVideo,
        _ => Find(step.target_name == CloseTab ? OpenTab : step.target_name),
    };

    /// <summary>Only what a tap would reach now. A list glides until the whole of it is seen.</summary>
    public static UiNode? FindInReach(DBTutorialAction step)
    {
        if (Find(step) is not { IsAwake: true } target || target is Button { IsOff: true }) return null;
        if (target.Above<Scroll>() is { IsMoving: false } list && !list.IsInSight(target)) list.ScrollTo(target);
        return target.IsInReach() ? target : null;
    }

    /// <summary>Its page is open, but the player looks at another part of it: the tab that leads back.</summary>
    public static UiNode? TabTo(DBTutorialAction step) =>
        GameSession.Current.Stage.Root.Find(step.target_name) is UiNode { IsAwake: false } hidden
        && hidden.Above<TabController>() is { IsAwake: true } tabs && tabs.TabOf(hidden) is { } tab && !tabs.IsChosen(tab) && tab.IsInReach() ? tab : null;

    public static bool IsInReach(this UiNode target) => TopmostAt(target).IsPartOf(target);

    public static bool IsUnderPopup(this UiNode target) => TopmostAt(target)?.Canvas is Popup over && over != target.Canvas;

    /// <summary>The same node, or somewhere below it.</summary>
    public static bool IsPartOf(this Node? node, Node whole)
    {
        while (node != null && node != whole) node = node.Parent;
        return node != null;
    }

    static UiNode? TopmostAt(UiNode target) => target.Stage.Interface.Hit(target.Place.Apply(target.Size / 2));

    static bool IsChosen(UiNode target) => target switch
    {
        Toggle toggle => toggle.IsOn,
        BaseSlotItem cell => cell.IsSelected,
        _ => target.Above<TabController>()?.IsChosen(target) == true,
    };

    /// <summary>It has nothing more to do, or a popup lies over it: the one that it opens, perhaps.</summary>
    static bool IsLeftBehind(UiNode target) => target is Button { IsOff: true } || target.IsUnderPopup();

    static bool IsNextInReach(List<DBTutorialAction> steps, int index) =>
        steps.FindIndex(index + 1, static step => step.action == "click") is > 0 and var next
        && Find(steps[next]) is { IsAwake: true } target && target.IsInReach();

    static UiNode? BestOf<T>(PopupEquipment<T>? popup, ItemRarity expected) where T : PopupEquipment<T>, new() =>
        popup is { IsShown: true } ? popup.FindBestEquipmentByRarity(expected) : null;

    static bool IsInSight(this Scroll list, UiNode part)
    {
        Vector2 from = part.PointIn(list, At.UpperLeft), to = part.PointIn(list, At.LowerRight);
        return from.X >= 0 && from.Y >= 0 && to.X <= list.Width && to.Y <= list.Height;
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
