/*
 * Lists the opponents once at the start, then strikes their positions in turn, a quarter of a
 * second apart. Each strike hits around its place, so neighbours can suffer too. Those who arrive
 * later are not on the list.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lightning strikes the living in the order of their coming, and begins again with the first.</summary>
sealed class Skill_lightning_strike : SkillActiveController
{
    const int lightning_count = 4;
    const float cooldown_lightning = 0.25f, damage_radius = 1, FlashSeconds = 0.35f;

    readonly List<CharacterBase> list_atk_enemy = [];

    protected override IEnumerator<Wait> Act()
    {
        m_Hero.FindOpponents(list_atk_enemy);
        // The model may set its own number of strikes; four is used when it has none.
        for (int i = 0; i < (m_SkillModel.m_Strikes ?? lightning_count); i++)
        {
            // With three opponents, four strikes go to 0, 1, 2 and 0 again. The check on Count
            // also keeps the remainder from dividing by zero.
            Vector2 place = list_atk_enemy.Count > 0 ? list_atk_enemy[i % list_atk_enemy.Count].Node.Position : HeroPosition + Ahead(4, 0);
            Strike(place + new Vector2(Anywhere.Between(-0.2f, 0.5f), Anywhere.Between(-0.1f, 0.1f)));
            yield return At((i + 1) * cooldown_lightning);
        }
    }

    void Strike(Vector2 place)
    {
        m_Hero.HitAround(place, damage_radius, Value);
        Prop bolt = Prop.Show("effects/lightning_strike", place, FlashSeconds);
        bolt.Node.Scale = new(Dice.Below(2) * 2.6f - 1.3f, 1.5f);
        bolt.Look.FadeTo(0, FlashSeconds, Ease.InQuad);
        prefabs.Burst(SkillBursts.Lightning, place);
        sounds.PlaySoundLightningStrike();
        Shake();
    }
}
