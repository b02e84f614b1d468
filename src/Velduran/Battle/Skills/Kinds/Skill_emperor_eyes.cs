/*
 * Opens a pair of eyes over the hero, sends ten homing glances from them, and closes them at the
 * end. The eyes are one node used again by each cast, while the glances come from a pool. The
 * hero's sage_book raises the damage and also puts off the closing.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Eyes open over the hero, and their glances find whom he fights.</summary>
sealed class Skill_emperor_eyes : SkillActiveController
{
    const int bullet_count = 10;
    const float Speed = 13, LifeSeconds = 6, OpenSeconds = 0.3f, CloseSeconds = 0.25f;

    readonly Pool glances = new Missile("effects/eye_glance")
    {
        Glow = SkillLights.Red, Trail = SkillStreams.RedTail, Impact = SkillBursts.RedPop,
    }.Pool(5);
    readonly Node eyes = new("eyes") { new Sprite("effects/emperor_eyes") { Layer = BattleLayer.Effects, Order = 1 } };

    protected override void Created() => Node.Add(eyes);

    /// <summary>
    /// A scaling left running would otherwise work against the opening of the next cast.
    /// </summary>
    protected override void Disabled() => eyes.StopMotions();

    protected override IEnumerator<Wait> Act()
    {
        eyes.Jump(HeroPosition + Ahead(0.25f, 2.7f));
        // Flat at first, so that the scaling below opens them from a line.
        eyes.Scale = new(1.2f, 0);
        eyes.ScaleTo(1.2f, OpenSeconds, Ease.OutBack);
        double ratio = Value * (1 + m_Hero.RelicValue(RelicNamecode.sage_book, 1));
        for (int i = 1; i <= bullet_count; i++)
        {
            // Taken from the pool directly, since the inherited TakeMissile would pass Value
            // without the book's share.
            HeroBulletController glance = glances.TakeMissile(m_Hero, eyes.Position, ratio);
            glance.m_Speed = Speed;
            glance.StartMove(default, new(0, -1), BulletFlyType.Homing, LifeSeconds);
            sounds.PlaySoundMagicCoin();
            // The glances are spread over Duration - 1: with a Duration of 6 one leaves every 0.5
            // seconds, the first at 0 and the last at 4.5.
            yield return At(i * (Duration - 1) / bullet_count);
        }
        yield return At(Duration + (float)m_Hero.RelicValue(RelicNamecode.sage_book) - CloseSeconds);
        eyes.Begin().ScaleTo(new Vector2(1.3f, 0), CloseSeconds);
    }
}
