/*
 * Shows a medal in a slot with two lines for its name, which start 4 below the plate.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A medal with its name below, locked until it is won.</summary>
sealed class MedalItem : BaseSlotItem
{
    const float Side = 116;

    readonly Label txtName = new("", Theme.Body) { Position = new(0, Side + 4), Size = new(Side, 46), Lines = 2, Align = At.Top };

    public MedalItem() : base(Side) => Compose(txtName);

    public Action<PlayerMedalModel>? OnClickMedal { get; set; }

    public void SetMedal(PlayerMedalModel medal)
    {
        Show("Images/Medals/" + medal.name_code, (int)ItemRarity.Epic);
        ShowLock(!medal.isUnlocked);
        txtName.Text = medal.name;
        // Set anew for each medal; the listener is looked up at the tap, so it may be assigned
        // later.
        OnClick = () => OnClickMedal?.Invoke(medal);
    }
}
