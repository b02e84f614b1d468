namespace Velduran;

/// <summary>Finds the calm moment for the question for stars: the last victory has been enjoyed, and the next chapter begins well.</summary>
sealed class RatingMoment(BattleController battle) : IBattleListener
{
    const int CalmWave = 1;

    public void WaveStarted()
    {
        if (battle is { Mode: StoryBattle story, current_wave_index: CalmWave, m_LoopNormalWave: false } && SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.None } home)
            home.Disturb(() => PopupRate.TryShow(story));
    }
}
