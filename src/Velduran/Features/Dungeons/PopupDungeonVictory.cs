/*
 * Asks between two levels of a dungeon chain whether to go on, and answers through the task that
 * ShowAutoSweepAsync returns. ShowWay picks one of two states by the number of keys: with a key, a
 * three-second countdown that answers true by itself; without one, a button that plays a video for
 * a key. LookForKeys moves from the second state to the first when keys turn up. The same dungeon
 * kind and won level serve both states, so they are set before ShowWay runs.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Between two levels of a chain: the prize of the last, and a short count to the next. Without a key it waits, and a video
/// brings one.
/// </summary>
sealed class PopupDungeonVictory : AskingPopup<PopupDungeonVictory, bool>
{
    const float CountdownSeconds = 3, RingSize = 96, ButtonWidth = 290, ButtonHeight = 92;

    /// <summary>A frame that stalls takes no more than this of the time to decide.</summary>
    const float LongestStep = 0.1f;

    readonly ItemReward prize = new(132) { Anchor = At.Middle };
    readonly Label next = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3 };
    readonly Label txtCountdown = new("", Theme.Title.Sized(25)) { Size = new(RingSize), Align = At.Middle };
    readonly Cutout circleCountDown = Disc(RingSize - 10, Theme.Gold);
    readonly Image key = new("ui/lock") { Size = new(72), Margin = new(12, 0) };
    readonly Button btnNext = new("btnNext", Style.Orange) { Letters = Theme.Button.Sized(28), Size = new(ButtonWidth, ButtonHeight) };
    readonly ButtonRewardedVideo btnWatchAd;
    readonly UiNode clock;
    DungeonKind kind = DungeonKind.All[0];
    int wonLevel;

    public PopupDungeonVictory()
    {
        clock = new UiNode { Content = [Disc(RingSize, Theme.Plum), Disc(RingSize - 10, Theme.Dusk), circleCountDown, Disc(RingSize - 32, Theme.Plum), txtCountdown] };
        btnNext.OnClick = () => Answer(true);
        // OnMissed looks for keys once more, because updates that arrive during a video are passed
        // over.
        btnWatchAd = new("btnWatchAd", "dungeon_auto_sweep", "")
        {
            Size = new(ButtonWidth, ButtonHeight), OnReward = TakeKey, OnMissed = _ => LookForKeys(), OnRefused = () => Toast.showToast("Dungeon/no_more_videos"),
        };
    }

    protected override bool WhenClosed => false;

    DailyResourceData KeyRequest => DungeonUtils.GetKeyRequest(kind.Mode);

    /// <summary>True goes on with the next level; there is a key for it then.</summary>
    public static Task<bool> ShowAutoSweepAsync(DungeonKind kind, int wonLevel, BaseRewardData? reward) => getInstance().ShowAutoSweep(kind, wonLevel, reward);

    public override void Hide()
    {
        // The countdown has to stop here; left running, it would still reach its Answer(true)
        // after the player had declined.
        StopRoutines();
        base.Hide();
    }

    protected override UiNode Build() => new PopupFrame(hasClose: false)
    {
        Gap = 12,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 200, Content = [prize] },
            new Panel("ui/panel_row")
            {
                Stretch = Stretch.Width, Height = 128,
                Content = [new Row(Theme.Inset) { Stretch = Stretch.Both, Padding = new(18, 4, 18, 10), Content = [clock, key, next] }],
            },
            new Row(gap: 12) { Content = [new Button("btnOk", Style.Sand, "Dungeon/enough") { Size = new(220, ButtonHeight), IsBack = true, OnClick = Hide }, btnNext, btnWatchAd] },
        ],
    };

    /// <summary>
    /// The page of the dungeons posts this event too, from the callback it hands to the popup for
    /// missing keys.
    /// </summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_UI_DUNGEON, LookForKeys);

    /// <summary>Midnight brings some to whoever waits here without one. During a video that is seen only after it.</summary>
    void LookForKeys()
    {
        // An active btnNext means that a key was found and the countdown runs, so a further event
        // does not start a second one.
        if (IsShown && !btnNext.Active && !VideoState.Current.IsUnderWay) ShowWay();
    }

    Task<bool> ShowAutoSweep(DungeonKind dungeon, int level, BaseRewardData? reward)
    {
        // Ask gives the task that Answer completes later; it is kept here and returned once the
        // popup is filled.
        Task<bool> answer = Ask();
        (kind, wonLevel) = (dungeon, level);
        Below<PopupFrame>()!.Title = DungeonLooks.Text("level_won", wonLevel);
        // A reward that is null or holds no items may leave the list empty; then a bare item of
        // the dungeon's prize type stands in, so the showcase has something to draw.
        prize.SetData(BaseRewardData.GetListItemRewardData(reward, false).FirstOrDefault() ?? new() { type = kind.Prize });
        prize.PopIn(delay: 0.1f);
        ShowWay();
        return answer;
    }

    void ShowWay()
    {
        // The clock and btnNext go together, and the video button and key picture are their
        // opposite. LookForKeys reads btnNext.Active as the sign of which state is on, so keep
        // these in step.
        bool hasKey = clock.Active = btnNext.Active = kind.Keys > 0;
        btnWatchAd.Active = key.Active = !hasKey;
        if (hasKey) OfferNextLevel();
        else OfferVideo();
    }

    void OfferNextLevel()
    {
        next.Text = DungeonLooks.Text("next_level", kind.LevelAfter(wonLevel));
        (btnNext.Icon, btnNext.Text) = (kind.KeyIcon, DungeonLooks.Text("go_on", kind.KeyCount));
        Start(CountdownToSweep());
    }

    void OfferVideo()
    {
        // Must come before the text below, which reads IsOff to choose between the offer of a
        // video and the notice that no key is left.
        btnWatchAd.IsOff = !DailyResourceUtils.IsDailyAdAvailable(KeyRequest);
        (int watched, int most) = DailyResourceUtils.Count(KeyRequest, DailyResourceType.Ad);
        // Shows the videos that remain, not those watched: 1 watched of 3 reads 2/3.
        btnWatchAd.Text = DungeonLooks.Text("go_on", $"{most - watched}/{most}");
        next.Text = btnWatchAd.IsOff ? kind.NoKeyLeft : "Dungeon/key_for_video";
        key.Show(kind.KeyIcon);
    }

    void TakeKey()
    {
        OfflineLogic.ClaimDailyResourceRewardByWatchAd(KeyRequest);
        // The keys are counted again after the claim. If it brought none the answer is false, so
        // true still means that a key is there.
        Answer(kind.Keys > 0);
    }

    IEnumerator<Wait> CountdownToSweep()
    {
        // Starts at 2, so the ticks sound when 2 and then 1 second are left. None sounds at 3,
        // where the count begins, nor at 0, where the loop has ended and the start sound takes
        // over.
        int nextTick = (int)CountdownSeconds - 1;
        // Real time, capped for each frame: one that stalls for 0.5 s takes off only 0.1, so the
        // count spans about 30 frames at least. The cap also keeps a long frame from jumping over
        // a tick.
        for (float left = CountdownSeconds; left > 0; left -= Math.Min(Clock.RealDelta, LongestStep))
        {
            circleCountDown.To = left / CountdownSeconds;
            txtCountdown.Write($"{left:0.0}");
            if (left <= nextTick)
            {
                nextTick--;
                SoundConfig.getInstance().PlaySoundCountdownSeconds();
            }
            yield return Wait.NextFrame;
        }
        SoundConfig.getInstance().PlaySoundCountdownStart();
        Answer(true);
    }

    /// <summary>
    /// A radius of half the size rounds the square into a full circle; no picture is needed, only
    /// the colour.
    /// </summary>
    static Cutout Disc(float size, Color color) => new((Picture?)null) { Size = new(size), Radius = size / 2, Color = color, Anchor = At.Middle };
}
