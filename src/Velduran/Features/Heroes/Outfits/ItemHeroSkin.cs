using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero in a skin, or without one in its own clothes.</summary>
sealed record Outfit(HeroModel Hero, DBSkin? Skin)
{
    /// <summary>The name of its figure.</summary>
    public string Look => Skin?.name_code ?? Hero.m_NameCode;

    public int Rarity => Skin?.rarity ?? (int)Hero.m_Rarity;

    public bool IsOwned => Skin == null || DBHelper.IsSkinUnlocked(Skin.name_code);

    public bool IsWorn => Hero.m_IsUnlock && DBHelper.GetLookOf(Hero.m_NameCode) == Look;
}

/// <summary>The tile of an outfit; it counts the shards of one that is being put together.</summary>
sealed class ItemHeroSkin : BaseSlotItem
{
    /// <summary>In a corner: what is still to be won should be seen.</summary>
    readonly Image imgLock = new("ui/lock") { Size = new(32, 38), Position = new(-5, -8), Active = false };

    public ItemHeroSkin() : base(116, iconPart: 0.78f) => Compose(imgLock);

    public Outfit? Outfit { get; private set; }

    public void SetHeroSkin(Outfit outfit)
    {
        (Outfit, Name) = (outfit, nameof(ItemHeroSkin) + outfit.Look);
        ShowItemOnly(outfit.Skin == null ? outfit.Hero.GetDefaultSprite() : HeroModel.GetSpriteWithSkin(outfit.Skin), outfit.Rarity);
        (imgLock.Active, Plate.Color) = (!outfit.IsOwned, outfit.IsOwned ? Color.White : Theme.Locked);
        ShowEquiped(outfit.IsWorn);
        if (outfit is { IsOwned: false, Skin: { } skin } && DBHelper.SkinShardRequire(skin.rarity) is > 0 and var needed)
            Tag($"{DBHelper.GetSkinShard(skin.name_code)}/{needed}");
    }

    public void ShowSkinReward(string name_code)
    {
        if (DBHelper.GetSkinByNameCode(name_code) is { } skin) ShowItemOnly(HeroModel.GetSpriteWithSkin(skin), skin.rarity);
    }
}
