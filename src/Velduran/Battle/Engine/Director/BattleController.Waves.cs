using Microsoft.Xna.Framework;

namespace Velduran;

// One wave after the other, each in sub-waves that end when nobody stands any more.
sealed partial class BattleController
{
    const float EnemiesAhead = 10, OutOfSight = 1.6f, FarBehind = 12;
    const float RestBeforeBoss = 0.5f, BossIntro = 3;

    /// <summary>World units, some hours on the way. After some days a step would be too small for a number so large, and nobody could move.</summary>
    const float LongestWalk = 20_000;

    public int current_wave_index { get; private set; }

    public int current_sub_wave_index { get; private set; }

    /// <summary>In the order of their coming.</summary>
    public List<EnemyController> listAliveEnemy { get; } = [];

    /// <summary>The boss has won: the waves before it repeat until the player calls it.</summary>
    public bool m_LoopNormalWave { get; set; }

    public bool IsLastWave => current_wave_index == roomModel.m_ListWaveData.Count - 1;

    public EnemyWaveModel CurrentWave => roomModel.m_ListWaveData[current_wave_index];

    /// <summary>Testers may choose how large the groups before a boss are.</summary>
    int? TestedAmount => Constants.TEST_ENEMY_AMOUNT && Constants.EDIT_ENEMY_AMOUNT >= 1 && !IsLastWave
        && m_GameMode is GameMode.StoryMode or GameMode.FallenWarrior ? Constants.EDIT_ENEMY_AMOUNT : null;

    void StartWave()
    {
        current_sub_wave_index = 0;
        if (CurrentWave.m_WaveType == WaveType.Boss) run.m_TimeBossAppear = (float)Clock.Now;
        Mode.WaveStarts();
        Tell(listener => listener.WaveStarted());
        After(Mode.RestBeforeEnemies, StartSubWave);
    }

    void StartSubWave()
    {
        (double hp, double atk) = roomModel.ScalesOf(CurrentWave);
        EnemySubwaveModel subwave = CurrentWave.m_ListSubwaveData[current_sub_wave_index];
        subwave.m_SubWaveNumber = current_sub_wave_index;
        new EnemySubwaveController(subwave, CurrentWave.m_WaveType) { m_EnemySpawnPos = m_PosSpawnEnemy, EnemyAmount = TestedAmount, m_OnSpawnEnemy = listAliveEnemy.Add }
            .GenarateListEnemies(stats => Mode.Scale(stats, hp, atk));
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
        if (m_LoopNormalWave && IsLastWave) RepeatWaves();
        else if (IsLastWave && Mode.AnnouncesBoss) StartBossWave(RestBeforeBoss);
        else After(Mode.RestBeforeWave, StartWave);
    }

    /// <summary>Now and then the whole battle begins anew, so that the hero never gets too far.</summary>
    void RepeatWaves()
    {
        current_wave_index = 0;
        bool isFar = hero.Node.Position.X > LongestWalk;
        if (isFar) Darken(Mode.RestBeforeWave);
        After(Mode.RestBeforeWave, isFar ? StartBattle : StartWave);
    }

    void StartBossWave(float delay)
    {
        SoundConfig.getInstance().PlayMusicBoss();
        After(delay, () =>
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
    Vector2 m_PosSpawnEnemy => new(hero.Node.Position.X + Math.Max(EnemiesAhead, camera.SeenAhead + OutOfSight), 0);

    /// <summary>Nobody can slip past the hero and leave him waiting for ever.</summary>
    void BringBackStrays()
    {
        float border = hero.Node.Position.X - FarBehind;
        foreach (EnemyController enemy in listAliveEnemy)
            if (enemy.Node.Position.X < border) enemy.Node.Jump(m_PosSpawnEnemy);
    }
}
