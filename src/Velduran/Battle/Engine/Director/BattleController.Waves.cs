using Microsoft.Xna.Framework;

namespace Velduran;

// One wave after the other, each in sub-waves that end when nobody stands any more.
sealed partial class BattleController
{
    const float EnemiesAhead = 10, OutOfSight = 1.6f, FarBehind = 12;
    const float RestBeforeBoss = 0.5f, BossIntro = 3;

    public int current_wave_index { get; private set; }

    public int current_sub_wave_index { get; private set; }

    /// <summary>In the order of their coming.</summary>
    public List<EnemyController> listAliveEnemy { get; } = [];

    /// <summary>The boss has won: the waves before it repeat until the player calls it.</summary>
    public bool m_LoopNormalWave { get; set; }

    public bool IsLastWave => current_wave_index == roomModel.m_ListWaveData.Count - 1;

    public EnemyWaveModel CurrentWave => roomModel.m_ListWaveData[current_wave_index];

    void StartWave()
    {
        current_sub_wave_index = 0;
        Mode.WaveStarts();
        Tell(listener => listener.WaveStarted());
        After(0, StartSubWave);
    }

    void StartSubWave()
    {
        EnemyWaveModel wave = CurrentWave;
        bool isBoss = wave.m_WaveType == WaveType.Boss;
        double hp = (isBoss ? roomModel.m_BossHPScale : roomModel.m_EnemyHPScale) * wave.m_HPScale;
        double atk = (isBoss ? roomModel.m_BossATKScale : roomModel.m_EnemyATKScale) * wave.m_ATKScale;

        EnemySubwaveModel subwave = wave.m_ListSubwaveData[current_sub_wave_index];
        foreach (EnemyArrival enemy in EnemyArrival.Of(subwave, wave.m_WaveType, stats => Mode.Scale(stats, hp, atk)))
            listAliveEnemy.Add(prefabs.SpawnEnemy(enemy.Stats, SpawnPoint + enemy.Place, enemy.Delay));
        Mode.SubwaveStarts();
        if (listAliveEnemy.Count == 0) After(0, OnEndSubWave);
    }

    void OnEnemyDie(EnemyController enemy)
    {
        if (!listAliveEnemy.Remove(enemy)) return;
        Mode.EnemyFalls(enemy);
        Tell(listener => listener.EnemyFell(enemy));
        if (listAliveEnemy.Count == 0 && !END_GAME) OnEndSubWave();
    }

    void OnEndSubWave()
    {
        Tell(listener => listener.SubwaveBeaten());
        if (++current_sub_wave_index < CurrentWave.m_ListSubwaveData.Count) After(0, StartSubWave);
        else OnEndWave();
    }

    void OnEndWave()
    {
        Mode.WaveIsBeaten();
        if (IsLastWave)
        {
            OnWinBattle();
            return;
        }
        current_wave_index++;
        if (m_LoopNormalWave && IsLastWave) current_wave_index = 0;
        if (IsLastWave && Mode.AnnouncesBoss) AnnounceBoss(RestBeforeBoss);
        else After(Mode.RestBeforeWave, StartWave);
    }

    void AnnounceBoss(float after)
    {
        SoundConfig.getInstance().PlayMusicBoss();
        After(after, () =>
        {
            EnemyNameCode boss = CurrentWave.Leader;
            SoundConfig.getInstance().PlaySoundBossWave();
            m_MapBGController.ShowBoss(true);
            Tell(listener => listener.BossAnnounced(boss, BossIntro));
            After(BossIntro, () =>
            {
                ClearBattle();
                After(Mode.RestBeforeWave, StartWave);
            });
        });
    }

    /// <summary>Beyond the right edge of the view, wherever the hero has come to.</summary>
    Vector2 SpawnPoint => new(hero.Node.Position.X + Math.Max(EnemiesAhead, camera.SeenAhead + OutOfSight), 0);

    /// <summary>Nobody can slip past the hero and leave him waiting for ever.</summary>
    void BringBackStrays()
    {
        float border = hero.Node.Position.X - FarBehind;
        foreach (EnemyController enemy in listAliveEnemy)
            if (enemy.Node.Position.X < border) enemy.Node.Jump(SpawnPoint);
    }
}
