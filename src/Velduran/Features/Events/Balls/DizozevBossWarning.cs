/*
 * Announces a boss with a coloured band and its figure, which cross the screen in opposite
 * directions. Show fills in the name, a voice line and a freshly made figure, then starts both
 * sweeps and a timer that hides the whole node. The node is reused for every boss, so the old
 * figure and any leftover motion are cleared first.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The boss sweeps across the screen and has its say.</summary>
sealed class DizozevBossWarning : UiNode
{
    /// <summary>
    /// Has to outlast the sweep, which takes 0.2 + 2.3 + 0.4 = 2.9 s; a shorter time would cut off
    /// the exit.
    /// </summary>
    public const float Seconds = 3;

    const float ComeSeconds = 0.2f, StaySeconds = 2.3f, GoSeconds = 0.4f, BossHeight = 270, BossWidth = 290, Far = 900;
    const int VoiceLines = 5;

    readonly Label txtBossName = new("", Theme.Title.Sized(40).In(Theme.Gold)) { Size = new(316, 56), Position = new(308, 50), Align = At.Middle };
    readonly Label txtVoiceLine = new("", Theme.Title.Sized(22)) { Size = new(316, 80), Position = new(308, 108), Lines = 2, Align = At.Middle };
    readonly Scenery bossAnimHolder = new(pointsPerUnit: 100) { Size = new(320, 222), Clips = false };
    readonly UiNode warningBackground;

    public DizozevBossWarning()
    {
        warningBackground = new() { Size = new(640, 240), Content = [new Image("fair/balls/boss_band"), txtBossName, txtVoiceLine] };
        (Size, Active) = (new(640, 240), false);
        Compose(warningBackground, bossAnimHolder);
    }

    /// <summary>Goes by itself, in game time like the round that waits for it.</summary>
    public void Show(DBDizozevEnemy boss)
    {
        txtBossName.Text = LanguageUtils.GetLocalizeShort(boss.name_code, LanguageCategory.Enemy);
        txtVoiceLine.Text = $"MiniEvent/dizozev_boss_voice_line_{Dice.Below(VoiceLines)}";
        var bossAnim = new FighterLooks(boss.name_code) { HasShadow = false };
        // The smaller scale wins, so the figure fits both limits: one 3 high and 2 wide allows 90
        // by height and 145 by width, and gets 90.
        bossAnimHolder.PointsPerUnit = Math.Min(BossHeight / bossAnim.Height, BossWidth / bossAnim.Width);
        // The figure of an earlier boss would otherwise stand on the floor beside the new one.
        bossAnimHolder.Floor.DestroyChildren();
        bossAnimHolder.Floor.Add(bossAnim);
        bossAnim.Pose(enters: false);

        Active = true;
        Sweep(warningBackground, from: Far);
        Sweep(bossAnimHolder, from: -Far);
        StartAfter(Seconds, () => Active = false);
        SoundConfig.getInstance().PlaySoundBossWave();
    }

    static void Sweep(UiNode part, float from)
    {
        // Motions still under way would pull the part from its new starting place. It then goes
        // from one side to the middle, waits, and leaves on the other: 900, 0, -900 for the band,
        // the reverse for the boss.
        part.StopMotions();
        part.Position = new(from, 0);
        part.MoveTo(Vector2.Zero, ComeSeconds).Then.Wait(StaySeconds).Then.MoveTo(new(-from, 0), GoSeconds, Ease.InQuad);
    }
}
