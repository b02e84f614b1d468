/*
 * Draws a building of the castle grounds with its sign, in an open and a locked state. UpdateUI
 * asks whether the feature is unlocked, lets ShowOpen redo the look when that has changed, and
 * then has the subclass write the sign, or shows what is still required. The first time a building
 * is seen open, Appear plays its entrance, and UserData remembers that. A tap reaches the
 * onClickItem callback whether the building is open or locked.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Names must match those of GameFeature, since FeatureOf converts by text. They also name the
/// button and the castle_seen entry in UserData, so a rename would play the entrance again.
/// </summary>
enum CastleMode { None, Graveyard, Research, Alchemy }

/// <summary>A building of the castle with its sign: how much the player has for it, and what goes on there.</summary>
abstract class CastleItem : TouchArea
{
    /// <summary>
    /// The ribbon is laid out 268 / 0.78, about 344, wide and then scaled by 0.78, so that it comes
    /// out as wide as the sign.
    /// </summary>
    const float SignWidth = 268, SignHeight = 112, RibbonScale = 0.78f, PointsPerUnit = 124;
    const int Twinkles = 9;

    readonly LogoAnim castleIcon;
    readonly Image bgLock;
    readonly IconText counter;
    readonly UiNode sign;
    readonly Vector2 door;
    /// <summary>
    /// Null until the first UpdateUI, so that ShowOpen runs then, whichever state it finds.
    /// </summary>
    bool? wasOpen;

    /// <param name="foot">Of the building on the grounds; the sign hangs below, <paramref name="signAside"/> to the right.</param>
    /// <param name="doorAside">From the foot to the middle of the door.</param>
    protected CastleItem(CastleMode mode, string figure, Vector2 foot, float height, float signAside, float doorAside, Style ribbon, string currency)
        : base("Castle_Btn" + mode)
    {
        (castleMode, gameFeature) = (mode, FeatureOf(mode));
        (Size, Position) = (new(SignWidth + 32, height + SignHeight), foot - new Vector2(SignWidth / 2 + 16, height));
        // Within this item the foot lies at x = 134 + 16 = 150 and y = height; the door is 72
        // above it.
        door = new(SignWidth / 2 + 16 + doorAside, height - 72);
        castleIcon = new(figure, PointsPerUnit) { Stretch = Stretch.Width, Height = height };
        bgLock = new("ui/lock") { Size = new(60), Position = door - new Vector2(30) };
        counter = new("icons/currency/" + currency, "", Theme.Button.Sized(21), iconSize: 30);
        var lines = new Column { Stretch = Stretch.Both, Align = At.Middle, Padding = new(14, 18, 14, 13), Content = [counter, txtTime] };
        sign = new UiNode
        {
            Size = new(SignWidth, SignHeight), Anchor = At.Bottom, Position = new(signAside, 2),
            Content =
            [
                new Panel("ui/panel_tooltip") { Stretch = Stretch.Width, Height = 86, Anchor = At.Bottom, Blocks = false, Content = [lines] },
                new Ribbon($"GameFeatures/{gameFeature}")
                {
                    Style = ribbon, Width = SignWidth / RibbonScale, Scale = new(RibbonScale), Anchor = At.Top, Pivot = At.Top, Position = new(0, -8),
                },
            ],
        };
        Compose(castleIcon, bgLock, sign);
        OnClick = OnClickItem;
    }

    public CastleMode castleMode { get; }

    public GameFeature gameFeature { get; }

    public Action<CastleMode>? onClickItem { get; set; }

    protected static DBUserProperty Player => DBHelper.GetGameData()?.data ?? new();

    protected Label item_count => counter.Label;

    /// <summary>The lower line of the sign.</summary>
    protected Label txtTime { get; } = new("", Theme.Warm.Sized(16)) { Stretch = Stretch.Width, Align = At.Middle };

    /// <summary>For what else stands on it.</summary>
    protected UiNode Sign => sign;

    protected override bool LightsUp => true;

    public static GameFeature FeatureOf(CastleMode mode) => Word.Of<GameFeature>(mode.ToString()) ?? GameFeature.None;

    /// <summary>Several times a second while the grounds are seen.</summary>
    public void UpdateUI()
    {
        bool isOpen = GameFeaturesUtils.IsUnlockedFeature(gameFeature);
        // Just on a change, since ShowOpen resets the skeleton and repeated calls would keep
        // restarting the idle clip.
        if (isOpen != wasOpen) ShowOpen(isOpen);
        sign.ShowNotice(CastleHome.WaitingIn(gameFeature));
        if (isOpen) ShowSign();
        else txtTime.Text = GameFeaturesUtils.GetRequirement(gameFeature);
    }

    /// <summary>Writes <see cref="item_count"/> and <see cref="txtTime"/>; not called while the building is locked.</summary>
    protected abstract void ShowSign();

    protected static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Castle);

    protected override void Pressed(Vector2 point)
    {
        if (wasOpen == true) castleIcon.Skeleton.Play(1, "tap", blend: 0);
    }

    void OnClickItem()
    {
        // The lock swings by 18 * sin(18 * part), fading with 1 - part: about 15.8 at part 0.1 and
        // 0 at the end, so it comes to rest straight.
        if (wasOpen != true) bgLock.Begin().Count(0, 1, 0.4f, part => bgLock.Rotation = 18 * MathF.Sin(part * 18) * (1 - part), Ease.Linear).InRealTime();
        onClickItem?.Invoke(castleMode);
    }

    void ShowOpen(bool isOpen)
    {
        wasOpen = isOpen;
        (bgLock.Active, counter.Active, txtTime.Lines) = (!isOpen, isOpen, isOpen ? 1 : 2);
        castleIcon.Color = isOpen ? Color.White : Theme.Locked;
        castleIcon.Skeleton.Reset();
        if (!isOpen) return;
        castleIcon.SetRepeatAnim("idle");
        string seen = $"castle_seen_{castleMode}";
        if (UserData.GetDataInt(seen, 0) > 0) return;
        // Marked before the entrance plays, so that one cut short is not played again.
        UserData.SetDataInt(seen, 1);
        Appear();
    }

    void Appear()
    {
        castleIcon.Skeleton.Play(1, "appear", blend: 0);
        SoundConfig.getInstance().PlaySoundPowerUp();
        for (int i = 0; i < Twinkles; i++)
        {
            // The angles spread over the upper half circle: i = 0 gives 10 degrees, 4 gives 90 and
            // 8 gives 170. Y grows downward, hence the -sin below; the middle twinkle rises 220
            // straight up.
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + 0.5f) / Twinkles);
            var twinkle = new Image("effects/twinkle") { Size = new(56), Position = door - new Vector2(28), Scale = Vector2.Zero };
            Add(twinkle);
            // Odd twinkles grow to 1.5, even ones to 1. Each destroys itself at the end, or it
            // would stay on as a child of the building.
            twinkle.MoveTo(twinkle.Position + new Vector2(cos * 160, -sin * 220), 0.6f, Ease.OutCubic).ScaleTo(1 + i % 2 * 0.5f, 0.3f)
                .Then.ScaleTo(0, 0.4f).Then.Call(twinkle.Destroy).InRealTime();
        }
    }
}
