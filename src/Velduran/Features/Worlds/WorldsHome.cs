/*
 * Connects world chests and new worlds to the home screen and provides samples of their popups.
 * The features bring a popup up by themselves when their check returns true; the samples change
 * the sample player's progress first and then open the same popups.
 */
namespace Velduran;

/// <summary>New worlds and their chests on the home screen.</summary>
static class WorldsHome
{
    public static readonly HomeFeature Chests = new(HomePlace.WorldChests)
    {
        Open = () => PopupWorldAchievement.getInstance().Show(),
        Notice = () => Badges.NoticeIf(WorldUtils.HasGiftButNotReceive()),
        OnStart = WorldUtils.CreditChaptersBehind,
        OpensItself = (HomeTurn.WorldChest, PopupAchievementComplete.TryShow),
    };

    /// <summary>
    /// A new world goes first: the check for the won story runs only if no new world was shown.
    /// </summary>
    public static readonly HomeFeature NewWorld = new(GameFeature.None) { OpensItself = (HomeTurn.NewWorld, static () => HomeTrigger.CheckShowUnlockNewWorld() || HomeTrigger.CheckShowStoryWon()) };

    public static readonly Sample Sample = Sample.OverHome("worlds", () => SamplePlayer.At(1, 3, 5), new()
    {
        ["new"] = _ => PopupUnlockWorld.getInstance().Show(DBHelper.GetWorldByIndex(3)!),
        ["end"] = _ => ShowEnd(),
        ["chests"] = _ => ShowChests(minutes: 45, received: 1),
        ["underway"] = _ => ShowChests(minutes: 45, received: 2),
        ["all"] = _ => ShowChests(minutes: 0, received: int.MaxValue),
        ["reached"] = _ => WorldUtils.RecordSeconds(1, 45 * 60),
    });

    static void ShowEnd()
    {
        // Done before the popup picks its guests from the heroes.
        OfflineLogic.UnlockAllHeroes();
        PopupUnlockWorld.getInstance().ShowEnd(DBHelper.GetListWorldStorys()[^1]);
    }

    static void ShowChests(int minutes, int received)
    {
        WorldUtils.RecordSeconds(1, minutes * 60);
        // Marks the next chests after those already received at the front. The list is fixed
        // before the first is marked; int.MaxValue simply takes all that are left.
        foreach (DBAchievement chest in WorldUtils.Chests.SkipWhile(WorldUtils.IsReceived).Take(received).ToList()) AchievementUtils.SetAchievementComplete(chest.achieveId);
        PopupWorldAchievement.getInstance().Show();
    }
}
