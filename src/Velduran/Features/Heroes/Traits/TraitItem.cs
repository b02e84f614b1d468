/*
 * Draws a trait slot, either filled with rank, icon and text or empty with a short note. SetTrait
 * puts it in its final state at once, and SetTraitWithFlipAnim gets there by a flip; both go
 * through the private Show, which stores the model and switches between the two looks. The lock is
 * separate: SetLock changes the pictures and the colour of the number but keeps no flag, so the
 * caller has to remember the state.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A trait on its plate: rank, sign and what it raises. The plate of a locked one is golden.</summary>
sealed class TraitItem : TouchArea
{
    const float FlipSeconds = 0.24f, SparkFlight = 74;
    const int Sparks = 6;

    readonly Image imgBg = new("traits/plate") { Stretch = Stretch.Both };
    readonly Image imgRank = new("ranks/F") { Size = new(98, 70), Anchor = At.Left, Position = new(15, -2) };
    readonly Image icon = new("icons/traits/ATK") { Size = new(64), Anchor = At.Left, Position = new(120, -2) };
    readonly Image imgLock = new("traits/lock_open") { Size = new(52, 56), Anchor = At.Right, Position = new(-26, -2) };
    readonly Label txtDesc = new("", Theme.Warm.Sized(19)) { Stretch = Stretch.Width, Height = 26 };
    readonly Label txtValue = new("", Theme.Title.Sized(27)) { Stretch = Stretch.Width, Height = 32 };
    readonly Label panelEmpty = new("Trait/empty", Theme.Warm.Sized(22)) { Anchor = At.Middle, Position = new(40, -2), Alpha = 0.6f };
    /// <summary>
    /// The plate holds all that turns in a flip, and filled what an empty slot hides.
    /// </summary>
    readonly UiNode plate, filled;
    TraitModel? model;

    public TraitItem()
    {
        (Stretch, Height) = (Stretch.Width, 96);
        var words = new Column { Stretch = Stretch.Both, Align = At.Left, Padding = new(194, 0, 84, 4), Content = [txtDesc, txtValue] };
        filled = new() { Stretch = Stretch.Both, Content = [icon, words, imgLock, imgRank] };
        Compose(plate = new() { Stretch = Stretch.Both, Content = [imgBg, panelEmpty, filled] });
    }

    public bool HasLock { init => imgLock.Active = value; }

    public UiNode Rank => imgRank;

    /// <summary>
    /// An empty slot does not light up, even with a click handler.
    /// </summary>
    protected override bool LightsUp => OnClick != null && model != null;

    /// <param name="trait">None for an empty slot.</param>
    public void SetTrait(TraitModel? trait, bool is_lock = false)
    {
        // A flip cut short would leave the plate squeezed, and its later steps could still put
        // their own trait on it, so it is stopped and the scale reset before the new trait is
        // shown.
        plate.StopMotions();
        plate.Scale = Vector2.One;
        Show(trait);
        SetLock(is_lock);
    }

    /// <summary>The old trait turns away, and the new one is on its back.</summary>
    public void SetTraitWithFlipAnim(TraitModel trait, Action onDone) =>
        plate.Begin().ScaleTo(new Vector2(0.02f, 1), FlipSeconds / 2, Ease.InQuad).Then.Call(() => Show(trait))
            .ScaleTo(1, FlipSeconds / 2).Then.Call(onDone).InRealTime();

    public void SetLock(bool is_lock)
    {
        imgBg.Show(is_lock ? "traits/plate_locked" : "traits/plate");
        imgLock.Show(is_lock ? "ui/lock" : "traits/lock_open");
        txtValue.Style = txtValue.Style.In(is_lock ? Theme.Gold : Color.White);
    }

    public void RattleLock() => imgLock.Swell(1.3f);

    /// <summary>A fine rank has come up.</summary>
    public void Celebrate()
    {
        imgRank.Swell(1.3f);
        for (int number = 0; number < Sparks; number++)
        {
            var spark = new Image("effects/twinkle") { Size = new(36), Position = new(46, 28), Color = Theme.Gold };
            Compose(spark);
            // The half step turns the ring, so the six sparks fly at 30, 90, 150, 210, 270 and 330
            // degrees, and none goes straight sideways.
            Vector2 way = Vector2.Rotate(new(SparkFlight, 0), MathF.Tau * (number + 0.5f) / Sparks);
            // A spark removes itself at the end, or they would pile up with every celebration.
            spark.MoveTo(spark.Position + way, 0.45f).FadeTo(0, 0.45f, Ease.InQuad).Then.Call(spark.Destroy).InRealTime();
        }
    }

    void Show(TraitModel? trait)
    {
        (model, filled.Active, panelEmpty.Active) = (trait, trait != null, trait == null);
        // For an empty slot the old pictures and texts stay as they are, hidden along with filled.
        if (trait == null) return;
        imgRank.Show($"ranks/{trait.rank}");
        icon.Show($"icons/traits/{trait.type}");
        // The sentence breaks before its number, which is written large.
        string sentence = LanguageUtils.GetLocalizeShort($"trait_desc_{trait.type}", LanguageCategory.Default);
        // In "Raises attack by {0}%" the mark stands at 17, so "Raises attack by" goes above and,
        // for a value of 0.15, "15%" below. A sentence without the mark gives -1, which becomes 0
        // and puts it all in the large label. The value goes through decimal because the cast to
        // int cuts off: as a double, 0.29 * 100 falls just short of 29 and would show 28.
        int number = Math.Max(0, sentence.IndexOf("{0}", StringComparison.Ordinal));
        (txtDesc.Text, txtValue.Text) = (sentence[..number].TrimEnd(), string.Format(sentence[number..], (int)((decimal)trait.value * 100)));
    }
}
