/*
 * Throws up to five balls from the hero's middle and stops early if he dies. The aim is taken anew
 * for each ball, so they may go to different enemies.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A handful of balls, lobbed at whoever stands in front.</summary>
sealed class Skill_magic_ball : SkillActiveController
{
    const int ball_count = 5;
    const float ball_delta_time = 0.25f;

    readonly Pool balls = new Missile("effects/magic_ball")
    {
        Spin = 360, Glow = SkillLights.Violet, Trail = SkillStreams.VioletTail, Impact = SkillBursts.VioletPop,
    }.Pool(10);

    protected override IEnumerator<Wait> Act()
    {
        for (int i = 1; i <= ball_count && m_Hero.IS_ALIVE; i++)
        {
            HeroBulletController ball = TakeMissile(balls);
            ball.onEnd = sounds.PlaySoundMagicBallImpact;
            ball.Throw(AimOr(4));
            sounds.PlaySoundMagicBall();
            // Times count from the start of the cast: the throws fall at 0, 0.25, 0.5, 0.75 and 1
            // second.
            yield return At(i * ball_delta_time);
        }
    }
}
