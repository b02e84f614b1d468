using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>A straw man in the hero's place: enemies strike at it, and it minds nothing.</summary>
sealed class PointlessAvatar : CharacterBase
{
    public PointlessAvatar(PlayTeam team) : base("decoy", team, GameLayer.HeroHitBox) => Node.Add(new AvatarProvoke(m_HitboxCollider).Node);

    public void ResetAvatar(Vector2 place)
    {
        Node.Jump(place);
        Node.Active = IS_ALIVE = true;
        Looks.Depth = place.Y;
        Looks.Pose(enters: true);
    }

    public void Hide() => Node.Active = IS_ALIVE = false;

    public override bool DoHitted(DamModel hit)
    {
        Looks.Flinch(flash: 0.5f);
        return true;
    }
}
