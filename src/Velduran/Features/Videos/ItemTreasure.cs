/*
 * Runs a strip of 21 cells behind a clipped window. ShowUnknown rests it on the last cell, a
 * riddle; AnimSpin then puts the found treasure in cell 0, random ones in between, and turns from
 * cell 20 back to 0. Stop plays the ending, and onSpinEnd follows 0.8 seconds later. Both ways
 * place the strip through TurnTo, which uses inWindow to know when another cell has arrived.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A reel behind a window: treasures run past, and it stops at the one that was found.</summary>
sealed class ItemTreasure : UiNode
{
    const int NumberFakeImage = 20;
    const float Opening = 150, CellSize = 116, SpinSpeed = 7.5f, Overshoot = 0.25f;

    readonly UiNode itemHolder = new() { Size = new(Opening, Opening * (NumberFakeImage + 1)), IsTouchable = false };
    readonly ItemReward[] cells = new ItemReward[NumberFakeImage + 1];
    int inWindow;

    public ItemTreasure()
    {
        Size = new(260, 250);
        for (int i = 0; i < cells.Length; i++) itemHolder.Add(cells[i] = new(CellSize) { Position = new((Opening - CellSize) / 2, (Opening - CellSize) / 2 - 3 + i * Opening) });
        Compose(
            new Area(Theme.Cream) { Position = new(53, 48), Size = new(Opening + 4) },
            new UiNode { Position = new(55, 50), Size = new(Opening), Clips = true, Content = [itemHolder] },
            new Image("rewards/reel_window") { Stretch = Stretch.Both });
    }

    /// <summary>It stands still at a riddle.</summary>
    public void ShowUnknown()
    {
        itemHolder.StopMotions();
        cells[^1].ShowItemOnly("rewards/riddle", (int)ItemRarity.Epic);
        // Set before TurnTo, which then sees no change of cell and plays no peg sound.
        inWindow = NumberFakeImage;
        TurnTo(NumberFakeImage);
    }

    public void AnimSpin(OfferData found, Action onSpinEnd)
    {
        for (int i = 0; i < NumberFakeImage; i++) OfferMgr.ShowOneItem(i == 0 ? found : TreasureUtils.GetRandomTreasure(), cells[i]);
        itemHolder.Begin().Count(0, 1, NumberFakeImage / SpinSpeed, time => TurnTo(NumberFakeImage * (1 - Swing(time))), Ease.Linear)
            .Then.Call(Stop).Wait(0.8f).Call(onSpinEnd).InRealTime();
    }

    /// <summary>It winds up a little, runs, and swings just past its place.</summary>
    static float Swing(float time)
    {
        // The second half mirrors the first, and they meet at 0.5. At time 0.05 half is 0.1 and
        // way is -0.000625, so the reel stands at 20.0125, a little behind its start; at 0.95 it
        // is as far past cell 0.
        float half = 2 * Math.Min(time, 1 - time), way = half * half * ((Overshoot + 1) * half - Overshoot) / 2;
        return time < 0.5f ? way : 1 - way;
    }

    void TurnTo(float place)
    {
        itemHolder.Position = new(0, -place * Opening);
        // Only cells less than one place away can be seen: at 7.4 these are 7 and 8.
        for (int i = 0; i < cells.Length; i++) cells[i].Active = Math.Abs(i - place) < 1;
        if ((int)MathF.Round(place) == inWindow) return;
        inWindow = (int)MathF.Round(place);
        SoundConfig.getInstance().PlaySoundWheelPeg();
    }

    void Stop()
    {
        SoundConfig.getInstance().PlaySoundWheelStop();
        cells[0].ScaleTo(1.25f, 0.1f).Then.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
    }
}
