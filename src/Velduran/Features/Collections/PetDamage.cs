/*
 * Adds up the attack ratios of the worn pets and writes the sum as a percentage, at once when
 * enabled and counting up or down when the collection reports a change while it is visible.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How much of the hero's attack the pets on the meadow add together; it counts up when one joins them.</summary>
sealed class PetDamage : Panel
{
    const float CountSeconds = 0.4f;

    readonly Label text = new("", Theme.Warm.Sized(19));
    /// <summary>
    /// The sum last aimed at, which may be ahead of the number on screen during a count.
    /// </summary>
    double shown;

    public PetDamage() : base("ui/panel_tooltip")
    {
        (Height, Padding, Blocks) = (42, new(18, 0, 20, 4), false);
        Compose(new Row(gap: 10) { Stretch = Stretch.Height, Content = [new Image("icons/stats/PetDmg") { Size = new(30) }, text] });
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, () =>
    {
        if (IsAwake) CountTo(Sum());
    });

    protected override void Enabled() => Write(shown = Sum());

    /// <summary>
    /// A pet that cannot be loaded adds 0.
    /// </summary>
    static double Sum() => ItemCollection.Pets.Worn.Values.Sum(static namecode => DBHelper.GetPetModelByNamecode(namecode)?.m_AtkRatio ?? 0);

    void CountTo(double sum)
    {
        double from = shown;
        if (from == sum) return;
        shown = sum;
        // Ends a running count first, or two would write to the same label in turn.
        this.StopMotions();
        // The part runs from 0 to 1: from 0.2 to 0.3, halfway writes 0.25 as "+25%".
        this.Begin().Count(0, 1, CountSeconds, part => Write(from + (sum - from) * part)).InRealTime();
    }

    void Write(double ratio) => text.Text = $"{LanguageUtils.GetLocalizeShort("pet_damage", LanguageCategory.Loadout)} {ItemEffect.WriteShare(ratio)}";
}
