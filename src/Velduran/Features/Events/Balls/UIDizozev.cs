/*
 * Draws the interface over the ball game and turns touches into orders for the game and its hero.
 * It swaps between two faces: SetReadyUI shows the banner with the ticket booth, while
 * FadeOutBanner and SetBattleUI clear the court and bring up skill and combo. The phase itself
 * lives in the game controller, which is asked before a start, a cast or a close is let through. A
 * start runs from the booth through payment to the StartGame phase; aiming runs from AimArea
 * straight to the hero. Leaving a running game goes through a question first.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What lies over the court: prizes and the way in between games; round, combo and skill during one.</summary>
sealed class UIDizozev : Canvas
{
    const MiniEventType Event = MiniEventType.DizOzev;
    /// <summary>
    /// RoundSlides equals the height of the clipping node around txtRound, so one slide takes the
    /// words just out of sight. Change both together.
    /// </summary>
    const float FadeSeconds = 0.4f, RoundSlides = 48;

    /// <summary>
    /// The scene is loaded only if the player may leave a fight that is going on; otherwise the tap
    /// has no effect.
    /// </summary>
    public static readonly HubEntry Entry = new(Event, "banners/BouncyBrawl", static async () =>
    {
        if (await InGameBase.MayLeaveFight()) SceneConfig.LoadScene(SceneConfig.SCENE_PUN_BALL, showLoading: false);
    });

    readonly DizozevGameController game;
    readonly MiniEventRewardProgressBar progressBar = new(Event, "MiniEvent/dizozev_points") { Position = new(12, 140) };
    readonly Label txtRound = new("", Theme.Title) { Stretch = Stretch.Both, Align = At.Middle };
    readonly DizozevCombo comboHolder = new() { Position = new(23, 1138) };
    readonly DizozevBossWarning bossWarning = new() { Position = new(0, 480) };
    readonly TicketBooth booth;
    readonly Button btnUseSkill;
    readonly UiNode banner;
    Motion roundSequence;

    /// <summary>
    /// The game's playerController has to exist by now, because the aim area and the skill button
    /// are bound to it here for good.
    /// </summary>
    public UIDizozev(DizozevGameController game) : base(nameof(UIDizozev))
    {
        this.game = game;
        booth = new(Event, "MiniEvent/play") { OnPlay = OnClickStartGame };
        banner = new("banner") { Stretch = Stretch.Both, Content = [new Rays(1000, 0.5f) { Position = new(0, -20) }, Poster(), progressBar, booth] };
        btnUseSkill = new SkillButton { Position = new(180, 1162), OnClick = game.playerController.CastSkill };
        // AimArea goes in first and so lies beneath the rest: a touch on a button never reaches it
        // as an aim.
        Compose(new AimArea(game.playerController), new UiNode
        {
            Size = Reference, Anchor = At.Middle,
            Content =
            [
                banner, btnUseSkill, comboHolder, bossWarning,
                new Ribbon("") { Anchor = At.Top, Position = new(0, 36) },
                new UiNode { Anchor = At.Top, Position = new(0, 46), Size = new(246, 48), Clips = true, Content = [txtRound] },
                new InfoButton("btnGuide") { Position = new(20, 42), OnClick = OnClickOpenDizozevGuide },
                new CloseButton { Position = new(558, 32), OnClick = OnClickClose },
            ],
        });
    }

    /// <param name="lastRound">In which the hero fell, if he did.</param>
    public static string TellEnd(int? lastRound, int kills)
    {
        string gain = string.Format(LanguageUtils.GetLocalizeShort("dizozev_reward_sub_title", LanguageCategory.MiniEvent), kills);
        // With null only the gain is told; with 12 the line about falling in round 12 comes first
        // and the gain below it.
        return lastRound == null ? gain : string.Format(LanguageUtils.GetLocalizeShort("dizozev_fallen", LanguageCategory.MiniEvent), lastRound) + "\n" + gain;
    }

    public void UpdateUI()
    {
        booth.UpdateUI();
        progressBar.UpdateUI(grows: true);
    }

    public void SetReadyUI()
    {
        (btnUseSkill.Active, comboHolder.Active, bossWarning.Active) = (false, false, false);
        (banner.IsTouchable, booth.IsPlaying) = (true, false);
        // A fade out may still be running when the game ends early, and would pull against the
        // fade in.
        banner.StopMotions();
        banner.FadeTo(1, FadeSeconds);
        ShowOnRibbon(HubEntry.TitleOf(Event));
    }

    /// <summary>The bar of prizes stays awake unseen, so that it grows by the game's points before the player's eyes.</summary>
    public void FadeOutBanner()
    {
        (banner.IsTouchable, booth.IsPlaying) = (false, true);
        banner.StopMotions();
        banner.FadeTo(0, FadeSeconds);
    }

    /// <summary>
    /// The combo is active but at alpha 0, so it takes part without being seen yet.
    /// </summary>
    public void SetBattleUI()
    {
        (btnUseSkill.Active, comboHolder.Active, comboHolder.Alpha) = (true, true, 0);
        btnUseSkill.PopIn(0);
        Toast.MakeWayFor(btnUseSkill, upwards: true); // the monsters stay in sight for as long as the game lasts
    }

    /// <param name="isBusy">A skill has just been cast.</param>
    public void ShowSkill(bool isBusy = false) => btnUseSkill.IsOff = isBusy || game.CurrentState != DizozevGameState.AimPhase;

    public void SetRound(int round)
    {
        // Rounds beyond the boss round would carry the boss title too, as the test is not for
        // equality.
        bool isLast = round >= DizozevGameConstants.BOSS_ROUND;
        ShowOnRibbon(isLast ? $"<color=#ff7a6b>{LanguageUtils.GetLocalizeShort("boss_round", LanguageCategory.MiniEvent)}</color>" : $"{LanguageUtils.GetLocalizeShort("Round", LanguageCategory.Common)} {round}");
    }

    public void SetCombo(int combo) => comboHolder.SetCombo(combo);

    public void ResetCombo() => comboHolder.ResetCombo();

    public void ShowBossWarning(DBDizozevEnemy boss) => bossWarning.Show(boss);

    protected override void FirstFrame()
    {
        // Opens the guide by itself on the first visit only; later it takes the button.
        if (MiniEventUtils.TakeFirstVisit(Event)) OnClickOpenDizozevGuide();
    }

    static void OnClickOpenDizozevGuide() => PopupDizozevGuide.getInstance().Show();

    /// <summary>And there to the arcade, where the player came from.</summary>
    static void GoHome()
    {
        SceneHome.Open(SceneConfig.SCENE_PUN_BALL);
        // The popup is handed over as a callback instead of being shown here, since this scene is
        // on its way out.
        SceneConfig.LoadSceneAsyncSimple(SceneConfig.SCENE_HOME, static () => PopupSpecialEvent.getInstance().ShowAgain());
    }

    static Panel Poster() => new("ui/panel")
    {
        Position = new(32, 470), Size = new(576, 300),
        Content =
        [
            new FramedPicture(Entry.Banner) { Position = new(18, 18), Size = new(540, 188) },
            new Label("MiniEvent/desc_dizozev", Theme.RowTitle.Sized(23)) { Position = new(28, 210), Size = new(520, 66), Lines = 2, Align = At.Middle },
        ],
    };

    /// <summary>The old words drop out below, and the new ones bounce in from above.</summary>
    void ShowOnRibbon(string text)
    {
        // If "Round 3" arrives while "Round 2" is still sliding, the older slide has to end first,
        // or its Call would later put the old words back.
        roundSequence.Finish();
        // The very first words have nothing to push out, so they appear without a slide.
        if (txtRound.Text == "") txtRound.Text = text;
        else
            roundSequence = txtRound.MoveTo(new(0, RoundSlides), 0.15f, Ease.InQuad)
                .Then.Call(() => (txtRound.Text, txtRound.Position) = (text, new(0, -RoundSlides))).MoveTo(Vector2.Zero, 0.5f, Ease.OutBounce);
    }

    void OnClickStartGame(MiniGameFare fare)
    {
        // A second tap after a paid start finds another phase and stops here, before anything is
        // paid again.
        if (game.CurrentState != DizozevGameState.Ready) return;
        BaseResponse paid = fare == MiniGameFare.Token ? OfflineLogic.PlayDizOzevGameByToken() : OfflineLogic.PayMiniGame(Event, fare);
        // Payment comes first, and the phase changes only when it succeeded; a refused fare leaves
        // the game in Ready.
        if (paid.success == 1) game.UpdatePhase(DizozevGameState.StartGame);
    }

    void OnClickClose()
    {
        // In a phase that is neither playing nor Ready the tap does nothing.
        if (game.IsPlaying) AskToLeave().Forget();
        else if (game.CurrentState == DizozevGameState.Ready) GoHome();
    }

    /// <summary>The game stands meanwhile, so that the prize is the one which was asked about.</summary>
    async Task AskToLeave()
    {
        // Stopped under this canvas's own name, and released below under the same one.
        Clock.SetSpeed(Name, 0);
        bool leaves = await PopupMessage.AskAsync("MiniEvent/dizozev_confirm_close", "Common/confirmation", yes: "Common/ok", no: "Common/cancel");
        // Released whatever the answer was, and before EndGame, so that the ending does not run on
        // a stopped clock.
        Clock.SetSpeed(Name, 1);
        // GoHome is passed along for the game to call, so that the end of the game comes before
        // the way home.
        if (leaves) game.EndGame(GoHome);
    }

    /// <summary>The whole window beneath the buttons: holding aims, letting go throws.</summary>
    sealed class AimArea : TouchArea
    {
        readonly DizozevPlayerController hero;

        public AimArea(DizozevPlayerController hero) : base("aim") => (this.hero, Stretch) = (hero, Stretch.Both);

        /// <summary>
        /// Claims a drag in each direction, as aiming may move the finger anywhere.
        /// </summary>
        protected override bool TakesDrag(Vector2 way) => true;

        protected override void Held(float seconds)
        {
            Vector2 finger = Stage.Interface.Finger.Place;
            // The finger counts only while this area is the topmost thing under it. The camera's
            // transform leads from world to window, so its inverse turns the finger's place into a
            // point on the court. Sliding onto a button forbids the throw, which lets the player
            // call off a shot.
            if (Stage.Interface.Hit(finger) == this) hero.AimAt(Stage.World.Camera!.ToWindow(Stage.Interface.Window).Inverse().Apply(finger));
            else hero.SetCanShoot(false);
        }

        protected override void Released()
        {
            // The area may have been put to sleep while the finger was down; letting go must not
            // throw then.
            if (!IsAwake) return;
            // Aims once more at the finger's last place, and forbids the throw if that lies over a
            // button, so that Shoot works with the state at the moment of release.
            Held(0);
            hero.Shoot();
        }
    }

    sealed class SkillButton : Button
    {
        readonly UiNode words;

        public SkillButton() : base("btnUseSkill", Style.Purple)
        {
            Size = new(280, 104);
            // Kept in a field apart from the button's own look, so that pictures, label and price
            // can be dimmed together.
            Look.Add(words = new UiNode
            {
                Stretch = Stretch.Both,
                Content =
                [
                    new Image("effects/piercing_arrow") { Width = 96, Position = new(16, 26), Rotation = 80 },
                    new Image("effects/axe") { Width = 76, Position = new(6, 12), Rotation = 20 },
                    new Image("effects/magic_ball") { Width = 70, Position = new(44, 24) },
                    new Label("MiniEvent/dizozev_skill", Theme.Title) { Position = new(118, 8), Size = new(140, 42), Align = At.Middle },
                    new IconText("fair/balls/ball", $"×{DizozevPlayerController.SkillCost}", Theme.Button.Sized(23), iconSize: 30) { Anchor = At.Top, Position = new(48, 50) },
                ],
            });
        }

        /// <summary>
        /// Read anew after each frame, so whoever sets IsOff need not touch the look.
        /// </summary>
        protected override void AfterFrame() => words.Alpha = IsOff ? 0.55f : 1;
    }
}

/// <summary>
/// Page 1 pairs "banners/BrawlGuide1" with "MiniEvent/dizozev_guide_1", and so on to 4. A further
/// page needs a picture, a text and a higher count here.
/// </summary>
sealed class PopupDizozevGuide() : PopupGuide<PopupDizozevGuide>("MiniEvent/title_dizozev",
    [.. Enumerable.Range(1, 4).Select(static page => ($"banners/BrawlGuide{page}", $"MiniEvent/dizozev_guide_{page}"))])
{
    protected override UiNode Illustrate(string picture) => new FramedPicture(picture) { Size = new(488, 368) };
}
