using Velduran.Engine;

namespace Velduran;

/// <summary>The small round "i": more about what it stands on.</summary>
sealed class InfoButton : Pressable
{
    public InfoButton(string name) : base(name)
    {
        (Size, Reach) = (new(50), new(78, 74));
        Compose(Look);
    }

    protected override Image Look { get; } = new("ui/btn_info") { Stretch = Stretch.Both };
}
