/*
 * Shows a world as a card whose parts are switched on as needed. The three setters build on each
 * other: SetWorldAnimOnly changes the picture and hides all labels, SetWorldAndName brings back
 * the name, and SetWorld adds the cleared mark and the story. Callers that want another mix start
 * with one of these and then call ShowStory or TellStory.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The card of a world: its picture and name, its story, and whether it is won.</summary>
sealed class ItemWorld : TouchArea
{
    readonly UiNode worldAnim = new() { Stretch = Stretch.Both, Margin = 4 };
    readonly Label txtName = new("", Theme.Title) { Position = new(20, 12), Size = new(340, 44) };
    readonly Label txtCleared = new("Default/cleared", Theme.Button.In(Theme.Lime)) { Anchor = At.UpperRight, Position = new(-20, 16) };
    readonly Label txtStory = new("", Theme.RowTitle.Sized(23)) { Stretch = Stretch.Width, Height = 140, Lines = 4, Align = At.Middle, Margin = new(20, 0) };

    public ItemWorld(float width = 532, float pictureHeight = 304) : base(nameof(ItemWorld))
    {
        Width = width;
        // The picture lies 4 inside this shape, which leaves a plum edge around it.
        var outline = new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = 23, Color = Theme.Plum };
        var picture = new UiNode { Stretch = Stretch.Width, Height = pictureHeight, Content = [outline, worldAnim] };
        Compose(new Column { Stretch = Stretch.Width, Content = [picture, txtStory] }, txtName, txtCleared);
    }

    public DBWorldConfig? m_WorldConfig { get; private set; }

    /// <summary>"3. Dusk"</summary>
    public static string NameOf(DBWorldConfig world) => $"{world.index}. {LanguageUtils.GetLocalizeString($"WORLD_{world.index}", $"WORLD_{world.index}", LanguageCategory.Home)}";

    public void SetWorld(DBWorldConfig world)
    {
        SetWorldAndName(world);
        // Must follow SetWorldAndName, which hides the mark. Worlds of another type than Story
        // never show it, whatever their progress.
        txtCleared.Active = world.type == DBWorldConfig.Story && UserData.IsWorldComplete(world.index);
        ShowStory(true);
    }

    public void SetWorldAndName(DBWorldConfig world)
    {
        SetWorldAnimOnly(world);
        (txtName.Active, txtName.Text) = (true, NameOf(world));
    }

    public void SetWorldAnimOnly(DBWorldConfig world)
    {
        m_WorldConfig = world;
        worldAnim.DestroyChildren();
        worldAnim.Add(new Cutout("Images/World/" + world.name_code) { Stretch = Stretch.Both, Radius = 20 });
        // The text is filled in although the label is hidden below, so ShowStory(true) alone is
        // enough to show it later.
        txtStory.Text = LanguageUtils.GetLocalizeString($"story_chap_{world.index}", "", LanguageCategory.ChapStory);
        txtName.Active = txtCleared.Active = txtStory.Active = false;
    }

    /// <summary>
    /// Replaces the world's own story until the next world is set.
    /// </summary>
    public void TellStory(string text) => (txtStory.Active, txtStory.Text) = (true, text);

    public void ShowStory(bool isShown) => txtStory.Active = isShown;
}
