namespace Velduran;

/// <summary>What it takes to fill the piggy bank.</summary>
static class PiggyBankConfig
{
    public const string default_piggy_point_goal = "1|2|3|3|5|5";

    /// <summary>Of the device: how often the full bank was opened, and the points that its popup showed last.</summary>
    public const string PIGGY_DELAY = "piggy_delay", ShownPoints = "piggybank_point";

    /// <summary>A full bank that was opened more often than this without being bought makes room for the next.</summary>
    public const int default_piggy_delay = 3;

    /// <summary>Of each level. No bank is full by itself, whatever the configuration says.</summary>
    public static int[] GetPiggyPointGoal() =>
        [.. DBHelper.GetConfigNumbers<int>("piggybank_point_goal", default_piggy_point_goal).Select(static goal => Math.Max(1, goal))];
}
