using Velduran.Engine;

namespace Velduran;

/// <summary>The six skills that the hero takes into battle: cast by a tap, or by themselves as soon as there is someone to hit.</summary>
class SkillController : Component, IBattleListener
{
    const string AutoSkillKey = "auto_skill";

    static readonly GameFeature[] gates =
        [GameFeature.SummonSkill, GameFeature.Skill2, GameFeature.Skill3, GameFeature.Skill4, GameFeature.Skill5, GameFeature.Skill6];

    public EquippedSkill[] m_ListSkill { get; } = [.. gates.Select((_, slot) => new EquippedSkill(slot))];

    public bool AUTO_SKILL { get; protected set; }

    /// <summary>Casting by itself comes with the first skills.</summary>
    public bool CanBeAuto => m_ListSkill[0].m_IsUnlock;

    /// <summary>Who casts.</summary>
    protected virtual HeroController? Hero => InGameManager.getInstance().m_Hero;

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>What opens a place of the bar.</summary>
    public static GameFeature GateOf(int slot) => gates[slot];

    public void SetAutoSkill(bool isOn)
    {
        AUTO_SKILL = isOn;
        UserData.SetDataInt(AutoSkillKey, isOn ? 1 : 0);
    }

    /// <summary>After something was opened to the player.</summary>
    public void UpdateUnlockSkill()
    {
        for (int slot = 0; slot < gates.Length; slot++) m_ListSkill[slot].m_IsUnlock = Player?.IsUnlockedFeature(gates[slot]) ?? false;
    }

    /// <summary>What is cast now must not be taken away.</summary>
    public bool IsUsingSkill(int index) => m_ListSkill[index].m_CurrentSkillState == SkillState.Using;

    public void LoadAllEquippedSkill() => LoadAllEquippedSkill(Player?.equiped_skill ?? []);

    /// <param name="equipped">Slot → skill.</param>
    public void LoadAllEquippedSkill(IReadOnlyDictionary<int, string> equipped)
    {
        for (int slot = 0; slot < m_ListSkill.Length; slot++) Load(slot, equipped);
    }

    /// <summary>The player has put another skill there, or raised the one that is there.</summary>
    public void UpdateSkillSlot(int index) => Load(index, Player?.equiped_skill ?? []);

    /// <summary>A tap: also on the way, and with nobody in sight.</summary>
    public void ActiveSkill(int index)
    {
        if (Hero is { IS_ALIVE: true } hero && m_ListSkill[index].CanCast) m_ListSkill[index].StartSkill(hero);
    }

    public void ResetAllSkill()
    {
        foreach (EquippedSkill skill in m_ListSkill) skill.ForceResetSkill();
    }

    void IBattleListener.BattleCleared() => ResetAllSkill();

    protected override void Created()
    {
        AUTO_SKILL = UserData.GetDataInt(AutoSkillKey, 0) == 1;
        UpdateUnlockSkill();
        LoadAllEquippedSkill();
    }

    protected override void PhysicsStep()
    {
        foreach (EquippedSkill skill in m_ListSkill) skill.Update(Clock.StepLength);
        CheckAutoUseSkill();
    }

    void CheckAutoUseSkill()
    {
        if (!AUTO_SKILL || Hero is not { IsFighting: true, IS_MOVING: false, m_CurrentTarget: not null } hero) return;
        foreach (EquippedSkill skill in m_ListSkill)
            if (skill.CanCast) skill.StartSkill(hero);
    }

    void Load(int slot, IReadOnlyDictionary<int, string> equipped) =>
        m_ListSkill[slot].SetSkill(equipped.TryGetValue(slot, out string? namecode) ? DBHelper.GetSkillModelByNamecode(namecode) : null);
}
