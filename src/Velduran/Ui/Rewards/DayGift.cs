using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One day of a <see cref="DayStrip"/>. It breathes while it waits, and is stamped once it is claimed.</summary>
abstract class DayGift : TouchArea
{
    const float StampSeconds = 0.5f;

    readonly UiNode breather, pressed = new() { Stretch = Stretch.Both };
    readonly Image stamp;
    Claimable? shown;

    protected DayGift(Vector2 size, float stampSize, Vector2 stampAt)
    {
        Size = size;
        stamp = new("rewards/stamp") { Name = "stamp", Size = new(stampSize), Anchor = At.Middle, Position = stampAt, Rotation = 12 };
        breather = new() { Stretch = Stretch.Both, Content = [pressed, stamp] };
        Compose(breather);
    }

    public Claimable Shown => shown!;

    protected override Node Inside => pressed;

    protected override bool LightsUp => true;

    public void Show(Claimable gift)
    {
        bool isReady = gift.State == ClaimState.Ready, wasReady = shown?.State == ClaimState.Ready;
        (shown, Name, stamp.Active) = (gift, gift.Name, gift.IsClaimed);
        ShowGift(gift, $"{LanguageUtils.GetLocalizeShort("Day", LanguageCategory.DailyReward)} {gift.Goal}");
        breather.ShowNotice(isReady);
        if (isReady != wasReady && IsAwake) Breathe();
    }

    /// <summary>Answers how many seconds it takes.</summary>
    public float Stamp()
    {
        stamp.StopMotions();
        stamp.Scale = Vector2.Zero;
        stamp.ScaleTo(1, StampSeconds, Ease.OutBack).InRealTime();
        return StampSeconds;
    }

    protected abstract void ShowGift(Claimable gift, string day);

    protected override void Enabled() => Breathe();

    protected override void Pressed(Vector2 point) => pressed.GiveWay();

    protected override void Released() => pressed.SpringBack();

    void Breathe()
    {
        breather.StopMotions();
        breather.Scale = Vector2.One;
        if (shown?.State == ClaimState.Ready) breather.ScaleTo(1.03f, 0.7f, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }

    /// <summary>Its rewards side by side, each with its amount; one that has a cover is a surprise.</summary>
    protected sealed class Wares() : Row(gap: 2)
    {
        public void Show(Claimable gift, float largest, float room, TextStyle letters)
        {
            List<(string Picture, string Amount)> wares = gift.Cover != "" ? [(gift.Cover, "")]
                : [.. gift.Rewards.Select(static reward => (RewardLook.Of(reward).Picture, RewardLook.CountOf(reward)))];
            Fill(wares, (Ware ware, (string Picture, string Amount) each) => ware.Show(each.Picture, each.Amount, Math.Min(largest, room / wares.Count), letters));
            (Alpha, Color) = (gift.IsClaimed ? 0.45f : gift.IsMissed ? 0.8f : 1, gift.IsMissed ? Color.Gray : Color.White);
        }
    }

    sealed class Ware : Column
    {
        readonly Image icon = new("ui/lock");
        readonly Label amount = new("", Theme.RowTitle) { Height = 30, Align = At.Middle };

        public Ware() : base(gap: 0) => Compose(icon, amount);

        public void Show(string picture, string count, float size, TextStyle letters)
        {
            icon.Show(picture);
            amount.Set(count);
            (icon.Size, amount.Width, amount.Style, amount.Active) = (new(count == "" ? size * 1.15f : size), size, letters, count != "");
        }
    }
}

/// <summary>A cream card; gold and shining while it waits.</summary>
sealed class DayCard : DayGift
{
    const float CardWidth = 170;

    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Cutout rays = new("ui/light_rays") { Stretch = Stretch.Both, Margin = new(6, 6, 6, 12), Radius = 16, PictureSize = 340, Alpha = 0.8f };
    readonly Label title = new("", Theme.RowTitle) { Size = new(CardWidth - 24, 32), Anchor = At.Top, Position = new(0, 10), Align = At.Middle };
    readonly Wares wares = new() { Anchor = At.Middle, Position = new(0, 13) };
    readonly float iconSize;

    public DayCard(float height) : base(new(CardWidth, height), stampSize: height * 0.5f, stampAt: new(26, 6))
    {
        iconSize = height - 100;
        Content = [face, rays, title, wares];
    }

    protected override void ShowGift(Claimable gift, string day)
    {
        bool isReady = gift.State == ClaimState.Ready;
        TextStyle letters = isReady ? Theme.Title.Sized(23) : Theme.RowTitle.In(gift.IsClaimed || gift.IsMissed ? Theme.Tan : Theme.Brown);
        face.Show(isReady ? "ui/btn_yellow" : "ui/panel_row");
        (face.Color, rays.Active, title.Style) = (gift.IsMissed ? Theme.Pressed : Color.White, isReady, letters);
        title.Set(day);
        wares.Show(gift, iconSize, CardWidth - 24, letters);
    }

    protected override void EveryFrame() => rays.PictureRotation = Rays.Turn(Clock);
}

/// <summary>The wide stage of the last day; a hero stands on it in person.</summary>
sealed class DayStage : DayGift
{
    const float StageWidth = 532, WareAt = -116, WordsAt = 112;

    readonly Label title = new("", Theme.Warm.Sized(22)), name = new("", Theme.Title.Sized(34)) { Size = new(250, 50), Align = At.Middle };
    readonly Label note = new("Equipment/new_hero", Theme.Amount.Sized(20).In(Theme.Gold));
    readonly Wares wares = new() { Anchor = At.Middle, Position = new(WareAt, 0) };
    readonly HeroFrame frame;
    readonly AnimHeroUI hero;
    readonly float iconSize;

    public DayStage(float height) : base(new(StageWidth, height), stampSize: height * 0.6f, stampAt: new(WareAt + 50, 16))
    {
        iconSize = height - 90;
        hero = new(pointsPerUnit: height * 0.35f) { Stretch = Stretch.Both };
        frame = new(height * 0.72f) { Anchor = At.Middle, Position = new(WareAt, 0), IsTouchable = false, Content = [hero] };
        var words = new Column(gap: 0) { Anchor = At.Middle, Position = new(WordsAt, 0), Content = [title, name, note] };
        Content = [new Showcase { Stretch = Stretch.Both, Blocks = false, RaysAt = new(0.5f + WareAt / StageWidth, 0.5f) }, wares, frame, words];
    }

    protected override void ShowGift(Claimable gift, string day)
    {
        ItemRewardData? first = gift.Cover == "" && gift.Rewards.Count > 0 ? gift.Rewards[0] : null;
        bool isHero = first is { type: RewardType.hero };
        (frame.Active, note.Active, wares.Active, title.Active) = (isHero, isHero, !isHero, first != null);
        title.Set(day);
        name.Set(first?.GetRewardName() ?? day);
        wares.Show(gift, iconSize, room: 240, Theme.Title.Sized(23));
        if (!isHero) return;
        int rarity = (int)RewardLook.Of(first!).Rarity;
        frame.ShowRarity(rarity, rarity);
        hero.ShowAnimHero(first!.e_name_code);
    }
}
