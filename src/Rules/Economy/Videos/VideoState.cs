namespace Velduran;

/// <summary>What rules ask about videos.</summary>
sealed class VideoState
{
    public static VideoState Current => GameSession.Current.Get<VideoState>();

    /// <summary>The player has bought the rewards without the videos.</summary>
    public static bool AreRemoved => UserData.GetDataInt("remove_ad", 0) > 0;

    /// <summary>An advertisement of any kind is on the screen.</summary>
    public bool IsShowing { get; set; }

    /// <summary>The player chooses between the next video and tokens that replace it.</summary>
    public bool IsOfferingTokens { get; set; }

    /// <summary>A video was asked for and is not answered yet: what it is watched for should stay as it is.</summary>
    public bool IsUnderWay => IsShowing || IsOfferingTokens;

    /// <summary>Since the player was last offered tokens.</summary>
    public int AD_WATCHED_IN_SESSION { get; set; }
}
