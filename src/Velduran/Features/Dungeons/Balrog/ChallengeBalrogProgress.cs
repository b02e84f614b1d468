using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The ten waves of a march as marks on a line: passed, burning now, or still ahead.</summary>
sealed class ChallengeBalrogProgress : UiNode
{
    public const int Waves = 10;

    const float Big = 46, Small = 32;

    readonly FillBar activeBar = new(Style.Yellow) { Height = 22, Anchor = At.Middle };
    readonly Image[] marks = new Image[Waves];
    readonly Image flame = new("wheel/wave_now") { Anchor = At.Middle };
    readonly float every;

    /// <param name="every">From one mark to the next.</param>
    public ChallengeBalrogProgress(float every = 58)
    {
        this.every = every;
        activeBar.Width = every * (Waves - 1);
        Size = new(every * (Waves - 1) + Big, 72);
        for (int wave = 0; wave < Waves; wave++) marks[wave] = new("wheel/wave_ahead") { Size = new(IsBig(wave) ? Big : Small), Anchor = At.Middle, Position = PlaceOf(wave) };
        Compose([activeBar, .. marks[..^1], flame, marks[^1]]);
    }

    /// <param name="cur_wave">From 0; beyond the last when the Ember Lord has fallen.</param>
    public void SetUI(int cur_wave)
    {
        activeBar.Part = cur_wave / (Waves - 1f);
        foreach ((int wave, Image mark) in marks.Index())
            mark.Show(wave < cur_wave ? "wheel/wave_passed" : wave == Waves - 1 ? "icons/features/balrog" : "wheel/wave_ahead");

        // The ball of the flame lies below the middle of its picture.
        float size = IsBig(cur_wave) ? 1.1f : 0.85f;
        flame.Active = cur_wave < Waves;
        (flame.Size, flame.Position) = (flame.Picture.Size * size, PlaceOf(cur_wave) - new Vector2(0, 14 * size));
    }

    protected override void EveryFrame() => flame.Scale = new(1 + 0.04f * (float)Math.Sin(Clock.RealNow * 6));

    static bool IsBig(int wave) => wave == 0 || (wave + 1) % 5 == 0;

    Vector2 PlaceOf(int wave) => new(every * (wave - (Waves - 1) / 2f), 0);
}
