/*
 * Shows one pet or skill with its details and lets the player step to its neighbours. Show keeps
 * the tab where the item was tapped, and that tab supplies the order for stepping, the number
 * under the details, and the equipping and removing itself. ShowItem is the one way to change the
 * item, so details and number stay in step.
 */
using Velduran.Engine;

namespace Velduran;

sealed class PopupPetStat() : PopupItemStat<PopupPetStat>(ItemCollection.Pets, "Loadout/Pet");
sealed class PopupSkillStat() : PopupItemStat<PopupSkillStat>(ItemCollection.Skills, "Loadout/Skill");

/// <summary>A pet or skill in full. What is put on or taken off goes to the page below, which knows the places.</summary>
abstract class PopupItemStat<T>(ItemCollection items, string title) : SingletonPopup<T> where T : PopupItemStat<T>, new()
{
    readonly Label number = new("", Theme.RowTitle) { Stretch = Stretch.Width, Align = At.Middle };
    ItemDetails details = null!;
    CollectionTab tab = null!;

    /// <param name="tab">Where it was tapped.</param>
    public void Show(CollectionModel item, CollectionTab tab)
    {
        this.tab = tab;
        // The tab is stored before ShowItem runs, because the number is asked from it.
        Show();
        ShowItem(item);
    }

    protected override UiNode Build()
    {
        // Cuts off the five letters of "Popup", so PopupPetStat names its buttons
        // "PetStat_BtnPrev" and so on. Renaming a class renames its buttons.
        string name = typeof(T).Name["Popup".Length..];
        details = new(items, name) { OnClickEquip = ClickEquip };
        var frame = new PopupFrame(title)
        {
            Gap = 14,
            Content =
            [
                details,
                new Row { Stretch = Stretch.Width, Height = 66, Content = [NewStep(name + "_BtnPrev", "ui/arrow_left", -1), number, NewStep(name + "_BtnNext", "ui/arrow_right", 1)] },
            ],
        };
        frame.Below<CloseButton>()!.Name = name + "_BtnClose";
        return frame;
    }

    /// <summary>
    /// The item is read at the tap and not when the button is built, so each step starts from the
    /// one on show.
    /// </summary>
    RoundButton NewStep(string name, string icon, int by) => new(name, icon, size: 62) { OnClick = () => ShowItem(tab.GetNeighbour(details.Item, by)) };

    void ShowItem(CollectionModel item)
    {
        details.Show(item);
        // The tab counts from 0: number 2 among 12 items reads "3 / 12".
        number.Write($"{tab.GetNumber(item) + 1} / {items.Order.Count()}");
    }

    /// <summary>It stays open when nothing comes of it.</summary>
    void ClickEquip(CollectionModel item)
    {
        if (item.m_Equiped ? tab.OnClickRemove(item) : tab.OnClickEquip(item)) Hide();
    }
}
