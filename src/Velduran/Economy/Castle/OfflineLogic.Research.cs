/*
 * Starts a research for research material and ends a running one early for rubies.
 * Player.researching_perk links the two: DoResearch needs it empty and fills it, DoSkipResearch
 * needs it filled and has ApplyCurrentResearch finish it. Both make their checks before they
 * change the player, and call Keep once the changes are made.
 */
using System.Globalization;

namespace Velduran;

/// <summary>The castle's research: one at a time.</summary>
static partial class OfflineLogic
{
    const int RubiesPerMinute = 10;

    public static BaseResponse DoResearch(string type, int level)
    {
        if (Player.researching_perk != null || DBHelper.GetDBResearchByTypeAndLevel(type, level) is not { } research) return Refuse<BaseResponse>();
        if (Player.research_material < research.cost) return Refuse<BaseResponse>(ErrorCode.RESEARCH_NOT_ENOUGH_MATERIAL);

        // The perk is given research_time times 60, while the reminder below takes it
        // unmultiplied; a change of unit must touch both.
        Player.SetResearchPerk(research.namecode, type, level, GameTime.Now, research.research_time * 60);
        Player.research_material -= research.cost;
        Keep();
        MyLocalNotificationManager.SendNoti_Research((int)research.research_time);
        return new() { success = 1 };
    }

    /// <summary>Finishes the research at a price for every whole minute left.</summary>
    public static BaseResponse DoSkipResearch()
    {
        if (Player.researching_perk is not { } research) return Refuse<BaseResponse>();
        int seconds = Math.Max(0, (int)research.GetTimeRemain(GameSession.Current.Get<HeroMainStatModel>().GetHeroMainStat(HeroMainStat.ResearchSpeed)));
        // The whole division drops a minute that has begun: 125 seconds cost 2 * 10 = 20 rubies,
        // and fewer than 60 cost nothing, so the spending below is skipped.
        int price = seconds / 60 * RubiesPerMinute;
        if (RefuseWithoutRuby<BaseResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        if (price > 0) DBHelper.DecreaseRuby(Record, price, "skip_research", new()
        {
            ["namecode"] = research.namecode,
            ["type"] = research.type,
            ["level"] = research.level.ToString(CultureInfo.InvariantCulture),
            ["time_remain"] = seconds.ToString(CultureInfo.InvariantCulture),
        });
        Player.ApplyCurrentResearch();
        QuestQueueUtils.RecordSetQuestQueue(QuestQueueType.ResearchUpgrade, Player.GetTotalResearch());
        Keep();
        return new() { success = 1 };
    }
}
