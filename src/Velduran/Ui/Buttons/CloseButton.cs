using Velduran.Engine;

namespace Velduran;

/// <summary>The red cross; also the back key.</summary>
sealed class CloseButton : Pressable
{
    public CloseButton() : base("btnClose")
    {
        (Size, IsBack) = (new(72, 76), true);
        Compose(Look);
    }

    protected override Image Look { get; } = new("ui/btn_close") { Stretch = Stretch.Both };
}
