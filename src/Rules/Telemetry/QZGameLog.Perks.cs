/*
 * Reports level-ups and the perks offered and chosen in a run. RunNow reads the state of the run
 * from GameDataManager at the moment of the call, OfferNow puts the offered perks before it, and
 * the public methods add what is theirs.
 */
using static Velduran.QZGameLogCode;

namespace Velduran;

// The levels and choices of a run.
static partial class QZGameLog
{
    public static void LogLevelUpInGame(float? bossTime) => LogEvent(level_up_in_game, bossTime is { } seconds ? [.. RunNow(), ("boss_time", seconds)] : RunNow());

    /// <param name="eventName">Whether they are shown for the first time or drawn anew.</param>
    public static void LogPerkOffer(string eventName, List<PerkModel> offer, int rerolls) => LogEvent(eventName, OfferNow(offer, rerolls));

    /// <summary>
    /// Perks are numbered from 1 in the order offered, so perk_2, perk_2_type and perk_2_level
    /// describe the same one. A perk not owned has level 0.
    /// </summary>
    public static void LogSelectPerk(PerkModel chosen, List<PerkModel> offer, int rerolls) => LogEvent(select_perk,
    [
        .. OfferNow(offer, rerolls), ("perk_selected", chosen.m_NameCode),
        .. offer.Select((perk, i) => ($"perk_{i + 1}_type", (object)perk.m_Category.ToString())),
        .. offer.Select((perk, i) => ($"perk_{i + 1}_level", (object)(GameDataManager.getInstance().Owned(perk.m_PerkName)?.currentStacking ?? 0))),
    ]);

    static (string, object)[] OfferNow(List<PerkModel> offer, int rerolls) =>
        [.. offer.Select((perk, i) => ($"perk_{i + 1}", (object)perk.m_NameCode)), ("reroll_count", rerolls), .. RunNow()];

    /// <summary>
    /// Without a hero, both hero and hero_level are empty texts.
    /// </summary>
    static (string, object)[] RunNow()
    {
        GameDataManager run = GameDataManager.getInstance();
        return
        [
            ("level", run.m_Level), ("game_mode", $"{run.m_GameMode}"), ("chapter_id", $"{run.m_CurWorld}"), ("run_id", run.m_RunID),
            ("hero", run.m_CurHero?.m_NameCode ?? ""), ("hero_level", $"{run.m_CurHero?.m_Level}"),
        ];
    }
}
