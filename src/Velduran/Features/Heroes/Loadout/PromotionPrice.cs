/*
 * Writes both parts of the price from the player's record and styles each by whether it is
 * covered.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The crests and the gold of a promotion; what the player lacks is red.</summary>
sealed class PromotionPrice : Row
{
    readonly IconText crests = NewPrice("hero_upgrade"), gold = NewPrice("gold");

    public PromotionPrice() : base(gap: 12) => Compose(crests, gold);

    public void Show(HeroEvolveStatus status)
    {
        DBGameData? record = DBHelper.GetGameData();
        int held = record?.data?.hero_upgrade ?? 0;
        // Held against needed: 40 of 100 reads "40/100" and is not covered; exactly 100 is.
        Write(crests, $"{Readable.Number(held)}/{status.need_evolve_material}", held >= status.need_evolve_material);
        // Without a record the comparison with null is false, so the gold counts as not covered.
        Write(gold, Readable.Price(status.need_gold), record?.gold >= status.need_gold);
    }

    static IconText NewPrice(string currency) => new("icons/currency/" + currency, "", Theme.Amount.Sized(18), iconSize: 26);

    static void Write(IconText price, string text, bool isCovered) =>
        (price.Text, price.Label.Style) = (text, price.Label.Style.AsPrice(isCovered));
}
