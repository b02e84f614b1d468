namespace Velduran.Balance;

/// <summary>Summons what the quest asks for; otherwise what was summoned least, as long as the next such quest can still be paid.</summary>
sealed class Summoning() : Habit(GameFeature.Summon, Turn.Spend)
{
    const int Items = 11;

    static int Price => GameConfigManager.CF_PRICE_SUMMON_11;

    public override bool Look(Visit visit) => Repeat(() =>
    {
        if (Choose() is not { } type || SummonUtils.Summon(type, Items, Price).success == 0) return false;
        visit.Diary.Used(SummonUtils.FeatureOf(type));
        return true;
    });

    static SummonType? Choose()
    {
        if (OpenQuest is { } quest && QuestQueueUtils.GetFeature(quest) is { } feature && SummonUtils.KindOf(feature) is { } asked && SummonUtils.IsUnlocked(asked))
            return asked;
        if (Record.ruby < 2 * Price || !SummonUtils.ForRubies.All(SummonUtils.IsUnlocked)) return null;
        return SummonUtils.ForRubies.MinBy(static type => Player.GetSummonTotalPoint(type.ToString()));
    }
}
