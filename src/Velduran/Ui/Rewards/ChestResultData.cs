namespace Velduran;

/// <summary>What the player wants to do after seeing what a chest held.</summary>
enum OpenNextAction { None, GoToChest, ChangeItem }

/// <summary>What a chest held, and which ways on are offered with it.</summary>
sealed class ChestResultData : BaseRewardData
{
    public bool disableGoToChest = true, showBtnChange;

    /// <summary>A copy: showing a grant never changes it.</summary>
    public static ChestResultData GetChestResultData(BaseRewardData data)
    {
        var copy = new ChestResultData();
        copy.ImportFrom(data);
        return copy;
    }
}
