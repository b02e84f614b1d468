namespace Velduran;

/// <summary>A player who has claimed the first quest of the journal, with the second done or still underway.</summary>
static class JournalSample
{
    public static readonly Sample Sample = Sample.OverHome("journal", Player, new()
    {
        ["ready"] = home => Open(knightLevel: 6),
        ["underway"] = home => Open(knightLevel: 3),
    });

    public static void Player()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 5, GameFeature.GrowthJournal, GameFeature.HeroLevelup).data!;
        (player.graveyard_current_level, player.claimed_growth_journal_quest) = (4, 1);
    }

    static void Open(int knightLevel)
    {
        DBHelper.GetDBPlayerHeroByNameCode("Knight")!.level = knightLevel;
        PopupGrowthJournal.getInstance().Show();
    }
}
