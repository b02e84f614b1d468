/*
 * Sets up ready-made states of the castle's library, each entry of Sample running on a player from
 * SamplePlayer.At. Open writes the research levels and one research under way into the player's
 * data, then shows PopupCastleResearch. The entry "first" skips that and shows the popup with the
 * player as At left it.
 */
using static Velduran.ResearchType;

namespace Velduran;

/// <summary>The library of a player who has studied for some days: "--open research/running".</summary>
static class ResearchSample
{
    public static readonly Sample Sample = Sample.OverHome("research", () => SamplePlayer.At(1, 4, 5, GameFeature.Graveyard, GameFeature.Research), new()
    {
        ["running"] = _ => Open(upTo: WeaponsCombined, ShovelStorage, level: 3, secondsLeft: 2480),
        ["done"] = _ => Open(upTo: ShovelStorage, MonsterExperiment, level: 5, secondsLeft: 0),
        ["last"] = _ => Open(upTo: DuoBlade, ImmortalsHuman, level: 5, secondsLeft: 0),
        ["first"] = _ => PopupCastleResearch.getInstance().Show(),
    });

    /// <summary>
    /// Finishes each type up to and including upTo, then puts running one level below the level
    /// being studied: level 3 is stored as 2.
    /// </summary>
    static void Open(ResearchType upTo, ResearchType running, int level, double secondsLeft)
    {
        DBGameData record = DBHelper.GetGameData()!;
        DBUserProperty player = record.data!;
        (player.research_material, record.ruby) = (3420, 2350);
        for (var type = ImprovedCooking; type <= upTo; type++) player.SetResearchLevel(type.ToString(), CastleResearchUtils.LevelsOf(type).Count);
        player.SetResearchLevel(running.ToString(), level - 1);
        GameDataManager.getInstance().m_HeroMainStat.UpdateResearchStat();
        // Read only after the stored level is lowered, because the next level depends on it.
        DBResearch row = CastleResearchUtils.NextLevelOf(running)!;
        // The start is set back so that secondsLeft remain: with 2480 left of 3600 seconds it lies
        // 1120 seconds ago, and with 0 left the time is just up.
        player.SetResearchPerk(row.namecode, row.type, level, GameTime.Now.AddSeconds(secondsLeft - CastleResearchUtils.SecondsFor(row)), row.research_time * 60);
        PopupCastleResearch.getInstance().Show();
    }
}
