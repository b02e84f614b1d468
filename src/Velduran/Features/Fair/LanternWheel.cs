/*
 * Builds the wheel from three layers, the turning axle with its prizes, the frame and the hub
 * button, and runs the spin. LoadSpinReward must come before RunAnimSpin, as it creates the disc
 * and the icons that the spin uses. The owner finds the winning field with FieldOf, starts the
 * spin, and is called back when the prize has been shown. IsSpinning is true for that whole time,
 * and the owner uses it to hold back other actions.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The fair's wheel on its stand: the prizes turn, the lantern points, and the hub is the button.</summary>
sealed class LanternWheel : UiNode
{
    const int PaintedFields = 8, SpinRound = 5;
    const float SpinTime = 4, PrizeIsSeenFor = 0.6f, PrizeRadius = 138, NaturalSize = 128;

    readonly LogoAnim frame = new("rewards/figures/lantern_wheel", NaturalSize) { Stretch = Stretch.Both, Origin = At.Middle };
    readonly LogoAnim hub = new("rewards/figures/spin_button", NaturalSize) { Stretch = Stretch.Both, Origin = At.Middle };
    readonly UiNode axle = new() { Stretch = Stretch.Both };
    readonly UiNode words;
    readonly List<UiNode> icons = [];
    List<DBSeasonEventItem> prizes = [];
    Wheel? disc;

    public LanternWheel(Action onClickSpin)
    {
        Size = new(520);
        words = new Column(gap: 0)
        {
            Anchor = At.Middle, Align = At.Middle,
            Content = [new Label("SeasonEvent/spin", Theme.Title.Sized(27)) { Size = new(92, 36), Align = At.Middle }, new IconText(SeasonCoins.Icon, "1", Theme.Amount.Sized(21), 24)],
        };
        Compose(axle, frame, new TouchArea("btnSpin") { Size = new(150), Reach = new(220), Anchor = At.Middle, OnClick = onClickSpin, Content = [hub, words] });
        frame.SetRepeatAnim("spin_idle");
        hub.SetRepeatAnim("idle");
    }

    /// <summary>Until the prize has been seen under the lantern.</summary>
    public bool IsSpinning { get; private set; }

    /// <summary>Clockwise from the top.</summary>
    public void LoadSpinReward(List<DBSeasonEventItem> rows)
    {
        // The same prizes in the same order keep the disc as it is; a rebuild would put a new disc
        // in its place.
        if (rows.SequenceEqual(prizes)) return;
        prizes = rows;
        icons.Clear();
        axle.DestroyChildren();
        // The painted disc is drawn for eight fields, so any other number of prizes takes the
        // plain one, divided by the row count.
        axle.Add(disc = new(rows.Count == PaintedFields ? "rewards/wheel_disc" : "rewards/wheel_disc_plain", rows.Count) { Anchor = At.Middle, Turns = SpinRound, OnPeg = FlickLantern });
        foreach ((int field, DBSeasonEventItem row) in rows.Index())
        {
            // Only the first reward of a row is pictured. A row without one gets the random box
            // and no count.
            ItemRewardData? reward = row.item_data.Shown().FirstOrDefault();
            var count = new Label(reward == null ? "" : "×" + Readable.Short(reward.count), Theme.Amount.Sized(21)) { Size = new(74, 28), Align = At.Middle, Anchor = At.Bottom, Position = new(0, 15) };
            icons.Add(new Image(reward == null ? "icons/currency/random_box" : RewardLook.Of(reward).Picture) { Size = new(64), Content = [count] });
            disc.Carry(icons[field], field, PrizeRadius);
        }
    }

    /// <summary>
    /// FindIndex gives -1 for an unknown id, which becomes field 0, so the wheel still has a valid
    /// place to stop.
    /// </summary>
    public int FieldOf(string item_id) => Math.Max(0, prizes.FindIndex(row => row.item_id == item_id));

    public void Press()
    {
        hub.ShowAnimAndRepeat("click", "idle");
        words.ScaleTo(0.86f, 0.08f).Then.ScaleTo(1, 0.22f, Ease.OutBack).InRealTime();
    }

    /// <summary>
    /// The field must be an index into the loaded prizes, as it picks both the stopping place and
    /// the icon that grows.
    /// </summary>
    public void RunAnimSpin(int field, Action onSpinEnd)
    {
        IsSpinning = true;
        frame.ShowAnimAndRepeat("spin_run", "spin_idle");
        disc!.SpinTo(field, SpinTime, () =>
        {
            SoundConfig.getInstance().PlaySoundWheelStop();
            // Growing takes 0.15 s, the wait 0.6 - 0.3 = 0.3 s and shrinking 0.15 s, together the
            // 0.6 s of PrizeIsSeenFor. A value below 0.3 would make the wait negative.
            icons[field].ScaleTo(1.3f, 0.15f, Ease.OutBack).Then.Wait(PrizeIsSeenFor - 0.3f).ScaleTo(1, 0.15f).Then.Call(() =>
            {
                // Cleared before the callback, so whatever the callback opens or closes finds the
                // wheel at rest.
                IsSpinning = false;
                onSpinEnd();
            }).InRealTime();
        });
    }

    void FlickLantern()
    {
        SoundConfig.getInstance().PlaySoundWheelPeg();
        frame.Skeleton.Play(1, "tick", blend: 0);
        frame.Skeleton.QueueEnd(1);
    }
}
