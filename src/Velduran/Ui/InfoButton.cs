/*
 * Shows a sign of 50 by 50 with a wider Reach of 78 by 74; on press and release only the picture
 * moves, not the touch area.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The small round "i": more about what it stands on.</summary>
sealed class InfoButton : TouchArea
{
    readonly Image look = new("ui/btn_info") { Stretch = Stretch.Both };

    public InfoButton(string name) : base(name)
    {
        (Size, Reach) = (new(50), new(78, 74));
        Compose(look);
    }

    protected override bool LightsUp => true;

    protected override void Pressed(Vector2 point) => look.GiveWay();

    protected override void Released() => look.SpringBack();
}
