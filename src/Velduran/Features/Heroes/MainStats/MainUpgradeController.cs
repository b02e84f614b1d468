using Velduran.Engine;

namespace Velduran;

/// <summary>The stats that gold raises, on the lower half of the home screen, and over them the power that they add up to.</summary>
sealed class MainUpgradeController : Panel
{
    /// <summary>From the panel up to the strip between the fight and the skills, where no skill has its sign.</summary>
    const float PowerAbove = 124, PowerFromEdge = 16;

    readonly IconText txtPower = new("icons/stats/ADVATK", "", Theme.Amount.Sized(18), iconSize: 24) { Name = "txtPower" };
    readonly Column rows = new(gap: 6) { Stretch = Stretch.Width };
    readonly Scroll scroll;
    readonly StatHint hint;

    public MainUpgradeController() : base("ui/panel")
    {
        (Stretch, Padding) = (Stretch.Both, new(12, 12, 12, 38));
        scroll = new() { Stretch = Stretch.Both, Content = [rows] };
        hint = new(scroll);
        var powerHolder = new Panel("ui/panel_tooltip") { Padding = new(12, 1, 14, 5), Anchor = At.UpperRight, Position = new(-PowerFromEdge, -PowerAbove), Blocks = false, Content = [txtPower] };
        Compose(scroll, hint, powerHolder);
        listUpgradeItems = [.. MainStat.All.Select(static stat => new MainUpgradeItem(stat))];
        foreach (MainUpgradeItem item in listUpgradeItems) rows.Add(item);
    }

    /// <summary>In the order of <see cref="MainStat.All"/>; on the screen, what is fully grown soon stands last.</summary>
    public MainUpgradeItem[] listUpgradeItems { get; }

    public void ScrollToItem(MainUpgradeItem target) => scroll.ScrollTo(target);

    /// <summary>Points at what the player should raise next.</summary>
    public void ShowHandTut(MainUpgradeItem item) => hint.Target = Constants.DISABLE_HAND_TUTORIAL ? null : item;

    public void HideHandTut() => hint.Target = null;

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, OnHeroMainStatChanged);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_UI_HEADER_UPDATE, OnUIHeaderUpdate);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, LoadData);
        LoadData();
    }

    public void LoadData()
    {
        foreach (MainUpgradeItem item in listUpgradeItems) item.LoadData();
        SinkGrown();
        ShowPower(GameDataManager.getInstance().m_HeroMainStat.CalcPower());
    }

    /// <summary>Called when nobody looks: under a finger that is still tapping no row may give way to another.</summary>
    public void SinkGrown()
    {
        foreach (MainUpgradeItem item in listUpgradeItems)
            if (item.IsMax) rows.Add(item);
    }

    /// <summary>Only the stats that changed are written anew; each may open others.</summary>
    void OnHeroMainStatChanged(IReadOnlyDictionary<string, object>? news)
    {
        if (news?["list_update_stat"] is not Dictionary<HeroMainStat, double> updated) return;
        ShowPower(Convert.ToDouble(news["power"]));
        foreach (MainUpgradeItem item in listUpgradeItems)
        {
            if (updated.ContainsKey(item.Stat.Stat)) item.LoadData();
            else item.CheckUnlock();
        }
    }

    /// <summary>The gold has changed.</summary>
    void OnUIHeaderUpdate(IReadOnlyDictionary<string, object>? _)
    {
        foreach (MainUpgradeItem item in listUpgradeItems) item.ShowWhetherAffordable();
    }

    void ShowPower(double power) => txtPower.Text = Readable.Short(power);
}
