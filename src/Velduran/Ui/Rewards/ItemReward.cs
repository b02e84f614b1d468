using Velduran.Engine;

namespace Velduran;

/// <summary>One reward in a list. A tap tells what it is, unless <see cref="OnClickAction"/> does something else.</summary>
class ItemReward : ItemCell
{
    public ItemReward() : this(100) { }

    public ItemReward(float size) : base(size, iconPart: 0.72f) => OnClick = () => OnClickAction(this);

    public ItemRewardData data { get; private set; } = new();

    public Action<ItemReward> OnClickAction { get; set; } = static cell => PopupTooltip.ShowInfo(cell.data.GetInfo(), cell, cell.data.GetRewardName());

    public void SetData(ItemRewardData reward)
    {
        data = reward;
        RewardLook look = RewardLook.Of(reward);
        Show(look.Picture, (int)look.Rarity);
        Tag($"{RewardLook.CountOf(reward)}");
    }

    /// <summary>Taken already.</summary>
    public void ShowChecked(bool show) => IsEquipped = show;
}
