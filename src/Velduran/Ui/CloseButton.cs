/*
 * A press shrinks and tints only the picture inside, not the touch area itself, and release
 * springs it back; the back key runs Click and reports true.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The red cross; also the back key.</summary>
sealed class CloseButton : TouchArea
{
    readonly Image look = new("ui/btn_close") { Stretch = Stretch.Both };

    public CloseButton() : base("btnClose")
    {
        Size = new(72, 76);
        Compose(look);
    }

    protected override bool LightsUp => true;

    protected override void Pressed(Vector2 point) => look.GiveWay();

    protected override void Released() => look.SpringBack();

    protected override bool BackPressed()
    {
        Click();
        return true;
    }
}
