using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The experience of a run: it blinks at every gain, and runs through the rainbow while it is full, also in a pause.</summary>
sealed class EXPBar() : FillBar(Style.Blue)
{
    const float BlinkSeconds = 0.2f, SecondsAColor = 0.1f;

    /// <summary>White in the rainbow, as all drawings around it are gentle.</summary>
    const float Milk = 0.35f;

    static readonly Color[] rainbow =
    [
        new(255, 255, 0), new(255, 170, 0), new(255, 85, 0), new(255, 0, 0), new(255, 0, 85), new(255, 0, 170),
        new(255, 0, 255), new(170, 0, 255), new(85, 0, 255), new(0, 0, 255), new(0, 85, 255), new(0, 170, 255),
        new(0, 255, 255), new(0, 255, 170), new(0, 255, 85), new(0, 255, 0), new(75, 255, 0), new(170, 255, 0),
        new(170, 255, 0), // a breath before the next round
    ];

    float age = BlinkSeconds;

    public void SetValue(float value) => (Part, age) = (value, 0);

    protected override void Animate()
    {
        if (Part < 1 && age >= BlinkSeconds) return;
        age += Clock.RealDelta;
        if (Part == 1) setFillColor(ColorLerp());
        else if (age < BlinkSeconds) setFillColor(Blink());
        else Fill = Style.Blue;
    }

    Color Blink() => Color.Lerp(Color.White, Theme.SkyBlue, Math.Abs(2 * age / BlinkSeconds - 1));

    Color ColorLerp()
    {
        float at = age / SecondsAColor;
        Color pure = Color.Lerp(rainbow[(int)at % rainbow.Length], rainbow[((int)at + 1) % rainbow.Length], at % 1);
        return Color.Lerp(pure, Color.White, Milk);
    }
}
