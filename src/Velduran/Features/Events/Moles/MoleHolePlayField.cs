/*
 * Takes a MoleGame through one round on screen. OnClickStartGame ties the game's events to the
 * holes and starts the Play routine, which covers the field for the countdown, advances the game
 * frame by frame and reports its end. A press goes another way: OnClickHole swings the hammer, and
 * only when the blow lands does OnHammerSmashDown ask the game what was struck and show it. Game
 * is the state they share: while it is set a round is on, and between rounds the Tease routine
 * moves the same holes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The nine holes and the hammer. It shows a <see cref="MoleGame"/> from the countdown to the alarm clock, in real time: the
/// pace of the battle does not reach it.
/// </summary>
sealed class MoleHolePlayField : UiNode
{
    const int Coins = 9;
    const float BetweenPeeks = 1.1f;

    static readonly Vector2 firstHole = new(114, 650), betweenHoles = new(206), toHead = new(0, -110);

    readonly MoleHole[] moleHoles;
    readonly MoleHammer hammer;
    readonly MoleScoreboard scoreboard = new();
    readonly Image[] coins = [.. Enumerable.Range(0, Coins).Select(static _ => new Image("icons/currency/gold") { Size = new(38), Alpha = 0 })];
    readonly Image blood = new("ui/blood_screen") { Stretch = Stretch.Both, Alpha = 0 };
    readonly PopupBG cover = new() { Active = false };
    readonly LogoAnim countdown = new("fair/moles/countdown", pointsPerUnit: 160) { Position = new(320, 760) };
    readonly UiNode specialNotice;

    public MoleHolePlayField()
    {
        Size = Canvas.Reference;
        hammer = new(OnHammerSmashDown);
        moleHoles = [.. Enumerable.Range(0, MoleGame.Holes).Select(NewHole)];
        specialNotice = NewSpecialNotice();
        cover.Add(new UiNode { Size = Canvas.Reference, Anchor = At.Middle, Content = [specialNotice, countdown] });
        // Not composed into this node, so Shake, which moves the node, leaves the veil still.
        Veil = new() { Stretch = Stretch.Both, Content = [blood, cover] };
        Compose([.. moleHoles, .. coins, hammer, scoreboard]);
    }

    /// <summary>Countdown, alarm clock and the flash of a bomb: for its screen to lay over the whole window.</summary>
    public UiNode Veil { get; }

    /// <summary>From the countdown until the alarm clock has rung.</summary>
    public MoleGame? Game { get; private set; }

    public bool isPlaying => Game != null;

    /// <summary>The score is final; the alarm clock is yet to ring.</summary>
    public required Action<MoleGame> OnTimeUp { get; init; }

    /// <summary>
    /// Called when Game is null again, so a screen that refreshes itself from here already finds
    /// isPlaying false.
    /// </summary>
    public required Action<MoleGame> ONGameOver { get; init; }

    /// <summary>
    /// Needs a new MoleGame for each round: the handlers are not taken off again, so one passed
    /// twice would show every mole twice.
    /// </summary>
    public void OnClickStartGame(MoleGame game)
    {
        if (isPlaying) return;
        Clear();
        Game = game;
        game.CameUp += (hole, mole) => moleHoles[hole].Show(mole);
        game.WentDown += (hole, mole) => moleHoles[hole].Hide(mole);
        Start(Play(game));
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.APPLICATION_QUIT, LeaveWithWindow);

    protected override void Enabled()
    {
        Clear();
        Start(Tease());
    }

    /// <summary>A round that is cut off must not leave the music silent.</summary>
    protected override void Disabled()
    {
        if (isPlaying) SoundManager.getInstance().UpdateSoundMusicSetup();
        // Otherwise the next OnClickStartGame would take the cut-off round for a running one and
        // return at once.
        Game = null;
    }

    /// <summary>No round can be left before its end, so the clock runs out without the player.</summary>
    void LeaveWithWindow()
    {
        // Game stays set while the alarm clock rings, but OnTimeUp has been called by then; the
        // test on IsOver keeps it from being called twice.
        if (Game is not { IsOver: false } game) return;
        game.RunOut();
        OnTimeUp(game);
    }

    void Clear()
    {
        // Comes first, since a teasing routine left running would raise moles in the holes that
        // are emptied here.
        StopRoutines();
        cover.Active = false;
        scoreboard.Clear();
        foreach (MoleHole hole in moleHoles) hole.Clear();
    }

    IEnumerator<Wait> Play(MoleGame game)
    {
        SoundConfig sounds = SoundConfig.getInstance();
        SoundManager.getInstance().MuteLoopSound();
        scoreboard.ShowTime(game.SecondsLeft);
        Cover("countdown", announcesQueen: game.IsSpecial);
        for (int second = 0; second < 3; second++)
        {
            sounds.PlaySoundCountdownSeconds();
            yield return Wait.RealSeconds(1);
        }
        sounds.PlaySoundCountdownStart();
        // The clip decides when the round begins: its done callback in Cover takes the cover away.
        yield return Wait.Until(() => !cover.Active);

        while (!game.IsOver)
        {
            // Waiting before the first Advance keeps the frame that ended the countdown out of the
            // playing time.
            yield return Wait.NextFrame;
            game.Advance(Clock.RealDelta);
            scoreboard.ShowTime(game.SecondsLeft);
        }

        // Called before the alarm rather than after it, so the score is reported even if the field
        // is disabled while the clock rings.
        OnTimeUp(game);
        sounds.PlaySoundTimeup();
        SoundManager.getInstance().UpdateSoundMusicSetup();
        Cover("time_up", announcesQueen: false);
        yield return Wait.Until(() => !cover.Active);

        scoreboard.ComeToRest();
        Game = null;
        ONGameOver(game);
        Start(Tease());
    }

    /// <summary>Between the rounds the moles look whether the coast is clear.</summary>
    IEnumerator<Wait> Tease()
    {
        // Starts at the middle hole and has no end of its own; Clear stops it. Each step is at
        // least 2 and less than the nine holes, so the same hole never comes twice running: from 7
        // a step of 4 leads to 2.
        for (int hole = 4, turn = 0; ; hole = (hole + Dice.Scatter.Next(2, 5)) % MoleGame.Holes, turn++)
        {
            // Every other turn is a normal mole; the draw for the turns between stops short of
            // Special, so the queen does not peek.
            moleHoles[hole].Peek(turn % 2 == 0 ? MoleHoleType.Normal : (MoleHoleType)Dice.Scatter.Next((int)MoleHoleType.Special));
            yield return Wait.RealSeconds(BetweenPeeks);
        }
    }

    /// <summary>
    /// Returns at once. Whoever needs the end of the clip waits for cover.Active to turn false.
    /// </summary>
    void Cover(string clip, bool announcesQueen)
    {
        (cover.Active, specialNotice.Active) = (true, announcesQueen);
        countdown.Skeleton.Play(0, clip, blend: 0, done: () => cover.Active = false);
        if (announcesQueen) specialNotice.PopIn(delay: 0);
    }

    void OnClickHole(int hole)
    {
        if (isPlaying) hammer.Swing(hole, moleHoles[hole].Middle);
    }

    void OnHammerSmashDown(int hole)
    {
        SoundConfig.getInstance().PlaySoundHammerHit();
        // The round may have ended between the tap and the blow, and the game may have nothing to
        // strike in that hole; then only the sound of the hammer remains.
        if (Game?.Strike(hole) is not { Mole: var mole } blow) return;
        moleHoles[hole].OnHit(mole);
        bool explodes = mole is { Health: 0, Kind.Type: MoleHoleType.Boom };
        Shake(explodes ? 10 : 3, explodes ? 0.4f : 0.15f);
        if (explodes) blood.FadeTo(0.9f, 0.08f).Then.FadeTo(0, 0.6f).InRealTime();
        if (mole.Health > 0) return;

        Vector2 head = moleHoles[hole].Middle + toHead;
        // The text is 160 wide around this point. In the left column, with its middle at x = 114,
        // a shift of -70 would begin it at -36, outside the field; +20 begins it at 54.
        scoreboard.Add(blow, head + new Vector2(hole % 3 == 0 ? 20 : -70, -30));
        if (mole.Kind.Type is MoleHoleType.Gold or MoleHoleType.Special) ThrowCoins(head);
    }

    /// <summary>
    /// The count falls from 1 to 0 and scales the swing, so the last step puts Position at exactly
    /// zero. Position is set outright, not added to, so a shake cut off by the next leaves no
    /// offset; the field must therefore rest at zero.
    /// </summary>
    void Shake(float points, float seconds)
    {
        this.StopMotions();
        this.Begin().Count(1, 0, seconds, left => Position = new Vector2(MathF.Sin(left * seconds * 70), MathF.Cos(left * seconds * 90)) * points * left, Ease.Linear).InRealTime();
    }

    /// <summary>
    /// The nine coins are shared by all holes, so a new throw takes back those still in the air.
    /// Sideways speeds run from -240 to 240. Time runs from 0 to 1 over 0.8 seconds: a coin that
    /// starts at -600 is 150 points up at half time and back at its starting height at the end.
    /// </summary>
    void ThrowCoins(Vector2 from)
    {
        SoundConfig.getInstance().PlaySoundCoinCollect();
        foreach (var (number, coin) in coins.Index())
        {
            var speed = new Vector2((number - Coins / 2) * 60, Anywhere.Between(-760, -360));
            coin.StopMotions();
            coin.Alpha = 1;
            coin.Begin().Count(0, 1, 0.8f, time => coin.Position = from - coin.Size / 2 + speed * time + new Vector2(0, 600 * time * time), Ease.Linear)
                .FadeTo(0, 0.8f, Ease.InCubic).InRealTime();
        }
    }

    /// <summary>
    /// Numbers run along the rows: hole 5 is column 2, row 1, with its middle at (526, 856).
    /// </summary>
    MoleHole NewHole(int number) => new(number, firstHole + new Vector2(number % 3, number / 3) * betweenHoles) { OnPress = () => OnClickHole(number) };

    static Panel NewSpecialNotice()
    {
        var queen = new LogoAnim(MoleHole.FigureOf(MoleHoleType.Special), pointsPerUnit: 80) { Position = new(102, 100) };
        queen.SetRepeatAnim("idle");
        var words = new Label("MiniEvent/whack_a_mole_special", Theme.Title.Sized(27).In(Theme.Gold)) { Position = new(196, 10), Size = new(340, 120), Lines = 3, Align = At.Middle };
        return new("ui/panel_tooltip") { Name = "specialNotice", Position = new(40, 430), Size = new(560, 144), Content = [queen, words] };
    }
}
