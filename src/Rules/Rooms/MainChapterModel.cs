namespace Velduran;

/// <summary>A mission of the story, as lists of missions know it: by its world and level.</summary>
sealed class MainChapterModel : RoomModel
{
    public int m_WorldID, m_Level;

    public MainChapterModel(int worldId, int level)
    {
        (m_WorldID, m_Level) = (worldId, level);
        Normalize();
    }

    public string GetMissionLogId() => $"{m_WorldID}_{m_Level}";

    /// <summary>There is no world before the first.</summary>
    public override void Normalize() => m_WorldID = Math.Max(1, m_WorldID);

    public override MainChapterModel Clone()
    {
        var copy = (MainChapterModel)base.Clone();
        copy.Normalize();
        return copy;
    }
}
