using Velduran.Engine;

namespace Velduran;

/// <summary>A picture that is worn in place of a part of a figure.</summary>
/// <param name="m_SlotName">The part, such as "weapon".</param>
/// <param name="m_Sprite">Its origin comes to lie on the part's joint.</param>
sealed record EquipAsset(string m_SlotName, Picture m_Sprite);

/// <summary>Dresses a hero's figure, also in the middle of its movements.</summary>
sealed class HeroEquipmentManager(Skeleton skeleton)
{
    /// <summary>Another drawing of the same body, with nothing equipped; one that is not drawn changes nothing.</summary>
    /// <param name="skin">Such as "Skin_Knight_Gold", or the hero's own name.</param>
    public void SetSkin(string skin)
    {
        if (ArtStore.Shared.FindFigure("characters/" + skin) is not { } anatomy)
        {
            Log.Error($"There is no skin {skin}");
            return;
        }
        skeleton.Become(anatomy);
        skeleton.TakeOffAll();
    }

    /// <summary>A figure that lacks the part stays as it is.</summary>
    public void EquipSlot(EquipAsset asset)
    {
        if (!skeleton.Wear(asset.m_SlotName, asset.m_Sprite)) Log.Error($"{skeleton.Anatomy.Name} has no part {asset.m_SlotName}");
    }
}
