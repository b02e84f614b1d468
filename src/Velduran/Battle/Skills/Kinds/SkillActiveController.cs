using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// One cast of a skill. It comes from a pool, does its work in <see cref="Act"/>, and goes back when the skill's time is
/// over: what has not happened by then never does, but what it has sent out flies on.
/// </summary>
abstract class SkillActiveController : HeroAction
{
    readonly List<(Node Node, int Use)> kept = [];

    /// <summary>The slot that cast it.</summary>
    public int index { get; private set; }

    public SkillModel m_SkillModel { get; private set; } = null!;

    /// <summary>The skill's value at its level: times the hero's damage for most. The player's gloves may add to it.</summary>
    protected double Value => m_SkillModel.list_value[0] * (m_Hero.IsPlayers ? 1 + stats.GlovesBoostOf(m_SkillModel.m_NameCode) : 1);

    protected float Duration => m_SkillModel.m_Duration;

    /// <summary>A cast that is running begins once more.</summary>
    public void StartSkill(SkillModel model, HeroController hero, int slot)
    {
        (m_SkillModel, m_Hero, index) = (model, hero, slot);
        Perform(Act());
    }

    public void StopSkill()
    {
        if (!IsAwake) return;
        foreach ((Node node, int use) in kept)
            if (node.Uses == use) node.Recycle();
        kept.Clear();
        Node.Recycle();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_SKILL_STOP, News(m_SkillModel.m_NameCode, index, m_Hero));
    }

    /// <summary>What <see cref="GameEvent.EVENT_SKILL_START"/> and <see cref="GameEvent.EVENT_SKILL_STOP"/> tell.</summary>
    public static Dictionary<string, object> News(SkillNameCode code, int slot, HeroController caster) =>
        new() { ["name_code"] = code, ["skill_index"] = slot, ["hero"] = caster };

    /// <summary>Who has cast what these tell of.</summary>
    public static HeroController? CasterOf(IReadOnlyDictionary<string, object>? news) => news?["hero"] as HeroController;

    protected abstract IEnumerator<Wait> Act();

    /// <summary>Something from a pool goes back there when this cast ends, at the latest.</summary>
    protected T Keep<T>(T thing) where T : Component
    {
        kept.Add((thing.Node, thing.Node.Uses));
        return thing;
    }

    protected void LetGo(Component thing) => kept.Remove((thing.Node, thing.Node.Uses));

    /// <summary>A hit for one alone.</summary>
    protected void DoDamgeEnemy(CharacterBase enemy) => enemy.DoHittedByEnemies(m_Hero.GenSkillHit(Value));

    /// <summary>From the hero's middle.</summary>
    protected HeroBulletController TakeMissile(Pool pool) => TakeMissile(pool, HeroMiddle);

    protected HeroBulletController TakeMissile(Pool pool, Vector2 from) => pool.TakeMissile(m_Hero, from, Value);
}
