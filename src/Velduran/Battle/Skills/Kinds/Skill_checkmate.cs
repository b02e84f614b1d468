/*
 * Act keeps the beat and starts a Stomp of its own for each blow, so one piece can still be in the
 * air while Act waits for the next. Stomp moves the piece and, at landsAt, calls SpawnTrapImpact
 * for the damage. The place is chosen when the stomp starts, so a target that moves on can escape
 * it. Due times count from the start of the cast.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A chess knight stomps on whom the hero fights, again and again; while there is nobody it waits, as long as its time lasts.</summary>
sealed class Skill_checkmate : SkillActiveController
{
    const int attack_count = 6;
    const float BlowAfter = 0.7f, FallSeconds = 0.15f, StaySeconds = 0.4f, explosion_radius = 1;

    static readonly Vector2 above = new(0, 2.4f);

    protected override IEnumerator<Wait> Act()
    {
        float attack_delta_time = Duration / attack_count, due = 0;
        for (int i = 0; i < attack_count && m_Hero.IS_ALIVE; i++)
        {
            if (!HasTarget)
            {
                while (!HasTarget) yield return Wait.NextStep;
                // Waiting shifts the beat: this blow and those after it are counted from the
                // moment a target turned up.
                due = Elapsed;
            }
            // The second condition spares blows that are on the regular beat. With a Duration of 3
            // the sixth is due at 2.5, later than 2.3, and still comes; one delayed to 2.6 ends
            // the cast.
            if (due > Duration - BlowAfter && due > i * attack_delta_time) yield break; // it would come down too late to hurt
            Start(Stomp(TargetOr(4), landsAt: due + BlowAfter));
            yield return At(due += attack_delta_time);
        }
    }

    IEnumerator<Wait> Stomp(Vector2 place, float landsAt)
    {
        Prop piece = Prop.Show("effects/chess_piece", place + above, BlowAfter + StaySeconds);
        piece.Node.Scale = Vector2.Zero;
        piece.Node.ScaleTo(1.3f, 0.25f, Ease.OutBack);
        // Rise and fall take 0.55 + 0.15 seconds, together BlowAfter, so the piece touches the
        // ground as the damage is dealt.
        piece.Node.Begin().MoveTo(place + above * 1.15f, BlowAfter - FallSeconds, Ease.InOutSine).Then.MoveTo(place, FallSeconds, Ease.InQuad)
            .Then.ScaleTo(new Vector2(1.5f, 1.1f), 0.06f).Then.ScaleTo(1.3f, 0.12f, Ease.OutBack);
        piece.Look.Begin().Wait(BlowAfter + 0.2f).FadeTo(0, StaySeconds - 0.2f);
        yield return At(landsAt);
        SpawnTrapImpact(place);
    }

    void SpawnTrapImpact(Vector2 place)
    {
        prefabs.Burst(SkillBursts.Stomp, place);
        sounds.PlaySoundCheckmateImpact();
        Shake();
        m_Hero.HitAround(place, explosion_radius, Value);
    }
}
