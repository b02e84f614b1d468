using Velduran.Engine;

namespace Velduran;

/// <summary>The number of a level on a shield that is gold once it is reached.</summary>
sealed class LevelBadge : UiNode
{
    readonly Image shield = new("ui/level_pending") { Stretch = Stretch.Both };
    readonly Label number;

    public LevelBadge(float size)
    {
        Size = new(size, size * 82 / 80);
        Compose(shield, number = new("", Theme.Title.Sized(size * 0.36f)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(size * 0.2f, 0, size * 0.2f, 4) });
    }

    public void Show(int level, bool isReached)
    {
        shield.Show(isReached ? "ui/level_reached" : "ui/level_pending");
        number.Write($"{level}");
    }
}
