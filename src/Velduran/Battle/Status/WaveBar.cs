/*
 * Draws a filling road with one numbered station per wave. Show sets the number of waves, rebuilds
 * the stations and places the fill at the current one; Walk then moves only the fill, so Show has
 * to come first. Both take their positions from PlaceOf, which keeps the fill's end on the
 * stations' centres.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The waves of a chapter as stations on a road, which the hero walks along with every kill.</summary>
sealed class WaveBar : UiNode
{
    const float Length = 412, FirstStation = 12, Middle = 13;

    readonly FillBar road = new(Style.Yellow) { Stretch = Stretch.Both };
    readonly UiNode stations = new() { Stretch = Stretch.Both };
    int count;

    public WaveBar()
    {
        Size = new(Length, 2 * Middle);
        Compose(road, stations);
    }

    /// <param name="waves">All of them.</param>
    /// <param name="current">The one under way, from 0.</param>
    public void Show(int waves, int current)
    {
        // Must be set before the stations are filled, because PlaceOf spaces them by it.
        count = waves;
        stations.Fill(Enumerable.Range(0, waves), (Station station, int wave) => station.Show(wave, current, PlaceOf(wave)));
        Walk(current, 0);
    }

    /// <param name="part">Of the way from this station to the next.</param>
    public void Walk(int wave, float part)
    {
        // Held at the last station: with 5 waves, wave 4 and part 0.5 give 4, not 4.5, so the fill
        // ends at 400 of 412.
        float place = PlaceOf(Math.Min(wave + part, count - 1)) / Length;
        road.StopMotions();
        // Only a step forward glides; a step back, or one while the bar is not awake, is set at
        // once.
        if (road.IsAwake && place > road.Part) road.GlideTo(place);
        else road.Part = place;
    }

    /// <summary>
    /// With 5 waves, wave 2 lies at 12 + 2/4 * 388 = 206, the middle. A single wave stays at 12,
    /// which also avoids dividing by zero.
    /// </summary>
    float PlaceOf(float wave) => FirstStation + (count > 1 ? wave / (count - 1) : 0) * (Length - 2 * FirstStation);

    sealed class Station : UiNode
    {
        const float Rim = 3.5f;

        static readonly Color
            passed = new(0xff, 0xcf, 0x4a), here = new(0xff, 0xf3, 0xd4), ahead = new(0x4a, 0x35, 0x69), aheadText = new(0xcf, 0xbd, 0xec);

        readonly Cutout rim = new((Picture?)null) { Stretch = Stretch.Both, Color = Theme.Plum };
        readonly Cutout disc = new((Picture?)null) { Stretch = Stretch.Both, Margin = Rim };
        readonly Label number = new("", Theme.RowTitle.Sized(17)) { Stretch = Stretch.Both, Align = At.Middle };
        readonly Image check = new("ui/check") { Size = new(22), Anchor = At.Middle };

        public Station() => Compose(rim, disc, number, check);

        public void Show(int wave, int current, float place)
        {
            // The current station is larger; subtracting the radius from the position keeps it
            // centred on the road.
            float radius = wave == current ? 19 : 16;
            (Size, Position) = (new(2 * radius), new(place - radius, Middle - radius));
            (rim.Radius, disc.Radius) = (radius, radius);
            disc.Color = wave < current ? passed : wave == current ? here : ahead;
            check.Active = wave < current;
            number.Active = !check.Active;
            number.Write($"{wave + 1}");
            number.Style = number.Style.In(wave == current ? Theme.Brown : aheadText);
        }
    }
}
