using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An item on the plate of its rarity; everything else about it is optional and looks the same everywhere.</summary>
class ItemCell : TouchArea
{
    readonly float side;
    readonly Image plate, icon, padlock, equipped, better;
    readonly Panel tag;
    readonly Label tagText = new("", Theme.Amount.Sized(16)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(8, 0) };
    FillBar? shards;

    public ItemCell() : this(116) { }

    /// <param name="size">Of the plate; shards stand below it.</param>
    /// <param name="iconPart">How much of the plate the icon takes.</param>
    public ItemCell(float size, float iconPart = 0.7f)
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

    /// <summary>The item itself.</summary>
    public void Show(string picture, int rarity)
    {
        icon.Active = true;
        icon.Show(picture);
        plate.Show(Rarity.Plate(rarity));
    }

    /// <summary>An empty place, with a pale picture of what belongs there.</summary>
    public void ShowEmpty(string picture)
    {
        Show(picture, 0);
        Tag($"");
        (IsLocked, IsEquipped, CanBeEnhanced) = (false, false, false);
        icon.Color = Color.White * 0.45f;
    }

    /// <summary>A level or an amount on the lower edge: <c>cell.Tag($"Lv. {level}")</c>; nothing hides it.</summary>
    public void Tag(ref DefaultInterpolatedStringHandler text)
    {
        tag.Active = text.Text.Length > 0;
        tagText.Write(ref text);
    }

    /// <summary>How many are there of those needed for the next level.</summary>
    public void ShowShards(int owned, int needed)
    {
        if (shards == null)
        {
            shards = new(Style.Blue) { Size = new(side - 4, 26), Letters = Theme.Amount.Sized(16), Position = new(2, side + 13) };
            Compose(shards);
        }
        shards.ShowShards(owned, needed);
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
        tag.StopMotions();
        tag.Scale = Vector2.One;
        tag.ScaleTo(1.35f, 0.08f).Then.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
    }

    /// <summary>Not owned yet: dark, with a lock.</summary>
    public bool IsLocked
    {
        set
        {
            padlock.Active = value;
            plate.Color = icon.Color = value ? Theme.Locked : Color.White;
        }
    }

    public bool IsEquipped { set => equipped.Active = value; }

    public bool CanBeEnhanced { set => better.Active = value; }

    sealed class RisingArrow() : Image("ui/arrow_up")
    {
        const float Rise = 4, Seconds = 0.5f;

        protected override void Created() =>
            this.MoveTo(Position - new Vector2(0, Rise), Seconds, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }
}
