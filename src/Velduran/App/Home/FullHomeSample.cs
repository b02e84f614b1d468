using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen of a player who has everything: "--open home/full". Every button is there, and something waits behind many.</summary>
static class FullHomeSample
{
    static readonly OrderedDictionary<string, Action<SceneHome>> pages = new()
    {
        ["full"] = static _ => { },
        ["boss"] = static _ => MeetBoss(),
        ["lost boss"] = static _ => LoseToBoss(),
        ["menu"] = static _ => PopupMainMenu.Open(),
        ["long menu"] = static _ => PopupMainMenu.Open(),
        ["early menu"] = static _ => PopupMainMenu.Open(),
    };

    public static readonly Sample Sample = new("home", () => pages.Keys, Open);

    static Node Open(string page)
    {
        HomePlace[] places = [.. HomePlace.All.Where(place => place.Area != HomeArea.Tabs && (place != HomePlace.HiddenTreasure || page == "long menu"))];
        if (DBHelper.GetGameData() == null) MakePlayer(isEarly: page == "early menu");
        HomeFeatures.Replace([.. HomeFeatures.All.Where(entry => entry.Place is { Area: HomeArea.Tabs }), .. places.Select(Staged)]);
        return Sample.Home(pages[page == "" ? "full" : page]);
    }

    static void MakePlayer(bool isEarly)
    {
        if (isEarly) SamplePlayer.At(1, 1, 6, GameFeature.OfferAds);
        else SamplePlayer.At(1, 1, 3, [GameFeature.X2Speed, GameFeature.SummonSkill, .. HomePlace.All.Select(place => place.Feature).Where(feature => feature != GameFeature.None)]);
    }

    /// <summary>Real buttons come and go with the calendar and with what was bought; these stay, and lead where the real ones do.</summary>
    static HomeFeature Staged(HomePlace place)
    {
        HomePlace[] waiting = [HomePlace.Quests, HomePlace.Pass, HomePlace.Arena, HomePlace.Mail, HomePlace.DailyReward, HomePlace.GrowthFund];
        bool takesVideo = place == HomePlace.Blessings || place == HomePlace.AdHero;
        return new(place)
        {
            Open = HomeFeatures.At(place).Open,
            Notice = () => takesVideo ? NoticeType.Ads : Badges.NoticeIf(waiting.Contains(place)),
            SecondsLeft = place == HomePlace.Pass ? static () => TimeSpan.FromDays(12, 4).TotalSeconds : null,
            Icons = place == HomePlace.Blessings ? static () => ["icons/features/blessing_gold", "icons/features/blessing_attack", "icons/features/blessing_skill_grey"] : null,
        };
    }

    /// <summary>The last one of ten chapters, so weak that his fall is soon seen too.</summary>
    static void MeetBoss()
    {
        DBHelper.GetGameData()!.data!.story_mode_boss_nerf_scale = 0.95f;
        InGameBase.instance!.PlayMainChapter(new() { world_id = 1, level = 1, chapter = 10 });
        InGameBase.instance.OnClickBossWave();
    }

    static void LoseToBoss()
    {
        InGameBase.instance!.m_BattleController.m_LoopNormalWave = true;
        SceneHome.instance!.uiBattleStatus.UpdateUI();
    }
}
