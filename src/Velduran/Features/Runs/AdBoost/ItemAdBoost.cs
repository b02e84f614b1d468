/*
 * Shows a boost as a cell with its picture and gain, and opens a tooltip on a click. The static
 * methods give PopupAdBoost the same picture and wording for the reel and the result.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One of the boosts that the reel may stop at.</summary>
sealed class ItemAdBoost : Column
{
    readonly BaseSlotItem cell = new(84);
    DBAdBoost? boost;
    int world;

    public ItemAdBoost() : base(gap: 0)
    {
        // Reads the fields at the click, so SetAdBoost has to come before one.
        cell.OnClick = () => PopupTooltip.ShowInfo(Describe(boost!, world), cell);
        Compose(cell);
    }

    public static string NameOf(DBAdBoost boost) => LanguageUtils.GetLocalizeShort(boost.name_code, LanguageCategory.Default);

    public static string Describe(DBAdBoost boost, int world) => $"{NameOf(boost)} {Gain(boost, world)}";

    public static void Show(BaseSlotItem cell, DBAdBoost boost, int world)
    {
        cell.Show(AdBoostManager.PictureOf(boost), (int)ItemRarity.Rare);
        cell.Tag($"{Gain(boost, world)}");
    }

    public void SetAdBoost(DBAdBoost adBoost, int worldId) => Show(cell, boost = adBoost, world = worldId);

    /// <summary>
    /// A value of 20 gives "+20%" when op is "percent", else "+20".
    /// </summary>
    static string Gain(DBAdBoost boost, int world) => $"+{boost.GetValue(world)}{(boost.op == "percent" ? "%" : "")}";
}
