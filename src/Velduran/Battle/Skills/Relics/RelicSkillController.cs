using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the worn relics cast their skills, beside the bar and without a place in it.</summary>
sealed class RelicSkillController : Component, IBattleListener
{
    readonly InGameManager game = InGameManager.getInstance();
    readonly List<RelicActiveSkillModel> list_skill = [];

    /// <summary>Follows what is worn now; relics that stay keep their timers and their casts.</summary>
    public void ReloadAllSkill()
    {
        foreach (RelicNamecode relic in RelicActiveSkillModel.Casters)
        {
            RelicActiveSkillModel? skill = Find(relic);
            if (RelicUtils.WornLevel(relic) == 0) RemoveRelicSkill(skill);
            else if (skill == null) list_skill.Add(new(relic));
            else skill.UpdateRelicModel();
        }
    }

    void IBattleListener.BattleCleared()
    {
        foreach (RelicActiveSkillModel skill in list_skill) skill.ClearField();
    }

    /// <summary>The hero walks on, and the swarm would stay behind.</summary>
    void IBattleListener.SubwaveBeaten() => Find(RelicNamecode.summoning_book)?.ResetSkill();

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_RELIC, ReloadAllSkill);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_SKILL_START, WakeStick);
        ReloadAllSkill();
    }

    protected override void PhysicsStep()
    {
        HeroController? caster = !InGameBase.IsDecided && game.m_Hero is { IS_ALIVE: true, m_CurrentTarget: EnemyController { IS_ALIVE: true } } hero ? hero : null;
        foreach (RelicActiveSkillModel skill in list_skill) skill.Update(Clock.StepLength, caster);
    }

    void WakeStick(IReadOnlyDictionary<string, object>? cast)
    {
        if (SkillActiveController.CasterOf(cast) is { IsPlayers: true }) Find(RelicNamecode.thundercaller_stick)?.ResetSkill();
    }

    RelicActiveSkillModel? Find(RelicNamecode relic) => list_skill.Find(skill => skill.Relic == relic);

    void RemoveRelicSkill(RelicActiveSkillModel? skill)
    {
        if (skill == null) return;
        skill.RemoveSkillObj();
        list_skill.Remove(skill);
    }
}
