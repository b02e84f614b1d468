/*
 * Draws a world chest as a flag with its world, its goal and its state, and gives other screens
 * the chest's name. A row does not carry its world, so WorldOf searches the story worlds for it;
 * Show and NameOf both rely on that search.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The flag of one world chest, in the colour of its world.</summary>
sealed class ItemWorldAchievement : UiNode
{
    /// <summary>
    /// Flag pictures are numbered from 1 to this count.
    /// </summary>
    const int Colours = 6;

    readonly Image flag = new("ui/world_flag_1") { Stretch = Stretch.Both };
    readonly Image chest = new("ui/chest_closed") { Width = 90, Anchor = At.Top, Position = new(0, 70) };
    readonly Image received = new("ui/claimable") { Size = new(40), Position = new(106, 72) };
    readonly Label txtChapter = new("", Theme.Amount.Sized(21)) { Size = new(116, 30), Anchor = At.Top, Position = new(0, 36), Align = At.Middle };
    readonly Label txtTime = new("", Theme.Title.Sized(24)) { Size = new(110, 36), Anchor = At.Top, Position = new(0, 151), Align = At.Middle };

    public ItemWorldAchievement()
    {
        (Size, Anchor, Pivot) = (new(168, 228), At.Top, new(0.5f, 0.07f));
        Compose(flag, chest, received, txtChapter, txtTime);
    }

    /// <summary>"3. Dusk: 30m"</summary>
    public static string NameOf(DBAchievement row) => $"{ItemWorld.NameOf(WorldOf(row))}: {GoalOf(row)}";

    /// <summary>
    /// Throws for a row that is in no story world's chests.
    /// </summary>
    public static DBWorldConfig WorldOf(DBAchievement row) => DBHelper.GetListWorldStorys().First(world => WorldUtils.ChestsOf(world).Contains(row));

    public void Show(DBAchievement row)
    {
        int world = WorldOf(row).index;
        // Worlds beyond the sixth start over with the colours: world 6 gets flag 6, world 7 gets
        // flag 1.
        flag.Show($"ui/world_flag_{(world - 1) % Colours + 1}");
        txtChapter.Text = string.Format(LanguageUtils.GetLocalizeShort("world_chest_title", LanguageCategory.DailyQuest_Achie), world);
        txtTime.Text = GoalOf(row);
        // Set first, because the chest's picture on the next line depends on it.
        received.Active = WorldUtils.IsReceived(row);
        chest.Show(received.Active ? "ui/chest_open" : "ui/chest_closed");
        chest.ShowNotice(WorldUtils.CanReceiveAchievement(row));
    }

    /// <summary>
    /// Time goals are kept in seconds: 1800 gives "30m", and a rest below a minute is dropped.
    /// </summary>
    static string GoalOf(DBAchievement row) => WorldUtils.CountsChapters(row) ? LanguageUtils.GetLocalizeShort("Clear", LanguageCategory.Home) : $"{row.value / 60}m";
}
