/*
 * Shows the defeat in two steps: first the large caption alone, then a panel with the ways on.
 * Home and level-up load another scene through LeaveFor, while replay, better gear and crafting go
 * through OnClickReplay, which closes the popup and calls OnReplay. The scene sets OnReplay before
 * it calls Show; without it those three buttons only close the popup.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Says that the hero has fallen, and then where the player may go.</summary>
sealed class UIGameOver : SingletonPopup<UIGameOver>
{
    const float CaptionSeconds = 0.5f, LandingSeconds = 0.1f;

    readonly Label txtGameOver = new("Campaign/game_over", Theme.Title.Sized(72).In(Theme.Red)) { Anchor = At.Middle };
    /// <summary>
    /// Null until Build has made it, so code that touches it needs a popup that is already built.
    /// </summary>
    Column layoutAction = null!;

    /// <summary>The player wants to try again, with or without new gear: the panel only closes, and its scene leads on.</summary>
    public Action? OnReplay { get; set; }

    public override void Show()
    {
        base.Show();
        (layoutAction.Active, txtGameOver.Active) = (false, true);
        // A sequence left over from an earlier Show would otherwise bring the panel up too soon
        // and cut the new caption short.
        StopRoutines();
        Start(ShowGameOverDialog());
    }

    public void OnClickHome() => LeaveFor(SceneConfig.SCENE_HOME);

    public void LevelUpHero() => LeaveFor(SceneConfig.SCENE_EQUIPMENT);

    public void OnClickReplay()
    {
        // Closed before the callback, because that may lead to another scene, as it does in
        // SceneCampaign.
        Hide();
        OnReplay?.Invoke();
    }

    public void GetBetterGear() => OnClickReplay();

    public void Crafting() => OnClickReplay();

    protected override UiNode Build()
    {
        var ways = new Row(gap: 10)
        {
            Way("btnLevelUp", "Loadout/level_up", "icons/currency/hero_upgrade", LevelUpHero),
            Way("btnBetterGear", "Campaign/better_gear", "icons/features/loadout", GetBetterGear),
            Way("btnCraft", "Campaign/craft", "icons/features/alchemy", Crafting),
        };
        layoutAction = new(gap: 18)
        {
            Anchor = At.Middle, Align = At.Middle, Position = new(0, -40),
            Content =
            [
                new Banner("Campaign/game_over", isVictory: false),
                new Panel("ui/panel")
                {
                    Padding = new(24, 22, 24, 30),
                    Content = [new Column(gap: 14) { Align = At.Middle, Content = [new Label("Campaign/come_back_stronger", Theme.RowTitle.Sized(24)), ways] }],
                },
                new Row(gap: 16)
                {
                    new Button("btnHome", Style.Blue, "Campaign/home") { Size = new(230, 80), IsBack = true, OnClick = OnClickHome },
                    new Button("btnReplay", Style.Orange, "Campaign/replay") { Size = new(230, 80), OnClick = OnClickReplay },
                },
            ],
        };
        return new() { Stretch = Stretch.Both, Content = [new PopupBG(), txtGameOver, layoutAction] };
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPopupDefeat();

    static Button Way(string name, string text, string icon, Action go) => new(name, Style.Yellow, text)
    {
        Size = new(166, 150), Letters = Theme.ButtonSmall, OnClick = go, Content = [new Image(icon) { Size = new(84) }],
    };

    IEnumerator<Wait> ShowGameOverDialog()
    {
        // Counted in real time, like the landing, so that neither depends on the pace of the game.
        // The panel appears after 0.5 seconds at three times its size and shrinks to its own by
        // 0.6, as if it dropped onto the screen.
        yield return Wait.RealSeconds(CaptionSeconds);
        (layoutAction.Active, txtGameOver.Active, layoutAction.Scale) = (true, false, new Vector2(3));
        layoutAction.ScaleTo(1, LandingSeconds).InRealTime();
    }

    void LeaveFor(string scene)
    {
        Hide();
        QZGameLog.LogScreen(SceneConfig.SCENE_STORY_MODE, scene);
        SceneConfig.LoadScene(scene, showLoading: true);
    }
}
