using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>The pair that one run against the Ember Lord is earning: every wave's spin adds a bonus or a grade.</summary>
sealed class GlovesInTheMaking(int dungeonLevel, ChallengeBalrogBonusModel milestone)
{
    const ItemRarity max_glove_rarity = ItemRarity.Mythic;

    readonly List<GloveBonusModel> won = [];

    public int Level { get; } = dungeonLevel + milestone.bonus_level;

    public ItemRarity Grade { get; private set; } = (ItemRarity)Math.Min(milestone.bonus_grade, (int)max_glove_rarity);

    /// <summary>In the order in which they were won.</summary>
    public IReadOnlyList<GloveBonusModel> Bonuses => won;

    /// <summary>Different bonuses, all equally likely, for so many fields; fewer where there are no more.</summary>
    public List<GloveBonusModel> GetRandomBonus(int fields)
    {
        List<GloveBonusModel> pool = GlovesUtils.GetAllGloveBonusModelByLevel(Level).FindAll(bonus => !bonus.RaisesGrade || Grade < max_glove_rarity);
        Dice.Shuffle(CollectionsMarshal.AsSpan(pool));
        return [.. pool.Take(fields)];
    }

    public void Take(GloveBonusModel bonus)
    {
        if (bonus.RaisesGrade) Grade++;
        else won.Add(bonus);
    }

    public OfferData ToOffer() => new()
    {
        gloves = [new() { level = Level, rarity = Grade, list_bonus = won.ConvertAll(static bonus => (bonus.stat, bonus.value)) }],
    };
}
