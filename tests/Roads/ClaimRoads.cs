/*
 * Turns a table of tap paths through gifts, quests, passes and videos into one test case per
 * entry. Names hands out the keys, the theory fetches the Road for a key, and the inherited Follow
 * opens the game, takes the steps in order and compares the player's files from before and after.
 * MapTests reads the same table to check that features and places of the home screen are covered,
 * so removing a road or a feature here can fail a test there.
 */
using static Velduran.GameFeature;

namespace Velduran.Tests;

/// <summary>Gifts, prizes, and what a video brings.</summary>
public sealed class ClaimRoads : RoadTest
{
    /// <summary>
    /// A change is a sign and then a key of the record. For +listRewardedLogin7Day.3 the third day
    /// is absent at first, which counts as 0, and True afterwards, which counts as 1. Before makes
    /// this possible by setting day 3 with days 1 and 2 taken. A star compares plain text. Roads
    /// without a feature still count in MapTests for the places they pass.
    /// </summary>
    internal static readonly Dictionary<string, Road> All = new()
    {
        ["come back from patrol"] = new("Home_BtnPatrol > btnReceive", "*patrol_data.last_receive", Patrol),
        ["take the patrol's bonus"] = new("Home_BtnPatrol > btnObtainBonus > btnWatchAds", "+ad_watched *patrol_data.last_receive_bonus_patrol", QuickPatrol),
        ["claim a quest of the day"] = new("Home_BtnQuest > btnClaim", "+ruby +daily_quest_record.daily_quest_token", DailyMission),
        ["claim a quest of the week"] = new("Home_BtnQuest > TabNameItem_DailyQuest_Achie/tab_weekly > btnClaim", "+weekly_quest_record.weekly_quest_token", WeeklyMission),
        ["claim an achievement"] = new("Home_BtnQuest > TabNameItem_DailyQuest_Achie/Achievement > btnClaim", "+ruby", Achievement),
        ["claim from the pass"] = new("btnBattlePass > rewardNormal", "+ruby +bp_rewards.BpReward-1.IsNormalClaimed", BattlePass),
        ["claim a challenge"] = new("btnBeginnerChallenge > btnClaim", "+challenge_7days.challenge_token", BeginnerChallenge),
        ["open a chest of the challenge"] = new("btnBeginnerChallenge > milestone_1", "+ruby"),
        ["claim a task of the pass"] = new("btnBattlePass > TabNameItem_BattlePass/tab_quest > btnClaim", "+bp_token"),
        ["claim the gift of the day"] = new("btnMenu > btnDailyReward > DailyReward1", "+ruby +listRewardedDailyReward.1", GameFeature.DailyReward),
        ["take the gift of the third day"] = new("PopupPatrol/btnClose > PopupLogin7Days/btnClaim", "+listRewardedLogin7Day.3", Login7Day)
        {
            Before = static player => (player.login_7_days_total_day, player.listRewardedLogin7Day) = (3, new() { [1] = true, [2] = true }),
        },
        ["claim the gift of the week"] = new("btnMenu > btnWeeklyGift > btnReceive", "+ruby +daily_gift.check.0"),
        ["open a chest of the world"] = new("btnMenu > btnChapterChest > btnClaim", "+ruby"),
        ["read a letter"] = new("btnMenu > btnMail > btnReceiveAll", "+ruby", GameFeature.Mail),
        ["redeem a gift code"] = new("btnMenu > btnGiftCode > txtName > (type SANDWICH) > btnRedeem", "+ruby +keys.silver"),
        ["climb the ladder of videos"] = new("btnMenu > btnAdRewads > btnWatchAd", "+ad_watched *ad_reward_data.current_level", AdRewards),
        ["audition a hero"] = new("btnMenu > btnAdHero > btnWatchAd", "+offer_ad_hero_data.current_hero_offer_ad_watched", OfferAds),
        ["open the hidden treasure"] = new("btnMenu > btnHiddenTreasure > btnWatchAd", "+ruby *user_property.hidden_treasure"),
        ["be blessed"] = new("btnFavour > btnFirstClaim", "+favour_data.midas.ads_count", Favour),
        ["double the speed"] = new("btnX2", "+x2_speed_used_time", X2Speed),
        ["catch a flying box"] = new("(a box comes) > btnFlyingBox > btnWatchAdCooldown", "+ad_watched", FlyingBoxRuby, FlyingBoxGold, FlyingBoxCooldown),
        ["claim for the fund's first step"] = new("btnMenu > btnGrowthFund > rewardFree", "+ruby +growth_fund_items.1.free_claim", GrowthFund),
        ["mute the sound"] = new("btnMenu > menu_settings > toggleSound", "*settings.setting_SOUND"),
    };

    public static TheoryData<string> Names => [.. All.Keys];

    /// <summary>
    /// Follow reads the files up to eleven times, with 3.5 seconds of the game between two looks,
    /// so a change that is saved late still counts.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_road_ends_in_the_players_files(string name) => Follow(All[name]);
}
