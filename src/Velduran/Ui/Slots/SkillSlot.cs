using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A round place for a skill: its ring fills while it charges, and flashes when it is ready.</summary>
class SkillSlot : TouchArea
{
    const float Side = 78;

    readonly Image slot = new("ui/skill_slot_empty") { Stretch = Stretch.Both };
    readonly UiNode filling = new() { Stretch = Stretch.Both, Active = false };
    readonly Cutout shade, ring;
    readonly Label seconds = new("", Theme.Title.Sized(24)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(0, 0, 0, 4) };
    Cutout? icon;

    public SkillSlot(string name = "") : base(name)
    {
        Size = new(Side, Side * 1.04f);
        shade = new((Picture?)null) { Size = new(58), Radius = 29, Color = Theme.Plum * 0.6f };
        ring = new("ui/skill_ring") { Size = new(Side), Radius = Side / 2 };
        (shade.Position, ring.Position) = (new((Side - 58) / 2), Vector2.Zero);
        filling.Add(shade);
        filling.Add(ring);
        filling.Add(seconds);
        Compose(slot, filling);
    }

    /// <summary>Nothing leaves the place empty.</summary>
    public void Show(string? picture)
    {
        icon?.Destroy();
        icon = null;
        filling.Active = picture != null;
        slot.Show(picture == null ? "ui/skill_slot_empty" : "ui/skill_slot");
        if (picture == null) return;
        icon = new(picture) { Size = new(58), Radius = 29, Position = shade.Position, PictureSize = 64 };
        filling.Insert(0, icon);
        ShowCharge(1, 0);
    }

    /// <summary>The skill lasts still.</summary>
    /// <param name="partLeft">From 1 to 0.</param>
    public void ShowUse(float partLeft)
    {
        (ring.To, shade.From) = (partLeft, 1);
        seconds.Active = false;
    }

    /// <param name="part">From 0 (just used) to 1 (ready).</param>
    /// <param name="secondsLeft">Shown in whole seconds; none leaves the number out.</param>
    public void ShowCharge(float part, float? secondsLeft)
    {
        bool becomesReady = part >= 1 && ring.To < 1;
        (ring.To, shade.From) = (part, part);
        seconds.Write($"{MathF.Ceiling(secondsLeft ?? 0):0}");
        seconds.Active = part < 1 && secondsLeft != null;
        if (becomesReady && ring.IsAwake) this.Swell(1.12f);
    }

    protected override bool LightsUp => OnClick != null;
}
