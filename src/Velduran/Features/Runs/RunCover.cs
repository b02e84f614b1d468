/*
 * Covers its parent while a run battle is on and shows level, perks and coins. BattleSpawned
 * switches it on or off by the kind of battle and hooks it to the run's callbacks for experience
 * and coins, while the perks and the speed button are checked each frame. LevelBar draws the level
 * and is also used by the perk choice popups.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over the lower home screen during a run: the level, the perks and the coins so far, and a video for double speed.</summary>
sealed class RunCover : Panel, IBattleListener
{
    readonly BattleController battle;
    readonly GameDataManager run = GameDataManager.getInstance();
    readonly LevelBar level = new() { Stretch = Stretch.Width };
    readonly OwnedPerks perks = new(slot: 82, showsStars: true) { Anchor = At.Middle };
    readonly CurrencyPill coins = new("coins", "icons/currency/gold", 190) { HasPlus = false, IsTouchable = false };
    readonly Button btnSpeedUp = new("btnSpeedUp", Style.Blue, "Ingame/run_faster", "ui/speed_x2") { Size = new(220, 76), OnClick = static () => InGameBase.instance?.OnClickSpeedUp() };

    public RunCover(BattleController battle) : base("ui/panel")
    {
        this.battle = battle;
        (Stretch, Padding, Active) = (Stretch.Both, new(24, 22, 24, 30), false);
        Compose(new Column(gap: 12)
        {
            Stretch = Stretch.Both, Align = At.Middle,
            Content =
            [
                level,
                new Panel("ui/panel_dark") { Stretch = Stretch.Both, Content = [perks] },
                new Row(gap: 48) { Height = 76, Content = [coins, btnSpeedUp] },
            ],
        });
    }

    void IBattleListener.BattleSpawned()
    {
        // Any other battle hides the cover and leaves the run's callbacks untouched.
        Active = battle.Mode is RunBattle;
        if (!Active) return;
        CountFXManager.getInstance().SetTargetTransform(coins.Icon, CountType.Gold);
        (run.m_OnUpdateEXP, run.m_OnUpdateCoin) = (UpdateEXP, UpdateCoinCollected);
        // The callbacks bring later changes only, so the present values are written once by hand.
        UpdateEXP();
        UpdateCoinCollected(run.m_CoinCollected);
    }

    /// <summary>
    /// Checked each frame, so the button goes as soon as the video is watched or double speed comes
    /// from elsewhere.
    /// </summary>
    protected override void EveryFrame() => btnSpeedUp.Active = !run.m_SpeedUpAdWatched && !DBHelper.IsX2Speeding();

    protected override bool BackPressed() => PopupSettingInGame.AskByKey();

    void UpdateEXP() => level.Show(run.m_Level, run.CalcEXPPercent());

    void UpdateCoinCollected(float total) => coins.Write($"{Readable.Coins(total)}");
}

/// <summary>The hero's level within the run, on the way to the next.</summary>
sealed class LevelBar : UiNode
{
    readonly EXPBar bar = new() { Stretch = Stretch.Width, Height = 40, Margin = new(22, 0, 0, 0), Anchor = At.Left, Letters = Theme.Amount.Sized(23) };
    readonly Image star = new("icons/currency/exp") { Size = new(54), Anchor = At.Left };
    /// <summary>
    /// The level last written. It starts at 0, so the first call with level 1 or more writes the
    /// text.
    /// </summary>
    int shown;

    public LevelBar()
    {
        Height = 54;
        Compose(bar, star);
    }

    public void Show(int level, float part)
    {
        bar.SetValue(part);
        // The bar moves with every call, but text and star only with a new level: going from level
        // 3 at 0.2 to level 3 at 0.6 just fills the bar.
        if (level == shown) return;
        shown = level;
        WriteLevel();
        star.Swell(1.3f);
    }

    /// <summary>
    /// The level text is formatted once and kept, so a change of language has to write it again
    /// from shown.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, WriteLevel);

    void WriteLevel() => bar.Write($"{string.Format(LanguageUtils.GetLocalizeShort("level", LanguageCategory.Perk), shown)}");
}
