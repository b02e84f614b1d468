using Velduran.Engine;

namespace Velduran;

enum EnemyGearType { Weapon }

/// <summary>A picture that an enemy carries in place of what it was drawn with.</summary>
/// <param name="m_Sprite">Its origin comes to lie on the part's joint.</param>
sealed record EnemyEquipAsset(EnemyGearType m_GearType, string m_NameCode, Picture m_Sprite);

/// <summary>Dresses an enemy's figure, also in the middle of its movements. What is not drawn changes nothing.</summary>
sealed class EnemyEquipManager(Skeleton skeleton)
{
    /// <summary>Which part of the figure shows a kind of gear.</summary>
    public sealed record EnemyEquipHook(EnemyGearType gearType, string slot);

    public EnemyEquipHook[] equippables { get; init; } = [new(EnemyGearType.Weapon, "weapon")];

    public EnemyEquipAsset? m_CurAsset { get; private set; }

    /// <summary>The drawing that gear is put on, such as "orc2".</summary>
    public string templateSkinName { get; private set; } = Path.GetFileName(skeleton.Anatomy.Name);

    public void SetSkin(string name)
    {
        templateSkinName = name;
        SetupSkin();
    }

    /// <summary>As it was drawn, without any gear.</summary>
    public void SetupSkin()
    {
        if (ArtStore.Shared.FindFigure("characters/" + templateSkinName) is { } anatomy) skeleton.Become(anatomy);
        skeleton.TakeOffAll();
        m_CurAsset = null;
    }

    public void Equip(EnemyEquipAsset asset)
    {
        m_CurAsset = asset;
        foreach (EnemyEquipHook hook in equippables)
            if (hook.gearType == asset.m_GearType) skeleton.Wear(hook.slot, asset.m_Sprite);
    }
}
