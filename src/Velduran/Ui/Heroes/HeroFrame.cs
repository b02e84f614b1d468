using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A card with the frame of its rarity: heroes, and rewards that are shown one by one. What is put into it stands in
/// the middle of its window; a text stands on the plate below.
/// </summary>
class HeroFrame : TouchArea
{
    const float NaturalWidth = 150, NaturalHeight = 190;

    readonly Image frame, letter;
    readonly UiNode window;
    readonly Label plate;

    public HeroFrame() : this(NaturalWidth) { }

    public HeroFrame(float width, int rarity = 0)
    {
        float scale = width / NaturalWidth;
        Size = new(width, NaturalHeight * scale);
        frame = new(Rarity.Frame(rarity)) { Stretch = Stretch.Both };
        letter = new(Rarity.Letter(rarity)) { Height = 44 * scale, Position = new(-6 * scale, -4 * scale), Active = false };
        window = new() { Position = new(14 * scale, 26 * scale), Size = new(122 * scale, 121 * scale), Align = At.Middle };
        plate = new("", Theme.Amount.Sized(18 * scale + 2)) { Position = new(14 * scale, 148 * scale), Size = new(122 * scale, 30 * scale), Padding = new(5, 0), Align = At.Middle };
        Compose(frame, window, plate, letter);
    }

    public void ShowRarity(int frame, int letter)
    {
        this.frame.Show(Rarity.Frame(frame));
        this.letter.Show(Rarity.Letter(letter));
    }

    public bool ShowsLetter { set => letter.Active = value; }

    protected Image Letter => letter;

    protected override bool LightsUp => OnClick != null;

    protected override Node Inside => window;

    public void Write(ref DefaultInterpolatedStringHandler text) => plate.Write(ref text);
}
