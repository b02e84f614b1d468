using Velduran.Engine;

namespace Velduran;

/// <summary>The expanded test panel. Only testers read it, so it speaks English alone.</summary>
sealed class PopupTestPanel : SingletonPopup<PopupTestPanel>
{
    public enum LayoutTest { Main, Rooms, TestGameData, Battle, Cheats, LocalNoti }

    /// <summary>A page is built whenever it is shown, so what it says is never out of date.</summary>
    public static readonly OrderedDictionary<LayoutTest, (string Title, string Icon, Func<UiNode> Build)> Pages = new()
    {
        [LayoutTest.Main] = ("Test panel", "", static () => new UITestMain()),
        [LayoutTest.Rooms] = ("Back rooms", "icons/features/dungeon", static () => new UITestRooms(static wing => wing != Wing.Cheats, leavesPanel: true)),
        [LayoutTest.TestGameData] = ("Game data", "icons/currency/gold", static () => new UITestGameData()),
        [LayoutTest.Battle] = ("Battle", "icons/stats/ATK", static () => new UITestBattle()),
        [LayoutTest.Cheats] = ("Cheats", "icons/features/piggy_bank", static () => new UITestRooms(static wing => wing == Wing.Cheats, leavesPanel: false)),
        [LayoutTest.LocalNoti] = ("Reminders", "icons/features/mail", static () => new UITestLocalNoti()),
    };

    readonly PopupFrame frame = new() { FrameHeight = 1130 };
    readonly UiNode holder = new("page") { Stretch = Stretch.Both };
    readonly Button m_BtnBack = new("btnBack", Style.Blue, "Back") { Size = new(240, 70) };

    /// <summary>The list of rooms is long, and a tester comes back to where they were.</summary>
    readonly Dictionary<LayoutTest, Scroll> scrolls = [];

    public override void Show()
    {
        base.Show();
        ShowLayoutTest(LayoutTest.Main);
    }

    public void ShowLayoutTest(LayoutTest layout)
    {
        (frame.Title, m_BtnBack.Active) = (Pages[layout].Title, layout != LayoutTest.Main);
        foreach (var (page, scroll) in scrolls) scroll.Active = page == layout;
        scrolls[layout].DestroyChildren();
        scrolls[layout].Add(Pages[layout].Build());
        LayOutNow(); // a list that has no length yet would spring back to its start
    }

    protected override UiNode Build()
    {
        foreach (LayoutTest page in Pages.Keys) holder.Add(scrolls[page] = new() { Stretch = Stretch.Both, Align = At.Top });
        m_BtnBack.OnClick = () => ShowLayoutTest(LayoutTest.Main);
        frame.Add(holder);
        frame.Add(m_BtnBack);
        return frame;
    }
}
