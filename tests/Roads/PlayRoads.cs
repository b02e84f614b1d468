/*
 * Plays the small games of the events and buys in the shop, then checks points, tokens, rubies and
 * purchases in the player's files. Names supplies the keys of All, and the theory hands the Road
 * of a key to the inherited Follow. Steps in brackets are looked up in RoadTest's table of deeds
 * by their whole text, so a new one needs an entry there; otherwise it is taken for the name of a
 * control.
 */
using static Velduran.GameFeature;

namespace Velduran.Tests;

/// <summary>Small games and the shop.</summary>
public sealed class PlayRoads : RoadTest
{
    /// <summary>
    /// Monopoly/btnPlay means a btnPlay with a Monopoly somewhere above it, while a bare btnPlay
    /// takes the first one in reach. The ranking lists no changes, so nothing can be missing and
    /// the road passes once its taps succeed. A summon must both lower ruby and raise its total.
    /// </summary>
    internal static readonly Dictionary<string, Road> All = new()
    {
        ["roll the dice"] = new("btnSpecialEvent > Monopoly/btnPlay > btnPlay", "-mini_event_data.mini_event_monopoly.mini_event_token +mini_event_monopoly_data.total_dice_point", SpecialEvent, Monopoly),
        ["bonk moles"] = new("btnSpecialEvent > WhackAMole/btnPlay > btnPlay > (bonk moles)", "+mini_event_whackamole_data.total_point", WhackAMole),
        ["throw balls"] = new("btnSpecialEvent > DizOzev/btnPlay > btnPlay > (throw a ball) > btnClose > btnRight", "+mini_event_dizozev_data.total_point +ruby", DizOzev),
        ["write the journal"] = new("btnSpecialEvent > GrowthJournal/btnEnter > btnClaim", "+claimed_growth_journal_quest +ruby", GrowthJournal),
        ["turn the wheel of the fair"] = new("BtnSeasonEvent > tabMissions > btnClaim > tabSpin > btnSpin", "+season_event_data.total_spin_time", SeasonEvent),
        ["buy at the fair"] = new("btnMenu > btnSeasonEventOffer > btnBuy", "+season_event_data.season_event_token"),
        ["look at the ranking"] = new("btnMenu > btnRanking > btnPrevRank", "", GameFeature.Ranking),
        ["summon gear"] = new("Home_BtnShop > Shop_BtnSummonGear11", "-ruby +summon_total_point.Gear", Shop, Summon, SummonGear),
        ["summon skills"] = new("Home_BtnShop > Shop_BtnSummonSkill11", "-ruby +summon_total_point.Skill", SummonSkill),
        ["summon pets"] = new("Home_BtnShop > Shop_BtnSummonPet11", "-ruby +summon_total_point.Pet", SummonPet),
        ["open a chest with a key"] = new("Home_BtnShop > TabNameItem_Shop/tab_offers > Chest1/btnBuy", "-keys.silver"),
        ["take free rubies"] = new("btnRuby > btnBuy", "+ruby"),
        ["watch a video for rubies"] = new("btnMenu > btnAdsRuby > btnWatch", "+ruby"),
        ["buy an offer"] = new("btnMenu > btnHomeOffer > btnBuy > btnRight", "+purchase_count"),
        ["buy the piggy bank"] = new("btnMenu > btnPiggyBank > btnBuy > btnRight", "+ruby +piggy_bank_level", GameFeature.PiggyBank),
        ["buy peace from advertisements"] = new("btnMenu > btnRemoveAds > btnBuy > btnRight", "+purchase_count +ruby", GameFeature.RemoveAds),
    };

    public static TheoryData<string> Names => [.. All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_road_ends_in_the_players_files(string name) => Follow(All[name]);
}
