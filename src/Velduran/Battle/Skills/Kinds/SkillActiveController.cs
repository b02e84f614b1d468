using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// One cast of a skill. It comes from a pool, does its work in <see cref="Act"/>, and goes back when the skill's time is
/// over: what has not happened by then never does, but what it has sent out flies on.
/// </summary>
abstract class SkillActiveController : Component
{
    protected readonly InGameManager game = InGameManager.getInstance();
    protected readonly GamePrefabManager prefabs = GamePrefabManager.getInstance();
    protected readonly SoundConfig sounds = SoundConfig.getInstance();

    /// <summary>The slot that cast it.</summary>
    public int index { get; private set; }

    public SkillModel m_SkillModel { get; private set; } = null!;

    public HeroController m_Hero { get; private set; } = null!;

    /// <summary>The skill's value at its level: times the hero's damage for most.</summary>
    protected double Value => m_SkillModel.list_value[0];

    protected float Duration => m_SkillModel.m_Duration;

    protected Vector2 HeroPosition => m_Hero.Node.Position;

    /// <summary>1 to the right, -1 to the left.</summary>
    protected int Facing => (int)m_Hero.m_TowardDirect;

    public void StartSkill(SkillModel model, HeroController hero, int slot)
    {
        (m_SkillModel, m_Hero, index) = (model, hero, slot);
        Start(Act());
    }

    public void StopSkill()
    {
        if (!IsAwake) return;
        Node.Recycle();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_SKILL_STOP, News(m_SkillModel.m_NameCode, index));
    }

    /// <summary>What <see cref="GameEvent.EVENT_SKILL_START"/> and <see cref="GameEvent.EVENT_SKILL_STOP"/> tell.</summary>
    public static Dictionary<string, object> News(SkillNameCode code, int slot) => new() { ["name_code"] = code, ["skill_index"] = slot };

    protected abstract IEnumerator<Wait> Act();

    /// <summary>The middle of whom the hero fights; without anyone, a place so far from the hero's feet.</summary>
    protected Vector2 AimOr(float x, float y = 0) => m_Hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? HeroPosition + new Vector2(x, y);

    /// <summary>The feet of whom the hero fights; without anyone, a place so far from the hero's.</summary>
    protected Vector2 TargetOr(float x, float y = 0) => m_Hero.m_CurrentTarget?.Node.Position ?? HeroPosition + new Vector2(x, y);

    /// <summary>From the hero's middle.</summary>
    protected HeroBulletController TakeMissile(Pool pool) => TakeMissile(pool, m_Hero.m_HitboxCollider.Centre);

    protected HeroBulletController TakeMissile(Pool pool, Vector2 from) => pool.TakeMissile(m_Hero, from, Value);

    /// <summary>The jolt of a blow.</summary>
    protected void Shake() => game.ShakeCam(0.2f, 5, 3);

    /// <summary>Anywhere between these.</summary>
    protected static float Between(float least, float most) => MathHelper.Lerp(least, most, Random.Shared.NextSingle());
}
