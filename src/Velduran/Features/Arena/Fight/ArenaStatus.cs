/*
 * Reads the ArenaController every frame and turns its state into the bar, the digits and the two
 * buttons. The bar follows the share of time left smoothly, while ShowTime runs when the whole
 * second changes. Restart goes straight to the controller's ResetBattle; the way home is supplied
 * by the owner through OnHome.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What lies over the fight: who stands against whom, the clock, and two buttons until it is decided.</summary>
sealed class ArenaStatus : UiNode
{
    const int HurryFrom = 5;

    static readonly TextStyle digits = Theme.Title.Sized(25);

    readonly ArenaController arena;
    readonly Image clock = new("ui/clock") { Size = new(54), Anchor = At.Top, Position = new(0, 14) };
    readonly Label txtTimer = new("", digits) { Size = new(100, 34), Anchor = At.Top, Position = new(0, 70), Align = At.Middle };
    readonly FillBar timeFillbar = new(Style.Yellow) { Size = new(400, 28), Anchor = At.Top, Position = new(0, 169) };
    readonly Button btnHome, btnRestart;
    /// <summary>
    /// Starts at -1, which no running clock shows, so the first frame writes the digits.
    /// </summary>
    int secondsShown = -1;

    public ArenaStatus(ArenaController arena)
    {
        (this.arena, Stretch) = (arena, Stretch.Both);
        btnHome = new("btnHome", Style.Sand, "Arena/home") { Size = new(170, 76), Anchor = At.LowerLeft, Position = new(16, -16), IsBack = true };
        btnRestart = new("btnRestart", Style.Blue, "Arena/restart") { Size = new(170, 76), Anchor = At.LowerRight, Position = new(-16, -16), OnClick = arena.ResetBattle };
        Compose(
            new Area(Theme.DeepBlue * 0.8f, Color.Transparent) { Stretch = Stretch.Width, Height = 260 },
            new UiNode
            {
                Size = new(Canvas.Reference.X, 200), Anchor = At.Top,
                Content =
                [
                    new ArenaPlayerGameplayInfo(arena.m_PlayerData1, arena.m_Player1) { Anchor = At.UpperLeft },
                    new ArenaPlayerGameplayInfo(arena.m_PlayerData2, arena.m_Player2) { Anchor = At.UpperRight },
                    clock, txtTimer, timeFillbar,
                ],
            },
            btnHome, btnRestart);
    }

    /// <summary>
    /// Can be set in the object initializer, which runs after the constructor has made btnHome.
    /// </summary>
    public Action OnHome { init => btnHome.OnClick = value; }

    protected override void EveryFrame()
    {
        btnHome.Active = btnRestart.Active = !arena.END_GAME;
        timeFillbar.Part = arena.m_CurrentBattleTime / arena.m_BattleTime;
        // The cast cuts the fraction: 4.9 and 4.1 both give 4. The swelling and the tick in
        // ShowTime thus come once a second, not once a frame.
        if ((int)arena.m_CurrentBattleTime != secondsShown) ShowTime(secondsShown = (int)arena.m_CurrentBattleTime);
    }

    void ShowTime(int seconds)
    {
        // The hurry starts when the digits turn from 5 to 4. Style and fill are set in both cases,
        // so they go back to normal when a restart refills the clock.
        bool isLate = seconds < HurryFrom;
        txtTimer.Text = MyUtils.ConvertSecondsToTime(seconds);
        (txtTimer.Style, timeFillbar.Fill) = isLate ? (digits.In(Theme.Red), Style.Red) : (digits, Style.Yellow);
        if (!isLate) return;
        clock.Swell(1.25f);
        SoundConfig.getInstance().PlaySoundCountdownSeconds();
    }
}
