namespace Velduran;

enum EnemyAttackType { None, Melee, Gunner }

enum EnemyRank { Mob, MiniBoss, Boss }

/// <summary>A monster before the scales of its room.</summary>
sealed class EnemyModel
{
    public string m_Name = "";
    public EnemyNameCode m_EnemyNameCode;
    public EnemyAttackType m_EnemyAtkType = EnemyAttackType.Melee;
    public string move_type = "";
    public float m_MoveSpeed;
    public double m_HP = 100;
    public double m_ATK = 10;
    public float m_AtkRange = 1;

    /// <summary>Set by the group that the monster comes in.</summary>
    public EnemyRank m_EnemyRank;

    /// <summary>Seconds between two attacks.</summary>
    public float m_CoolDownATK = 1;

    public DBEnemyData? m_EnemyData;

    /// <summary>What the tables say of its kind now; a copy of itself if they say nothing.</summary>
    public EnemyModel CalcStats()
    {
        if (GameDataManager.GetEnemyData(m_EnemyNameCode.ToString()) is { } current) return current;
        SimpleLog.Log($"check null {m_EnemyNameCode}");
        return Clone();
    }

    /// <summary>A copy that shares the data of the row.</summary>
    public EnemyModel Clone() => (EnemyModel)MemberwiseClone();
}
