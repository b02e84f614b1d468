/*
 * Shows a hero's skin in a slot, and a tap hands the stored copy of it to the listener.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One look of a hero, locked until the player has it.</summary>
sealed class ItemSkin : BaseSlotItem
{
    public ItemSkin() : base(116, iconPart: 0.78f) => OnClick = () => m_OnClickSkinAva?.Invoke(m_SkinData);

    public HeroSkin m_SkinData { get; private set; } = new();

    public Action<HeroSkin>? m_OnClickSkinAva { get; set; }

    public void SetSkin(HeroSkin skin)
    {
        m_SkinData = skin.Clone();
        DBSkin? row = DBHelper.GetSkinByNameCode(skin.m_NameCode);
        // Without a table row, the picture goes by the hero's name and the rarity is 0.
        Show("Images/DunMere/Skin/" + (row?.name_code ?? skin.m_HeroNameCode), row?.rarity ?? 0);
        ShowLock(!skin.m_IsUnlock);
    }
}
