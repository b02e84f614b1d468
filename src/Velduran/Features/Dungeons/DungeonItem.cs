/*
 * Shows one dungeon as a row that is either open or locked. The constructor builds both faces
 * once, and UpdateUI switches between them from the state of the kind and refreshes the level, the
 * keys and the notice. The first update that finds a formerly locked dungeon open also plays the
 * unlocking through LoseLock. Until UpdateUI has run, both faces are active and the texts are
 * empty.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A dungeon in the list: its banner and prize, the player's best and keys, and the way in or what opens it.</summary>
sealed class DungeonItem : Panel
{
    const float SideWidth = 216;

    readonly DungeonKind kind;
    readonly DungeonBanner banner = new(356) { Position = new(11, 10) };
    readonly Label best = new("", Theme.RowTitle.Sized(20));
    readonly KeyCounter keys = new();
    readonly LockIcon padlock = new(60) { Position = new(46, 72) };
    readonly Label requirement = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Both, Lines = 4, Align = At.Middle };
    readonly UiNode prize, way, lockPanel;
    readonly Button btnEnter;
    /// <summary>
    /// True if the dungeon was locked when the row was built and its opening has not been shown
    /// yet. A row built for an open dungeon starts with false and so skips the animation.
    /// </summary>
    bool wasLocked;

    public DungeonItem(DungeonKind kind) : base("ui/panel_row")
    {
        (this.kind, wasLocked, Size) = (kind, !kind.IsOpen, new(616, 178));
        banner.Show(kind);
        btnEnter = new($"Dungeon_BtnEnter{kind.Mode}", Style.Orange, "Dungeon/enter") { Size = new(SideWidth, 84), Letters = Theme.Button.Sized(26) };
        // A tap without keys takes the same path as one with keys, which leaves the answer to
        // UIDungeon.
        btnEnter.OnClick = btnEnter.OnRefused = () => UIDungeon.OnClickEnter(kind);
        prize = new Panel("ui/panel_dark") { Size = new(56, 54), Position = new(14, 86), Content = [new Image(kind.PrizeIcon) { Size = new(38), Anchor = At.Middle }] };
        foreach (UiNode part in (UiNode[])[new Label(kind.Title, Theme.Title.Sized(24)) { Position = new(16, 10), Size = new(184, 68), Lines = 2, Align = At.UpperLeft }, prize, padlock]) banner.Add(part);
        way = new Column(gap: 6)
        {
            Position = new(384, 18), Width = SideWidth,
            Content =
            [
                new Row(gap: 6) { Stretch = Stretch.Width, Content = [new Label("Dungeon/best", Theme.Note), best, new UiNode { Stretch = Stretch.Width }, keys] },
                btnEnter,
            ],
        };
        // The left padding of 384 puts the requirement where the way in stands when the dungeon is
        // open.
        lockPanel = new TouchArea($"Dungeon_BtnLock{kind.Mode}") { Stretch = Stretch.Both, Padding = new(384, 14, 16, 22), OnClick = OnClickLock, Content = [requirement] };
        Compose(banner, way, lockPanel);
    }

    public void UpdateUI()
    {
        // In the first update after the opening the padlock is still shown, because wasLocked is
        // true and LoseLock needs it to animate; the next update switches it off.
        bool isOpen = kind.IsOpen;
        (way.Active, prize.Active, lockPanel.Active, padlock.Active) = (isOpen, isOpen, !isOpen, !isOpen || wasLocked);
        banner.Tint = isOpen ? Color.White : Theme.Locked;
        requirement.Text = isOpen ? "" : WriteRequirement();
        best.Text = LanguageUtils.WriteLevel(kind.BestLevel);
        btnEnter.IsOff = kind.Keys < 1;
        btnEnter.ShowNotice(DungeonUtils.Invites(kind));
        keys.Show(kind);
        if (isOpen && wasLocked) LoseLock();
    }

    protected override void Created()
    {
        // A mode without a CountType of that name gets no target for flying keys.
        if (Word.Of<CountType>($"Key{kind.Mode}") is { } flying) CountFXManager.getInstance().SetTargetTransform(keys.Icon, flying);
    }

    /// <summary>The chapter stands out on a line of its own.</summary>
    string WriteRequirement()
    {
        var (world, level, chapter) = GameFeaturesUtils.GetUnlockConditionByChapter(kind.Feature);
        string text = GameFeaturesUtils.GetRequirement(kind.Feature);
        string name = GameUtils.GetStoryModeChapterName(world, level, chapter);
        // Swaps the space before the chapter's name for a line break. If the text does not hold
        // the name after a space, it stays as it is.
        return text.Replace($" {name}", $"\n<color=#4a2740>{name}</color>");
    }

    void OnClickLock() => GameFeaturesUtils.ShowGameFeatureUnlockRequire(kind.Feature);

    void LoseLock()
    {
        // Cleared first, so that a later update does not start the animation again.
        wasLocked = false;
        var flash = new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = 22, Alpha = 0 };
        banner.Add(flash);
        // Rattles from 0.4 to 0.8 seconds in three full swings of 16 to either side, ending
        // upright since the sine is back at zero. Then it grows and fades until 1.05, while the
        // flash begins at 0.8 and the prize appears from 0.9.
        padlock.Begin().Wait(0.4f).Count(0, 1, 0.4f, part => padlock.Rotation = 16 * MathF.Sin(part * MathF.Tau * 3), Ease.Linear)
            .Then.Call(SoundConfig.getInstance().PlaySoundPowerUp).ScaleTo(1.8f, 0.25f).FadeTo(0, 0.25f).InRealTime();
        prize.Alpha = 0;
        prize.Begin().Wait(0.9f).FadeTo(1, 0.3f).InRealTime();
        flash.Begin().Wait(0.8f).FadeTo(0.9f, 0.06f).Then.FadeTo(0, 0.4f).Then.Call(flash.Destroy).InRealTime();
    }
}
