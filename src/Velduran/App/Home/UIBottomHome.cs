using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The pages of the home screen and the bar that chooses among them. Another tap on the chosen place closes its page.</summary>
sealed class UIBottomHome : UiNode
{
    /// <summary>Of a page that opens.</summary>
    public const float FadeSeconds = 0.12f;

    const float RiseBy = 20;

    /// <summary>From left to right, as in <see cref="HomeSubScreen"/>.</summary>
    readonly HomePlace[] tabs = HomePlace.In(HomeArea.Tabs);
    readonly TabBar bar = new();
    readonly UiNode?[] pages;
    readonly UiNode stage = new("pages") { Stretch = Stretch.Both };
    HomeSubScreen cameFrom = HomeSubScreen.None;

    public UIBottomHome()
    {
        pages = new UiNode?[tabs.Length];
        listBtn = [.. tabs.Select((tab, id) => bar.AddEntry(tab.Name, tab.Icon, tab.Text, () => Click(id)))];
        foreach (ButtonBottomHome button in listBtn) button.IsLocked = true;
        Stretch = Stretch.Both;
        Compose(stage, bar);
    }

    public IReadOnlyList<ButtonBottomHome> listBtn { get; }

    public HomeSubScreen Current { get; private set; } = HomeSubScreen.None;

    /// <summary>Of the button whose page is open; none while the player sees the battle.</summary>
    public string? NameOfOpenTab => Current == HomeSubScreen.None ? null : tabs[(int)Current].Name;

    /// <summary>A page was opened or closed, by whomever.</summary>
    public Action? Changed { get; set; }

    public ButtonBottomHome ButtonOf(HomePlace place) => listBtn[Array.IndexOf(tabs, place)];

    /// <summary>For whatever leads there: the back key then leads back to the page that is open now.</summary>
    public void Open(HomePlace place)
    {
        HomeSubScreen before = Current;
        OnClickTab((HomeSubScreen)Array.IndexOf(tabs, place));
        if (Current != before) cameFrom = before;
    }

    /// <summary>Does nothing for a place that is locked.</summary>
    public void OnClickTab(HomeSubScreen place)
    {
        if (place == Current || place == HomeSubScreen.None || !IsOpen((int)place) || !HomeFeatures.At(tabs[(int)place]).LetsIn()) return;
        Leave();
        Current = place;
        UiNode page = pages[(int)place] ??= Build((int)place);
        page.StopMotions();
        (page.Active, page.Alpha, page.Position) = (true, 0, new(0, RiseBy));
        page.FadeTo(1, FadeSeconds).MoveTo(Vector2.Zero, FadeSeconds).Then.Call(() => Stage.World.IsShown = false).InRealTime();
        SoundConfig.getInstance().PlaySoundHomeTab();
        ShowChosen();
    }

    /// <summary>Back to the battle.</summary>
    public void ForceCloseTab()
    {
        if (Current == HomeSubScreen.None) return;
        Leave();
        Current = HomeSubScreen.None;
        ShowChosen();
    }

    /// <summary>Whether it is locked, and whether something waits. The page of an open place is built ahead, so that a tap never waits.</summary>
    public void Show(HomeFeature tab)
    {
        int id = Array.IndexOf(tabs, tab.Place);
        if (tab.IsOpen) pages[id] ??= Build(id);
        listBtn[id].IsLocked = !tab.IsOpen;
        listBtn[id].Icon.ShowNotice(tab.Waiting);
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, BuildAnew);

    protected override void Destroyed() => Stage.World.IsShown = true;

    /// <summary>The back key leaves the page.</summary>
    protected override bool BackPressed()
    {
        if (Current == HomeSubScreen.None) return false;
        if (cameFrom == HomeSubScreen.None) ForceCloseTab();
        else OnClickTab(cameFrom);
        return true;
    }

    bool IsOpen(int id) => HomeFeatures.At(tabs[id]).IsOpen;

    void Click(int id)
    {
        listBtn[id].ChangeMeaning(); // a double click opens a page, and does not close it again
        if ((int)Current == id) ForceCloseTab();
        else if (IsOpen(id)) OnClickTab((HomeSubScreen)id);
        else GameFeaturesUtils.ShowGameFeatureUnlockRequire(tabs[id].Feature);
    }

    void Leave()
    {
        cameFrom = HomeSubScreen.None;
        Stage.World.IsShown = true;
        if (Current == HomeSubScreen.None) return;
        pages[(int)Current]!.StopMotions();
        pages[(int)Current]!.Active = false;
    }

    /// <summary>In another language. Pages put texts together wherever they like, so the open one is made again at once, and the others before they are next seen.</summary>
    void BuildAnew()
    {
        for (int id = 0; id < pages.Length; id++)
        {
            pages[id]?.Destroy();
            pages[id] = null;
        }
        if (Current != HomeSubScreen.None) (pages[(int)Current] = Build((int)Current)).Active = true;
    }

    void ShowChosen()
    {
        bar.Chosen = (int)Current;
        Toast.ScreenChanged();
        Changed?.Invoke();
    }

    UiNode Build(int id)
    {
        var page = new UiNode
        {
            Stretch = Stretch.Both, Blocks = true, Active = false, Content = [new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both }, HomeFeatures.At(tabs[id]).Page!()],
        };
        stage.Add(page);
        return page;
    }
}
