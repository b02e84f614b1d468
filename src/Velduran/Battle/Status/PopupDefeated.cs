using Velduran.Engine;

namespace Velduran;

/// <summary>After a lost fight: what happened, one way to grow stronger, and the way back. Untouched, it goes by itself.</summary>
sealed class PopupDefeated : SingletonPopup<PopupDefeated>
{
    const float StaysSeconds = 8;

    /// <param name="Feature">Where it leads.</param>
    /// <param name="IsUseful">Now, for this player.</param>
    /// <param name="Title">None for the name of the feature.</param>
    sealed record Suggestion(GameFeature Feature, string Icon, string Text, Func<bool> IsUseful, string? Title = null);

    /// <summary>The first useful one is shown.</summary>
    static readonly Suggestion[] suggestions =
    [
        new(GameFeature.HeroLevelup, "icons/gear/helmet_Knight", "popup_defeated_hero", static () => HeroUtils.IsStrongerOneIdle, "Home/player_heroes"),
        new(GameFeature.Summon, "icons/currency/summon_gear", "popup_defeated_summon", ShouldShowSummonSuggestion),
        new(GameFeature.Loadout, "icons/features/loadout", "popup_defeated_levelup_gear", ShouldShowLevelupGearSuggestion),
        new(GameFeature.Skill, "icons/features/loadout", "popup_defeated_levelup_gear", EquipmentUtils.CanUpgradeSkill),
        new(GameFeature.Pet, "icons/features/pet", "popup_defeated_levelup_gear", EquipmentUtils.CanUpgradePet),
        new(GameFeature.Favour, "icons/features/favour", "popup_defeated_favour", ShouldShowFavourSuggestion),
    ];

    readonly DefeatScene scene = new();
    readonly Label training = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(8, 4) };
    readonly BaseSlotItem icon = new(80) { IsTouchable = false };
    readonly ListRow redirectBox;
    readonly Button btnTryAgain = new("btnTryAgain", Style.Orange, "Ingame/fight_on") { Size = new(260, 80) };
    Suggestion? shown;
    bool callsBoss;
    double closesAt;

    public PopupDefeated() => redirectBox = new ListRow(icon, "", 104)
    {
        Below = txtRedirect, Right = new Button("btnGo", Style.Blue, "Common/go") { Size = new(144, 73), OnClick = OnClickRedirect },
    };

    Label txtRedirect { get; } = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 2 };

    /// <param name="hero">Who fell.</param>
    /// <param name="enemy">Who laughs; nobody when the time was up and none was there.</param>
    /// <param name="stepsBack">The road goes on a chapter earlier.</param>
    public void Show(string hero, string? enemy, MapTheme land, bool stepsBack)
    {
        Show();
        Toast.forceHideToast();
        scene.Show(hero, enemy, land);
        callsBoss = !stepsBack && InGameBase.IsBossWaiting;
        training.Text = callsBoss ? "Ingame/defeat_boss_waits" : "Ingame/defeat_training";
        (btnTryAgain.Text, btnTryAgain.OnClick) = (callsBoss ? "Ingame/fight_boss" : "Ingame/fight_on", TryAgain);
        Stay();
        shown = Array.Find(suggestions, each => GameFeaturesUtils.IsUnlockedFeature(each.Feature) && each.IsUseful());
        redirectBox.Active = shown != null;
        if (shown == null) return;
        icon.Show(shown.Icon, (int)ItemRarity.Rare);
        redirectBox.Title.Text = shown.Title ?? GameFeaturesUtils.GetFeatureName(shown.Feature);
        txtRedirect.Text = LanguageUtils.GetLocalizeShort(shown.Text, LanguageCategory.GameFeatures);
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPopupDefeat();

    protected override UiNode Build() => new PopupFrame
    {
        Gap = 10,
        Content =
        [
            Banner.OverFrame(new Banner("Ingame/defeat", isVictory: false)),
            scene, training, redirectBox, btnTryAgain,
        ],
    };

    protected override void Enabled()
    {
        base.Enabled();
        Stage.Interface.Finger.Pressed += Stay;
    }

    protected override void Disabled()
    {
        Stage.Interface.Finger.Pressed -= Stay;
        base.Disabled();
    }

    /// <summary>The battle has long gone on, and other things wait to be opened.</summary>
    protected override void EveryFrame()
    {
        if (Clock.RealNow > closesAt) Hide();
    }

    void Stay() => closesAt = Clock.RealNow + StaysSeconds;

    static bool ShouldShowSummonSuggestion() =>
        DBHelper.GetGameData()?.ruby >= DBHelper.GetConfigInt("summon_11_price", 500) && Usefulness.Of(RewardType.summon_box) != Use.Never;

    static bool ShouldShowLevelupGearSuggestion() =>
        EquipmentUtils.CanUpgradeEquipment(EquipmentType.weapon) || EquipmentUtils.CanUpgradeEquipment(EquipmentType.armor);

    static bool ShouldShowFavourSuggestion() => FavourUtils.HasUnclaimedFavour() is not (false, false);

    void OnClickRedirect()
    {
        Hide();
        if (shown != null) GameFeaturesUtils.GoToFeature(shown.Feature);
    }

    /// <summary>The waves go on by themselves; the boss has to be called.</summary>
    void TryAgain()
    {
        Hide();
        if (callsBoss && InGameBase.IsBossWaiting) InGameBase.instance!.OnClickBossWave();
    }
}
