using Velduran.Engine;

namespace Velduran;

/// <summary>Reports that the hero has come this far, once in a play.</summary>
sealed class PosTrigger() : HeroZone(nameof(PosTrigger))
{
    /// <summary>From 1 at the left.</summary>
    public int m_Number { get; set; }

    protected override void HeroEntered(HeroController hero)
    {
        QZGameLog.LogEvent(QZGameLogCode.event_reach_pos,
            ("pos_id", m_Number), ("x", ScenePosition.X), ("y", ScenePosition.Y), ("game_mode", $"{GameDataManager.getInstance().m_GameMode}"));
        Active = false;
    }
}

/// <summary>Numbers the markers in it from left to right.</summary>
sealed class PosTriggerManager() : Node(nameof(PosTriggerManager))
{
    public void UpdateListPos()
    {
        foreach ((int index, PosTrigger marker) in Children.OfType<PosTrigger>().OrderBy(static marker => marker.Position.X).Index())
            (marker.m_Number, marker.Name) = (index + 1, $"PosTrigger_{index + 1}");
    }

    protected override void Created() => UpdateListPos();
}
