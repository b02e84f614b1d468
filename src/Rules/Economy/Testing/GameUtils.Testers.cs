namespace Velduran;

static partial class GameUtils
{
    /// <summary>Rights of a tester come with the build or from the server, never from a name that anyone may choose.</summary>
    public static bool IsTester() => Constants.CHEAT_MODE || Constants.TEST_MODE || DBHelper.GetGameData()?.data is { is_tester: >= 1 };
}
