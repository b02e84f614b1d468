/*
 * Fits a loaded room to a dungeon level: the scales come from that dungeon's row, and three of the
 * five dungeons also redraw their enemies. The waves must be loaded first, since the draws write
 * into the groups of m_ListWaveData, and a later ApplyData would replace that list but keep the
 * scales. Without a row the scales stay as they are, yet the enemies are still drawn.
 */
using static Velduran.EnemyNameCode;

namespace Velduran;

// The levels of the dungeons: how strong everyone is, and who comes this time.
partial class RoomModel
{
    const int ChallengersInWave = 10;

    static readonly EnemyNameCode[] warriors =
        [orc2, orc3, orc4, orc5, eyebat3, skeleton1, skeleton3, skeleton4, skeleton5, skeleton6];

    static readonly EnemyNameCode[] challengers =
    [
        slime1, slime2, orc1, orc2, orc3, orc4, orc5, goblin1, bug1, bug2, bug3, flower1, flower2, flower3,
        eyebat1, eyebat2, eyebat3, skeleton1, skeleton3, skeleton4, skeleton5, skeleton6,
    ];

    public void ApplyDataGoldRush(int level)
    {
        if (DBHelper.GetGoldRushModelByLevel(level) is { } strength) Take(ref m_BossHPScale, strength.hp);
    }

    public void ApplyDataTyrantDragon(int level)
    {
        if (DBHelper.GetTyrantDragonModelByLevel(level) is { } strength) SetBoss(strength);
    }

    public void ApplyDataBossRaid(int level)
    {
        if (DBHelper.GetBossRaidModelBylevel(level) is { } strength) SetBoss(strength);
        // Includes the last wave, which the two dungeons below leave as the room's text has it.
        DrawEnemies(m_ListWaveData, warriors);
    }

    public void ApplyDataFallenWarrior(int level)
    {
        if (DBHelper.GetFallenWarriorModelBylevel(level) is { } strength)
        {
            (m_EnemyHPScale, m_EnemyATKScale) = (strength.hp, strength.atk);
            SetBoss(strength, times: 2);
        }
        DrawEnemies(m_ListWaveData.SkipLast(1), warriors);
    }

    public void ApplyDataChallengeBalrog(int level)
    {
        if (DBHelper.GetChallengeBalrogModel(level) is { } strength)
        {
            // Only Balrog himself has the health of the level: those before him are many.
            m_EnemyHPScale = m_EnemyATKScale = strength.atk;
            SetBoss(strength, times: 10);
        }
        DrawEnemies(m_ListWaveData.SkipLast(1), challengers);
        foreach ((int index, EnemyWaveModel wave) in m_ListWaveData.SkipLast(1).Index())
        {
            foreach (EnemyGroupModel group in wave.m_ListSubwaveData[0].m_ListGroupData) group.m_NumberEnemy = ChallengersInWave;
            // The fifth and tenth waves; ScalesOf multiplies this with the room's scale, so an
            // enemy scale of 3 becomes 15.
            if (index is 4 or 9) (wave.m_HPScale, wave.m_ATKScale) = (5, 5);
        }
    }

    /// <summary>
    /// Take ignores zero or less, so such a product leaves the boss's earlier scale.
    /// </summary>
    void SetBoss(DungeonLevelModel strength, int times = 1)
    {
        Take(ref m_BossHPScale, strength.hp * times);
        Take(ref m_BossATKScale, strength.atk * times);
    }

    /// <summary>Each wave begins with another kind; once all have come, with the first again.</summary>
    static void DrawEnemies(IEnumerable<EnemyWaveModel> waves, EnemyNameCode[] kinds)
    {
        // Shuffling works in place, so a copy keeps the shared static array in its order.
        EnemyNameCode[] order = [.. kinds];
        Dice.Shuffle(order);
        // With ten kinds, waves 0 to 9 differ, and wave 10 and all later ones get order[0]. Only
        // the first sub-wave changes.
        foreach ((int index, EnemyWaveModel wave) in waves.Index())
            foreach (EnemyGroupModel group in wave.m_ListSubwaveData[0].m_ListGroupData)
                group.m_EnemyNamecode = order[index < order.Length ? index : 0];
    }
}
