/*
 * Shows one day's gift as a card that can be pressed. Show takes the gift's present state, sets
 * the stamp, lets the subclass lay out its picture through ShowGift and starts or stops the
 * breathing when readiness changes. DayCard and DayStage pass the rewards on to Wares, which shows
 * them either openly or wrapped under a cover. Claiming itself is left to the owner, which calls
 * Show with the new state first and Stamp after it, because Stamp moves the stamp but does not
 * make it active.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One day of a <see cref="DayStrip"/>. It breathes while it waits, and is stamped once it is claimed.</summary>
abstract class DayGift : Pressable
{
    const float StampSeconds = 0.5f;

    /// <summary>
    /// Holds Look and the stamp together, so a claimed card and its stamp keep one scale; the
    /// stamp's own scale belongs to Stamp.
    /// </summary>
    readonly UiNode breather;
    readonly Image stamp;
    Claimable? shown;

    protected DayGift(Vector2 size, float stampSize, Vector2 stampAt)
    {
        Size = size;
        stamp = new("rewards/stamp") { Name = "stamp", Size = new(stampSize), Anchor = At.Middle, Position = stampAt, Rotation = 12 };
        breather = new() { Stretch = Stretch.Both, Content = [Look, stamp] };
        Compose(breather);
    }

    protected override UiNode Look { get; } = new() { Stretch = Stretch.Both };

    /// <summary>
    /// Null until the first Show, in spite of its type, so a gift must have been shown before this
    /// is read.
    /// </summary>
    public Claimable Shown => shown!;

    protected override Node Inside => Look;

    public void Show(Claimable gift)
    {
        // The old state has to be read before the next line overwrites it. On the first call there
        // is none, which counts as not ready.
        bool isReady = gift.State == ClaimState.Ready, wasReady = shown?.State == ClaimState.Ready;
        (shown, Name, stamp.Active) = (gift, gift.Name, gift.IsClaimed);
        // The goal doubles as the number of the day, so a goal of 3 is written as the word for day
        // followed by 3.
        ShowGift(gift, $"{LanguageUtils.GetLocalizeShort("Day", LanguageCategory.DailyReward)} {gift.Goal}");
        breather.ShowNotice(isReady);
        // Only a change touches the motion, so refreshing a gift that is still ready does not jerk
        // it back to its first size. For a gift that is not awake, Enabled starts the breathing
        // later.
        if (isReady != wasReady && IsAwake) Breathe();
    }

    /// <summary>Answers how many seconds it takes.</summary>
    public float Stamp()
    {
        // An earlier stamping may have stopped halfway, so its motion ends before the scale goes
        // to zero and grows again. The sound comes after a third of the half second, about 0.17 s
        // in, while the stamp is still moving. The caller waits for the returned time before it
        // shows the rewards.
        stamp.StopMotions();
        stamp.Scale = Vector2.Zero;
        stamp.ScaleTo(1, StampSeconds, Ease.OutBack).InRealTime();
        CallFuncDelay.CallFunc(StampSeconds / 3, realtime: true, SoundConfig.getInstance().PlaySoundStamp);
        return StampSeconds;
    }

    protected abstract void ShowGift(Claimable gift, string day);

    protected override void Enabled() => Breathe();

    /// <summary>
    /// A count of 0 or 1 gives "1", the very text by which Ware decides to hide the amount of a
    /// lone reward.
    /// </summary>
    static string AmountOf(ItemRewardData reward) => reward.count <= 1 ? "1" : RewardLook.WorthOf(reward);

    void Breathe()
    {
        // A stopped swing can leave the scale anywhere between 1 and 1.03; without the reset the
        // next one would swing from there, and a claimed gift would stay slightly too large.
        breather.StopMotions();
        breather.Scale = Vector2.One;
        if (shown?.State == ClaimState.Ready) breather.ScaleTo(1.03f, 0.7f, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }

    /// <summary>Its rewards side by side, each with its amount. One that has a cover is wrapped, locked until its day, and lists them below.</summary>
    protected sealed class Wares : Column
    {
        readonly Row open = new(gap: 2), listed = new(gap: 8);
        readonly Image cover = new("ui/lock"), padlock = new("ui/lock") { Size = new(28, 33), Anchor = At.LowerRight, Position = new(8, -4) };
        readonly UiNode wrapped;

        public Wares() : base(gap: 0) => Compose(open, wrapped = new() { Content = [cover, padlock] }, listed);

        public void Show(Claimable gift, float largest, float room, TextStyle letters)
        {
            // Either the open row or the cover with its list is active, never both. The hidden
            // side may keep content from an earlier gift.
            listed.Active = wrapped.Active = gift.Cover != "";
            open.Active = !wrapped.Active;
            (Alpha, Color) = (gift.IsClaimed ? 0.45f : gift.IsMissed ? 0.8f : 1, gift.IsMissed ? Color.Gray : Color.White);
            // Icons share the room but never exceed the largest size. With 96 and a room of 146,
            // one reward gets 96, two get 73 each and three about 48.7. The lower bound of 1 keeps
            // an empty list from dividing by zero.
            float each = room / Math.Max(1, gift.Rewards.Count);
            if (open.Active)
            {
                open.Fill(gift.Rewards, (Ware ware, ItemRewardData reward) =>
                    ware.Show(RewardLook.Of(reward).Picture, AmountOf(reward), Math.Min(largest, each), letters, isAlone: gift.Rewards.Count == 1));
                return;
            }
            // The padlock depends on the day alone: with today at 3, the gift of day 5 is locked
            // and that of day 3 is not, whether claimed or missed.
            cover.Show(gift.Cover);
            (cover.Size, padlock.Active) = (new(largest * 1.05f), gift.Progress < gift.Goal);
            listed.Fill(gift.Rewards, (Listed line, ItemRewardData reward) => line.Show(reward, letters.Sized(19)));
        }
    }

    sealed class Listed : Row
    {
        readonly Image icon = new("ui/lock") { Size = new(28) };
        readonly Label amount = new("", Theme.RowTitle);

        public Listed() : base(gap: 2) => Compose(icon, amount);

        /// <summary>
        /// Unlike a lone Ware, a line writes out an amount of 1 too.
        /// </summary>
        public void Show(ItemRewardData reward, TextStyle letters)
        {
            icon.Show(RewardLook.Of(reward).Picture);
            amount.Set(AmountOf(reward));
            amount.Style = letters;
        }
    }

    sealed class Ware : Column
    {
        readonly Image icon = new("ui/lock");
        readonly Label amount = new("", Theme.RowTitle) { Height = 30, Align = At.Middle };

        public Ware() : base(gap: 0) => Compose(icon, amount);

        public void Show(string picture, string count, float size, TextStyle letters, bool isAlone)
        {
            icon.Show(picture);
            amount.Set(count);
            (amount.Width, amount.Style, amount.Active) = (size, letters, count != "1" || !isAlone);
            // Without an amount below it the icon takes some of the freed space: 96 becomes about
            // 110.
            icon.Size = new(amount.Active ? size : size * 1.15f);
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

    public DayCard(float height) : base(new(CardWidth, height), stampSize: height * 0.36f, stampAt: new(42, 8))
    {
        // Leaves 100 for the title, the amount and the edges, so a height of 196 gives icons of
        // 96. The height must stay above 100.
        iconSize = height - 100;
        Content = [face, rays, title, wares];
    }

    protected override void ShowGift(Claimable gift, string day)
    {
        bool isReady = gift.State == ClaimState.Ready;
        // Ready comes first, then claimed or missed in pale letters, then a day still to come. A
        // missed gift cannot be ready, so the dark tint below never falls on the yellow face.
        TextStyle letters = isReady ? Theme.Title.Sized(23) : Theme.RowTitle.In(gift.IsClaimed || gift.IsMissed ? Theme.Tan : Theme.Brown);
        face.Show(isReady ? "ui/btn_yellow" : "ui/panel_row");
        (face.Color, rays.Active, title.Style) = (gift.IsMissed ? Theme.Pressed : Color.White, isReady, letters);
        title.Set(day);
        wares.Show(gift, iconSize, CardWidth - 24, letters);
    }

    /// <summary>
    /// Turns the picture inside the cutout and not the cutout, whose rounded corners must stay on
    /// the card's.
    /// </summary>
    protected override void EveryFrame() => rays.PictureRotation = Rays.Turn(Clock);
}

/// <summary>The wide stage of the last day; a hero stands on it in person.</summary>
sealed class DayStage : DayGift
{
    const float StageWidth = 532, WareAt = -122, WordsAt = 112;

    readonly Label title = new("", Theme.Warm.Sized(22)), name = new("", Theme.Title.Sized(34)) { Size = new(250, 50), Align = At.Middle };
    readonly Label note = new("Equipment/new_hero", Theme.Amount.Sized(20).In(Theme.Gold));
    readonly Wares wares = new() { Anchor = At.Middle, Position = new(WareAt, 0) };
    readonly AnimHeroUI hero;
    readonly float iconSize;

    public DayStage(float height, Image? banner) : base(new(StageWidth, height), stampSize: height * 0.44f, stampAt: new(WareAt + 80, 46))
    {
        iconSize = height - 90;
        // Stands in the same place as the wares; ShowGift makes just one of the two active.
        hero = new(pointsPerUnit: height * 0.48f) { Size = new(height), Anchor = At.Middle, Position = new(WareAt, 0) };
        var words = new Column(gap: 0) { Anchor = At.Middle, Position = new(WordsAt, 0), Content = [title, name, note] };
        banner?.Stretch = Stretch.Both;
        // The rays take their centre as a share of the width, while WareAt counts from the middle:
        // 0.5 - 122 / 532 is about 0.27, which puts them behind the wares.
        UiNode back = banner == null
            ? new Showcase { Stretch = Stretch.Both, Blocks = false, RaysAt = new(0.5f + WareAt / StageWidth, 0.5f) }
            : new UiNode { Stretch = Stretch.Both, Content = [banner, new Image("ui/frame_stage") { Stretch = Stretch.Both }] };
        Content = [back, wares, hero, words];
    }

    protected override void ShowGift(Claimable gift, string day)
    {
        // Set only for a single reward without a cover. That reward gives the large name, with the
        // day in small letters above it; otherwise the small title is hidden and the day itself
        // becomes the large text.
        ItemRewardData? only = gift.Cover == "" && gift.Rewards.Count == 1 ? gift.Rewards[0] : null;
        bool isHero = only is { type: RewardType.hero };
        (hero.Active, note.Active, wares.Active, title.Active) = (isHero, isHero, !isHero, only != null);
        title.Set(day);
        name.Set(only?.GetRewardName() ?? day);
        wares.Show(gift, iconSize, room: 240, Theme.Title.Sized(23));
        // isHero already implies a reward, since the pattern above does not match null.
        if (isHero) hero.ShowAnimHero(only!.e_name_code);
    }
}
