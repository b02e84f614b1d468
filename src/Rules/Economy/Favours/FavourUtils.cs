using static Velduran.FavourType;

namespace Velduran;

/// <summary>The blessings and the VIP level: what waits, what runs, and what that does to the hero.</summary>
static class FavourUtils
{
    public static readonly FavourType[] Blessings = [midas, kratos, hestia];

    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    /// <summary>The level whose goal is still ahead; its bonuses count already.</summary>
    public static DBFavour Vip => DBHelper.GetVipFavourByAdsCount(GetTotalFavourAdWatched()) ?? new();

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>Videos that were skipped count like watched ones.</summary>
    public static int GetTotalFavourAdWatched() => Player.ad_watched + Player.skip_ads_token_used + Player.favour_remove_ad_watched;

    /// <summary>Whether one can be had, and whether one is still free.</summary>
    public static (bool Ready, bool First) HasUnclaimedFavour() =>
        (Array.Exists(Blessings, DBHelper.IsReadyClaimFavour), Array.Exists(Blessings, DBHelper.IsFirstTimeFavour));

    /// <summary>The visit that reaches a goal raises the level only for the visits after it. 0 while it does not run.</summary>
    public static int RunningLevel(FavourType type) => DBHelper.IsReadyClaimFavour(type) ? 0
        : DBHelper.GetFavourByGoal(type, Player.GetFavourAdsCount(type))?.level ?? Player.GetFavourLevel(type);

    /// <summary>Visits since the level began, and how many it takes; none are needed at the highest.</summary>
    public static (int Made, int Needed) Progress(FavourType type)
    {
        int level = Player.GetFavourLevel(type);
        if (level >= DBHelper.GetFavourMaxLevelByType(type)) return (0, 0);
        int before = DBHelper.GetFavourByLevel(type, level - 1).goal;
        return (Player.GetFavourAdsCount(type) - before, DBHelper.GetFavourByLevel(type, level).goal - before);
    }

    /// <summary>Takes the time that has passed from what runs; true when a blessing has ended by that.</summary>
    /// <param name="isBeat">A second of play is over, which is all that counts where blessings rest while the game is closed.</param>
    public static bool CountDown(bool isBeat)
    {
        bool hasEnded = false;
        foreach (FavourType type in Blessings)
        {
            FavourData favour = Player.GetFavourData(type);
            if (favour.timeRemain <= TimeSpan.Zero) continue;
            favour.timeRemain -= GameConfigManager.FAVOUR_ACTIVE_OFFLINE >= 1 ? Elapsed.Since(ref favour.last_time_active) : isBeat ? second : TimeSpan.Zero;
            favour.last_time_active = GameTime.Now;
            if (favour.timeRemain > TimeSpan.Zero) continue;
            Player.ResetFavourTime(type);
            if (type == hestia) Player.flying_box_show_cooldown_next = 1;
            hasEnded = true;
        }
        if (hasEnded) ApplyToHero(isNews: false);
        return hasEnded;
    }

    /// <summary>A video was watched, or skipped, which may raise the VIP level.</summary>
    public static void TellVideo()
    {
        ApplyToHero(isNews: true);
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_ADS_WATCHED);
    }

    /// <summary>Nothing before the spirits are there. The sources are set, never added to, so nothing is left of a blessing that has ended.</summary>
    /// <param name="isNews">The player is shown the change of power.</param>
    public static void ApplyToHero(bool isNews)
    {
        if (DBHelper.GetGameData()?.data?.IsUnlockedFeature(GameFeature.Favour) != true) return;
        HeroMainStatModel hero = GameSession.Current.Get<HeroMainStatModel>();
        FavourStatEffect vipBonus = Vip.value;
        var now = (1 + Share(midas), Share(kratos), Share(hestia), vipBonus.ATK, vipBonus.HP);
        if (now == (hero.SumBonusGoldObtain, hero.atk_favour.value, hero.skillCooldown.value, hero.vipBonusATK.value, hero.vipBonusHP.value)) return;
        (hero.SumBonusGoldObtain, hero.atk_favour.value, hero.skillCooldown.value, hero.vipBonusATK.value, hero.vipBonusHP.value) = now;

        HeroMainStat[] stats = [HeroMainStat.GoldObtain, HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.SkillCooldown];
        if (isNews) hero.UpdateStat(stats);
        else hero.UpdateStatWithoutNoti(stats);

        static double Share(FavourType type) => DBHelper.GetEffectByTypeAndLevel(type, RunningLevel(type)).Value;
    }
}
