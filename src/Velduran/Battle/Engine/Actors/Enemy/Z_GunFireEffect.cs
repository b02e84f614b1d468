using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The flash at a gunner's muzzle.</summary>
sealed class Z_GunFireEffect : Node
{
    const float LifeSeconds = 2;

    readonly Figure m_SkeletonAnim = new("effects/muzzle_flash") { Layer = BattleLayer.Effects, Order = 1 };

    Z_GunFireEffect() : base("muzzle flash") => Add(m_SkeletonAnim);

    public static Z_GunFireEffect Take(Vector2 position) =>
        (Z_GunFireEffect)GamePrefabManager.getInstance().CreateRecyleBin("muzzle flash", 1, static () => new Z_GunFireEffect()).Take(position);

    /// <param name="isLoop">Flashes again and again until <see cref="ForceDestroy"/>; a single one leaves by itself.</param>
    public void StartEffect(Vector2 direction, bool isLoop)
    {
        (Rotation, Scale) = (direction.ToDegrees(), new(Anywhere.Between(0.9f, 1.1f)));
        m_SkeletonAnim.Skeleton.Reset();
        m_SkeletonAnim.Skeleton.Play(0, "idle", loops: isLoop);
        if (!isLoop) Pool!.ReturnAfter(this, LifeSeconds);
    }

    public void ForceDestroy() => Recycle();
}
