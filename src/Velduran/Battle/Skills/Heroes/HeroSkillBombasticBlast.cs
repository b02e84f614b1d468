using Velduran.Engine;

namespace Velduran;

/// <summary>The Bomber's: a volley of bombs. Values: damage, bombs.</summary>
sealed class HeroSkillBombasticBlast : HeroUniqueSkill
{
    const float BombGap = 0.5f, m_DmgRadius = 1;

    readonly Pool bombs = new Missile("effects/bomb") { Spin = -400, Trail = SkillStreams.FireTail }.Pool(5);

    /// <summary>A volley that is still going gives way.</summary>
    public override void ActiveSkill()
    {
        StopSkill();
        base.ActiveSkill();
    }

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 0; i < (int)data.list_value[1] && m_Hero.IS_ALIVE; i++)
        {
            HeroBulletController bomb = TakeBomb(bombs, m_DmgRadius, SkillBursts.Explosion, sounds.PlaySoundBombasticBlast);
            bomb.Throw(AimOr(4));
            yield return Wait.Seconds(BombGap);
        }
    }
}
