/*
 * Announces reached world chests on a small plate that hides itself. TryShow collects the chests
 * that can be received and may still be announced, and its result tells the caller whether the
 * plate was shown. Show lists them, marks them as announced and starts the countdown, which runs
 * in real time and so does not depend on the speed of the game.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Names the world chests that were just reached, each once. It goes by itself and takes no touch from the game.</summary>
sealed class PopupAchievementComplete() : SingletonPopup<PopupAchievementComplete>(PopupOrder.FullScreen)
{
    const float SeenFor = 3;
    const int MostRows = 3;

    readonly Column rows = new() { Stretch = Stretch.Width };
    Panel plate = null!;
    Motion autoHide;

    /// <summary>Not before there is a menu to fetch them from.</summary>
    public static bool TryShow()
    {
        // Without a home screen the comparison is with null, which also differs from None, so this
        // returns false then too.
        if (!PopupMainMenu.IsUnlocked || SceneHome.instance?.m_CurHomeSubScreen != HomeSubScreen.None) return false;
        List<DBAchievement> reached = [.. WorldUtils.Chests.Where(static chest => WorldUtils.CanReceiveAchievement(chest) && AchievementUtils.CanNoti(chest.achieveId))];
        if (reached.Count > 0) getInstance().Show(reached);
        return reached.Count > 0;
    }

    public void Show(List<DBAchievement> chests)
    {
        Show();
        // The plate exists only once Build has run, so this stays behind the base Show.
        CharacterBubbleChat.MakeWayFor(plate);
        rows.DestroyChildren();
        foreach (DBAchievement chest in chests.Take(MostRows))
            rows.Add(new Label(ItemWorldAchievement.NameOf(chest), Theme.ButtonSmall.In(Theme.Gold)) { Stretch = Stretch.Width, Height = 30 });
        // Marks all chests, also those beyond the three rows: of five reached at once, three are
        // named and five are marked.
        foreach (DBAchievement chest in chests) AchievementUtils.SetNoti(chest.achieveId, 1);
        // A countdown left from an earlier call would otherwise hide the new rows too soon.
        autoHide.Stop();
        autoHide = rows.Begin().Wait(SeenFor).Call(Hide).InRealTime();
    }

    protected override UiNode Build()
    {
        var about = new Column { Width = 360, Content = [new Label("DailyQuest_Achie/world_chest_reached", Theme.ButtonSmall) { Stretch = Stretch.Width, Height = 32 }, rows] };
        plate = new Panel("ui/panel_dark")
        {
            Anchor = At.Top, Position = new(0, 392), Padding = new(16, 12, 20, 16), IsTouchable = false,
            Content = [new Row(Theme.IconGap) { Content = [new Image("icons/features/chapter_chest") { Size = new(72) }, about] }],
        };
        plate.Add(new AnimShowUI(AnimType.Scale) { FirstScale = 0.6f, m_TimeAnim = 0.25f });
        return plate;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPowerUp();

    /// <summary>
    /// Back does not hide the plate; the countdown does.
    /// </summary>
    protected override bool BackPressed() => false;
}
