/*
 * Releases nine coins evenly over Duration, fewer if the hero dies. Rise lifts a coin over the
 * hero and sets a delayed call; FireCoin then sends it off as a homing missile. The target is
 * looked up only at that moment, so a coin released with nobody near can still find someone.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Coins rise over the hero, look around, and dart at whom he fights.</summary>
sealed class Skill_magic_coin : SkillActiveController
{
    const int coin_count = 9;
    const float RiseSeconds = 0.5f, Speed = 13, LifeSeconds = 6;

    readonly Pool coins = new Missile("effects/magic_coin")
    {
        Size = 0.9f, Trail = SkillStreams.GoldTail, Impact = SkillBursts.GoldPop,
    }.Pool(10);

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 1; i <= coin_count && m_Hero.IS_ALIVE; i++)
        {
            Rise(TakeMissile(coins));
            sounds.PlaySoundMagicCoin();
            yield return At(i * Duration / coin_count);
        }
    }

    void Rise(HeroBulletController coin)
    {
        // Captured because the delayed call may run after this skill has been started for another
        // hero.
        HeroController hero = m_Hero;
        coin.Hover(LifeSeconds);
        Vector2 above = HeroPosition + new Vector2(Anywhere.Between(-1, 0), Anywhere.Between(1.5f, 2));
        coin.Node.MoveTo(above, RiseSeconds);
        coin.StartAfter(RiseSeconds, () =>
        {
            // Ends the rise and sets the coin exactly on its spot, so no leftover motion pulls at
            // the flight and the direction below is reckoned from there.
            coin.Node.StopMotions();
            coin.Node.Position = above;
            FireCoin(coin, hero);
        });
    }

    static void FireCoin(HeroBulletController coin, HeroController hero)
    {
        // With no target it aims 4 units ahead, the way the hero faces at that moment.
        Vector2 aim = hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? hero.Node.Position + new Vector2(4 * (int)hero.m_TowardDirect, 0);
        coin.m_Speed = Speed;
        coin.StartMove(aim, (aim - coin.Node.Position).ToUnit(), BulletFlyType.Homing);
    }
}
