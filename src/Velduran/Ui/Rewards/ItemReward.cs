using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One reward in a list. A tap tells what it is, unless <see cref="OnClickAction"/> does something else.</summary>
class ItemReward : BaseSlotItem
{
    readonly Cutout miniIconColor = new((Picture?)null) { Stretch = Stretch.Both, Margin = 2.5f, Radius = 99 };
    readonly Image miniIcon = new("ui/lock") { Stretch = Stretch.Both, Margin = 3 };
    readonly Cutout kind = new((Picture?)null) { Stretch = Stretch.Both, Radius = 99, Color = Theme.Plum };
    readonly UiNode shardSign;
    readonly float size;
    Rays? glow;

    public ItemReward() : this(100) { }

    public ItemReward(float size) : base(size, iconPart: 0.72f)
    {
        this.size = size;
        OnClick = () => OnClickAction(this);
        Compose(shardSign = new() { Size = new(size * 0.38f), Position = new(size * 0.67f, size * -0.05f), Active = false, Content = [kind, miniIconColor, miniIcon] });
    }

    public ItemRewardData data { get; private set; } = new();

    public Action<ItemReward> OnClickAction { get; set; } = static cell => PopupTooltip.ShowInfo(cell.data.GetInfo(), cell, cell.data.GetRewardName());

    /// <param name="showAnim">Light of its rarity turns behind it.</param>
    public void SetData(ItemRewardData reward, bool showAnim = false)
    {
        data = reward;
        RewardLook look = RewardLook.Of(reward);
        Show(look.Picture, (int)look.Rarity);
        Tag($"{RewardLook.CountOf(reward)}");
        ShowBPBG(!reward.hide_bg);
        ShowKind(reward);
        glow?.Active = false;
        if (showAnim) ShowAnim(look.Rarity);
    }

    /// <summary>The plate behind the picture.</summary>
    public void ShowBPBG(bool show) => Plate.Alpha = show ? 1 : 0;

    /// <summary>Taken already.</summary>
    public void ShowChecked(bool show) => ShowEquiped(show);

    /// <summary>Shards say in a corner what they are shards of.</summary>
    void ShowKind(ItemRewardData reward)
    {
        shardSign.Active = reward.type == RewardType.shard && Word.Of<EquipmentType>(reward.subValue) != null;
        if (!shardSign.Active) return;
        miniIcon.Show("Images/UI/EquipmentType/MiniIcon/icon_" + reward.subValue);
        miniIconColor.Color = GameUtils.GetEquipmentMiniIconColor(reward.subValue);
    }

    void ShowAnim(ItemRarity rarity)
    {
        // In a node without a size it does not widen the cell.
        if (glow == null) Insert(0, new UiNode { Size = Vector2.Zero, Position = new(size / 2), Content = [glow = new(size * 2)] });
        (glow.Active, glow.Color) = (true, Rarity.Color((int)rarity));
    }
}
