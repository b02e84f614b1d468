/*
 * Shows the running count of hits on a star, recoloured and bounced by SetCombo and faded out by
 * ResetCombo. The node starts with Alpha 0, so nothing shows before the first count. Celebrate
 * adds a spin, a sound and confetti when the count is a multiple of HitsARank.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Counts the hits of a volley on a star that takes the colour of the next rarity every twenty.</summary>
sealed class DizozevCombo : UiNode
{
    const int HitsARank = 20, HighestRank = 6;

    readonly Image comboAnim = new("fair/balls/combo_burst") { Anchor = At.Middle };
    readonly Label txtCombo = new("", Theme.Title.Sized(46)) { Size = new(104, 58), Anchor = At.Middle, Position = new(0, -10), Align = At.Middle, Rotation = 6 };

    public DizozevCombo()
    {
        (Size, Alpha) = (new(150, 120), 0);
        Compose(comboAnim, txtCombo, new Label("MiniEvent/dizozev_combo", Theme.ButtonSmall) { Anchor = At.Middle, Position = new(3, 28), Rotation = 6 });
    }

    /// <summary>
    /// Stopping motions first keeps a fade begun by ResetCombo from hiding the new count. The
    /// colour's rank is 1 plus the full twenties, at most 6: 19 hits give 1, 20 give 2, and from
    /// 100 on it stays 6.
    /// </summary>
    public void SetCombo(int combo)
    {
        this.StopMotions();
        (Alpha, comboAnim.Color) = (1, Rarity.Color(Math.Min(1 + combo / HitsARank, HighestRank)));
        txtCombo.Write($"{combo}");
        txtCombo.StopMotions();
        txtCombo.Scale = new(1.5f);
        txtCombo.ScaleTo(1, 0.1f);
        if (combo % HitsARank == 0) Celebrate();
    }

    public void ResetCombo() => this.FadeTo(0, 0.5f);

    void Celebrate()
    {
        comboAnim.StopMotions();
        (comboAnim.Rotation, comboAnim.Scale) = (180, new(1.5f));
        comboAnim.TurnTo(0, 0.45f, Ease.OutCubic).ScaleTo(1, 0.45f, Ease.OutBack);
        SoundConfig.getInstance().PlaySoundBallCombo();
        // The confetti flies in the world, not in the interface, so the star's middle is carried
        // back through the inverse of the camera's mapping.
        Vector2 inWorld = Stage.World.Camera!.ToWindow(Stage.Interface.Window).Inverse().Apply(Place.Apply(Size / 2));
        GamePrefabManager.getInstance().Burst(Confetti.Sprays, inWorld, size: 0.7f, direction: -15);
    }
}
