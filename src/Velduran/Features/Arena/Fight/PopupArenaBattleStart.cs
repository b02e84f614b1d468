/*
 * Slides two flags in from opposite sides and stamps the versus sign when half the flight is over.
 * FlyIn stops and resets its flag first, so Show can be called again during a flight.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The sign before a fight: two flags fly in, and the swords come down between them. It takes no touch.</summary>
sealed class PopupArenaBattleStart : SingletonPopup<PopupArenaBattleStart>
{
    const float FlySeconds = 0.25f, Apart = 116;

    readonly TeamFlag player1 = new(PlayTeam.Team_A, withFace: true) { Width = 380, Anchor = At.Left };
    readonly TeamFlag player2 = new(PlayTeam.Team_B, withFace: true) { Width = 380, Anchor = At.Right };
    readonly Versus versus = new() { Anchor = At.Middle };

    protected internal override bool isPopupCount => false;

    public void Show(ArenaPlayerData player, ArenaPlayerData opponent)
    {
        Show();
        FlyIn(player1, player, from: -1);
        FlyIn(player2, opponent, from: 1);
        versus.Stamp(delay: FlySeconds / 2);
    }

    /// <summary>
    /// Left empty so that the sign comes up without the usual popup sound.
    /// </summary>
    protected override void PlayPopupSound() { }

    protected override UiNode Build() => new()
    {
        Size = new(Canvas.Reference.X, 340), Anchor = At.Middle, Position = new(0, -230), Content = [player1, player2, versus],
    };

    static void FlyIn(TeamFlag flag, ArenaPlayerData side, int from)
    {
        flag.Show(side);
        flag.StopMotions();
        // One sign gives side and height: -1 starts a canvas width to the left and 116 up, 1 as
        // far to the right and 116 down. The flight then changes x alone.
        flag.Position = new(from * Canvas.Reference.X, from * Apart);
        flag.MoveTo(new Vector2(0, from * Apart), FlySeconds).InRealTime();
    }
}
