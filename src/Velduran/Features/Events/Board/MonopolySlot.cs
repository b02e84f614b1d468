using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A stone of the board with what lies on it. A tap tells what it brings.</summary>
sealed class MonopolySlot : Pressable
{
    const float Side = 108;

    readonly int number;
    readonly MonopolySlotType type;
    readonly Image? icon;

    /// <param name="place">The middle of its top, where the hero stands.</param>
    public MonopolySlot(int number, Vector2 place) : base($"slot{number}")
    {
        (this.number, type, Top, Size) = (number, MonopolyUtils.TypeOf(number), place, new(Side));
        Position = place - new Vector2(Side / 2);
        OnClick = OnClickSlot;
        string stone = type == MonopolySlotType.None ? "normal" : type.ToString().ToLowerInvariant();
        Look = new() { Stretch = Stretch.Both, Content = [new Image("fair/dice/slot_" + stone) { Size = new(124, 130), Position = new(Side / 2 - 62, Side / 2 - 70) }] };
        Words = new(type is MonopolySlotType.None or MonopolySlotType.Reward ? "" : $"MiniEvent/{type}", Theme.Amount)
        {
            Size = new(100, 30), Position = place + new Vector2(-50, 17), Align = At.Middle,
        };
        if (Reward is { } reward)
        {
            Look.Add(icon = new(RewardLook.Of(reward).Picture) { Size = new(72), Anchor = At.Middle, Position = new(0, -14) });
            Words.Style = Theme.Amount.Sized(21);
        }
        Compose(Look);
    }

    protected override UiNode Look { get; }

    public Vector2 Top { get; }

    /// <summary>Its name or amount. The board draws it over all stones, since those below reach up to here.</summary>
    public Label Words { get; }

    ItemRewardData? Reward => type == MonopolySlotType.Reward ? MonopolyUtils.PrizeOf(number).Take(1).Shown().FirstOrDefault() : null;

    /// <summary>Gold grows with the player's income.</summary>
    public void ShowWorth()
    {
        if (Reward is { } reward) Words.Text = RewardLook.WorthOf(reward);
    }

    /// <summary>The hero hides the prize that he stands on.</summary>
    public void SetOccupied(bool isOccupied) => icon?.Active = !isOccupied;

    public void Dip()
    {
        Look.StopMotions();
        Look.Scale = Vector2.One;
        Look.MoveTo(new(0, 5), 0.05f).Then.MoveTo(Vector2.Zero, 0.2f, Ease.OutBack).InRealTime();
    }

    void OnClickSlot()
    {
        if (Reward is { } reward) PopupTooltip.ShowInfo(reward.GetInfo(), this, reward.GetRewardName());
        else if (type == MonopolySlotType.Jackpot) PopupTooltipItemReward.ShowInfo(MonopolyUtils.PrizeOf(number).Shown(), this);
        else if (type is not (MonopolySlotType.None or MonopolySlotType.Reward)) PopupTooltip.ShowInfo($"MiniEvent/desc_monopoly_slot_{type}", this);
    }
}
