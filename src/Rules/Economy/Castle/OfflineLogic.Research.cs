/*
 * Takes a research from start to finish, with Player.researching_perk as the one place that holds
 * the running one. DoResearch fills it, pays the material and plans a notification. It ends
 * through DoCompleteResearch when the time is up or through DoSkipResearch for rubies, and both go
 * through CompleteResearch.
 */
using System.Globalization;

namespace Velduran;

/// <summary>The castle's research: one at a time.</summary>
static partial class OfflineLogic
{
    /// <summary>Only the next level of a node that is open.</summary>
    public static BaseResponse DoResearch(string type, int level)
    {
        DBResearch? research = CastleResearchUtils.OpenLevels.FirstOrDefault(open => open.type == type && open.level == level);
        if (Player.researching_perk != null || research == null) return Refuse<BaseResponse>();
        if (Player.research_material < research.cost) return Refuse<BaseResponse>(ErrorCode.RESEARCH_NOT_ENOUGH_MATERIAL);

        // The perk gets 60 times research_time, while the notification below gets the plain
        // number: an entry of 90 is stored as 5400 and announced with 90.
        Player.SetResearchPerk(research.namecode, type, level, GameTime.Now, research.research_time * 60);
        TrackSpent("research_material", "research", Player.research_material, research.cost);
        Player.research_material -= research.cost;
        Keep();
        MyLocalNotificationManager.SendNoti_Research((int)research.research_time);
        return new() { success = 1 };
    }

    /// <summary>A research whose time is up counts from now on.</summary>
    public static BaseResponse DoCompleteResearch() => CastleResearchUtils.IsTimeUp ? CompleteResearch() : Refuse<BaseResponse>();

    /// <summary>Finishes the research at once, for rubies.</summary>
    public static BaseResponse DoSkipResearch()
    {
        if (Player.researching_perk is not { } research) return Refuse<BaseResponse>();
        int price = CastleResearchUtils.SkipPrice;
        if (RefuseWithoutRuby<BaseResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        // A price of 0 spends nothing and still completes the research.
        if (price > 0) DBHelper.DecreaseRuby(Record, price, "skip_research", new()
        {
            ["namecode"] = research.namecode,
            ["type"] = research.type,
            ["level"] = research.level.ToString(CultureInfo.InvariantCulture),
            ["time_remain"] = ((int)CastleResearchUtils.SecondsLeft).ToString(CultureInfo.InvariantCulture),
        });
        return CompleteResearch();
    }

    static BaseResponse CompleteResearch()
    {
        // Applied before the stats are updated, so that they include the new level. The planned
        // notification is dropped because a skipped research ends before it is due.
        Player.ApplyCurrentResearch();
        HeroStats.UpdateResearchStat();
        LocalNotificationMgr.Forget(NotiType.Research);
        Deed.Research.Count();
        return Done<BaseResponse>();
    }
}
