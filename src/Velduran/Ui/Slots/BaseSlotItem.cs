using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An item on the plate of its rarity; everything else about it is optional and looks the same everywhere.</summary>
class BaseSlotItem : TouchArea
{
    const float TagLetter = 10;

    readonly float side;
    readonly Image plate, icon, padlock, equipped, better;
    readonly Panel tag;
    readonly Label tagText = new("", Theme.Amount.Sized(16)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0) };
    FillBar? shards;
    RoundButton? btnEquip;
    Cutout? chosen;

    public BaseSlotItem() : this(116) { }

    /// <param name="size">Of the plate; shards stand below it.</param>
    /// <param name="iconPart">How much of the plate the icon takes.</param>
    public BaseSlotItem(float size, float iconPart = 0.7f)
    {
        Width = side = size;
        plate = new(Rarity.Plate(0)) { Size = new(size) };
        icon = new("ui/lock") { Size = new(size * iconPart), Anchor = At.Middle, Active = false };
        padlock = new("ui/lock") { Size = new(size * 0.42f), Anchor = At.Middle, Active = false };
        tag = new("ui/panel_tooltip") { Height = 28, Width = size * 0.66f, Anchor = At.Bottom, Position = new(0, 8), Blocks = false, Active = false, Content = [tagText] };
        equipped = new("ui/claimable") { Size = new(34), Position = new(-8, -8), Active = false };
        better = new RisingArrow { Size = new(32), Anchor = At.UpperRight, Position = new(8, -8), Active = false };
        Compose(new UiNode { Size = new(size), Content = [plate, icon, padlock, tag, equipped, better] });
    }

    protected override bool LightsUp => OnClick != null;

    /// <summary>The item itself.</summary>
    public void Show(string picture, int rarity)
    {
        icon.Active = true;
        icon.Show(picture);
        SetColorRarity(rarity);
    }

    /// <summary>The item, and nothing of what the slot told before.</summary>
    public void ShowItemOnly(string picture, int rarity)
    {
        HideInfo();
        Show(picture, rarity);
    }

    public void SetItem(string picture, int level, int rarity)
    {
        ShowItemOnly(picture, rarity);
        ShowLevel(level);
    }

    public void SetColorRarity(int rarity) => plate.Show(Rarity.Plate(rarity));

    public void HideInfo()
    {
        Tag($"");
        ShowLock(false);
        ShowEquiped(false);
        SetUpgradeNoti(false);
        SetSelected(false);
        shards?.Active = false;
    }

    /// <summary>Below 1 there is none.</summary>
    public void ShowLevel(int level) => Tag($"{(level < 1 ? "" : LanguageUtils.WriteLevel(level))}");

    /// <summary>An empty place, with a pale picture of what belongs there.</summary>
    public void ShowEmpty(string picture)
    {
        ShowItemOnly(picture, 0);
        icon.Color = Color.White * 0.45f;
    }

    /// <summary>A level or an amount on the lower edge: <c>cell.Tag($"Lv. {level}")</c>; nothing hides it.</summary>
    public void Tag(ref DefaultInterpolatedStringHandler text)
    {
        tag.Active = text.Text.Length > 0;
        tag.Width = Math.Clamp(text.Text.Length * TagLetter + 16, side * 0.66f, side);
        tagText.Write(ref text);
    }

    /// <summary>How many are there of those needed for the next level.</summary>
    public void ShowItemShard(int require_shard, int current_shard)
    {
        if (shards == null)
        {
            shards = new(Style.Blue) { Size = new(side - 4, 26), Letters = Theme.Amount.Sized(16), Position = new(2, side + 13) };
            Compose(shards);
        }
        shards.Active = true;
        shards.ShowShards(current_shard, require_shard);
    }

    /// <summary>Its shards have just raised it: the bar runs empty and the level jumps.</summary>
    public void ShowRise()
    {
        if (!IsAwake) return;
        if (shards != null)
        {
            float left = shards.Part;
            shards.StopMotions();
            shards.Part = 1;
            shards.GlideTo(left);
        }
        tag.Swell(1.35f);
    }

    /// <summary>Not owned yet: dark, with a lock.</summary>
    public void ShowLock(bool is_lock)
    {
        padlock.Active = is_lock;
        plate.Color = icon.Color = is_lock ? Theme.Locked : Color.White;
    }

    /// <param name="show_icon_equip">A small button in the corner that puts it on or takes it off, where <see cref="OnClickEquip"/> listens.</param>
    public void ShowEquiped(bool is_equiped, bool show_icon_equip = false)
    {
        equipped.Active = is_equiped;
        btnEquip?.Active = false;
        if (show_icon_equip && OnClickEquip != null) ShowBtnEquip(is_equiped);
    }

    /// <summary>Lies on gold.</summary>
    public bool IsSelected => chosen is { Active: true };

    public void SetSelected(bool isSelected)
    {
        if (chosen == null && isSelected) Insert(0, chosen = new((Picture?)null) { Size = new(side + 16), Position = new(-8), Radius = 26, Color = Theme.Gold });
        chosen?.Active = isSelected;
    }

    public Action? OnClickEquip { get; set; }

    /// <summary>It can be raised.</summary>
    public void SetUpgradeNoti(bool show) => better.Active = show;

    protected Image Plate => plate;

    protected Image Arrow => better;

    void ShowBtnEquip(bool is_equiped)
    {
        if (btnEquip == null) Compose(btnEquip = new("btnEquip", "ui/plus", size: 40) { Position = new(side - 34, side - 56), OnClick = () => OnClickEquip?.Invoke() });
        (btnEquip.Active, btnEquip.Icon) = (true, is_equiped ? "ui/minus" : "ui/plus");
    }

    sealed class RisingArrow() : Image("ui/arrow_up")
    {
        const float Rise = 4, Seconds = 0.5f;

        protected override void Created() =>
            this.MoveTo(Position - new Vector2(0, Rise), Seconds, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }
}
