/*
 * Shows the running season and animates the token bar and level badge. Show must be given the
 * season when the page opens; UpdateProgressBar then draws the state at once or lets it grow. The
 * growing path goes through Grow and, after a new level, RiseToLevel, and ends in GlideFrom.
 * ShowProgress writes the true values on each of these paths, and shownLevel remembers which level
 * the badge carries.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The head of the pass: the season's picture and name, the hero who waits at its end, and the way to the next level.</summary>
sealed class PassHeader : UiNode
{
    public const string Token = "Images/UI/BattlePass/ic_bp_token";

    /// <summary>The bar waits for the first tokens that fly to it.</summary>
    const float TokensArriveAfter = 0.8f, GrowSeconds = 0.4f;

    static readonly string[] timesOfYear = ["winter", "spring", "summer", "autumn"];

    readonly RemoteImage imgTopBg = new("banners/pass_winter") { Size = new(640, 300) };
    readonly RemoteImage token = new(Token) { Size = new(50), Position = new(292, 200) };
    readonly AnimHeroUI hero = new(pointsPerUnit: 122) { Size = new(240, 250), Position = new(336, 20) };
    readonly Label txtName = new("", Theme.Title.Sized(35)) { Size = new(340, 50), Position = new(20, 88) };
    readonly FillBar bpProgressBar = new(Style.Yellow) { Size = new(246, 36), Position = new(74, 208), Letters = Theme.Amount.Sized(19) };
    readonly LevelBadge badge = new(76) { Position = new(16, 186) };
    /// <summary>
    /// The level last drawn by ShowProgress. Grow compares it with the current level to learn
    /// whether one was gained since, so it must not be updated before the bar has run full.
    /// </summary>
    int shownLevel;

    public PassHeader(Action onTimeUp)
    {
        Size = new(640, 304);
        var txtSeasonTime = new Label("", Theme.Amount) { Size = new(290, 30) };
        txtSeasonTime.Add(new Countdown(BattlePassUtils.GetSecondsToSeasonEnd) { Format = WriteTimeLeft, OnEnd = onTimeUp });
        Compose(
            new Area(Theme.Plum) { Stretch = Stretch.Both, Margin = new(-4, 0) }, imgTopBg, new MeltingEdges(Theme.DeepBlue) { Stretch = Stretch.Both, Margin = new(-4, 0) }, hero,
            new Label("BattlePass/title", Theme.ButtonSmall.In(Theme.Gold)) { Size = new(320, 30), Position = new(22, 61) },
            txtName,
            new Row(gap: 6) { Position = new(22, 140), Content = [new Image("ui/clock") { Size = new(28) }, txtSeasonTime] },
            bpProgressBar, badge, token);
    }

    public void Show(PassSeason season)
    {
        txtName.Text = "BattlePass/bp_name_" + season.Config.name_code;
        imgTopBg.LoadImageFromURL(season.Config.data.top_bg_img);
        // Without a picture address the season's middle month picks the banner. April gives 4 / 3
        // = 1, spring; December gives 12 / 3 = 4 and 4 % 4 = 0, winter, the same as January with 1
        // / 3 = 0.
        if (season.Config.data.top_bg_img == "") imgTopBg.Show("banners/pass_" + timesOfYear[(season.Start + (season.End - season.Start) / 2).Month / 3 % 4]);
        // The flying tokens take their picture from this image, so the type is registered in the
        // callback of the load.
        token.LoadImageFromURL(season.Config.data.token_ic, callback: _ => CountFXManager.getInstance().RegisterType(CountType.BattlePassToken, token.Picture));
        CountFXManager.getInstance().SetTargetTransform(bpProgressBar, CountType.BattlePassToken);

        // The hero shown is the last hero reward in the order of the levels, and the Knight stands
        // in when no level holds one.
        ItemRewardDataConfig? prize = BattlePassUtils.Levels.SelectMany(static level => level.box_bp).LastOrDefault(static reward => reward.item_type == nameof(RewardType.hero));
        hero.ShowAnimHero(prize?.name_code ?? "Knight");
    }

    public void UpdateProgressBar(bool atOnce)
    {
        // A growth still waiting or running is dropped first, so that two quick updates do not
        // move the bar against each other.
        bpProgressBar.StopMotions();
        if (atOnce) ShowProgress();
        else bpProgressBar.Begin().Wait(TokensArriveAfter).Call(Grow).InRealTime();
    }

    void Grow()
    {
        // After a new level the bar first runs full and the badge changes after that. Several
        // levels gained together still make one run, and the badge jumps to the newest.
        if (BattlePassUtils.GetCurrentBPLevel() > shownLevel) bpProgressBar.GlideTo(1, GrowSeconds).Then.Call(RiseToLevel);
        else GlideFrom(bpProgressBar.Part);
    }

    void RiseToLevel()
    {
        SoundConfig.getInstance().PlaySoundPowerUp();
        badge.Swell(1.35f);
        GlideFrom(0);
    }

    void GlideFrom(float part)
    {
        // The final state is written first to learn the goal; then the bar is put back to where it
        // should start and glides there. Badge and text thus change at once while the fill
        // follows.
        ShowProgress();
        float goal = bpProgressBar.Part;
        bpProgressBar.Part = part;
        bpProgressBar.GlideTo(goal, GrowSeconds);
    }

    void ShowProgress()
    {
        badge.Show(shownLevel = BattlePassUtils.GetCurrentBPLevel(), isReached: true);
        // The bar counts from the last reached level to the next. With levels at 100 and 150 and
        // 120 tokens it shows 20 of 50. With no next level the goal is 0, which is not above the
        // start, so the text is Common/max.
        int goal = BattlePassUtils.GetNextReward()?.token ?? 0, start = BattlePassUtils.Levels.LastOrDefault(BattlePassUtils.OnEnableReward)?.token ?? 0;
        bpProgressBar.SetValue(BattlePassUtils.Tokens - start, goal - start, goal > start ? null : "Common/max");
    }

    static string WriteTimeLeft(double seconds) => seconds > 0
        ? LanguageUtils.GetLocalizeShort("season_end_in", LanguageCategory.BattlePass) + Readable.Time(seconds)
        : LanguageUtils.GetLocalizeShort("season_ended", LanguageCategory.BattlePass);
}
