/*
 * Sends a bat and a tempest along one path: the bat swoops to a start point beside the hero, then
 * both travel forward for the rest of the skill's time. Both are handed to Keep, so stopping the
 * cast takes them away too.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A bat drags a tempest over the ground, through everyone who comes that way.</summary>
sealed class Skill_apocalyptic_tempest : SkillActiveController
{
    const float ArrivalSeconds = 0.5f, Speed = 4;

    static readonly Vector2 besideHero = new(0.2f, 2.5f);

    readonly Pool tempests = new Missile("effects/tempest") { Radius = 0.7f, Size = 1.5f, Trail = SkillStreams.Dust }.Pool(1);

    protected override IEnumerator<Wait> Act()
    {
        float flight = Duration - ArrivalSeconds;
        // Speed times the time left after the arrival: a Duration of 4.5 leaves 4 seconds of
        // flight and a way of 16, so the tempest at Speed keeps level with the bat.
        Vector2 start = HeroPosition + Ahead(besideHero), way = Ahead(Speed * flight, 0);
        Prop bat = Keep(Prop.Show("effects/bat", start + Ahead(-3, 2), Duration));
        bat.Skeleton.Play(0, "run", loops: true);
        bat.Node.MoveTo(start, ArrivalSeconds).Then.MoveTo(start + way, flight, Ease.Linear);
        yield return Wait.Seconds(ArrivalSeconds);

        var ground = new Vector2(start.X, HeroPosition.Y);
        Keep(TakeMissile(tempests, ground)).Strike(ground + way, Speed);
        sounds.PlaySoundApocalypticTempest();
    }
}
