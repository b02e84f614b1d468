using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Jester's: a decoy takes the next blow, and bursts when its time is over. Values: seconds, damage.</summary>
sealed class HeroSkillPointless : HeroUniqueSkill, IHeroPower
{
    const float m_HeroBackoutDistance = 2, m_DmgRange = 1.6f;

    /// <summary>Further back he would stand in the next row, or out of sight.</summary>
    const float BackoutInArena = 1;

    PointlessAvatar? avatar;

    protected override float Cooldown => 10;

    /// <summary>It waits for a blow.</summary>
    protected override bool CanFire => false;

    public override void StopSkill()
    {
        base.StopSkill();
        avatar?.Hide();
    }

    bool IHeroPower.Absorbs(in DamModel hit)
    {
        if (!IS_ACTIVE || m_CurrentCooldown > 0) return false;
        Fire();
        return true;
    }

    protected override IEnumerator<Wait> Act()
    {
        if (avatar == null) m_Hero.Node.Parent!.Add((avatar = new(m_Hero.m_PlayTeam)).Node);
        avatar.ResetAvatar(HeroPosition);
        prefabs.Burst(SkillBursts.Sprout, HeroPosition);
        m_Hero.Node.Jump(HeroPosition - Ahead(m_Hero.IN_ARENA ? BackoutInArena : m_HeroBackoutDistance, 0));
        yield return Wait.Seconds(data.list_value[0]);

        avatar.Hide();
        Vector2 place = avatar.Node.Position;
        prefabs.Burst(SkillBursts.BigExplosion, place + new Vector2(0, 0.5f));
        sounds.PlaySoundPointless();
        Shake();
        m_Hero.HitEachAround(place, m_DmgRange, Damage(1), HeroHits.All);
        if (m_Hero is { IN_ARENA: true, IsFighting: true } && (place.X - HeroPosition.X) * Facing > 0) m_Hero.Node.Jump(place);
    }

    protected override void Destroyed() => avatar?.Node.Destroy();
}
