namespace Velduran;

// What a battle offers for a video.
sealed partial class GameDataManager
{
    /// <summary>What a video has brought this run; it acts until the end.</summary>
    public DBAdBoost? m_AdBoost;

    public static DBTreasure? CanShowTreasure() => TreasureUtils.CanShowTreasure();

    /// <summary>The picture of any boost; none where there are no boosts.</summary>
    public static string? GetRandomAdBoostImg() => DBHelper.GetListAdBoost() is { Count: > 0 } boosts ? AdBoostManager.PictureOf(Dice.Pick(boosts)) : null;
}
