using System.Runtime.InteropServices;
using static Velduran.FlyingBoxType;

namespace Velduran;

/// <summary>The names are keys of the player's record and of the configuration.</summary>
enum FlyingBoxType { Ruby, Gold, Cooldown }

/// <summary>One box; what it holds is fixed when it sets out.</summary>
/// <param name="Amount">Rubies, gold, or minutes of quicker skills.</param>
sealed record FlyingBox(FlyingBoxType Type, double Amount);

/// <summary>Which box may fly when, and what it holds.</summary>
static class FlyingBoxUtils
{
    public const int MinutesOfCooldown = 15;
    public const double CooldownShare = 0.4;

    const int MinutesOfFirstGold = 2;

    static readonly DayStamp day = new("flying_box_daily_time");

    /// <summary>Made once, since the gold box is asked for after every kill.</summary>
    static readonly (GameFeature Feature, string RepeatKey, string LimitKey)[] kinds =
    [
        .. Enum.GetValues<FlyingBoxType>().Select(static type =>
            (Enum.Parse<GameFeature>($"FlyingBox{type}"), $"flying_box_{type}_repeat_minutes", $"max_daily_flying_box_{type}")),
    ];

    public static int RubyAmount => DBHelper.GetConfigInt("flying_box_Ruby_reward", 500);

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>The first one pays by the chapter, later ones a multiple of what the player could not afford.</summary>
    static double GoldAmount => Math.Floor(Player.flying_box_gold_first_time == 1
        ? DBHelper.GetPatrolSpeed() * MinutesOfFirstGold
        : Player.flying_box_gold_reward * Player.flying_box_gold_multiplier);

    /// <summary>Packs a box if one of this kind is due, which fulfils the wish for it. None is ever empty.</summary>
    public static FlyingBox? Launch(FlyingBoxType type)
    {
        if (Constants.DISABLE_FlYING_BOX || !GameFeaturesUtils.IsUnlockedFeature(kinds[(int)type].Feature)) return null;
        if (!IsWanted(type) || !IsFlyingBoxDailyAvailable(type) || !IsFlyingBoxTimeAvailable(type)) return null;
        double amount = type switch { Ruby => RubyAmount, Gold => GoldAmount, _ => MinutesOfCooldown };
        if (amount <= 0) return null;
        WishFor(type) = 0;
        return new(type, amount);
    }

    /// <summary>Marks and pays in one step, once the video was watched.</summary>
    public static BaseRewardResponse Claim(FlyingBox box)
    {
        OnFinishKillFlyingBox(box.Type);
        return box.Type switch
        {
            Ruby => OfflineLogic.GetFlyingBoxRubyReward(),
            Gold => OfflineLogic.GetFlyingBoxGoldReward(box.Amount),
            _ => OfflineLogic.GetFlyingBoxCooldownReward(),
        };
    }

    /// <summary>However a box has ended, the wait for the next of its kind begins.</summary>
    public static void OnFinishKillFlyingBox(FlyingBoxType type)
    {
        Player.flying_box_time[type.ToString()] = MyTimeManager.GetTimeNow().time;
        ClearFirstTime(type);
    }

    public static void ClearFirstTime(FlyingBoxType type)
    {
        if (type == Ruby) Player.flying_box_ruby_first_time = 0;
        if (type == Gold) Player.flying_box_gold_first_time = 0;
    }

    /// <summary>Gold and rubies take turns: neither gets far ahead of the other in a day.</summary>
    public static bool IsFlyingBoxBeingPrioritized(FlyingBoxType type) =>
        TakenToday(type) - TakenToday(type == Gold ? Ruby : Gold) < DBHelper.GetConfigInt("flying_box_gap", 3);

    public static int TakenToday(FlyingBoxType type) => Player.flying_box_daily_count.GetValueOrDefault(Enum.GetName(type)!);

    public static bool CheckNewDay()
    {
        if (!day.Renew(MyTimeManager.GetToday())) return false;
        Player.flying_box_daily_count.Clear();
        return true;
    }

    /// <summary>Skills are ready sooner for as long as there is time of it left.</summary>
    public static void ApplyCooldownBuff()
    {
        HeroMainStatModel hero = GameSession.Current.Get<HeroMainStatModel>();
        double share = DBHelper.GetGameData()?.data?.flying_box_buff_time_remain > TimeSpan.Zero ? CooldownShare : 0;
        if (hero.skill_cd_reduce_favour.value == share) return;
        hero.skill_cd_reduce_favour.value = share;
        hero.UpdateStatWithoutNoti(HeroMainStat.SkillCooldown);
    }

    /// <summary>Only time of play is taken from it.</summary>
    public static void CountDownCooldownBuff(TimeSpan played)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        player.flying_box_buff_time_remain = played < player.flying_box_buff_time_remain ? player.flying_box_buff_time_remain - played : TimeSpan.Zero;
        ApplyCooldownBuff();
    }

    /// <summary>Who has the rubies for a large summon is not short of gold for long.</summary>
    static bool IsWanted(FlyingBoxType type) => type switch
    {
        Ruby => Player.flying_box_ruby_first_time == 1 || WishFor(Ruby) > 0,
        Gold => Player.flying_box_gold_first_time == 1 || WishFor(Gold) > 0 && DBHelper.GetGameData()!.ruby < GameConfigManager.CF_PRICE_SUMMON_35,
        _ => true,
    };

    static ref int WishFor(FlyingBoxType type) => ref type == Ruby ? ref Player.flying_box_show_ruby_next
        : ref type == Gold ? ref Player.flying_box_show_gold_next : ref Player.flying_box_show_cooldown_next;

    static bool IsFlyingBoxTimeAvailable(FlyingBoxType type)
    {
        string name = Enum.GetName(type)!;
        if (!Player.flying_box_time.ContainsKey(name)) return true;
        TimeSpan waited = Elapsed.Since(ref CollectionsMarshal.GetValueRefOrNullRef(Player.flying_box_time, name), MyTimeManager.GetTimeNow());
        return waited.TotalMinutes >= DBHelper.GetConfigInt(kinds[(int)type].RepeatKey, 5);
    }

    static bool IsFlyingBoxDailyAvailable(FlyingBoxType type) => TakenToday(type) < DBHelper.GetConfigInt(kinds[(int)type].LimitKey, 5);
}
