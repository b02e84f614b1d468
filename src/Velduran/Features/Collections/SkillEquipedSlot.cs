/*
 * Draws one place of the loadout with a SkillSlot, to which it adds a level plate and a padlock.
 * Update sets picture, tint, padlock and notice from the item and from whether the place is open.
 * Receive lets the slot fly in from the given cell.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A place of the skill bar, as the loadout shows it.</summary>
sealed class SkillEquipedSlot : CollectionPlace
{
    const float Side = 86, FlySeconds = 0.25f;

    readonly SkillSlot slot = new() { IsTouchable = false, Anchor = At.Middle, Scale = new(Side / 78) };
    readonly LevelPlate level = new() { Anchor = At.Bottom, Position = new(0, 12) };
    readonly Image padlock = new("ui/lock") { Size = new(32, 38), Anchor = At.Middle };

    public SkillEquipedSlot()
    {
        Size = new(Side);
        Compose(slot, level, padlock);
    }

    public override void Receive(UiNode cell)
    {
        slot.StopMotions();
        // The slot is anchored at the middle, so half the size is taken off: a cell centred at
        // (143, 243) gives (100, 200), and the flight ends at zero.
        slot.Position = cell.PointIn(this, At.Middle) - Size / 2;
        slot.MoveTo(Vector2.Zero, FlySeconds).InRealTime();
    }

    protected override void Update(CollectionModel? item, bool isOpen)
    {
        slot.Show(item == null ? null : ItemCollection.Skills.PictureOf(item));
        slot.ShowUse(partLeft: 0); // charges belong to the battle
        slot.Color = isOpen ? Color.White : Theme.Locked;
        padlock.Active = !isOpen;
        level.Active = item != null;
        if (item != null) level.Show(item.m_Level);
        this.ShowNotice(isOpen && item == null);
    }
}
